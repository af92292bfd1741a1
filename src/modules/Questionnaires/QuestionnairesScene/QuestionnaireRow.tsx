/*
 * Draws one questionnaire of the list as a touchable card with its name, its status, a due date if
 * there is one and the date of last completion. The status is passed in beside the entry, because
 * partial answers can change it. It also sets the tone: a recently completed card is gray
 * throughout, and one to be updated has its status in red.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { DateText, Text, TouchableNative, useThemeContext } from '@/shared/components';
import type { QuestionnaireEntry, QuestionnaireStatus } from '../model';
import { dueTimeOf, getStatusString } from '../sections';
import { Questionnaires } from '../texts';

interface Props {
  readonly entry: QuestionnaireEntry;
  /** The status to show, which partial answers change. */
  readonly status: QuestionnaireStatus;
  readonly onPress: () => void;
}

export function QuestionnaireRow({ entry, status, onPress }: Props) {
  const { colors } = useThemeContext();
  // Read once, when the row mounts, so that rendering gives the same result each time. A due time
  // that passes while the row is on screen does not turn red by itself.
  const [now] = useState(Date.now);
  const gray = status === 'RECENTLY COMPLETED';
  // This also hides the last completion date. A last_completed of 0 means that there is none, and
  // would otherwise be shown as a date around the start of 1970.
  const isToUpdate = status === 'TO BE UPDATED';
  const dueTime = dueTimeOf(entry.request);

  // Gray wins over red: a recently completed questionnaire whose due time has passed stays gray.
  const look = (isUrgent: boolean) => ({ medium: true, gray, red: isUrgent && !gray });
  const date = (time: number, isUrgent = false) => (
    <DateText {...look(isUrgent)} date={time} dateFormat="medium" />
  );
  const line = (label: Parameters<typeof Questionnaires.text>[0], value: ReactNode) => (
    <Text medium gray={gray}>
      {Questionnaires.text(label) + phrase('space_after_colon')}
      {value}
    </Text>
  );
  const borderColor = gray ? colors.cardBorder : colors.buttonBlue;
  return (
    <TouchableNative
      style={[styles.row, { backgroundColor: colors.defaultBackground, borderColor }]}
      innerStyle={styles.lines}
      onPress={onPress}
    >
      <Text bold gray={gray}>
        {entry.name}
      </Text>
      {line('questionnaire_status_text', <Text {...look(isToUpdate)}>{getStatusString(status)}</Text>)}
      {dueTime !== undefined && line('questionnaire_due_date', date(dueTime, dueTime < now))}
      {!isToUpdate &&
        entry.last_completed !== 0 &&
        line('questionnaire_last_completed', date(entry.last_completed))}
    </TouchableNative>
  );
}

const styles = StyleSheet.create({
  row: { borderWidth: 1, borderRadius: 4, overflow: 'hidden' },
  lines: { padding: 14, gap: 4 },
});
