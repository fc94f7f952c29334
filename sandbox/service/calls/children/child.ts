import type { ProfilePayload } from '~/api/payloads/profiles';
import type { Call, Handler } from '../../http';
import type { World } from '../../world';
import { authorized, notFound } from '../authorized';

type ChildHandler = (
  call: Call,
  world: World,
  profile: ProfilePayload,
) => Response | Promise<Response>;

/** For calls about one child of the family, whom the address names by id or by uid. */
export function ofChild(handler: ChildHandler): Handler {
  return authorized((call, world) => {
    const { profileId, profileUid } = call.params;
    const profile = world.family.profiles.find(
      ({ id, uid }) => String(id) === profileId || uid === profileUid,
    );
    return profile ? handler(call, world, profile) : notFound('The profile');
  });
}
