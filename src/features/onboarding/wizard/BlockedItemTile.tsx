/*
 * Draws one blocked item as a button with its picture, a minus sign and its name; pressing
 * anywhere on it calls onClick, and the parent decides what is removed.
 */
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import type { BlockedItem } from './BlockedItemsPanel';

interface BlockedItemTileProps {
  readonly item: BlockedItem;
  readonly onClick: () => void;
}

/**
 * The aria-label takes the place of the visible content for screen readers, so an item named Chess
 * is announced as "Remove Chess". It uses the plain name, without the break characters added to
 * the visible text.
 */
export function BlockedItemTile({ item: { name, picture }, onClick }: BlockedItemTileProps) {
  return (
    <TransparentButton
      className="par-blocked-item"
      aria-label={translate('Remove {{name}}', { name })}
      onClick={onClick}
    >
      <span className="par-blocked-item__picture">
        {picture}
        <span className="par-blocked-item__minus">
          <Icon type={IconType.minus} size={IconSize.xs} family={IconFamily.solid} />
        </span>
      </span>
      {/* A line may end after a slash. */}
      <span className="par-blocked-item__name">{name.replaceAll('/', '/\u200B')}</span>
    </TransparentButton>
  );
}
