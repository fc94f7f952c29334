/** Of a text with two endings, "{1}…{/1}{2}…{/2}", keeps one. */
export function keepEnding(kept: 1 | 2) {
  return {
    1: (text: string) => (kept === 1 ? text : ''),
    2: (text: string) => (kept === 2 ? text : ''),
  };
}
