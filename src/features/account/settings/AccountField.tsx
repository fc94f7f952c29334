import { ActionInput } from '~/kit/buttons/ActionInput';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { DrawerName } from '~/state/navigation/drawerNames';
import { openDrawer } from '~/state/navigation/drawerSlice';

interface AccountFieldProps {
  /** What the value is: for who doesn't see its icon, and where there is none yet. */
  readonly label: string;
  readonly text: string;
  readonly icon: IconType;
  readonly drawer: DrawerName;
  /** The text only stands for the value. */
  readonly isSecret?: boolean;
  readonly isLocked?: boolean;
  readonly testId: string;
}

/** One thing of the account, and the way to change it. */
export function AccountField({
  label,
  text,
  icon,
  drawer,
  isSecret = false,
  isLocked = false,
  testId,
}: AccountFieldProps) {
  const dispatch = useAppDispatch();
  const color = isLocked ? IconColor.disabled : IconColor.secondary;
  return (
    <ActionInput
      block
      text={text}
      placeholder={label}
      ariaLabel={text && !isSecret ? `${label}: ${text}` : label}
      iconLeft={<Icon type={icon} size={IconSize.lg} color={color} />}
      iconRight={
        isLocked ? undefined : <Icon type={IconType.angleRight} size={IconSize.lg} color={color} />
      }
      disabled={isLocked}
      onClick={() => dispatch(openDrawer({ drawer }))}
      testId={testId}
    />
  );
}
