/*
 * Shows the pain guide in a collapsible feed card together with the modal that introduces it. The
 * outer component asks the store whether there is anything to show and only then mounts the card
 * with its connection and popup state. With a connection the body lists programs and featured
 * items; without one it shows a notice, and the header gains a retry button. The modal opens from
 * the store for a newcomer or from local state through the help icon.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { trackPainGuide } from '@/core/reporting/tracking';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppThunk, RootState } from '@/core/store/types';
import { useConnection } from '@/core/useConnection';
import { selectHasGuideRight } from '@/modules/PainGuide/access';
import { PainGuideFeaturedHorizontalList } from '@/modules/PainGuide/lists/PainGuideFeaturedHorizontalList';
import { PainGuideProgramsCard } from '@/modules/PainGuide/lists/PainGuideProgramsCard';
import { openArticle } from '@/modules/PainGuide/openArticle';
import { PainGuideIcon } from '@/modules/PainGuide/PainGuideIcon';
import { Button, HeaderIcon, Icon, Text, Toast, useThemeContext } from '@/shared/components';
import { painGuideIntroduced } from '../actions';
import { CollapsibleCard } from '../CollapsibleCard';
import { introducesGuide } from '../selectors';
import { SyncIndicator } from '../SyncIndicator';
import { Feed } from '../texts';
import { PainGuideModal } from './PainGuideModal';

/**
 * Opening the guide this way also marks it as introduced, so a user who has found it from the card
 * needs no introduction. The action only names the way in for tracking: 'card_view_all' or
 * 'introduction_opened'.
 */
function openGuide(action: string): AppThunk {
  return (dispatch) => {
    trackPainGuide(action);
    rootNavigation.navigate('home', { screen: 'tab', params: { screen: 'painGuideHome' } });
    dispatch(painGuideIntroduced());
  };
}

function SectionContent() {
  const dispatch = useAppDispatch();
  const { programs, featured } = useAppSelector(({ guide }) => guide);
  return (
    <View style={styles.sections}>
      <PainGuideProgramsCard programs={programs} />
      {featured.length > 0 && (
        <PainGuideFeaturedHorizontalList
          title={Feed.text('pain_guide_card_featured_content_title')}
          items={featured}
          onViewAllPressed={() => dispatch(openGuide('card_view_all'))}
          onItemClicked={(item) => {
            // A single item opens directly. Unlike openGuide, this doesn't mark the guide as
            // introduced.
            trackPainGuide('card_open_item', item.id);
            openArticle(item);
          }}
        />
      )}
    </View>
  );
}

function NoInternetSection() {
  const { colors } = useThemeContext();
  const isTablet = designConstants.useIsTablet();
  return (
    <View style={[styles.notice, isTablet && styles.row]}>
      <Icon name="wifi-strength-off" color={colors.orange} />
      <Text style={styles.shrinking}>{Feed.text('pain_guide_card_no_internet_text')}</Text>
    </View>
  );
}

/**
 * Replaces the plain header text so that the help icon can sit beside it. The card still gets the
 * title as a string of its own.
 */
function Title({ onHelp }: { readonly onHelp: () => void }) {
  const { colors } = useThemeContext();
  return (
    <View style={[styles.row, styles.shrinking]}>
      <PainGuideIcon color={colors.buttonBlue} />
      <Text medium bold style={styles.title}>
        {Feed.text('pain_guide_card_title')}
      </Text>
      <HeaderIcon
        accessibilityLabel={Feed.text('pain_guide_card_introduction_title')}
        onPress={onHelp}
        style={styles.help}
      >
        <Icon name="help-circle-outline" color={colors.textSecondary} />
      </HeaderIcon>
    </View>
  );
}

function RetryButton({ onPress }: { readonly onPress: () => void }) {
  return (
    <Button outlined tag="pain_guide_retry" onPress={onPress} style={styles.retry}>
      <SyncIndicator hideDot />
      <Text medium blue fontWeight="500" style={styles.retryText}>
        {Feed.text('pain_guide_card_retry_button')}
      </Text>
    </Button>
  );
}

/**
 * Separate from PainGuideCard so that these hooks run only while the card has content. When the
 * content goes, this unmounts and an open popup is forgotten.
 */
function ShownCard() {
  const dispatch = useAppDispatch();
  const { isConnected, refresh } = useConnection();
  // The introduction's layer would cover other screens too.
  const isFocused = useIsFocused();
  const isNew = useAppSelector(introducesGuide);
  // Covers only the popup asked for through the help icon. The introduction for a newcomer comes
  // from isNew, so for example showsPopup false and isNew true still opens the modal while the
  // screen has the focus.
  const [showsPopup, setPopupShow] = useState(false);

  const showHelp = () => {
    trackPainGuide('introduction_show_manual');
    setPopupShow(true);
  };
  // The local flag is cleared on both paths. Offline the user gets a toast instead, and as
  // openGuide isn't dispatched, the guide isn't marked as introduced.
  const exploreNow = () => {
    setPopupShow(false);
    if (isConnected) dispatch(openGuide('introduction_opened'));
    else Toast.show({ text: Feed.text('pain_guide_modal_no_internet_connection') });
  };
  return (
    <>
      <CollapsibleCard
        type="PAIN_GUIDE_CARD"
        title={Feed.text('pain_guide_card_title')}
        renderHeaderLeft={() => <Title onHelp={showHelp} />}
        renderHeaderRight={isConnected ? undefined : () => <RetryButton onPress={refresh} />}
      >
        {isConnected ? <SectionContent /> : <NoInternetSection />}
      </CollapsibleCard>
      <PainGuideModal
        visible={isFocused && (showsPopup || isNew)}
        setPopupShow={setPopupShow}
        onExploreNowPressed={exploreNow}
      />
    </>
  );
}

/**
 * The user's hiding of the card and a missing right come before any content. After that one filled
 * list is enough: no featured items but one program gives true, while an empty featured list with
 * programs not loaded gives false. The result is a plain boolean, so the card's wrapper is redrawn
 * only when the answer changes.
 */
function hasSomethingToShow(state: RootState): boolean {
  if (state.feed.pain_guide_hide || !selectHasGuideRight(state)) return false;
  return state.guide.featured.length > 0 || Boolean(state.guide.programs?.length);
}

/** The guide's programs and recommendations, as the home screen has loaded them. */
export function PainGuideCard() {
  return useAppSelector(hasSomethingToShow) && <ShownCard />;
}

const styles = StyleSheet.create({
  // The first heading's own height would add to the card's padding.
  sections: { gap: 12, marginTop: -10 },
  notice: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center' },
  shrinking: { flexShrink: 1 },
  title: { flexShrink: 1, marginLeft: 8 },
  help: { width: 40 },
  retry: { paddingHorizontal: 8 },
  retryText: { marginLeft: 6 },
});
