import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick } from '~/observers/track';
import { openAlertResource } from '~/state/alerts/guidanceCategories';
import type { AlertCategoryRecord } from '~/state/alerts/messageAlertRecord';
import type { AppThunk } from '~/state/core/rootState';
import { getProfileByUid } from '~/state/profiles/profileSelectors';

/** From an alert to the guidance for its gravest category. */
export function openAlertGuidance(category: AlertCategoryRecord, profileUid: string): AppThunk {
  return (dispatch, getState) => {
    const options = {
      category: category.name,
      profile_id: String(getProfileByUid(getState(), profileUid)?.id ?? ''),
      alert_severity_level: category.severity,
    };
    trackButtonClick(
      GenericPageNames.SmartAlertsDetailsDrawer,
      ButtonNames.AlertInsightsAccessBanner,
      format({ options }),
    );
    dispatch(openAlertResource(category));
  };
}
