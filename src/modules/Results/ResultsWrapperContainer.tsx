import { StyleSheet } from 'react-native';
import { Container, Header, Text } from '@/shared/components';
import { Records } from '@/modules/Records/texts';
import { ResultsTabView } from './ResultsTabView';

export function ResultsWrapperContainer() {
  return (
    <Container bottomBar>
      <Header style={styles.header}>
        <Text headerTitle>{Records.text('results_scene_tab_records_header')}</Text>
      </Header>
      <ResultsTabView />
    </Container>
  );
}

const styles = StyleSheet.create({ header: { elevation: 0 } });
