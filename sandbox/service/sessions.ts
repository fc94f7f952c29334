/*
 * Keeps sign-in sessions and one-time codes in memory, in maps that belong to one call of
 * `createSessions`. A session is a refresh token together with the access tokens issued for it, so
 * ending it through one access token ends its others too. Expiry is set and compared by the `now`
 * passed in, so a moved clock makes tokens grow old.
 */
import { randomUUID } from 'node:crypto';

const ACCESS_TOKEN_LIFE_MS = 60 * 60 * 1000;
const REFRESH_TOKEN_LIFE_MS = 30 * 24 * 60 * 60 * 1000;
const CODE_LIFE_MS = 5 * 60 * 1000;

interface Code {
  clientId: string;
  redirectUri: string;
  expiresAt: number;
}

export interface TokenPair {
  accessToken: string;
  refreshToken: string;
}

export type Sessions = ReturnType<typeof createSessions>;

export function createSessions(now: () => number) {
  const accessTokens = new Map<string, { expiresAt: number; refreshToken: string }>();
  const refreshTokens = new Map<string, { expiresAt: number; clientId: string }>();
  const codes = new Map<string, Code>();

  // Without a refresh token this begins a new session. With one, the same token is stored again:
  // its 30 days start anew, while earlier access tokens live on until their own hour is over.
  function issue(clientId: string, refreshToken = `refresh-${randomUUID()}`): TokenPair {
    const accessToken = `access-${randomUUID()}`;
    accessTokens.set(accessToken, { expiresAt: now() + ACCESS_TOKEN_LIFE_MS, refreshToken });
    refreshTokens.set(refreshToken, { expiresAt: now() + REFRESH_TOKEN_LIFE_MS, clientId });
    return { accessToken, refreshToken };
  }

  return {
    signIn: (clientId: string) => issue(clientId),

    refresh(refreshToken: string | null | undefined, clientId: string): TokenPair | null {
      const session = refreshTokens.get(refreshToken ?? '');
      // A token is dead in the very millisecond of its expiry; `isValid` draws the same line with
      // `>`.
      if (!refreshToken || !session || session.expiresAt <= now()) return null;
      return session.clientId === clientId ? issue(clientId, refreshToken) : null;
    },

    isValid(accessToken: string | undefined): boolean {
      const token = accessTokens.get(accessToken ?? '');
      return token !== undefined && token.expiresAt > now();
    },

    end(accessToken: string | undefined): void {
      const refreshToken = accessTokens.get(accessToken ?? '')?.refreshToken;
      if (!refreshToken) return;
      refreshTokens.delete(refreshToken);
      // After a refresh, several access tokens name the same refresh token, so the whole map is
      // searched. A Map allows deleting during the loop.
      for (const [token, session] of accessTokens) {
        if (session.refreshToken === refreshToken) accessTokens.delete(token);
      }
    },

    endAll(): void {
      accessTokens.clear();
      refreshTokens.clear();
    },

    createCode(clientId: string, redirectUri: string): string {
      const code = `code-${randomUUID()}`;
      codes.set(code, { clientId, redirectUri, expiresAt: now() + CODE_LIFE_MS });
      return code;
    },

    /** A code opens one session, once, for the client and address that it was made for. */
    redeemCode(code: string, clientId: string, redirectUri: string): TokenPair | null {
      const made = codes.get(code);
      // Deleted before the checks, so an attempt with the wrong client or address uses the code up
      // as well.
      codes.delete(code);
      if (!made || made.expiresAt <= now()) return null;
      if (made.clientId !== clientId || made.redirectUri !== redirectUri) return null;
      return issue(clientId);
    },
  };
}
