import { tenant } from './tenant';

export const ENVIRONMENT = { DEV: 'dev', PRE: 'pre', PRO: 'pro' } as const;

const APP_VERSION = 'DEZ-182.42.0';

export function getAppVersion(): string {
  return APP_VERSION;
}

/** The short id of the commit that this build was made from. */
export function getCommitId(): string {
  return import.meta.env.VITE_COMMIT_ID ?? '';
}

export function getEnvironment(): typeof tenant.env {
  return tenant.env;
}

// Switches of the build, all off in what is delivered. The development server leaves them off as
// well, so that the app there is the app that parents get.

export function isTestEnvironment(): boolean {
  return import.meta.env.VITE_TEST_BUILD === 'true';
}

export function isDevelopmentBuild(): boolean {
  return import.meta.env.VITE_DEVELOPMENT_BUILD === 'true';
}

/** The app runs in the web view of another app, which signs the parent in. */
export function isHostEmbedded(): boolean {
  return import.meta.env.VITE_HOST_EMBEDDED === 'true';
}

export function isLocalDevelopment(): boolean {
  return isDevelopmentBuild() && import.meta.env.VITE_LOCAL_DEVELOPMENT === 'true';
}
