/*
 * Lays out an app's icon beside its name, with room for further details below.
 */
import type { ReactNode, RefObject } from 'react';
import { AppIcon } from '~/shell/apps/AppIcon';

interface AppSummaryProps {
  readonly name: string;
  readonly iconUrl: string;
  /**
   * Points to the element around the name, not to the whole summary, for those who need to know
   * where the name is.
   */
  readonly nameRef?: RefObject<HTMLDivElement | null>;
  /** Stands under the name. */
  readonly children?: ReactNode;
}

/** An app's icon and name. */
export function AppSummary({ name, iconUrl, nameRef, children }: AppSummaryProps) {
  // The address goes in as the thumbnail, the one field that AppIcon reads from an app.
  return (
    <div className="par-app-insights__app">
      <span className="par-app-insights__icon">
        <AppIcon app={{ thumbnail: iconUrl }} />
      </span>
      <div className="par-app-insights__app-texts">
        <div ref={nameRef} className="par-app-insights__name">
          {name}
        </div>
        {children}
      </div>
    </div>
  );
}
