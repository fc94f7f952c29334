/*
 * Draws a button with a cross that reports a click to its owner. It keeps no state and hides
 * nothing: the owner has to take the message away in onClose.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { kitLabels } from '~/kit/base/kitLabels';
import { IconButton } from '~/kit/buttons/IconButton';
import type { TransparentButtonProps } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import './MessageClose.css';

export interface MessageCloseProps {
  onClose?: TransparentButtonProps['onClick'];
}

interface Props extends MessageCloseProps {
  className: string;
  /**
   * Used unchanged, without kitTestId, so the caller passes the finished id.
   */
  testId?: string;
}

/** The close button of `AlertBox` and `Banner`. */
export function MessageClose({ onClose, className, testId }: Props) {
  // The cross has no text, so the aria-label gives the button its name.
  return (
    <IconButton
      aria-label={kitLabels().close}
      className={kitClassNames('rck-message-close', className)}
      onClick={onClose}
      data-testid={testId}
    >
      <Icon type={IconType.times} size={IconSize.lg} />
    </IconButton>
  );
}
