/*
 * Renders one list item of an accordion: a header button with two icons around a title, followed
 * by the content. It holds no state of its own: the parent passes `isOpen` and changes it in
 * answer to `onClick`.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, type IconType } from '~/kit/icons/iconType';

interface AccordionItemProps {
  title: ReactNode;
  content: ReactNode;
  isOpen?: boolean;
  icon: IconType;
  openIcon: IconType;
  closeIcon: IconType;
  onClick: () => void;
  testId?: string;
}

/**
 * The content is rendered whether or not the item is open, so what is inside keeps its state; only
 * the `--open` class and `aria-expanded` tell the two apart. `closeIcon` shows while open,
 * `openIcon` while closed.
 */
export function AccordionItem({
  title,
  content,
  isOpen = false,
  icon,
  openIcon,
  closeIcon,
  onClick,
  testId,
}: AccordionItemProps) {
  return (
    <li
      className={kitClassNames(
        'rck-accordion__item',
        'rck-accordion-item',
        isOpen && 'rck-accordion-item--open',
      )}
      data-testid={kitTestId('AccordionItem', testId)}
    >
      <button
        type="button"
        className="rck-accordion-item__button"
        aria-expanded={isOpen}
        onClick={onClick}
      >
        <Icon
          type={icon}
          family={isOpen ? IconFamily.solid : IconFamily.regular}
          className="rck-accordion-item__icon"
        />
        <div className="rck-accordion-item__title">{title}</div>
        <Icon type={isOpen ? closeIcon : openIcon} className="rck-accordion-item__button-icon" />
      </button>
      <div className="rck-accordion-item__content">{content}</div>
    </li>
  );
}
