import { tenant } from '~/config/tenant';
import { getAccountLocale } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { navigate } from '~/state/navigation/navigate';
import { openExternal } from '~/state/navigation/openers/outside';
import { openProtectADevice } from '~/state/navigation/openers/profiles';
import { areAllProfilesWithoutDevice } from '~/state/profiles/profileSelectors';

/** A family without devices has nothing to pause: it is led to its first device. */
export function pauseFamily(openFamilyPause: () => void): AppThunk {
  return (dispatch, getState) => {
    if (areAllProfilesWithoutDevice(getState())) dispatch(openProtectADevice());
    else openFamilyPause();
  };
}

/** Where the children's only school has tips of its own, these come first. */
export function openParentingTips(): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    const schools = Object.values(state.records.schoolInfo);
    const schoolLink = schools.length === 1 && schools[0]?.schoolSafetyHubLink;
    if (schoolLink) {
      dispatch(openExternal(schoolLink));
      return;
    }
    const { link } = tenant.tenant.marketing.public_site;
    const src = `${link}/${getAccountLocale(state).toLowerCase()}/blog/`;
    dispatch(navigate()({ type: 'external:public:site', src, openInIOS: true }));
  };
}
