import type { AppIdentifierRecord } from './studentEventRecord';

export interface DailyUsageRecord {
  readonly date: string;
  readonly hits: number;
}

export interface CategoryUsageRecord {
  readonly hits: number;
  readonly parentCategoryIcon: string;
  readonly parentCategoryName: string;
  readonly categoryName: string;
  readonly usagePercentage: number;
}

export interface SignatureUsageRecord {
  readonly id: string;
  readonly name: string;
  readonly categoryName: string;
  readonly iconUrl: string;
  readonly usagePercentage: number;
  readonly recommendation: string;
  readonly hasReview: boolean;
  readonly appIdentifiers: readonly AppIdentifierRecord[];
}
