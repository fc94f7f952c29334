/*
 * Lets someone view and change stored client state by hand: a rating date of the account, a few
 * persisted flags and times, and the geocode cache. Values are read from the Redux store with
 * selectors and edits go back as dispatched actions, so a field shows its new value once the store
 * has changed. The persisted times pass through toStoredTime first, while the rating date is
 * dispatched as entered. Clearing the geocode cache bypasses the store and works on localStorage
 * directly.
 */
import { shallowEqual, useSelector } from 'react-redux';
import { ISO_LOCAL_DATE_TIME_FORMAT, formatPattern } from '~/config/dates/patterns';
import { toDeviceTime } from '~/config/dates/zones';
import { GEOCODE_CACHE_KEY } from '~/config/screens/support';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import { getRatingPopupLastDate } from '~/state/account/accountSelectors';
import { setRatingPopupLastDate } from '~/state/account/accountSlice';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import {
  getPersistentStorageItem,
  lastInteractionChanged,
  setItem,
} from '~/state/session/storage/persistedKeysSlice';
import { DateTimeField } from './DateTimeField';
import { DiagnosticsAction, DiagnosticsSection } from './DiagnosticsSection';

/**
 * The order matters within StoredFlags: it sets the order of the switches and pairs each key with
 * its value by index.
 */
const DIAGNOSTICS_FLAG_KEYS = [
  'welcomeModalShown',
  'panicRulesTourShown',
  'externalNavigationAccepted',
] as const;
const DIAGNOSTICS_TIME_KEYS = [
  'installationTs',
  'sessionStartTs',
  'appRateRateTs',
  'appRateFeedbackTs',
  'appRateRemindMeLaterTs',
] as const;

/** Reads what was entered as a time of UTC. Nothing valid gives an empty text. */
function toStoredTime(entered: string): string {
  // The added Z makes the entry count as UTC whatever zone the browser is in: 2024-03-01T08:30
  // becomes 2024-03-01T08:30:00.000Z.
  const time = Date.parse(`${entered}Z`);
  return Number.isNaN(time) ? '' : new Date(time).toISOString();
}

export function ApiOptionsSection() {
  const dispatch = useAppDispatch();
  const stored = useSelector(getRatingPopupLastDate);
  return (
    <DiagnosticsSection title="🗃 API Options">
      <DateTimeField
        id="ratingPopupLastDate"
        label="Rating Popup Last Date"
        value={formatPattern(toDeviceTime(new Date(stored)), ISO_LOCAL_DATE_TIME_FORMAT)}
        onChange={(text) => dispatch(setRatingPopupLastDate(text))}
      />
    </DiagnosticsSection>
  );
}

/** Only what is listed here is read: tokens are stored beside it. */
function useStoredValue(key: Parameters<typeof getPersistentStorageItem>[1]): string {
  return useSelector((state: RootState) => getPersistentStorageItem(state, key));
}

function StoredFlags() {
  const dispatch = useAppDispatch();
  // The map builds a new array on each run, so shallowEqual compares the entries instead; without
  // it, any change in the store would render the switches again.
  const values = useSelector(
    (state: RootState) => DIAGNOSTICS_FLAG_KEYS.map((key) => getPersistentStorageItem(state, key)),
    shallowEqual,
  );
  return (
    <SettingList>
      {DIAGNOSTICS_FLAG_KEYS.map((key, index) => {
        // Flags are stored as text: only 'true' counts as on, and switching off writes an empty
        // text rather than removing the key.
        const isOn = values[index] === 'true';
        return (
          <SettingRow
            key={key}
            title={key}
            switchId={`storage_toggle_${key}`}
            isOn={isOn}
            onChange={() => dispatch(setItem(key, isOn ? '' : 'true'))}
          />
        );
      })}
    </SettingList>
  );
}

/**
 * One component per key keeps the useStoredValue hook out of the map callback in StorageSection.
 */
function StoredTime({ name }: { readonly name: (typeof DIAGNOSTICS_TIME_KEYS)[number] }) {
  const dispatch = useAppDispatch();
  return (
    <DateTimeField
      id={`datetime-${name}`}
      label={name}
      value={useStoredValue(name)}
      onChange={(text) => dispatch(setItem(name, toStoredTime(text)))}
    />
  );
}

export function StorageSection() {
  const dispatch = useAppDispatch();
  const lastInteraction = useStoredValue('lastInteractionTs');
  // Unlike StoredTime, which stores an empty text for an invalid entry, this drops the entry and
  // keeps the old time.
  const setLastInteraction = (text: string) => {
    const time = toStoredTime(text);
    // A session without this time would never end by itself.
    if (time) dispatch(lastInteractionChanged(time));
  };
  return (
    <DiagnosticsSection title="💾 Storage">
      <StoredFlags />
      {DIAGNOSTICS_TIME_KEYS.map((name) => (
        <StoredTime key={name} name={name} />
      ))}
      <DateTimeField
        id="update_lastineraction"
        label="Set last interaction TS (session)"
        value={lastInteraction}
        onChange={setLastInteraction}
      />
      <DiagnosticsAction onClick={() => localStorage.removeItem(GEOCODE_CACHE_KEY)}>
        Clear geocode cache
      </DiagnosticsAction>
    </DiagnosticsSection>
  );
}
