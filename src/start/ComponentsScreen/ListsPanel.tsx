/*
 * Shows list rows in their checkbox, disabled and icon-less forms, followed by a collapsible list
 * with its button. Two local flags drive what can change: one for the ticks, one for the
 * collapsing.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { Button, ListSectionItem, SimpleCollapsible, Text, Toast } from '@/shared/components';

export function ListsPanel() {
  // The first two rows share this flag, so pressing either ticks or clears both. The third row is
  // fixed at unchecked and has no handler.
  const [checked, setChecked] = useState(true);
  // Collapsed, the list is asked to show two of its four texts. The button flips the flag and
  // takes its caption from it: More while collapsed, Less while open.
  const [collapsed, setCollapsed] = useState(true);
  return (
    <View>
      <ListSectionItem
        checkbox
        checked={checked}
        label={phrase('Medication')}
        brvicon="dosage-tablets"
        onPress={() => setChecked(!checked)}
      >
        <Text>{phrase('Dosage')}</Text>
      </ListSectionItem>
      <ListSectionItem
        checkbox
        checked={checked}
        label={phrase('Aggravating Factor')}
        secondaryLabel={phrase('Custom Range')}
        onPress={() => setChecked(!checked)}
      />
      <ListSectionItem checkbox checked={false} label={phrase('Environment')} brvicon="locations-back" />
      <ListSectionItem
        checkbox
        disabled
        label={phrase('Interventions')}
        brvicon="locations-head"
        onDisabledPress={() => Toast.show({ text: phrase('Interventions') })}
      />
      <ListSectionItem noIcon label={phrase('Other Associated Symptoms')} />
      <SimpleCollapsible collapsed={collapsed} itemsToShowCollapsed={2} itemMargin={10}>
        <Text>{phrase('Locations')}</Text>
        <Text>{phrase('Characteristics')}</Text>
        <Text>{phrase('Environments')}</Text>
        <Text>{phrase('Meaningful Activities')}</Text>
      </SimpleCollapsible>
      <Button
        outlined
        noBorder
        text={phrase(collapsed ? 'More' : 'Less')}
        onPress={() => setCollapsed(!collapsed)}
      />
    </View>
  );
}
