import type { ReactNode } from 'react';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import type { Form } from '~/state/core/form/useForm';
import './ContactDrawer.css';

interface ContactDrawerProps<Values extends object> extends Pick<
  DrawerProps,
  'onDrawerClose' | 'onDrawerGoBack'
> {
  readonly title: string;
  readonly submitText: string;
  readonly formId: string;
  readonly form: Form<Values>;
  readonly isSaving: boolean;
  readonly children: ReactNode;
}

/** A drawer with the form of somebody who calls or is called. */
export function ContactDrawer<Values extends object>({
  title,
  submitText,
  formId,
  form,
  isSaving,
  onDrawerClose,
  onDrawerGoBack,
  children,
}: ContactDrawerProps<Values>) {
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onGoBack={onDrawerGoBack} />
      <DrawerBody>
        <DrawerTitle title={title} titleRenderAs="h1" marginBottom="24" />
        <form id={formId} className="par-contact-form" noValidate onSubmit={form.submit}>
          {children}
        </form>
      </DrawerBody>
      <DrawerFooter>
        <Button
          block
          size={ButtonSize.medium}
          htmlType="submit"
          form={formId}
          loading={isSaving}
          disabled={isSaving}
        >
          {submitText}
        </Button>
      </DrawerFooter>
    </DrawerContainer>
  );
}
