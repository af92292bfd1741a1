/*
 * Shows one row that checks for a newer bundle, downloads it on a tap and reports how that went. A
 * single status drives it: entering `check` makes the effect ask the server, and the answer moves
 * the status on. The sync button simply sets `check` again, while a tap on the label starts the
 * download with what an earlier check found.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { HeaderIcon, Icon, Text, TouchableNative, useThemeContext } from '@/shared/components';
import { checkBundleUpdate, updateBundle, type UpdateInfo } from './bundleUpdate';

type Status =
  'check' | 'checked' | 'checkFailed' | 'notBuilt' | 'downloading' | 'downloaded' | 'downloadFailed';

function labelOf(status: Status, info: UpdateInfo | undefined): string {
  // All the texts are built on each call, whatever the status, so `info` has to be read with `?.`
  // even where a download implies it.
  return {
    check: 'Checking update...',
    checked: info?.update ? `Update available: ${info.branch}\nClick here to download` : 'No updates',
    checkFailed: 'Failed to retrieve update info',
    notBuilt: 'Bundle for android not built',
    downloading: `Downloading ${info?.branch}`,
    downloaded: `Download finished. ${info?.branch}\nPlease restart app`,
    downloadFailed: 'Failed to download update',
  }[status];
}

/** Lets a developer fetch the build server's newest bundle, which the app then runs from its next start on. */
export function BundleUpdateMenuItem() {
  const { colors } = useThemeContext();
  const [status, setStatus] = useState<Status>('check');
  const [info, setInfo] = useState<UpdateInfo>();
  const [progress, setProgress] = useState(0);
  const isDownloading = status === 'downloading';

  useEffect(() => {
    if (status !== 'check') return;
    // Cleared by the cleanup once the status leaves `check` or the row unmounts. A tap during a
    // repeated check can start a download from the earlier `info`; the late answer must not then
    // overwrite `downloading`.
    let isCurrent = true;
    checkBundleUpdate().then(
      (newest) => {
        if (!isCurrent) return;
        const isBuilt = newest.android !== 'false';
        // Without a build `info` stays as it was, so after a first check that finds none a tap has
        // nothing to download.
        if (isBuilt) setInfo(newest);
        setStatus(isBuilt ? 'checked' : 'notBuilt');
      },
      () => isCurrent && setStatus('checkFailed'),
    );
    return () => {
      isCurrent = false;
    };
  }, [status]);

  const download = () => {
    // A running or finished download is not started again, but `downloadFailed` passes, which
    // makes a tap on the failure message the retry.
    if (!info || isDownloading || status === 'downloaded') return;
    setStatus('downloading');
    // A retry would otherwise show the bar where the failed attempt stopped.
    setProgress(0);
    updateBundle(setProgress).then(
      () => setStatus('downloaded'),
      () => setStatus('downloadFailed'),
    );
  };

  return (
    <View style={styles.row}>
      {isDownloading && (
        <View style={[styles.bar, { width: `${progress}%`, backgroundColor: colors.buttonBlue }]} />
      )}
      <TouchableNative onPress={download} style={styles.label}>
        <Text>{labelOf(status, info)}</Text>
      </TouchableNative>
      {!isDownloading && (
        <HeaderIcon accessibilityLabel="Check for an update" onPress={() => setStatus('check')}>
          <Icon name="sync" color={colors.textSecondary} />
        </HeaderIcon>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  bar: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  label: {
    flex: 1,
    minHeight: designConstants.heights.touchableMinHeight,
    justifyContent: 'center',
    // In line with the texts of the other rows.
    paddingLeft: 42,
    paddingVertical: 4,
    borderRadius: 7,
  },
});
