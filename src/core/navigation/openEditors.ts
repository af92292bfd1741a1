import { useEffect } from 'react';

/** Closes the editor, after a question if something would be lost. Tells false when the user stays. */
type Leave = () => Promise<boolean>;

const openEditors: Leave[] = [];

/** For as long as the component is mounted, a link waits until `leave` has closed it. */
export function useOpenEditor(leave: Leave): void {
  useEffect(() => {
    openEditors.push(leave);
    return () => {
      openEditors.splice(openEditors.indexOf(leave), 1);
    };
  }, [leave]);
}

/** Makes way for another screen. Tells false when the user goes on writing instead. */
export async function leaveOpenEditors(): Promise<boolean> {
  for (const leave of [...openEditors]) {
    if (!(await leave())) return false;
  }
  return true;
}
