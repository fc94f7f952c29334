import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { FlyoverPageLayout } from '~/shell/layouts/FlyoverPageLayout';

/** Invites to add the first child. */
export function ProfilesListEmptyStart({ onStart }: { readonly onStart: () => void }) {
  return (
    <FlyoverPageLayout
      canClose={false}
      illustrationSrc="/illustrations/family-hero.svg"
      description={translate("Let's protect your child's device with {{shortName}}!")}
      button={
        <Button block size={ButtonSize.medium} onClick={onStart}>
          {translate('Start now')}
        </Button>
      }
    />
  );
}
