import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/** The text buttons of a tablet's header. In a narrow window they stand below the title. */
export function HeaderButtons({ children }: PropsWithChildren) {
  return <View style={styles.buttons}>{children}</View>;
}

const styles = StyleSheet.create({
  buttons: {
    minHeight: 40,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'stretch',
    justifyContent: 'flex-end',
    gap: 10,
    marginVertical: 8,
  },
});
