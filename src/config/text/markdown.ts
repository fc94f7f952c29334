import { compiler, type MarkdownToJSX } from 'markdown-to-jsx';
import type { ReactNode } from 'react';

/** Whoever wrote the text would learn when it is read: a picture shows as what is said of it. */
function describePicture({ alt }: { readonly alt?: string }): ReactNode {
  return alt;
}

/** Markup in the text itself shows as text. The parts of it may be drawn in another way. */
export function renderMarkdown(text: string, parts: MarkdownToJSX.Overrides = {}): ReactNode {
  return compiler(text, {
    disableParsingRawHTML: true,
    overrides: { img: describePicture, ...parts },
  });
}
