/**
 * One entry of a key-value store. Account options hold plain texts ("true"); shared and profile
 * options hold JSON, written as text. The keys are in snake_case.
 */
export interface OptionPayload {
  key: string;
  value: string;
}

/** Account options are written by their keys, several at once. */
export type AccountOptionsBody = Record<string, string>;

/** A shared or profile option is named by the path; the value is JSON text. */
export interface OptionBody {
  value: string;
}
