export interface ClientCredentials {
  client_id: string;
  client_secret: string;
}

interface PasswordGrant extends ClientCredentials {
  grant_type: 'password';
  username: string;
  password: string;
}

interface AuthorizationCodeGrant extends ClientCredentials {
  grant_type: 'authorization_code';
  code: string;
  redirect_uri: string;
}

interface RefreshGrant extends Partial<ClientCredentials> {
  grant_type: 'refresh_token';
  /** Left out where the service keeps it in a cookie. */
  refresh_token?: string | undefined;
}

export type TokenGrant = PasswordGrant | AuthorizationCodeGrant | RefreshGrant;

export interface TokenPayload {
  access_token: string;
  refresh_token?: string;
}

/** What a refused grant answers: "invalid_grant" for a wrong password. */
export interface TokenErrorPayload {
  error: string;
}

export interface SingleSignOnTokenPayload {
  token: string;
}
