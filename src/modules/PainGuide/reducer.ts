/*
 * Keeps the guide's lists, the progress of its modules and the introductions already confirmed.
 * Answers from the server arrive as actions and replace a list or change one entry of it, in a
 * copy of the state. A logout or a flush brings back the empty start.
 */
import { isLogout } from '@/core/store/actions';
import type { SliceReducer } from '@/core/store/types';
import { isSameId, type PainGuideState } from './model';

const initialState: PainGuideState = { categories: [], featured: [], bookmarked: [], programs_seen: [] };

export const PainGuideReducer: SliceReducer<PainGuideState> = (state = initialState, action) => {
  if (isLogout(action)) return initialState;
  switch (action.type) {
    case 'PAIN_GUIDE_GET_RECOMMENDED_SUCCESS':
      return { ...state, featured: action.payload };
    case 'PAIN_GUIDE_GET_BOOKMARKED_SUCCESS':
      return { ...state, bookmarked: action.payload };
    case 'PAIN_GUIDE_GET_CATEGORIES_SUCCESS':
      // Contents loaded for the old categories go with them, unless the new ones bring their own.
      return { ...state, categories: action.payload };
    case 'PAIN_GUIDE_LIST_CONTENT_BY_CATEGORY_SUCCESS': {
      const { category_id, content } = action.payload;
      // Ids are compared as texts, so "7" from a link finds the category with id 7.
      const categories = state.categories.map((category) =>
        isSameId(category.id, category_id) ? { ...category, content } : category,
      );
      return { ...state, categories };
    }
    case 'PAIN_GUIDE_GET_PROGRAMS_SUCCESS':
      return { ...state, programs: action.payload };
    case 'PAIN_GUIDE_UPDATE_PROGRAM_PROGRESS_SUCCESS': {
      const { program_id, progress } = action.payload;
      // Returning the same object tells subscribers that nothing changed.
      if (!state.programs || typeof progress !== 'number') return state;
      // Progress only rises here: 40 reported for a module at 70 leaves it at 70. A new list of
      // programs replaces these values, even with lower ones.
      const programs = state.programs.map((program) =>
        isSameId(program.program_id, program_id)
          ? { ...program, progress: Math.max(progress, program.progress ?? 0) }
          : program,
      );
      return { ...state, programs };
    }
    case 'PAIN_GUIDE_PROGRAM_SEEN':
      // Confirming twice adds no second entry.
      if (state.programs_seen.includes(action.payload)) return state;
      return { ...state, programs_seen: [...state.programs_seen, action.payload] };
    case 'AUTH_FLUSH':
      return initialState;
    default:
      return state;
  }
};
