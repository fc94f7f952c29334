// A file that needs one name of a long list would take the whole list along: bundlers keep objects
// whole. The production build writes the texts in place of the names.
import { readFile } from 'node:fs/promises';
import { dirname, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { transformWithOxc } from 'vite';

/** Modules of nothing but objects of texts. */
const LISTS = [
  'observers/names/buttons',
  'observers/names/events',
  'observers/names/options',
  'observers/names/pages',
  'kit/icons/iconType',
];
const SOURCES = fileURLToPath(new URL('../src/', import.meta.url));

const IMPORT = /import\s*\{([^}]*)\}\s*from\s*["']([^"']+)["']/g;

async function readList(name) {
  const file = `${SOURCES}${name}.ts`;
  const { code } = await transformWithOxc(await readFile(file, 'utf8'), file);
  return import(`data:text/javascript,${encodeURIComponent(code)}`);
}

function inlineMembers(code, local, texts) {
  if (typeof texts !== 'object') return code;
  return code.replace(new RegExp(`(?<![\\w$.])${local}\\.(\\w+)`, 'g'), (whole, member) =>
    member in texts ? JSON.stringify(texts[member]) : whole,
  );
}

/** @returns {import('vite').Plugin} */
export function inlineNames() {
  const lists = new Map();
  return {
    name: 'inline-names',
    apply: 'build',
    // After the types are gone: they use the same names.
    enforce: 'post',
    async buildStart() {
      for (const name of LISTS) lists.set(SOURCES + name, await readList(name));
    },
    transform(code, id) {
      if (!id.startsWith(SOURCES)) return null;
      let inlined = code;
      for (const [statement, specifiers, source] of code.matchAll(IMPORT)) {
        const file = source.startsWith('~/')
          ? SOURCES + source.slice(2)
          : resolve(dirname(id), source);
        const list = lists.get(file);
        if (!list) continue;

        // An import that is needed no more would still bring the list into the first script.
        const [before, after] = inlined.split(statement);
        const rest = specifiers.split(',').reduce((text, specifier) => {
          const [name, local = name] = specifier.trim().split(/\s+as\s+/);
          return name ? inlineMembers(text, local, list[name]) : text;
        }, after);
        const needed = specifiers.split(',').filter((specifier) => {
          const local = specifier
            .trim()
            .split(/\s+as\s+/)
            .at(-1);
          return local && new RegExp(`\\b${local}\\b`).test(rest);
        });
        const names = needed.length > 0 ? `import {${needed.join()}} from "${source}"` : '';
        inlined = before + names + rest;
      }
      return inlined === code ? null : { code: inlined, map: null };
    },
  };
}
