/*
 * Shows a list of choices as an input that opens a picker, translating the selected id into its
 * text and passing the chosen id to the caller.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { FloatingInput } from '@/shared/components';

interface Props {
  readonly label: string;
  /**
   * Ids are compared with the trimmed selectedId, so " " can be chosen but has no text shown for
   * it.
   */
  readonly items: readonly { readonly id: string; readonly text: string }[];
  readonly selectedId?: string;
  readonly onChoose: (id: string) => void;
  readonly style?: StyleProp<ViewStyle>;
}

export function ChoiceField({ label, items, selectedId, onChoose, style }: Props) {
  return (
    <FloatingInput
      picker
      label={label}
      // A blank id stands for no choice, and leaves the field empty.
      value={items.find(({ id }) => id === selectedId?.trim())?.text ?? ''}
      pickerItems={items}
      pickerSelectedId={selectedId}
      pickerOnItemPress={onChoose}
      style={style}
    />
  );
}
