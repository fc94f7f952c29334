export function parseBooleanString(text: string | null | undefined): boolean {
  return text === 'true';
}

/** Infinite for a part of nothing. */
export function percentage(part: number, total: number): number {
  return part < 0 || total < 0 ? 0 : (100 * part) / total;
}

/** Stands where every case has been dealt with, so that a new one does not compile. */
export function assertNever(value: never): never {
  throw new Error(`Unexpected value (type: never): ${JSON.stringify(value)}`);
}

export function toError(error: unknown): Error {
  return error instanceof Error ? error : new Error(String(error));
}

/** The address of a picture, given as "s3://…" or as an object that holds one as its default. */
export function resolveS3Url(
  picture: string | { readonly default?: unknown } | null | undefined,
): string | null {
  const address = typeof picture === 'object' ? picture?.default : picture;
  return typeof address === 'string' && address ? address.replace('s3://', 'https://') : null;
}
