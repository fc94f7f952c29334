/*
 * Lays out what the drawers for adding and editing a child share: header, title, avatar, form
 * fields and a footer for the caller's buttons. The caller owns the form and passes it in, and the
 * avatar and the fields both draw from its values. The avatar is a link that opens the picture
 * picker over the current page; the picker writes to the form of the same name, and the new
 * picture comes back through form.values.
 */
import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { resolveS3Url } from '~/config/values';
import { Avatar } from '~/kit/icons/Avatar';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { RouterLink } from '~/shell/chrome/RouterLink';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import type { RootState } from '~/state/core/rootState';
import type { Form } from '~/state/core/form/useForm';
import { toModalPath } from '~/state/navigation/openers/modals';
import { getPathnameWithoutModal } from '~/state/navigation/routingSelectors';
import { ProfileForm } from './ProfileForm';
import type { ProfileFormValues } from './profileFormValues';

/**
 * Adds the modal to the page's own path, so the page stays the same underneath. The trailing slash
 * goes first, or "/profiles/" would give a double slash; a modal already in the path is left out,
 * so that they don't pile up.
 */
function getAvatarModalPath(state: RootState): string {
  const page = getPathnameWithoutModal(state).replace(/\/$/, '');
  return `${page}/${toModalPath('AvatarSelectionModal')}`;
}

function AvatarLink({ name, pictureUrl }: Pick<ProfileFormValues, 'name' | 'pictureUrl'>) {
  const href = useSelector(getAvatarModalPath);
  // Without a picture there is no src, and the name is passed as the content of the avatar
  // instead.
  const src = resolveS3Url(pictureUrl) ?? undefined;
  return (
    <Avatar
      className="par-profile-drawer__avatar"
      renderAs="link"
      href={href}
      useAsLink={RouterLink}
      aria-label={translate('Avatar {{name}}', { name })}
      size={AvatarSize.extraLarge}
      icon="pencil"
      isFreeForm
      emptyBackground={!src}
      src={src}
    >
      {src ? undefined : name}
    </Avatar>
  );
}

interface ProfileDrawerProps extends Pick<
  DrawerProps,
  'showBackButton' | 'onDrawerClose' | 'onDrawerGoBack'
> {
  readonly title: string;
  readonly form: Form<ProfileFormValues>;
  /** The buttons at the bottom. */
  readonly children: ReactNode;
}

/** What adding and editing a child have in common. */
export function ProfileDrawer({
  title,
  form,
  showBackButton,
  onDrawerClose,
  onDrawerGoBack,
  children,
}: ProfileDrawerProps) {
  // onGoBack is left out altogether unless showBackButton is set, so the header isn't handed a way
  // back that the drawer doesn't have.
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onClose={onDrawerClose} {...(showBackButton && { onGoBack: onDrawerGoBack })} />
      <DrawerBody>
        <DrawerTitle title={title} titleRenderAs="h1" />
        <AvatarLink {...form.values} />
        <ProfileForm form={form} />
      </DrawerBody>
      <DrawerFooter gap="8">{children}</DrawerFooter>
    </DrawerContainer>
  );
}
