import type { ReactElement } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { Layout } from '~/kit/layout/Layout';
import { StyledHeader } from './StyledHeader';
import { Text } from './Text';

test.each<[string, ReactElement, string]>([
  ['plain', <Text>a</Text>, '<div class="rck-text rck-text--type-body-1-regular">a</div>'],
  [
    'an older colour name',
    <Text variant="caption-2-italic" color="grey-300" id="x" />,
    '<span id="x" class="rck-text rck-text--type-caption-2-italic rck-text--color-neutral-300"></span>',
  ],
  [
    'a test id from above',
    <Text renderAs="p" parentTestId="Parent__x" testId="own" />,
    '<p class="rck-text rck-text--type-body-1-regular" data-testid="Parent__x"></p>',
  ],
  [
    'an element with its own properties',
    <Text noWrap testId="own" renderAs={<a href="#a" className="link" />}>
      a
    </Text>,
    '<a href="#a" class="rck-text rck-text--type-body-1-regular rck-text--no-wrap link" data-testid="Text__own">a</a>',
  ],
  [
    'a box of the kit',
    <Text renderAs={<Layout marginTop="8" testId="box" />}>a</Text>,
    '<div class="rck-layout rck-layout--margin-top-spacing-8 rck-text rck-text--type-body-1-regular" data-testid="Layout__box">a</div>',
  ],
  [
    'a header',
    <StyledHeader type="h3" testId="intro" />,
    '<h3 class="rck-text rck-text--type-title-1-semibold-responsive rck-styled-header" data-testid="StyledHeader__intro"></h3>',
  ],
])('%s', (_, element, markup) => {
  expect(renderToStaticMarkup(element)).toBe(markup);
});
