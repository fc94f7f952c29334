/*
 * Draws the bar at the top of a step: a way back, the title, then settings and close. The header
 * hands its callbacks to a small button component that renders nothing without one, so a caller
 * picks the buttons by the callbacks it passes.
 */
import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { IconButton } from '~/kit/buttons/IconButton';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import './NavHeader.css';

interface NavHeaderProps {
  /**
   * A string gets the header's own text style; other nodes are rendered as they are.
   */
  readonly title?: ReactNode;
  readonly hasShadow?: boolean;
  readonly onPrev?: () => void;
  readonly onSettings?: () => void;
  readonly onClose?: () => void;
  readonly testId?: string;
}

interface NavButtonProps {
  readonly icon: IconType;
  readonly label: string;
  /**
   * The key is required though its value may be undefined, so leaving it out is a type error.
   */
  readonly onClick: (() => void) | undefined;
  readonly testId: string | undefined;
}

function NavButton({ icon, label, onClick, testId }: NavButtonProps) {
  if (!onClick) return null;
  // The label is the accessible name, as the button holds just an icon.
  return (
    <IconButton aria-label={label} onClick={() => onClick()} testId={testId}>
      <Icon type={icon} size={IconSize.lg} square />
    </IconButton>
  );
}

/** The ways out of a step: each button exists only with its callback. */
export function NavHeader({
  title,
  hasShadow = true,
  onPrev,
  onSettings,
  onClose,
  testId,
}: NavHeaderProps) {
  // With the testId "setup" the back button gets "setup-back"; without one, the buttons get none
  // either.
  const idOf = (button: string) => testId && `${testId}-${button}`;
  return (
    <header
      className={kitClassNames('par-nav-header', hasShadow && 'par-nav-header--has-shadow')}
      data-testid={testId}
    >
      <NavButton
        icon={IconType.arrowLeft}
        label={translate('Back')}
        onClick={onPrev}
        testId={idOf('back')}
      />
      <div className="par-nav-header__title">
        {typeof title === 'string' ? (
          <Text variant="body-2-regular" color="neutral-500">
            {title}
          </Text>
        ) : (
          title
        )}
      </div>
      <NavButton
        icon={IconType.cog}
        label={translate('Settings')}
        onClick={onSettings}
        testId={idOf('settings')}
      />
      <NavButton
        icon={IconType.times}
        label={translate('Close')}
        onClick={onClose}
        testId={idOf('close')}
      />
    </header>
  );
}
