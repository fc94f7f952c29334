/*
 * Builds the support chat's texts about children and devices from the store.
 */
import { createSelector } from '~/state/core/selectorTools';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { formatSupportChatDevices, formatSupportChatProfiles } from './supportChat';

export const getSupportChatProfiles = createSelector([getProfiles], formatSupportChatProfiles);

/**
 * An id without a record gives undefined, which the formatter leaves out.
 */
export const getSupportChatDevices = createSelector(
  [(state) => state.devices.result, (state) => state.records.devices],
  (ids, records) => formatSupportChatDevices(ids.map((id) => records[id])),
);
