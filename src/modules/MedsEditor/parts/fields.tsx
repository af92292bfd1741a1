import { useReducer } from 'react';
import { StyleSheet } from 'react-native';
import { readStoredDay, toStoredDay } from '@/modules/Meds/days';
import { FloatingInput, type FloatingInputProps, TextButton, useThemeContext } from '@/shared/components';

/** A field shows what was entered until it is drawn again; so it must be, when its owner refuses the entry. */
function useRedraw(): () => void {
  return useReducer((count: number) => count + 1, 0)[1];
}

interface DayProps extends Pick<FloatingInputProps, 'label' | 'style'> {
  /** As it is stored. */
  readonly day?: string | null;
  readonly onChange: (day: string | null) => void;
}

export function DayField({ day, onChange, ...look }: DayProps) {
  const redraw = useRedraw();
  return (
    <FloatingInput
      {...look}
      datePicker
      clearable
      grayBackground
      value={readStoredDay(day)}
      onDateChange={(picked) => {
        onChange(toStoredDay(picked));
        redraw();
      }}
      onClearPress={() => onChange(null)}
    />
  );
}

interface NameProps {
  readonly label: string;
  readonly name: string;
  /** Opens the search that replaces the name. */
  readonly onEdit?: () => void;
}

/** A name that comes from the catalog and can't be typed. */
export function NameField({ label, name, onEdit }: NameProps) {
  return (
    <FloatingInput
      multiline
      grayBackground
      editable={false}
      label={label}
      value={name}
      editIcon={Boolean(onEdit)}
      onEditIconPress={onEdit}
    />
  );
}

interface ActionProps {
  readonly text: string;
  readonly tag: string;
  readonly onPress: () => void;
}

/** A flat button at the right, under what it belongs to. */
export function FormAction(props: ActionProps) {
  const { colors } = useThemeContext();
  return <TextButton {...props} textColor={colors.textLinkOnWindow} style={styles.action} />;
}

const styles = StyleSheet.create({
  action: { alignSelf: 'flex-end', minHeight: 48, paddingHorizontal: 8, marginBottom: 8 },
});
