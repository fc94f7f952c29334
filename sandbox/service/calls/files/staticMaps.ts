/*
 * Draws a small SVG map for the position in "center", once the request has passed two checks in
 * turn: a position that can be read (else 400) and a signature that fits (else 403). The signature
 * is an HMAC over the path and the other query fields, keyed with the tenant's maps secret. No map
 * data is involved: the position only moves a fixed drawing under a pin that stays in the middle.
 */
import { createHmac } from 'node:crypto';
import { tenant } from '~/config/tenant';
import { theme } from '~/kit/base/theme';
import { json, svg, type Call } from '../../http';
import { route, type Route } from '../../routes';

const { palette } = theme;
const { static_maps_api_signature_secret: secret } = tenant.tenant.parents_app.google_api;

function isSigned({ path, query }: Call): boolean {
  // The signature cannot cover itself, so it is taken out first. The other fields keep the order
  // they came in, and another order gives another signature.
  const { signature = '', ...signed } = Object.fromEntries(query);
  const fields = Object.entries(signed).map(([name, value]) => `${name}=${value}`);
  const text = encodeURI(`${path}?${fields.join('&')}`);
  const wanted = createHmac('sha1', Buffer.from(secret, 'base64')).update(text).digest('base64url');
  // A base64url digest has no "=" at its end, so padding from the caller is cut off before
  // comparing.
  return signature.replace(/=+$/, '') === wanted;
}

const PIN = 'M320 270c-7-17-24-31-24-50a24 24 0 0 1 48 0c0 19-17 33-24 50z';

/** A quarter with a park and a river, which lies a little differently for each position. */
function draw(latitude: number, longitude: number): string {
  // For positions from 0 up the result lies between -60 and 60: 52.52 gives 525200, remainder 80,
  // shift 20. The remainder keeps the sign, so -0.001 gives -10 and a shift of -70.
  const shift = (value: number) => Math.round((value * 1e4) % 120) - 60;
  const streets = [
    'M-200 300C100 250 400 330 840 240',
    'M210-100c20 140-10 280 50 740',
    'M470-100c-10 180 20 300 0 740',
    'M-200 120l1040 30',
    'M-200 450l1040-60',
  ];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 540"><rect width="640" height="540" fill="#f1f2f7"/><g transform="translate(${shift(longitude)} ${shift(latitude)})"><path d="M-200 480c240-70 420 60 1040-70v300h-1040z" fill="#dcf0f6"/><path d="M490-100h350v330c-160 30-350-40-350-160zM20 20h150v90H20z" fill="#e0f1ea"/><g fill="none" stroke="${palette.white}" stroke-width="18">${streets.map((d) => `<path d="${d}"/>`).join('')}</g></g><path d="${PIN}" fill="${palette.secondary}"/><circle cx="320" cy="221" r="8" fill="${palette.white}"/></svg>`;
}

export const staticMapRoutes: readonly Route[] = [
  route('GET static/maps/api/staticmap', (call) => {
    const [latitude = Number.NaN, longitude = Number.NaN] =
      call.query.get('center')?.split(',').map(Number) ?? [];
    // The sum is NaN as soon as either number is, which covers a missing "center" as well.
    if (Number.isNaN(latitude + longitude)) return json({ error: '"center" is no position' }, 400);
    if (!isSigned(call)) return json({ error: 'the signature does not fit' }, 403);
    return svg(draw(latitude, longitude));
  }),
];
