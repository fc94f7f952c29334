/** What the catalogue of apps knows an app by. */
export interface AppIdentifier {
  readonly appIdentifier: string;
}

const isNotBlank = (text: string): boolean => text.trim() !== '';

export function getAppIdentifierList(identifiers: readonly AppIdentifier[]): readonly string[] {
  return identifiers.map(({ appIdentifier }) => appIdentifier).filter(isNotBlank);
}

/** One text, as a drawer's parameters carry it. */
export function joinAppIdentifiers(identifiers: readonly AppIdentifier[]): string {
  return getAppIdentifierList(identifiers).join(',');
}

export function splitAppIdentifiers(text = ''): readonly string[] {
  return text.split(',').filter(isNotBlank);
}

/** Whether there is something to tell about what a school saw. */
export function hasAppInsights({
  hasReview,
  appIdentifiers,
}: {
  readonly hasReview?: boolean | null | undefined;
  readonly appIdentifiers: readonly AppIdentifier[];
}): boolean {
  return hasReview === true || getAppIdentifierList(appIdentifiers).length > 0;
}
