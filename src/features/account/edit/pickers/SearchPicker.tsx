import { useState } from 'react';
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { TextField } from '~/kit/inputs/TextField';
import { Dropdown } from '~/kit/overlay/dropdown/Dropdown';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { findOptions, type PickerOption } from './findOptions';

const LIST_HEIGHT = 145;
const DESKTOP_LIST_HEIGHT = 230;

export interface SearchPickerProps {
  readonly label: string;
  readonly options: readonly PickerOption[];
  /** What is chosen; the field shows it under this name when it is none of the options. */
  readonly value: string;
  readonly onChange: (value: string) => void;
  /** What is typed is no choice yet. */
  readonly onSearch: (isSearching: boolean) => void;
  readonly listTestId: string;
  readonly fieldTestId: string;
}

/** A field that shows what is chosen, and opens a long list to search in. */
export function SearchPicker({
  label,
  options,
  value,
  onChange,
  onSearch,
  listTestId,
  fieldTestId,
}: SearchPickerProps) {
  const { isDesktop } = useScreenSize();
  const [isOpen, setIsOpen] = useState(false);
  const [search, setSearch] = useState('');
  const found = findOptions(options, search);
  const chosenText = options.find((option) => option.value === value)?.text ?? value;

  const searchFor = (text: string) => {
    setSearch(text);
    onSearch(text !== '');
  };

  return (
    <Dropdown
      isTriggerEditable
      fixedMenuPlacement
      aria-label={label}
      active={isOpen}
      onActiveChange={setIsOpen}
      onClose={() => searchFor('')}
      maxHeight={isDesktop ? DESKTOP_LIST_HEIGHT : LIST_HEIGHT}
      testId={listTestId}
      onChange={(chosen) => onChange(String(chosen))}
      actionElement={
        <TextField
          block
          id={fieldTestId}
          aria-label={label}
          value={isOpen ? search : chosenText}
          placeholder={chosenText}
          keepErrorLabelArea={false}
          autoComplete="off"
          autoCorrect="off"
          spellCheck={false}
          iconLeft={<Icon type={IconType.search} color={IconColor.secondary} />}
          // A tap between the letters is no wish to close the list.
          onClick={(event) => isOpen && event.stopPropagation()}
          onChange={(_event, text) => {
            searchFor(text);
            setIsOpen(true);
          }}
          testId={fieldTestId}
        />
      }
    >
      {found.map((option) => (
        <DropdownOption
          key={option.value}
          value={option.value}
          text={option.text}
          selected={option.value === value}
        />
      ))}
      {found.length === 0 && (
        <DropdownOption disabled value="" text={translate('No results found')} />
      )}
    </Dropdown>
  );
}
