/*
 * Answers the calls of the guide: articles with one account's marks on them, modules with its
 * progress, and the pictures for both. Texts come from fixed arrays, and two tables add what the
 * account has done, where a missing row means nothing done yet. The tables hold no reference to
 * the arrays, so a write first looks its id up there and is refused if it is unknown. Pictures are
 * painted at their first request and then kept in a map that all requests share.
 */
import type { Area, Call } from '../frame/area';
import { Refusal } from '../frame/Refusal';
import { type Article, articles, articleTexts, categories } from './articles';
import { type DrawingName, drawings } from './drawings';
import { modules } from './modules';
import { articlePage, modulePage } from './pages';
import { toPng } from './pictures';

type Id = number | string;

/** What one account has done with one article. */
interface Reading {
  /**
   * The flags are stored as 0 or 1, and are undefined when the account has no row for the article.
   */
  readonly bookmarked?: number;
  readonly completed?: number;
  /**
   * 0 is the verdict "not helpful", while null means that a row exists without a verdict, so a
   * test for truth would mix the two up.
   */
  readonly helpful?: number | null;
  readonly message?: string | null;
}

/**
 * Ids may come as text: '2' finds article 2. Text that is no number becomes NaN, which equals no
 * id, so the result is undefined.
 */
function find<Item extends { readonly id: number }>(items: readonly Item[], id: Id): Item | undefined {
  return items.find((item) => item.id === Number(id));
}

/**
 * For calls that have no empty answer to give: an unknown id ends the call with a refusal.
 */
function known<Item extends { readonly id: number }>(items: readonly Item[], id: Id): Item {
  const item = find(items, id);
  if (!item) throw new Refusal('invalidRequest');
  return item;
}

const pictureOf = ({ settings }: Call, name: DrawingName) => `${settings.address}/guide/pictures/${name}.png`;
/**
 * Keyed by the drawing's name. The strokes are constant, so an entry does not go stale while the
 * process runs.
 */
const pngs = new Map<string, ReturnType<typeof toPng>>();

function readingOf({ db, account }: Call, id: Id): Reading {
  return db.find('SELECT * FROM guide_readings WHERE account = ? AND article = ?', account, Number(id)) ?? {};
}

/**
 * Sets one column and leaves the others alone: a bookmark on article 2 followed by feedback on it
 * ends as one row with both. A placeholder cannot stand for a column name, so the name goes into
 * the SQL text itself. It must therefore stay one of the literal names used here and not come from
 * a call's input.
 */
function note({ db, account }: Call, id: Id, column: keyof Reading, value: number | string | null): void {
  const sql = `INSERT INTO guide_readings (account, article, ${column}) VALUES (?, ?, ?)
    ON CONFLICT DO UPDATE SET ${column} = excluded.${column}`;
  // The lookup runs before the statement, so an unknown article leaves no row, and the id is
  // stored as a number even if it came as text.
  db.run(sql, account, known(articles, id).id, value);
}

function toItem(call: Call, { id, category_id, title, description, drawing }: Article) {
  return {
    id,
    category_id,
    title: title[call.language],
    description: description[call.language],
    thumbnail: pictureOf(call, drawing),
    reading_info: articleTexts.readingInfo[call.language],
    bookmarked: Boolean(readingOf(call, id).bookmarked),
  };
}

function itemsWhere(call: Call, isWanted: (article: Article) => unknown) {
  return articles.filter(isWanted).map((article) => toItem(call, article));
}

function progressOf({ db, account }: Call, id: number) {
  const sql = 'SELECT progress, data FROM guide_progress WHERE account = ? AND module = ?';
  return db.find<{ progress: number; data: string }>(sql, account, id) ?? { progress: 0, data: null };
}

