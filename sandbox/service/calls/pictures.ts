import { readFileSync } from 'node:fs';
import { json, type Call } from '../http';
import { route, type Route } from '../routes';

const AVATARS = new URL('../assets/avatars/', import.meta.url);

/** The service keeps each picture in several forms; the sandbox draws them all alike. */
function sendPicture(call: Call): Response {
  const name = (call.params['file'] ?? '').replace(/\.(svg|png)$/, '');
  if (!/^[a-z-]+$/.test(name)) return json({ error: 'no such picture' }, 404);
  try {
    return new Response(readFileSync(new URL(`${name}.svg`, AVATARS), 'utf8'), {
      headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' },
    });
  } catch {
    return json({ error: 'no such picture' }, 404);
  }
}

export const pictureRoutes: readonly Route[] = [
  route('GET static/img/avatars/v1/:file', sendPicture),
  route('GET static/img/avatars/v1/:form/:file', sendPicture),
];
