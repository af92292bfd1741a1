/*
 * Draws the primary button for another try. What is tried again is up to the caller's `onPress`,
 * and the minimum size keeps a short label easy to tap.
 */
import { StyleSheet } from 'react-native';
import { Button } from '@/shared/components';
import { PainGuide } from './texts';

export function RetryButton({ onPress }: { readonly onPress: () => void }) {
  return (
    <Button
      primary
      text={PainGuide.text('pain_guide_program_retry_button')}
      onPress={onPress}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({ button: { minWidth: 140, minHeight: 44 } });
