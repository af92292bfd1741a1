/*
 * Asks in two steps: the first answer only sets local state, and the second question, worded by
 * that state, dispatches one of the answers from the prompts. The outer component decides by the
 * store whether anything is drawn, and the inner one holds the step. Once showsRateCard turns
 * false, the inner one unmounts and its step is lost.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { baseColors, BRVIcon } from '@/shared/components';
import { Feed } from '../texts';
import { declineRating, dismissRateCard, giveFeedback, rateApp, showsRateCard } from './prompts';
import { QuestionCard } from './QuestionCard';

/** Asks whether the user likes the app, and then for a rating or for feedback. */
export function RateAppCard() {
  // The questions begin anew each time the card comes back.
  return useAppSelector(showsRateCard) && <Questions />;
}

function Questions() {
  const dispatch = useAppDispatch();
  const [step, setStep] = useState<'init' | 'yes' | 'no'>('init');
  // Neither answer here touches the store, so the card stays due until the second question is
  // answered.
  if (step === 'init') {
    return (
      <QuestionCard
        question={Feed.text('rate_me_title')}
        yes={{ text: Feed.text('rate_me_card_yes_button'), onPress: () => setStep('yes') }}
        no={{ text: Feed.text('rate_me_card_no_button'), onPress: () => setStep('no') }}
        backdrop={<ScatteredGlyphs />}
      />
    );
  }
  // From here on step is yes or no, which the text keys below rely on. Of the four answers, only
  // declineRating can put the card off instead of ending it.
  const [accept, decline] = step === 'yes' ? [rateApp, declineRating] : [giveFeedback, dismissRateCard];
  return (
    <QuestionCard
      question={Feed.text(`rate_me_step_${step}`)}
      yes={{ text: Feed.text(`rate_me_step_${step}_card_yes_button`), onPress: () => dispatch(accept()) }}
      no={{ text: Feed.text(`rate_me_step_${step}_card_no_button`), onPress: () => dispatch(decline()) }}
    />
  );
}

/**
 * Each name is also the React key below, so a glyph can't be listed twice. The sides are in per
 * cent and follow the width of the card.
 */
const glyphs = [
  { name: 'dosage-puffs', rotate: '-15deg', place: { left: '3%', top: -6 } },
  { name: 'dosage-sprays', rotate: '12deg', place: { left: '11%', top: 48 } },
  { name: 'dosage-units', rotate: '-8deg', place: { left: '2%', bottom: 6 } },
  { name: 'dosage-suppositories', rotate: '20deg', place: { right: '4%', top: 14 } },
  { name: 'dosage-ml', rotate: '-12deg', place: { right: '9%', bottom: 14 } },
] as const;

function ScatteredGlyphs() {
  return glyphs.map(({ name, rotate, place }) => (
    <View key={name} style={[styles.glyph, place, { transform: [{ rotate }] }]}>
      <BRVIcon name={name} size={40} color={baseColors.white} />
    </View>
  ));
}

/**
 * Being absolute, the glyphs take no room in the layout, and the question keeps its place.
 */
const styles = StyleSheet.create({
  glyph: { position: 'absolute', opacity: 0.18 },
});
