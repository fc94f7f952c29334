/*
 * Draws a list of choices: RulesList gives the list element, and each row inside it is a list item
 * with one button around an icon and its texts.
 */
import type { ComponentProps, ReactNode } from 'react';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { IconTitleSubtitle } from '~/shell/widgets/IconTitleSubtitle';
import './RulesListItem.css';

type Row = ComponentProps<typeof IconTitleSubtitle>;

/**
 * The sizes are not among the picked props, because the row sets them itself, after the spread.
 */
interface RulesListItemProps extends Pick<
  Row,
  'icon' | 'iconColor' | 'iconFamily' | 'subtitle' | 'titleTag'
> {
  readonly title: ReactNode;
  /**
   * Called without arguments: the row wraps it, so the click event is not passed on.
   */
  readonly onClick: () => void;
  readonly testId?: string;
}

/** A choice that leads on at once. */
export function RulesListItem({ onClick, testId, ...row }: RulesListItemProps) {
  return (
    <li>
      <TransparentButton
        fillAvailableSpace
        className="par-routine-rules-list__clickable"
        onClick={() => onClick()}
        testId={testId}
      >
        <IconTitleSubtitle {...row} iconSize="xlarge" subtitleSize="large" />
      </TransparentButton>
    </li>
  );
}

export function RulesList({ children }: { readonly children: ReactNode }) {
  return <ul className="par-routine-rules-list">{children}</ul>;
}
