import { readFileSync } from 'node:fs';
import { escapeHtml } from './escapeHtml';

const readText = (path: string) => readFileSync(new URL(path, import.meta.url), 'utf8');
const TOKENS = readText('../../../src/kit/base/tokens.css');

/** Gives what draws a page of its own around a body, with a style file that lies beside this one. */
export function createPage(styleFile: string) {
  const styles = `${TOKENS}\n${readText(styleFile)}`;
  return (title: string, body: string) => `<!doctype html>
<html lang="en">
<head>
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width, initial-scale=1">
  <title>${escapeHtml(title)}</title>
  <link rel="icon" href="/logo-mark.svg" type="image/svg+xml">
  <style>${styles}</style>
</head>
<body>${body}</body>
</html>`;
}
