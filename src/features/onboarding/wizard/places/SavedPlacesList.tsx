/*
 * Shows places as read-only rows of name and address, both for those the account has and for one
 * just saved in the step.
 */
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import type { PlaceRecord } from '~/state/places/placeRecord';

interface SavedPlacesListProps {
  /**
   * Three fields are enough, so a draft can be shown without a full record, with its key as the
   * uid.
   */
  readonly places: readonly Pick<PlaceRecord, 'uid' | 'name' | 'address'>[];
}

export function SavedPlacesList({ places }: SavedPlacesListProps) {
  return (
    <SettingList showSeparator={false}>
      {places.map(({ uid, name, address }) => (
        <SettingRow
          key={uid}
          title={name}
          subtitle={address}
          icon={<Icon type={IconType.mapMarkerAlt} size={IconSize.lg} color="secondary" square />}
        />
      ))}
    </SettingList>
  );
}
