/*
 * Renders an app's thumbnail through an image component with a fallback, loaded lazily because
 * such icons tend to stand in long lists.
 */
import { resolveS3Url } from '~/config/values';
import { kitClassNames } from '~/kit/base/classNames';
import { AppIconWithFallback } from '~/shell/pictures/ImageWithFallback';
import type { ListedApp } from './listedApp';
import './AppIcon.css';

interface AppIconProps {
  /**
   * Just the thumbnail is required, so callers without a full app record can pass an object with
   * that field alone.
   */
  readonly app: Pick<ListedApp, 'thumbnail'>;
  /** Empty where the name stands beside it. */
  readonly alt?: string;
  readonly className?: string;
  readonly testId?: string;
}

/** Fills the box that it stands in. */
export function AppIcon({ app, alt = '', className, testId }: AppIconProps) {
  // A null from resolving the address becomes undefined, so that no src is set.
  return (
    <AppIconWithFallback
      className={kitClassNames('par-app-icon', className)}
      src={resolveS3Url(app.thumbnail) ?? undefined}
      alt={alt}
      loading="lazy"
      decoding="async"
      testId={testId}
    />
  );
}
