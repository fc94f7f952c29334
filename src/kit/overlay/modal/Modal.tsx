/*
 * Lays out a dialog's picture, title, scrolling body, fixed content and buttons, and leaves the
 * surrounding window to PortalModal. Modal turns its props into class names, pixel lengths and
 * test ids, and links the dialog to its title or body through generated ids. The small components
 * in front of it each render one part, and a part without content is left out.
 */
import {
  cloneElement,
  Fragment,
  useId,
  useRef,
  type AriaAttributes,
  type ReactElement,
  type ReactNode,
} from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { ColorType } from '~/kit/base/colorType';
import { kitTestId } from '~/kit/base/testIds';
import { Text } from '~/kit/text/Text';
import { ModalButtonsAlignment } from './modalButtonsAlignment';
import { ModalText } from './ModalText';
import { PortalModal } from './PortalModal';
import { useScrollTabStop } from '~/kit/overlay/useScrollTabStop';
import './Modal.css';

type Picture = ReactElement<{ className?: string }>;

export interface ModalProps extends AriaAttributes {
  onClickClose: () => void;
  title?: ReactNode;
  header?: { icon?: Picture; illustration?: Picture };
  /** A plain string is set as a paragraph. */
  children?: ReactNode;
  /** Stays in place below the scrolling body. */
  fixedContent?: ReactNode;
  /**
   * An empty array still renders the button area; leave the prop out to have none.
   */
  buttons?: readonly ReactElement[];
  buttonsAlignment?: ModalButtonsAlignment;
  type?: ColorType;
  size?: 'small' | 'medium' | 'large';
  width?: number;
  height?: number;
  isFullScreen?: boolean;
  animationEnabled?: boolean;
  hideCloseButton?: boolean;
  showBackButton?: boolean;
  className?: string;
  testId?: string;
}

/**
 * Clones the picture because its class can only be set through its props. The caller's own class
 * is kept beside the added one, and a missing picture renders nothing.
 */
function withClassName(picture: Picture | undefined, className: string): ReactNode {
  return (
    picture &&
    cloneElement(picture, { className: kitClassNames(picture.props.className, className) })
  );
}

/**
 * Either picture may be missing. An empty header object still renders the wrapper, and the body
 * still gets its with-header class.
 */
function ModalHeader({ icon, illustration }: NonNullable<ModalProps['header']>) {
  return (
    <div className="rck-modal__header">
      {withClassName(icon, 'rck-modal__header-icon')}
      {withClassName(illustration, 'rck-modal__header-illustration')}
    </div>
  );
}

/**
 * The scrolling part of the dialog. It carries the id that names the dialog when there is no
 * title. Only a plain string is wrapped in ModalText; elements, arrays and numbers are rendered as
 * they come.
 */
function ModalContent({
  id,
  testId,
  children,
}: {
  id: string;
  testId?: string;
  children: ReactNode;
}) {
  const ref = useRef<HTMLDivElement>(null);
  // The hook needs the scrolling element itself, so the ref belongs on the div that has the
  // scrollable class, not on a wrapper around it.
  useScrollTabStop(ref);

  return (
    <div
      ref={ref}
      id={id}
      className="rck-modal__content-scrollable"
      data-testid={kitTestId('Modal', testId, 'Body_content')}
    >
      {typeof children === 'string' ? <ModalText>{children}</ModalText> : children}
    </div>
  );
}

/**
 * Keys come from the position, so callers may pass buttons without keys. If such a list changes, a
 * button's state stays with its place: one inserted in front takes over the state of the former
 * first button when both are of the same type.
 */
function ModalButtons({
  buttons,
  alignment,
}: {
  buttons: readonly ReactElement[];
  alignment: ModalButtonsAlignment;
}) {
  return (
    <div
      className={kitClassNames(
        alignment === ModalButtonsAlignment.row && 'rck-modal__buttons--row',
        'rck-modal__buttons',
      )}
    >
      {buttons.map((button, position) => (
        <Fragment key={position}>{button}</Fragment>
      ))}
    </div>
  );
}

/**
 * Turns 480 into "480px". Zero counts as not given, just like undefined, so it cannot be used to
 * collapse the dialog.
 */
function inPixels(length: number | undefined): string | undefined {
  return length ? `${length}px` : undefined;
}

export function Modal(props: ModalProps) {
  const { title, header, children, fixedContent, buttons, size, testId } = props;
  const { buttonsAlignment = ModalButtonsAlignment.column, type = ColorType.primary } = props;
  // One generated id serves as the stem for both title and body, which keeps several open dialogs
  // from sharing ids.
  const id = useId();
  const titleId = `${id}title`;
  const contentId = `${id}content`;

  // The label points to the title if there is one, otherwise to the body. The caller's ARIA props
  // are spread after it, so an aria-labelledby among them replaces this default; keep that order.
  return (
    <PortalModal
      aria-labelledby={title ? titleId : contentId}
      {...pickAriaProps(props)}
      closeButtonClassName="rck-modal__close-btn--negative"
      onClose={props.onClickClose}
      modalWrapperClassName={kitClassNames(
        props.isFullScreen && 'rck-modal--fullscreen',
        size && `rck-modal--${size}`,
        props.className,
      )}
      modalWrapperWidth={inPixels(props.width)}
      modalWrapperHeight={inPixels(props.height)}
      animationEnabled={props.animationEnabled}
      hideCloseButton={props.hideCloseButton}
      showBackButton={props.showBackButton}
      testId={testId}
    >
      <div className={`rck-modal rck-modal--${type}`}>
        {header && <ModalHeader {...header} />}
        <div className={kitClassNames('rck-modal__body', header && 'rck-modal__body--with-header')}>
          {title && (
            <Text
              id={titleId}
              variant="title-2-semibold"
              renderAs="h1"
              className="rck-modal__title"
              testId={kitTestId('Modal', testId, 'Title_content')}
            >
              {title}
            </Text>
          )}
          {children && (
            <ModalContent id={contentId} testId={testId}>
              {children}
            </ModalContent>
          )}
          {fixedContent && (
            <div
              className="rck-modal__content-fixed"
              data-testid={kitTestId('Modal', testId, 'Body_content', 'fixed-content')}
            >
              {fixedContent}
            </div>
          )}
          {buttons && <ModalButtons buttons={buttons} alignment={buttonsAlignment} />}
        </div>
      </div>
    </PortalModal>
  );
}
