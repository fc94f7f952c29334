// Draws the icon font and its classes from the table in ../icons/glyphs.mjs.
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import svg2ttf from 'svg2ttf';
import { compress } from 'wawoff2';
import { GLYPHS } from '../icons/glyphs.mjs';
import { outlineOf } from '../icons/outlines.mjs';

const CREDITS = 'Phosphor Icons (MIT), logos of Font Awesome Free (CC BY 4.0)';
const EM = 1024;
/**
 * The start of Unicode's private use area, where no code stands for a real character.
 */
const FIRST_CODE = 0xe000;
const target = new URL('../../src/kit/icons/', import.meta.url);
const require = createRequire(import.meta.url);

/**
 * Takes the first source that is given: phosphor, then brand, then a drawing of our own. Regular
 * files carry no weight in their names: "regular/house" reads house.svg, "fill/house" reads
 * house-fill.svg.
 */
function outline({ phosphor, brand, drawing }) {
  if (phosphor) {
    const [weight, name] = phosphor.split('/');
    const file = weight === 'regular' ? name : `${name}-${weight}`;
    const svg = require.resolve(`@phosphor-icons/core/assets/${weight}/${file}.svg`);
    return outlineOf(readFileSync(svg, 'utf8'), { em: EM, simple: true });
  }
  if (brand) {
    const svg = require.resolve(`@fortawesome/fontawesome-free/svgs/brands/${brand}.svg`);
    return outlineOf(readFileSync(svg, 'utf8'), { em: EM, simple: true, reach: 0.86 });
  }
  const svg = new URL(`../icons/drawings/${drawing}.svg`, import.meta.url);
  return outlineOf(readFileSync(svg, 'utf8'), { em: EM, simple: false });
}

/**
 * Keyed by the outline itself, so that icons with the same shape share one glyph. Codes follow the
 * order of first use: e000, then e001. A change to the table can shift them, so the font and the
 * classes must be written together.
 */
const codes = new Map();
function codeOf(source) {
  const data = outline(source);
  if (!codes.has(data)) codes.set(data, FIRST_CODE + codes.size);
  return codes.get(data).toString(16);
}

const rules = Object.entries(GLYPHS).map(([name, { regular, solid }]) => {
  const [outlined, filled] = [codeOf(regular), codeOf(solid)];
  // Left out when both shapes have the same code, which keeps the rule short.
  const ownSolid = filled === outlined ? '' : `;--glyph-solid:'\\${filled}'`;
  return `.fa-${name}{--glyph:'\\${outlined}'${ownSolid}}`;
});

/**
 * Has to come after the rules, as making them is what fills the map.
 */
const glyphs = [...codes].map(
  ([data, code]) => `<glyph glyph-name="g${code}" unicode="&#${code};" d="${data}"/>`,
);
const svgFont = `<svg xmlns="http://www.w3.org/2000/svg"><defs>
<font id="icons" horiz-adv-x="${EM}">
<font-face font-family="icons" units-per-em="${EM}" ascent="${EM}" descent="0"/>
<missing-glyph/>${glyphs.join('')}</font></defs></svg>`;

/**
 * A fixed time in the font, so that the same icons don't give a different file on each run.
 */
const ttf = svg2ttf(svgFont, {
  ts: 0,
  version: '1.0',
  copyright: CREDITS,
  description: '',
  url: '',
});
writeFileSync(new URL('icons.generated.woff2', target), await compress(ttf.buffer));
writeFileSync(new URL('icons.generated.css', target), `/*! ${CREDITS} */\n${rules.join('\n')}\n`);