export const guide: Area = {
  tables: `
    CREATE TABLE IF NOT EXISTS guide_readings (
      account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
      article INTEGER NOT NULL,
      bookmarked INTEGER NOT NULL DEFAULT 0,
      completed INTEGER NOT NULL DEFAULT 0,
      helpful INTEGER,
      message TEXT,
      PRIMARY KEY (account, article));
    CREATE TABLE IF NOT EXISTS guide_progress (
      account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
      module INTEGER NOT NULL,
      progress REAL NOT NULL,
      data TEXT NOT NULL,
      PRIMARY KEY (account, module));`,

  handlers: {
    // The drawing's name is taken out of the answer, and the address of its picture goes in
    // instead.
    painGuideListContentCategoriesPost: (call) =>
      categories.map(({ drawing, ...category }) => ({ ...category, thumbnail: pictureOf(call, drawing) })),

    /** Those that were read to the end come last. */
    painGuideListRecommendedContentPost: (call) => [
      ...itemsWhere(call, ({ id }) => !readingOf(call, id).completed),
      ...itemsWhere(call, ({ id }) => readingOf(call, id).completed),
    ],

    // The order is that of the articles array, not the order in which the bookmarks were set.
    painGuideListBookmarkedContentPost: (call) =>
      itemsWhere(call, ({ id }) => readingOf(call, id).bookmarked),

    painGuideListContentByCategoryPost: (call, { category_id }) =>
      itemsWhere(call, (article) => article.category_id === Number(category_id)),

    // An unknown article gives an empty object here, while the body call refuses it. A related id
    // has to exist in the array, since a wrong one would refuse the whole call.
    painGuideGetContentPost(call, { content_id }) {
      const article = find(articles, content_id);
      if (!article) return {};
      const related_content = article.related.map((id) => toItem(call, known(articles, id)));
      return { content: { ...toItem(call, article), related_content } };
    },

    painGuideGetContentBodyPost: ({ language }, { content_id }) => ({
      body: articlePage(known(articles, content_id), language),
    }),

    painGuideGetContentFeedbackPost(call, { content_id }) {
      // The default replaces undefined only, so a missing row and a stored null both arrive as
      // null, and a stored 0 goes on as false.
      const { helpful = null, message } = readingOf(call, content_id);
      return helpful === null
        ? {}
        : { feedback: { helpful: Boolean(helpful), message: message ?? undefined } };
    },

    painGuideSendContentFeedbackPost(call, { content_id, helpful, message }) {
      // Both columns are written each time, so a part left out of the new feedback clears what was
      // stored for it.
      note(call, content_id, 'helpful', helpful === undefined ? null : Number(helpful));
      note(call, content_id, 'message', message ?? null);
    },

    painGuideAddContentToBookmarksPost: (call, ids) => ids.forEach((id) => note(call, id, 'bookmarked', 1)),

    painGuideRemoveContentFromBookmarksPost: (call, ids) =>
      ids.forEach((id) => note(call, id, 'bookmarked', 0)),

    painGuideSetContentInteractionStatusPost(call, { content_id, interaction_status }) {
      // Other statuses change nothing, so an article once completed does not go back to unread.
      if (interaction_status === 'completed') note(call, content_id, 'completed', 1);
    },

    programsListProgramsPost(call) {
      const ids = modules.map(({ id }) => id);
      return modules.map(({ id, title, drawing }, place) => {
        // Nearest first: for the third of the ids 1, 2, 3 this is [2, 1]. Its first item is thus
        // the module directly before, whose progress has to be 100 to open this one. The first
        // module has none and is open from the start.
        const earlier = ids.slice(0, place).reverse();
        return {
          program_id: id,
          title: title[call.language],
          image: pictureOf(call, drawing),
          progress: progressOf(call, id).progress,
          available: earlier[0] === undefined || progressOf(call, earlier[0]).progress >= 100,
          related_program_ids: earlier,
          next_program_ids: ids.slice(place + 1),
        };
      });
    },

    programsGetProgramBodyPost: ({ language }, { program_id }) => ({
      body: modulePage(known(modules, program_id), language),
    }),

    programsGetProgramProgressPost: (call, { program_id }) => ({ data: progressOf(call, program_id).data }),

    /** The percentage never falls, so that paging back locks no module again. */
    programsUpdateProgramProgressPost({ db, account }, { program_id, progress = 0, data }) {
      // In the update, a bare column name means the stored value and `excluded` the new one:
      // stored 100 and new 30 stay 100. The values are given without column names, so they must
      // follow the order of the columns in the table.
      const sql = `INSERT INTO guide_progress VALUES (?, ?, ?, ?)
        ON CONFLICT DO UPDATE SET progress = max(progress, excluded.progress), data = excluded.data`;
      db.run(sql, account, known(modules, program_id).id, progress, data);
    },
  },

  routes(routes) {
    // One route for each drawing, under the same address that pictureOf builds.
    for (const [name, strokes] of Object.entries(drawings)) {
      routes.get(`/guide/pictures/${name}.png`, () => {
        const png = pngs.get(name) ?? toPng(strokes);
        pngs.set(name, png);
        return new Response(png, {
          headers: { 'Content-Type': 'image/png', 'Cache-Control': 'max-age=3600' },
        });
      });
    }
  },
};
