import { answers, type EndpointFactory, takes } from '~/api/endpoint';
import { fillPath } from '~/api/pathTemplate';
import type {
  AccountPayload,
  CampaignPayload,
  ContactPayload,
  EmailBody,
  ExperimentPayload,
  FeaturesPayload,
  InvitationPayload,
  MultiParentFlagPayload,
  NotificationTemplatePayload,
  OtherAccountPayload,
  PasswordBody,
  ThrottlePayload,
  VerificationBody,
  VerificationCodeBody,
} from '~/api/payloads/account';
import type { CountedItemsPayload, ItemsPayload } from '~/api/payloads/lists';
import type { AccountOptionsBody, OptionBody, OptionPayload } from '~/api/payloads/options';
import type { SingleSignOnTokenPayload } from '~/api/payloads/tokens';
import { toSnakeCase } from '~/config/text/keyCase';
import { getPlatform } from '~/platform/platformId';

interface OptionParams {
  accountUid?: string;
  optionKey: string;
}

/** The parent's account, its options and its security. */
export function createAccountEndpoints(endpoint: EndpointFactory) {
  return {
    me: endpoint('me', 'v1/accounts/me?include-cv-school-status=true', {
      get: answers<AccountPayload>(),
    }),
    account: endpoint('account', 'v1/accounts/{accountId}', { put: takes<object>() }),
    otherAccount: endpoint('account', 'v1/accounts/{id}', { get: answers<OtherAccountPayload>() }),
    password: endpoint('password', 'v1/accounts/{accountId}/password', {
      put: takes<PasswordBody>(),
    }),
    email: endpoint('email', 'v1/accounts/{accountId}/email', { put: takes<EmailBody>() }),
    options: endpoint('options', 'v1/accounts/{accountId}/options', {
      get: answers<OptionPayload[]>(),
      post: takes<AccountOptionsBody>(),
    }),
    option: endpoint('option', 'v1/accounts/{accountId}/options/{optionKey}', {
      get: answers<OptionPayload>(),
      delete: answers<null>(),
      post: takes<object>(),
    }),
    guestAccountOptions: endpoint('guestAccountOptions', 'v1/accounts/{accountId}/options', {
      get: answers<OptionPayload[]>(),
      post: takes<AccountOptionsBody>(),
    }),
    sharedAccountOptions: endpoint(
      'sharedAccountOptions',
      'v2/accounts/{accountUid}/shared-options',
      { get: answers<OptionPayload[]>() },
    ),
    sharedAccountOption: endpoint(
      'sharedAccountOption',
      ({ optionKey, ...params }: OptionParams) =>
        fillPath('v2/accounts/{accountUid}/shared-options/{optionKey}', {
          ...params,
          optionKey: toSnakeCase(optionKey),
        }),
      { put: takes<OptionBody, OptionPayload>(), delete: answers<null>() },
    ),
    autologin: endpoint('autologin', 'v1/authentication/single-sign-on/token', {
      post: takes<object | undefined, SingleSignOnTokenPayload>(),
    }),
    invalidateToken: endpoint('invalidateToken', 'v1/oauth2/invalidate_token', {
      post: takes<object | undefined>(),
    }),
    contacts: endpoint('contacts', 'v1/accounts/{accountId}/contacts', {
      get: answers<ContactPayload[]>(),
      post: takes<object, ContactPayload>(),
    }),
    contact: endpoint('contact', 'v1/accounts/{accountId}/contacts/{contactId}', {
      delete: answers<null>(),
    }),
    // Invitations are the parent's own, also where the family is somebody else's.
    invitations: endpoint('invitations', 'v2/accounts/{ownAccountUid}/access-invitations', {
      get: answers<ItemsPayload<InvitationPayload>>(),
      post: takes<{ email: string }, InvitationPayload>(),
    }),
    invitation: endpoint('invitation', 'v2/accounts/{ownAccountUid}/access-invitations/{uid}', {
      delete: answers<null>(),
    }),
    accessProfile: endpoint('accessProfile', 'v2/accounts/{accountUid}/access-profiles/{uid}', {
      delete: answers<null>(),
    }),
    twoFactorAuthSend: endpoint(
      'twoFactorAuthSend',
      'v2/accounts/{accountUid}/verification-code/send',
      { post: takes<VerificationCodeBody, ThrottlePayload | null>() },
    ),
    twoFactorAuthValidate: endpoint(
      'twoFactorAuthValidate',
      'v2/accounts/{accountUid}/verification-code/validate',
      { post: takes<VerificationBody>() },
    ),
    features: endpoint('features', 'v2/accounts/{accountUid}/features', {
      get: answers<FeaturesPayload>(),
    }),
    lastAttribution: endpoint('lastAttribution', 'v2/accounts/{accountUid}/last-attribution', {
      get: answers<unknown>(),
    }),
    experiments: endpoint('experiments', () => `v1/analytics/surveys?platform=${getPlatform()}`, {
      get: answers<ExperimentPayload[]>(),
    }),
    sendDownloadLink: endpoint(
      'notifications',
      'v2/accounts/{accountUid}/download_link/send_download_link',
      { post: takes<object>() },
    ),
    seasonalCampaignTopBar: endpoint(
      'seasonalCampaignTopBar',
      'v2/accounts/{accountUid}/notifications?type=TOPBAR',
      { get: answers<CountedItemsPayload<CampaignPayload>>() },
    ),
    notifications: endpoint(
      'notifications',
      'v2/accounts/{accountUid}/notifications/{notificationKey}',
      { get: answers<NotificationTemplatePayload>() },
    ),
    multiParentFeatureFlag: endpoint(
      'multiParentFeatureFlag',
      'v2/accounts/{accountUid}/feature-flags/multiparent',
      { get: answers<MultiParentFlagPayload>() },
    ),
  };
}
