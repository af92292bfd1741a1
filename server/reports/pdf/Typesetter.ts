import { fontFor, type Weight } from './fonts';

export interface Style {
  readonly size: number;
  readonly color: string;
  readonly weight?: Weight;
}

/** Where a line may break: between words, and after each Chinese character with its punctuation. */
const pieces = /\p{sc=Han}\p{P}* *|[^ \p{sc=Han}]+ *| +/gu;

/** Sets text in several scripts. The PDF library knows one font at a time, so the lines are broken here. */
export class Typesetter {
  constructor(private readonly pdf: PDFKit.PDFDocument) {}

  width(text: string, style: Style): number {
    return this.runs(text, style).reduce(
      (sum, run) => sum + this.use(run.font, style).widthOfString(run.text),
      0,
    );
  }

  /** One line, with `top` at its upper edge. */
  draw(text: string, left: number, top: number, style: Style): void {
    const options = { lineBreak: false, baseline: 'alphabetic' } as const;
    let x = left;
    for (const run of this.runs(text, style)) {
      this.use(run.font, style)
        .fillColor(style.color)
        .text(run.text, x, top + style.size, options);
      x += this.pdf.widthOfString(run.text);
    }
  }

  lines(text: string, width: number, style: Style): string[] {
    const paragraphs = text.normalize().split(/\r?\n/);
    return paragraphs.flatMap((paragraph) => this.wrap(paragraph.replace(/[\s\p{Cc}]/gu, ' '), width, style));
  }

  private wrap(paragraph: string, width: number, style: Style): string[] {
    const fitting = (paragraph.match(pieces) ?? []).flatMap((piece) =>
      this.width(piece, style) > width ? [...piece] : piece,
    );
    const lines = [''];
    let used = 0;
    for (const piece of fitting) {
      if (used + this.width(piece.trimEnd(), style) > width) {
        lines.push('');
        used = 0;
      }
      lines[lines.length - 1] += piece;
      used += this.width(piece, style);
    }
    return lines.map((line) => line.trimEnd());
  }

  private use(font: string, { size }: Style) {
    return this.pdf.font(font).fontSize(size);
  }

  /** Dates come with narrow blanks that the fonts lack, and emoji with marks that show nothing. */
  private runs(text: string, { weight = 400 }: Style) {
    const runs: { readonly font: string; text: string }[] = [];
    for (const character of text.replace(/\s/g, ' ').replace(/\p{Default_Ignorable_Code_Point}/gu, '')) {
      const font = fontFor(character, weight);
      const last = runs.at(-1);
      if (last?.font === font) last.text += character;
      else runs.push({ font, text: character });
    }
    return runs;
  }
}
