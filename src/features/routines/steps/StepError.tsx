import { AlertBox } from '~/kit/cards/AlertBox';
import { IconType } from '~/kit/icons/iconType';

/** Why a step can't go on, above its disabled button. */
export function StepError({ text }: { readonly text: string }) {
  return (
    <AlertBox rounded fullWidth icon={IconType.exclamationCircle}>
      {text}
    </AlertBox>
  );
}
