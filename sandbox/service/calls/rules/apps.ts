/*
 * Serves the list of app categories and descriptions of single apps. The descriptions are not
 * stored: describeApp puts them together from an app's category, age rating and service, with the
 * risks listed here for its category. One route describes the app with a given package name; the
 * search takes several identifiers and has to work out the platform of each.
 */
import type { AppCategoriesPayload, AppInsightPayload } from '~/api/payloads/apps';
import { type App, APP_CATEGORIES, APPS, findApp } from '../../family/apps';
import { pictureOf, slugOf } from '../../family/pictures';
import { json } from '../../http';
import { route, type Route } from '../../routes';
import { authorized, notFound } from '../authorized';
import { ofChild } from '../children/child';
import { READING_ALOUD } from '../files/sounds';

/**
 * Keyed by category. The order counts, as only the first two tips get a sound: of the four for
 * Games, the last two go without. The advice may hold HTML, because describeApp puts it into a
 * paragraph unescaped.
 */
const RISKS: Readonly<Record<string, readonly [text: string, advice: string][]>> = {
  Social: [
    ['Strangers can write', 'Have only friends in the contact list, and go through it together.'],
    ['Pictures stay', 'Agree on what is never sent: <b>no address, no school, no swimwear</b>.'],
  ],
  Games: [
    ['Buying with real money', 'Ask for a password before every purchase.'],
    ['Open voice chat', 'Switch the chat to friends only, and play in the living room.'],
    ['Playing longer than planned', 'Agree on an end before the start:<ul><li>one round</li></ul>'],
    ['Games made by strangers', 'Look at what is new together.'],
  ],
  Entertainment: [['Hours go by', 'Set a daily limit, and switch off what plays by itself.']],
};

const QUESTIONS = [
  'What do you like best about it?',
  'Has anything in it ever felt wrong?',
  'Who of your friends uses it too?',
];

/**
 * Is undefined if the list has no app of this name; describeApp then offers no alternative.
 */
const SAFER_APP = APPS.find(({ name }) => name === 'Paint Box');

/**
 * The identifier and the platform are passed in and sent back as they are, since an app can have
 * several. The features follow from rules: a game rated 10 has purchases, parental settings and
 * advertising, but does not work offline, which needs a rating below 9.
 */
function describeApp(app: App, packageName: string, platform: number): AppInsightPayload {
  // A category without risks leads to no tips, and further down to no alternative app either.
  const risks = RISKS[app.category] ?? [];
  return {
    package_name: packageName,
    platform,
    file_icon_url: app.icon,
    pretty_name: app.name,
    description: `${app.name} is an app of the kind "${app.category}", made for people of ${app.ageRating} and older. Players and friends meet in it, and much of it can be set up by parents, who find the settings in the menu of the account. Here is what parents ask most.`,
    age_rating: app.ageRating,
    app_category_id: app.category,
    app_features: [
      { text: 'Chat with others', is_feature: app.service !== undefined },
      { text: 'In-app purchases', is_feature: app.category === 'Games' },
      { text: 'Parental settings', is_feature: app.ageRating < 13 },
      { text: 'Advertising', is_feature: app.ageRating > 4 },
      { text: 'Live streaming', is_feature: app.category === 'Social' },
      { text: 'Works offline', is_feature: app.ageRating < 9 },
      { text: 'Shares the location', is_feature: false },
    ],
    safety_tips: risks.map(([text, description], index) => ({
      safety_tip_id: `${slugOf(app.name)}-${index}`,
      text,
      description: `<p>${description}</p>`,
      // Not everything has been recorded yet.
      file_audio_url: index < 2 ? READING_ALOUD : null,
    })),
    conversation_starters: { type: 'general', conversations: QUESTIONS },
    alternative_apps:
      SAFER_APP && risks.length > 0
        ? [
            {
              name: SAFER_APP.name,
              description: 'Drawing and colouring, without a chat and without advertising.',
              age_rating: SAFER_APP.ageRating,
              file_icon_url: SAFER_APP.icon,
            },
          ]
        : [],
  };
}

const INSIGHTS = 'v2/installed-apps/accounts/:accountUid/profiles/:profileUid/app-insights';

export const appRoutes: readonly Route[] = [
  route(
    'GET v2/installed-apps/categories',
    authorized(() => {
      // The name doubles as category_id, and describeApp sends an app's category as
      // app_category_id. The two must stay the same for an app to be matched with its category.
      const body: AppCategoriesPayload = {
        app_categories: APP_CATEGORIES.map((name) => ({
          category_id: name,
          name,
          icon: pictureOf('category', name),
        })),
      };
      return json(body);
    }),
  ),
  route(
    `GET ${INSIGHTS}`,
    ofChild((call) => {
      const packageName = call.query.get('package_name') ?? '';
      const app = findApp(packageName);
      // Without a platform in the query, Number(null) makes it 0.
      return app
        ? json(describeApp(app, packageName, Number(call.query.get('platform'))))
        : notFound('The app');
    }),
  ),
  route(
    `GET ${INSIGHTS}/search`,
    ofChild((call) => {
      // The identifiers come in one field, parted by commas. If the field is missing, a single
      // empty identifier is looked up.
      const identifiers = (call.query.get('app_identifier__in') ?? '').split(',');
      // Unknown identifiers are left out without an error, so the answer can be shorter than the
      // question. Those found keep the order asked for.
      const found = identifiers.flatMap((identifier) => {
        const app = findApp(identifier);
        // The ids are keyed by platform, so the search runs backwards, from identifier to key:
        // with { 1: 'a', 2: 'b' }, 'b' gives '2'. Keys are text, hence the Number below.
        const platform = Object.entries(app?.ids ?? {}).find(([, id]) => id === identifier)?.[0];
        return app ? [describeApp(app, identifier, Number(platform))] : [];
      });
      return json({ app_insights: found });
    }),
  ),
];
