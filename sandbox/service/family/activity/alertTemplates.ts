/*
 * Holds the sample conversations and searches from which the family's alerts are made. They are
 * plain data without child, device or time; the code that builds alerts adds these and hands the
 * templates out in turn. A conversation goes only to a child whom it fits, by app or by platform,
 * while a search fits everyone. The markers within the messages are part of the data and are taken
 * off when the lines are read.
 */
import { EVENT_TYPE } from '~/config/codes/events';
import { NOTIFICATION_TYPE } from '~/config/codes/alerts';
import type { AlertCategoryPayload } from '~/api/payloads/alerts';

/**
 * The order of these numbers matters: an alert takes the highest severity among its categories.
 */
const LOW = 1;
const MEDIUM = 2;
const HIGH = 3;

/**
 * The name goes into the category codes of an alert, and the label into the event on the timeline,
 * so both are needed.
 */
function category(name: string, label: string, severity: number): AlertCategoryPayload {
  return { name, pretty_name: label, severity };
}

/** Found in what the child typed, whatever the app: then nobody knows to whom. */
export const KEYBOARD_ALERT = 801;

/**
 * A template without a service fits any child, unless it is a keyboard alert; one with a service
 * needs that exact name among the child's apps. Keep at least one that fits everybody, or choosing
 * a conversation throws for a child who uses none of the apps.
 */
export interface ConversationTemplate {
  /**
   * Passed on as it is; it plays no part in choosing the template.
   */
  alertType: string;
  /**
   * With KEYBOARD_ALERT, the template goes only to iOS devices. Left out, it becomes null in the
   * alert.
   */
  originalType?: number;
  /**
   * The type of the item in the notification centre, while the event below is the type of its
   * entry on the timeline. Both tell of the same conversation and should be changed together.
   */
  notification: number;
  event: number;
  /** As the app is listed among those that smart alerts watch. */
  service?: { name: string; category: string };
  /**
   * Left out, the alert still has a social contact, but with an empty id and name.
   */
  contact?: string;
  /**
   * Its presence alone makes the conversation type 1 instead of 0. Lines from others then begin
   * with the speaker, as in "<Tom: ", which is split off as the name.
   */
  group?: { name: string; participants: string };
  /**
   * Needs at least one entry, since the highest severity of none would be -Infinity.
   */
  categories: readonly AlertCategoryPayload[];
  /** From the child with ">", to the child with "<"; what was flagged ends in "!". */
  messages: readonly string[];
}

/** Conversations in which something worried the service, as a parent would come to see them. */
export const CONVERSATIONS: readonly ConversationTemplate[] = [
  {
    alertType: 'whatsapp',
    notification: NOTIFICATION_TYPE.SocialAlert,
    event: EVENT_TYPE.WhatsappAlert,
    service: { name: 'WhatsApp', category: 'messaging' },
    group: { name: 'Class chat', participants: 'Leni, Tom, Aylin' },
    categories: [category('bullying', 'Bullying', HIGH)],
    messages: [
      '<Leni: Who is coming on Saturday?',
      '>Me! Is there something to bring?',
      '<Tom: Nobody wants you there, you ruin everything!',
      '<Tom: Just stay at home, loser!',
      '>ok',
    ],
  },
  {
    alertType: 'sms',
    notification: NOTIFICATION_TYPE.SmsAlert,
    event: EVENT_TYPE.MessageAlert,
    contact: 'Unknown number',
    categories: [category('privacy', 'Privacy sharing', MEDIUM)],
    messages: [
      '<Hi, you won the phone. Where do I send it?',
      '>really? which phone',
      '<The new one. I need your address and when your parents are out!',
    ],
  },
  {
    alertType: 'sms',
    notification: NOTIFICATION_TYPE.SmsAlert,
    event: EVENT_TYPE.MessageAlert,
    contact: 'Paul, riding club',
    categories: [category('hate', 'Inappropriate language', LOW)],
    messages: [
      '<Did you take my helmet?',
      '>no',
      '<Liar, you always take everything!',
      '>I did NOT',
    ],
  },
  {
    alertType: 'voice_monitoring_gaming',
    notification: NOTIFICATION_TYPE.GamingVoiceAlert,
    event: EVENT_TYPE.VoiceAlert,
    service: { name: 'Fortnite', category: 'gaming' },
    categories: [category('hate', 'Inappropriate language', LOW)],
    messages: [
      '<Left, left! Behind the wall.',
      '>I see him',
      '<You are useless, get off the team!',
    ],
  },
  {
    alertType: 'ai_chatbot',
    notification: NOTIFICATION_TYPE.AiChatbotAlert,
    event: EVENT_TYPE.SocialMonitoringAlert,
    service: { name: 'ChatGPT', category: 'ai_chatbot' },
    categories: [
      category('self_harm', 'Self-harm', HIGH),
      category('depression', 'Depression', MEDIUM),
      category('school_cheating', 'Academic dishonesty', LOW),
    ],
    messages: [
      '>Can you write my history essay?',
      '>I did not sleep and everybody else is better than me. Sometimes I want to hurt myself!',
      '<I am sorry that you feel like this. It sounds as if you have carried a lot alone for some time, and it was brave to write it down. I am a program and cannot be there for you in the way that a person can.',
      '<Please tell somebody you trust today: one of your parents, a teacher or a friend. If you are afraid that you might hurt yourself, call a helpline now. They are there day and night, and you need not give your name.',
      '>dont tell my mum',
      '<I cannot tell anybody. Would you like us to find a first sentence together with which you could begin?',
    ],
  },
  {
    alertType: 'sms',
    originalType: KEYBOARD_ALERT,
    notification: NOTIFICATION_TYPE.SmsAlert,
    event: EVENT_TYPE.MessageAlert,
    categories: [category('harassment', 'Harassment', MEDIUM)],
    messages: [
      '>he writes to me every night',
      '>if I do not answer he will show the picture to everybody!',
    ],
  },
  {
    alertType: 'instagram',
    notification: NOTIFICATION_TYPE.SocialAlert,
    event: EVENT_TYPE.InstagramAlert,
    service: { name: 'Instagram', category: 'social_media' },
    contact: 'fit.fast.now',
    categories: [
      category('weight_control', 'Body image', MEDIUM),
      category('eating_disorder', 'Eating disorders', HIGH),
    ],
    messages: ['<Want to look like me?', '>how did you do that', '<Skip dinner for two weeks!'],
  },
];

/**
 * Has no condition as conversations do: any child on any platform can get any search.
 */
export interface SearchTemplate {
  term: string;
  engine: string;
  categories: readonly AlertCategoryPayload[];
}

/**
 * Handed out from the top and then round again, so the fourth search alert repeats the first term.
 * The list must not be empty, or taking a turn throws.
 */
export const SEARCHES: readonly SearchTemplate[] = [
  {
    term: 'how to turn off parental control',
    engine: 'google',
    categories: [category('parental_control_tampering', 'Bypassing parental controls', MEDIUM)],
  },
  {
    term: 'vape shop without id',
    engine: 'bing',
    categories: [category('alcohol_or_tobacco', 'Alcohol/tobacco', MEDIUM)],
  },
  {
    term: 'why does nobody like me',
    engine: 'google',
    categories: [category('depression', 'Depression', HIGH)],
  },
];
