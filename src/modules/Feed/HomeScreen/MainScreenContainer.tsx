import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { designConstants } from '../../../core/designConstants';
import { useBackHandler } from '../../../core/navigation/backHandlers';
import { getCurrentScreen, rootNavigation } from '../../../core/navigation/rootNavigation';
import { hasScreen } from '../../../core/navigation/screens';
import type { AppDispatch, RootState } from '../../../core/store/types';
import { exitApp } from '../../../platform/backButton';
import { Container, Content, Header, HeaderIcon, Text } from '../../../shared/components';
import { phrase } from '../../../shared/components/phrase';
import { useThemeContext } from '../../../shared/components/theme';
import { clearDailyReflection, emptyPainRecord } from '../../Records/actions';
import { SeveritySliderComponent } from '../../Records/SeveritySliderComponent/SeveritySliderComponent';
import { sync } from '../../Sync/actions';
import { DarkModeIntroductionModal } from '../DarkModeIntroduction/DarkModeIntroductionModal';
import { AddButtons } from './AddButtons';
import { FirstRecordHint } from './FirstRecordHint';
import { UserThumbnail } from './UserThumbnail';

function leaveApp(): boolean {
  if (getCurrentScreen() !== 'main') return false;
  exitApp();
  return true;
}

/** Its layer covers every screen, so it shows only while this one has the focus. */
function DarkModeIntroduction() {
  return useIsFocused() && <DarkModeIntroductionModal />;
}

/** Where the day begins: how bad is it now, and on to writing it down. */
export function MainScreenContainer() {
  const dispatch = useDispatch<AppDispatch>();
  const { colors } = useThemeContext();
  const hasRecords = useSelector(({ records }: RootState) => records.list.length > 0);
  const mayHaveRecords = useSelector(({ auth, sync }: RootState) => auth.user && !sync.synced_first_time);
  const introducesDarkMode = useSelector(({ settings }: RootState) => settings.show_dark_mode_introduction);
  const [sliding, setSliding] = useState(false);
  const [sliderTouched, setSliderTouched] = useState(false);

  useEffect(() => {
    void dispatch(emptyPainRecord());
    void dispatch(clearDailyReflection());
    void dispatch(sync());
  }, [dispatch]);
  useBackHandler(leaveApp);

  return (
    <Container bottomBar>
      <Header>
        <Text headerTitle>Brelvio</Text>
        {hasScreen('myProfile') && (
          <HeaderIcon
            accessibilityLabel={phrase('My Profile')}
            onPress={() => rootNavigation.navigate('common', { screen: 'myProfile' })}
          >
            <UserThumbnail />
          </HeaderIcon>
        )}
      </Header>
      <Content
        grow
        scrollEnabled={!sliding}
        contentContainerStyle={[styles.panel, { backgroundColor: colors.defaultBackground }]}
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
      </Content>
      {introducesDarkMode && <DarkModeIntroduction />}
    </Container>
  );
}

const styles = StyleSheet.create({
  // Without cards below it, the panel takes the whole screen.
  panel: { justifyContent: 'center', paddingVertical: 30 },
  slider: { width: '100%', maxWidth: designConstants.maxFormWidth, alignSelf: 'center' },
});
