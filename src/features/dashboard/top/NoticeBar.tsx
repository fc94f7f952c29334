/*
 * Wraps a message in an AlertBox with a solid icon, square corners on phones, and a close button
 * if the owner passes a handler. The bar keeps no state: the owner must stop rendering it.
 */
import type { ReactNode } from 'react';
import { AlertBox } from '~/kit/cards/AlertBox';
import type { AlertBoxType } from '~/kit/cards/cardType';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, type IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { passFocusOn } from './passFocusOn';
import './NoticeBar.css';

interface NoticeBarProps {
  readonly type: AlertBoxType;
  readonly icon: IconType;
  readonly testId: string;
  readonly className?: string;
  /**
   * Left out, the bar has no close icon and no handler reaches the AlertBox.
   */
  readonly onClose?: (() => void) | undefined;
  readonly children: ReactNode;
}

/** One message above a page. On phones it reaches from edge to edge. */
export function NoticeBar({ icon, onClose, children, ...box }: NoticeBarProps) {
  const { isMobile } = useScreenSize();
  return (
    <AlertBox
      {...box}
      fullWidth
      rounded={!isMobile}
      icon={<Icon type={icon} family={IconFamily.solid} />}
      showCloseIcon={onClose !== undefined}
      {...(onClose && {
        onClose: () => {
          // Must come before onClose: once the pressed button has left the page, its place can't
          // be used to find the next heading.
          passFocusOn();
          onClose();
        },
      })}
    >
      <Text variant="body-2-semibold" className="par-notice-bar__text">
        {children}
      </Text>
    </AlertBox>
  );
}
