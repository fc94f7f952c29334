/*
 * Renders the buttons to static HTML and matches the text against patterns, so it checks
 * attributes, classes and their order, but no presses. The rows of each table hold a name, the
 * props and the pattern.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { ActionInput, type ActionInputProps } from './ActionInput';
import { Button, type ButtonProps } from './Button';
import { Link, type RouterLinkProps } from './Link';
import { TransparentButton, type TransparentButtonProps } from './TransparentButton';

/**
 * The class shows whether a component keeps or replaces what the icon came with: Button has to
 * replace it.
 */
const icon = <i className="own" />;

// A pattern that starts with `^(?!` asks that something is missing from the whole markup. In the
// 'loading' row the space before `disabled=` matters: without it `aria-disabled=` would match as
// well.
test.each<[string, ButtonProps, RegExp]>([
  ['icon without a place', { icon }, /^(?!.*(with-icon|<i)).*$/],
  ['place without an icon', { iconPosition: 'left' }, /with-icon-left(?!.*<i)/],
  [
    'icon at the right',
    { icon, iconPosition: 'right', label: 'a' },
    /__label">a<\/span><i class="rck-btn__icon">/,
  ],
  ['children before the label', { label: 'a', children: 'b' }, />b</],
  ['disabled, whatever aria says', { disabled: true, 'aria-disabled': false }, /-disabled="true"/],
  ['loading', { loading: true }, /^(?!.* disabled=)/],
])('Button: %s', (_, props, markup) => {
  expect(renderToStaticMarkup(<Button {...props} />)).toMatch(markup);
});

// The last row has no `testId`, which is the case where the attribute from outside has to survive.
test.each<[string, TransparentButtonProps, RegExp]>([
  ['skipped by tab', { skipTab: true }, /tabindex="-1"/],
  ['skipped, but placed', { skipTab: true, tabIndex: 0 }, /tabindex="0"/],
  ['test id of the one around it', { 'data-testid': 'given' }, /data-testid="given"/],
])('TransparentButton: %s', (_, props, markup) => {
  expect(renderToStaticMarkup(<TransparentButton {...props} />)).toMatch(markup);
});

test('a router link leads inside the app, and nowhere while disabled', () => {
  const RouterLink = ({ to, children }: RouterLinkProps) => <a href={`/app${to}`}>{children}</a>;
  const render = (disabled: boolean) =>
    renderToStaticMarkup(<Link useAsLink={RouterLink} href="/x" disabled={disabled} />);
  expect(render(false)).toContain('href="/app/x"');
  expect(render(true)).not.toContain('href');
});

// In the first row the closing quote must follow `--error` directly, so no colour class can come
// after it. The icon rows look at the order of `<i` and the label. In the last one `icon` and
// `iconLeft` both want the left side, and `icon` has to give way.
test.each<[string, ActionInputProps, RegExp]>([
  ['error hides colours', { error: true, color: 'primary' }, /class="rck-action-input \S+--error"/],
  ['nothing to say', {}, /^(?!.*<label)/],
  [
    'placeholder',
    { placeholder: 'a', testId: 'x' },
    /__placeholder" data-testid="ActionInput__label__x">a/,
  ],
  ['icon at the right', { icon, iconPosition: 'right', text: 'a' }, /a<\/label>.*<i/],
  [
    'always left in a link',
    { icon, iconPosition: 'right', text: 'a', href: '#a' },
    /<i.*a<\/label/,
  ],
  ['one icon a side', { icon, iconLeft: <b /> }, /^(?!.*<i).*<b/],
])('ActionInput: %s', (_, props, markup) => {
  expect(renderToStaticMarkup(<ActionInput {...props} />)).toMatch(markup);
});
