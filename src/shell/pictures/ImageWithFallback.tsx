/*
 * Shows a picture and changes to a fallback when the address is empty or fails to load. The app
 * icon variant uses the same logic with a fixed fallback.
 */
import { useState, type ComponentPropsWithRef } from 'react';
import defaultAppIcon from '~/state/rules/apps/app.svg';

interface ImageWithFallbackProps extends ComponentPropsWithRef<'img'> {
  readonly fallbackSrc: string;
}

/** A picture that may be missing: then another one takes its place. */
export function ImageWithFallback({
  src,
  fallbackSrc,
  alt,
  onError,
  ...image
}: ImageWithFallbackProps) {
  // Holds the address that failed, not a flag: a new `src` differs from it and is tried without a
  // reset. If the fallback fails as well, the same value is set again, so nothing loops.
  const [brokenSrc, setBrokenSrc] = useState<string>();
  return (
    <img
      {...image}
      src={src && src !== brokenSrc ? src : fallbackSrc}
      alt={alt}
      onError={(event) => {
        setBrokenSrc(src);
        onError?.(event);
      }}
    />
  );
}

interface AppIconWithFallbackProps extends Omit<ImageWithFallbackProps, 'fallbackSrc'> {
  readonly testId?: string;
}

export function AppIconWithFallback({
  testId = 'app-icon-with-fallback',
  ...image
}: AppIconWithFallbackProps) {
  return <ImageWithFallback {...image} fallbackSrc={defaultAppIcon} data-testid={testId} />;
}
