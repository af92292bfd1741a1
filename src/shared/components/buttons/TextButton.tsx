import { StyleSheet } from 'react-native';
import { Text } from '../text/Text';
import { toSentenceCase } from '../text/textCase';
import { useThemeContext } from '../theme';
import { ButtonSurface, type ButtonSurfaceProps } from './ButtonSurface';

interface Props extends ButtonSurfaceProps {
  readonly gray?: boolean;
  readonly lightGreen?: boolean;
  readonly textColor?: string;
  readonly ignoreSentenceCase?: boolean;
}

/** A flat button that is only its coloured label. */
export function TextButton({
  gray,
  lightGreen,
  textColor,
  ignoreSentenceCase,
  style,
  children,
  ...rest
}: Props) {
  const { colors } = useThemeContext();
  const hasText = rest.text !== undefined && rest.text !== '';
  if (!hasText && !children) return null;

  const role = rest.disabled ? 'lightGray' : gray ? 'gray' : lightGreen ? 'lightGreen' : 'buttonBlue';
  return (
    <ButtonSurface {...rest} style={[styles.button, style]}>
      {hasText ? (
        <Text medium center fontWeight="500" style={[styles.label, { color: textColor ?? colors[role] }]}>
          {ignoreSentenceCase ? rest.text : toSentenceCase(rest.text)}
        </Text>
      ) : (
        children
      )}
    </ButtonSurface>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 40,
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    paddingVertical: 6,
    borderRadius: 4,
  },
  label: { flexShrink: 1 },
});
