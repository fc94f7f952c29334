/*
 * Defines the stored record of a parent's phone as a type and, under the same name, as a factory
 * value, so one import serves both uses.
 */
import { createRecord } from '~/state/core/records/createRecord';

/** A phone on which a parent uses the app. */
export interface ParentDeviceRecord {
  readonly account: number;
  readonly created: string;
  readonly enabled: boolean;
  readonly id: number;
  readonly modified: string;
  readonly name: string;
  readonly platform: number;
  readonly pushToken: string | null;
  readonly registrationId: string | null;
  readonly timezone: string;
  readonly version: string;
  readonly visits: number;
  readonly lastip: string;
  readonly lastseen: string;
}

/**
 * Each field of the interface has a default here. The two push fields start as null, which keeps
 * "no token" apart from an empty text.
 */
export const ParentDeviceRecord = createRecord<ParentDeviceRecord>({
  defaultFields: {
    account: 0,
    created: '',
    enabled: false,
    id: 0,
    modified: '',
    name: '',
    platform: 0,
    pushToken: null,
    registrationId: null,
    timezone: '',
    version: '',
    visits: 0,
    lastip: '',
    lastseen: '',
  },
});
