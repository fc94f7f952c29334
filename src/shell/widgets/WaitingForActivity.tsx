/*
 * Fills the empty screen with the timeline picture and a sentence that names the child, and offers
 * no button.
 */
import { translate } from '~/config/translate';
import timelinePicture from '~/shell/illustrations/empty-timeline.svg';
import { EmptyScreen } from './EmptyScreen';

/** For a child whose devices have told nothing yet. */
export function WaitingForActivity({ profileName }: { readonly profileName: string }) {
  return (
    <EmptyScreen
      illustration={timelinePicture}
      title={translate('Waiting for activity...')}
      text={translate('No activity for {{name}} yet', { name: profileName })}
    />
  );
}
