/*
 * Draws the share of completed questionnaires as a filled strip in a bordered bar, and gives
 * assistive technology the plain counts.
 */
import { StyleSheet, View } from 'react-native';
import { useThemeContext } from '@/shared/components';
import { Questionnaires } from '../texts';

interface Props {
  readonly questionnairesCompleted: number;
  readonly questionnairesTotal: number;
}

export function QuestionnairesProgressBar({ questionnairesCompleted, questionnairesTotal }: Props) {
  const { colors } = useThemeContext();
  // 2 of 5 gives 40. The minimum of 1 avoids 0 / 0, which would make the width NaN%; without
  // questionnaires the strip has no width.
  const percent = (100 * questionnairesCompleted) / Math.max(questionnairesTotal, 1);
  return (
    <View
      role="progressbar"
      aria-label={Questionnaires.text('questionnaire_completed_text')}
      aria-valuemin={0}
      aria-valuemax={questionnairesTotal}
      aria-valuenow={questionnairesCompleted}
      style={[styles.bar, { backgroundColor: colors.defaultBackground, borderColor: colors.buttonBlue }]}
    >
      <View style={{ width: `${percent}%`, backgroundColor: colors.buttonBlue }} />
    </View>
  );
}

/**
 * In a row, children stretch to the full height by default, so the strip needs only a width. The
 * hidden overflow clips it at the rounded corners.
 */
const styles = StyleSheet.create({
  bar: {
    width: 300,
    maxWidth: '100%',
    height: 20,
    flexDirection: 'row',
    borderWidth: 1,
    borderRadius: 4,
    overflow: 'hidden',
  },
});
