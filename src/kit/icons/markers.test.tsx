/*
 * Renders avatars and number badges to static markup and compares the text that is left without
 * the tags. An avatar with a picture shows no text, and a badge adds its plus only above the
 * maximum, so 99 of 99 stays "99".
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it } from 'vitest';
import { Avatar } from './Avatar';
import { CircleBadge } from './CircleBadge';

const textOf = (html: string) => html.replace(/<[^>]*>/g, '');

it.each([
  ['M', () => <Avatar>Mila</Avatar>],
  ['7', () => <Avatar>{7}</Avatar>],
  ['🦊', () => <Avatar>🦊 Fox</Avatar>],
  ['', () => <Avatar src="/mila.png">Mila</Avatar>],
  ['99+', () => <CircleBadge variant="number" value={120} max={99} />],
  ['99', () => <CircleBadge variant="number" value={99} max={99} />],
  ['120', () => <CircleBadge variant="number" value={120} />],
  ['0', () => <CircleBadge variant="number" value={0} max={0} />],
])('shows "%s"', (text, render) => {
  expect(textOf(renderToStaticMarkup(render()))).toBe(text);
});
