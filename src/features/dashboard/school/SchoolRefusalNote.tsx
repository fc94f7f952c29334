import { useSelector } from 'react-redux';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { describeSchoolRefusal } from '~/shell/widgets/describeSchoolRefusal';
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import type { SharingRefusal } from '~/state/school/sharingSelectors';

interface SchoolRefusalNoteProps {
  readonly profileId: number;
  readonly refusal: SharingRefusal;
}

/** Says that the school shows nothing of a child now, which is not that the child did nothing. */
export function SchoolRefusalNote({ profileId, refusal }: SchoolRefusalNoteProps) {
  const profileName = useSelector((state: RootState) => getProfileOrEmpty(state, profileId).name);
  const { title, text } = describeSchoolRefusal(refusal, profileName);
  return (
    <EmptyPlaceholder
      centered
      fillAvailableSpace
      smallText
      maxWidth="400"
      icon={<Icon type={IconType.chartColumn} size={IconSize.x4} color={IconColor.grayLight} />}
      text={
        <>
          {title && (
            <Text variant="body-2-semibold" color="neutral-500" renderAs="p">
              {title}
            </Text>
          )}
          {text}
        </>
      }
      testId={`school-${refusal}`}
    />
  );
}
