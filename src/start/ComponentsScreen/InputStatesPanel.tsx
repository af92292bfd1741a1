/*
 * Lays out the floating input in states that a form can bring it into, from empty and failed to
 * disabled, dated and multiline. An error reaches it in two ways: through a validator that judges
 * the text, or directly as errorText. The samples are constants without change handlers.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { phrase } from '@/core/catalogs/phrase';
import { localeMoment } from '@/core/dates';
import { FloatingInput, Icon, useThemeContext } from '@/shared/components';

/**
 * Returns null for acceptable text. Trimming first makes mere spaces count as empty: "  " gives
 * the message, " a " gives null.
 */
const requireText = (text: string) => (text.trim() ? null : phrase("Can't be empty"));

export function InputStatesPanel() {
  const { colors } = useThemeContext();
  // The initializer runs on the first render only, so the date and time samples share one moment
  // that re-renders don't move.
  const [moment] = useState(() => localeMoment(dayjs()));
  return (
    <>
      <FloatingInput label={phrase('Email address')} validator={requireText} />
      <FloatingInput value="alex" label={phrase('Name')} errorText={phrase("Can't be empty")} />
      <FloatingInput
        errorText={phrase("Can't be empty")}
        label={phrase('Date of First Symptom')}
        datePicker
      />
      <FloatingInput secureTextEntry value="secret" label={phrase('Password')} />
      <FloatingInput disabled value="Alex" label={phrase('Name')} />
      <FloatingInput clearable value="Alex" label={phrase('Name')} helperText={phrase('notes_hint_label')} />
      <FloatingInput editIcon value="20 mg" label={phrase('Dosage')} />
      <FloatingInput datePicker value={moment} label={phrase('Date of Diagnosis')} />
      <FloatingInput
        datePicker
        clearable
        datePickerMode="time"
        value={moment}
        label={phrase('Time of Day')}
      />
      <FloatingInput
        label={phrase('Medication')}
        value="Naproxen"
        elementBeforeTheTextWithWidth={{
          element: <Icon name="pill" color={colors.buttonBlue} />,
          width: 40,
        }}
      />
      <FloatingInput multiline label={phrase('Notes')} placeholder={phrase('notes_hint_label')} />
    </>
  );
}
