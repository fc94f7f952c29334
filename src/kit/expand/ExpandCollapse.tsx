/*
 * Builds a section header from a title with an optional icon or image on the left and a text or
 * element on the right, and hands it to `Expandable`. The open state, the toggle and the children
 * are left to that base; only the look of the header is decided here.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, type IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { Expandable, type ExpandableProps } from './Expandable';
import './ExpandCollapse.css';

/**
 * `leftContent`, `rightContent` and `openerColor` are kept out of the pick because this component
 * fills them itself.
 */
interface ExpandCollapseProps extends Pick<
  ExpandableProps,
  'initialOpenState' | 'isDisabled' | 'openerType' | 'onClick' | 'children' | 'className' | 'testId'
> {
  title: string;
  leftIcon?: IconType;
  leftImgSrc?: string;
  rightText?: ReactNode;
  /** Stands in place of `rightText`. */
  rightElement?: ReactNode;
}

/** A section with a picture, a title and a figure, for instance a category with its apps. */
export function ExpandCollapse({
  title,
  leftIcon,
  leftImgSrc,
  rightText,
  rightElement,
  isDisabled = false,
  ...expandableProps
}: ExpandCollapseProps) {
  // One colour serves both the left icon and the opener, so they grey out together. `isDisabled`
  // is taken out of the rest props for this, which is why it has to be passed on by hand below.
  const color = isDisabled ? IconColor.grayLight : IconColor.secondary;

  return (
    <Expandable
      {...expandableProps}
      isDisabled={isDisabled}
      openerColor={color}
      leftContent={
        <div className="rck-expand-collapse__header-right">
          <span className="rck-expand-collapse__header-right-icon">
            {leftIcon && (
              <Icon
                type={leftIcon}
                className="rck-expand-collapse__header-icon"
                color={color}
                circle
              />
            )}
            {leftImgSrc && (
              <img
                src={leftImgSrc}
                alt={title}
                referrerPolicy="no-referrer"
                className={kitClassNames(
                  'rck-expand-collapse__header-image',
                  isDisabled && 'rck-expand-collapse__header-image--disabled',
                )}
              />
            )}
          </span>
          <Text variant={leftImgSrc ? 'body-1-semibold' : 'body-2-regular'}>{title}</Text>
        </div>
      }
      rightContent={
        rightElement ??
        (rightText && <Text variant="title-2-semibold-responsive">{rightText}</Text>)
      }
    />
  );
}
