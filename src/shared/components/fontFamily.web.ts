import { designConstants } from '../../core/designConstants';

/** A browser may lack the phone's font, and would fall back to one with serifs. */
export const fontFamily: string = `${designConstants.fontFamily}, system-ui, "Noto Sans", Arial, sans-serif`;
