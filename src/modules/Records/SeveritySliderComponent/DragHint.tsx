import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GuidingArrow, HandwrittenText } from '@/shared/components';
import { Records } from '../texts';

/** Written beside the thumb of an untouched slider. */
export function DragHint() {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.hint}>
      <GuidingArrow style={styles.arrow} />
      <HandwrittenText style={[styles.text, { maxWidth: width - 170 }]}>
        {Records.text('severity_slider_drag_this_slider')}
      </HandwrittenText>
    </View>
  );
}

const styles = StyleSheet.create({
  // As high as the slider with one line below, however many the words at its ends take.
  hint: { position: 'absolute', top: 0, right: 0, left: 0, height: 102, pointerEvents: 'none' },
  arrow: { position: 'absolute', left: 70, bottom: 45 },
  text: { position: 'absolute', left: 160, bottom: 52, fontSize: 26, lineHeight: 26 },
});
