/*
 * Fills the profiles page while the family has no children, with a picture, an invitation and one
 * button. It can't be closed, and it leaves the next step to the caller: onStart gets the press,
 * and nothing is dispatched or tracked here.
 */
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Text } from '~/kit/text/Text';
import { FlyoverPageLayout } from '~/shell/layouts/standalone/FlyoverPageLayout';

/** Invites to add the first child. */
export function ProfilesListEmptyStart({ onStart }: { readonly onStart: () => void }) {
  return (
    <FlyoverPageLayout
      canClose={false}
      illustrationSrc="/illustrations/family-hero.svg"
      description={
        <Text variant="title-2-semibold" color="neutral-500" renderAs="span">
          {translate("Let's protect your child's device with {{shortName}}!")}
        </Text>
      }
      button={
        <Button block size={ButtonSize.medium} onClick={onStart}>
          {translate('Start now')}
        </Button>
      }
    />
  );
}
