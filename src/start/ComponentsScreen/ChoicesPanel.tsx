/*
 * Shows the pickers and menus with sample entries. The modal picker and the select share one
 * chosen value, so a choice in either shows in both. The menu and the action sheet share one list
 * of actions, and choosing one just names it in a toast.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import {
  DatePicker,
  Icon,
  ListActionSheet,
  Menu,
  ModalPicker,
  Select,
  Text,
  Toast,
  useThemeContext,
} from '@/shared/components';

/**
 * Each name serves as the id of its entry and as the key of its phrase, so changing one here
 * changes both.
 */
const conditions = ['Constant', 'Intermittent', 'Breakthrough'] as const;

export function ChoicesPanel() {
  const { colors } = useThemeContext();
  const [chosen, choose] = useState<string | number>('Constant');
  // Made anew at each drawing, so that the phrases are looked up again rather than kept from the
  // time of loading.
  const actions = [
    { id: 'edit', text: phrase('Edit'), icon: 'pencil' },
    { id: 'delete', text: phrase('Delete'), icon: 'delete' },
    { id: 'contact', text: phrase('contact_support'), icon: 'email-outline' },
  ];
  // Stands in for real work: choosing the second action shows the toast `delete`, which is its id
  // and not its translated text.
  const act = (id: string) => Toast.show({ text: id });
  return (
    <View style={styles.column}>
      <ModalPicker
        headerText={phrase('type_of_pain_question')}
        cancelButtonText={phrase('Cancel')}
        selectedId={chosen}
        onSelect={choose}
        style={[styles.field, { borderColor: colors.liteGray }]}
      >
        {conditions.map((name) => (
          <Text key={name} id={name}>
            {phrase(name)}
          </Text>
        ))}
      </ModalPicker>
      <View style={styles.row}>
        <Text style={styles.label}>{phrase('Type of Pain')}</Text>
        <Select
          label={phrase('Type of Pain')}
          items={conditions.map((name) => ({ id: name, text: phrase(name) }))}
          selectedId={chosen}
          onItemPress={choose}
        />
      </View>
      <View style={styles.row}>
        <Text style={styles.label}>{phrase('Menu')}</Text>
        <Menu items={actions} onItemPress={act}>
          <Icon name="dots-vertical" color={colors.textPrimary} />
        </Menu>
      </View>
      <View style={styles.row}>
        <Text style={styles.label}>{phrase('Pain Record')}</Text>
        <ListActionSheet picker pickerText={phrase('Sort By')} items={actions} onItemPress={act} />
      </View>
      <DatePicker label={phrase('Start Date')} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 10 },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1 },
  field: { borderWidth: 1, borderRadius: 4 },
});
