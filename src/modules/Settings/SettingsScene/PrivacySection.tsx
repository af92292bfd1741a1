/*
 * Shows the two reporting choices from the settings in the store and dispatches a toggle when a
 * row is pressed. Once the store marks privacy as changed, a card about restarting appears above
 * them.
 */
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { CardItemWide, LiveRegion, Text, ThemedSwitch } from '@/shared/components';
import { switchReportCrash, switchReportUsage } from '../actions';
import { Settings } from '../texts';
import { SectionLabel, SettingsSceneRow } from './SettingsSceneRow';

export function PrivacySection() {
  const dispatch = useAppDispatch();
  // A setting that was never stored counts as on; the defaults apply to undefined only, so a
  // stored false stays off.
  const {
    report_usage = true,
    report_crash = true,
    privacy_changed,
  } = useAppSelector(({ settings }) => settings);
  // LiveRegion is drawn even without the card, so that the card's arrival is a change inside an
  // existing region, which screen readers can announce.
  return (
    <>
      <SectionLabel text={Settings.text('settings_privacy_header')} />
      <LiveRegion>
        {privacy_changed && (
          <CardItemWide noTitle>
            <Text center>{Settings.text('settings_privacy_restart_android_required')}</Text>
          </CardItemWide>
        )}
      </LiveRegion>
      <SwitchRow
        title={Settings.text('settings_privacy_usage_reporting')}
        checked={report_usage}
        onPress={() => dispatch(switchReportUsage())}
      />
      <SwitchRow
        title={Settings.text('settings_privacy_crash_reporting')}
        checked={report_crash}
        onPress={() => dispatch(switchReportCrash())}
      />
    </>
  );
}

/**
 * The row takes the press and is announced as the switch, as it gets both checked and onPress. The
 * switch drawn inside has no handler and only mirrors the value.
 */
function SwitchRow(props: {
  readonly title: string;
  readonly checked: boolean;
  readonly onPress: () => void;
}) {
  return (
    <SettingsSceneRow {...props}>
      <ThemedSwitch value={props.checked} />
    </SettingsSceneRow>
  );
}
