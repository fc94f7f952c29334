const LONGEST_WAIT_MS = 5_000;

/** Resolves once the parent sees something; on a page that nobody looks at, after a while. */
export function afterFirstPaint(): Promise<void> {
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, LONGEST_WAIT_MS);
    if (typeof PerformanceObserver === 'undefined') return;
    const observer = new PerformanceObserver((list) => {
      if (!list.getEntriesByName('first-contentful-paint').length) return;
      observer.disconnect();
      clearTimeout(timer);
      setTimeout(resolve);
    });
    observer.observe({ type: 'paint', buffered: true });
  });
}
