import { api } from '~/api/client';
import { createInOrder } from '~/api/inOrder';
import { whileOpen } from '~/platform/whileOpen';
import type { AppThunk } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { lookAgain } from '~/state/core/saving/changeSurely';
import { DeviceRecord } from '~/state/devices/deviceRecord';
import { getDeviceById } from '~/state/devices/deviceSelectors';

const inOrder = createInOrder();

/** Of one device, one change is under way at a time: the next builds on what the service has then. */
export async function changeDeviceInOrder<Result>(
  id: number,
  send: () => Promise<Result>,
): Promise<Result> {
  try {
    return await inOrder(String(id), send);
  } finally {
    api.devices.removeCache();
  }
}

async function readDevice(id: number): Promise<DeviceRecord | undefined> {
  const found = (await api.devices.get()).find((device) => device.id === id);
  return found && DeviceRecord.fromPayload(found);
}

/** Catches the failure of a change that the device may have got all the same. */
export function lookAtDevice(id: number, hasChange: (saved: DeviceRecord) => boolean) {
  return lookAgain(() => readDevice(id), hasChange);
}

/** As the service has it by now. Where that can't be had, a change builds on what is shown. */
export function readCurrentDevice(id: number): AppThunk<Promise<DeviceRecord>> {
  return async (_dispatch, getState) => {
    const shown = getDeviceById(getState(), id);
    if (!shown) throw new Error('The device is gone');
    return (await whileOpen(readDevice(id)).catch(() => undefined)) ?? shown;
  };
}

/** The service takes a device whole. What was changed elsewhere meanwhile stays. */
export function putDevice(
  id: number,
  change: (current: DeviceRecord) => DeviceRecord,
): AppThunk<Promise<DeviceRecord>> {
  return async (dispatch) => {
    const device = change(await dispatch(readCurrentDevice(id)));
    await api.device
      .put({ deviceId: id }, DeviceRecord.serialize(device))
      .catch(lookAtDevice(id, (saved) => sameValue(change(saved), saved)));
    return device;
  };
}
