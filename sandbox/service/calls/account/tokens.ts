import type { TokenPayload } from '~/api/payloads/tokens';
import { tenant } from '~/config/tenant';
import { findParent, viewsOf } from '../../guests';
import { cookieOf, formOf, json, noContent, type Call, type Handler } from '../../http';
import { route, type Route } from '../../routes';
import type { Sessions, TokenPair } from '../../sessions';
import type { World } from '../../world';
import { accessTokenOf, authorized } from '../authorized';

const REFRESH_COOKIE = 'refresh-token';

const { server } = tenant.tenant.mobile;
const { platforms } = tenant.tenant.parents_app;

const CLIENTS = new Map([
  [server.client_id, server.client_secret],
  [server.authorization_code_application_id, server.authorization_code_application_secret],
  [platforms.android.client_id, platforms.android.client_secret],
  [platforms.ios.client_id, platforms.ios.client_secret],
  [platforms.web.client_id, platforms.web.client_secret],
]);

/** A code or a token says by itself whose it is. */
function findGrant(world: World, ask: (sessions: Sessions) => TokenPair | null): TokenPair | null {
  for (const { sessions } of viewsOf(world)) {
    const tokens = ask(sessions);
    if (tokens) return tokens;
  }
  return null;
}

function grant(call: Call, world: World, storedToken?: string): TokenPair | null {
  const form = formOf(call);
  const field = (name: string) => form.get(name) ?? '';
  const clientId = field('client_id');

  switch (field('grant_type')) {
    case 'password': {
      const parent = findParent(world, field('username'), field('password'));
      return parent?.sessions.signIn(clientId) ?? null;
    }
    case 'authorization_code':
      return findGrant(world, (sessions) =>
        sessions.redeemCode(field('code'), clientId, field('redirect_uri')),
      );
    case 'refresh_token':
      return findGrant(world, (sessions) =>
        sessions.refresh(storedToken ?? form.get('refresh_token'), clientId),
      );
    default:
      return null;
  }
}

function tokenHandler(
  answer: (tokens: TokenPair) => Response,
  storedToken?: (call: Call) => string | undefined,
): Handler {
  return (call, world) => {
    const form = formOf(call);
    if (CLIENTS.get(form.get('client_id') ?? '') !== form.get('client_secret')) {
      return json({ error: 'invalid_client' }, 401);
    }
    const tokens = grant(call, world, storedToken?.(call));
    return tokens ? answer(tokens) : json({ error: 'invalid_grant' }, 401);
  };
}

function refreshCookie(value: string, maxAge: number): Record<string, string> {
  const attributes = `Path=/v2/oauth2; HttpOnly; SameSite=Strict; Max-Age=${maxAge}`;
  return { 'Set-Cookie': `${REFRESH_COOKIE}=${value}; ${attributes}` };
}

export const tokenRoutes: readonly Route[] = [
  route(
    'POST v1/oauth2/access_token',
    tokenHandler(({ accessToken, refreshToken }) => {
      const body: TokenPayload = { access_token: accessToken, refresh_token: refreshToken };
      return json(body);
    }),
  ),
  route(
    'POST v2/oauth2/access-cookie-token',
    tokenHandler(
      ({ accessToken, refreshToken }) => {
        const body: TokenPayload = { access_token: accessToken };
        return json(body, 200, refreshCookie(refreshToken, 30 * 24 * 60 * 60));
      },
      (call) => cookieOf(call.headers, REFRESH_COOKIE),
    ),
  ),
  route(
    'POST v2/oauth2/invalidate-cookie-token',
    authorized((call, { sessions }) => {
      sessions.end(accessTokenOf(call));
      return noContent(refreshCookie('', 0));
    }),
  ),
  route(
    'POST v1/oauth2/invalidate_token',
    authorized((call, { sessions }) => {
      sessions.end(accessTokenOf(call));
      return noContent();
    }),
  ),
];
