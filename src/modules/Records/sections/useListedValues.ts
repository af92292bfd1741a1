import { useMemo, useState } from 'react';
import { useTextMemo } from '@/core/catalogs/LanguageProvider';
import { useAppSelector } from '@/core/store/hooks';
import { isNothingNamedField, sortFieldsByPostition } from '@/modules/Fields/display';
import type { FieldItem, FieldType } from '@/modules/Fields/model';

interface ListedValues {
  /** The answer that excludes the others, in lists that have it. */
  readonly nothing?: FieldItem;
  readonly items: readonly FieldItem[];
  /** How many more the list's editor could show. */
  readonly hiddenCount: number;
}

/** All that the entry has held since it was opened: what is unticked by mistake can be ticked again. */
export function useEverHeld<Id>(chosen: readonly Id[]): readonly Id[] {
  const [held, setHeld] = useState(chosen);
  const added = chosen.filter((id) => !held.includes(id));
  if (added.length > 0) setHeld([...held, ...added]);
  return held;
}

/** The values of a list to choose from. A hidden one stands among them once the entry has held it. */
export function useListedValues(type: FieldType, chosen: readonly number[]): ListedValues {
  const list = useAppSelector(({ fields }) => fields[type]);
  const held = useEverHeld(chosen);

  const values = useTextMemo(
    () => sortFieldsByPostition(list).filter(({ deleted, medication }) => !deleted && !medication),
    [list],
  );
  return useMemo(() => {
    const listed = values.filter(({ id, show }) => show || held.includes(id));
    const nothing = listed.find(({ name }) => isNothingNamedField(name));
    return {
      nothing,
      items: listed.filter((item) => item !== nothing),
      hiddenCount: values.filter(({ show }) => !show).length,
    };
  }, [values, held]);
}
