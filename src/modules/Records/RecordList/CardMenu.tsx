/*
 * Ties the menu of a card to the store by turning the chosen action into a thunk. Editing and
 * copying start at once, while deleting first asks, and onDelete runs only after a yes.
 */
import { useAppDispatch } from '@/core/store/hooks';
import { Icon } from '@/shared/components';
import type { DiaryRecord } from '../model';
import { duplicateEntry, editEntry } from './cardActions';
import { askToDelete, type EntryAction, EntryMenu } from './EntryMenu';

interface Props {
  readonly data: DiaryRecord;
  readonly color: string;
  /** Hides the card immediately; the diary is updated a moment later. */
  readonly onDelete: () => void;
}

export function CardMenu({ data, color, onDelete }: Props) {
  const dispatch = useAppDispatch();
  const onAction = (action: EntryAction) => {
    // The last branch takes whatever is neither EDIT nor COPY, so a new action needs its own
    // branch before it.
    if (action === 'EDIT') void dispatch(editEntry(data));
    else if (action === 'COPY') void dispatch(duplicateEntry(data));
    else dispatch(askToDelete(data, onDelete));
  };
  return (
    <EntryMenu entry={data} onAction={onAction}>
      <Icon type="Entypo" name="dots-three-vertical" size={20} color={color} />
    </EntryMenu>
  );
}
