/*
 * Puts together the home screen from a severity slider, the buttons for new entries and, once
 * there are records, the feed of cards. On mount it loads the guide's content, prepares the
 * buffers that the slider writes to and starts a silent sync. Whether the record list is empty
 * decides most of the layout: without records a hint takes the place of the cards. Two local flags
 * follow the slider: one stops scrolling during a drag, the other swaps the slider's call to
 * action for the hint.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { designConstants } from '@/core/designConstants';
import { useBackHandler } from '@/core/navigation/backHandlers';
import { getCurrentScreen, rootNavigation } from '@/core/navigation/rootNavigation';
import { sync } from '@/core/server/sync';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getContentCategories, listFeaturedContent, listPrograms } from '@/modules/PainGuide/actions';
import { useGuideLoads } from '@/modules/PainGuide/useGuideLoads';
import { UserThumbnail } from '@/modules/Profile/UserThumbnail';
import { prepareNewEntries } from '@/modules/Records/actions';
import { SeveritySliderComponent } from '@/modules/Records/SeveritySliderComponent/SeveritySliderComponent';
import { exitApp } from '@/platform/backButton';
import { Container, Content, Header, HeaderIcon, Text, useThemeContext } from '@/shared/components';
import { CardsFeedList } from '../FeedList/CardsFeedList';
import { AddButtons } from './AddButtons';
import { FirstRecordHint } from './FirstRecordHint';
import { NotificationsOffer } from './NotificationsOffer';
import { startSync } from './startSync';

const guideLoads = [listFeaturedContent, getContentCategories, listPrograms];

/**
 * Other screens can lie on top while this one stays mounted, so the current screen is checked
 * first. There false is returned and the app stays open.
 */
function leaveApp(): boolean {
  if (getCurrentScreen() !== 'main') return false;
  exitApp();
  return true;
}

/** The home screen: asks for the current pain, leads to recording it, and shows the last days. */
export function MainScreenContainer() {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  const hasRecords = useAppSelector(({ records }) => records.list.length > 0);
  // True for a signed-in user before the first sync, when an empty list doesn't prove that there
  // are no records. The call to action is held back until then; without a user nothing is awaited
  // and it shows at once.
  const mayHaveRecords = useAppSelector(({ auth, sync }) => auth.user && !sync.synced_first_time);
  const mayOfferNotifications = useAppSelector(
    ({ sync, intro }) =>
      (sync.synced_first_time || intro.notificationsOffered === 'earlier') && !intro.notificationsViewed,
  );
  const [sliding, setSliding] = useState(false);
  // Nothing sets this back to false, so the hint for the first record stays once it has appeared,
  // until a record exists.
  const [sliderTouched, setSliderTouched] = useState(false);
  // Sliding redraws this screen. A stable callback lets the memoized card list skip those redraws.
  const onPressSync = useCallback(() => void dispatch(startSync()), [dispatch]);

  useGuideLoads(guideLoads);
  // A logout takes the buffers away, and the slider would move nothing.
  const hasBuffers = useAppSelector(({ records: { current } }) =>
    Boolean(current.record && current.reflection),
  );
  // Runs on mount and whenever hasBuffers flips. After a logout it goes from true to false, and
  // that change alone has new buffers prepared while the screen stays mounted.
  useEffect(() => void dispatch(prepareNewEntries()), [dispatch, hasBuffers]);
  useEffect(() => void dispatch(sync()), [dispatch]);
  useBackHandler(leaveApp);

  return (
    <Container bottomBar>
      <Header>
        <Text headerTitle>Brelvio</Text>

        <HeaderIcon
          accessibilityLabel={phrase('My Profile')}
          onPress={() => rootNavigation.navigate('common', { screen: 'myProfile' })}
        >
          <UserThumbnail />
        </HeaderIcon>
      </Header>
      <Content grow scrollEnabled={!sliding}>
        <View
          style={[styles.panel, !hasRecords && styles.alone, { backgroundColor: colors.defaultBackground }]}
        >
          <View style={styles.slider}>
            <SeveritySliderComponent
              sliding={setSliding}
              onSliderTouched={() => setSliderTouched(true)}
              showCTA={!hasRecords && !sliderTouched && !mayHaveRecords}
            />
          </View>
          <AddButtons withReflection={hasRecords} />
          {!hasRecords && <FirstRecordHint shown={sliderTouched} />}
        </View>
        {hasRecords && <CardsFeedList onPressSync={onPressSync} />}
      </Content>
      {hasRecords && mayOfferNotifications && <NotificationsOffer />}
    </Container>
  );
}

const styles = StyleSheet.create({
  panel: { paddingTop: 20, paddingBottom: 30 },
  // Without cards below it, the panel takes the whole screen.
  alone: { flexGrow: 1, justifyContent: 'center', paddingTop: 30 },
  slider: { width: '100%', maxWidth: designConstants.maxFormWidth, alignSelf: 'center' },
});
