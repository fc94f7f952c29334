// Writes `src/app/startWatch.js` into the page, with its texts in every language: it has to speak
// when no file of the app has come.
import { readdirSync, readFileSync } from 'node:fs';

export const START_TEXTS = {
  failed: 'The page could not be loaded. Your rules keep running.',
  retry: 'Try again',
  tooOld: 'This browser is too old for the app. Update it or use another. Your rules keep running.',
};

const source = new URL('../src/', import.meta.url);
const read = (path) => readFileSync(new URL(path, source), 'utf8');

/** By the first two letters of a language. */
function readTexts() {
  const languages = readdirSync(new URL('config/locales/', source)).map((file) => {
    const table = JSON.parse(read(`config/locales/${file}`));
    const texts = Object.entries(START_TEXTS).map(([name, text]) => [name, table[text] ?? text]);
    return [file.slice(0, 2), Object.fromEntries(texts)];
  });
  return JSON.stringify(Object.fromEntries(languages)).replaceAll('<', '\\u003c');
}

/** A minifier would write syntax that old browsers can't read. */
function readScript() {
  const lines = read('app/startWatch.js').split('\n');
  return lines
    .map((line) => line.trim())
    .filter((line) => line && !/^\/[/*]/.test(line))
    .join('\n');
}

/** @returns {import('vite').Plugin} */
export function startWatch() {
  return {
    name: 'start-watch',
    transformIndexHtml: {
      order: 'pre',
      handler: (html) =>
        html.replace(
          '<!-- startWatch -->',
          () => `<script>(function(){${readScript()}\nwatchStart(${readTexts()})})()</script>`,
        ),
    },
  };
}
