import { useEffect, useState } from 'react';
import { SettingsModule } from '@/platform/settingsModule';

/** Whether the device shows times in the 24-hour form; false until it has answered. */
export function useIs24Hour(language: string): boolean {
  const [is24Hour, setIs24Hour] = useState(false);
  useEffect(() => {
    let latest = true;
    SettingsModule.is24HoursUsed(language)
      .then((answer) => latest && setIs24Hour(answer))
      .catch((error: unknown) => console.warn('The clock keeps its form', error));
    return () => {
      latest = false;
    };
  }, [language]);
  return is24Hour;
}
