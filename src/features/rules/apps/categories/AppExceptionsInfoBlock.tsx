/*
 * Draws one wide button with the icons of the first few apps that deviate from their category and
 * a count of the rest. The whole block is a single press target, so the icons have no action of
 * their own.
 */
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { AppIcon } from '~/shell/apps/AppIcon';
import { type AppRuleRecord, getAppKey } from '~/state/rules/apps/appRulesRecord';
import './AppExceptionsInfoBlock.css';

interface AppExceptionsInfoBlockProps {
  readonly categoryId: string;
  readonly apps: readonly AppRuleRecord[];
  readonly maxAppsToShow?: number;
  readonly onClick: () => void;
}

/** The apps that don't follow their category, and the way to them. */
export function AppExceptionsInfoBlock({
  categoryId,
  apps,
  maxAppsToShow = 4,
  onClick,
}: AppExceptionsInfoBlockProps) {
  // How many apps don't fit, in the order given. Six apps with the default of 4 show four icons
  // and "+2"; four apps give 0 and three give -1, and in both cases the count is left out.
  const hidden = apps.length - maxAppsToShow;
  return (
    <TransparentButton
      className="par-app-exceptions"
      testId={`app-exceptions-info-block-${categoryId}`}
      onClick={onClick}
    >
      <span className="par-app-exceptions__caption">{translate('App exceptions')}</span>
      {apps.slice(0, maxAppsToShow).map((app) => (
        <span key={getAppKey(app)} className="par-app-exceptions__icon">
          <AppIcon
            app={app}
            alt={app.name}
            testId={`app-exceptions-info-block-app-icon-${app.name}`}
          />
        </span>
      ))}
      {hidden > 0 && <span className="par-app-exceptions__more">+{hidden}</span>}
      <Icon type={IconType.angleRight} color={IconColor.secondary} />
    </TransparentButton>
  );
}
