/*
 * Pins the exact markup of `Text` and `StyledHeader` by rendering them to a string, which needs no
 * DOM. The cases cover the default look, older color names, and who wins when test ids or classes
 * come from several places.
 */
import type { ReactElement } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { Layout } from '~/kit/layout/Layout';
import { StyledHeader } from './StyledHeader';
import { Text } from './Text';

/**
 * Each key is the title of its test. The plain case also fixes that a text without a test id gets
 * no `data-testid` attribute.
 */
const cases: Record<string, { element: ReactElement; markup: string }> = {
  plain: {
    element: <Text>a</Text>,
    markup: '<div class="rck-text rck-text--type-body-1-regular">a</div>',
  },
  'older colour name': {
    element: <Text variant="caption-2-italic" color="grey-300" id="x" />,
    markup:
      '<span id="x" class="rck-text rck-text--type-caption-2-italic rck-text--color-neutral-300"></span>',
  },
  'test id from above': {
    element: <Text renderAs="p" parentTestId="Parent__x" testId="own" />,
    markup: '<p class="rck-text rck-text--type-body-1-regular" data-testid="Parent__x"></p>',
  },
  'element with its own properties': {
    element: (
      <Text noWrap testId="own" renderAs={<p title="News" className="news" />}>
        a
      </Text>
    ),
    markup:
      '<p title="News" class="rck-text rck-text--type-body-1-regular rck-text--no-wrap news" data-testid="Text__own">a</p>',
  },
  'box of the kit': {
    element: <Text renderAs={<Layout marginTop="8" testId="box" />}>a</Text>,
    markup:
      '<div class="rck-layout rck-layout--margin-top-spacing-8 rck-text rck-text--type-body-1-regular" data-testid="Layout__box">a</div>',
  },
  header: {
    element: <StyledHeader type="h3" testId="intro" />,
    markup:
      '<h3 class="rck-text rck-text--type-title-1-semibold-responsive rck-styled-header" data-testid="StyledHeader__intro"></h3>',
  },
};

// The whole string is compared, so even a new order of classes or attributes fails, though a
// browser would treat both alike.
test.each(Object.entries(cases))('%s', (_, { element, markup }) => {
  expect(renderToStaticMarkup(element)).toBe(markup);
});
