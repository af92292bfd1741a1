/*
 * Draws the head of the `alerts` queue as a dialog and takes it off the queue once it has faded
 * out. A button press, or a leave that the alert permits, only sets `closing`, which makes the
 * layer invisible while the alert stays queued, so its text is still there to draw during the
 * fade. When the fade ends, the layer calls `showNext`, which removes the alert and clears
 * `closing`, and the next one in the queue appears.
 */
import { useState, useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { TouchableNative } from '../buttons/TouchableNative';
import { Text } from '../text/Text';
import { useThemeContext } from '../theme';
import { type AlertButton, alerts } from './Alert';
import { ModalLayer } from './ModalLayer';

/** Shows the alerts, one after another. */
export function AlertLayer() {
  // The snapshot is the queued object itself, so an alert added behind it doesn't render this
  // component again.
  const alert = useSyncExternalStore(alerts.subscribe, alerts.first);
  const [closing, setClosing] = useState(false);
  const { colors } = useThemeContext();

  // Both steps are needed: without the removal the same dialog would come back, and without the
  // reset the next one would stay invisible.
  const showNext = () => {
    if (alert) alerts.remove(alert);
    setClosing(false);
  };
  // Guard against double taps: only the first press counts, and the next dialog waits for the fade.
  const choose = (button: AlertButton) => {
    if (closing) return;
    setClosing(true);
    // Runs while the dialog is still fading. An alert raised in here goes to the end of the queue
    // and waits for `showNext`.
    button.onPress?.();
  };
  return (
    <ModalLayer
      visible={Boolean(alert) && !closing}
      onLeave={() => alert?.cancelable && setClosing(true)}
      onHidden={showNext}
      label={alert?.title || alert?.message || undefined}
      style={styles.layer}
    >
      {alert && (
        <View style={[styles.dialog, { backgroundColor: colors.defaultBackground }]}>
          <ScrollView style={styles.text}>
            {Boolean(alert.title) && (
              <Text large bold role="heading" style={styles.title}>
                {alert.title}
              </Text>
            )}
            {Boolean(alert.message) && <Text style={styles.message}>{alert.message}</Text>}
          </ScrollView>
          <View style={alert.buttons.length > 2 ? styles.column : styles.row}>
            {alert.buttons.map((button, index) => {
              // Only `destructive` changes the look; a `cancel` button is drawn like a default
              // one.
              const color = button.style === 'destructive' ? colors.textDanger : colors.buttonBlue;
              return (
                <TouchableNative
                  key={index}
                  onPress={() => choose(button)}
                  style={[styles.button, { borderColor: color }]}
                >
                  <Text center fontWeight="500" style={{ color }}>
                    {button.text}
                  </Text>
                </TouchableNative>
              );
            })}
          </View>
        </View>
      )}
    </ModalLayer>
  );
}

const { heights, paddings } = designConstants;

const styles = StyleSheet.create({
  layer: {
    justifyContent: 'center',
    alignItems: 'center',
    paddingHorizontal: paddings.paddingBetweenElementsLarge,
  },
  dialog: {
    flexShrink: 1,
    width: '100%',
    maxWidth: 400,
    marginVertical: 48,
    padding: 20,
    borderRadius: 12,
    elevation: 8,
  },
  text: { flexGrow: 0 },
  title: { marginBottom: 8 },
  message: { lineHeight: 23 },
  row: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 20, gap: 12 },
  column: { marginTop: 20, gap: 12 },
  button: {
    flexGrow: 1,
    minHeight: heights.touchableMinHeight,
    padding: 8,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
  },
});
