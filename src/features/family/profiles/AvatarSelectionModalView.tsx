/*
 * Draws the avatar picker: a list of toggle buttons, one for each available picture and a last one
 * for the child's initial, which means no picture. It keeps no state; the chosen option follows
 * from pictureUrl, and a press reports the new value through onChoose. The parent component feeds
 * that value back in, which moves the mark.
 */
import { translate } from '~/config/translate';
import { resolveS3Url } from '~/config/values';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Avatar } from '~/kit/icons/Avatar';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { FreeStyleListItem } from '~/kit/lists/items/FreeStyleListItem';
import { List } from '~/kit/lists/List';
import { Modal } from '~/kit/overlay/modal/Modal';
import { Text } from '~/kit/text/Text';
import { getProfileInitial } from '~/state/profiles/profileRecord';
import type { ProfileFormValues } from './profileFormValues';
import './AvatarSelectionModalView.css';

const CHOSEN_MARK = <Icon type={IconType.check} family={IconFamily.solid} size={IconSize.xs} />;

/**
 * An option shows either a picture or an initial: the pictures pass src and leave initial out, the
 * last option does the reverse.
 */
interface AvatarOptionProps {
  readonly label: string;
  readonly src?: string | null;
  readonly initial?: string;
  readonly isChosen: boolean;
  readonly onClick: () => void;
}

/**
 * The choice is told twice: by the check mark and the missing "not selected" class for the eye,
 * and by aria-pressed for screen readers.
 */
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

/**
 * Name and picture have the types of the form's fields, so null stands for "no picture" both in
 * pictureUrl and in onChoose.
 */
interface AvatarSelectionModalViewProps extends Pick<ProfileFormValues, 'name' | 'pictureUrl'> {
  readonly availableAvatars: readonly string[];
  readonly hasFailed: boolean;
  readonly onChoose: (pictureUrl: string | null) => void;
  readonly onClose: () => void;
}

export function AvatarSelectionModalView({
  name,
  pictureUrl,
  availableAvatars,
  hasFailed,
  onChoose,
  onClose,
}: AvatarSelectionModalViewProps) {
  // Confirm and the close button do the same, because a choice has already been reported when it
  // was pressed; closing takes nothing back. Options are compared by the raw url, not the resolved
  // one, since the raw url is what the form stores. The pictures are labelled by position, so the
  // first is "Avatar 1", while the last option carries the child's name.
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
        {availableAvatars.map((url, index) => (
          <FreeStyleListItem key={url} noBorder>
            <AvatarOption
              label={translate('Avatar {{name}}', { name: index + 1 })}
              src={resolveS3Url(url)}
              isChosen={url === pictureUrl}
              onClick={() => onChoose(url)}
            />
          </FreeStyleListItem>
        ))}
        <FreeStyleListItem noBorder>
          <AvatarOption
            label={translate('Avatar {{name}}', { name })}
            initial={getProfileInitial(name)}
            isChosen={!pictureUrl}
            onClick={() => onChoose(null)}
          />
        </FreeStyleListItem>
      </List>
    </Modal>
  );
}
