import { useEffect } from 'react';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { OpenModalNames } from '~/observers/names/options';
import { trackOpenModal } from '~/observers/track';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { startExploring } from './onboardingNavigation';
import picture from './school-welcome.svg';

export function SchoolsWelcomeModal() {
  const dispatch = useAppDispatch();
  useEffect(() => trackOpenModal(OpenModalNames.SchoolOnboardingCompleted), []);
  const close = () => void dispatch(startExploring());

  return (
    <InfoModal
      size="medium"
      icon={<img src={picture} alt={translate('Welcome to {{shortName}}')} width={160} />}
      title={translate("You're all set!")}
      onClose={close}
      buttons={[
        <Button key="start" size={ButtonSize.medium} block onClick={close}>
          {translate('Start exploring')}
        </Button>,
      ]}
    >
      {translate(
        'You can now see what your child is accessing on their school device and manage the way they use it at home.',
      )}
    </InfoModal>
  );
}
