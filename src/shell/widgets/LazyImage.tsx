import type { ComponentProps } from 'react';
import { findIllustration } from './lazyIllustrations';

interface LazyImageProps extends Omit<ComponentProps<'img'>, 'src' | 'alt'> {
  /** As in "/illustrations/family-hero.svg". */
  readonly src: string;
  readonly alt: string;
}

/** One of the app's drawings, fetched when it comes into sight and not with the script. */
export function LazyImage({ src, alt, ...props }: LazyImageProps) {
  const address = findIllustration(src);
  return address && <img loading="lazy" {...props} src={address} alt={alt} />;
}
