/*
 * Offers help after a poor rating and records how the parent leaves the dialog. Closing it and
 * asking for support are separate thunks, each of which tracks its own event with the rating
 * scenario and then goes back in the history. Contacting support also opens the tenant's help
 * page.
 */
import { tenant } from '~/config/tenant';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { getAppRateScenario } from '~/state/account/rating/appRatingSlice';
import type { AppThunk } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { openExternal } from '~/state/navigation/openers/outside';

function dismissRatingFlyover(): AppThunk {
  return (dispatch, getState) => {
    // The scenario is read before going back, so the event carries the one in force while the
    // dialog was open.
    trackEvent(EventNames.DismissedRatingFlyover, { scenario: getAppRateScenario(getState()) });
    dispatch(goBack());
  };
}

function contactSupport(): AppThunk {
  return (dispatch, getState) => {
    // Choosing support doesn't pass through `dismissRatingFlyover`, so one click isn't also
    // counted as a dismissal.
    trackEvent(EventNames.ClickedRatingFlyoverAction, {
      action: 'customer_support',
      scenario: getAppRateScenario(getState()),
    });
    // Goes back first and opens the help page second, so the dialog has already been told to leave
    // when the parent returns to the app.
    dispatch(goBack());
    dispatch(openExternal(tenant.tenant.marketing.public_site.help_contact));
  };
}

/** For a parent who thinks little of the app: somebody can help. */
export function RatingAppBadFeedbackModal() {
  // The modal keeps no state of its own; both ways out are dispatched to the store.
  const dispatch = useAppDispatch();
  return (
    <InfoModal
      title={translate("We're sorry you had a problem.")}
      icon={IconType.comments}
      onClose={() => dispatch(dismissRatingFlyover())}
      buttons={[
        <Button
          key="contact"
          size={ButtonSize.medium}
          block
          icon={<Icon type={IconType.comments} />}
          onClick={() => dispatch(contactSupport())}
        >
          {translate('Contact us')}
        </Button>,
      ]}
    >
      {translate('Our Customer Support team is here to help and answer your questions!')}
    </InfoModal>
  );
}
