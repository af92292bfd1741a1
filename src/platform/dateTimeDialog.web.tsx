import { type CSSProperties, type FormEvent, type MouseEvent, type ReactNode, useRef } from 'react';
import { Modal } from 'react-native';
import type { DateTimeDialogProps, DateTimeMode } from './DateTimeDialogProps';

interface Kind {
  readonly type: string;
  /** The part that is asked for, cut out of a full ISO text. */
  readonly shown: (iso: string) => string;
  /** The full text with the answer in it. */
  readonly answered: (answer: string, iso: string) => string;
}

const kinds: Readonly<Record<DateTimeMode, Kind>> = {
  date: {
    type: 'date',
    shown: (iso) => iso.slice(0, 10),
    answered: (answer, iso) => answer + iso.slice(10),
  },
  time: {
    type: 'time',
    shown: (iso) => iso.slice(11, 16),
    answered: (answer, iso) => `${iso.slice(0, 11)}${answer}:00Z`,
  },
  datetime: {
    type: 'datetime-local',
    shown: (iso) => iso.slice(0, 16),
    answered: (answer) => `${answer}:00Z`,
  },
};

/** Browsers have no such dialog to call, only an input field that opens a calendar or a clock. */
export function DateTimeDialog(props: DateTimeDialogProps): ReactNode {
  const { mode, value, minimumDate, maximumDate, minuteInterval, locale, label, onSet, onDismiss } = props;
  const input = useRef<HTMLInputElement>(null);
  const kind = kinds[mode];
  const limit = (date: Date | undefined, otherwise: string) =>
    mode === 'time' ? undefined : kind.shown(date?.toISOString() ?? otherwise);

  // A mouse that selects a text and slides out of the form clicks the backdrop, which holds both.
  const pressed = useRef<EventTarget>(null);
  // What happens in the dialog would otherwise reach whatever holds it on the page beneath.
  const click = (event: MouseEvent) => {
    event.stopPropagation();
    if (event.target === event.currentTarget && pressed.current === event.target) onDismiss();
  };
  const submit = (event: FormEvent) => {
    event.preventDefault();
    const answer = input.current?.value;
    if (answer) onSet(new Date(kind.answered(answer, value.toISOString())));
  };
  return (
    <Modal transparent aria-label={label} onRequestClose={onDismiss}>
      <div
        style={styles.backdrop}
        onPointerDown={({ target }) => {
          pressed.current = target;
        }}
        onClick={click}
      >
        <form style={styles.dialog} onSubmit={submit}>
          <label style={styles.label}>
            {label}
            <input
              ref={input}
              required
              type={kind.type}
              lang={locale}
              defaultValue={kind.shown(value.toISOString())}
              min={limit(minimumDate, '1900-01-01T00:00')}
              max={limit(maximumDate, '2100-12-31T23:59')}
              step={minuteInterval && mode !== 'date' ? minuteInterval * 60 : undefined}
              style={styles.input}
            />
          </label>
          <div style={styles.buttons}>
            <button type="button" style={styles.button} onClick={onDismiss}>
              {props.negativeLabel}
            </button>
            <button type="submit" style={styles.button}>
              {props.positiveLabel}
            </button>
          </div>
        </form>
      </div>
    </Modal>
  );
}

const font = 'Roboto, system-ui, "Noto Sans", Arial, sans-serif';
const blue = '#0C74AD';

// Light in both themes, like the phone's dialog.
const styles = {
  backdrop: {
    position: 'fixed',
    inset: 0,
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 20,
    background: '#00000080',
  },
  dialog: {
    boxSizing: 'border-box',
    width: 320,
    maxWidth: '100%',
    padding: '20px 20px 8px',
    borderRadius: 12,
    background: '#fff',
    color: '#000',
    colorScheme: 'light',
    font: `16px ${font}`,
  },
  label: { display: 'block', font: `500 18px ${font}` },
  input: {
    boxSizing: 'border-box',
    display: 'block',
    width: '100%',
    marginTop: 16,
    // In place of a height, at whose upper edge Safari would show the value.
    padding: '15px 12px',
    border: '1px solid #818181',
    borderRadius: 4,
    background: '#fff',
    color: '#000',
    accentColor: blue,
    font: `20px ${font}`,
  },
  buttons: { display: 'flex', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8, marginTop: 12 },
  button: {
    minWidth: 64,
    minHeight: 48,
    padding: '0 12px',
    border: 0,
    borderRadius: 4,
    background: 'transparent',
    color: blue,
    cursor: 'pointer',
    font: `500 16px ${font}`,
  },
} satisfies Record<string, CSSProperties>;
