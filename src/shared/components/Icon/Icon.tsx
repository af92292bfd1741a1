import { type ComponentType, useState } from 'react';
import { type StyleProp, StyleSheet, type TextProps, View, type ViewStyle } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { BRVIcon } from './BRVIcon';
import { publicFamilies } from './families';

interface GlyphProps extends TextProps {
  readonly name: string;
  readonly size: number;
  readonly color: string;
}

const families = new Map(
  Object.entries({ ...publicFamilies, BRVIcon } as unknown as Record<string, ComponentType<GlyphProps>>),
);
const defaultFamily = publicFamilies.Ionicons as unknown as ComponentType<GlyphProps>;

interface Props extends Partial<Omit<GlyphProps, 'style'>> {
  /** The icon family; an unknown one means Ionicons. */
  readonly type?: string;
  /** For `BRVIcon`: what the glyph stands for. */
  readonly label?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/** An icon is a picture beside a text or in a labelled control, so screen readers pass over it. */
export function Icon(props: Props) {
  const { type = 'MaterialCommunityIcons', name = '', style, ...rest } = props;
  const { size = designConstants.icons.size, color = '#000', ...glyph } = rest;
  const [family, setFamily] = useState(type);
  if (type && type !== family) setFamily(type);

  const Glyph = families.get(family) ?? defaultFamily;
  return (
    <View aria-hidden style={[styles.box, { width: size, height: size }, style]}>
      <Glyph {...glyph} name={name} size={size} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
});
