/** The index after the brace that closes the object at `start`, or -1. */
function endOfObject(text: string, start: number): number {
  let depth = 0;
  let isInString = false;
  for (let index = start; index < text.length; index++) {
    const character = text[index];
    if (character === '\\') index++;
    else if (character === '"') isInString = !isInString;
    else if (isInString) continue;
    else if (character === '{') depth++;
    else if (character === '}' && --depth === 0) return index + 1;
  }
  return -1;
}

function parseOrSkip(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/**
 * The objects of a damaged JSON list that still parse. Each is looked for from its own opening brace, so that a
 * lost quote costs one item and not all after it. Objects from inside a damaged item can be among them: the
 * list's shape sorts those out.
 */
export function salvage(text: string): unknown[] {
  const items: unknown[] = [];
  let start = text.indexOf('{"');
  while (start !== -1) {
    const end = text[start - 1] === ':' ? -1 : endOfObject(text, start);
    const item = end === -1 ? undefined : parseOrSkip(text.slice(start, end));
    if (item) items.push(item);
    start = text.indexOf('{"', item ? end : start + 1);
  }
  return items;
}
