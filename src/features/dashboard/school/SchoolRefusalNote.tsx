/*
 * Stands in for the school summary of a child when the school shares nothing, and says why. The
 * caller hands over the reason, describeSchoolRefusal turns it and the child's name into a text
 * with or without a title, and EmptyPlaceholder lays that out. A child who is not protected also
 * gets a button that leads to adding a device.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { isChildProtected } from '~/features/dashboard/dashboardThunks';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { Text } from '~/kit/text/Text';
import { NoDataIcon } from '~/shell/icons/NoDataIcon';
import { describeSchoolRefusal } from '~/shell/school/describeSchoolRefusal';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openAddDevice } from '~/state/navigation/openers/profiles';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import type { SharingRefusal } from '~/state/school/sharingSelectors';

interface SchoolRefusalNoteProps {
  readonly profileId: number;
  /**
   * Picks the wording and also ends the test id, so renaming one of its values changes what tests
   * must look for.
   */
  readonly refusal: SharingRefusal;
}

/** Says that the school shows nothing of a child now, which is not that the child did nothing. */
export function SchoolRefusalNote({ profileId, refusal }: SchoolRefusalNoteProps) {
  const dispatch = useAppDispatch();
  // Selects the name alone, so other changes to the profile don't draw the note again.
  const profileName = useSelector((state: RootState) => getProfileOrEmpty(state, profileId).name);
  // Decides on the button only, whatever the reason for the refusal is.
  const isProtected = useSelector((state: RootState) => isChildProtected(state, profileId));
  const { title, text } = describeSchoolRefusal(refusal, profileName);
  return (
    <EmptyPlaceholder
      centered
      fillAvailableSpace
      smallText
      maxWidth="400"
      icon={<NoDataIcon />}
      text={
        <>
          {title && (
            <Text variant="body-2-semibold" color="neutral-500" renderAs="p">
              {title}
            </Text>
          )}
          {text}
          {!isProtected && (
            <Button
              buttonType={ButtonType.secondary}
              size={ButtonSize.medium}
              className="par-school-summary__add-device"
              onClick={() => dispatch(openAddDevice(profileId))}
            >
              {translate('Protect a device')}
            </Button>
          )}
        </>
      }
      testId={`school-${refusal}`}
    />
  );
}
