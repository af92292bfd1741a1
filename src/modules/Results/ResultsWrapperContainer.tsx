import { StyleSheet } from 'react-native';
import type { ScreenProps } from '@/core/navigation/screens';
import { Container, Header, Text } from '@/shared/components';
import { Records } from '@/modules/Records/texts';
import { ResultsTabView } from './ResultsTabView';

export function ResultsWrapperContainer({ route }: ScreenProps) {
  return (
    <Container bottomBar>
      <Header style={styles.header}>
        <Text headerTitle>{Records.text('results_scene_tab_records_header')}</Text>
      </Header>
      <ResultsTabView initialTab={route.params?.initialTab} timestampInitialTab={route.params?.timestamp} />
    </Container>
  );
}

const styles = StyleSheet.create({ header: { elevation: 0 } });
