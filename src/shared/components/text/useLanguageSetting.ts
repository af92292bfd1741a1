import { useAppSelector } from '@/core/store/hooks';

/** The interface language as it was chosen: "default" follows the device. */
export function useLanguageSetting(): string {
  return useAppSelector(({ settings }) => settings.language ?? 'default');
}
