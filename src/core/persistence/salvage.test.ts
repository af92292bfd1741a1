/*
 * Deletes each character of a JSON list in turn and expects every item outside the deletion to be
 * salvaged.
 */
import { salvage } from './salvage';

it('loses at most the item that a character is missing from', () => {
  const items = [0, 1, 2, 3].map((id) => ({
    id,
    fields: { at: [id] },
    note: 'a "quote", \\ and },{"id":9}',
  }));
  const text = JSON.stringify(items);
  const size = JSON.stringify(items[0]).length + 1;
  for (let place = 0; place < text.length; place++) {
    // The opening bracket shifts items by one, and `size` includes the separator after each; place
    // 0 gives -1, so all four must survive.
    const untouched = items.filter(({ id }) => id !== Math.floor((place - 1) / size));
    const found = salvage(text.slice(0, place) + text.slice(place + 1));
    expect(found).toEqual(expect.arrayContaining(untouched));
    expect(found.length).toBeLessThanOrEqual(items.length);
  }
});
