import { widthOf } from './fonts';
import type { TextRun } from './textRuns';

/** How far the lines of Roboto lie apart, for letters of size 1. */
export const lineSpacing = 1.172;

interface LinePart extends TextRun {
  /** Where it begins on its line. */
  readonly x: number;
}

export interface Line {
  readonly parts: readonly LinePart[];
  /** Without the space at its end. */
  readonly width: number;
  readonly top: number;
  readonly height: number;
}

export interface Lines {
  readonly lines: readonly Line[];
  readonly width: number;
  readonly height: number;
  /** Whether `numberOfLines` leaves out some of the text. */
  readonly isCut: boolean;
  /** The first word that is longer than a line, and so gets broken. */
  readonly brokenWord?: string;
}

/**
 * A Chinese or Korean sign stands for itself; every other word takes along the space or the hyphen after it. A line
 * never ends at a no-break space.
 */
const words =
  /[\u3000-\u9fff\uff00-\uffef]|[^ \u3000-\u9fff\uff00-\uffef-]*[ -]+|[^ \u3000-\u9fff\uff00-\uffef-]+/g;

const tolerance = 0.5;

/** Breaks a text into lines as Android does. */
export function breakLines(runs: readonly TextRun[], room = Infinity, mostLines = 0): Lines {
  const lines: { parts: LinePart[]; width: number }[] = [{ parts: [], width: 0 }];
  let end = 0;
  let brokenWord: string | undefined;

  const startLine = () => {
    lines.push({ parts: [], width: 0 });
    end = 0;
  };
  const fits = (text: string, run: TextRun, before = 0) =>
    before + widthOf(text.trimEnd(), run.style) <= room + tolerance;
  function add(text: string, run: TextRun): void {
    if (end > 0 && !fits(text, run, end)) startLine();
    const line = lines.at(-1)!;
    line.parts.push({ ...run, text, x: end });
    line.width = end + widthOf(text.trimEnd(), run.style);
    end += widthOf(text, run.style);
  }
  function addWord(word: string, run: TextRun): void {
    let rest = word;
    while (rest.length > 1 && !fits(rest, run)) {
      brokenWord ??= word.trim();
      let length = rest.length - 1;
      while (length > 1 && !fits(rest.slice(0, length), run)) length--;
      add(rest.slice(0, length), run);
      rest = rest.slice(length);
    }
    add(rest, run);
  }

  for (const run of runs) {
    run.text.split('\n').forEach((paragraph, place) => {
      if (place > 0) startLine();
      for (const word of paragraph.match(words) ?? []) addWord(word, run);
    });
  }

  const shown = mostLines > 0 ? lines.slice(0, mostLines) : lines;
  let height = 0;
  const placed = shown.map(({ parts, width }) => {
    const styles = parts.length > 0 ? parts.map(({ style }) => style) : [runs[0]?.style ?? {}];
    const heights = styles.map(
      ({ lineHeight, fontSize = 14 }) => lineHeight ?? Math.ceil(fontSize * lineSpacing),
    );
    const line: Line = { parts, width, top: height, height: Math.max(...heights) };
    height += line.height;
    return line;
  });
  const width = Math.ceil(Math.max(...placed.map((line) => line.width)));
  return { lines: placed, width, height, isCut: shown.length < lines.length, brokenWord };
}
