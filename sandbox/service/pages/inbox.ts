import { html, json } from '../http';
import type { SentMessage } from '../messages';
import { route, type Route } from '../routes';
import { createPage } from './createPage';
import { escapeHtml } from './escapeHtml';

const drawPage = createPage('./inbox.css');

/** Only new messages change the page, so a code can be marked and copied in peace. */
const RENEW = `
  const findList = (page) => page.querySelector('main');
  setInterval(async () => {
    const answer = await fetch(location.href).catch(() => undefined);
    if (!answer?.ok) return;
    const page = new DOMParser().parseFromString(await answer.text(), 'text/html');
    if (findList(page).innerHTML !== findList(document).innerHTML) {
      findList(document).replaceWith(findList(page));
    }
  }, 2000);`;

const clock = new Intl.DateTimeFormat('en', { dateStyle: 'medium', timeStyle: 'short' });

function drawMessage({ channel, to, subject, text, link, sentAt }: SentMessage): string {
  return `
    <article>
      <p class="about">
        ${channel === 'sms' ? 'Text message' : 'E-mail'} to ${escapeHtml(to)}
        <time>${clock.format(sentAt)}</time>
      </p>
      <h2>${escapeHtml(subject)}</h2>
      <p>${escapeHtml(text)}</p>
      ${link ? `<a href="${escapeHtml(link.address)}">${escapeHtml(link.text)}</a>` : ''}
    </article>`;
}

function drawInbox(messages: readonly SentMessage[]): string {
  return drawPage(
    'Inbox',
    `<h1>Inbox</h1>
  <main aria-live="polite">
    ${messages.map(drawMessage).join('') || '<p>Codes and invitations that the service sends to parents arrive here.</p>'}
  </main>
  <script>${RENEW}</script>`,
  );
}

/** What was sent to the parents, to read and for tests. */
export const inboxRoutes: readonly Route[] = [
  route('GET sandbox/messages', (_call, { family }) => json(family.messages)),
  route('GET sandbox/inbox', (_call, { family }) => html(drawInbox(family.messages))),
];
