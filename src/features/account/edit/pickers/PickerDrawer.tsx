import { useState } from 'react';
import { EditDrawer } from '~/features/account/edit/EditDrawer';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { SearchPicker, type SearchPickerProps } from './SearchPicker';

interface PickerDrawerProps
  extends
    Pick<DrawerProps, 'onDrawerClose' | 'onDrawerGoBack'>,
    Pick<SearchPickerProps, 'options' | 'value' | 'listTestId' | 'fieldTestId'> {
  readonly title: string;
  readonly onSave: (value: string) => void;
  readonly saveTestId: string;
}

/** Chooses one of many for the account. */
export function PickerDrawer({
  title,
  value,
  onSave,
  saveTestId,
  onDrawerClose,
  onDrawerGoBack,
  ...picker
}: PickerDrawerProps) {
  const [chosen, setChosen] = useState(value);
  const [isSearching, setIsSearching] = useState(false);
  return (
    <EditDrawer
      title={title}
      save={{ onClick: () => onSave(chosen), disabled: isSearching, testId: saveTestId }}
      onDrawerClose={onDrawerClose}
      onDrawerGoBack={onDrawerGoBack}
    >
      <SearchPicker
        {...picker}
        label={title}
        value={chosen}
        onChange={setChosen}
        onSearch={setIsSearching}
      />
    </EditDrawer>
  );
}
