import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useAppSelector } from '@/core/store/hooks';
import { DarkModeIntroductionModal } from '../DarkModeIntroduction/DarkModeIntroductionModal';
import type { CardType, FeedCard } from '../model';
import { PainGuideCard } from '../PainGuideCard/PainGuideCard';
import { MedicationsCard } from '../ProfileCards/MedicationsCard';
import { PainConditionsCard } from '../ProfileCards/PainConditionsCard';
import { QuestionnairesCard } from '../PromptCards/QuestionnairesCard';
import { RateAppCard } from '../PromptCards/RateAppCard';
import { SignUpCard } from '../PromptCards/SignUpCard';
import { RecentRecordsCard } from '../RecentRecordsCard/RecentRecordsCard';
import { fixedCards, movableCards } from '../selectors';
import { FeedListFooter } from './FeedListFooter';

interface Props {
  readonly onPressSync: () => void;
}

/** What draws each type of card. A card decides for itself whether it has something to show. */
const components: Readonly<Record<CardType, ComponentType<FeedCard & Props>>> = {
  QUESTIONNAIRES_CARD: QuestionnairesCard,
  SIGNUP_CARD: SignUpCard,
  RATE_CARD: RateAppCard,
  PAIN_GUIDE_CARD: PainGuideCard,
  RECENT_RECORDS_CARD: RecentRecordsCard,
  PAIN_CONDITIONS_CARD: PainConditionsCard,
  MEDICATIONS_CARD: MedicationsCard,
};

/** Its layer covers every screen, so it shows only while this one has the focus. */
function DarkModeIntroduction() {
  return useIsFocused() && <DarkModeIntroductionModal />;
}

/** The cards of the home screen. Memoized, because the screen is redrawn while its slider is held. */
export const CardsFeedList = memo(function CardsFeedList({ onPressSync }: Props) {
  const cards = useAppSelector(({ feed }) => feed.cards).filter((card) => !card.hidden);
  const introducesDarkMode = useAppSelector(({ settings }) => settings.show_dark_mode_introduction);

  const draw = (card: FeedCard) => {
    const Card = components[card.type];
    // Another version of the app may have stored a card that this one doesn't have.
    return Card && <Card key={card.type} {...card} onPressSync={onPressSync} />;
  };
  const movable = movableCards(cards).map(draw);
  const isWide = designConstants.useIsWide();
  return (
    <View style={styles.feed}>
      {fixedCards(cards).map(draw)}
      {designConstants.isTablet() ? (
        <>
          {movable[0]}
          <View style={isWide && styles.columns}>
            <View style={isWide && styles.left}>{movable[1]}</View>
            <View style={isWide && styles.right}>{movable.slice(2)}</View>
          </View>
        </>
      ) : (
        <>
          {movable}
          <FeedListFooter />
        </>
      )}
      {introducesDarkMode && <DarkModeIntroduction />}
    </View>
  );
});

const styles = StyleSheet.create({
  feed: { paddingVertical: 5 },
  columns: { flexDirection: 'row', justifyContent: 'space-between' },
  left: { width: '59%' },
  right: { width: '40%' },
});
