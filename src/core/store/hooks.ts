/*
 * Gives components typed access to the store.
 */
import { type EqualityFn, useDispatch, useSelector, useStore } from 'react-redux';
import { useRedrawOnLanguageChange } from '../catalogs/LanguageProvider';
import type { AppDispatch, AppStore, RootState } from './types';

export function useAppSelector<Value>(
  select: (state: RootState) => Value,
  isEqual?: EqualityFn<Value>,
): Value {
  // A new language changes no selected value, so `useSelector` alone would leave the old texts on
  // the screen.
  useRedrawOnLanguageChange();
  return useSelector(select, isEqual);
}

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppStore = useStore.withTypes<AppStore>();
