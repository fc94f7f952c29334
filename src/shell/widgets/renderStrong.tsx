/** For the marked parts of a translated text: `translate(text, { 1: renderStrong })`. */
export function renderStrong(text: string) {
  return <strong>{text}</strong>;
}
