/*
 * Renders the gallery section for tooltips: around a trigger, always open, at a point, and inside
 * a scrolling box. Without isOpen the opening is left to the kit; where it is passed, this section
 * decides. Only the label that follows the pointer needs state here, and it derives both place and
 * visibility from one stored point.
 */
import { useState, type PointerEvent } from 'react';
import { Button } from '~/kit/buttons/Button';
import { ButtonType } from '~/kit/buttons/buttonType';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { Tooltip } from '~/kit/overlay/tooltip/Tooltip';
import { Example, Row } from '../../Example';

export const title = 'Tooltip';

/**
 * Makes the button that serves as trigger in several examples; it has no handler, since only the
 * tooltip matters.
 */
const outlined = (name: string) => <Button buttonType={ButtonType.secondary}>{name}</Button>;

/**
 * The tooltip has no trigger child and gets its place from coords. Moving over the box updates the
 * point, and leaving resets it, which also closes the tooltip.
 */
function MovingLabel() {
  // An x of 0 means that no pointer is there, as isOpen tests x > 0. A pointer at x 240 opens the
  // label; one at the very left edge of the window doesn't.
  const [point, setPoint] = useState({ x: 0, y: 0 });
  // clientX and clientY count from the window's edge, not from the box.
  const follow = (event: PointerEvent) => setPoint({ x: event.clientX, y: event.clientY });

  return (
    <div
      onPointerMove={follow}
      onPointerLeave={() => setPoint({ x: 0, y: 0 })}
      style={{ height: 120, borderRadius: 12, background: 'var(--act-tint)' }}
    >
      <Tooltip label="2 h 15 min" coords={point} isOpen={point.x > 0} smoothTransition={100} />
    </div>
  );
}

/**
 * The scrolling example puts content at least 480 high into a box of 160, so the trigger can be
 * scrolled out of sight while isOpen stays set. The box has tabIndex 0 so that it can be focused
 * and scrolled by keyboard.
 */
export default function TooltipSection() {
  return (
    <>
      <Example title="Around its trigger">
        <Row>
          {(['top', 'right', 'bottom', 'left'] as const).map((placement) => (
            <Tooltip key={placement} placement={placement} label={`On the ${placement}`}>
              {outlined(placement)}
            </Tooltip>
          ))}
        </Row>
        <Row>
          <Tooltip label="Notifications">
            <TransparentButton aria-label="Notifications">
              <Icon type={IconType.bell} size={IconSize.lg} square />
            </TransparentButton>
          </Tooltip>
          <Tooltip label="Opens the help pages" shouldWrapTrigger={false}>
            <a href="#help">A bare link</a>
          </Tooltip>
          <Tooltip title="Hausaufgabenzeit" label="Montag bis Freitag von 15:00 bis 17:00 Uhr">
            {outlined('With a title')}
          </Tooltip>
          <Tooltip label="As wide as the trigger" matchWidth>
            {outlined('Trigger with a long name')}
          </Tooltip>
          <Tooltip label="Touch and hold" isMobile>
            {outlined('By touch')}
          </Tooltip>
        </Row>
      </Example>
      <Example title="Always open">
        <div style={{ display: 'flex', paddingTop: 56 }}>
          <Tooltip label="Tap here to pause the internet" isOpen aria-live="polite">
            {outlined('Pause')}
          </Tooltip>
        </div>
      </Example>
      <Example title="At a point">
        <MovingLabel />
      </Example>
      <Example title="Hidden with its trigger">
        <section
          data-testid="scroller"
          aria-label="Scrolls"
          // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex
          tabIndex={0}
          style={{ height: 160, overflow: 'auto' }}
        >
          <div style={{ display: 'flex', alignItems: 'start', height: 480, paddingTop: 80 }}>
            <Tooltip label="Scroll me away" isOpen testId="clipped">
              {outlined('In a scrolling area')}
            </Tooltip>
          </div>
        </section>
      </Example>
    </>
  );
}
