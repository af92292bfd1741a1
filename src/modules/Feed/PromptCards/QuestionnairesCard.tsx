/*
 * Shows a signed-in user how many questionnaires wait, with one button that opens them and another
 * that puts the card off for a day. The count and the time until which the card is put off come
 * from the store, and the clock decides when that time has passed.
 */
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useClock } from '@/core/useClock';
import { Button, CardItemWide, Icon, Text, TextButton, useThemeContext } from '@/shared/components';
import { selectCard } from '../selectors';
import { Feed } from '../texts';
import { openQuestionnaires, remindOfQuestionnairesLater } from './prompts';
import { pressOnce } from './QuestionCard';

/** Tells how many questionnaires of the user's clinic are due. */
export function QuestionnairesCard() {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  // Falsy without a user, so a count that is still in the store isn't shown to someone who is
  // signed out.
  const count = useAppSelector(
    ({ auth, questionnaires }) => auth.user && questionnaires.questionnairesToBeCompleted,
  );
  // A card that is missing or was never put off counts as 0, a time long past, so nothing holds it
  // back.
  const delayTime = useAppSelector((state) => selectCard(state, 'QUESTIONNAIRES_CARD')?.delayTime ?? 0);
  const isPutOff = useClock((now) => now < delayTime);
  // A wide layout puts the text and the buttons in one row; otherwise the buttons stand below the
  // text.
  const isWide = designConstants.useIsWide();
  // Stands after the hooks, which React needs to be called in the same order on each render. A
  // count of 0 draws nothing either.
  if (!count || isPutOff) return null;

  return (
    <CardItemWide noTitle noPadding>
      <View style={[styles.content, isWide && styles.row]}>
        <View style={[styles.row, isWide && styles.fill]}>
          <Icon name="bell" color={colors.orange} />
          <Text style={styles.fill}>{Feed.plurals.questionnaires_card_title(count, count)}</Text>
        </View>
        <View style={styles.buttons}>
          <Button
            primary
            text={Feed.text('questionnaires_card_yes')}
            onPress={openQuestionnaires}
            style={styles.yes}
          />
          <TextButton
            text={Feed.text('questionnaires_card_no')}
            onPress={pressOnce(() => dispatch(remindOfQuestionnairesLater()))}
          />
        </View>
      </View>
    </CardItemWide>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 12 },
  fill: { flex: 1 },
  yes: { minHeight: 40 },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 16,
    rowGap: 4,
  },
});
