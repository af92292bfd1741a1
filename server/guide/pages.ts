/*
 * Builds the pages for articles and modules as complete HTML strings, with style, drawing and
 * script inside. Values put into an `html` template are escaped, and `raw` exempts the parts that
 * are markup, style or script already. An article's page is static. A module's page starts with
 * all its sections hidden until the app calls `loadData` with the stored record; from then on the
 * page keeps that record and posts it back as it changes.
 */
import { html, raw } from 'hono/html';
import type { ServerLanguage } from '../frame/languages';
import { type Article, articles, articleTexts } from './articles';
import { drawings } from './drawings';
import { type Module, modules, moduleTexts } from './modules';
import { toSvg } from './pictures';

type Html = ReturnType<typeof html>;

/**
 * A promise among the values would make `html` return a promise, which String would turn into a
 * useless text, so the body has to be built from ready values. The page's own style comes after
 * the shared rules and so wins where both set the same property.
 */
function pageOf(language: ServerLanguage, style: string, body: Html): string {
  return String(
    html`<!doctype html>
      <html lang="${language}">
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <style>
          body { display: flow-root; margin: 16px; font: 17px/1.5 Roboto, system-ui, sans-serif; }
          :lang(ko) { word-break: keep-all; }
          h1 { margin: 12px 0; font-size: 24px; line-height: 1.25; }
          h2 { font-size: 18px; }
          svg { display: block; width: 100%; }
          ${raw(style)}
        </style>
        <body>
          ${body}
        </body>
      </html>`,
  );
}

/** The app gives the classes their colours. */
export function articlePage(article: Article, language: ServerLanguage): string {
  // Only the first related article is linked. With an empty list the id sought is undefined,
  // nothing is found, and the template prints nothing for the undefined link.
  const linked = articles.find(({ id }) => id === article.related[0]);
  const link =
    linked &&
    html`<h2 class="__painguide_subtitle">${articleTexts.readOn[language]}</h2>
      <p><a href="guide/content/${linked.id}/${linked.category_id}">${linked.title[language]}</a></p>`;
  const body = html`${raw(toSvg(drawings[article.drawing], '__painguide_icon'))}
    <h1 class="__painguide_title">${article.title[language]}</h1>
    <p class="__painguide_text_secondary">${articleTexts.sample[language]}</p>
    <p class="__painguide_paragraph">${article.text[language]}</p>
    ${link}`;
  return pageOf(language, '', body);
}

/**
 * The dark look changes three variables and the browser's own scheme, so other rules should take
 * their colours from the variables. It depends on an attribute of the root element that this page
 * does not set itself. `pre-wrap` keeps the line breaks that were typed into an answer.
 */
const moduleStyle = `
  :root { --text: #000; --accent: #137cc3; --page: #fff; color: var(--text); background: var(--page); }
  :root[color-scheme='dark'] { color-scheme: dark; --text: #f1f5f9; --accent: #35b2f8; --page: #27272a; }
  body { max-width: 560px; margin: 0 auto; padding: 16px; overflow-wrap: anywhere; }
  svg { height: 120px; }
  dt { font-weight: bold; }
  dd { margin: 0 0 12px; white-space: pre-wrap; }
  textarea, button { box-sizing: border-box; padding: 10px; border: 1px solid var(--accent); border-radius: 4px; font: inherit; }
  textarea { width: 100%; margin-top: 8px; color: inherit; background: none; }
  nav { display: flex; gap: 12px; margin-top: 16px; }
  button { flex: 1; min-height: 48px; color: var(--accent); background: none; }
  button.main { color: var(--page); background: var(--accent); }`;

/** Shows one section at a time, and posts the whole record at every turn of the page and after typing. */
const moduleScript = `
  const all = (selector) => [...document.querySelectorAll(selector)];
  const post = (message) => window.ReactNativeWebView.postMessage(JSON.stringify(message));
  const [sections, [field]] = [all('section'), all('textarea')];
  let record, shown, typing;

  function show(page) {
    shown = page;
    sections.forEach((section, index) => (section.hidden = index !== page));
    all('dd').forEach((answer) => (answer.textContent = record.data[answer.dataset.key] || '–'));
  }
  function save() {
    clearTimeout(typing);
    record.currentPageNo = shown;
    record.progress = Math.max(record.progress, Math.round((100 * shown) / (sections.length - 1)));
    post({ action: 'PROGRESS_UPDATE', payload: record });
  }
  window.loadData = (stored) => {
    record = { currentPageNo: 0, progress: 0, data: {}, ...stored };
    field.value = record.data[field.name] || '';
    show(record.currentPageNo);
    post({ action: 'SHOW_INTRODUCTION' });
  };
  field.oninput = () => {
    record.data[field.name] = field.value;
    clearTimeout(typing);
    typing = setTimeout(save, 400);
  };
  all('[data-turn]').forEach((button) => (button.onclick = () => {
    show(shown + Number(button.dataset.turn));
    save();
  }));
  all('[data-action]').forEach((button) => (button.onclick = () => post({ action: button.dataset.action })));`;

/**
 * The script counts progress by section: with four of them, the pages 0 to 3 give 0, 33, 67 and
 * 100. Reaching the last section is therefore what completes a module and opens the next, and a
 * section added or removed shifts the steps between.
 */
export function modulePage(module: Module, language: ServerLanguage): string {
  // Compares by identity, so the module has to be an object out of `modules`. A copy would give -1
  // and a page without answers.
  const place = modules.indexOf(module);
  const text = (name: keyof typeof moduleTexts) => moduleTexts[name][language];
  // The script adds this number to the page shown and checks no bounds. The first section
  // therefore has no back button and the last no next button.
  const back = html`<button data-turn="-1">${text('back')}</button>`;
  const next = html`<button class="main" data-turn="1">${text('next')}</button>`;
  // Buttons with an action only post its name; changing to another module is left to the app.
  const previousModule = html`<button data-action="PREV_MODULE">${text('previousModule')}</button>`;
  const nextModule = html`<button class="main" data-action="NEXT_MODULE">${text('nextModule')}</button>`;
  // Goes up to and including this module: the second one lists `answer1` and `answer2`. The script
  // fills each answer in by its key, with a dash if the record has none.
  const answers = modules.slice(0, place + 1).map(
    ({ id, question }) =>
      html`<dt>${question[language]}</dt>
        <dd data-key="answer${id}"></dd>`,
  );

  // A condition that is false prints nothing, so the first module gets no button to a previous one
  // and the last none to a next. The script stands at the end because it looks up sections, field
  // and buttons as soon as it runs.
  const body = html`${raw(toSvg(drawings[module.drawing], 'drawing'))}
    <h1>${module.title[language]}</h1>
    <section hidden>
      <p>${articleTexts.sample[language]}</p>
      <p>${text('welcome')}</p>
      <nav>${place > 0 && previousModule}${next}</nav>
    </section>
    <section hidden>
      <label>${module.question[language]}<textarea name="answer${module.id}" rows="3"></textarea></label>
      <nav>${back}${next}</nav>
    </section>
    <section hidden>
      <h2>${text('answers')}</h2>
      <dl>${answers}</dl>
      <nav>${back}${next}</nav>
    </section>
    <section hidden>
      <p>${text('done')}</p>
      <nav>${back}${place < modules.length - 1 && nextModule}</nav>
    </section>
    ${raw(`<script>${moduleScript}</script>`)}`;
  return pageOf(language, moduleStyle, body);
}
