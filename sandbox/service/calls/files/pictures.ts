/*
 * Sends the avatars stored as SVG files, plain or set into a frame, and a fixed pin for places.
 * The optional form in the path picks the function that wraps the picture in a larger SVG.
 */
import { readFileSync } from 'node:fs';
import { json, svg, type Call } from '../../http';
import { route, type Route } from '../../routes';

/**
 * Resolved from this module, so the folder the process was started in doesn't matter.
 */
const AVATARS = new URL('../../assets/avatars/', import.meta.url);

const PLACE_PIN =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 -1 40 40"><ellipse cx="20" cy="37.5" rx="5" ry="1.8" fill="#23243d" opacity=".2"/><path d="M20 37S6 25.6 6 15.5a14 14 0 0 1 28 0C34 25.6 20 37 20 37z" fill="#6161ff" stroke="#fff" stroke-width="1.5"/><circle cx="20" cy="15.5" r="5.2" fill="#fff"/></svg>';

/** The picture as it stands on a map: in a white ring with a tip. */
function putOnPin(picture: string): string {
  // Only the first '<svg ' is replaced, which places the whole picture as a nested drawing. At 14
  // and 7 with a size of 52 its centre is 40, 33, the same as that of the round clip.
  const inner = picture.replace('<svg ', '<svg x="14" y="7" width="52" height="52" ');
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 -3 80 80"><defs><clipPath id="round"><circle cx="40" cy="33" r="26"/></clipPath><filter id="shadow" x="-30%" y="-30%" width="160%" height="160%"><feDropShadow dx="0" dy="3" stdDeviation="3.5" flood-color="#23243d" flood-opacity=".24"/></filter></defs><ellipse cx="40" cy="75" rx="6" ry="2.4" fill="#23243d" opacity=".18"/><path filter="url(#shadow)" d="M40 74 30 60.5a30 30 0 1 1 20 0z" fill="#fff"/><g clip-path="url(#round)">${inner}</g></svg>`;
}

/** The picture as the family's map shows it: pale where the child was seen long ago. */
function putInRing(picture: string, opacity: number): string {
  // Here 6 plus half of 84 gives 48, the centre of the ring.
  const inner = picture.replace('<svg ', '<svg x="6" y="6" width="84" height="84" ');
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><circle cx="48" cy="48" r="47" fill="#fff" stroke="#cfcfff"/><clipPath id="round"><circle cx="48" cy="48" r="42"/></clipPath><g clip-path="url(#round)" opacity="${opacity}">${inner}</g></svg>`;
}

const FORMS: Readonly<Partial<Record<string, (picture: string) => string>>> = {
  markers: putOnPin,
  enabled: (picture) => putInRing(picture, 1),
  disabled: (picture) => putInRing(picture, 0.4),
};

function sendPicture(call: Call): Response {
  // Either ending is dropped and the SVG file is read, so girl.png and girl.svg give the same
  // picture.
  const name = (call.params['file'] ?? '').replace(/\.(svg|png)$/, '');
  // Dots and slashes don't pass, so the path can't lead out of the avatar folder.
  if (!/^[a-z-]+$/.test(name)) return json({ error: 'no such picture' }, 404);
  try {
    const picture = readFileSync(new URL(`${name}.svg`, AVATARS), 'utf8');
    // On the route without a form, draw is undefined and the picture goes out as it is.
    const draw = FORMS[call.params['form'] ?? ''];
    return svg(draw ? draw(picture) : picture);
  } catch {
    // A name without a file makes readFileSync throw, and that becomes a plain 404.
    return json({ error: 'no such picture' }, 404);
  }
}

export const pictureRoutes: readonly Route[] = [
  route('GET static/img/icons/map-pin.png', () => svg(PLACE_PIN)),
  route('GET static/img/avatars/v1/:file', sendPicture),
  route('GET static/img/avatars/v1/:form/:file', sendPicture),
];
