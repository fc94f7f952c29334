import type { NativeMaps } from '~/platform/nativeMaps';
import { createStreetMap } from './streetMap';

/** The phone's maps, drawn without a connection. */
export function createNativeMaps(): NativeMaps {
  return { setBackgroundColor: () => {}, createMap: createStreetMap };
}
