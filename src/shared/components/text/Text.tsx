/*
 * Turns flags such as `bold`, `center` or `headerLarge` into a style for the platform's text. The
 * tables map each flag to a size, an alignment or a colour role, and `lastSet` picks the winner
 * from each table. The flags are then taken out of the props, and what remains goes to the
 * platform. A header title takes a separate path with a fixed look.
 */
import {
  Platform,
  StyleSheet,
  Text as PlatformText,
  type TextProps as PlatformTextProps,
  type TextStyle,
} from 'react-native';
import { designConstants } from '@/core/designConstants';
import { omit } from '@/core/omit';
import { errorColor, type ThemeColors, useThemeContext } from '../theme';

const { fontFamily, fontSizes, paddings } = designConstants;

/** Of several flags of one kind, the last one in its table wins. */
const sizes = {
  small: fontSizes.small,
  medium: fontSizes.medium,
  large: fontSizes.large,
  headerSmall: fontSizes.headerSmall,
  header: fontSizes.headerMedium,
  headerMedium: fontSizes.headerMedium,
  headerLarge: fontSizes.headerLarge,
};

const alignments = { center: 'center', right: 'right' } as const;

/**
 * The values are names of theme colours, not colours, so that a flag follows the light or dark
 * palette.
 */
const colorRoles = {
  black: 'black',
  lightGray: 'lightGray',
  darkGrayRecords: 'textSecondary',
  skyBlue: 'skyBlue',
  lightBlue: 'lightBlue',
  gray: 'gray',
  darkGray: 'textSecondary',
  red: 'red',
  redDanger: 'textDanger',
  white: 'white',
  blue: 'buttonBlue',
  lightGreen: 'lightGreen',
  textSecondary: 'textSecondary',
} as const satisfies Record<string, keyof ThemeColors>;

type Flag =
  keyof typeof sizes | keyof typeof alignments | keyof typeof colorRoles | 'bold' | 'note' | 'headerTitle';

export interface TextProps extends PlatformTextProps, Readonly<Partial<Record<Flag, boolean>>> {
  readonly fontWeight?: TextStyle['fontWeight'];
}

/**
 * These props are spent on the style and held back from the platform's text. The last line adds
 * those that stand in no table.
 */
const flags = new Set([
  ...(Object.keys({ ...sizes, ...alignments, ...colorRoles }) as Flag[]),
  ...(['bold', 'note', 'headerTitle', 'fontWeight'] as const),
]);

/**
 * The order is that of the table, not of the props: `small` and `headerLarge` together give
 * `headerLarge`, which stands further down. Without a flag set it gives undefined, and the
 * caller's default applies.
 */
function lastSet<Table extends object>(table: Table, props: Partial<Record<keyof Table, boolean>>) {
  const name = (Object.keys(table) as (keyof Table)[]).findLast((candidate) => props[candidate]);
  return name === undefined ? undefined : table[name];
}

export function Text(props: TextProps) {
  const theme = useThemeContext();
  const { colors } = theme;
  const live = props['aria-live'];
  // On Android, React Native's own text knows only this name.
  const liveRegion = live && { accessibilityLiveRegion: live === 'off' ? ('none' as const) : live };
  const rest = { ...liveRegion, ...omit(props, flags) };

  if (props.headerTitle) {
    return (
      <PlatformText
        role="heading"
        numberOfLines={2}
        ellipsizeMode="tail"
        android_hyphenationFrequency="normal"
        maxFontSizeMultiplier={1.2}
        {...rest}
        style={[styles.base, styles.headerTitle, { color: colors.white }, props.style]}
      />
    );
  }

  // A note is gray and medium whatever other flags say.
  const role = props.note ? 'gray' : (lastSet(colorRoles, props) ?? 'textPrimary');
  const look: TextStyle = {
    fontSize: props.note ? fontSizes.medium : (lastSet(sizes, props) ?? fontSizes.default),
    color: role === 'red' ? errorColor(theme) : colors[role],
    textAlign: lastSet(alignments, props) ?? 'left',
    fontWeight: props.bold ? 'bold' : (props.fontWeight ?? 'normal'),
  };
  // Later styles win, so the caller's style overrides the look, and the look overrides the base.
  return <PlatformText {...rest} style={[styles.base, look, props.style]} />;
}

const styles = StyleSheet.create({
  // A browser would move a bold word within its line instead.
  base: { fontFamily, textAlignVertical: Platform.OS === 'android' ? 'center' : undefined },
  headerTitle: {
    flex: 10,
    // What a tablet's buttons leave to the title, or else they move below it.
    minWidth: designConstants.isTablet() ? 160 : 0,
    fontSize: fontSizes.headerSmall,
    textAlign: 'left',
    marginHorizontal: paddings.paddingBetweenElementsLarge,
    pointerEvents: 'none',
  },
});
