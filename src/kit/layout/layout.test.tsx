/*
 * Renders the layout boxes to static markup and checks the attributes that come out. Class lists
 * are compared as whole strings, so both their content and their order are fixed here. The grid
 * cases look at the inline custom properties instead.
 */
import type { ReactElement } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { describe, expect, test } from 'vitest';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { FlexLayout, type FlexLayoutProps } from './FlexLayout';
import { FreePosition } from './FreePosition';
import { Grid } from './grid/Grid';
import { Layout, type LayoutProps } from './Layout';
import { Surface, type SurfaceProps } from './Surface';

/**
 * Returns the first match in the markup, which is the outermost element that has the attribute, or
 * undefined when none has it. The leading space keeps a search for one name from matching the tail
 * of a longer one, such as id within data-testid.
 */
const attribute = (element: ReactElement, name: string) =>
  new RegExp(` ${name}="([^"]*)"`).exec(renderToStaticMarkup(element))?.[1];

// An empty FlexLayout gets no item classes, while gap and flexGrow bring in the item base classes.
// marginX spreads into a left and a right class.
test.each<[FlexLayoutProps, string]>([
  [{}, 'rck-layout rck-flex-layout rck-flex-layout--flex'],
  [
    { mainaxis: 'column', gap: '8', flexGrow: '1', marginX: '16', width: '100%' },
    [
      'rck-layout rck-flex-layout rck-flex-layout--main-axis-column rck-layout--width-100pc',
      'rck-layout--margin-left-spacing-16 rck-layout--margin-right-spacing-16',
      'rck-layout-item rck-flex-layout-item',
      'rck-flex-layout-item--flex-grow-1 rck-flex-layout-item--gap-8 rck-flex-layout--flex',
    ].join(' '),
  ],
])('FlexLayout with %j', (props, classNames) => {
  expect(attribute(<FlexLayout {...props} />, 'class')).toBe(classNames);
});

// Margin '0' is a non-empty string and so keeps its class, whereas position inherit adds none.
test.each<[LayoutProps, string]>([
  [
    { position: 'inherit', lineHeight: '1.5', margin: '0', centerX: true, className: 'own' },
    'rck-layout rck-layout--margin-spacing-0 rck-layout--line-height-1-5 rck-layout--center-x own',
  ],
  [
    { position: 'fixed', centerX: true },
    'rck-layout rck-layout--position-fixed rck-layout--center-x-absolute',
  ],
])('Layout with %j', (props, classNames) => {
  expect(attribute(<Layout {...props} />, 'class')).toBe(classNames);
});

// Numeric zeros and transparent strip a Surface down to its base class.
test.each<[SurfaceProps, string]>([
  [{}, 'rck-surface rck-surface--radius-200 rck-surface--background-white'],
  [{ radius: 0, shadow: 0, backgroundColor: 'transparent' }, 'rck-surface'],
])('Surface with %j', (props, classNames) => {
  expect(attribute(<Surface {...props} />, 'class')).toBe(classNames);
});

// A testId of its own beats a data-testid passed in from outside, and with neither the attribute
// is missing altogether.
test('a test id is built from the name of the box, or handed on', () => {
  expect(attribute(<FlexLayout testId="x" data-testid="given" />, 'data-testid')).toBe(
    'FlexLayout__x',
  );
  expect(attribute(<FlexLayout data-testid="given" />, 'data-testid')).toBe('given');
  expect(attribute(<Layout />, 'data-testid')).toBeUndefined();
});

// An x of 0 moves nothing, so only the y variable is expected.
test('an item of a free position sets only the offsets that move it', () => {
  expect(attribute(<FreePosition.Item position="center" offset={{ x: 0, y: -3 }} />, 'style')).toBe(
    '--rck-free-position-offset-y:-3px',
  );
});

// A missing half of the gap is filled with 0, and a lone y alignment sets only the column
// variable.
describe('Grid', () => {
  test.each([
    [{ columnGap: 8 }, '--grid-gap:0 8px'],
    [{ rowGap: 4 }, '--grid-gap:4px 0'],
    [{ gap: '12', rowGap: 4 }, '--grid-gap:12px'],
    [{ alignItems: { y: 'center' } }, '--grid-align-items-column:center'],
  ] as const)('%j sets %s', (props, style) => {
    expect(attribute(<Grid {...props} />, 'style')).toBe(style);
  });

  // Covers both ways of putting a component in the grid's place: drawn by a function and named
  // directly. Either way the grid's style has to reach the button.
  test('a button that stands in its place is laid out like the grid', () => {
    const drawn = <Grid columns={2} renderAs={(props) => <TransparentButton {...props} />} />;
    const named = <Grid columns={2} renderAs={TransparentButton} />;
    for (const element of [drawn, named]) {
      expect(renderToStaticMarkup(element)).toMatch(/^<button/);
      expect(attribute(element, 'style')).toBe('--grid-columns:repeat(2, 1fr)');
    }
  });

  // The full markup is compared, so an extra attribute on the plain tag would fail the test.
  test('a function that draws a plain element is given nothing strange', () => {
    const element = <Grid columns={2} renderAs={(props) => <p {...props} />} />;
    expect(renderToStaticMarkup(element)).toBe(
      '<p class="rck-grid" style="--grid-columns:repeat(2, 1fr)"></p>',
    );
  });
});
