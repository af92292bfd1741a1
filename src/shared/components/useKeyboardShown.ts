/*
 * Exports the keyboard hook from the design constants under another name.
 */
import { designConstants } from '../../core/designConstants';

export const useKeyboardShown = designConstants.useKeyboardVisible;
