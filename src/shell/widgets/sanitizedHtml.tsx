import { createElement, Fragment, type ReactNode } from 'react';
import './sanitizedHtml.css';

const ALLOWED_HTML_TAGS: readonly string[] = [
  'p',
  'br',
  'strong',
  'em',
  'b',
  'i',
  'a',
  'ul',
  'ol',
  'li',
  'span',
];
const DROPPED_HTML_TAGS: readonly string[] = ['script', 'style', 'noscript'];

const ESCAPED_LINE_BREAK = /&lt;br\s*\/?&gt;/gi;

function isShown(node: ReactNode): boolean {
  return node !== null && node !== '';
}

function sanitizeChildren(parent: Node): ReactNode[] {
  return Array.from(parent.childNodes, sanitizeHtmlNode).filter(isShown);
}

/** One node as it is, several in a fragment. */
function join(nodes: readonly ReactNode[]): ReactNode {
  return nodes.length > 1 ? createElement(Fragment, null, ...nodes) : (nodes[0] ?? null);
}

function getLinkProps(element: Element) {
  const href = element.getAttribute('href') ?? '';
  return /^https?:/.test(href) ? { href, rel: 'noopener noreferrer', target: '_blank' } : null;
}

function sanitizeHtmlNode(node: Node): ReactNode {
  if (node.nodeType === Node.TEXT_NODE) return node.textContent ?? '';
  if (!(node instanceof Element)) return null;
  const tag = node.tagName.toLowerCase();
  if (DROPPED_HTML_TAGS.includes(tag)) return null;
  if (tag === 'br') return <span className="par-html-break" />;
  const children = sanitizeChildren(node);
  if (!ALLOWED_HTML_TAGS.includes(tag)) return join(children);
  return createElement(tag, tag === 'a' ? getLinkProps(node) : null, ...children);
}

/**
 * Draws text that the service sends as HTML: a few plain elements without any attribute but the
 * address of a link. Nothing of it ever runs or loads.
 */
export function renderSanitizedHtml(text: string | null | undefined): ReactNode {
  const html = text?.trim().replace(ESCAPED_LINE_BREAK, '<br>');
  if (!html || typeof DOMParser === 'undefined') return html ?? '';
  const { body } = new DOMParser().parseFromString(html, 'text/html');
  return join(sanitizeChildren(body)) ?? text;
}
