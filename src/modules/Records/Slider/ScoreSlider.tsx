import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SeverityMode, Text } from '@/shared/components';
import { Slider } from './Slider';

interface Props {
  /** The entry's own value, from 0 to 10, if it has one. */
  readonly value: number | null;
  readonly mode: SeverityMode;
  /** What a screen reader calls the slider. */
  readonly label: string;
  readonly lowest: string;
  readonly highest: string;
  /** Gets the value once the finger lets go. */
  readonly onSet: (value: number) => void;
  /** Reports whether the user is dragging, so that the page doesn't scroll meanwhile. */
  readonly sliding?: (flag: boolean) => void;
  readonly onSliderTouched?: () => void;
}

/** The slider of an entry: it shows the value under the finger, and hands it over only at the end. */
export function ScoreSlider(props: Props) {
  const { value, mode, label, lowest, highest, onSet, sliding, onSliderTouched } = props;
  const [shown, setShown] = useState(value);
  const [followed, setFollowed] = useState(value);
  if (value !== followed) {
    setFollowed(value);
    setShown(value);
  }
  return (
    <View>
      <Slider
        minimumValue={0}
        maximumValue={10}
        step={0.1}
        trackClickable
        mode={mode}
        value={shown}
        accessibilityLabel={label}
        onSlidingStart={onSliderTouched}
        onValueChange={(next) => {
          setShown(next);
          sliding?.(true);
        }}
        onSlidingComplete={(next) => {
          setShown(next);
          onSet(next);
          sliding?.(false);
        }}
        onSlidingCancel={() => {
          setShown(value);
          sliding?.(false);
        }}
      />
      <View style={styles.ends}>
        <Text small gray style={styles.end}>
          {lowest}
        </Text>
        <Text small gray right style={styles.end}>
          {highest}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ends: { flexDirection: 'row', justifyContent: 'space-between', gap: 16, paddingHorizontal: 30 },
  end: { flexShrink: 1 },
});
