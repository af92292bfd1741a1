/** Closes the editor, after a question if something would be lost. Tells false when the user stays. */
type Leave = () => Promise<boolean>;

const openEditors: Leave[] = [];

/** Until the returned function is called, a link opens only after `leave` has made way for it. */
export function letLinksWait(leave: Leave): () => void {
  openEditors.push(leave);
  return () => {
    openEditors.splice(openEditors.indexOf(leave), 1);
  };
}

export const hasOpenEditor = (): boolean => openEditors.length > 0;

/** Closes open editors, the topmost first, before another screen opens. Returns false when the user keeps editing. */
export async function leaveOpenEditors(): Promise<boolean> {
  for (const leave of [...openEditors].reverse()) {
    if (!(await leave())) return false;
  }
  return true;
}
