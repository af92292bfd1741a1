/*
 * Shows the mailing lists as rows with switches, beside or below a banner with the logo. It keeps
 * no state of its own: a switch mirrors the status it is given, and a press on its row hands the
 * list to the owner, who passes in the changed lists.
 */
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import type { EmailSubscription } from '@/core/server/operations/accounts';
import { useAppSelector } from '@/core/store/hooks';
import { Logo } from '@/modules/Intro/pictures/Logo';
import { SettingsSceneRow } from '@/modules/Settings/SettingsScene/SettingsSceneRow';
import { Settings } from '@/modules/Settings/texts';
import { Text, ThemedSwitch, useThemeContext } from '@/shared/components';

/**
 * The three known ids get a title in the language of the app. A list with another id keeps the
 * title that came with it, so a new one can appear without a change here.
 */
function titleOf({ id, title }: EmailSubscription): string {
  if (id === 'reminders') return Settings.text('subscriptions_scene_reminders_and_updates_title');
  if (id === 'newsletters') return Settings.text('subscriptions_scene_newsletters_title');
  return id === 'offers' ? Settings.text('subscriptions_scene_special_offers_title') : title;
}

interface Props {
  readonly lists: readonly EmailSubscription[];
  /**
   * Receives the very object from `lists`, and the owner relies on that to find it again.
   */
  readonly onToggle: (list: EmailSubscription) => void;
}

export function SubscriptionPanel({ lists, onToggle }: Props) {
  const { colors } = useThemeContext();
  const isWide = designConstants.useIsWide();
  // Without an address the whole sentence is left out, as it would have a gap.
  const email = useAppSelector(({ auth }) => auth.user?.email);
  return (
    <View style={[styles.panel, isWide && styles.columns, { backgroundColor: colors.cardContainer }]}>
      <View style={[styles.banner, isWide && styles.third]}>
        <Logo size={96} />
        <Text headerLarge>Brelvio</Text>
      </View>
      <View style={isWide && styles.twoThirds}>
        {email ? (
          <Text style={styles.address}>
            {Settings.formatString(
              Settings.text('subscriptions_scene_email_preferences_text'),
              <Text key="email" bold>
                {email}
              </Text>,
            )}
          </Text>
        ) : null}
        {lists.map((list) => (
          <SettingsSceneRow
            key={list.id}
            title={titleOf(list)}
            checked={list.status}
            onPress={() => onToggle(list)}
          >
            <ThemedSwitch value={list.status} />
          </SettingsSceneRow>
        ))}
      </View>
    </View>
  );
}

const { edgePadding } = designConstants.paddings;

/**
 * The shares count only when the panel is wide: a row of 900 splits into 300 for the banner and
 * 600 for the lists. Otherwise the two stand one above the other.
 */
const styles = StyleSheet.create({
  panel: { paddingVertical: edgePadding, borderRadius: 8 },
  columns: { flexDirection: 'row' },
  third: { flex: 1 },
  twoThirds: { flex: 2 },
  banner: { alignItems: 'center', justifyContent: 'center', rowGap: 8 },
  address: { margin: edgePadding },
});
