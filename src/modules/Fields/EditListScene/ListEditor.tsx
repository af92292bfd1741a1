/*
 * Holds the changes to one list until the user applies them, and gives the children the items as
 * they would look then. Showing, hiding and sorting go into the pending edits, which are laid over
 * the stored list on each change. Applying first takes up the texts still standing in inputs, then
 * dispatches positions and visibility, starts a sync and goes back. Leaving with changes makes
 * useLeaving ask through askToSave.
 */
import { type ReactNode, useCallback, useState } from 'react';
import { useTextMemo } from '@/core/catalogs/LanguageProvider';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { useLeaving } from '@/core/navigation/useLeaving';
import { sync } from '@/core/server/sync';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store/hooks';
import { TypedTexts, useTypedTexts } from '@/core/typedTexts';
import {
  askToSave,
  Button,
  Container,
  FooterButton,
  Header,
  HeaderButtons,
  HeaderIcon,
  type RowMove,
  Text,
  toastWhenStored,
} from '@/shared/components';
import { changePositions, changeShow } from '../actions';
import type { FieldItem, FieldType } from '../model';
import { moveItem } from '../order';
import { Fields } from '../texts';
import { editedItems, type ItemKind, noEdits, withOrder, withOrderByName, withShow } from './pendingEdits';

/** The items as they will be once the changes are applied, and the ways to change them. */
export interface EditedList {
  readonly items: readonly FieldItem[];
  readonly sorting: boolean;
  readonly onSortPress: () => void;
  readonly onSortByNamePress: () => void;
  /**
   * Takes the state that is wanted, not a switch from the present one.
   */
  readonly onFieldToggle: (id: number, show: boolean) => void;
  readonly onRowMoved: (move: RowMove) => void;
}

interface Props extends ScreenProps {
  readonly field: FieldType;
  readonly kind: ItemKind;
  /** What the title calls the list. */
  readonly name: string;
  readonly children: (list: EditedList) => ReactNode;
}

/** A screen that shows, hides and orders the items of one list once the user applies it. */
export function ListEditor({ field, kind, name, navigation, route, children }: Props) {
  const stored = useAppSelector((state) => state.fields[field]);
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const isTablet = designConstants.useIsTablet();
  const [sorting, setSorting] = useState(false);
  const [edits, setEdits] = useState(noEdits);
  // Derived from the stored list each time, so a value added or renamed in the meantime appears
  // without losing the pending edits.
  const items = useTextMemo(() => editedItems(stored, edits, kind), [stored, edits, kind]);

  // Works on the edits it is handed, not on those of the last render, so two moves in quick
  // succession build on each other.
  const moveField = useCallback(
    (move: RowMove) =>
      setEdits((before) => withOrder(before, moveItem(editedItems(stored, before, kind), move))),
    [stored, kind],
  );
  const sortAlphabetical = () => setEdits(withOrderByName(edits, items));
  const onFieldToggle = useCallback(
    (id: number, show: boolean) => setEdits((before) => withShow(before, id, show)),
    [],
  );

  const { hold, hasTyped, takeAll } = useTypedTexts();
  // Compared by identity: noEdits must stay the one starting value, since another empty object
  // would count as a change.
  const hasChanges = edits !== noEdits || hasTyped;
  const { back, apply } = useLeaving({
    navigation,
    route,
    ask: askToSave,
    hasChanges,
    async save() {
      // Comes first, because a refused text or a rename that isn't confirmed must keep the screen
      // open, with all edits still pending.
      if (!(await takeAll())) return false;
      // With what was just added.
      const listed = editedItems(getState().fields[field], edits, kind);
      // Positions are sent for the whole list, but only if the edits hold any.
      if (edits.positions.size > 0) dispatch(changePositions(field, listed));
      for (const { id } of listed) {
        // Hiding is stored as false, so the check is for undefined. An id that was never toggled
        // is skipped, and so is one that is no longer listed.
        const show = edits.shows.get(id);
        if (show !== undefined) dispatch(changeShow(field, id, show));
      }
      if (hasChanges) void toastWhenStored();
      // Values are added, renamed and deleted without waiting for this point, so their list is
      // synced even when no edits are pending.
      if (kind === 'values' || hasChanges) void dispatch(sync());
      rootNavigation.goBack({ navigation });
      return true;
    },
    onBack: sorting ? () => setSorting(false) : undefined,
  });

  // One button for two places: the header on a tablet, the footer elsewhere. In sort mode neither
  // is drawn, and Back leads out of it first.
  const applyButton = { text: Fields.text('edit_list_apply_button'), tag: 'edit_list_apply', onPress: apply };
  return (
    <Container>
      <Header>
        <HeaderIcon back onPress={back} />
        <Text headerTitle>
          {sorting
            ? Fields.text('edit_list_sorting_screen_header')
            : Fields.formatString(Fields.text('add_field_edit_screen_header'), name)}
        </Text>
        {isTablet && !sorting && (
          <HeaderButtons>
            <Button primary {...applyButton} />
          </HeaderButtons>
        )}
      </Header>
      <TypedTexts value={hold}>
        {children({
          items,
          sorting,
          onSortPress: () => setSorting(true),
          onSortByNamePress: sortAlphabetical,
          onFieldToggle,
          onRowMoved: moveField,
        })}
      </TypedTexts>
      {!isTablet && !sorting && <FooterButton {...applyButton} />}
    </Container>
  );
}
