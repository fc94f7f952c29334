/*
 * Draws one action of a page title: a link when it has a `location`, otherwise a button. Both
 * carry the same icon and accessible label and call the same `onClick`, but only the button gets a
 * test id.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Link } from '~/kit/buttons/Link';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import type { PageTitleAction } from './pageTitleAction';

const ACTION_ICON = new Map<string, IconType>([
  ['menu', IconType.bars],
  ['back', IconType.arrowLeft],
  ['edit', IconType.edit],
  ['delete', IconType.trashAlt],
  ['search', IconType.search],
  ['settings', IconType.cog],
]);

/**
 * An icon given with the action wins over the one for its name, and `iconColor` then has no
 * effect. A name not in the map and without an icon draws nothing, leaving just the label.
 */
function ActionIcon({ actionName, icon, iconColor = IconColor.black }: PageTitleAction) {
  const type = ACTION_ICON.get(actionName);
  if (icon) return icon;
  return type && <Icon type={type} color={iconColor} size={IconSize.lg} />;
}

interface PageTitleActionButtonProps {
  action: PageTitleAction;
  isRight?: boolean;
  testId?: string;
}

export function PageTitleActionButton({ action, isRight, testId }: PageTitleActionButtonProps) {
  // An empty `location` counts as absent and gives a button.
  const { actionName, label = actionName, location, onClick } = action;
  const icon = <ActionIcon {...action} />;

  return (
    <div
      className={kitClassNames(
        'rck-page-title__action',
        isRight && 'rck-page-title__action--right',
      )}
    >
      {location ? (
        <Link href={location} ariaLabel={label} onClick={() => onClick?.()}>
          {icon}
        </Link>
      ) : (
        <TransparentButton
          fillAvailableSpace
          aria-label={label}
          onClick={() => onClick?.()}
          testId={kitTestId('PageTitle', testId, actionName)}
        >
          {icon}
        </TransparentButton>
      )}
    </div>
  );
}
