// Value classes of the lists: one class for each step a spacing or size takes.
import { writeFileSync } from 'node:fs';

const folder = new URL('../../src/kit/lists/', import.meta.url);
const write = (name, rules) =>
  writeFileSync(new URL(`${name}.generated.css`, folder), `${rules.join('\n')}\n`);

const range = (from, to, step) =>
  Array.from({ length: (to - from) / step + 1 }, (_, index) => from + index * step);
const toSpace = (value) => (value === 0 ? '0' : `var(--space-${value})`);

const rowSides = ['top', 'bottom', 'right', 'left'].map((side) => [
  `${side}-padding`,
  `padding-${side}`,
]);
const rowMargins = [
  ['top-margin', 'margin-top', ':not(:first-child)'],
  ['bottom-margin', 'margin-bottom', ':not(:last-child)'],
];
// The list stands in the selector twice over a row's own padding, whichever file loads last.
const rowRules = [...rowSides, ...rowMargins].flatMap(([word, property, rows = '*']) =>
  [0, 8, 16, 24].map(
    (value) =>
      `.rck-list.rck-list--item-${word}-spacing-${value} > ${rows} { ${property}: ${toSpace(value)}; }`,
  ),
);

const thumbnailRules = ['width', 'height'].flatMap((side) =>
  range(50, 400, 50).map(
    (value) =>
      `.rck-list-thumbnail__wrapper__thumb--min-${side}-${value} { min-${side}: ${value}px; }`,
  ),
);

const cloudRules = [...range(20, 80, 5), 100].map(
  (value) => `.rck-cloud-list--maxwidth-${value}pc > li { max-width: ${value}%; }`,
);

const gaps = [0, 4, 8, 12, 16, 24, 32];
const gapRules = gaps.map((value) => `.rck-list-v2--gap-${value} { gap: ${toSpace(value)}; }`);
const separatorRules = gaps.map(
  (value) => `.rck-content-separator--spacing-${value} { margin-block: ${toSpace(value)}; }`,
);

write('List', rowRules);
write('thumbnails/ListThumbnail', thumbnailRules);
write('CloudList', cloudRules);
write('ListV2', gapRules);
write('ContentSeparator', separatorRules);
