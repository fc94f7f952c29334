import type { ReactElement } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { ActionInput } from './ActionInput';
import { Button } from './Button';
import { Link, type RouterLinkProps } from './Link';
import { TransparentButton } from './TransparentButton';

const icon = <i className="own" />;
const RouterLink = ({ to, children }: RouterLinkProps) => <a href={`/app${to}`}>{children}</a>;

test.each<[string, ReactElement, RegExp]>([
  ['icon without a place', <Button icon={icon} />, /^(?!.*(with-icon|<i)).*$/],
  ['place without an icon', <Button iconPosition="left" />, /with-icon-left(?!.*<i)/],
  [
    'icon at the right',
    <Button icon={icon} iconPosition="right" label="a" />,
    /__label">a<\/span><i class="rck-btn__icon">/,
  ],
  ['children before label', <Button label="a">b</Button>, />b</],
  ['disabled wins', <Button disabled aria-disabled={false} />, /disabled="".*aria-disabled="true"/],
  ['skipped by tab', <TransparentButton skipTab />, /tabindex="-1"/],
  ['skipped, but placed', <TransparentButton skipTab tabIndex={0} />, /tabindex="0"/],
  ['given test id', <TransparentButton data-testid="given" />, /data-testid="given"/],
  ['router link', <Link useAsLink={RouterLink} href="/x" />, /href="\/app\/x"/],
  [
    'disabled link',
    <Link useAsLink={RouterLink} href="/x" disabled />,
    /^(?!.*href).*aria-disabled/,
  ],
  [
    'error hides colours',
    <ActionInput error color="primary" backgroundColor="school" />,
    /class="rck-action-input rck-action-input--error"/,
  ],
  ['nothing to say', <ActionInput />, /^(?!.*<label)/],
  [
    'placeholder',
    <ActionInput placeholder="a" testId="x" />,
    /__placeholder" data-testid="ActionInput__label__x">a/,
  ],
  [
    'icon at the right',
    <ActionInput icon={icon} iconPosition="right" text="a" />,
    /a<\/label>.*<i/,
  ],
  [
    'a link has it at the left',
    <ActionInput icon={icon} iconPosition="right" text="a" href="#a" />,
    /<i.*<label/,
  ],
  ['one icon a side', <ActionInput icon={icon} iconLeft={<b />} />, /^(?!.*<i).*<b/],
])('%s', (_, element, markup) => {
  expect(renderToStaticMarkup(element)).toMatch(markup);
});
