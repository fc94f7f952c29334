/*
 * Shows the prompt to add a personal device in the place of a child's rules, with the note on
 * school rules in the top bar.
 */
import { translate } from '~/config/translate';
import { Card } from '~/kit/cards/Card';
import { KidLevelWiderContentLayout } from '~/shell/layouts/KidLevelWiderContentLayout';
import type { PageProps } from '~/shell/router/routeTypes';
import { useAddressedProfileId } from '~/shell/router/useAddressedProfileId';
import { SchoolRulesNote } from '~/shell/school/SchoolRulesNote';
import { AddPersonalDevicePrompt } from './AddPersonalDevicePrompt';

/** Stands in for the rules of a child whose only device follows those of the school. */
export function Page({ params }: PageProps) {
  const profileId = useAddressedProfileId(params);
  // Without an id there is no child to speak of, so nothing is rendered. The comparison is with
  // undefined because a plain falsy test would also turn away the id 0.
  if (profileId === undefined) return null;
  return (
    <KidLevelWiderContentLayout
      title={translate('Rules')}
      hasMobileBackground
      topBarSlot={<SchoolRulesNote profileId={profileId} />}
    >
      <Card fullWidth>
        <AddPersonalDevicePrompt profileId={profileId} />
      </Card>
    </KidLevelWiderContentLayout>
  );
}
