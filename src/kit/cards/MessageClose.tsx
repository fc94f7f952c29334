import { kitClassNames } from '~/kit/base/classNames';
import { kitLabels } from '~/kit/base/kitLabels';
import { TransparentButton, type TransparentButtonProps } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import '~/kit/buttons/iconButton.css';
import './MessageClose.css';

export interface MessageCloseProps {
  onClose?: TransparentButtonProps['onClick'];
}

interface Props extends MessageCloseProps {
  className: string;
  testId?: string;
}

/** The close button of `AlertBox` and `Banner`. */
export function MessageClose({ onClose, className, testId }: Props) {
  return (
    <TransparentButton
      aria-label={kitLabels().close}
      className={kitClassNames('rck-message-close rck-icon-button', className)}
      onClick={onClose}
      data-testid={testId}
    >
      <Icon type={IconType.times} size={IconSize.lg} />
    </TransparentButton>
  );
}
