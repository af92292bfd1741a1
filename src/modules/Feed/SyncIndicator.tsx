import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { createSelector } from 'reselect';
import { useAppSelector, useAppStore } from '@/core/store/hooks';
import type { RootState } from '@/core/store/types';
import { hasUnsentProfile } from '@/modules/Auth/hasUnsentData';
import { baseColors, errorColor, Icon, LiveRegion, Text, useThemeContext } from '@/shared/components';
import { Feed } from './texts';

const turnDuration = 4000;
const size = 18;

/** Memoized: every step of the slider changes the state, and none of them the diary. */
const hasUnsentEntries = createSelector([({ records }: RootState) => records.list], (list) =>
  list.some((entry) => entry.flag_updated),
);

const hasFailed = ({ sync }: RootState) => sync.type === 'error';
const isWaiting = (state: RootState) => hasUnsentEntries(state) || hasUnsentProfile(state);

/** Runs from 0 to -1 in each turn. The turns begin with a sync, and the last one is always finished. */
function useSpin(): Animated.Value {
  const store = useAppStore();
  const [spin] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const turn = () => {
      spin.setValue(0);
      Animated.timing(spin, {
        toValue: -1,
        duration: turnDuration,
        easing: Easing.linear,
        useNativeDriver: Platform.OS !== 'web',
      }).start(({ finished }) => {
        const { type } = store.getState().sync;
        if (finished && (type === 'info' || type === 'success')) turn();
      });
    };
    let wasRunning = store.getState().sync.sync_in_progress;
    const unsubscribe = store.subscribe(() => {
      const isRunning = store.getState().sync.sync_in_progress;
      if (isRunning && !wasRunning) turn();
      wasRunning = isRunning;
    });
    return () => {
      unsubscribe();
      spin.stopAnimation();
    };
  }, [store, spin]);
  return spin;
}

/** Turns during a sync and warns after one that failed. Its dot tells that something waits to be sent. */
export function SyncIndicator({ hideDot }: { readonly hideDot?: boolean }) {
  const theme = useThemeContext();
  const failed = useAppSelector(hasFailed);
  const pending = useAppSelector(isWaiting);
  const rotate = useSpin().interpolate({ inputRange: [-1, 0], outputRange: ['-450deg', '-90deg'] });
  return (
    <View>
      {/* It stays mounted: the phone stops a turn whose view is removed. */}
      <Animated.View style={[{ transform: [{ rotate }] }, failed && styles.hidden]}>
        <Icon name="sync" size={size} color={theme.colors.buttonBlue} />
      </Animated.View>
      {failed && <Icon testID="sync-failed" name="alert" size={size} color={errorColor(theme)} />}
      {pending && !hideDot && <View testID="sync-pending" style={styles.dot} />}
    </View>
  );
}

/**
 * Tells a screen reader what the indicator shows once a sync has ended. Without an account nothing is to be sent. It
 * must not stand within a button.
 */
export function SpokenSyncState() {
  const failed = useAppSelector(hasFailed);
  const waits = useAppSelector(
    (state) => Boolean(state.auth.user) && isWaiting(state) && !state.sync.sync_in_progress,
  );
  const key = failed ? 'records_card_sync_failed' : waits && 'records_card_sync_waiting';
  return (
    <LiveRegion style={styles.spoken}>{key && <Text style={styles.tiny}>{Feed.text(key)}</Text>}</LiveRegion>
  );
}

const styles = StyleSheet.create({
  // A screen reader on Android passes over what is wholly transparent.
  spoken: {
    position: 'absolute',
    ...(Platform.OS === 'web' ? ({ clipPath: 'inset(50%)' } as object) : { opacity: 0.01 }),
  },
  tiny: { fontSize: 1, lineHeight: 1 },
  hidden: { display: 'none' },
  dot: {
    position: 'absolute',
    right: -4,
    bottom: -3,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: baseColors.lightGreen,
  },
});
