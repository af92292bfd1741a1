/*
 * Turns the content of a report into the bytes of an A4 PDF. The layout runs from the top down
 * along one shared position, `y`: blocks draw at it and then move it below themselves, and
 * `makeRoom` starts a new page when the next piece would pass the bottom. The banner has to come
 * first, because it sets the position for what follows, and the footers last, because they print
 * the number of pages. Measuring and drawing of text both go through one `Typesetter`, so line
 * breaks are known before anything is painted.
 */
import { buffer } from 'node:stream/consumers';
import type PDFDocument from 'pdfkit';
import type { EntryCard, Figure, ReportContent, Row } from '../model';
import { fontFor } from './fonts';
import { nodeRequire } from './nodeRequire';
import { type Style, Typesetter } from './Typesetter';

const colors = {
  blue: '#137cc3',
  green: '#2e8b57',
  ink: '#1f2933',
  gray: '#5f6b76',
  rule: '#d9e0e6',
  tint: '#eef5fb',
  white: '#ffffff',
};

const styles = {
  title: { size: 24, weight: 500, color: colors.white },
  subtitle: { size: 12, color: colors.white },
  heading: { size: 14, weight: 500, color: colors.blue },
  figure: { size: 22, weight: 500, color: colors.ink },
  strong: { size: 10, weight: 500, color: colors.ink },
  level: { size: 9.5, weight: 500, color: colors.white },
  body: { size: 10, color: colors.ink },
  label: { size: 10, color: colors.gray },
  small: { size: 8.5, color: colors.gray },
} as const satisfies Record<string, Style>;

/** A4, in points. */
const page = { width: 595, height: 842, left: 48, top: 48, bottom: 780, textWidth: 499 };
const labelWidth = 160;
const lineHeight = (style: Style) => style.size * 1.45;

export function drawReport(content: ReportContent): Promise<Uint8Array<ArrayBuffer>> {
  const Document: typeof PDFDocument = nodeRequire('pdfkit');
  // `bufferPages` keeps finished pages in memory, so that the footers can go back to them once
  // their number is known.
  const pdf = new Document({
    size: [page.width, page.height],
    margin: 0,
    bufferPages: true,
    font: fontFor('a', 400),
    lang: content.language,
    info: { Title: content.title, Creator: 'Brelvio' },
  });
  new Pages(pdf).draw(content);
  pdf.end();
  // The copy gives the caller an array with an `ArrayBuffer` of its own, as the return type
  // promises; a Node `Buffer` may be a view of a larger one.
  return buffer(pdf).then((bytes) => new Uint8Array(bytes));
}

/** Fills pages from the top down. */
class Pages {
  private readonly type: Typesetter;
  /**
   * Where the next block starts, in points from the top of the current page.
   */
  private y = 0;

  constructor(private readonly pdf: PDFKit.PDFDocument) {
    this.type = new Typesetter(pdf);
  }

  draw(content: ReportContent): void {
    this.banner(content);
    this.paragraph(content.sectionsIncluded.join(' '), styles.body);
    this.y += 4;
    this.paragraph(content.notice, styles.small);
    for (const { title, figures, rows, entries } of content.sections) {
      this.heading(title);
      if (figures) this.figures(figures);
      rows?.forEach((row) => this.row(row));
      entries?.forEach((entry, index) => this.entry(entry, index === 0));
    }
    this.footers(content);
  }

  /**
   * At 770 a line of 14.5 would end at 784.5, beyond 780, so it moves to 48 on a new page. Nothing
   * is split here: what is higher than a page has to ask for room piece by piece, as `row` does.
   */
  private makeRoom(height: number): void {
    if (this.y + height <= page.bottom) return;
    this.pdf.addPage();
    this.y = page.top;
  }

  private rule(y: number, color = colors.rule): void {
    this.pdf.rect(page.left, y, page.textWidth, 0.6).fill(color);
  }

  /**
   * Text ends `inset` points before the right margin at 547, so its width has to be measured with
   * the same style it is drawn in.
   */
  private drawRight(text: string, top: number, style: Style, inset = 0): void {
    this.type.draw(text, page.left + page.textWidth - inset - this.type.width(text, style), top, style);
  }

  /**
   * Moves `y` but never breaks the page, so the caller must have made room.
   */
  private paragraph(text: string, style: Style): void {
    for (const line of this.type.lines(text, page.textWidth, style)) {
      this.type.draw(line, page.left, this.y, style);
      this.y += lineHeight(style);
    }
  }

  private banner({ title, range, subject }: ReportContent): void {
    // The subject is cut to its first line, because the height of the blue area is fixed by the
    // number of lines before the text is drawn.
    const lines = [
      range,
      ...(subject ? this.type.lines(subject, page.textWidth, styles.subtitle).slice(0, 1) : []),
    ];
    // With the range alone this is 96 + 17.4 = 113.4. A title of one line and the range end at 36
    // + 34.8 + 17.4 = 88.2, inside the blue.
    const height = 96 + lines.length * lineHeight(styles.subtitle);
    this.pdf.rect(0, 0, page.width, height).fill(colors.blue);
    this.drawRight('Brelvio', 48, { ...styles.subtitle, weight: 500 });
    this.y = 36;
    this.paragraph(title, styles.title);
    this.paragraph(lines.join('\n'), styles.subtitle);
    this.y = height + 20;
  }

