import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Page } from '@playwright/test';

const IMPORT = /@import '(\..+)';/g;

/** A file with what it imports, which always comes with it. */
function readStyles(file: string): string {
  return readFileSync(file, 'utf8').replace(IMPORT, (_, path: string) =>
    readStyles(join(dirname(file), path)),
  );
}

const styles = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.css'))
  .map((file) => readStyles(join('src', file)));

/**
 * One line for each element whose look changes when the style files come in another order. The build
 * puts them into files by which pages need them, so no rule may count on standing after another file's.
 */
export async function findOrderedStyles(page: Page): Promise<string[]> {
  return page.evaluate((texts) => {
    const sheets = texts.map((text) => {
      const sheet = new CSSStyleSheet();
      sheet.replaceSync(text);
      return sheet;
    });
    const still = new CSSStyleSheet();
    // Without boxes an element tells what its rules say, not what came of it in the layout.
    still.replaceSync('body { display: none } * { transition: none !important }');
    for (const sheet of document.styleSheets) sheet.disabled = true;

    const readNames = (rules: CSSRuleList): string[] =>
      [...rules].flatMap((rule) => {
        if (rule instanceof CSSStyleRule) return [...rule.style];
        return rule instanceof CSSGroupingRule ? readNames(rule.cssRules) : [];
      });
    // What no file sets can't change, and reading it takes most of the time.
    const names = [...new Set(sheets.flatMap(({ cssRules }) => readNames(cssRules)))];

    const elements = [...document.body.querySelectorAll('*')];
    const readAll = (order: CSSStyleSheet[]) => {
      // Chromium keeps the order of sheets that it already applies.
      document.adoptedStyleSheets = [];
      getComputedStyle(document.body).getPropertyValue('color');
      document.adoptedStyleSheets = [...order, still];
      return elements.map((element) => {
        const style = getComputedStyle(element);
        return names.map((name) => `${name}: ${style.getPropertyValue(name)}`);
      });
    };

    const forwards = readAll(sheets);
    const backwards = readAll(sheets.toReversed());
    const found = elements.flatMap((element, index) => {
      const changed = forwards[index]?.filter((line, at) => line !== backwards[index]?.[at]) ?? [];
      return changed.length ? `${element.outerHTML.slice(0, 160)} { ${changed.join('; ')} }` : [];
    });
    return [...new Set(found)];
  }, styles);
}
