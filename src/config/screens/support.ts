/*
 * Holds the support addresses of this deployment and decides whether a child's profile is the one
 * that leads to diagnostics. Addresses and profile name come from the tenant settings, read once
 * when the module loads.
 */
import { NO_BIRTHDAY } from '~/config/codes/devices';
import { tenant } from '~/config/tenant';
import { buildMailto } from '~/config/text/urls';

export const SUPPORT_EMAIL_ADDRESS = {
  mySchool: tenant.tenant.common.tenant.school_support_email,
  support: tenant.tenant.common.tenant.support_email,
} as const;

export function mailtoSchoolSupport(subject: string): string {
  return buildMailto(SUPPORT_EMAIL_ADDRESS.mySchool, subject);
}

/** A child's profile with this name and no birth date opens the diagnostics page. */
const DIAGNOSTICS_PROFILE_NAME = tenant.tenant.parents_app.diagnostics_profile_name;
export const DIAGNOSTICS_PATH = '/zevud';
export const GEOCODE_CACHE_KEY = 'geocode';

export function isDiagnosticsProfile(profile: {
  readonly name: string;
  readonly birthDate: string | null;
}): boolean {
  // Only the profile's name is lowered, so the configured name must be in lower case to match.
  return (
    profile.name.toLowerCase() === DIAGNOSTICS_PROFILE_NAME &&
    (profile.birthDate ?? '').startsWith(NO_BIRTHDAY.noBirthDayServerResponse)
  );
}
