import { api } from '~/api/client';
import { createInOrder } from '~/api/inOrder';
import { whileOpen } from '~/platform/whileOpen';
import type { AppThunk } from '~/state/core/rootState';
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

/** As the service has it by now. Where that can't be had, a change builds on what is shown. */
export function readCurrentDevice(id: number): AppThunk<Promise<DeviceRecord>> {
  return async (_dispatch, getState) => {
    const shown = getDeviceById(getState(), id);
    if (!shown) throw new Error('The device is gone');
    const reading = api.devices.get().then((devices) => devices.find((device) => device.id === id));
    const current = await whileOpen(reading).catch(() => undefined);
    return current ? DeviceRecord.fromPayload(current) : shown;
  };
}

/** The service takes a device whole. What was changed elsewhere meanwhile stays. */
export function putDevice(
  id: number,
  change: (current: DeviceRecord) => DeviceRecord,
): AppThunk<Promise<DeviceRecord>> {
  return async (dispatch) => {
    const device = change(await dispatch(readCurrentDevice(id)));
    await api.device.put({ deviceId: id }, DeviceRecord.serialize(device));
    return device;
  };
}
