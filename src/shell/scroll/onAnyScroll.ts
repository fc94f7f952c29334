/** Calls back with each element that scrolls, wherever it stands in the page. */
export function onAnyScroll(listener: (scrolled: Element) => void): () => void {
  const tell = ({ target }: Event) => {
    const isPage = !(target instanceof Element) || target === document.scrollingElement;
    listener(isPage ? (document.scrollingElement ?? document.documentElement) : target);
  };
  document.addEventListener('scroll', tell, { capture: true, passive: true });
  return () => document.removeEventListener('scroll', tell, { capture: true });
}
