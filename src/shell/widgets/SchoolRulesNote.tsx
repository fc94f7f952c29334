/*
 * Asks the store why the rules of a child's school device can't be set and shows the answer as an
 * info box with the child's name. Without a refusal it renders nothing.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconType } from '~/kit/icons/iconType';
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getSchoolRulesRefusal } from '~/state/school/policySelectors';

/** Says why parents can't set the rules of a child's school device, where that isn't the school's custom. */
export function SchoolRulesNote({ profileId }: { readonly profileId: number }) {
  const refusal = useSelector((state: RootState) => getSchoolRulesRefusal(state, profileId));
  // Read before the early return, as hooks may not be skipped between renders.
  const profileName = useSelector((state: RootState) => getProfileOrEmpty(state, profileId).name);
  if (!refusal) return null;
  // Only 'otherGuardian' has a sentence of its own. Whatever other refusal the selector gives
  // falls to the sentence about the school, so a new kind needs its own branch if that doesn't
  // fit.
  return (
    <AlertBox
      type={AlertBoxType.info}
      icon={<Icon type={IconType.graduationCap} family={IconFamily.solid} />}
      fullWidth
      testId="school-rules-note"
    >
      {refusal === 'otherGuardian'
        ? translate(
            "Another parent or guardian sets the rules for {{profileName}}'s school device",
            {
              profileName,
            },
          )
        : translate(
            "The school doesn't let parents set rules for {{profileName}}'s school device at the moment",
            { profileName },
          )}
    </AlertBox>
  );
}
