import { api } from '~/api/client';
import type { AppThunk } from '~/state/core/rootState';
import { Feature } from './featureRecord';
import { receiveFeatures } from './featuresSlice';

export async function fetchFeatures(
  client: Pick<typeof api, 'features'>,
): Promise<ReturnType<typeof receiveFeatures>> {
  const { features } = await client.features.get();
  return receiveFeatures(features.map((feature) => Feature.fromPayload(feature)));
}

/** For the start of a session, which waits for it. Screens dispatch `requestFeatures`. */
export function loadFeatures(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(await fetchFeatures(api));
  };
}
