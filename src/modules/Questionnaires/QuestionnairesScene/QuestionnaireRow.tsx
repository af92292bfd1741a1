import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getDateFormat, localeMoment } from '@/core/dates';
import { Text, TouchableNative, useThemeContext } from '@/shared/components';
import type { QuestionnaireEntry, QuestionnaireStatus } from '../model';
import { dueTimeOf, getStatusString } from '../sections';
import { Questionnaires } from '../texts';

interface Props {
  readonly entry: QuestionnaireEntry;
  /** The status to show, which partial answers change. */
  readonly status: QuestionnaireStatus;
  readonly onPress: () => void;
}

const dateText = (time: number) => localeMoment(dayjs(time)).format(getDateFormat('medium'));

export function QuestionnaireRow({ entry, status, onPress }: Props) {
  const { colors } = useThemeContext();
  const [now] = useState(Date.now);
  const gray = status === 'RECENTLY COMPLETED';
  const isToUpdate = status === 'TO BE UPDATED';
  const dueTime = dueTimeOf(entry.request);

  const line = (label: Parameters<typeof Questionnaires.text>[0], value: string, isUrgent = false) => (
    <Text medium gray={gray}>
      {Questionnaires.text(label)}{' '}
      <Text medium gray={gray} red={isUrgent && !gray}>
        {value}
      </Text>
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
      {line('questionnaire_status_text', getStatusString(status), isToUpdate)}
      {dueTime !== undefined && line('questionnaire_due_date', dateText(dueTime), dueTime < now)}
      {!isToUpdate &&
        entry.last_completed !== 0 &&
        line('questionnaire_last_completed', dateText(entry.last_completed))}
    </TouchableNative>
  );
}

const styles = StyleSheet.create({
  row: { borderWidth: 1, borderRadius: 4, overflow: 'hidden' },
  lines: { padding: 14, gap: 4 },
});
