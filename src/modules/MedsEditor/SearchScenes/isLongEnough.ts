/** Chinese characters and whole Korean syllables. A lone Korean letter is a syllable being typed. */
const syllable = /[\u3400-\u9fff\uac00-\ud7a3]/;

/** Gout is two characters in Chinese and in Korean. It takes three letters of an alphabet to mean as much. */
export function isLongEnough(typed: string): boolean {
  return syllable.test(typed) || typed.trim().length >= 3;
}
