import type { ReactElement } from 'react';
import { ActionInput } from '~/kit/buttons/ActionInput';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import './StatusTrigger.css';

interface StatusTriggerProps {
  /** The word for what holds; a phone shows its icon alone. */
  readonly text: string;
  /** What it is about: an app, a website. */
  readonly of: string;
  readonly icon: ReactElement<{ className?: string }>;
  /** Can't be changed: a press explains why. */
  readonly isLocked?: boolean;
  readonly disabled?: boolean;
  readonly isCompact?: boolean;
  readonly onClick: () => void;
  readonly testId?: string;
}

/** Shows what holds for one thing in a list of rules, and opens the choice of something else. */
export function StatusTrigger({
  text,
  of,
  icon,
  isLocked = false,
  disabled,
  isCompact = false,
  onClick,
  testId,
}: StatusTriggerProps) {
  const { isMobile } = useScreenSize();
  return (
    <ActionInput
      compact
      className="par-status-trigger"
      text={isMobile || isCompact ? '' : text}
      ariaLabel={`${of}: ${text}`}
      iconWithColor={false}
      iconLeft={icon}
      iconRight={
        isLocked ? (
          <Icon type={IconType.infoCircle} color={IconColor.secondary} />
        ) : (
          <Icon type={IconType.angleDown} color={IconColor.neutral} />
        )
      }
      disabled={disabled}
      onClick={onClick}
      testId={testId}
    />
  );
}
