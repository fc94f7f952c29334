/*
 * Picks the line under a child's activity timeline from the profile in the store. A profile that
 * isn't linked shows nothing, one with no devices gets the sentence about detailed history, and
 * one with devices gets the sentence about personal and school-issued ones. The info button joins
 * only that last sentence, and its press dispatches the opener of the delegation info.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openActivityTimelineDelegationInfo } from '~/state/navigation/openers/timeline';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { isProfileDelegatedToThisAccount } from '~/state/school/policies/policySelectors';
import './TimelineSubtitle.css';

/** Says whose devices tell what follows, where a school has given out one. */
export function TimelineSubtitle({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const profile = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  // Takes the profile selected just above, so the two selectors must stay in this order.
  const isDelegated = useSelector((state: RootState) =>
    isProfileDelegatedToThisAccount(state, profile),
  );
  // Stands after the hooks, since React needs the same hooks to run on each render.
  if (!profile.isCorvadelstudentLinked) return null;
  // A count of 0 gives the history sentence and no button, even when the profile is delegated.
  const isUnified = profile.deviceCount !== 0;

  return (
    <Text
      renderAs="p"
      className="par-activity-timeline__subtitle"
      testId="activity-timeline-subtitle"
    >
      {isUnified
        ? translate("See your child's activity on personal and school-issued devices.")
        : translate("See a detailed history of your child's activity.")}
      {isUnified && isDelegated && (
        <TransparentButton
          className="par-activity-timeline__subtitle-info-icon"
          aria-label={translate('More info')}
          onClick={() => dispatch(openActivityTimelineDelegationInfo())}
          testId="activity-timeline-subtitle-info-button"
        >
          <Icon type={IconType.infoCircle} color={IconColor.secondary} />
        </TransparentButton>
      )}
    </Text>
  );
}
