import { NavigationRouteContext } from '@react-navigation/native';
import { type RefObject, useContext, useEffect, useRef, useState } from 'react';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { holdUnclearField } from '@/core/navigation/unclearFields';
import { readNumber, withDecimalMark } from '@/core/numbers';
import { RevealContext } from '../layout/RevealContext';
import { FloatingInput } from './FloatingInput/FloatingInput';
import type { FloatingInputHandle, FloatingInputProps } from './FloatingInput/props';

interface Props extends Omit<FloatingInputProps, 'value' | 'onChangeText' | 'ref'> {
  /** As it is stored, with a point; empty for none. */
  readonly number: string;
  /** Gets an empty text while there is no number, also when what was typed is unclear. */
  readonly onChangeNumber: (number: string, isUnclear: boolean) => void;
  /** What it counts. In another unit a number shows converted, while an unclear text stays as it was typed. */
  readonly unit?: string;
  /** Only marks an unclear text, for an owner that tells it elsewhere. */
  readonly silent?: boolean;
}

/** The time in which a section unfolds. */
const unfolding = 400;

/**
 * A field for a number that may have decimals. While it is edited it shows what was typed, whatever its owner makes
 * of that. To show a number from elsewhere meanwhile, the owner gives it another `key`.
 */
export function NumberField({ number, onChangeNumber, unit, errorText, silent, onBlur, ...look }: Props) {
  const [edit, setEdit] = useState<{ readonly text: string; readonly unit?: string }>();
  const field = useRef<FloatingInputHandle>(null);
  const isUnclear = edit !== undefined && readNumber(edit.text) === null;
  const typed = isUnclear || edit?.unit === unit ? edit?.text : undefined;
  useHeldUnclear(isUnclear, field);

  const change = (text: string) => {
    const read = readNumber(text);
    setEdit({ text, unit });
    onChangeNumber(read ?? '', read === null);
  };
  return (
    <FloatingInput
      inputMode="decimal"
      {...look}
      ref={field}
      value={typed ?? withDecimalMark(number)}
      onChangeText={change}
      onBlur={(event) => {
        if (!isUnclear) setEdit(undefined);
        onBlur?.(event);
      }}
      errorText={isUnclear ? silent || SharedStrings.text('number_field_unclear_error') : errorText}
    />
  );
}

/** Keeps the screen from being saved without what was typed. */
function useHeldUnclear(isUnclear: boolean, field: RefObject<FloatingInputHandle | null>) {
  const screen = useContext(NavigationRouteContext)?.key;
  const reveal = useContext(RevealContext);
  useEffect(() => {
    if (!isUnclear) return;
    return holdUnclearField(screen, () => {
      reveal();
      setTimeout(() => field.current?.focus(), unfolding);
    });
  }, [isUnclear, screen, reveal, field]);
}
