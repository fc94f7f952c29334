/*
 * Answers what the app asks about campaigns, named announcements, surveys and where a parent came
 * from. Campaigns and the last attribution live on the family, so they can change between calls,
 * while announcement templates are fixed here and looked up by key.
 */
import type {
  CampaignPayload,
  ExperimentPayload,
  NotificationTemplatePayload,
} from '~/api/payloads/account';
import type { CountedItemsPayload } from '~/api/payloads/lists';
import { checkedBody, refuseField, tableOf, text } from '../../checks';
import { json, noContent } from '../../http';
import { route, type Route } from '../../routes';
import { authorized, notFound } from '../authorized';

/** Across the top of the family's page, while the sandbox is told to show it. */
export const CAMPAIGN: CampaignPayload = {
  type: 'TOPBAR',
  key: 'summer',
  order: 1,
  start: null,
  end: null,
  visits: null,
  campaign: 'summer',
  action: {
    bg_color: '#5252CC',
    highlight_color: '#FFFFFF',
    text_color: 'light',
    link: 'https://brevanta.example/summer',
    template: null,
    title: 'A summer without quarrels',
    description: 'Set up the holidays {1}in five minutes{/1}',
    icon: 'rocket-launch',
  },
};

/** Messages that a push message names instead of carrying them. */
const TEMPLATES: Readonly<Record<string, NotificationTemplatePayload>> = {
  'week-in-review': {
    icon_url: null,
    header_text: 'A good week',
    markup: '{{child}} kept to the time limits on **{{days}} days**. [See how](/devices)',
    button: { text: 'Nice', redirect_link: null, style: null },
    modal_type: null,
  },
};

/** What the makers want of the parents, and where these came from. */
export const campaignRoutes: readonly Route[] = [
  route(
    'GET v2/accounts/:accountUid/notifications',
    authorized((call, { family }) => {
      const type = call.query.get('type');
      // Without a type in the query each campaign passes; with one, just exact matches do. The
      // total below counts this filtered list.
      const found = family.campaigns.filter((campaign) => !type || campaign.type === type);
      const body: CountedItemsPayload<CampaignPayload> = {
        total_count: found.length,
        items_list: found,
      };
      return json(body);
    }),
  ),
  route(
    'GET v2/accounts/:accountUid/notifications/:notificationKey',
    authorized(({ params }) => {
      // The text goes out with {{child}} and {{days}} still unfilled. The sample push message
      // naming 'week-in-review' carries the values 'Mila' and '6' in its notification_dict. An
      // unlisted key leads to the not-found answer.
      const template = TEMPLATES[params['notificationKey'] ?? ''];
      return template ? json(template) : notFound('The message');
    }),
  ),
  route(
    'GET v1/analytics/surveys',
    authorized((_call, { family }) => {
      // The experiment is dated from the account's creation, so the date stays the same from call
      // to call.
      const start_date = family.account.created;
      const body: ExperimentPayload[] = [{ name: 'app_onboarding', result: 'a', start_date }];
      return json(body);
    }),
  ),
  route(
    'POST v2/accounts/:accountUid/attribution',
    authorized((call, { family }) => {
      // The type is split off for the check and not stored: a body with type 'visit' and campaign
      // 'summer' leaves { campaign: 'summer' }.
      const { type, ...source } = checkedBody<Record<string, string>>(call, tableOf(text));
      if (type !== 'visit' && type !== 'registration') refuseField('type', 'unknown');
      // Replaces the previous source, so the last-attribution call returns the latest one alone,
      // or not found before the first.
      family.lastAttribution = source;
      return noContent();
    }),
  ),
  route(
    'GET v2/accounts/:accountUid/last-attribution',
    authorized((_call, { family }) =>
      family.lastAttribution
        ? json({ last_source: family.lastAttribution })
        : notFound('An attribution'),
    ),
  ),
  route(
    'POST v2/accounts/:accountUid/download_link/send_download_link',
    authorized(() => noContent()),
  ),
];
