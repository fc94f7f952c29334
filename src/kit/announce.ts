const CLEAR_AFTER_MS = 7_000;
/** A live region speaks only of what changes in it once it is known. */
const READY_AFTER_MS = 100;

let region: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

function write(text: string): void {
  if (region) region.textContent = text;
}

/** Says something that the eye can see happen on the screen. */
export function announce(text: string): void {
  if (!region) {
    region = document.createElement('div');
    region.className = 'rck-screen-reader-text';
    region.setAttribute('aria-live', 'polite');
    document.body.append(region);
  }
  clearTimeout(timer);
  write('');
  timer = setTimeout(() => {
    write(text);
    timer = setTimeout(write, CLEAR_AFTER_MS, '');
  }, READY_AFTER_MS);
}
