// The colours of tokens.css as data, for charts and drawings that cannot read custom properties.
import { readFileSync, writeFileSync } from 'node:fs';

const base = new URL('../../src/kit/base/', import.meta.url);
const tokens = readFileSync(new URL('tokens.css', base), 'utf8');
const palettePart = tokens.slice(tokens.indexOf('/* 1 palette'), tokens.indexOf('/* 2 meaning'));

// "ground" and "shape" are only for cards, which take them from the stylesheet.
const isRoutineShade = (name) => name.startsWith('routine-') && !/-(ground|shape)$/.test(name);
const toCamelCase = (name) => name.replace(/-(\w)/g, (_, letter) => letter.toUpperCase());
const toSource = (name, colours) => `export const ${name} = {
${colours.map(([key, value]) => `  ${toCamelCase(key)}: '${value}',`).join('\n')}
} as const;
`;

const colours = [...palettePart.matchAll(/--([\w-]+):\s*([^;]+);/g)].map(([, name, value]) => [
  name,
  value,
]);
const palette = colours.filter(([name]) => !name.startsWith('routine-'));
const routines = colours
  .filter(([name]) => isRoutineShade(name))
  .map(([name, value]) => [name.replace('routine-', ''), value]);

writeFileSync(
  new URL('theme.generated.ts', base),
  [toSource('palette', palette), toSource('routinesPalette', routines)].join('\n'),
);
