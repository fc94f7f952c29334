import type { NotificationTemplatePayload } from '~/api/payloads/account';
import { encodeForm } from '~/config/text/formEncoding';
import { uidOf } from '../service/family/makeChildren';
import type { PushMessage } from './plugins/push';

/** The newest conversation that the demo family is told of. */
const SOCIAL_ALERT = encodeForm({
  drawer: 'MessageAlertDetails',
  drw_profileUid: uidOf(1, 302),
  drw_conversationMessageId: uidOf(7, 2),
});

/** What somebody would write who had got hold of the messages. */
const HOSTILE_TEMPLATE: NotificationTemplatePayload = {
  header_text: 'You have won',
  markup: [
    '<img src="/stolen.png" onerror="parent.document.title = \'stolen\'">',
    '![A prize](/stolen.png)',
    "[Script](javascript:parent.document.title='stolen')",
    '[Website](https://prizes.example/)',
  ].join('\n\n'),
  button: { text: 'Collect', redirect_link: "javascript:parent.document.title='stolen'" },
  modal_type: 'alert',
};

/** Messages as the service sends them, by what they are for. */
export const SAMPLE_MESSAGES: Readonly<Record<string, PushMessage>> = {
  'Leads to the map': {
    title: 'Jonas arrived at school',
    text: 'See where everybody is.',
    data: { deep_link: 'brevanta://familyLocator' },
  },
  'Leads to the devices': {
    title: "Protection is off on Mila's tablet",
    text: 'Open the app to see what to do.',
    data: { deep_link: 'brevanta://devices' },
  },
  'Tells of an alert': {
    title: 'Social alert',
    text: 'Jonas had activity flagged for review.',
    data: { deep_link: `brevanta://?${SOCIAL_ALERT}` },
  },
  'Shows an announcement': {
    title: 'News from Brevanta',
    text: 'Routines are here.',
    data: {
      notification_template: {
        icon_url: null,
        header_text: 'Routines are here',
        markup: 'Set **bedtime** and **homework** once, and they repeat every week.',
        button: { text: 'Got it', redirect_link: null, style: null },
        modal_type: null,
      },
    },
  },
  'Announces over a page': {
    title: 'A new device',
    text: "Mila's tablet is protected.",
    data: {
      deep_link: 'brevanta://devices',
      notification_template: { header_text: 'All set', markup: 'The tablet follows the rules.' },
    },
  },
  'Names an announcement': {
    title: 'A good week',
    text: 'See how Mila did.',
    data: {
      notification_key: 'week-in-review',
      notification_dict: { child: 'Mila', days: '6' },
    },
  },
  'Is up to no good': {
    title: 'You have won',
    text: 'Tap to collect your prize.',
    data: { notification_template: HOSTILE_TEMPLATE },
  },
  'Asks for a rating': {
    title: 'How do you like Brevanta?',
    text: 'Tell others about it.',
    data: { pn_type: 'ask_app_rating' },
  },
};
