/*
 * Draws a title that takes the free width, with the children after it, and makes the whole row
 * pressable only if `onPress` is given. Both variants get the same style and content.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchableNative } from '../buttons/TouchableNative';
import { Text } from '../text/Text';
import { useThemeContext } from '../theme';

interface Props extends PropsWithChildren {
  readonly title: string;
  readonly redDanger?: boolean;
  readonly onPress?: () => void;
}

/** A title with a value or control at its end. Without `onPress` the row itself takes no presses. */
export function SettingsRow({ title, redDanger, onPress, children }: Props) {
  const { colors } = useThemeContext();
  const style = [styles.row, { backgroundColor: colors.cardHeader }];
  const content = (
    <>
      <Text redDanger={redDanger} style={styles.title}>
        {title}
      </Text>
      {children}
    </>
  );
  // The plain view leaves presses to the controls among the children, such as a switch with a
  // handler of its own.
  return onPress ? (
    <TouchableNative onPress={onPress} style={style}>
      {content}
    </TouchableNative>
  ) : (
    <View style={style}>{content}</View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignSelf: 'stretch',
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 10,
    paddingHorizontal: 20,
    borderRadius: 4,
  },
  title: { flex: 1 },
});
