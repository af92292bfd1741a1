import { useEffect, useRef, useState } from 'react';
import { deviceItems } from '@/platform/deviceItems';
import type { ThemeName } from './ThemeContext';

const itemName = 'THEME_STATE';

function parseTheme(text: string | null): ThemeName | null {
  if (text === null) return null;
  return text === 'dark' ? 'dark' : 'light';
}

/** The user's choice of theme; the device item mirrors it from the moment it has been read. */
export function useStoredTheme() {
  const [loading, setLoading] = useState(true);
  const [theme, setTheme] = useState<ThemeName | null>(null);
  const unreadable = useRef(false);

  useEffect(() => {
    deviceItems
      .getItem(itemName)
      .then((text) => setTheme(parseTheme(text)))
      .catch((error: unknown) => {
        unreadable.current = true;
        console.warn('The theme could not be read', error);
      })
      .finally(() => setLoading(false));
  }, []);

  useEffect(() => {
    if (loading) return;
    if (unreadable.current) {
      // After a failed read, keep the stored theme: only a new choice overwrites it.
      unreadable.current = false;
      return;
    }
    const written = theme ? deviceItems.setItem(itemName, theme) : deviceItems.removeItem(itemName);
    written.catch((error: unknown) => console.warn('The theme could not be stored', error));
  }, [loading, theme]);

  return { loading, theme, setTheme };
}
