import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner, useThemeContext } from '@/shared/components';

interface Props {
  readonly visible: boolean;
  /** How many milliseconds it stays after the loading, while what lies below settles. */
  readonly linger?: number;
}

/** Covers its parent, also right after it was mounted. */
export function LoadingView({ visible, linger = 0 }: Props) {
  const { colors } = useThemeContext();
  const [isLingering, setLingering] = useState(linger > 0);
  useEffect(() => {
    if (visible) return;
    const timer = setTimeout(() => setLingering(false), linger);
    return () => clearTimeout(timer);
  }, [visible, linger]);

  if (!visible && !isLingering) return null;
  return (
    <View style={[styles.cover, { backgroundColor: colors.defaultBackground }]}>
      <Spinner />
    </View>
  );
}

// On Android a header's elevation would lift it above the cover.
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 1, elevation: 3, shadowColor: 'transparent' },
});
