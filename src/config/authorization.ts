import { isAndroid, isIos } from '~/platform/platformId';
import { isHostEmbedded, isLocalDevelopment, isTestEnvironment } from './build';
import { AUTHORIZATION_APPLICATION, type AuthorizationApplication } from './codes/signOn';
import { tenant } from './tenant';

const { server } = tenant.tenant.mobile;
const { parents_app_link, platforms } = tenant.tenant.parents_app;

interface ClientCredentials {
  readonly client_id: string;
  readonly client_secret: string;
}

/** The application in whose name this platform's parents sign in by code. */
export function getDefaultAuthorizationApplication(): AuthorizationApplication {
  if (isAndroid()) return AUTHORIZATION_APPLICATION.standaloneAndroid;
  if (isIos()) return AUTHORIZATION_APPLICATION.standaloneIos;
  return AUTHORIZATION_APPLICATION.authorizationCode;
}

function getClient(application: string): ClientCredentials {
  switch (application) {
    case AUTHORIZATION_APPLICATION.standaloneAndroid:
      return platforms.android;
    case AUTHORIZATION_APPLICATION.standaloneIos:
      return platforms.ios;
    case AUTHORIZATION_APPLICATION.web:
      return platforms.web;
    case AUTHORIZATION_APPLICATION.WebOrLegacyMobile:
      return server;
    default:
      return {
        client_id: server.authorization_code_application_id,
        client_secret: server.authorization_code_application_secret,
      };
  }
}

/** Only these two: the documents say more of an application, and the answer goes into requests. */
export function getClientCredentials(application: string): ClientCredentials {
  const { client_id, client_secret } = getClient(application);
  return { client_id, client_secret };
}

/** Where the hosted sign-in sends the parent back to. */
export function getRedirectUri(application: string): string {
  return application === AUTHORIZATION_APPLICATION.web
    ? platforms.web.redirect_uri
    : parents_app_link;
}

/** Whether the web's parents sign in on the service's own pages instead of a form in the app. */
export function isWebSsoAllowed(): boolean {
  return !isLocalDevelopment() && !isTestEnvironment() && !isHostEmbedded();
}
