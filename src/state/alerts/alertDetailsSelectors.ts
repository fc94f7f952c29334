import type { RootState } from '~/state/core/rootState';
import type { MessageAlertRecord } from './messageAlertRecord';
import type { SearchAlertRecord } from './searchAlertRecord';

export function getMessageAlertDetailsStatus({
  messageAlerts,
}: RootState): RootState['messageAlerts']['messageAlertDetailsStatus'] {
  return messageAlerts.messageAlertDetailsStatus;
}

/** The alert that was asked for last: null before any, undefined until it has come. */
export function getActiveMessageAlert({
  messageAlerts: { activeMessageAlertId: id },
  records,
}: RootState): MessageAlertRecord | null | undefined {
  return id === null ? null : records.messageAlerts[id];
}

export function getSearchAlertDetailsStatus({
  searchAlerts,
}: RootState): RootState['searchAlerts']['searchAlertDetailsStatus'] {
  return searchAlerts.searchAlertDetailsStatus;
}

/** As `getActiveMessageAlert`, for searches. */
export function getActiveSearchAlert({
  searchAlerts: { activeSearchAlertKey: key },
  records,
}: RootState): SearchAlertRecord | null | undefined {
  return key === null ? null : records.searchAlerts[key];
}
