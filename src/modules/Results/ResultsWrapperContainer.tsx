/*
 * Frames the results with a header and the filter panel. One function opens and closes the panel,
 * and the header changes with it: a title with a filter icon, or a back icon that closes the
 * panel. The results stay mounted but inert below the open panel, so the selected tab is not lost.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppSelector } from '@/core/store/hooks';
import { FilterBottomBar } from '@/modules/Filter/FilterPanel/FilterBottomBar';
import { useFilterPanel } from '@/modules/Filter/FilterPanel/useFilterPanel';
import { Records } from '@/modules/Records/texts';
import { Container, Header, HeaderIcon, InertView, Text } from '@/shared/components';
import { ResultsTabView } from './ResultsTabView';

export function ResultsWrapperContainer({ route }: ScreenProps) {
  const { filterOpened, onFilterPress } = useFilterPanel();
  // Compares counts, which is enough because the filtered entries are a part of those in the
  // range. With 12 in the range and 9 left the icon is filled; with 12 left it is an outline,
  // whatever criteria are set.
  const hidesRecords = useAppSelector(
    ({ filter }) => filter.filteredRecords.length !== filter.dateRangeRecords,
  );
  return (
    <Container bottomBar>
      {filterOpened ? (
        <Header style={styles.header}>
          <HeaderIcon back onPress={onFilterPress} />
          <Text headerTitle>{Records.text('results_scene_filter_records_screen_header')}</Text>
        </Header>
      ) : (
        <Header style={[styles.header, styles.withIcon]}>
          <Text headerTitle>{Records.text('results_scene_tab_records_header')}</Text>
          <HeaderIcon icon={hidesRecords ? 'filter' : 'filter-outline'} onPress={onFilterPress} />
        </Header>
      )}
      <View style={styles.body}>
        <InertView inert={filterOpened} style={styles.body}>
          <ResultsTabView
            initialTab={route.params?.initialTab}
            timestampInitialTab={route.params?.timestamp}
            onFilterPress={onFilterPress}
          />
        </InertView>
        <FilterBottomBar filterOpened={filterOpened} onFilterPress={onFilterPress} />
      </View>
    </Container>
  );
}

const styles = StyleSheet.create({
  header: { elevation: 0 },
  withIcon: { paddingRight: 4 },
  body: { flex: 1 },
});
