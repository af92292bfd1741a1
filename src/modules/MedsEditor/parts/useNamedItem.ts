import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { Toast } from '@/shared/components';

interface Naming {
  /** What the route names, if anything. */
  readonly id?: string;
  /** A profile without the list can't tell yet whether it has the item. */
  readonly waits: boolean;
  /** Sees to it that the buffer holds the item. Tells false when there is none. */
  readonly open: () => boolean;
  readonly notFound: string;
}

/**
 * Opens the item that an editor's route names, and tells whether that is done. The id counts only when it arrives
 * or changes: later the sync may replace it, and a save closes the buffer.
 */
export function useNamedItem({ id, waits, open, notFound }: Naming): boolean {
  const [opened, setOpened] = useState<{ readonly id?: string }>();
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isOpen = opened !== undefined && opened.id === id;

  const arrive = useEffectEvent(() => {
    if (isOpen) return;
    if (open()) return setOpened({ id });
    if (waits) return;
    Toast.show({ text: notFound });
    leaving.current = setTimeout(() => rootNavigation.reset({ routes: [{ name: 'home' }] }), 200);
  });
  useEffect(() => {
    arrive();
    return () => clearTimeout(leaving.current);
  }, [id, waits]);
  return isOpen;
}

export function idOf(params?: Readonly<Record<string, unknown>>): string | undefined {
  return params?.id == null ? undefined : String(params.id);
}

interface Buffer {
  readonly was_changed: boolean | null;
  readonly saving: boolean | null;
}

/** Without such changes a buffer is only an older copy of the stored item. */
export function hasUnsavedChanges(buffer?: Buffer | null): boolean {
  return Boolean(buffer?.was_changed && !buffer.saving);
}
