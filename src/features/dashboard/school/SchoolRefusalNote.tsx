import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';

interface SchoolRefusalNoteProps {
  readonly profileId: number;
  readonly refusal: 'unlinked' | 'notShared';
}

/** Says that the school shows nothing of a child now, which is not that the child did nothing. */
export function SchoolRefusalNote({ profileId, refusal }: SchoolRefusalNoteProps) {
  const { name: profileName } = useSelector((state: RootState) =>
    getProfileOrEmpty(state, profileId),
  );
  return (
    <EmptyPlaceholder
      centered
      fillAvailableSpace
      smallText
      maxWidth="400"
      icon={<Icon type={IconType.chartColumn} size={IconSize.x4} color={IconColor.grayLight} />}
      text={
        refusal === 'notShared' ? (
          translate("{{profileName}}'s school activity isn't available at the moment.", {
            profileName,
          })
        ) : (
          <>
            <Text variant="body-2-semibold" color="neutral-500" renderAs="p">
              {translate('No activity available')}
            </Text>
            {translate(
              "{{profileName}}'s school account isn't available at the moment. Please come back later.",
              { profileName },
            )}
          </>
        )
      }
      testId={`school-${refusal}`}
    />
  );
}