  private heading(title: string): void {
    this.y += 22;
    // Asks for far more than the heading needs, so that it doesn't stand alone at the foot of a
    // page. The first entry relies on this room.
    this.makeRoom(150);
    this.paragraph(title, styles.heading);
    this.rule(this.y + 2, colors.blue);
    this.y += 12;
  }

  /**
   * Needs at least one figure, since the width is divided by their number and the height comes
   * from the longest label.
   */
  private figures(figures: readonly Figure[]): void {
    const [gap, padding] = [8, 10];
    // Three figures get 507 / 3 - 8 = 161 points each, and 3 * 161 + 2 * 8 fills the 499 of the
    // text.
    const width = (page.textWidth + gap) / figures.length - gap;
    const labels = figures.map(({ label }) => this.type.lines(label, width - 2 * padding, styles.small));
    const labelLines = Math.max(...labels.map(({ length }) => length));
    // Reads `y` at the time of the call, so `y` must stay put until the last box is drawn.
    const lineTop = (line: number) => this.y + 40 + line * lineHeight(styles.small);
    // The first figure decides for the whole row whether there is space for a line with the
    // earlier value.
    const bottom = lineTop(labelLines + (figures[0]?.before ? 1 : 0)) + padding;
    figures.forEach(({ value, before }, index) => {
      const left = page.left + index * (width + gap);
      this.pdf.roundedRect(left, this.y, width, bottom - this.y, 6).fill(colors.tint);
      this.type.draw(value, left + padding, this.y + 9, styles.figure);
      labels[index]?.forEach((text, line) =>
        this.type.draw(text, left + padding, lineTop(line), styles.small),
      );
      if (before)
        this.type.draw(before, left + padding, lineTop(labelLines) + 2, {
          ...styles.small,
          color: colors.blue,
        });
    });
    this.y = bottom;
  }

  /**
   * Used for measuring in `entry` and for drawing in `row`, so both count the same lines. The 12
   * points keep the label off the text.
   */
  private columns([label, text]: Row) {
    const labels = this.type.lines(label, labelWidth - 12, styles.label);
    const texts = this.type.lines(text, page.textWidth - labelWidth, styles.body);
    return { labels, texts, count: Math.max(labels.length, texts.length) };
  }

  /** A long note runs on over the next pages. */
  private row(row: Row): void {
    const { labels, texts, count } = this.columns(row);
    for (let line = 0; line < count; line++) {
      // Room is made line by line, so a row can be longer than a page.
      this.makeRoom(lineHeight(styles.body));
      this.type.draw(labels[line] ?? '', page.left, this.y, styles.label);
      this.type.draw(texts[line] ?? '', page.left + labelWidth, this.y, styles.body);
      this.y += lineHeight(styles.body);
    }
    this.y += 2;
  }

  private entry({ isReflection, time, kind, level, rows }: EntryCard, isFirst: boolean): void {
    // The 32 is 12 for the rule above and 20 for the line with the time. Rows of one and three
    // lines add 16.5 and 45.5, which makes 94.
    const height = rows.reduce((sum, row) => sum + this.columns(row).count * lineHeight(styles.body) + 2, 32);
    // An entry stays in one piece, unless that would leave much of a page, or a heading, alone.
    this.makeRoom(isFirst ? 0 : Math.min(height, 220));
    // At the top of a new page the break itself separates the entries, so the rule is left out.
    if (!isFirst && this.y > page.top) {
      this.rule(this.y + 4);
      this.y += 12;
    }
    const badge = 42;
    this.type.draw(time, page.left, this.y, styles.strong);
    this.drawRight(kind, this.y, styles.label, level ? badge + 8 : 0);
    if (level) {
      const left = page.left + page.textWidth - badge;
      this.pdf.roundedRect(left, this.y - 1.5, badge, 16, 8).fill(isReflection ? colors.green : colors.blue);
      // Centers the level in its badge: a text 20 wide gets an inset of 11 on both sides.
      this.drawRight(level, this.y + 0.5, styles.level, (badge - this.type.width(level, styles.level)) / 2);
    }
    this.y += 20;
    rows.forEach((row) => this.row(row));
  }

  private footers({ title, range }: ReportContent): void {
    const { count } = this.pdf.bufferedPageRange();
    for (let index = 0; index < count; index++) {
      this.pdf.switchToPage(index);
      // Footers lie below `page.bottom`, where `makeRoom` lets no block reach.
      this.rule(page.bottom + 14);
      this.type.draw(`${title} · ${range}`, page.left, page.bottom + 20, styles.small);
      this.drawRight(`${index + 1} / ${count}`, page.bottom + 20, styles.small);
    }
  }
}
