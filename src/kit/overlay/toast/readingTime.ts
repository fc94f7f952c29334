const LEAST_MS = 4000;
/** Until the eye has found the text. */
const NOTICE_MS = 1000;
const LETTER_MS = 70;
/** A character of Chinese or Japanese says as much as some three letters. */
const DENSE = /[\u3040-\u9fff]/g;

/** How long a text has to stay for an unhurried reader, in milliseconds. */
export function getReadingTime(text: string): number {
  return Math.max(LEAST_MS, NOTICE_MS + LETTER_MS * text.replace(DENSE, '...').length);
}
