/*
 * Shows a notification held in state.notifications as a dialog with a title, a markdown body and
 * one button. Until the content is there the body is a loader and the button is left out. Links in
 * the body and the button's redirect both go through followCustomNotificationLink, which is told
 * by 'markdown' or 'footer' where the press came from.
 */
import type { MouseEvent, ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { renderMarkdown } from '~/config/text/markdown';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Link } from '~/kit/buttons/Link';
import { IconType } from '~/kit/icons/iconType';
import { useLeaveEmptyModal } from '~/shell/hosts/useLeaveEmptyModal';
import { FadedScroll } from '~/shell/scroll/FadedScroll';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { ParLoader } from '~/shell/widgets/loading/ParLoader';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { EMPTY_CUSTOM_NOTIFICATION } from '~/state/devices/push/customNotificationSlice';
import {
  closeCustomNotificationModal,
  followCustomNotificationLink,
} from '~/state/devices/push/customNotificationThunks';
import './CustomNotificationModal.css';

interface MessageLinkProps {
  readonly href?: string | null;
  readonly children?: ReactNode;
}

function MessageLink({ href, children }: MessageLinkProps) {
  const dispatch = useAppDispatch();
  // A link without an address has nowhere to lead, so only its text is shown.
  if (!href) return children;
  const follow = (event: MouseEvent) => {
    // Without this the browser would follow href by itself, beside the thunk that handles the
    // address.
    event.preventDefault();
    dispatch(followCustomNotificationLink('markdown')(href));
  };
  return (
    <Link href={href} onClick={follow}>
      {children}
    </Link>
  );
}

/**
 * Defined outside the component so that the same mapping and component type serve each render.
 */
const MESSAGE_PARTS = { a: MessageLink };

/** A message that the service wrote, from a push message. */
export function CustomNotificationModal() {
  const dispatch = useAppDispatch();
  const { modal, awaitedKey } = useSelector((state: RootState) => state.notifications);
  const { className, headerText, buttonText, redirect, markdown } = modal;
  // Compared by identity: only the slice's own constant counts as empty, and a copy with equal
  // fields would be drawn as a message.
  const isEmpty = modal === EMPTY_CUSTOM_NOTIFICATION;
  // An awaited key means that content may still come, so the empty dialog stays with its loader;
  // without one there is nothing to wait for.
  useLeaveEmptyModal(isEmpty && awaitedKey === null);

  const close = () => dispatch(closeCustomNotificationModal());
  const press = () =>
    redirect === null ? close() : dispatch(followCustomNotificationLink('footer')(redirect));

  return (
    <InfoModal
      title={headerText}
      icon={className === 'modal--alert' ? IconType.exclamationCircle : null}
      onClose={close}
      testId="custom-notification-modal"
      buttons={
        isEmpty
          ? []
          : [
              <Button key="follow" size={ButtonSize.medium} block onClick={press}>
                {buttonText}
              </Button>,
            ]
      }
    >
      {isEmpty ? (
        <ParLoader />
      ) : (
        <FadedScroll label={headerText} className="par-custom-notification">
          {renderMarkdown(markdown, MESSAGE_PARTS)}
        </FadedScroll>
      )}
    </InfoModal>
  );
}
