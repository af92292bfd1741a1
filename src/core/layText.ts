const paragraphsOf = (text: string) => text.split(/\n{2,}/).filter((paragraph) => paragraph.trim());

/**
 * What was changed in a text between `opened` and `edited`, laid over `stored`. Paragraphs count one by one, so
 * that none is lost when two devices write at the same time.
 */
export function layText(opened: string, edited: string, stored: string): string {
  if (stored === opened || stored === edited) return edited;
  const [before, after, now] = [opened, edited, stored].map(paragraphsOf) as [string[], string[], string[]];
  const isRemoved = (paragraph: string) => before.includes(paragraph) && !after.includes(paragraph);
  const added = after.filter((paragraph) => !before.includes(paragraph) && !now.includes(paragraph));
  if (added.length === 0 && !now.some(isRemoved)) return stored;
  const place = now.findIndex(isRemoved);
  const kept = now.filter((paragraph) => !isRemoved(paragraph));
  const end = place === -1 ? kept.length : place;
  return [...kept.slice(0, end), ...added, ...kept.slice(end)].join('\n\n');
}
