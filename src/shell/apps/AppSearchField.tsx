/*
 * Wraps a small text field in a form of its own for searching apps. The caller holds the text and
 * receives each change.
 */
import { useId } from 'react';
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { TextField, type TextFieldProps } from '~/kit/inputs/TextField';
import './AppSearchField.css';

interface AppSearchFieldProps {
  readonly searchQuery: string;
  readonly onChangeSearch: NonNullable<TextFieldProps['onChange']>;
  readonly placeholder?: string;
  readonly testId?: string;
}

/**
 * The placeholder doubles as the accessible name, as there is no visible label; another
 * placeholder changes both.
 */
export function AppSearchField({
  searchQuery,
  onChangeSearch,
  placeholder = translate('Search all apps'),
  testId,
}: AppSearchFieldProps) {
  // Unique per instance, so several search fields can be on one page.
  const id = useId();
  // Pressing Enter submits a form, which would load the page anew; the list already follows the
  // typing, so there is nothing to submit.
  return (
    <form className="par-app-search-field" onSubmit={(event) => event.preventDefault()}>
      <TextField
        block
        canBeCleared
        keepErrorLabelArea={false}
        id={id}
        name="search"
        type="text"
        size="small"
        autoComplete="off"
        enterKeyHint="search"
        aria-label={placeholder}
        placeholder={placeholder}
        iconLeft={<Icon type={IconType.search} size={IconSize.xs} color={IconColor.black} />}
        value={searchQuery}
        onChange={onChangeSearch}
        testId={testId && `${testId}-input-search`}
      />
    </form>
  );
}
