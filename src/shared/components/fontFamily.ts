/*
 * Passes on the design constants' font name unchanged, without fallbacks.
 */
import { designConstants } from '../../core/designConstants';

export const fontFamily: string = designConstants.fontFamily;
