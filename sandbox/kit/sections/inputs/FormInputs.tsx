/*
 * Renders labelled form inputs in fixed situations: a sign-in pair, help texts, errors, search
 * fields and disabled fields. Nothing here keeps state or passes a change handler, so what is
 * shown follows entirely from the literal props. To show another situation, add an input with
 * other props to the fitting group.
 */
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { EmailInput } from '~/kit/inputs/labelled/EmailInput';
import { PasswordInput } from '~/kit/inputs/labelled/PasswordInput';
import { SearchInput } from '~/kit/inputs/labelled/SearchInput';
import { TextInput } from '~/kit/inputs/labelled/TextInput';
import { Example } from '../../Example';

export const title = 'Labelled inputs';

/**
 * Field names differ throughout the page, so two inputs never share one. The sign-in pair uses the
 * standard autocomplete tokens "username" and "current-password", by which browsers recognise
 * stored credentials. The first error sample passes both textBelow and errorMessage, to show which
 * of them appears when they compete. The 30-character limit is only help text here, as no length
 * limit is passed with it.
 */
export default function FormInputs() {
  return (
    <>
      <Example title="Sign in">
        <FlexLayout mainaxis="column" gap="32">
          <EmailInput fieldName="username" label="Email address" autoComplete="username" />
          <PasswordInput
            fieldName="password"
            testId="password"
            label="Password"
            autoComplete="current-password"
          />
        </FlexLayout>
      </Example>

      <Example title="Help texts">
        <FlexLayout mainaxis="column" gap="32">
          <TextInput
            fieldName="device"
            label="Device name"
            labelSize="medium"
            textAbove="Your child sees this name too."
            textBelow="At most 30 characters."
            value="Mila's tablet"
          />
        </FlexLayout>
      </Example>

      <Example title="Error">
        <FlexLayout mainaxis="column" gap="32">
          <EmailInput
            fieldName="wrong-email"
            label="E-Mail-Adresse"
            textBelow="Hidden while there is an error."
            errorMessage="Bitte geben Sie eine gültige E-Mail-Adresse ein, zum Beispiel name@example.org."
            value="katharina@"
          />
          <PasswordInput
            fieldName="wrong-password"
            label="Passwort"
            errorMessage="Das Passwort ist zu kurz."
            value="geheim"
            showPassword
          />
        </FlexLayout>
      </Example>

      <Example title="Search">
        <FlexLayout mainaxis="column" gap="32">
          <SearchInput fieldName="find" testId="find" label="Find an app" value="YouTube" />
          <SearchInput fieldName="find-medium" fieldSize="medium" placeholder="Search contacts" />
          <SearchInput fieldName="find-unnamed" />
        </FlexLayout>
      </Example>

      <Example title="Disabled">
        <FlexLayout mainaxis="column" gap="32">
          <TextInput disabled fieldName="disabled-text" label="Name" value="Hohenstein" />
          <PasswordInput disabled fieldName="disabled-password" label="Password" value="secret" />
        </FlexLayout>
      </Example>
    </>
  );
}
