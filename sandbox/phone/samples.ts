import type { PushMessage } from './plugins/push';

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
  'Asks for a rating': {
    title: 'How do you like Brevanta?',
    text: 'Tell others about it.',
    data: { pn_type: 'ask_app_rating' },
  },
};
