import type { ReactElement } from 'react';
import { ActionInput } from '~/kit/buttons/ActionInput';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { Dropdown } from '~/kit/overlay/dropdown/Dropdown';
import type { DropdownOptionProps } from '~/kit/overlay/dropdown/DropdownOption';
import type { DropdownMenuPlacement } from '~/kit/overlay/dropdown/dropdownTypes';
import { Text } from '~/kit/text/Text';

interface SelectFieldProps {
  readonly label: string;
  /** Only told, where the place says what the field is for. */
  readonly isLabelHidden?: boolean | undefined;
  /** What is chosen now, in words. */
  readonly text: string;
  readonly placeholder?: string;
  /** Stands before the text. */
  readonly icon?: ReactElement<{ className?: string }>;
  readonly maxHeight?: number;
  /** Below the field by default. The menu takes the other side where it has no room. */
  readonly menuPlacement?: DropdownMenuPlacement;
  readonly testId: string;
  readonly onChange: (value: string) => void;
  readonly children: readonly ReactElement<DropdownOptionProps>[];
}

/** A labelled field that opens a list. */
export function SelectField({
  label,
  isLabelHidden,
  text,
  placeholder,
  icon,
  maxHeight,
  menuPlacement,
  testId,
  onChange,
  children,
}: SelectFieldProps) {
  return (
    <div>
      {!isLabelHidden && (
        <Text variant="body-2-semibold" color="neutral-500" marginBottom="8" renderAs="div">
          {label}
        </Text>
      )}
      <Dropdown
        actionElement={
          <ActionInput
            block
            testId={testId}
            text={text}
            placeholder={placeholder}
            ariaLabel={`${label} ${text || placeholder}`}
            iconLeft={icon}
            iconRight={<Icon type={IconType.angleDown} />}
          />
        }
        menuPlacement={menuPlacement}
        maxHeight={maxHeight}
        testId={testId}
        onChange={(value) => onChange(String(value))}
      >
        {children}
      </Dropdown>
    </div>
  );
}
