import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { useDrawerTitleId } from '~/kit/overlay/drawer/drawerContext';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { markNotificationRead } from '~/state/alerts/notifications/notificationsThunks';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileByUid } from '~/state/profiles/profileSelectors';
import keyboardPicture from './keyboard-setup.svg';
import './KeyboardSetupDrawer.css';

interface KeyboardSetupParams {
  readonly profileUid: string;
  /** The notice that led here, if one did. */
  readonly notificationItemUid: string;
}

const bold = { 1: (text: string) => <strong key="bold">{text}</strong> };

function Instructions({ childName }: { readonly childName: string }) {
  const titleId = useDrawerTitleId();
  return (
    <div className="par-keyboard-setup">
      <img src={keyboardPicture} alt="" />
      <h1 id={titleId}>{translate('Get alerts with Brevanta keyboard')}</h1>
      <p>
        {translate(
          "The Brevanta keyboard captures your child's keystrokes to provide you the tone and context of their messages and notes.",
        )}
      </p>
      <p>
        {translate("On {{childName}}'s device, go to", { childName })}
        <strong className="par-keyboard-setup__path">
          {translate('Settings > General > Keyboard > Keyboards')}
        </strong>
      </p>
      <p>
        {translate(
          'Set Brevanta as the main keyboard and {1}remove the other keyboards.{/1}',
          bold,
        )}
      </p>
    </div>
  );
}

/** How a child's iPhone gets the keyboard that tells what is written on it. */
export function KeyboardSetupDrawer({
  params: { profileUid = '', notificationItemUid },
  onDrawerClose,
  onDrawerGoBack,
}: DrawerProps<KeyboardSetupParams>) {
  const dispatch = useAppDispatch();
  const childName = useSelector((state: RootState) => getProfileByUid(state, profileUid)?.name);

  useEffect(() => {
    if (notificationItemUid) dispatch(markNotificationRead(notificationItemUid));
  }, [dispatch, notificationItemUid]);

  // A link may name a child that the family doesn't have.
  useEffect(() => {
    if (childName === undefined) onDrawerClose();
  }, [childName, onDrawerClose]);
  if (childName === undefined) return null;

  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onGoBack={onDrawerGoBack} />
      <DrawerBody>
        <Instructions childName={childName} />
      </DrawerBody>
      <DrawerFooter>
        <Button block size={ButtonSize.medium} onClick={onDrawerClose}>
          {translate('Ok')}
        </Button>
      </DrawerFooter>
    </DrawerContainer>
  );
}
