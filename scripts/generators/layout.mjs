// Layout's value classes: one class for each value a property takes, and the type that allows it.
import { writeFileSync } from 'node:fs';

const spacings = '0 4 8 12 16 24 32 40 48 56 72 80 88 96 104 112 160 200'.split(' ');
const sizes = [
  ...'0 24 32 40 48 56 72 80 104 120 160 200 240 280 296 320 360 400 440 480 520 584 800 1000'.split(
    ' ',
  ),
  ...'25% 50% 75% 100% 25vh 50vh 75vh 100vh 25vw 50vw 75vw 100vw auto'.split(' '),
];
const lineHeights = '1 1.1 1.2 1.3 1.4 1.5 1.6 1.7 1.8 1.9 2'.split(' ');
const digits = '0 1 2 3 4 5 6 7 8 9'.split(' ');

/**
 * Each entry is used twice: its values become classes in the flex rules, and its key becomes the
 * name of a type. A value added here reaches both.
 */
const flexValues = {
  MainAxis: {
    property: 'flex-direction',
    prefix: 'rck-flex-layout--main-axis-',
    values: 'row column row-reverse column-reverse',
  },
  FlexWrap: {
    property: 'flex-wrap',
    prefix: 'rck-flex-layout--wrap-',
    values: 'nowrap wrap wrap-reverse',
  },
  MainAxisAlignment: {
    property: 'justify-content',
    prefix: 'rck-flex-layout--main-axis-alignment-',
    values:
      'flex-start flex-end start end left right center space-between space-around space-evenly',
  },
  CrossAxisAlignment: {
    property: 'align-items',
    prefix: 'rck-flex-layout--cross-axis-alignment-',
    values: 'flex-start flex-end start end self-start self-end center baseline stretch',
  },
  CrossAxisLineSpacing: {
    property: 'align-content',
    prefix: 'rck-flex-layout--cross-axis-line-spacing-',
    values:
      'flex-start flex-end start end center normal space-between space-around space-evenly stretch',
  },
  FlexBasis: {
    property: 'flex-basis',
    prefix: 'rck-flex-layout-item--flex-basis-',
    values: '0 25% 50% 75% 100% auto fit-content max-content min-content',
  },
  AlignSelf: {
    property: 'align-self',
    prefix: 'rck-flex-layout-item--flex-alignself-',
    values: 'flex-start flex-end end self-start self-end center baseline stretch',
  },
};

/**
 * A bare % or . would break the selector, so "25%" becomes "25pc" and "1.1" becomes "1-1". Only
 * the first of each is replaced, which is enough while no value has two. Whoever puts a class name
 * together must change the value in the same way.
 */
const toClassValue = (value) => value.replace('%', 'pc').replace('.', '-');
/**
 * "16" becomes var(--space-16), so each spacing but 0 needs a variable of that name in the styles.
 */
const toSpace = (value) => (value === '0' ? '0' : `var(--space-${value})`);
/**
 * Only whole numbers above 0 get a unit: "24" becomes 24px, while "0", "50%" and "auto" stay as
 * they are.
 */
const toSize = (value) => (/^[1-9]\d*$/.test(value) ? `${value}px` : value);

/**
 * The class name and the declaration are made from the same value, each in its own form: line
 * height "1.1" gives ".rck-layout--line-height-1-1 { line-height: 1.1; }". Without toCss the value
 * is written unchanged.
 */
const toRules = (property, prefix, values, toCss = (value) => value) =>
  values.map((value) => `.${prefix}${toClassValue(value)} { ${property}: ${toCss(value)}; }`);

/**
 * The type lists the values as they are written above, "25%" and not "25pc".
 */
const toType = (name, values) =>
  `export type ${name} =\n${values.map((value) => `  | '${value}'`).join('\n')};\n`;

const SIDES = ['left', 'right', 'top', 'bottom'];
const BOXES = ['margin', 'padding'];
const SIZED = ['min-height', 'max-height', 'min-width', 'max-width', 'height', 'width'];

// Whole-box spacing stands before the sides, so that a side can differ from the rest.
const spacingProperties = [
  ...BOXES,
  ...BOXES.flatMap((box) => SIDES.map((side) => `${box}-${side}`)),
];
/**
 * These rules are equally specific, so the later one wins. Each property's rules are finished
 * before the next begins, which keeps every margin and padding rule ahead of those for single
 * sides.
 */
const layoutRules = [
  ...spacingProperties.flatMap((property) =>
    toRules(property, `rck-layout--${property}-spacing-`, spacings, toSpace),
  ),
  ...SIZED.flatMap((property) => toRules(property, `rck-layout--${property}-`, sizes, toSize)),
  ...toRules('line-height', 'rck-layout--line-height-', lineHeights),
];

const flexRules = [
  ...Object.values(flexValues).flatMap(({ property, prefix, values }) =>
    toRules(property, prefix, values.split(' ')),
  ),
  ...['order', 'flex-grow', 'flex-shrink'].flatMap((property) =>
    toRules(property, `rck-flex-layout-item--${property}-`, digits),
  ),
  ...toRules('gap', 'rck-flex-layout-item--gap-', spacings, toSpace),
];

const types = [
  toType('SpacingText', spacings),
  // A number 0 would add no class, so only the text "0" is allowed.
  `export type SpacingStep =\n  | SpacingText\n${spacings
    .filter((value) => value !== '0')
    .map((value) => `  | ${value}`)
    .join('\n')};\n`,
  toType('LayoutSize', sizes),
  toType('LineHeight', lineHeights),
  toType('FlexNumber', digits),
  ...Object.entries(flexValues).map(([name, { values }]) => toType(name, values.split(' '))),
];

const folder = new URL('../../src/kit/layout/', import.meta.url);
/**
 * Replaces the whole file. The types end in a line break of their own, so joining them leaves an
 * empty line between two.
 */
const write = (name, parts) => writeFileSync(new URL(name, folder), `${parts.join('\n')}\n`);
write('layoutValues.generated.css', layoutRules);
write('flexValues.generated.css', flexRules);
write('layoutValues.generated.ts', types);
