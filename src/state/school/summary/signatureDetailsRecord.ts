/*
 * Builds the record of an app's or website's review from three nested levels: the details hold a
 * review, and the review holds a reviewer. Each level has defaults, and the outer two name the
 * inner record as a dependency. The records are declared from the inside out because create() runs
 * while the module loads, when a const declared further down can't be read yet.
 */
import { createRecord, payloadToFields } from '~/state/core/records/createRecord';

export interface ReviewerRecord {
  readonly name: string;
  readonly description: string;
  readonly profileImageUrl: string;
}

export interface SignatureReviewRecord {
  readonly recommendation: string;
  readonly review: string;
  readonly reviewDate: string;
  readonly risks: readonly { readonly name: string; readonly brevantaValue: string }[];
  /**
   * Undefined when no rating is given, so that it can't be mistaken for an age of 0.
   */
  readonly ageRating: number | undefined;
  readonly reviewer: ReviewerRecord;
}

/** The review of one app or website that a student used. */
export interface SignatureDetailsRecord {
  readonly name: string;
  readonly id: string;
  readonly iconUrl: string;
  readonly hubLink: string;
  readonly playStoreUrl: string;
  readonly appStoreUrl: string;
  readonly categoryName: string;
  readonly review: SignatureReviewRecord;
}

const ReviewerRecord = createRecord<ReviewerRecord>({
  defaultFields: { name: '', description: '', profileImageUrl: '' },
});

const SignatureReviewRecord = createRecord<SignatureReviewRecord>({
  defaultFields: {
    recommendation: 'NOT_RATED',
    review: '',
    reviewDate: '',
    risks: [],
    ageRating: undefined,
    reviewer: ReviewerRecord.create(),
  },
  // Ensures that risks is a list even when the payload has null or nothing there, so readers can
  // loop over it unchecked.
  mapIn: (payload) => {
    const review = payloadToFields<SignatureReviewRecord>(payload);
    return { ...review, risks: review.risks ?? [] };
  },
  recordDependencies: [{ field: 'reviewer', dependencyRecordOperations: ReviewerRecord }],
});

export const SignatureDetailsRecord = createRecord<SignatureDetailsRecord>({
  defaultFields: {
    name: '',
    id: '',
    iconUrl: '',
    hubLink: '',
    playStoreUrl: '',
    appStoreUrl: '',
    categoryName: '',
    review: SignatureReviewRecord.create(),
  },
  recordDependencies: [{ field: 'review', dependencyRecordOperations: SignatureReviewRecord }],
});
