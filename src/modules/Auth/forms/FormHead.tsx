/*
 * Draws the logo, a button for each offered provider and a divider, and collapses them while the
 * keyboard is visible.
 */
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Collapsible, Text } from '@/shared/components';
import { ProviderButton, type ProviderButtonProps } from '../providers/ProviderButton';
import { useOfferedProviders } from '../providers/providers';
import { LogoHeader } from './pictures';
import { Rule } from './Rule';

/**
 * The provider is left out because the head sets it for each button; the other button props go to
 * all of them unchanged.
 */
interface Props extends Omit<ProviderButtonProps, 'provider'> {
  /** Leads from the providers' buttons to the fields. */
  readonly dividerText: string;
}

/** What stands above the fields of the log-in and the sign-up. It makes way for the keyboard. */
export function FormHead({ dividerText, ...buttonProps }: Props) {
  // If the list is empty, the divider goes as well and only the logo remains.
  const providers = useOfferedProviders();
  return (
    <Collapsible collapsed={designConstants.useKeyboardVisible()}>
      <View style={styles.head}>
        <LogoHeader />
        {providers.map((provider) => (
          <ProviderButton key={provider} provider={provider} {...buttonProps} />
        ))}
        {providers.length > 0 && (
          <View style={styles.divider}>
            <Rule style={styles.rule} />
            <Text medium center textSecondary style={styles.dividerText}>
              {dividerText}
            </Text>
            <Rule style={styles.rule} />
          </View>
        )}
      </View>
    </Collapsible>
  );
}

/**
 * The two rules grow to share the free width. A long text shrinks and wraps, which leaves each
 * rule at least 12 wide.
 */
const styles = StyleSheet.create({
  head: { gap: 12, paddingBottom: 16 },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8 },
  rule: { flexGrow: 1, minWidth: 12 },
  dividerText: { flexShrink: 1 },
});
