/*
 * Provides the two building blocks of the settings sections: a row with an optional icon, a title
 * and something at its end, and a heading band. The row builds its content once and wraps it
 * either in a plain view or in a touchable control, depending on onPress.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Icon, Text, TouchableNative, useThemeContext } from '@/shared/components';

interface Props extends PropsWithChildren {
  readonly title: string;
  readonly icon?: string;
  readonly iconType?: string;
  /** Makes the whole row one control, of which the children are only the picture. */
  readonly onPress?: () => void;
  /** Makes that control a switch for screen readers. */
  readonly checked?: boolean;
}

/**
 * checked takes effect only together with onPress. Left undefined it makes the row a button; false
 * is a real value and makes it a switch that is off.
 */
export function SettingsSceneRow({ title, icon, iconType, onPress, checked, children }: Props) {
  const { colors } = useThemeContext();
  const style = [styles.row, { backgroundColor: colors.cardContainer }];
  // The end part is hidden from screen readers only when the row is pressable. The row then speaks
  // for itself, and a switch drawn inside would be announced a second time. In a plain row the
  // children, such as the version text, stay readable.
  const content = (
    <>
      {icon && <Icon name={icon} type={iconType} color={colors.textSecondary} style={styles.icon} />}
      <Text android_hyphenationFrequency="normal" style={styles.title}>
        {title}
      </Text>
      <View aria-hidden={onPress !== undefined} style={styles.end}>
        {children}
      </View>
    </>
  );
  // Rows without onPress must not look or sound like controls, even when a surrounding component
  // handles the press.
  if (!onPress) return <View style={style}>{content}</View>;
  return (
    <TouchableNative
      role={checked === undefined ? 'button' : 'switch'}
      aria-checked={checked}
      onPress={onPress}
      style={style}
    >
      {content}
    </TouchableNative>
  );
}

export function SectionLabel({ text }: { readonly text: string }) {
  const { colors } = useThemeContext();
  return (
    <View style={[styles.band, { backgroundColor: colors.cardHeader }]}>
      <Text medium textSecondary role="heading">
        {text}
      </Text>
    </View>
  );
}

const { edgePadding, paddingBetweenElementsMedium } = designConstants.paddings;

/**
 * The title takes the free width and the end part at most 45% of the row, so a long value cannot
 * push the title out. Heights are minimums, so wrapped or enlarged text can make a row grow.
 */
const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', paddingHorizontal: edgePadding },
  icon: { marginRight: edgePadding },
  title: { flex: 1, marginVertical: 4, marginRight: paddingBetweenElementsMedium },
  end: { maxWidth: '45%', marginVertical: 4 },
  band: {
    minHeight: 48,
    justifyContent: 'center',
    marginTop: paddingBetweenElementsMedium,
    paddingHorizontal: edgePadding,
  },
});
