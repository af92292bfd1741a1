/*
 * Shows switches, check boxes and settings rows that hang on one shared flag. Some show the flag
 * and others its opposite, so both looks are visible at once and one press swaps them all.
 */
import { useState } from 'react';
import { phrase } from '@/core/catalogs/phrase';
import {
  CheckBox,
  Icon,
  SettingsRow,
  SquareCheckButton,
  SwitchSection,
  Text,
  ThemedSwitch,
  useThemeContext,
} from '@/shared/components';

export function RowsPanel() {
  const { colors } = useThemeContext();
  const [on, setOn] = useState(true);
  // For controls that report a press. The second switch needs it too, because it shows the
  // opposite of the flag: with `on` true it stands at false and reports true when flipped, and
  // setOn(true) would change nothing.
  const toggle = () => setOn(!on);
  return (
    <>
      <SwitchSection text={phrase('Pain Records')} switchValue={on} onSwitchValueChange={setOn} />
      <SwitchSection
        icon={{ name: 'bell-outline' }}
        text={phrase('Daily Reflections')}
        switchValue={!on}
        onSwitchValueChange={toggle}
      />
      <CheckBox label={phrase('End User License Agreement')} checked={on} onPress={toggle} />
      <CheckBox
        textLeft
        label={phrase('Reports')}
        secondaryLabel={phrase('Last 30 days')}
        checked={!on}
        onPress={toggle}
      />
      <SquareCheckButton checkbox label={phrase('Constant')} checked={on} onPress={toggle} />
      <SquareCheckButton label={phrase('Intermittent')} checked={!on} onPress={toggle} />
      <SettingsRow title={phrase('My Profile')} onPress={toggle}>
        <Icon name="chevron-right" color={colors.textSecondary} />
      </SettingsRow>
      <SettingsRow title={phrase('Time of Day')}>
        <Text blue>09:00</Text>
      </SettingsRow>
      <SettingsRow title={phrase('Settings')}>
        <ThemedSwitch value={on} onValueChange={setOn} accessibilityLabel={phrase('Settings')} />
      </SettingsRow>
      <SettingsRow redDanger title={phrase('Delete')} onPress={toggle} />
    </>
  );
}
