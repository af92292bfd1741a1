export { BRVIcon } from './BRVIcon';
export { default as glyphMap } from './glyphMap.json';
export { Icon } from './Icon';
export { loadIconFonts } from './families';
