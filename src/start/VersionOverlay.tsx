/*
 * Puts a small line of version, device and build facts over the top left corner, placed below the
 * safe area.
 */
import { Dimensions, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { buildInfo } from '@/core/config/buildValues';
import { getConfig } from '@/core/config/getConfig';
import { deviceFacts } from '@/platform/deviceFacts';

/**
 * Read once when the module loads, so the size shown doesn't follow a later rotation.
 */
const { width, height } = Dimensions.get('window');
/**
 * The Hermes engine defines this global, so the flag tells whether the app runs on Hermes.
 */
const precompiled = 'HermesInternal' in globalThis;

const text =
  `V. ${deviceFacts.appVersion}.${deviceFacts.buildNumber}${getConfig('BRV_BUGSNAG_STAGE')} ` +
  `${deviceFacts.modelId} ${deviceFacts.systemVersion} ${Math.round(width)}x${Math.round(height)}\n\n` +
  `${buildInfo.branch} ${buildInfo.commit}H:${precompiled}`;

/** Tells a tester which build runs on which device. */
export function VersionOverlay() {
  const { top } = useSafeAreaInsets();
  return (
    <Text aria-hidden style={[styles.text, { top: top + 5 }]}>
      {text}
    </Text>
  );
}

/**
 * Lies above the app, yet lets touches through to what is beneath.
 */
const styles = StyleSheet.create({
  text: { position: 'absolute', left: 5, zIndex: 1000, fontSize: 8, color: '#818181', pointerEvents: 'none' },
});
