/*
 * Shows a text limited to a number of lines, with a button to expand it that appears only when the
 * text doesn't fit. A hook measures the body after each layout that matters and reports the
 * overflow, while the component picks the expanded state from the caller or from its own. The
 * limit goes both to the stylesheet, as `--max-lines`, and to the measurement, so both work with
 * the same number.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import type { CSSProperties, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import './ExpandableText.css';

interface ExpandableTextProps {
  children?: ReactNode;
  maxLines?: number;
  expandText: ReactNode;
  collapseText: ReactNode;
  /** When given, the caller decides and changes it from `onToggle`. */
  isTextExpanded?: boolean;
  onToggle?: () => void;
  className?: string;
  testId?: string;
}

/** Whether the text would need more lines than it may show. */
function useOverflow(maxLines: number, text: ReactNode) {
  const bodyRef = useRef<HTMLDivElement>(null);
  const [hasOverflow, setHasOverflow] = useState(false);

  // Measuring before paint keeps the button from appearing a moment late. The observer repeats it
  // when the body changes size, as a narrower window may wrap the text into more lines.
  useLayoutEffect(() => {
    const body = bodyRef.current;
    if (!body) return undefined;

    const measure = () => {
      // With a line height of 24px and three lines, 72 is allowed: a height of 73 still fits and
      // 74 overflows. The line height must compute to a length, since `normal` parses to NaN and
      // the comparison is then false. `scrollHeight` counts clipped text too, so the result holds
      // in both states and the button remains for collapsing.
      const allowedHeight = Number.parseFloat(getComputedStyle(body).lineHeight) * maxLines;
      // The full height is a rounded number.
      setHasOverflow(body.scrollHeight > allowedHeight + 1);
    };
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(body);
    return () => observer.disconnect();
  }, [maxLines, text]);

  return { bodyRef, hasOverflow };
}

export function ExpandableText({
  children,
  maxLines = 3,
  expandText,
  collapseText,
  isTextExpanded,
  onToggle,
  className,
  testId,
}: ExpandableTextProps) {
  const [isOwnExpanded, setIsOwnExpanded] = useState(isTextExpanded ?? false);
  const { bodyRef, hasOverflow } = useOverflow(maxLines, children);
  // A given `isTextExpanded`, even `false`, wins over the own state, which the prop only seeds on
  // mount.
  const isExpanded = isTextExpanded ?? isOwnExpanded;

  return (
    <div
      className={kitClassNames('expandable-text', className)}
      data-testid={kitTestId('Expandable-text', testId)}
    >
      <div
        ref={bodyRef}
        className={kitClassNames(
          'expandable-text__body',
          isExpanded ? 'expandable-text--expanded' : 'expandable-text--collapsed',
        )}
        style={{ '--max-lines': maxLines } as CSSProperties}
        data-testid={kitTestId('Expandable-text', testId, 'Content')}
      >
        {children}
      </div>
      {hasOverflow && (
        <Button
          buttonType={ButtonType.plain}
          size={ButtonSize.medium}
          block
          centered
          className="expandable-text__expand-button"
          aria-expanded={isExpanded}
          onClick={onToggle ?? (() => setIsOwnExpanded(!isOwnExpanded))}
        >
          {isExpanded ? collapseText : expandText}
        </Button>
      )}
    </div>
  );
}
