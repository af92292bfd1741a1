import {
  createContext,
  type Provider,
  useCallback,
  useContext,
  useEffect,
  useEffectEvent,
  useState,
} from 'react';

/** Does what the field's own button does. Tells false when the text can't be taken, and the field says why. */
type Take = () => boolean | Promise<boolean>;
type Hold = (take: Take) => () => void;

const HoldContext = createContext<Hold>(() => () => undefined);

/** Stands around the fields whose texts a screen takes over; its value comes from `useTypedTexts`. */
export const TypedTexts: Provider<Hold> = HoldContext.Provider;

/** For a screen with fields that have an "Add" of their own: what was typed there counts when the screen is saved. */
export function useTypedTexts() {
  const [takes, setTakes] = useState<readonly Take[]>([]);
  const hold = useCallback<Hold>((take) => {
    setTakes((before) => [...before, take]);
    return () => setTakes((before) => before.filter((other) => other !== take));
  }, []);
  /** Tells false when one of them was refused. */
  const takeAll = async () => {
    for (const take of takes) if (!(await take())) return false;
    return true;
  };
  return { hold, hasTyped: takes.length > 0, takeAll };
}

/** For such a field: while something stands in it, the screen takes that along. */
export function useTypedText(isTyped: boolean, take: Take): void {
  const hold = useContext(HoldContext);
  const takeLatest = useEffectEvent(take);
  useEffect(() => (isTyped ? hold(() => takeLatest()) : undefined), [isTyped, hold]);
}
