import { useState } from 'react';
import { getHeaderInSentence } from '../display';
import type { FieldType } from '../model';
import { Fields } from '../texts';
import { NameEditor } from './NameEditor';
import { ValueRow, type ValueRowProps } from './ValueRow';

interface Props extends Omit<ValueRowProps, 'busyText' | 'onEditPressed'> {
  readonly field: FieldType;
  readonly deleting: boolean;
  readonly editing: boolean;
  readonly isNameTaken: (name: string) => boolean;
  /** Gets the new name as it was typed, and tells whether it is used. */
  readonly onEditComplete: (name: string) => Promise<boolean>;
}

/** One value of a list, which is renamed in place. */
export function EditListItem(props: Props) {
  const { field, label, deleting, editing } = props;
  const [isEditorOpen, setEditorOpen] = useState(false);
  // Kept while the editor is closed: a rename that wasn't confirmed can be taken up again.
  const [draft, setDraft] = useState({ label, text: label });

  if (isEditorOpen) {
    return (
      <NameEditor
        field={field}
        label={label}
        text={draft.label === label ? draft.text : label}
        onChangeText={(text) => setDraft({ label, text })}
        onClose={() => setEditorOpen(false)}
        isNameTaken={props.isNameTaken}
        onEditComplete={props.onEditComplete}
      />
    );
  }

  const busy = Fields.text(deleting ? 'edit_list_item_deleting_text' : 'edit_list_item_editing_text');
  return (
    <ValueRow
      {...props}
      busyText={deleting || editing ? Fields.formatString(busy, getHeaderInSentence(field)) : undefined}
      onEditPressed={() => setEditorOpen(true)}
    />
  );
}
