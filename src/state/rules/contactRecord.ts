import type { ContactStatus, ContactType } from '~/config/codes/rules';

/** Somebody who is told when a child presses the panic button. */
export interface ContactRecord {
  readonly id: number;
  readonly name: string;
  readonly contact: string;
  readonly type: ContactType;
  readonly status: ContactStatus;
}
