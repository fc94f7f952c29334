import { renderToStaticMarkup } from 'react-dom/server';
import { createElement, Fragment, type ReactNode } from 'react';
import { describe, expect, it } from 'vitest';
import type { MessageAlertPayload } from '~/api/payloads/alerts';
import { MessageAlertRecord } from '~/state/alerts/messageAlertRecord';
import { describeMessageAlert } from './messageAlertView';

const read = (node: ReactNode) =>
  renderToStaticMarkup(createElement(Fragment, null, node)).replaceAll('strong>', 'b>');

function view(fields: Partial<MessageAlertPayload>) {
  const alert = MessageAlertRecord.fromPayload({ threat_alert_uid: 't1', ...fields });
  const { title, subtitle, contacts, messages } = describeMessageAlert(alert, {
    uid: 'mia',
    name: 'Mia',
  });
  return { title, subtitle: read(subtitle), contacts, messages };
}

const say = (text: string, is_outbound = false, flaggedBy = '') => ({
  text,
  is_outbound,
  inappropriate: flaggedBy !== '',
  threat_alert_uid: flaggedBy,
  timestamp: 0,
});

const number = { id: '+49151', name: '', icon: '' };
const nobody = { id: '', name: '', icon: '' };

it.each<[string, Partial<MessageAlertPayload>, string, string]>([
  [
    'a text message from a number',
    { alert_type: 'sms', social_contact: number },
    'SMS',
    '<b>Mia</b> had activity with <b>+49151</b> that was flagged for review.',
  ],
  [
    'a text message from nobody known',
    { alert_type: 'sms', social_contact: nobody },
    'SMS',
    '<b>Mia</b> had activity flagged for review.',
  ],
  [
    'a group',
    { alert_type: 'whatsapp', conversation_type: 1, group: { name: '6b', participants: '' } },
    'WhatsApp',
    '<b>Mia</b> had activity flagged for review in <b>6b</b>',
  ],
  [
    'an app that is new to us',
    { alert_type: 'pingo', conversation_type: 0, contact_name: 'Tom' },
    'pingo',
    '<b>Mia</b> had activity with <b>Tom</b> that was flagged for review.',
  ],
  [
    'the keyboard',
    { alert_type: 'voice_monitoring_gaming', name: 'Fortnite', original_type: 801 },
    'Fortnite',
    'Concerning keyboard activity from <b>Mia</b>',
  ],
])('names %s', (_what, fields, title, subtitle) => {
  expect(view(fields)).toMatchObject({ title, subtitle });
});

it('marks what this alert is about, though nobody knows who wrote it', () => {
  const messages = [say('one', false, 't1'), say('two', false, 't2'), say('three', true)];
  const { contacts, messages: shown } = view({ messages, social_contact: nobody });
  expect(shown.map(({ content, highlight }) => [content, highlight])).toEqual([
    ['one', 'warning'],
    ['two', undefined],
    ['three', undefined],
  ]);
  expect(contacts.find(({ id }) => id === shown[2]?.contactId)?.name).toBe('Mia');
});

describe('a talk with a chatbot', () => {
  const talk = (...messages: MessageAlertPayload['messages']) =>
    view({ alert_type: 'ai_chatbot', messages }).messages.map(({ content }) =>
      content && typeof content === 'object'
        ? [read(content.preview), read(content.text)]
        : content,
    );

  it('has a bubble for each turn, which begins with what was flagged', () => {
    expect(
      talk(say('Hi', true), say('I hate me', true, 't1'), say('Why?'), say('So', true)),
    ).toEqual([['<b>...I hate me</b>', '<p>Hi</p><p><b>I hate me</b></p>'], 'Why?', 'So']);
  });

  it('folds long texts', () => {
    const [short, long] = ['x'.repeat(179), 'x'.repeat(180)];
    expect(talk(say(short), say(long, true))).toEqual([short, [long, `<p>${long}</p>`]]);
  });
});
