/*
 * Shows a modal that invites the parent to start the rules wizard for one child, worded
 * differently when a school has delegated that child. mapState finds the profile the invitation is
 * about, together with its school. Both ways out track the click with the profile's id and dismiss
 * the invitation; the button then starts the wizard as well. The bare import comes first so that
 * its module is evaluated ahead of the imports below it.
 */
import '~/state/restOfStore';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { ModalInfo } from '~/kit/overlay/modal/ModalInfo';
import { Text } from '~/kit/text/Text';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { trackButtonClick } from '~/observers/track';
import { useBinding } from '~/shell/chrome/useBinding';
import { LazyImage } from '~/shell/pictures/LazyImage';
import type { AppDispatch, RootState } from '~/state/core/rootState';
import { getStartWizardModalProfileId } from '~/state/navigation/uiSelectors';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { isProfileDelegatedToThisAccount } from '~/state/school/policies/policySelectors';
import { getSchoolLogoImage, getSchoolName } from '~/state/school/schoolSelectors';
import { startRulesWizard } from '~/state/wizard/launchThunks';
import { dismissRulesWizardPresentationModal } from '~/state/wizard/offer/dismissInvitationThunks';
import './StartRulesWizardModal.css';

/**
 * The illustration and the button build their own test ids from this one, so changing it changes
 * all three.
 */
const TEST_ID = 'start-rules-wizard-family-modal';

function mapState(state: RootState) {
  const profileId = getStartWizardModalProfileId(state);
  // The fallback profile lets schoolUid be read below without a check for a missing profile.
  const profile = getProfileOrEmpty(state, profileId);
  // School name and logo may each be missing while isOfSchool holds. The title and the picture
  // then fall back to the general ones, but the text and the button keep the wording for a school.
  return {
    profileId,
    isOfSchool: isProfileDelegatedToThisAccount(state, profile),
    schoolName: getSchoolName(state, profile.schoolUid) ?? '',
    schoolLogo: getSchoolLogoImage(state, profile.schoolUid),
  };
}

function mapDispatch(dispatch: AppDispatch) {
  // The handlers take the profile id as an argument because mapDispatch has no access to the
  // state; the component passes on what mapState found.
  return {
    onClose: (profileId: number) => {
      trackButtonClick(GenericPageNames.MyFamily, ButtonNames.DismissWizardModal, { profileId });
      dispatch(dismissRulesWizardPresentationModal());
    },
    onStart: (profileId: number) => {
      trackButtonClick(GenericPageNames.MyFamily, ButtonNames.ModalStartWizard, { profileId });
      // This is the same dismissal as on closing. It is dispatched before the wizard starts, so
      // the invitation does not remain as an open offer behind it.
      dispatch(dismissRulesWizardPresentationModal());
      dispatch(startRulesWizard(profileId));
    },
  };
}

/** Invites to set up the rules of a child who has none yet. */
export function StartRulesWizardModal() {
  const { profileId, isOfSchool, schoolName, schoolLogo, onClose, onStart } = useBinding(
    mapState,
    mapDispatch,
  );
  // Shared by the logo and the illustration, so width and test id hold whichever of them is drawn.
  const picture = { width: 160, 'data-testid': `${TEST_ID}__illustration` };
  return (
    <ModalInfo
      testId={TEST_ID}
      size="small"
      onClickClose={() => onClose(profileId)}
      header={{
        illustration: (
          <div className="par-start-rules-wizard__picture">
            {isOfSchool && schoolLogo ? (
              <img {...picture} alt="" src={schoolLogo} />
            ) : (
              <LazyImage {...picture} alt="" src="/illustrations/family-hero.svg" />
            )}
          </div>
        ),
      }}
      title={
        isOfSchool && schoolName
          ? translate("You're connected to {{schoolName}}", { schoolName })
          : translate('Set up protection!')
      }
      buttons={[
        <Button
          key="start"
          testId={`${TEST_ID}__button`}
          block
          size={ButtonSize.medium}
          onClick={() => onStart(profileId)}
        >
          {isOfSchool ? translate('Get started') : translate("Let's go")}
        </Button>,
      ]}
    >
      <Text
        variant="body-2-regular"
        renderAs="p"
        marginBottom="16"
        className="rck-modal__text--center"
      >
        {isOfSchool
          ? translate(
              'You can now see what your child is accessing on their school device and manage the way they use it at home.',
            )
          : translate(
              "We've created the perfect rules for your family. Activate them with a few short steps.",
            )}
      </Text>
    </ModalInfo>
  );
}
