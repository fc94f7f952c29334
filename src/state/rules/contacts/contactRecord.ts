import type { ContactPayload } from '~/api/payloads/account';
import {
  CONTACT_STATUS,
  CONTACT_TYPE,
  type ContactStatus,
  type ContactType,
} from '~/config/codes/rules';
import { createRecord } from '~/state/core/records/createRecord';

/** Somebody who is told when a child presses the panic button. */
export interface ContactRecord {
  /** -1 until the contact is saved. */
  readonly id: number;
  readonly name: string;
  readonly contact: string;
  readonly type: ContactType | undefined;
  readonly status: ContactStatus | undefined;
}

export const ContactRecord = createRecord<ContactRecord, ContactPayload>({
  defaultFields: {
    id: -1,
    name: '',
    contact: '',
    type: CONTACT_TYPE.Phone,
    status: CONTACT_STATUS.Verified,
  },
  // A contact that comes without a type or a status must not pass for a verified phone.
  mapIn: (payload) => ({ type: undefined, status: undefined, ...payload }),
});
