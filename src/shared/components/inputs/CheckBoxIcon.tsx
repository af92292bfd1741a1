/*
 * Picks the ticked or the empty box glyph from `checked`, in the theme's secondary text colour.
 */
import { Icon } from '../Icon';
import { useThemeContext } from '../theme';

export function CheckBoxIcon({ checked }: { readonly checked: boolean }) {
  const { colors } = useThemeContext();
  return (
    <Icon
      type="MaterialIcons"
      name={checked ? 'check-box' : 'check-box-outline-blank'}
      color={colors.textSecondary}
    />
  );
}
