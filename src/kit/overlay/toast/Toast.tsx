import { type MouseEventHandler, type ReactElement, type ReactNode, type Ref } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { IconButton } from '~/kit/buttons/IconButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { kitLabels } from '~/kit/base/kitLabels';
import './Toast.css';

export type ToastPosition =
  | 'bottom-center'
  | 'bottom-left'
  | 'bottom-right'
  | 'top-center'
  | 'top-left'
  | 'top-right';

interface ToastProps {
  title?: ReactNode;
  message?: ReactNode;
  /** "info", "success", "warning" or "error"; another word has neither icon nor colour. */
  type?: string;
  position?: ToastPosition;
  /** In place of the kind's icon. */
  icon?: ReactElement;
  onClose?: MouseEventHandler<HTMLButtonElement>;
  testId?: string;
  className?: string;
  ref?: Ref<HTMLDivElement>;
}

const KIND_ICONS: ReadonlyMap<string, IconType> = new Map([
  ['info', IconType.infoCircle],
  ['success', IconType.checkCircle],
  ['warning', IconType.exclamationTriangle],
  ['error', IconType.timesCircle],
]);

function kindIcon(type: string): ReactElement | undefined {
  const iconType = KIND_ICONS.get(type);
  return (
    iconType && (
      <Icon type={iconType} color={IconColor.notSet} size={IconSize.x2} family={IconFamily.solid} />
    )
  );
}

export function Toast({
  title,
  message,
  type = 'info',
  position = 'bottom-center',
  icon = kindIcon(type),
  onClose,
  testId,
  className,
  ref,
}: ToastProps) {
  return (
    <div
      ref={ref}
      className={kitClassNames(
        'rck-toast',
        `rck-toast--position-${position}`,
        `rck-toast--type-${type}`,
        className,
      )}
      data-testid={kitTestId('Toast', testId)}
    >
      <div className="rck-toast__wrapper">
        {icon && <div className="rck-toast__icon">{icon}</div>}
        <div className="rck-toast__content">
          {title && <h4 className="rck-toast__title">{title}</h4>}
          {message && <div className="rck-toast__message">{message}</div>}
        </div>
        <div className="rck-toast__close">
          <IconButton
            className="rck-toast__close-button"
            aria-label={kitLabels().close}
            onClick={onClose}
          >
            <Icon type={IconType.times} color={IconColor.notSet} size={IconSize.lg} />
          </IconButton>
        </div>
      </div>
    </div>
  );
}
