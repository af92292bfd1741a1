import { getCurrentScreen, rootNavigation } from '@/core/navigation/rootNavigation';
import type { AppThunk } from '@/core/store/types';
import { draftsOf } from '../begun';
import { editorRouteOf } from './namedEntry';

/** Opens the editors again in which something was being written when the screens closed. */
export function resumeEditing(): AppThunk {
  return (dispatch, getState) => {
    const { record, reflection } = draftsOf(getState().records.begun);
    if (record) dispatch({ type: 'PREPARE_NEW_RECORD', payload: { record } });
    if (reflection) dispatch({ type: 'PREPARE_NEW_RECORD', payload: { reflection } });
    for (const draft of [record, reflection]) {
      const route = draft && editorRouteOf(draft);
      // In a browser its address has opened it already.
      if (route && getCurrentScreen() !== route.screen) rootNavigation.navigate('common', route);
    }
  };
}
