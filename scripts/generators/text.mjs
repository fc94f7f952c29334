// The text's value classes: the type scale, spacing above and below, the sizes of inline drawings.
import { readFileSync, writeFileSync } from 'node:fs';

const kit = new URL('../../src/kit/', import.meta.url);
const tokens = readFileSync(new URL('base/tokens.css', kit), 'utf8');
const rootRule = tokens.slice(0, tokens.indexOf('@media'));

const variants = [...rootRule.matchAll(/--type-([\w-]+):/g)].map(([, variant]) => variant);
const spacings = [...rootRule.matchAll(/--space-(\d+):/g)].map(([, step]) => step);
const fontSizes = '10 12 14 16 18 20 24 30 36 48'.split(' ');
const drawingSizes = [
  ...'16 24 32 40 48 56 64 72 80 88 96 104 112 120 128'.split(' '),
  ...'136 144 152 160 176 184 192 200 240 280'.split(' '),
];

const textRules = [
  // The variants weigh nothing, so that any class may say otherwise.
  ...variants.map(
    (variant) => `:where(.rck-text--type-${variant}) { font: var(--type-${variant}); }`,
  ),
  ...['top', 'bottom'].flatMap((side) => [
    `.rck-text--margin-${side}-0 { margin-${side}: 0; }`,
    ...spacings.map(
      (step) => `.rck-text--margin-${side}-${step} { margin-${side}: var(--space-${step}); }`,
    ),
  ]),
];

const freeTextRules = fontSizes.map(
  (size) => `.rck-free-text--font-size-${size}px { font-size: ${Number(size) / 16}rem; }`,
);

const drawingRules = ['height', 'width'].flatMap((side) =>
  drawingSizes.map((size) => {
    const pixels = size === '152' ? '156' : size;
    return `.rck-svg--size-${side}-${size} svg { ${side}: ${pixels}px; }`;
  }),
);

const toType = (name, values) =>
  `export type ${name} =\n${values.map((value) => `  | '${value}'`).join('\n')};\n`;

const write = (name, parts) => writeFileSync(new URL(`text/${name}`, kit), `${parts.join('\n')}\n`);
write('textValues.generated.css', textRules);
write('freeTextValues.generated.css', freeTextRules);
write('svgValues.generated.css', drawingRules);
write('textValues.generated.ts', [
  toType(
    'FreeFontSize',
    fontSizes.map((size) => `${size}px`),
  ),
  toType('DrawingSize', drawingSizes),
]);
