/** Leads the user to a field. */
type Lead = () => void;

/** The fields whose text can't be understood, with the keys of their screens. */
const fields = new Map<Lead, string | undefined>();

/** Until the returned function is called, the screen isn't saved: `leadToUnclearField` leads to the field instead. */
export function holdUnclearField(screen: string | undefined, lead: Lead): () => void {
  fields.set(lead, screen);
  return () => {
    fields.delete(lead);
  };
}

export function hasUnclearField(screen: string | undefined): boolean {
  return [...fields.values()].includes(screen);
}

/** Whoever saves what was typed on a screen asks this first. Tells false when all of it was understood. */
export function leadToUnclearField(screen: string | undefined): boolean {
  const [lead] = [...fields].find(([, on]) => on === screen) ?? [];
  lead?.();
  return lead !== undefined;
}
