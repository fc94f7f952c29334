import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import './AppCheckbox.css';

interface AppCheckboxProps {
  readonly name: string;
  readonly isChecked: boolean;
  readonly onClick: () => void;
}

export function AppCheckbox({ name, isChecked, onClick }: AppCheckboxProps) {
  return (
    <TransparentButton
      // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- draws the round mark of all app lists
      role="checkbox"
      className="par-app-grouped-content__checkbox-button"
      aria-checked={isChecked}
      aria-label={name}
      onClick={onClick}
    >
      {isChecked ? (
        <Icon
          type={IconType.checkCircle}
          family={IconFamily.solid}
          size={IconSize.lg}
          color={IconColor.secondary}
        />
      ) : (
        <Icon type={IconType.circle} size={IconSize.lg} color={IconColor.black} />
      )}
    </TransparentButton>
  );
}
