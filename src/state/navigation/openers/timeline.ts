import { goTo } from '~/state/navigation/navigate';
import { openModal } from './modals';

type ProfileId = string | number;

interface TimelineTarget {
  readonly profileId: ProfileId;
  readonly filter?: string | undefined;
  readonly replaceNavigation?: boolean;
}

export function navigateToActivityTimeline({
  profileId,
  filter,
  replaceNavigation,
}: TimelineTarget) {
  const suffix = filter ? `/filter/${filter}` : '';
  return goTo(`/profiles/${profileId}/activity-timeline${suffix}`, replaceNavigation);
}

export function replaceWithThreatAlerts(profileId: ProfileId) {
  const filter = 'threat_alerts';
  return navigateToActivityTimeline({ profileId, filter, replaceNavigation: true });
}

export function getSchoolTimelinePath(profileId: ProfileId): string {
  return `/profiles/${profileId}/school/timeline`;
}

export function navigateToSchoolTimeline(profileId: ProfileId, isReplacing = false) {
  return goTo(getSchoolTimelinePath(profileId), isReplacing);
}

export function navigateToFamilyAndSchool(profileId: ProfileId) {
  return goTo(`/profiles/${profileId}/family-and-school`);
}

export function openActivityTimelineDelegationInfo() {
  return openModal('modal/ActivityTimelineDelegationInfo');
}
