/*
 * Tells the API client in whose name to send requests, and keeps a small copy of that account in
 * storage for the next start. The client itself carries the parent's own ids; for a delegated
 * account a transformer swaps in the main account's ids on the requests listed as being about the
 * family. A request name missing from that list goes out with the parent's own ids, so a new
 * family endpoint has to be added there.
 */
import type { RequestTransformer } from '~/api/endpoint';
import { api, type Api } from '~/api/client';
import { readStoredText, storeText } from '~/state/session/storage/persistedKeysStorage';
import type { AccountRecord } from './accountRecord';
import { isDelegatedAccount } from './accountRecord';

/** What the addresses of requests name. */
type ApiAccount = Pick<AccountRecord, 'id' | 'uid' | 'masterAccountId' | 'masterAccountUid'>;

/** Requests about the family, by name. An additional parent sends them for the main account. */
const FAMILY_REQUESTS: ReadonlySet<string> = new Set([
  'accessProfile',
  'calendarRestrictions',
  'callsAndSmsSummary',
  'contact',
  'contacts',
  'devices',
  'device',
  'deviceRules',
  'deviceSettings',
  'deviceOptions',
  'deviceUser',
  'deviceUserEvents',
  'deviceUserProfile',
  'deviceUserStatus',
  'events',
  'onboardingToken',
  'option',
  'options',
  'place',
  'places',
  'profiles',
  'profileRules',
  'profileVideoRules',
  'pushNotification',
  'screenTimePerDay',
  'searchSummary',
  'summary',
  'summaryDomainsAndApps',
  'timeLimits',
  'urlDetails',
  'youtubeSummaryTotalVideos',
  'youtubeSummaryTotalSearches',
  'youtubeSummaryLastVideoSearches',
  'youtubeSummaryLastVideos',
  'summaryStudentTotalUsage',
  'summaryStudentSignatures',
  'summaryStudentCategories',
  'signatureDetails',
  'studentPolicies',
  'studentPoliciesPause',
  'routines',
  'routinesDetails',
  'routinesSchedules',
  'routinesSchedulesDetails',
  'safeNetworksSettings',
  'studentEvents',
  'studentPoliciesDelegate',
  'appInsights',
  'searchAppInsight',
  'threatAlertDetails',
  'searchAlertDetails',
  'extraTimeRequestStatus',
  'profilePictures',
  'sharedAccountOptions',
  'sharedAccountOption',
  'profileOptions',
  'schoolInfo',
  'profileStatuses',
  'schoolProfileStatuses',
  'seasonalCampaignTopBar',
]);

/**
 * Takes the ids out of the account once, when the transformer is made. A later change of the
 * account has no effect until `setApiAccount` runs again.
 */
function askForFamilyOf({ masterAccountId, masterAccountUid }: ApiAccount): RequestTransformer {
  return {
    name: 'params_transformer',
    transformApplies: (requestName) => FAMILY_REQUESTS.has(requestName),
    // The ids come after the spread so that they replace any in `params`. Null becomes undefined,
    // as the parameters are typed without null.
    transform: (params) => ({
      ...params,
      accountId: masterAccountId ?? undefined,
      accountUid: masterAccountUid ?? undefined,
    }),
  };
}

/** From now on the API client asks in the name of this account, and of its family. */
export function setApiAccount(account: ApiAccount, client: Api = api): void {
  client.setAccountId(account.id);
  client.setAccountUid(account.uid);
  // An account that isn't delegated clears the transformers; otherwise those of a delegated
  // account used before would go on redirecting its family requests.
  if (isDelegatedAccount(account)) client.addRequestTransformer(askForFamilyOf(account));
  else client.resetRequestTransformers();
}

/**
 * Writing and reading share this key. Under another name, accounts that are already stored would
 * no longer be found.
 */
const STORED_AS = 'lastAccount';

type KeptAccount = ApiAccount & Pick<AccountRecord, 'locale'>;

/** Lets the next start speak the parent's language, and ask for the family, before it hears whose it is. */
export function keepAccount(account: KeptAccount): void {
  // Picks the five fields by hand because callers pass the whole record, whose email, name and
  // other details would otherwise be stored too.
  const { id, uid, masterAccountId, masterAccountUid, locale } = account;
  storeText(STORED_AS, JSON.stringify({ id, uid, masterAccountId, masterAccountUid, locale }));
}

/**
 * Text that isn't valid JSON makes `JSON.parse` throw, and the catch turns that into undefined, so
 * a caller has a single case to handle for no usable account.
 */
export function readKeptAccount(): KeptAccount | undefined {
  try {
    return JSON.parse(readStoredText(STORED_AS) ?? '') as KeptAccount;
  } catch {
    return undefined;
  }
}
