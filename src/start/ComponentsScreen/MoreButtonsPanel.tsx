/*
 * Shows the button variants that need a certain surrounding to be judged. Those made for a
 * coloured ground stand together on a blue backdrop, the others on the panel's own background. The
 * samples have no press handlers, so nothing happens beyond the components' own feedback. Loading
 * and disabled forms stand next to the normal ones for comparison.
 */
import { StyleSheet, View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import {
  Button,
  FloatingActionButton,
  FooterButton,
  OutlinedButton,
  TextTooltip,
  TouchableIcon,
  useThemeContext,
} from '@/shared/components';

export function MoreButtonsPanel() {
  // The backdrop's colour comes from the theme and is therefore merged in at render time, while
  // the rest of the layout stays in the static sheet.
  const { colors } = useThemeContext();
  return (
    <View style={styles.column}>
      <View style={[styles.backdrop, { backgroundColor: colors.blue }]}>
        <View style={styles.row}>
          <TouchableIcon back />
          <TouchableIcon checkmark />
          <TouchableIcon trash />
          <TouchableIcon loading />
          <TouchableIcon text={phrase('OK')} />
        </View>
        <Button reverse text={phrase('Log In')} />
        <Button outlined reverse text={phrase('Register For Free')} />
        <TextTooltip white secondaryText={phrase('already_registered')} touchableText={phrase('Log In')} />
      </View>
      <View style={styles.row}>
        <TouchableIcon blue icon="pencil" />
        <TouchableIcon gray icon="delete" />
        <TouchableIcon darkGray icon="filter-outline" />
      </View>
      <View style={styles.row}>
        <OutlinedButton medium text={phrase('Edit')} />
        <OutlinedButton medium red text={phrase('Delete')} />
        <OutlinedButton medium lightGreen text={phrase('Better')} />
        <OutlinedButton medium lightBlue text={phrase('Revert')} />
        <OutlinedButton medium disabled text={phrase('Skip')} />
      </View>
      <Button outlined noBorder text={phrase('save_record_and_close')} />
      <TextTooltip secondaryText={phrase('cant_find_medication')} touchableText={phrase('contact_support')} />
      <View style={styles.floating}>
        <FloatingActionButton icon="plus" label={phrase('Add Pain Record')} />
      </View>
      <View>
        <FooterButton text={phrase('Save')} />
        <FooterButton loading loadingText={phrase('Loading...')} />
        <FooterButton disabled text={phrase('Save')} />
      </View>
    </View>
  );
}

/**
 * Rows wrap, so buttons that don't fit a narrow panel move to the next line instead of being cut
 * off. The floating button gets a box with a height of its own, which keeps that space free
 * between the tooltip above and the footer buttons below.
 */
const styles = StyleSheet.create({
  column: { gap: 10 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  backdrop: { gap: 10, padding: 10, borderRadius: 4 },
  floating: { height: 88 },
});
