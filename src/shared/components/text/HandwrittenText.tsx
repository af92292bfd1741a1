import { useFonts } from '@/platform/fonts';
import caveat from '../../../../assets/fonts/Caveat-Regular.ttf';
import { Text, type TextProps } from './Text';

const fontFamily = 'Caveat-Regular';

/** A note in the margin, for hints that someone seems to have scribbled on the screen. */
export function HandwrittenText({ style, ...rest }: TextProps) {
  const [loaded] = useFonts({ [fontFamily]: caveat });
  return <Text {...rest} style={[style, loaded && { fontFamily }]} />;
}
