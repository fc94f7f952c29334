import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { FORM_NAME } from '~/config/screens/sections';
import { translate } from '~/config/translate';
import { resolveS3Url } from '~/config/values';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Avatar } from '~/kit/icons/Avatar';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { FreeStyleListItem } from '~/kit/lists/FreeStyleListItem';
import { List } from '~/kit/lists/List';
import { Modal } from '~/kit/overlay/Modal';
import { Text } from '~/kit/text/Text';
import { changeField, getForm } from '~/state/core/formSlice';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { requestProfilePictures } from '~/state/profiles/picturesSlice';
import { getProfileInitial } from '~/state/profiles/profileRecord';
import type { ProfileFormValues } from './profileFormValues';
import './AvatarSelectionModal.css';

const CHOSEN_MARK = <Icon type={IconType.check} family={IconFamily.solid} size={IconSize.xs} />;

interface AvatarOptionProps {
  readonly label: string;
  readonly src?: string | null;
  readonly initial?: string;
  readonly isChosen: boolean;
  readonly onClick: () => void;
}

function AvatarOption({ label, src, initial, isChosen, onClick }: AvatarOptionProps) {
  return (
    <Avatar
      renderAs="button"
      size={AvatarSize.large}
      isFreeForm
      className={isChosen ? undefined : 'AvatarSelectionModal__List--item-not-selected'}
      aria-label={label}
      aria-pressed={isChosen}
      icon={isChosen ? CHOSEN_MARK : undefined}
      iconColor="white"
      iconBackground="brand"
      emptyBackground={!src}
      src={src ?? undefined}
      onClick={onClick}
    >
      {initial}
    </Avatar>
  );
}

interface AvatarSelectionModalViewProps extends Pick<ProfileFormValues, 'name' | 'pictureUrl'> {
  readonly availableAvatars: readonly string[];
  readonly hasFailed: boolean;
  readonly onChoose: (pictureUrl: string | null) => void;
  readonly onClose: () => void;
}

function AvatarSelectionModalView({
  name,
  pictureUrl,
  availableAvatars,
  hasFailed,
  onChoose,
  onClose,
}: AvatarSelectionModalViewProps) {
  return (
    <Modal
      size="medium"
      title={translate('Select an avatar')}
      onClickClose={onClose}
      buttons={[
        <Button key="confirm" block size={ButtonSize.medium} onClick={onClose}>
          {translate('Confirm')}
        </Button>,
      ]}
    >
      {hasFailed && (
        <Text variant="body-2-regular" marginBottom="8">
          {translate('The pictures could not be loaded.')}
        </Text>
      )}
      <List className="AvatarSelectionModal__List" showSeparator={false}>
        {availableAvatars.map((url) => (
          <FreeStyleListItem key={url} noBorder>
            <AvatarOption
              label={`Avatar ${url}`}
              src={resolveS3Url(url)}
              isChosen={url === pictureUrl}
              onClick={() => onChoose(url)}
            />
          </FreeStyleListItem>
        ))}
        <FreeStyleListItem noBorder>
          <AvatarOption
            label={`Avatar ${name}`}
            initial={getProfileInitial(name)}
            isChosen={!pictureUrl}
            onClick={() => onChoose(null)}
          />
        </FreeStyleListItem>
      </List>
    </Modal>
  );
}

const NO_PICTURES: readonly { readonly url: string }[] = [];

function getFormValues(state: RootState): ProfileFormValues | undefined {
  return getForm(state, FORM_NAME.profileAdd)?.values as ProfileFormValues | undefined;
}

/** Changes the picture in the form of the drawer below. */
export function AvatarSelectionModal() {
  const dispatch = useAppDispatch();
  const values = useSelector(getFormValues);
  const pictures = useSelector(
    ({ records }: RootState) => records.profilePictures.eligiblePictures ?? NO_PICTURES,
  );
  const status = useSelector(({ profilePictures }: RootState) => profilePictures.status);

  const isFormOpen = Boolean(values);
  useEffect(() => {
    // A reloaded address names the modal, but the drawer that it belongs to is gone.
    if (!isFormOpen) dispatch(goBack());
  }, [dispatch, isFormOpen]);

  const isMissing = pictures.length === 0;
  useEffect(() => {
    if (isMissing) dispatch(requestProfilePictures());
  }, [dispatch, isMissing]);

  if (!values) return null;
  return (
    <AvatarSelectionModalView
      name={values.name}
      pictureUrl={values.pictureUrl}
      availableAvatars={pictures.map(({ url }) => url)}
      hasFailed={isMissing && status === 'error'}
      onChoose={(value) =>
        dispatch(changeField({ form: FORM_NAME.profileAdd, field: 'pictureUrl', value }))
      }
      onClose={() => dispatch(goBack())}
    />
  );
}
