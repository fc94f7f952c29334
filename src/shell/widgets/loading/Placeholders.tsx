import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import './Placeholders.css';

interface PlaceholdersProps {
  readonly className?: string;
  readonly children: ReactNode;
}

/** Holds the shapes: they take their room at once, and are seen only after a moment. */
export function Placeholders({ className, children }: PlaceholdersProps) {
  return (
    <div aria-hidden className={kitClassNames('par-placeholders', className)}>
      {children}
    </div>
  );
}

interface PlaceholderTextProps {
  /** The text that will stand here; each is as high as its lines. */
  readonly type?: 'title' | 'body' | 'caption';
  readonly lines?: number;
  /** Of the room that there is; without it, lines differ as lines do. */
  readonly width?: `${number}%`;
}

export function PlaceholderText({ type = 'body', lines = 1, width }: PlaceholderTextProps) {
  return Array.from({ length: lines }, (_, line) => (
    <span
      key={line}
      className={`par-placeholder-text par-placeholder-text--${type}`}
      style={{ width }}
    />
  ));
}

/** A picture or an icon. */
export function PlaceholderDisc({ size = 48 }: { readonly size?: number }) {
  return <span className="par-placeholder-disc" style={{ width: size, height: size }} />;
}

interface PlaceholderRowsProps {
  readonly count?: number;
  /** Of the picture; 0 for rows without one. */
  readonly discSize?: number;
  readonly lines?: 1 | 2;
  /** Between two rows. */
  readonly gap?: number;
}

export function PlaceholderRows({
  count = 3,
  discSize = 48,
  lines = 2,
  gap = 24,
}: PlaceholderRowsProps) {
  return (
    <span className="par-placeholder-rows" style={{ gap }}>
      {Array.from({ length: count }, (_, row) => (
        <span key={row} className="par-placeholder-row">
          {discSize > 0 && <PlaceholderDisc size={discSize} />}
          <span className="par-placeholder-row__texts">
            <PlaceholderText />
            {lines === 2 && <PlaceholderText type="caption" />}
          </span>
        </span>
      ))}
    </span>
  );
}

interface PlaceholderCardProps {
  /** When the card that comes has a fixed one. */
  readonly height?: number;
  readonly children?: ReactNode;
}

export function PlaceholderCard({ height, children }: PlaceholderCardProps) {
  return (
    <span className="par-placeholder-card" style={{ height }}>
      {children}
    </span>
  );
}
