import { createPage } from './createPage';
import { escapeHtml } from './escapeHtml';

const drawPage = createPage('./signOnPage.css');

export interface SignOnField {
  name: string;
  label: string;
  type: string;
  autocomplete: string;
  value: string;
}

interface SignOnPage {
  title: string;
  hint: string;
  fields: readonly SignOnField[];
  submit?: string;
  error?: string | undefined;
  other?: { text: string; address: string };
  /** Where the way back leads, for pages that have no bar of a browser above them. */
  back?: string | undefined;
}

function drawField({ name, label, type, autocomplete, value }: SignOnField): string {
  const attributes = Object.entries({ id: name, name, type, autocomplete, value })
    .map(([key, text]) => `${key}="${escapeHtml(text)}"`)
    .join(' ');
  return `<label for="${name}">${escapeHtml(label)}</label><input ${attributes} required>`;
}

function drawForm(fields: readonly SignOnField[], submit: string): string {
  return `<form method="post">
      ${fields.map(drawField).join('\n      ')}
      <button type="submit">${escapeHtml(submit)}</button>
    </form>`;
}

export function drawSignOnPage(page: SignOnPage): string {
  const { title, hint, fields, submit, error, other, back } = page;
  return drawPage(
    title,
    `<main>
    ${back ? `<a class="back" href="${escapeHtml(back)}">Back</a>` : ''}
    <img src="/logo-mark.svg" alt="" width="40" height="40">
    <h1>${escapeHtml(title)}</h1>
    <p>${escapeHtml(hint)}</p>
    ${error ? `<p role="alert">${escapeHtml(error)}</p>` : ''}
    ${submit ? drawForm(fields, submit) : ''}
    ${other ? `<a href="${escapeHtml(other.address)}">${escapeHtml(other.text)}</a>` : ''}
  </main>`,
  );
}
