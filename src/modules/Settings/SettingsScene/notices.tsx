/*
 * Draws the two notices about notifications: one that power saving is on, one that permission is
 * missing. Each offers a button that leads to the system's settings, or, on platforms without a
 * page for notifications, asks for the permission directly. Neither card decides whether it is
 * shown; the components that use them do.
 */
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useAppDispatch } from '@/core/store/hooks';
import { notificationsViewed } from '@/modules/IntroState/actions';
import { hasSettingsPage } from '@/platform/permissions';
import { systemSettings } from '@/platform/systemSettings';
import { Button, errorColor, Icon, Text, TextButton, useThemeContext } from '@/shared/components';
import { askForPermission } from '../notifications/askForPermission';
import { refreshIfAllowed } from '../notifications/refresh';
import { Settings } from '../texts';

/**
 * Used as the catch handler for both settings pages, so a page that fails to open leaves a warning
 * and no rejected promise.
 */
const warn = (error: unknown) => console.warn("The system's settings did not open", error);

export function PowerSavingCard() {
  const { colors } = useThemeContext();
  return (
    <View style={[styles.card, styles.power, { backgroundColor: colors.cardContainer }]}>
      <Icon name="battery-alert" color={colors.orange} />
      <View style={styles.body}>
        <Text>{Settings.text('settings_notifications_battery_saving_mode_alert_text')}</Text>
        <TextButton
          text={Settings.text('settings_notifications_battery_saving_mode_alert_button_text')}
          onPress={() => systemSettings.openPowerSettings().catch(warn)}
        />
      </View>
    </View>
  );
}

export function PermissionCard() {
  const dispatch = useAppDispatch();
  const theme = useThemeContext();
  // Where a settings page exists, opening it is all that happens here, and nothing is refreshed
  // afterwards. Otherwise the reminders are refreshed only if the permission was granted, so a
  // refusal ends the press quietly.
  const allow = async () => {
    // Dispatched before anything is awaited, so it takes place whatever the user then answers and
    // even if the settings fail to open.
    dispatch(notificationsViewed());
    if (hasSettingsPage) await systemSettings.openNotificationsSettings().catch(warn);
    else if (await askForPermission()) await dispatch(refreshIfAllowed());
  };
  // errorColor needs the whole theme, not just its colours, which is why the theme is not
  // destructured as in the card above.
  const colors = { backgroundColor: theme.colors.cardContainer, borderColor: errorColor(theme) };
  return (
    <View style={[styles.card, styles.permission, colors]}>
      <View style={styles.body}>
        <Text>{Settings.text('settings_request_notifications_permissions_text')}</Text>
        <Button
          primary
          text={Settings.text('settings_request_notifications_permissions_button_text')}
          onPress={allow}
        />
      </View>
    </View>
  );
}

const { edgePadding, paddingBetweenElementsMedium } = designConstants.paddings;
const barWidth = 4;

/**
 * The bar's width is taken off the left padding, so bar and padding together equal edgePadding.
 * With a padding of 16, for example, 4 + 12 keeps the text in line with the other card.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: edgePadding, padding: edgePadding },
  power: { marginTop: paddingBetweenElementsMedium, paddingBottom: 0 },
  permission: { borderLeftWidth: barWidth, paddingLeft: edgePadding - barWidth },
  body: { flex: 1, alignItems: 'flex-start', gap: paddingBetweenElementsMedium },
});
