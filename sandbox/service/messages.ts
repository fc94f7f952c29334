import type { Family } from './family/makeFamily';

/** What the service has sent to a parent by e-mail or text message. */
export interface SentMessage {
  channel: 'email' | 'sms';
  to: string;
  subject: string;
  text: string;
  /** What the message asks to be pressed. */
  link?: { text: string; address: string };
  sentAt: number;
}

/** Puts a message into the inbox that stands in for the parents' own. The newest is first. */
export function deliver(family: Family, message: SentMessage): void {
  family.messages.unshift(message);
}
