/** Overlays skip their checks of the page's host elements when only logic is under test. */
export function isKitTestEnvironment(): boolean {
  const mode: string = import.meta.env?.MODE ?? '';
  return mode === 'test' || mode === 'testing';
}
