/*
 * Draws a round touchable that shows one thing out of a spinner, a text, a glyph or the caller's
 * children, in that order of precedence. `glyphOf` turns the props into a glyph, whose name then
 * finds the label for screen readers. The caller's style is used twice: whole on the touchable,
 * and without margins and paddings on the text or glyph.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import type { Phrase } from '@/core/catalogs/phrases/en';
import { designConstants } from '@/core/designConstants';
import { omit } from '@/core/omit';
import { Icon } from '../Icon';
import { Text } from '../text/Text';
import { useThemeContext } from '../theme';
import { TouchableNative, type TouchableNativeProps } from './TouchableNative';

interface Props extends Omit<TouchableNativeProps, 'style'> {
  /** A glyph name of the family `iconType`. */
  readonly icon?: string;
  /**
   * Read only together with `icon`; the flags bring a family of their own.
   */
  readonly iconType?: string;
  readonly text?: string;
  readonly loading?: boolean;
  readonly back?: boolean;
  readonly checkmark?: boolean;
  readonly trash?: boolean;
  /** The menu has a tab of its own, so this draws nothing. */
  readonly menu?: boolean;
  readonly blue?: boolean;
  readonly black?: boolean;
  readonly gray?: boolean;
  readonly darkGray?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

interface Glyph {
  readonly name: string;
  readonly type?: string;
}

/** What screen readers call a glyph, unless the caller says something better. */
const spokenNames: Readonly<Record<string, Phrase>> = {
  'arrow-back': 'Back',
  'arrow-left': 'Back',
  check: 'Done',
  checkmark: 'Done',
  close: 'Close',
  delete: 'Delete',
  filter: 'Filter Records',
  'filter-outline': 'Filter Records',
  pencil: 'Edit',
  plus: 'Add',
  trash: 'Delete',
};

/**
 * Holds 18 keys, 2 kinds times 9 sides, such as 'margin', 'marginTop' and 'paddingEnd'. The
 * touchable applies them already, so leaving them on the content would count the spacing twice.
 */
const spacing = new Set(
  ['margin', 'padding'].flatMap((kind) =>
    ['', 'Vertical', 'Horizontal', 'Top', 'Bottom', 'Left', 'Right', 'Start', 'End'].map(
      (side) => kind + side,
    ),
  ),
);

/**
 * An explicit `icon` wins over the flags; among those the order is trash, checkmark, back. Null
 * leaves the place to the children.
 */
function glyphOf({ icon, iconType, trash, checkmark, back }: Props): Glyph | null {
  if (icon) return { name: icon, type: iconType };
  if (trash) return { name: 'trash', type: 'Ionicons' };
  if (checkmark) return { name: 'checkmark', type: 'Ionicons' };
  if (back) return { name: 'arrow-back', type: 'MaterialIcons' };
  return null;
}

/** A round icon button for headers and rows; the kit also calls it `TouchableIcon`. */
export function HeaderIcon(props: Props) {
  const { text, loading, menu, blue, black, gray, darkGray, style, children, ...surface } = props;
  const { colors } = useThemeContext();
  if (menu) return null;

  // With several colour flags set, the leftmost test wins, so `darkGray` beats `gray`; with none
  // the colour is white.
  const role = darkGray ? 'darkGray' : gray ? 'gray' : black ? 'black' : blue ? 'buttonBlue' : 'white';
  const color = colors[role];
  const contentStyle = omit(StyleSheet.flatten(style) ?? {}, spacing);
  const glyph = glyphOf(props);
  // For `trash` this is 'Delete'. A glyph outside the table gives undefined, and then no label is
  // set. A caller's own `accessibilityLabel` is spread later and wins.
  const spokenName = glyph && spokenNames[glyph.name];

  const content = () => {
    // The spinner is white whatever colour flag is set.
    if (loading) return <ActivityIndicator aria-hidden color={colors.white} />;
    if (text) return <Text style={[{ color }, contentStyle]}>{text}</Text>;
    if (!glyph) return children;
    return <Icon {...glyph} size={designConstants.icons.size} color={color} style={contentStyle} />;
  };
  return (
    <TouchableNative
      accessibilityLabel={
        loading ? phrase('Loading...') : !text && spokenName ? phrase(spokenName) : undefined
      }
      {...surface}
      style={[styles.circle, style]}
    >
      {content()}
    </TouchableNative>
  );
}

/**
 * Equal width and height also make TouchableNative choose a borderless ripple, unless the caller's
 * style changes one of them.
 */
const styles = StyleSheet.create({
  circle: { width: 48, height: 48, borderRadius: 24, justifyContent: 'center', alignItems: 'center' },
});
