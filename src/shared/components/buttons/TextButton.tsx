/*
 * Fills a ButtonSurface with a ButtonLabel when there is a text, and otherwise with the caller's
 * children. With neither it renders nothing at all.
 */
import { StyleSheet } from 'react-native';
import { useThemeContext } from '../theme';
import { ButtonLabel, type ButtonLabelProps } from './ButtonLabel';
import { ButtonSurface, type ButtonSurfaceProps } from './ButtonSurface';

interface Props extends ButtonSurfaceProps, ButtonLabelProps {
  readonly gray?: boolean;
  readonly lightGreen?: boolean;
  readonly textColor?: string;
}

/** A flat button that is only its coloured label. */
export function TextButton({
  gray,
  lightGreen,
  textColor,
  icon,
  ignoreSentenceCase,
  style,
  children,
  ...rest
}: Props) {
  const { colors } = useThemeContext();
  // A text of 0 passes this test, whereas a plain truth check would drop it.
  const hasText = rest.text !== undefined && rest.text !== '';
  if (!hasText && !children) return null;

  // Disabled beats both flags, and `gray` beats `lightGreen`. A `textColor` overrides the result,
  // even on a disabled button.
  const role = rest.disabled ? 'lightGray' : gray ? 'gray' : lightGreen ? 'lightGreen' : 'buttonBlue';
  return (
    <ButtonSurface {...rest} style={[styles.button, style]}>
      {hasText ? (
        <ButtonLabel
          text={rest.text}
          icon={icon}
          ignoreSentenceCase={ignoreSentenceCase}
          color={textColor ?? colors[role]}
        />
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
});
