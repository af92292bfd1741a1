/*
 * Keeps the user's choice of shown and hidden conditions in local state until Apply. The list gets
 * isShown and toggle, so its eyes follow the wish while the profile still has the old value. The
 * difference between the two is pending: it decides whether useLeaving asks on the way back, and
 * it is what save turns into toggles.
 */
import { useState } from 'react';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { useLeaving } from '@/core/navigation/useLeaving';
import { sync } from '@/core/server/sync';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isConditionShown } from '@/modules/Meds/conditions';
import type { PainCondition } from '@/modules/Meds/model';
import { Meds } from '@/modules/Meds/texts';
import { selectPainConditions } from '@/modules/Profile/selectors';
import { toggleShowPainConditionOfflineMeds } from '../actions';
import { EditorFrame } from '../parts/EditorFrame';
import { FormContent } from '../parts/FormContent';
import { askToSave } from '../parts/questions';
import { PainConditionListContainer } from './PainConditionListContainer';

/** Shows and hides conditions once the user applies it; adds, edits and deletes them at once. */
export function EditPainConditionsListScene({ navigation, route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const conditions = useAppSelector(selectPainConditions);
  // What the user wants, rather than a list of toggles: a sync may make the same change meanwhile.
  const [wanted, setWanted] = useState<ReadonlyMap<number | string, boolean>>(new Map());

  // A wish stored as false still wins, since ?? passes over null and undefined only. Without a
  // wish the profile's value shows.
  const isShown = (condition: PainCondition) =>
    wanted.get(condition.fid) ?? wanted.get(condition.value) ?? isConditionShown(condition);
  const toggle = (condition: PainCondition) => {
    // An offline id may give way to the server's before Apply; the name stays.
    const key = condition.fid < 0 ? condition.value : condition.fid;
    // React needs a new Map to notice the change; setting the key in the old one would not render
    // again.
    setWanted(new Map(wanted).set(key, !isShown(condition)));
  };
  // Tapping an eye twice brings the wish back to the stored value, so the condition drops out and
  // no question is asked for it.
  const pending = conditions.filter((condition) => isShown(condition) !== isConditionShown(condition));

  const { back, apply } = useLeaving({
    navigation,
    route,
    ask: () => askToSave('edit_pain_conditions_back_confirmation_alert'),
    hasChanges: pending.length > 0,
    async save() {
      // The action flips the stored value. Sent for a condition that already is as wanted, it
      // would turn it the wrong way.
      pending.forEach(({ fid }) => dispatch(toggleShowPainConditionOfflineMeds(fid)));
      // Starts after the toggles so that they are in the store by then. It isn't awaited, and the
      // screen closes at once.
      if (pending.length > 0) void dispatch(sync());
      rootNavigation.goBack({ navigation });
      return true;
    },
  });
  return (
    <EditorFrame
      title={Meds.text('edit_pain_conditions_list_header_title')}
      onBack={back}
      onTablet={{ backText: Meds.text('edit_pain_conditions_back_button_text') }}
      applyText={Meds.text('edit_pain_conditions_apply_button_text')}
      onApply={apply}
    >
      <FormContent>
        <PainConditionListContainer editList={{ isShown, toggle }} />
      </FormContent>
    </EditorFrame>
  );
}
