/*
 * Renders text fields by theme: labels with support texts, passwords, search and sizes. Apart from
 * the search field, the samples take at most a defaultValue and keep no state here. SearchField is
 * the one whose text lives in this code, because its support text is built from what is currently
 * typed.
 */
import { useState } from 'react';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { TextField } from '~/kit/inputs/TextField';
import { Example } from '../../Example';

export const title = 'Text fields';

/**
 * Field names are distinct across all groups, including the one inside SearchField. The two
 * samples in error differ on purpose in their props: "required" also sets showAlertOnError and has
 * a one-line support text, while "new-password" has a long text with three lines allowed. Note
 * that allowedLines takes strings such as '1', not numbers. The centred field names itself through
 * aria-label, since it has neither label nor placeholder.
 */
export default function TextFields() {
  return (
    <>
      <Example title="Label and support text">
        <FlexLayout mainaxis="column">
          <TextField block name="child" label="Name" placeholder="Child's first name" />
          <TextField
            block
            name="email"
            type="email"
            label="E-mail address"
            defaultValue="katharina.hohenstein@example.org"
            supportTextConfiguration={{ text: 'We only write when it matters.', allowedLines: '1' }}
          />
          <TextField
            block
            error
            showAlertOnError
            name="required"
            label="Name"
            supportTextConfiguration={{ text: 'Field required', allowedLines: '1' }}
          />
          <TextField block disabled name="disabled" label="Account" defaultValue="Hohenstein" />
        </FlexLayout>
      </Example>

      <Example title="Password">
        <FlexLayout mainaxis="column">
          <TextField
            block
            name="current-password"
            testId="password"
            type="password"
            label="Current password"
            autoComplete="current-password"
          />
          <TextField
            block
            name="new-password"
            type="password"
            label="Neues Passwort"
            defaultValue="Donaudampfschifffahrt"
            supportTextConfiguration={{
              text: 'Das Passwort muss mindestens acht Zeichen lang sein und darf nicht mit dem bisherigen Passwort übereinstimmen.',
              allowedLines: '3',
            }}
            error
          />
        </FlexLayout>
      </Example>

      <Example title="Search, cleared while editing">
        <FlexLayout mainaxis="column">
          <SearchField />
          <TextField
            block
            name="address"
            placeholder="Address"
            iconLeft={<Icon type={IconType.mapMarker} />}
          />
        </FlexLayout>
      </Example>

      <Example title="Sizes">
        <FlexLayout mainaxis="column">
          <TextField name="regular" size="regular" placeholder="Regular" />
          <TextField name="small" size="small" placeholder="Small" />
          <TextField
            block
            textCentered
            name="centred"
            aria-label="Routine name"
            size="small"
            defaultValue="Hausaufgaben"
            keepErrorLabelArea={false}
          />
        </FlexLayout>
      </Example>
    </>
  );
}

/**
 * Each edit goes through onChange into text and returns as value, so the field and its support
 * text change in the same render. Without the setter call the field would keep being given the old
 * text. The second callback argument is used, so the event can be ignored.
 */
function SearchField() {
  // The start value makes the support text read "Apps named “YouTube”" at once. When the text
  // becomes '', the && below yields '' instead of a sentence with empty quotation marks.
  const [text, setText] = useState('YouTube');
  return (
    <TextField
      block
      canBeCleared
      size="small"
      name="search"
      type="search"
      testId="search"
      placeholder="Search apps"
      value={text}
      iconLeft={<Icon type={IconType.search} size={IconSize.sm} />}
      supportTextConfiguration={{ text: text && `Apps named “${text}”` }}
      onChange={(_event, newText) => setText(newText)}
    />
  );
}
