import {
  useEffect,
  useRef,
  type AriaAttributes,
  type CSSProperties,
  type ReactNode,
  type RefObject,
} from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { IconButton } from '~/kit/buttons/IconButton';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { FocusTrap } from '~/kit/overlay/FocusTrap';
import { NamedPortal } from '~/kit/overlay/NamedPortal';
import { useOpenLayer } from '~/kit/overlay/openLayers';
import { kitLabels } from '~/kit/base/kitLabels';
import { ScrollLock } from '~/kit/overlay/ScrollLock';
import './PortalModal.css';

interface PortalModalProps extends AriaAttributes {
  onClose: () => void;
  overlayId?: string;
  overlayClassName?: string;
  modalWrapperClassName?: string;
  modalWrapperWidth?: CSSProperties['width'];
  modalWrapperHeight?: CSSProperties['height'];
  closeButtonClassName?: string;
  animationEnabled?: boolean;
  hideCloseButton?: boolean;
  showBackButton?: boolean;
  testId?: string;
  children?: ReactNode;
}

function ModalControls({
  onClose,
  closeButtonClassName,
  hideCloseButton,
  showBackButton,
  testId,
}: PortalModalProps) {
  const labels = kitLabels();
  const icon = {
    family: IconFamily.regular,
    size: IconSize.lg,
    className: closeButtonClassName,
  };

  return (
    <FlexLayout
      className="rck-portal-modal__controls"
      mainaxis="row"
      mainaxisAlignment="space-between"
    >
      <IconButton
        className={kitClassNames(
          'rck-portal-modal__back-btn',
          !showBackButton && 'rck-portal-modal__back-btn--hide',
        )}
        aria-label={labels.back}
        onClick={onClose}
      >
        <Icon
          {...icon}
          type={IconType.arrowLeft}
          testId={kitTestId('PortalModal', testId, 'Action-back')}
        />
      </IconButton>
      <IconButton
        className={kitClassNames(
          'rck-portal-modal__close-btn',
          hideCloseButton && 'rck-portal-modal__close-btn--hide',
        )}
        aria-label={labels.close}
        onClick={onClose}
      >
        <Icon
          {...icon}
          type={IconType.times}
          testId={kitTestId('PortalModal', testId, 'Action-close')}
        />
      </IconButton>
    </FlexLayout>
  );
}

/** Its name is read then, and no button looks chosen. A field that asks for the focus keeps it. */
function useFocusOnOpening(): RefObject<HTMLDivElement | null> {
  const ref = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const dialog = ref.current;
    if (!dialog?.contains(document.activeElement)) dialog?.focus({ preventScroll: true });
  }, []);
  return ref;
}

export function PortalModal(props: PortalModalProps) {
  const { onClose, animationEnabled = true, modalWrapperWidth, modalWrapperHeight } = props;
  // A drag that starts in the dialog (selecting text, say) and ends beside it is no wish to close.
  const isPressFromDialog = useRef(false);
  const dialog = useFocusOnOpening();
  useOpenLayer(true, onClose);

  return (
    <NamedPortal name={PortalModal.portalId}>
      <ScrollLock>
        <div
          id={props.overlayId}
          className={kitClassNames('rck-portal-modal__overlay', props.overlayClassName)}
          role="presentation"
          data-testid={kitTestId('PortalModal', props.testId)}
          onMouseDown={(event) => {
            isPressFromDialog.current = event.target !== event.currentTarget;
          }}
          onClick={(event) => {
            event.stopPropagation();
            const isBeside = event.target === event.currentTarget;
            if (isBeside && !isPressFromDialog.current) onClose();
            isPressFromDialog.current = false;
          }}
        >
          <FocusTrap autoFocus={false}>
            <div
              {...pickAriaProps(props)}
              ref={dialog}
              tabIndex={-1}
              // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- the browser lays <dialog> over toasts and lists
              role="dialog"
              aria-modal
              className={kitClassNames(
                'rck-portal-modal__wrapper',
                animationEnabled && 'rck-portal-modal__wrapper--animated',
                props.modalWrapperClassName,
              )}
              style={{ width: modalWrapperWidth, height: modalWrapperHeight }}
            >
              <ModalControls {...props} />
              {props.children}
            </div>
          </FocusTrap>
        </div>
      </ScrollLock>
    </NamedPortal>
  );
}

PortalModal.portalId = 'rck-portal-modal';
