/*
 * Draws placeholder pictures on request: a coloured SVG tile with one letter, sized by the form in
 * the path and coloured by the file name.
 */
import { theme } from '~/kit/base/theme';
import { json, svg, type Call } from '../../http';
import { route, type Route } from '../../routes';

const { palette } = theme;
/**
 * The order matters: a name picks its colour by position, so moving an entry recolours the tiles.
 */
const COLORS = [
  palette.secondary,
  palette.primary,
  palette.decorationOrange,
  palette.decorationBlueDark,
  palette.booster,
  palette.decorationGreenDark,
];

const FORMS: Readonly<Record<string, { width: number; height: number; corner: number }>> = {
  app: { width: 96, height: 96, corner: 22 },
  category: { width: 96, height: 96, corner: 48 },
  screen: { width: 640, height: 400, corner: 0 },
  video: { width: 320, height: 180, corner: 0 },
};

/** A coloured tile with the first letter of what it stands for. */
function draw(call: Call): Response {
  // Only lower-case letters, digits and hyphens pass, so the letter can go into the SVG text
  // without escaping.
  const name = /^([a-z0-9-]+)\.svg$/.exec(call.params['file'] ?? '')?.[1];
  const formName = call.params['form'] ?? '';
  // Object.hasOwn keeps inherited names such as 'constructor' from counting as a form.
  const form = Object.hasOwn(FORMS, formName) ? FORMS[formName] : undefined;
  if (!name || !form) return json({ error: 'no such picture' }, 404);

  const { width, height, corner } = form;
  // The same name gets the same colour each time: for 'chess', 99 plus 5 is 104, and 104 modulo 6
  // is 2, the orange.
  const color = COLORS[(name.charCodeAt(0) + name.length) % COLORS.length];
  const size = height / 2;
  const letter = `<text x="50%" y="50%" dy=".36em" text-anchor="middle" font-family="sans-serif" font-weight="700" font-size="${size}" fill="${palette.white}">${name.charAt(0).toUpperCase()}</text>`;
  const tile = `<rect width="${width}" height="${height}" rx="${corner}" fill="${color}"/>`;
  return svg(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${tile}${letter}</svg>`,
  );
}

export const drawingRoutes: readonly Route[] = [route('GET static/img/drawn/:form/:file', draw)];
