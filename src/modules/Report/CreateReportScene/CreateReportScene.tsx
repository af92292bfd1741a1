/*
 * Lays out the screen on which a report is put together: a header, the date range bar, the drawer
 * of sections, and the filter panel that opens over them. The choices themselves live in the
 * store, while local state covers just the panel and the date picker. A press on the generate
 * button runs launchReportGeneration, whose loading flag drives the overlay. Tablets carry that
 * button in the header, phones in a footer that goes away while the filter is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useScreenBack } from '@/core/navigation/backHandlers';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { trackDateRangeOpen } from '@/core/reporting/tracking';
import { useAppSelector } from '@/core/store/hooks';
import { DateRangeBar } from '@/modules/Filter/DateRange/DateRangeBar';
import { DateRangeModal } from '@/modules/Filter/DateRange/DateRangeModal';
import { FilterBottomBar } from '@/modules/Filter/FilterPanel/FilterBottomBar';
import { useFilterPanel } from '@/modules/Filter/FilterPanel/useFilterPanel';
import {
  Button,
  Container,
  FooterButton,
  Header,
  HeaderButtons,
  HeaderIcon,
  Icon,
  InertView,
  LoadingOverlay,
  Text,
  toSentenceCase,
  useThemeContext,
} from '@/shared/components';
import { canGenerateReport, filterApplied } from '../selectors';
import { Report } from '../texts';
import { ReportDrawer } from './ReportDrawer';
import { useReportGeneration } from './useReportGeneration';

export function CreateReportScene({ navigation }: ScreenProps) {
  const { colors } = useThemeContext();
  const isTablet = designConstants.useIsTablet();
  const isSignedIn = useAppSelector(({ auth }) => Boolean(auth.user));
  const canGenerate = useAppSelector(canGenerateReport);
  const { loading, launchReportGeneration } = useReportGeneration(navigation);

  const { filterOpened, onFilterPress } = useFilterPanel();
  // Remembers which control last toggled the filter. It is not cleared on closing, so it means
  // something only together with filterOpened.
  const [openedFrom, setOpenedFrom] = useState<'header' | 'count'>();
  // The same onFilterPress opens and closes the panel; the source is noted at each toggle, also at
  // one that closes it.
  const toggleFilter = (from: typeof openedFrom) => {
    setOpenedFrom(from);
    onFilterPress();
  };
  // A filter opened from the header takes over the title and hides the header's toggle. Opened
  // from the count in the date range bar, it leaves both as they were.
  const isFilterTitled = filterOpened && openedFrom === 'header';

  // While the filter is open, going back closes it and stays on the screen. The header's arrow and
  // useScreenBack share this one function, so both ways back act alike.
  const goBack = filterOpened ? onFilterPress : () => rootNavigation.goBack({ navigation });
  useScreenBack(navigation, goBack);

  // This is false, and so draws nothing, without a signed-in user or while the filter owns the
  // title.
  const filterToggle = isSignedIn && !isFilterTitled && (
    <FilterToggle onPress={() => toggleFilter('header')} />
  );
  // Kept as one set of props because the tablet header and the phone footer each spread it into
  // their own button; tag, text and disabled state can't drift apart.
  const generateButton = {
    tag: 'generate_report',
    text: Report.text('create_report_generate_report_button'),
    disabled: !canGenerate,
    onPress: launchReportGeneration,
  };
  return (
    <Container style={!isTablet && { backgroundColor: colors.defaultBackground }}>
      <Header style={[styles.header, !isTablet && styles.withIcon]}>
        <HeaderIcon back onPress={goBack} />
        <Text headerTitle>
          {Report.text(isFilterTitled ? 'create_report_filter_screen_header' : 'report_screen_screen_header')}
        </Text>
        {isTablet ? (
          <HeaderButtons>
            {filterToggle}
            <Button primary {...generateButton} />
          </HeaderButtons>
        ) : (
          filterToggle
        )}
      </Header>
      <View style={styles.body}>
        <InertView inert={filterOpened} style={styles.body}>
          <DateRange onFilterPress={() => toggleFilter('count')} />
          <View style={styles.body}>
            <ReportDrawer />
          </View>
          {!isTablet && !filterOpened && <FooterButton {...generateButton} />}
        </InertView>
        <FilterBottomBar filterOpened={filterOpened} onFilterPress={onFilterPress} />
      </View>
      <LoadingOverlay visible={loading} textContent={Report.text('create_report_loading_text')} />
    </Container>
  );
}

/**
 * Draws a bare icon on phones and an outlined button with a label on tablets; the filled icon
 * tells that a filter is applied. Both hooks run before the early return, since React needs the
 * same hooks in the same order on each render.
 */
function FilterToggle({ onPress }: { readonly onPress: () => void }) {
  const { colors } = useThemeContext();
  const icon = useAppSelector(filterApplied) ? 'filter' : 'filter-outline';
  if (!designConstants.isTablet()) return <HeaderIcon icon={icon} onPress={onPress} />;
  return (
    <Button outlined reverse tag="filter" onPress={onPress} style={{ borderColor: colors.white }}>
      <Icon name={icon} size={18} color={colors.white} />
      <Text medium white fontWeight="500" style={styles.besideIcon}>
        {toSentenceCase(Report.text('create_report_filter_screen_header'))}
      </Text>
    </Button>
  );
}

/** The picker expects a tab bar above its bar, and this screen has none. */
const pickerShift = -48;

/**
 * Holds the picker's visibility itself, so opening the picker redraws this part and not the whole
 * screen. Filter presses are handed up, because the panel belongs to the scene.
 */
function DateRange({ onFilterPress }: { readonly onFilterPress: () => void }) {
  const [modalVisible, setModalVisible] = useState(false);
  // Opening is tracked here, at the press, so a redraw with the picker already visible isn't
  // counted again.
  const showPicker = () => {
    trackDateRangeOpen();
    setModalVisible(true);
  };
  return (
    <>
      <DateRangeBar onFilterPress={onFilterPress} onDateRangePress={showPicker} />
      <DateRangeModal
        modalVisible={modalVisible}
        topMargin={pickerShift}
        onApplyPress={() => setModalVisible(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  header: { elevation: 0 },
  withIcon: { paddingRight: 4 },
  besideIcon: { marginLeft: 8 },
  body: { flex: 1 },
});
