/*
 * Holds, by program id, the answers that the server may still lack. A new report replaces the
 * entry of its program, a confirmed save removes it or moves its base, and a logout empties the
 * slice.
 */
import { omit } from '@/core/omit';
import { isLogout } from '@/core/store/actions';
import type { SliceReducer } from '@/core/store/types';
import type { AnswersState } from '../model';

const nothing: AnswersState = {};

/** A slice of its own: whoever resets the guide because its screens fail keeps the answers. */
export const AnswersReducer: SliceReducer<AnswersState> = (state = nothing, action) => {
  if (isLogout(action)) return nothing;
  switch (action.type) {
    case 'PAIN_GUIDE_KEEP_ANSWERS':
      return { ...state, [action.payload.program_id]: action.payload.unsent };
    case 'PAIN_GUIDE_ANSWERS_SENT': {
      const { program_id, sent } = action.payload;
      const unsent = state[program_id];
      if (!unsent) return state;
      // Compared by identity: a report kept while the save was under way stays, now measured
      // against what was sent.
      return unsent.record === sent.record
        ? omit(state, new Set([String(program_id)]))
        : { ...state, [program_id]: { ...unsent, opened: sent.record } };
    }
    default:
      return state;
  }
};
