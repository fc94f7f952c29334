/*
 * Shows the preview or the full text in a bubble, with a button that switches between them. Two
 * states drive it: `expanded` picks content, label and clamping, while `isToggled` records that
 * the button has been pressed at all. `useAnimatedHeight` follows the content box through its ref.
 */
import { useRef, useState, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { Button } from '~/kit/buttons/Button';
import { ButtonColor, ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { useAnimatedHeight } from '~/kit/useAnimatedHeight';

interface ExpandableMessageProps {
  preview: ReactNode;
  text: ReactNode;
  readMore: string;
  readLess: string;
}

/** A long message of a `Conversation`: its preview, then all of it. */
export function ExpandableMessage({ preview, text, readMore, readLess }: ExpandableMessageProps) {
  const contentRef = useRef<HTMLDivElement>(null);
  const [expanded, setExpanded] = useState(false);
  // Never goes back to false. It keeps the "collapsed" class off a message that hasn't been opened
  // yet.
  const [isToggled, setIsToggled] = useState(false);
  useAnimatedHeight(contentRef, expanded);

  const toggle = () => {
    setIsToggled(true);
    setExpanded(!expanded);
  };

  // At first the box is clamped only; after one press it is "expanded" and shows `text`; after a
  // second it is clamped and "collapsed".
  return (
    <FlexLayout
      mainaxis="column"
      crossaxisAlignment="center"
      gap="8"
      className="rck-conversation__bubble rck-conversation__bubble--expandable"
    >
      <div
        ref={contentRef}
        className={kitClassNames(
          'rck-conversation__expandable-content',
          !expanded && 'rck-conversation__bubble--clamped',
          isToggled && `rck-conversation__bubble--${expanded ? 'expanded' : 'collapsed'}`,
        )}
      >
        {expanded ? text : preview}
      </div>
      <Button
        buttonType={ButtonType.plain}
        size={ButtonSize.small}
        color={ButtonColor.secondary}
        aria-expanded={expanded}
        onClick={toggle}
      >
        {expanded ? readLess : readMore}
      </Button>
    </FlexLayout>
  );
}
