/*
 * Puts the settings sections together and decides how the user leaves them. The notification
 * status is read once here and shared: it controls the power saving card and is handed to the
 * reminders. The language is also read here, both for the general section and to notice on leaving
 * that it has changed.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { hasDeveloperTools } from '@/core/config/getConfig';
import { useScreenBack } from '@/core/navigation/backHandlers';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppSelector } from '@/core/store/hooks';
import { Container, Content, Header, HeaderIcon, Text } from '@/shared/components';
import { Settings } from '../texts';
import { DeveloperSection } from './DeveloperSection';
import { GeneralSection } from './GeneralSection';
import { PowerSavingCard } from './notices';
import { PrivacySection } from './PrivacySection';
import { RemindersSection } from './RemindersSection';
import { useNotificationStatus } from './useNotificationStatus';

export function SettingsScene({ navigation }: ScreenProps) {
  const language = useAppSelector(({ settings }) => settings.language ?? 'default');
  // useState keeps the value of the first render, so this stays the language the scene was opened
  // with while the line above follows the store.
  const [initialLanguage] = useState(language);
  const { isAllowed, savesPower } = useNotificationStatus();

  // With the language unchanged this is an ordinary step back. Otherwise the navigation state is
  // replaced by home alone, so no screen opened under the earlier language is returned to.
  // Changing the language and then choosing the first one again counts as unchanged.
  const closeSettings = () => {
    if (language === initialLanguage) rootNavigation.goBack({ navigation });
    else rootNavigation.reset({ routes: [{ name: 'home' }] });
  };
  // The screen's own back action shares the handler with the header's arrow; otherwise it could
  // skip the reset after a language change.
  useScreenBack(navigation, closeSettings);

  return (
    <Container>
      <Header>
        <HeaderIcon back onPress={closeSettings} />
        <Text headerTitle>{Settings.text('settings_scene_header')}</Text>
      </Header>
      <Content contentContainerStyle={styles.list}>
        {isAllowed && savesPower && <PowerSavingCard />}
        {hasDeveloperTools() && <DeveloperSection />}
        <GeneralSection language={language} />
        <RemindersSection isAllowed={isAllowed} />
        <PrivacySection />
      </Content>
    </Container>
  );
}

const styles = StyleSheet.create({
  list: { width: '100%', maxWidth: 720, alignSelf: 'center', paddingBottom: 50 },
});
