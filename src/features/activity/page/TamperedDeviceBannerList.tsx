import { useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { IconType } from '~/kit/icons/iconType';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import { getProfileTamperedDevices } from '~/state/devices/deviceSelectors';
import { goTo } from '~/state/navigation/navigate';

const MAX_BANNERS = 2;

function TamperedDeviceBanner({ id, name }: Pick<DeviceRecord, 'id' | 'name'>) {
  const dispatch = useAppDispatch();
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed) return null;
  return (
    <AlertBox
      type={AlertBoxType.error}
      icon={IconType.exclamationCircle}
      fullWidth
      rounded={false}
      showCloseIcon
      onClose={() => setIsClosed(true)}
    >
      <strong>{translate('Tampering detected')}</strong>
      <br />
      {translate('{1}Remove {{deviceName}}{/1} and reinstall', {
        deviceName: name,
        1: (text) => (
          <TransparentButton
            inline
            className="TamperedDeviceBannerList__link"
            onClick={() => dispatch(goTo(`/devices/${id}`))}
          >
            {text}
          </TransparentButton>
        ),
      })}
    </AlertBox>
  );
}

/** Without protection, a device tells nothing: the timeline would look calm. */
export function TamperedDeviceBannerList({ profileId }: { readonly profileId: number }) {
  const devices = useSelector((state: RootState) => getProfileTamperedDevices(state, profileId));
  return devices
    .slice(0, MAX_BANNERS)
    .map(({ id, name }) => <TamperedDeviceBanner key={id} id={id} name={name} />);
}
