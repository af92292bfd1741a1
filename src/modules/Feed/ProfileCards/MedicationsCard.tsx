/*
 * Lists medications from the profile in a feed card, with dates, a unit icon and, if configured, a
 * line on how they worked. The selected medications pass through a filter with the card's count;
 * an empty result leads to a card that offers adding one, any other to rows that open the editor.
 * Each row finds its own icon, and the usage line reads the records itself, so the card doesn't
 * depend on them.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getConfig } from '@/core/config/getConfig';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { Medication } from '@/modules/Meds/model';
import { openMedicationSearch } from '@/modules/Meds/openMedicationSearch';
import { medicationsDosageUnits } from '@/modules/Meds/units';
import { selectMedications } from '@/modules/Profile/selectors';
import { getMedicationName } from '@/modules/Records/RecordList/getMedicationName';
import { BRVIcon, Text, toSentenceCase, useThemeContext } from '@/shared/components';
import { CollapsibleCard } from '../CollapsibleCard';
import { EmptyText } from '../EmptyText';
import type { FeedCard } from '../model';
import { Feed } from '../texts';
import { editMedication, openMedications } from './actions';
import { filterMedication } from './order';
import { DateLine, defaultCount, ItemList, ItemRow } from './rows';
import { usageOf } from './usage';

export function MedicationsCard({ count = defaultCount }: Pick<FeedCard, 'count'>) {
  const dispatch = useAppDispatch();
  const medications = useAppSelector(selectMedications);
  const listed = filterMedication(medications, count);
  // Both returns below spread these props. The const assertion keeps type as the literal
  // 'MEDICATIONS_CARD'; without it the type would widen to string.
  const card = { type: 'MEDICATIONS_CARD', title: Feed.text('medication_card_title') } as const;

  // The filtered list decides here, not the profile's. The button further down counts the
  // unfiltered medications, so its number can be higher than the number of rows.
  if (listed.length === 0) {
    return (
      <CollapsibleCard
        {...card}
        bottomButton={toSentenceCase(Feed.text('medications_card_add_medication'))}
        bottomButtonIcon="plus"
        onBottomButtonPress={() => dispatch(openMedicationSearch())}
      >
        <EmptyText>{Feed.text('medications_card_no_medications')}</EmptyText>
      </CollapsibleCard>
    );
  }
  return (
    <CollapsibleCard
      {...card}
      bottomButton={Feed.plurals.medication_card_button(medications.length, medications.length)}
      onBottomButtonPress={openMedications}
    >
      <ItemList>
        {listed.map((medication) => (
          <MedicationRow key={medication.nid} medication={medication} />
        ))}
      </ItemList>
    </CollapsibleCard>
  );
}

function MedicationRow({ medication }: { readonly medication: Medication }) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  const { nid, dosage_units, start_date, end_date } = medication;
  const { name, kind } = getMedicationName(medication);
  // Letter case is ignored on both sides, so a stored 'MG' would find a unit with the value 'mg'.
  // A medication without a unit compares as undefined and matches nothing, and the row then falls
  // back to the general 'dosage-units' icon.
  const unit = medicationsDosageUnits.find(
    ({ value }) => value.toLowerCase() === dosage_units?.toLowerCase(),
  );
  return (
    <ItemRow
      name={name}
      icon={<BRVIcon name={unit?.icon_code ?? 'dosage-units'} size={22} color={colors.buttonBlue} />}
      onPress={() => dispatch(editMedication(nid))}
    >
      <Text medium textSecondary>
        {kind}
      </Text>
      <DateLine label={Feed.text('medications_card_start_date')} date={start_date} />
      <DateLine label={Feed.text('medications_card_end_date')} date={end_date} />
      {getConfig('BRV_MEDICATION_CARD_BARS_ENABLED') !== '' && <UsageLine nid={nid} />}
    </ItemRow>
  );
}

/**
 * The order here is the order on the line. Each effect is also the field read from the usage, so
 * the const assertion is needed for usage[effect] and the text keys to type-check.
 */
const effects = [
  { effect: 'alleviating', key: 'medication_card_better', color: '#53C974' },
  { effect: 'ineffective', key: 'medication_card_neutral', color: '#EAC11D' },
  { effect: 'aggravating', key: 'medication_card_worse', color: '#F86406' },
] as const;

/**
 * A component of its own, so that the subscription to the records exists only where the
 * configuration lets the line be drawn.
 */
function UsageLine({ nid }: Pick<Medication, 'nid'>) {
  const list = useAppSelector(({ records }) => records.list);
  // A redraw of the row with the same records reuses the result. A new list, for example after a
  // record is added, has it worked out again.
  const usage = useMemo(() => usageOf(nid, list), [nid, list]);
  if (!usage) return null;
  return (
    <View style={styles.usage}>
      {effects.map(({ effect, key, color }) => (
        <Text key={effect} medium fontWeight="500" style={{ color }}>
          {Feed.formatString(Feed.text(key), usage[effect])}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  usage: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, marginTop: 4 },
});
