import { type ComponentProps, useEffect, useState } from 'react';

interface LazyImageProps extends ComponentProps<'img'> {
  /** As in "/illustrations/family-hero.svg". */
  readonly src: string;
  readonly alt: string;
}

/** Keeps the room of a drawing that is on its way, so that nothing moves when it comes. */
const BLANK = "data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 4 3'/>";

/** Not even the list of the drawings comes with the script: the first screen can do without. */
async function loadLazyImage(source: string): Promise<string> {
  const { findIllustration } = await import('./lazyIllustrations');
  return findIllustration(source) ?? BLANK;
}

/** One of the app's drawings, fetched when it is shown. */
export function LazyImage({ src, alt, ...props }: LazyImageProps) {
  const [address, setAddress] = useState(BLANK);
  useEffect(() => {
    let isWanted = true;
    const show = (loaded: string) => isWanted && setAddress(loaded);
    // What it illustrates is said in words: a screen is whole without it.
    void loadLazyImage(src).then(show, () => undefined);
    return () => void (isWanted = false);
  }, [src]);
  return <img loading="lazy" {...props} src={address} alt={alt} />;
}
