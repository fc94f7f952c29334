export interface WebCategoryRecord {
  readonly id: number;
}
