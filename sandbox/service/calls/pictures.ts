/*
 * Sends avatars and a map pin as SVG, also where the address ends in .png. An avatar's name is
 * taken from the path, checked, and read from the assets folder. If the path names a form as well,
 * the drawing is wrapped by the matching function in FORMS before it is sent.
 */
import { readFileSync } from 'node:fs';
import { json, type Call } from '../http';
import { route, type Route } from '../routes';

const AVATARS = new URL('../assets/avatars/', import.meta.url);

const PIN = 'M48 94c-8-9-34-28-34-52a34 34 0 0 1 68 0c0 24-26 43-34 52z';
const PLACE_PIN = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><path d="${PIN}" fill="#6161ff"/><circle cx="48" cy="42" r="13" fill="#fff"/></svg>`;

/** The picture as it stands on a map. */
function putOnPin(picture: string): string {
  // A text pattern replaces the first match only, so just the outermost svg tag gets a place and a
  // size. The box is centred on the pin's circle: 19 + 58 / 2 = 48 and 13 + 58 / 2 = 42.
  const inner = picture.replace('<svg ', '<svg x="19" y="13" width="58" height="58" ');
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><path d="${PIN}" fill="#fff" stroke="#cfcfff"/><clipPath id="round"><circle cx="48" cy="42" r="29"/></clipPath><g clip-path="url(#round)">${inner}</g></svg>`;
}

/** The picture as the family's map shows it: pale where the child was seen long ago. */
function putInRing(picture: string, opacity: number): string {
  // The box of 84 from 6 to 90 matches the clipping circle of radius 42 around 48.
  const inner = picture.replace('<svg ', '<svg x="6" y="6" width="84" height="84" ');
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><circle cx="48" cy="48" r="47" fill="#fff" stroke="#cfcfff"/><clipPath id="round"><circle cx="48" cy="48" r="42"/></clipPath><g clip-path="url(#round)" opacity="${opacity}">${inner}</g></svg>`;
}

const FORMS: Readonly<Partial<Record<string, (picture: string) => string>>> = {
  markers: putOnPin,
  enabled: (picture) => putInRing(picture, 1),
  disabled: (picture) => putInRing(picture, 0.4),
};

function sendDrawing(drawing: string): Response {
  return new Response(drawing, {
    headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' },
  });
}

function sendPicture(call: Call): Response {
  const name = (call.params['file'] ?? '').replace(/\.(svg|png)$/, '');
  // Only small letters and hyphens pass, so the name can hold neither a dot nor a slash and stays
  // within the avatars folder.
  if (!/^[a-z-]+$/.test(name)) return json({ error: 'no such picture' }, 404);
  try {
    const picture = readFileSync(new URL(`${name}.svg`, AVATARS), 'utf8');
    // The shorter route has no form; nothing is found for it, and the picture goes out as it was
    // read.
    const draw = FORMS[call.params['form'] ?? ''];
    return sendDrawing(draw ? draw(picture) : picture);
  } catch {
    // A name without a file makes readFileSync throw, and gets the same answer as a malformed
    // name.
    return json({ error: 'no such picture' }, 404);
  }
}

export const pictureRoutes: readonly Route[] = [
  route('GET static/img/icons/map-pin.png', () => sendDrawing(PLACE_PIN)),
  route('GET static/img/avatars/v1/:file', sendPicture),
  route('GET static/img/avatars/v1/:form/:file', sendPicture),
];
