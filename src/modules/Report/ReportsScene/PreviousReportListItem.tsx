/*
 * Renders one row of the list of earlier reports: a pressable top with the moment of generation
 * and the period covered, and, once pressed, a panel with the included sections and a download
 * button. Whether the row is open is the row's own state, while the download is left to the parent
 * through a callback. Date texts from the server pass through `instantOf` before `DateText`
 * formats them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { wallTime } from '@/core/dates/clock';
import { designConstants } from '@/core/designConstants';
import type { PreviousReport } from '@/core/server/operations/reports';
import {
  Button,
  Chevron,
  DateText,
  Text,
  TouchableNative,
  useThemeContext,
  useTouchPause,
} from '@/shared/components';
import { Report } from '../texts';

/**
 * The names serve twice: as keys of `PreviousReport`, where a truthy value puts the section in the
 * panel, and as the ending of a text key. A new entry needs both. The order here is the order on
 * screen.
 */
const sections = ['summary', 'profile', 'records', 'charts', 'timeline', 'calendar'] as const;

interface Props {
  readonly previousReport: PreviousReport;
  /**
   * Takes no argument, because the parent has already bound it to this report's uuid.
   */
  readonly onDownloadPressed: () => void;
}

/** The instant at which the device's clock shows "YYYY-MM-DD" or "YYYY-MM-DD hh-mm"; null for any other text. */
function instantOf(text: string): number | null {
  // Cuts at each character that is no digit: "2024-03-05 14-30" gives 2024, 3, 5, 14 and 30, and a
  // date alone leaves hour and minute at 0. An empty text lacks a month, and the NaN that stands
  // in for it ends as null.
  const [year = NaN, month = NaN, day = NaN, hour = 0, minute = 0] = text.split(/\D/).map(Number);
  // `Date.UTC` counts months from 0, hence the minus one, and gives NaN as soon as one part is
  // NaN. Reading the digits as UTC keeps the device's time zone out of this step; `wallTime`
  // brings it in.
  const reading = Date.UTC(year, month - 1, day, hour, minute);
  return Number.isNaN(reading) ? null : wallTime(reading);
}

export function PreviousReportListItem({ previousReport: report, onDownloadPressed }: Props) {
  const { colors } = useThemeContext();
  const isWide = designConstants.useIsWide();
  // Lives in the row, so one that the list unmounts during a long scroll comes back closed.
  const [expanded, setExpanded] = useState(false);
  useTouchPause(expanded);
  const generated = instantOf(report.generated_at);
  const day = (end: 'start_date' | 'end_date') => (
    <DateText key={end} medium darkGray date={instantOf(report[end])} dateFormat="medium" />
  );
  return (
    <View
      style={[styles.item, { backgroundColor: colors.defaultBackground, borderColor: colors.cardBorder }]}
    >
      <TouchableNative aria-expanded={expanded} onPress={() => setExpanded(!expanded)} style={styles.top}>
        <View style={styles.texts}>
          <Text>
            {Report.formatString(
              Report.text('previous_reports_generated_on'),
              <DateText key="date" date={generated} dateFormat="medium" />,
              <DateText key="time" date={generated} timeFormat="short" />,
            )}
          </Text>
          <Text medium darkGray>
            {Report.formatString(
              Report.text('previous_reports_date_range'),
              day('start_date'),
              day('end_date'),
            )}
          </Text>
        </View>
        <Chevron expanded={expanded} />
      </TouchableNative>
      {expanded && (
        <View style={[styles.panel, isWide && styles.beside]}>
          <View style={styles.sections}>
            <Text medium fontWeight="500">
              {Report.text('previous_reports_sections_included_title')}
            </Text>
            {sections
              .filter((section) => report[section])
              .map((section) => (
                <View key={section} style={styles.section}>
                  <View style={[styles.dot, { backgroundColor: colors.gray }]} />
                  <Text medium>{Report.text(`previous_reports_sections_included_${section}`)}</Text>
                </View>
              ))}
          </View>
          <Button
            outlined
            text={Report.text('previous_reports_download_this_report_button')}
            onPress={onDownloadPressed}
            style={styles.download}
          />
        </View>
      )}
    </View>
  );
}

/**
 * Has to stand above `styles`, which reads these values while the module loads.
 */
const { heights, onePixel, paddings } = designConstants;
const { edgePadding } = paddings;

const styles = StyleSheet.create({
  item: { borderBottomWidth: onePixel },
  top: { flexDirection: 'row', alignItems: 'center', padding: edgePadding },
  texts: { flex: 1, gap: 4, marginRight: edgePadding },
  panel: {
    gap: edgePadding,
    paddingHorizontal: edgePadding,
    paddingBottom: edgePadding,
  },
  beside: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  sections: { gap: 6 },
  section: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  download: { minHeight: heights.touchableMinHeight },
});
