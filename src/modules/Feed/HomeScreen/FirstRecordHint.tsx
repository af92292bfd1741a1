/*
 * Fades a handwritten hint with an arrow in and out. The hint stays mounted while it is invisible,
 * so it keeps its place in the layout and nothing jumps when it appears.
 */
import { Animated, StyleSheet } from 'react-native';
import { GuidingArrow, HandwrittenText, Text, toSentenceCase, useMovingValue } from '@/shared/components';
import { Feed } from '../texts';

/** Tells a newcomer, once the slider has been tried, what to press next. */
export function FirstRecordHint({ shown }: { readonly shown: boolean }) {
  // The target is 1 or 0, and a change of shown moves the opacity there. Opacity alone would leave
  // the text to screen readers, so aria-hidden follows the same flag.
  const opacity = useMovingValue(shown ? 1 : 0, 2000);
  return (
    <Animated.View aria-hidden={!shown} style={[styles.hint, { opacity }]}>
      <GuidingArrow style={styles.arrow} />
      <HandwrittenText center style={styles.title}>
        {Feed.text('main_screen_record_your_pain')}
      </HandwrittenText>
      <Text center>
        {Feed.formatString(
          Feed.text('main_screen_click_add_pain_record'),
          <Text key="button" bold>
            {toSentenceCase(Feed.text('main_screen_add_record_button'))}
          </Text>,
        )}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  hint: { alignSelf: 'center', maxWidth: 220, marginTop: 70 },
  arrow: {
    position: 'absolute',
    left: -58,
    top: -45,
    transform: [{ rotate: '75deg' }, { scaleY: -1 }],
  },
  title: { fontSize: 30 },
});
