/** Compares the first three numbers of two dotted versions. */
export function isVersionAtLeast(version: string, minimum: string): boolean {
  const actual = version.split('.').map(Number);
  const needed = minimum.split('.').map(Number);
  for (let place = 0; place < 3; place += 1) {
    const [a = 0, b = 0] = [actual[place], needed[place]];
    if (a !== b) return a > b;
  }
  return true;
}

/** The dotted version inside a longer text, such as the app's own version text. */
export function extractVersionNumber(text: string): string {
  return /\d+\.\d+\.\d+/.exec(text)?.[0] ?? text;
}
