/**
 * Gives a function to call as a request about something starts. It tells, once the answer is there,
 * whether nothing newer has started for the same thing: only then does the answer still hold.
 */
export function createLatestRequest() {
  const latest = new Map<string, symbol>();

  return function start(name: string | number): () => boolean {
    const request = Symbol(name);
    latest.set(String(name), request);
    return () => latest.get(String(name)) === request;
  };
}
