import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Checkbox } from '~/kit/choices/Checkbox';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import { useLeaveEmptyModal } from '~/shell/hosts/useLeaveEmptyModal';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { dismissModal } from '~/state/navigation/dismissModalThunks';
import { goBack } from '~/state/navigation/historyThunks';
import { openExternal } from '~/state/navigation/openers/outside';
import { getQueryParam } from '~/state/navigation/routingSelectors';
import { isWebAddress, parseUrl } from '~/config/text/parseUrl';
import {
  getPersistentStorageItem,
  removeItem,
  setItem,
} from '~/state/session/storage/persistedKeysSlice';

const getUrl = (state: RootState) => getQueryParam(state, 'url') ?? '';
const isAccepted = (state: RootState) =>
  Boolean(getPersistentStorageItem(state, 'externalNavigationAccepted'));

export function ExternalUrlNavigationModal() {
  const dispatch = useAppDispatch();
  const url = useSelector(getUrl);
  // Any link can open this question, so it names nothing but where the address leads.
  const domainName = parseUrl(url)?.hostname ?? '';
  const isRemembered = useSelector(isAccepted);
  const isWebsite = isWebAddress(url);
  useLeaveEmptyModal(!isWebsite);
  if (!isWebsite) return null;

  const confirm = () => {
    dispatch(goBack());
    dispatch(openExternal(url));
  };

  return (
    <InfoModal
      title={translate('Go to {{domainName}}', { domainName })}
      icon={null}
      onClose={() => dispatch(dismissModal())}
      className="ExternalUrlNavigationModal modal--plain"
      buttons={[
        <Button key="confirm" size={ButtonSize.medium} block onClick={confirm}>
          {translate('Confirm')}
        </Button>,
      ]}
    >
      <>
        <ModalText>
          {translate(
            'You are about to be redirected to the website "{{domainName}}". Are you sure to leave {{shortName}}?',
            { domainName },
          )}
        </ModalText>
        <FlexLayout mainaxis="row" mainaxisAlignment="center" marginBottom="16">
          <Checkbox
            id="remember-external-navigation"
            name="ExternalUrlNavigationModal__not-show-checkbox"
            label={translate('Do not show this again')}
            checked={isRemembered}
            onClick={() =>
              dispatch(
                isRemembered
                  ? removeItem('externalNavigationAccepted')
                  : setItem('externalNavigationAccepted', true),
              )
            }
          />
        </FlexLayout>
      </>
    </InfoModal>
  );
}
