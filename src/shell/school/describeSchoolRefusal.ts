import { translate } from '~/config/translate';
import type { SharingRefusal } from '~/state/school/sharingSelectors';

interface SchoolRefusalTexts {
  readonly title?: string;
  readonly text: string;
}

/** Says that a school tells nothing of a child now, which is not that the child did nothing. */
export function describeSchoolRefusal(
  refusal: SharingRefusal,
  profileName: string,
): SchoolRefusalTexts {
  if (refusal === 'notShared') {
    return {
      text: translate("{{profileName}}'s school activity isn't available at the moment.", {
        profileName,
      }),
    };
  }
  return {
    title: translate('No activity available'),
    text: translate(
      "{{profileName}}'s school account isn't available at the moment. Please come back later.",
      { profileName },
    ),
  };
}
