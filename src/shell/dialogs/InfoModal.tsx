/*
 * Shows a message in ModalInfo with an icon, a text, an optional notice and its buttons. The
 * closing function is chosen once and serves both the modal itself and the default button.
 */
import type { ReactElement, ReactNode } from 'react';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { ModalInfo } from '~/kit/overlay/modal/ModalInfo';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';

export interface InfoModalProps {
  readonly title?: ReactNode;
  /** A plain string is set as a paragraph. */
  readonly children?: ReactNode;
  /**
   * Left out, it becomes the info circle; null is kept, as a default applies only to undefined,
   * and shows no icon.
   */
  readonly icon?: IconType | ReactElement<{ className?: string }> | null;
  readonly iconColor?: IconColor;
  readonly size?: 'small' | 'medium';
  /** Stands below the text, set apart. */
  readonly notice?: ReactNode;
  readonly buttonText?: ReactNode;
  readonly buttonTestId?: string;
  /** Instead of the one button that closes. */
  readonly buttons?: readonly ReactElement[];
  /** Without it, closing goes back to the page. */
  readonly onClose?: () => void;
  readonly className?: string;
  readonly testId?: string;
}

/** Explains something, and closes with its one button. */
export function InfoModal({
  title,
  children,
  icon = IconType.infoCircle,
  iconColor = IconColor.secondary,
  size = 'small',
  notice,
  buttonText = translate('Ok'),
  buttonTestId,
  buttons,
  onClose,
  className,
  testId,
}: InfoModalProps) {
  const dispatch = useAppDispatch();
  // The default moves through the navigation history, so it fits a modal that was itself opened by
  // a navigation.
  const close = onClose ?? (() => dispatch(goBack()));
  // A string is taken as an icon type and drawn in iconColor. An element is used as it is, and
  // iconColor does not touch it.
  const header =
    typeof icon === 'string' ? (
      <Icon type={icon} family={IconFamily.solid} size={IconSize.x3} color={iconColor} />
    ) : (
      icon
    );

  // The header prop is left out altogether when there is no icon. Given buttons replace the
  // default one even as an empty array, since ?? falls back only on null and undefined; buttonText
  // and buttonTestId then have no effect.
  return (
    <ModalInfo
      title={title}
      {...(header && { header: { icon: header } })}
      size={size}
      onClickClose={close}
      alertBoxText={notice}
      className={className}
      testId={testId}
      buttons={
        buttons ?? [
          <Button key="close" size={ButtonSize.medium} block testId={buttonTestId} onClick={close}>
            {buttonText}
          </Button>,
        ]
      }
    >
      {children}
    </ModalInfo>
  );
}
