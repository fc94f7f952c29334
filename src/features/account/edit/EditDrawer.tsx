/*
 * Gives the account's edit drawers a common frame: a header with a way back, a title, the caller's
 * fields and a footer with save and cancel. It holds no values and does no saving; the caller
 * describes the save button and supplies the fields.
 */
import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { Button, type ButtonProps } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';

/**
 * Takes its two drawer callbacks under the names `DrawerProps` uses, so a drawer can spread its
 * own props straight in.
 */
interface EditDrawerProps extends Pick<DrawerProps, 'onDrawerClose' | 'onDrawerGoBack'> {
  readonly title: string;
  readonly description?: string;
  /** Of the button that saves: it sends the named `form`, or does its `onClick`. */
  readonly save: Pick<
    ButtonProps,
    'form' | 'onClick' | 'disabled' | 'loading' | 'label' | 'testId'
  >;
  /** Said above the buttons. */
  readonly notice?: ReactNode;
  /**
   * Where `save.form` is set, these must contain a form with that id. The save button sits in the
   * footer, outside the form, and the id is its sole link to it.
   */
  readonly children: ReactNode;
}

/** Changes one thing of the account. */
export function EditDrawer({
  title,
  description,
  save,
  notice,
  onDrawerClose,
  onDrawerGoBack,
  children,
}: EditDrawerProps) {
  // Cancel and a click outside both close the drawer directly, without asking about unsaved input.
  // On the save button the fixed props follow the spread, so its width, size and type hold
  // whatever `save` contains.
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onGoBack={onDrawerGoBack} />
      <DrawerBody>
        <DrawerTitle
          title={title}
          description={description}
          titleRenderAs="h1"
          titleNoWrap={false}
          marginBottom="24"
        />
        {children}
      </DrawerBody>
      <DrawerFooter gap="8">
        {notice}
        <Button {...save} block size={ButtonSize.medium} htmlType={save.form ? 'submit' : 'button'}>
          {save.label ?? translate('Save')}
        </Button>
        <Button
          block
          size={ButtonSize.medium}
          buttonType={ButtonType.plain}
          onClick={onDrawerClose}
        >
          {translate('Cancel')}
        </Button>
      </DrawerFooter>
    </DrawerContainer>
  );
}
