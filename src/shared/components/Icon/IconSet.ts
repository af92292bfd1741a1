import createIconSet from '@expo/vector-icons/createIconSet';
import brelvioFont from '../../../../assets/fonts/brelvio.ttf';
import glyphMap from './glyphMap.json';

/** The app's own glyphs: the built-in values of the lists and the dosage forms. */
export const IconSet = createIconSet(glyphMap, 'brelvio', brelvioFont);
