/*
 * Shows the icon of the app whose limits are being edited, alone for a modal's header or together
 * with its name as a heading.
 */
import { useAppLabel } from '~/features/rules/apps/useAppLabel';
import { AppIcon } from '~/shell/apps/AppIcon';
import type { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';
import './AppLimitHeader.css';

export function AppLimitIcon({
  app,
  className,
}: {
  readonly app: AppRuleRecord;
  readonly className?: string;
}) {
  return (
    <span className={className}>
      <span className="par-app-limit__icon">
        <AppIcon app={app} />
      </span>
    </span>
  );
}

/** Says on a phone which app the limits are for. */
export function AppLimitHeader({
  profileId,
  app,
}: {
  readonly profileId: string;
  readonly app: AppRuleRecord;
}) {
  // useAppLabel is a hook although it is called within the markup. It must run at each render, so
  // the heading can't be put behind a condition.
  return (
    <div className="par-app-limit__header">
      <AppLimitIcon app={app} />
      <h2 className="par-app-limit__name">{useAppLabel(profileId, app)}</h2>
    </div>
  );
}
