/*
 * Draws an icon inside an input field, with the field's class and a neutral colour unless another
 * is given. The test id is built here from the form's naming table and handed to Icon as the
 * parent's.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { Icon, type IconProps } from '~/kit/icons/Icon';
import { IconColor, IconFamily } from '~/kit/icons/iconType';
import { partTestId, type FormTestElement, type FormTestProps } from './formTestData';

export interface InputIconProps
  extends FormTestProps, Pick<IconProps, 'type' | 'source' | 'size' | 'color' | 'className'> {
  testElement?: FormTestElement;
}

export function InputIcon({
  type,
  source,
  size,
  color = IconColor.neutral,
  className,
  testElement,
  ...testProps
}: InputIconProps) {
  // Only the source 'custom' goes without an icon family; an absent source gets the regular one.
  return (
    <Icon
      type={type}
      source={source}
      family={source === 'custom' ? undefined : IconFamily.regular}
      size={size}
      color={color}
      className={kitClassNames('rck-input-field-icon', className)}
      parentTestId={partTestId(testProps, testElement)}
    />
  );
}
