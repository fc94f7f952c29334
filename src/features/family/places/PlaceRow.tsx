/*
 * Draws one list row with a title, an address and an optional icon, used both for saved places and
 * for address suggestions. The button sits around the title.
 */
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import type { ListRowProps } from '~/kit/lists/items/ListRow';
import { RegularStyleListItem } from '~/kit/lists/items/RegularStyleListItem';
import { ListTitle } from '~/kit/lists/texts/ListTitle';
import type { ReactElement } from 'react';
import './PlaceRow.css';

interface PlaceRowProps extends ListRowProps {
  readonly title: string;
  readonly address: string;
  readonly icon?: ReactElement;
  readonly onOpen: () => void;
}

/** A place or an address; the whole row can be pressed. */
export function PlaceRow({ title, address, icon, onOpen, ...row }: PlaceRowProps) {
  // The list's own row props are spread first, so the values set below win over any of the same
  // name.
  return (
    <RegularStyleListItem
      {...row}
      className="par-place-row"
      icon={icon}
      title={
        <ListTitle>
          <TransparentButton className="par-place-row__open" onClick={onOpen}>
            {title}
          </TransparentButton>
        </ListTitle>
      }
      upperSubtitle={address}
    />
  );
}
