/*
 * Covers merging two edits of one text paragraph by paragraph.
 */
import { layText } from './layText';

// When both rewrote "a", the stored text no longer holds it, so nothing is removed and "b" goes
// after "c".
test.each([
  ['nobody else wrote', 'a', 'b', 'a', 'b'],
  ['only another device wrote', 'a', 'a', 'b', 'b'],
  ['another device added a paragraph', 'a', 'A', 'a\n\nb', 'A\n\nb'],
  ['both added one', 'a', 'a\n\nb', 'a\n\nc', 'a\n\nc\n\nb'],
  ['both added the same', '', 'a', 'a', 'a'],
  ['both rewrote one', 'a', 'b', 'c', 'c\n\nb'],
  ['one was removed here, another one there', 'a\n\nb\n\nc', 'a\n\nc', 'a\n\nb', 'a'],
  ['all was removed here', 'a', '', 'a\n\nb', 'b'],
])('when %s, no text is lost', (_case, opened, edited, stored, expected) => {
  expect(layText(opened, edited, stored)).toBe(expected);
});
