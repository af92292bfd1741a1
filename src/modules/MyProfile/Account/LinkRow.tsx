import type { ComponentProps } from 'react';
import { Icon, SettingsRow, useThemeContext } from '@/shared/components';

/** A row that opens a screen or a dialog. */
export function LinkRow(props: ComponentProps<typeof SettingsRow>) {
  const { colors } = useThemeContext();
  return (
    <SettingsRow {...props}>
      <Icon name="chevron-right" color={colors.textSecondary} />
    </SettingsRow>
  );
}
