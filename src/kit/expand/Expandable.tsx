/*
 * Renders a header button and a container below it, and keeps whether the section is open. A click
 * on the header flips the state, and once the new state is in the DOM a layout effect may move the
 * focus to the first control inside. The children stay mounted while closed; opening only changes
 * a class on their container.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Opener, type OpenerProps } from '~/kit/chrome/Opener';
import { findControls } from '~/kit/overlay/focusHeirs';
import './Expandable.css';

export interface ExpandableProps {
  leftContent?: ReactNode;
  rightContent?: ReactNode;
  children?: ReactNode;
  /**
   * Read once on mount; changing it later neither opens nor closes the section.
   */
  initialOpenState?: boolean;
  isDisabled?: boolean;
  openerType?: OpenerProps['type'];
  openerColor?: OpenerProps['color'];
  /** Called after every toggle. */
  onClick?: () => void;
  className?: string;
  testId?: string;
}

/** Sections that are open from the start must not take the focus from whoever is typing. */
function mayTakeFocus(content: HTMLElement, isFirstRender: boolean): boolean {
  // On the first render the focus is free only if it rests on `body`, meaning no element holds it.
  // On a later opening it is taken from anywhere, the header button included, unless it is already
  // within the content.
  const { activeElement, body } = document;
  return isFirstRender ? activeElement === body : !content.contains(activeElement);
}

function useFocusOnOpen(isOpen: boolean) {
  const contentRef = useRef<HTMLDivElement>(null);
  const isFirstRender = useRef(true);

  useLayoutEffect(() => {
    const content = contentRef.current;
    if (isOpen && content && mayTakeFocus(content, isFirstRender.current)) {
      // Content without controls leaves the focus where it is. Scrolling is held back only on the
      // first render, so a section that starts open doesn't make the page jump.
      findControls(content)[0]?.focus({ preventScroll: isFirstRender.current });
    }
    // Has to come after the uses above. It is also set when the section starts closed, so the
    // first click to open it already counts as a later opening.
    isFirstRender.current = false;
  }, [isOpen]);

  return contentRef;
}

/** The base of a section with a header that opens and closes it. */
export function Expandable({
  leftContent,
  rightContent,
  children,
  initialOpenState = false,
  isDisabled = false,
  openerType = 'chevron',
  openerColor,
  onClick,
  className,
  testId,
}: ExpandableProps) {
  const [isOpen, setIsOpen] = useState(initialOpenState);
  const contentRef = useFocusOnOpen(isOpen);

  const toggle = () => {
    // The button carries `aria-disabled`, not `disabled`, and so still takes focus and clicks.
    // This guard is what keeps a disabled section from toggling and from calling `onClick`.
    if (isDisabled) return;
    setIsOpen(!isOpen);
    onClick?.();
  };

  return (
    <div
      className={kitClassNames(
        'rck-expandable',
        isDisabled && 'rck-expandable--disabled',
        className,
      )}
      data-testid={kitTestId('Expandable', testId)}
    >
      <button
        type="button"
        className={kitClassNames(
          'rck-expandable__header',
          isDisabled && 'rck-expandable__header--disabled',
        )}
        aria-expanded={isOpen}
        aria-disabled={isDisabled}
        onClick={toggle}
      >
        <span className="rck-expandable__header--left-content">{leftContent}</span>
        <span className="rck-expandable__header--right-content">{rightContent}</span>
        <span
          className="rck-expandable__header--open-icon"
          data-testid={kitTestId('Expandable', testId, 'Opener')}
        >
          <Opener type={openerType} open={isOpen} color={openerColor} />
        </span>
      </button>
      <div
        ref={contentRef}
        className={kitClassNames(
          'rck-expandable__container',
          isOpen && 'rck-expandable__container--open',
        )}
        data-testid={kitTestId('Expandable', testId, 'Content')}
      >
        {children}
      </div>
    </div>
  );
}
