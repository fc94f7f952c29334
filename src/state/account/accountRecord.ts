/*
 * Defines the account as the store holds it and how a payload of the service becomes one. Fields
 * are first renamed from snake case, then mapIn derives or normalises some of them, while the
 * nested token key is handled by a record of its own. The defaults stand for nobody being signed
 * in, with an id of 0. The record also has to survive being serialized and read again.
 */
import { LANGUAGE, type Language } from '~/config/screens/languages';
import { createRecord, payloadToFields } from '~/state/core/records/createRecord';

export const SCHOOL_LINKED_STATUS = {
  linked: 'linked',
  unlinked: 'unlinked',
  pendingStudentsValidation: 'pending_students_validation',
  noLinkedStudents: 'no_linked_students',
  pendingExtraStudentsValidation: 'pending_extra_students_validation',
} as const;
/**
 * The union of the values, such as 'pending_students_validation', not of the keys.
 */
export type SchoolLinkedStatus = (typeof SCHOOL_LINKED_STATUS)[keyof typeof SCHOOL_LINKED_STATUS];

/** Key and initialisation vector of the links in panic alerts. Never logged, never reported. */
export interface TokenKeyRecord {
  readonly initVector: string;
  readonly key: string;
}

/**
 * Shares its name with the interface: one is the type, the other the operations for it, and an
 * import brings both.
 */
export const TokenKeyRecord = createRecord<TokenKeyRecord>({
  defaultFields: { initVector: '', key: '' },
});

export interface AccountRecord {
  readonly id: number;
  readonly uid: string;
  readonly name: string;
  readonly email: string;
  readonly surname: string;
  readonly fullname: string;
  readonly locale: Language;
  readonly timezone: string;
  readonly devicesCount: number;
  readonly profilesCount: number;
  readonly country: string;
  readonly isDailyReport: boolean;
  readonly isWeeklyReport: boolean;
  readonly tokenKey: TokenKeyRecord;
  readonly created: string;
  /** Set for an additional parent: the account of the family that they help to look after. */
  readonly masterAccountId: number | null;
  readonly masterAccountUid: string | null;
  readonly schoolLinkedStatus: SchoolLinkedStatus | null;
  readonly telephone: string;
  readonly routines: boolean;
  readonly twoFactorAuthEnabled: boolean;
  readonly twoFactorAuthEnabledAt: string | null;
  readonly validated: boolean;
  readonly telephoneValidated: boolean;
  readonly accountRecoveryEnabledAt: string | null;
}

/**
 * emailAuthValidated exists only on the way in: mapIn folds it into validated, so AccountRecord
 * doesn't declare it.
 */
type AccountFields = Partial<AccountRecord> & { readonly emailAuthValidated?: boolean | null };

export const AccountRecord = createRecord<AccountRecord>({
  defaultFields: {
    id: 0,
    uid: '',
    name: '',
    email: '',
    surname: '',
    fullname: '',
    locale: LANGUAGE.notSet,
    timezone: '',
    devicesCount: 0,
    profilesCount: 0,
    country: '',
    isDailyReport: false,
    isWeeklyReport: false,
    tokenKey: TokenKeyRecord.create(),
    created: '',
    masterAccountId: null,
    masterAccountUid: null,
    schoolLinkedStatus: null,
    telephone: '',
    routines: false,
    twoFactorAuthEnabled: false,
    twoFactorAuthEnabledAt: null,
    validated: false,
    telephoneValidated: false,
    accountRecoveryEnabledAt: null,
  },
  recordDependencies: [
    {
      field: 'tokenKey',
      payloadField: 'token_key',
      dependencyRecordOperations: TokenKeyRecord,
    },
  ],
  // The spread comes first so that the derived fields replace what was sent. Empty names are
  // filtered out before joining, so 'Marta' without a surname gives 'Marta' with no trailing
  // space. With ??, an emailAuthValidated of false is kept, and only null or undefined falls back
  // to validated. The flags passed through Boolean end up false when the payload lacks them.
  mapIn: (payload) => {
    const fields: AccountFields = payloadToFields(payload);
    return {
      ...fields,
      fullname: [fields.name, fields.surname].filter(Boolean).join(' '),
      twoFactorAuthEnabled: Boolean(fields.twoFactorAuthEnabled),
      twoFactorAuthEnabledAt: fields.twoFactorAuthEnabledAt ?? null,
      accountRecoveryEnabledAt: fields.accountRecoveryEnabledAt ?? null,
      validated: Boolean(fields.emailAuthValidated ?? fields.validated),
      telephoneValidated: Boolean(fields.telephoneValidated),
    };
  },
});

/** Whether this parent was invited into the account of another one. */
export function isDelegatedAccount(account: Pick<AccountRecord, 'masterAccountId'>): boolean {
  // Both null and 0 count as not invited, as no real account has the default id 0.
  return Boolean(account.masterAccountId);
}
