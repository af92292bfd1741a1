import { useSelector } from 'react-redux';
import type { RootState } from '../../core/store/types';

/** The interface language as it was chosen: "default" follows the device. */
export function useLanguageSetting(): string {
  return useSelector(({ settings }: RootState) => settings.language ?? 'default');
}
