import { api } from '~/api/client';
import type { ProfileBody, ProfilePayload } from '~/api/payloads/profiles';
import type { AppThunk } from '~/state/core/rootState';
import { changeSurely } from '~/state/core/saving/changeSurely';
import { ProfileRecord } from './profileRecord';
import { requestModifyProfile } from './profilesSlice';
import { saveProfile } from './profilesThunks';

function toBody(profile: ProfilePayload): ProfileBody {
  if (!profile?.id) throw new Error('The service did not tell the profile');
  return ProfileRecord.serialize(ProfileRecord.fromPayload(profile));
}

/** Saves what a parent changed of a child since `before`; rejects unless the service has it. */
export function updateProfile(
  profileId: number,
  before: ProfileBody,
  after: ProfileBody,
): AppThunk<Promise<unknown>> {
  const params = { profileId };
  return saveProfile(requestModifyProfile(), () =>
    changeSurely({
      before,
      after,
      read: () => api.profiles.get(params),
      toBody,
      put: (body) => api.profiles.put(params, body),
    }),
  );
}
