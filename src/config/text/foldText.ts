/** Capitals and accents are the same letters to who searches, or looks through a list. */
export function foldText(text: string): string {
  return text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
}
