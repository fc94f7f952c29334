import type { ReactNode } from 'react';

interface ExampleProps {
  title: string;
  /** Takes the whole row: for lists, cards and anything as wide as a page. */
  wide?: boolean;
  /** On the page's own ground, for what is itself a card. */
  bare?: boolean;
  children: ReactNode;
}

export function Example({ title, wide, bare, children }: ExampleProps) {
  const className = [
    'gallery__example',
    wide && 'gallery__example--wide',
    bare && 'gallery__example--bare',
  ]
    .filter(Boolean)
    .join(' ');

  return (
    <article className={className}>
      <h3 className="gallery__example-title">{title}</h3>
      <div className="gallery__stage">{children}</div>
    </article>
  );
}

/** Lays variants side by side, wrapping on a phone. */
export function Row({ children }: { children: ReactNode }) {
  return <div className="gallery__row">{children}</div>;
}
