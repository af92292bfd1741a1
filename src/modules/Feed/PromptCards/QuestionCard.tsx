/*
 * Lays out a question with a button for yes and a text button for no, in a plain look or, given a
 * backdrop, in a blue one. Both answers go through pressOnce, which the card about questionnaires
 * borrows for its own refusal.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, CardItemWide, pauseTouches, Text, TextButton, useThemeContext } from '@/shared/components';

interface Answer {
  readonly text: string;
  readonly onPress: () => void;
}

/** An answer changes the card or removes it, so a second tap would land on something else. */
export function pressOnce(onPress: () => void): () => void {
  // The pause comes first, so that it has begun before the answer can change what is on the
  // screen.
  return () => {
    pauseTouches();
    onPress();
  };
}

interface Props {
  readonly question: string;
  readonly yes: Answer;
  readonly no: Answer;
  /** Makes the card blue, with this drawn behind its texts. */
  readonly backdrop?: ReactNode;
}

/** A question over its two answers. */
export function QuestionCard({ question, yes, no, backdrop }: Props) {
  const { colors } = useThemeContext();
  // A React element counts as true whatever it draws, so even a backdrop that renders nothing
  // turns the card blue.
  const isBlue = Boolean(backdrop);
  return (
    <CardItemWide
      noTitle
      noPadding
      style={isBlue && [styles.clipped, { backgroundColor: colors.buttonBlue }]}
    >
      {backdrop}
      <View style={styles.content}>
        <Text large center white={isBlue} fontWeight="500">
          {question}
        </Text>
        <Button
          text={yes.text}
          textColor={isBlue ? colors.blue : undefined}
          onPress={pressOnce(yes.onPress)}
          style={[styles.yes, isBlue && { backgroundColor: colors.white }]}
        />
        <TextButton
          text={no.text}
          textColor={isBlue ? colors.white : colors.textSecondary}
          onPress={pressOnce(no.onPress)}
          style={styles.no}
        />
      </View>
    </CardItemWide>
  );
}

/**
 * The clipped style cuts off what a backdrop draws past the edge of the card, such as a glyph with
 * a negative top.
 */
const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  content: { alignItems: 'center', paddingTop: 8, paddingBottom: 12, paddingHorizontal: 20 },
  yes: { minWidth: 160, minHeight: 40, marginTop: 16 },
  no: { minWidth: 160, marginTop: 8 },
});
