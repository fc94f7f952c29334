import { json, type Call, type Handler } from '../http';
import { viewsOf } from '../guests';
import type { World } from '../world';

export function accessTokenOf(call: Call): string | undefined {
  return call.headers.get('authorization')?.replace(/^Bearer /, '');
}

function isOwnFamily(call: Call, { family: { account } }: World): boolean {
  const { accountId, accountUid } = call.params;
  const ids = [String(account.id), String(account.master_account_id ?? '')];
  const uids = [account.uid, account.master_account_uid ?? ''];
  return (
    (accountId === undefined || ids.includes(accountId)) &&
    (accountUid === undefined || uids.includes(accountUid))
  );
}

/** Only for who is signed in, and only of their own family. */
export function authorized(handler: Handler): Handler {
  return (call, world) => {
    const token = accessTokenOf(call);
    const view = viewsOf(world).find(({ sessions }) => sessions.isValid(token));
    if (!view) return json({ error: 'invalid_token' }, 401);
    if (!isOwnFamily(call, view)) return json({ error: 'forbidden' }, 403);
    return handler(call, view);
  };
}

export function notFound(what: string): Response {
  return json({ error: `${what} does not exist` }, 404);
}

/** For what makes sense, but not now or not for this family. */
export function refuse(reason: string): Response {
  return json({ error: reason }, 409);
}
