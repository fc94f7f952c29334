import type { ApplicationAction } from '~/config/codes/rules';
import { goTo } from '~/state/navigation/navigate';
import { openModal, toModalPath } from './modals';

type ProfileId = string | number;

export function replaceWithAppRules(profileId: ProfileId) {
  return goTo(`/profiles/${profileId}/rules/appRules`, true);
}

const PAGE_WITH_APPS = { appRules: 'rules/appRules', timeline: 'activity-timeline' } as const;

function openAppModal(
  name: 'NonBlockableAppModal' | 'NonTimeRestrictableAppModal',
  context: keyof typeof PAGE_WITH_APPS,
  profileId: ProfileId,
  appKey: string,
) {
  const page = `/profiles/${profileId}/${PAGE_WITH_APPS[context]}`;
  return goTo(`${page}/modal/${name}/${encodeURIComponent(appKey)}`);
}

export function openNonBlockableAppModal(
  context: keyof typeof PAGE_WITH_APPS,
  profileId: ProfileId,
  appKey: string,
) {
  return openAppModal('NonBlockableAppModal', context, profileId, appKey);
}

export function openNonTimeRestrictableAppModal(profileId: ProfileId, appKey: string) {
  return openAppModal('NonTimeRestrictableAppModal', 'appRules', profileId, appKey);
}

export function openKeepOrOverrideCategoryAppExceptions(
  categoryId: string | number,
  action: ApplicationAction,
) {
  return openModal(toModalPath('KeepOrOverrideCategoryAppExceptions', { categoryId, action }));
}

export function openWebCategoryBlockedBySchool(categoryId: string) {
  return openModal(toModalPath('WebCategoryBlockedBySchoolModal', { categoryId }));
}

export function openLocationInfo() {
  return openModal('modal/LocationInfoModal');
}
