/*
 * Holds the small pieces from which the guide's lists and headings are built. Sizes and spacing
 * come from one style sheet, while colors are read from the theme on each render, so they can't
 * move into that sheet. The pieces get their content through props, and the only state kept is
 * whether a picture has ended loading.
 */
import { type PropsWithChildren, useState } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { ApiImage, Button, Icon, Spinner, Text, TouchableNative, useThemeContext } from '@/shared/components';

interface PictureProps {
  /**
   * Width and height hold the place from the start, even with an empty address, so the texts
   * around a picture don't jump when it arrives.
   */
  readonly address: string;
  readonly width: number;
  readonly height: number;
}

/** A spinner stands in its place until it has loaded or failed to. */
export function Picture({ address, ...size }: PictureProps) {
  // The hook stands above the return for an empty address, since React needs the same hooks on
  // each render and an address may be filled in later.
  const [hasEnded, setEnded] = useState(false);
  const end = () => setEnded(true);
  if (!address) return <View style={size} />;
  return (
    <View aria-hidden style={size}>
      <ApiImage source={{ uri: address }} resizeMode="contain" style={size} onLoadEnd={end} onError={end} />
      {!hasEnded && <Spinner size="small" style={StyleSheet.absoluteFill} />}
    </View>
  );
}

/** The picture at the start of a row. Larger letters take their room from it. */
export function RowPicture({ address }: Pick<PictureProps, 'address'>) {
  // A font scale of 1 gives 80, and a scale of 2 gives 40.
  const size = 80 / useWindowDimensions().fontScale;
  return <Picture address={address} width={size} height={size} />;
}

/**
 * Chip and text may both shrink, so a long text is cut to one line instead of pushing the chip out
 * of its row.
 */
export function Chip({
  icon,
  iconType,
  text,
}: {
  readonly icon: string;
  readonly iconType?: string;
  readonly text: string;
}) {
  const { colors } = useThemeContext();
  return (
    <View style={[styles.chip, { borderColor: colors.cardBorder }]}>
      <Icon type={iconType} name={icon} size={14} color={colors.textSecondary} />
      <Text small textSecondary numberOfLines={1} style={styles.shrinking}>
        {text}
      </Text>
    </View>
  );
}

interface TileProps extends PropsWithChildren {
  /** Without it, the tile is disabled. */
  readonly onPress?: () => void;
  /**
   * For the frame, such as width and margins. It comes last in the list, so it wins over the
   * border's own styles.
   */
  readonly style?: StyleProp<ViewStyle>;
  /**
   * For the layout of the children, such as direction, gap and padding.
   */
  readonly innerStyle: StyleProp<ViewStyle>;
}

/** The bordered frame of every card and row. */
export function Tile({ onPress, style, innerStyle, children }: TileProps) {
  const { colors } = useThemeContext();
  const frame = [styles.tile, { borderColor: colors.cardBorder }, style];
  // A plain View has no inner view, so it takes both styles itself. As one accessible element it
  // is read out as a whole, and as disabled.
  if (!onPress)
    return (
      <View accessible aria-disabled style={[frame, innerStyle]}>
        {children}
      </View>
    );
  return (
    <TouchableNative onPress={onPress} style={frame} innerStyle={innerStyle}>
      {children}
    </TouchableNative>
  );
}

export function Chevron() {
  const { colors } = useThemeContext();
  return <Icon name="chevron-right" color={colors.textSecondary} />;
}

interface HeadingProps {
  readonly title: string;
  /**
   * False is allowed so that a caller can write a condition before the object. It shows no button,
   * just as leaving it out does.
   */
  readonly button?: false | { readonly text: string; readonly onPress?: () => void };
}

/**
 * The title takes the width that the button leaves. The button may fill at most 60% of the row, so
 * a long label can't squeeze the title out.
 */
export function Heading({ title, button }: HeadingProps) {
  return (
    <View style={styles.heading}>
      <Text bold role="heading" style={styles.title}>
        {title}
      </Text>
      {button && <Button outlined noBorder {...button} style={styles.button} />}
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    flexShrink: 1,
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 12,
  },
  shrinking: { flexShrink: 1 },
  tile: { borderWidth: 1, borderRadius: 8, overflow: 'hidden' },
  heading: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
  button: { minHeight: 44, maxWidth: '60%', paddingHorizontal: 4 },
});
