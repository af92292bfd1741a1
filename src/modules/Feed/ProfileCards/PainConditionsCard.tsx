/*
 * Lists the profile's pain conditions in a feed card with the dates of diagnosis and first
 * symptom. The conditions are filtered with the card's count; if none is left, the card offers
 * adding one, otherwise each row opens its condition for editing and the bottom button leads to
 * them all.
 */
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { selectPainConditions } from '@/modules/Profile/selectors';
import { toSentenceCase } from '@/shared/components';
import { CollapsibleCard } from '../CollapsibleCard';
import { EmptyText } from '../EmptyText';
import type { FeedCard } from '../model';
import { Feed } from '../texts';
import { addCondition, editCondition, openConditions } from './actions';
import { filterConditions, localizedName } from './order';
import { DateLine, defaultCount, ItemList, ItemRow } from './rows';

export function PainConditionsCard({ count = defaultCount }: Pick<FeedCard, 'count'>) {
  const dispatch = useAppDispatch();
  const conditions = useAppSelector(selectPainConditions);
  const listed = filterConditions(conditions, count);
  const card = { type: 'PAIN_CONDITIONS_CARD', title: Feed.text('conditions_card_title') } as const;

  if (listed.length === 0) {
    return (
      <CollapsibleCard
        {...card}
        bottomButton={toSentenceCase(Feed.text('conditions_card_add_pain_condition'))}
        bottomButtonIcon="plus"
        onBottomButtonPress={addCondition}
      >
        <EmptyText>{Feed.text('conditions_card_no_conditions')}</EmptyText>
      </CollapsibleCard>
    );
  }
  // The button counts all conditions, the rows only the filtered ones. A row's name is the first
  // filled one of the localized name, the translated value and the stored value, so a condition
  // without a translation still gets a readable row.
  return (
    <CollapsibleCard
      {...card}
      bottomButton={Feed.plurals.conditions_card_button(conditions.length, conditions.length)}
      onBottomButtonPress={openConditions}
    >
      <ItemList>
        {listed.map((condition) => (
          <ItemRow
            key={condition.fid}
            name={localizedName(condition) || condition.translated_value || condition.value}
            onPress={() => dispatch(editCondition(condition.fid))}
          >
            <DateLine label={Feed.text('conditions_card_diagnosed')} date={condition.diagnosed} />
            <DateLine label={Feed.text('conditions_card_first_symptom')} date={condition.first_symptom} />
          </ItemRow>
        ))}
      </ItemList>
    </CollapsibleCard>
  );
}
