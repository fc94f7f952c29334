import { compiler } from 'markdown-to-jsx';
import type { ReactNode } from 'react';

/** Markup in the text itself shows as text. */
export function renderMarkdown(text: string): ReactNode {
  return compiler(text, { disableParsingRawHTML: true });
}
