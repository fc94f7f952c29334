import type { AppIdentifierPayload, StudentEventPayload } from '~/api/payloads/school';
import { RESOURCE_FILE_EXTENSIONS } from '~/config/codes/events';
import { rejectMatching } from '~/config/text/urls';
import { createRecord, payloadToFields } from '~/state/core/records/createRecord';

export const STUDENT_EVENT_TYPE_WEB = 5101;
export const STUDENT_EVENT_TYPE_SEARCH = 5103;
export const STUDENT_EVENT_TYPE_VIDEO = 5600;

/** The signature of a search names its engine; compare in lower case. */
export const STUDENT_SIGNATURE_GOOGLE_SEARCH = 'google search';
export const STUDENT_SIGNATURE_YOUTUBE = 'youtube';
export const STUDENT_SIGNATURE_BING = 'bing';
export const STUDENT_SIGNATURE_SEARCH_ENGINES = 'search engines';

/** An app as its store knows it. */
export interface AppIdentifierRecord {
  readonly appIdentifier: string;
  readonly storeUrl: string;
}

export const AppIdentifierRecord = createRecord<AppIdentifierRecord>({
  defaultFields: { appIdentifier: '', storeUrl: '' },
});

export function readAppIdentifiers(
  identifiers: readonly AppIdentifierPayload[] | null | undefined,
): readonly AppIdentifierRecord[] {
  return (identifiers ?? []).map((identifier) => AppIdentifierRecord.fromPayload(identifier));
}

/** One entry of a student's school timeline. */
export interface StudentEventRecord {
  readonly key: string | null;
  readonly dt: string | null;
  readonly type: number | null;
  readonly action: number | null;
  readonly urls: readonly string[];
  readonly categoryName: string | null;
  readonly categoryId: string | number | null;
  /** The site, app or search engine that the school's filter recognised. */
  readonly signatureName: string | null;
  readonly signatureId: string | number | null;
  readonly atSchoolHours: boolean;
  readonly signatureIdentifiedAsApp: boolean;
  readonly hasReview: boolean | null;
  readonly icon: string | null;
  readonly searchTerms: string | null;
  readonly title: string | null;
  readonly url: string | null;
  readonly thumbnail: string | null;
  readonly appIdentifiers: readonly AppIdentifierRecord[];
}

export const StudentEventRecord = createRecord<StudentEventRecord>({
  defaultFields: {
    key: null,
    dt: null,
    type: null,
    action: null,
    urls: [],
    categoryName: null,
    categoryId: null,
    signatureName: null,
    signatureId: null,
    atSchoolHours: false,
    signatureIdentifiedAsApp: false,
    hasReview: null,
    icon: null,
    searchTerms: null,
    title: null,
    url: null,
    thumbnail: null,
    appIdentifiers: [],
  },
  mapIn: (source) => {
    const { urls, app_identifiers } = source as Partial<StudentEventPayload>;
    const visited = rejectMatching(urls ?? [], RESOURCE_FILE_EXTENSIONS);
    return {
      ...payloadToFields<StudentEventRecord>(source),
      urls: visited.map((address) => `https://${address}`),
      appIdentifiers: readAppIdentifiers(app_identifiers),
    };
  },
});

type EventType = Pick<StudentEventRecord, 'type'>;

export function isStudentWebEvent({ type }: EventType): boolean {
  return type === STUDENT_EVENT_TYPE_WEB;
}

export function isStudentSearchEvent({ type }: EventType): boolean {
  return type === STUDENT_EVENT_TYPE_SEARCH;
}

export function isStudentVideoEvent({ type }: EventType): boolean {
  return type === STUDENT_EVENT_TYPE_VIDEO;
}
