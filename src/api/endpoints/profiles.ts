import { answers, type EndpointFactory, takes } from '~/api/endpoint';
import { fillPath } from '~/api/pathTemplate';
import type { ItemsPayload } from '~/api/payloads/lists';
import type { OptionBody, OptionPayload } from '~/api/payloads/options';
import type {
  ProfileBody,
  ProfilePayload,
  ProfilePicturesPayload,
  ProfileStatusPayload,
} from '~/api/payloads/profiles';
import type {
  CalendarRestrictionPayload,
  ExtraTimeRequestStatusPayload,
  ProfileRulesPayload,
  SafeNetworkSettingsPayload,
  TimeRestrictionsPayload,
  VideoRulesPayload,
} from '~/api/payloads/rules';
import { toSnakeCase } from '~/config/text/keyCase';

interface ProfileOptionParams {
  accountUid?: string;
  profileUid: string;
  optionKey: string;
}

interface ProfileRulesParams {
  accountId?: number | string;
  profileId: number | string;
  /** The rules of single apps make the document long, so they come only when asked for. */
  fetchAppRules?: boolean;
}

function getProfileRulesPath({ fetchAppRules, ...params }: ProfileRulesParams): string {
  const path = fillPath('v1/accounts/{accountId}/profiles/{profileId}/rules', params);
  return fetchAppRules ? `${path}?app_rules=1` : path;
}

interface CalendarRestrictionParams {
  accountUid?: string;
  profileUid: string;
  calendarRestrictionUid?: string;
  filter?: string;
}

function getCalendarRestrictionsPath(params: CalendarRestrictionParams): string {
  const collection = 'v2/accounts/{accountUid}/profiles/{profileUid}/rules/calendar_restrictions';
  return params.calendarRestrictionUid
    ? fillPath(`${collection}/{calendarRestrictionUid}`, { ...params })
    : fillPath(`${collection}[?custom_filter={filter}]`, { ...params });
}

/** The children, and what holds for them. */
export function createProfileEndpoints(endpoint: EndpointFactory) {
  return {
    profiles: endpoint('profiles', 'v1/accounts/{accountId}/profiles/{profileId?}', {
      get: answers<ProfilePayload[], ProfilePayload>(),
      post: takes<ProfileBody, ProfilePayload>(),
      put: takes<ProfileBody, ProfilePayload>(),
      delete: answers<null>(),
    }),
    profileOptions: endpoint(
      'profileOptions',
      'v2/accounts/{accountUid}/profiles/{profileUid}/options',
      { get: answers<OptionPayload[]>() },
    ),
    profileOption: endpoint(
      'profileOptions',
      ({ optionKey, ...params }: ProfileOptionParams) =>
        fillPath('v2/accounts/{accountUid}/profiles/{profileUid}/options/{optionKey}', {
          ...params,
          optionKey: toSnakeCase(optionKey),
        }),
      { put: takes<OptionBody, OptionPayload>(), delete: answers<null>() },
    ),
    profilePictures: endpoint('profilePictures', 'v2/accounts/{accountUid}/profile-pictures', {
      get: answers<ProfilePicturesPayload>(),
    }),
    profileStatuses: endpoint('profileStatuses', 'v2/accounts/{accountUid}/profiles-statuses', {
      get: answers<ProfileStatusPayload[]>(),
    }),
    profileRules: endpoint('profileRules', getProfileRulesPath, {
      get: answers<ProfileRulesPayload>(),
      put: takes<object, ProfileRulesPayload>(),
    }),
    profileVideoRules: endpoint(
      'profileVideoRules',
      'v2/accounts/{accountUid}/profiles/{profileUid}/rules/videos/{source}',
      { put: takes<VideoRulesPayload>() },
    ),
    timeLimits: endpoint(
      'timeLimits',
      'v1/accounts/{accountId}/profiles/{profileId}/rules/time_restrictions/{deviceId}',
      {
        get: answers<TimeRestrictionsPayload>(),
        put: takes<object, TimeRestrictionsPayload>(),
      },
    ),
    calendarRestrictions: endpoint('calendarRestrictions', getCalendarRestrictionsPath, {
      get: answers<ItemsPayload<CalendarRestrictionPayload>>(),
      post: takes<object, CalendarRestrictionPayload>(),
      put: takes<object, CalendarRestrictionPayload>(),
      delete: answers<null>(),
    }),
    extraTimeRequestStatus: endpoint(
      'extraTimeRequestStatus',
      'v2/accounts/{accountUid}/profiles/{profileUid}/extra-time-request/status',
      { get: answers<ExtraTimeRequestStatusPayload>() },
    ),
    safeNetworksSettings: endpoint(
      'safeNetworksSettings',
      'v2/accounts/{accountUid}/profiles/{profileUid}/rules/safe-networks',
      {
        get: answers<SafeNetworkSettingsPayload>(),
        patch: takes<object, SafeNetworkSettingsPayload>(),
      },
    ),
    onboardingToken: endpoint(
      'onboardingToken',
      'v2/accounts/{accountUid}/profiles/{profileUid}/onboarding_token',
      { post: takes<object | undefined, unknown>() },
    ),
  };
}
