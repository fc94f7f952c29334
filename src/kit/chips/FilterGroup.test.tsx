/*
 * Checks which combinations of props `FilterGroup` refuses and what it does with empty children.
 * Rendering to a string is enough for that, since the errors are thrown during rendering.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it } from 'vitest';
import { Filter } from './Filter';
import { FilterGroup } from './FilterGroup';

const ignore = () => undefined;

// Each message is a fragment, because `toThrow` with a string looks for it anywhere in the error's
// text.
it.each([
  ['must have children', () => <FilterGroup>{undefined}</FilterGroup>],
  [
    'children must be a Filter',
    () => (
      <FilterGroup active="a">
        <span />
      </FilterGroup>
    ),
  ],
  [
    'Must use `id`',
    () => (
      <FilterGroup active="a">
        <Filter text="A" />
      </FilterGroup>
    ),
  ],
  [
    'cannot use `active`',
    () => (
      <FilterGroup active="a">
        <Filter id="a" text="A" active={false} />
      </FilterGroup>
    ),
  ],
  [
    'cannot use `onClick`',
    () => (
      <FilterGroup onClick={ignore}>
        <Filter text="A" onClick={ignore} />
      </FilterGroup>
    ),
  ],
  [
    'cannot use `size`',
    () => (
      <FilterGroup size="large">
        <Filter text="A" size="regular" />
      </FilterGroup>
    ),
  ],
])('refuses misuse: %s', (message, render) => {
  // `render` merely creates the element; the component runs, and throws, inside
  // `renderToStaticMarkup`.
  expect(() => renderToStaticMarkup(render())).toThrow(message);
});

it('skips empty children and lets only the group say what is active', () => {
  const html = renderToStaticMarkup(
    <FilterGroup>
      {false}
      <Filter id="a" text="A" active />
    </FilterGroup>,
  );
  // The group has no `active`, so the comparison with "a" gives false and replaces the filter's
  // own true.
  expect(html).toContain('aria-pressed="false"');
});
