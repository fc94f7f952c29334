import type { MouseEvent } from 'react';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import './MessageClose.css';

export interface MessageCloseProps {
  onClose?: (event: MouseEvent<HTMLButtonElement>) => void;
  closeLabel?: string;
}

interface Props extends MessageCloseProps {
  className: string;
  testId?: string;
}

/** The close button of `AlertBox` and `Banner`. */
export function MessageClose({ onClose, closeLabel = 'Close', className, testId }: Props) {
  return (
    <button
      type="button"
      aria-label={closeLabel}
      className={`rck-message-close ${className}`}
      onClick={onClose}
      data-testid={testId}
    >
      <Icon type={IconType.times} size={IconSize.lg} />
    </button>
  );
}
