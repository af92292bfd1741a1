/*
 * Offers the buttons that start a new entry on the home screen: one for a pain record and, when
 * the caller allows it, one for a reflection. Each handler reports the start to tracking before it
 * navigates, under the name of the kind of record.
 */
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { trackStartRecordCreation } from '@/core/reporting/tracking';
import { Button, useThemeContext } from '@/shared/components';
import { Feed } from '../texts';

function addPainRecord(): void {
  trackStartRecordCreation('PainRecord');
  rootNavigation.navigate('createRecord');
}

function addReflection(): void {
  trackStartRecordCreation('DailyReflection');
  rootNavigation.navigate('common', { screen: 'createReflection' });
}

export function AddButtons({ withReflection }: { readonly withReflection: boolean }) {
  const { colors } = useThemeContext();
  return (
    <View style={styles.buttons}>
      <Button
        tag="create_record"
        icon="plus"
        text={Feed.text('main_screen_add_record_button')}
        onPress={addPainRecord}
        style={[styles.button, styles.main]}
      />
      {withReflection && (
        <Button
          outlined
          noBorder
          tag="create_reflection"
          icon="plus"
          text={Feed.text('main_screen_add_daily_reflection_button')}
          textColor={colors.buttonBlue}
          onPress={addReflection}
          style={styles.button}
        />
      )}
    </View>
  );
}

/**
 * The styles are made once, when this module loads, so isTablet() is asked only then. A tablet
 * gets a row that wraps when the buttons don't fit, other devices a column.
 */
const styles = StyleSheet.create({
  buttons: {
    flexDirection: designConstants.isTablet() ? 'row' : 'column',
    flexWrap: designConstants.isTablet() ? 'wrap' : 'nowrap',
    justifyContent: 'center',
    alignItems: 'center',
    marginTop: 16,
  },
  button: { minHeight: designConstants.heights.touchableMinHeight, margin: 8 },
  main: { minWidth: 240 },
});
