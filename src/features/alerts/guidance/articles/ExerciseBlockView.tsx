/*
 * Draws one block of an exercise in the form that its type asks for. Numbered and icon blocks
 * share the Step layout, a sign beside a title and a description, while the other types have
 * markup of their own. It keeps no state and leaves the order of the blocks to its caller.
 */
import type { ReactNode } from 'react';
import type { ExerciseBlock } from '~/features/alerts/guidance/alertResourceContent';
import quotes from '~/features/alerts/guidance/illustrations/quotes.svg';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize } from '~/kit/icons/iconType';
import { Tag } from '~/kit/icons/Tag';
import { renderSanitizedHtml } from '~/shell/widgets/sanitizedHtml';
import './ExerciseBlockView.css';

interface StepProps {
  readonly sign: ReactNode;
  readonly title?: string | undefined;
  readonly desc?: string | undefined;
}

/**
 * An absent or empty title or description leaves out its element, so no empty tag takes up space.
 */
function Step({ sign, title, desc }: StepProps) {
  return (
    <div className="par-exercise__step">
      {sign}
      <div>
        {title && <strong>{title}</strong>}
        {desc && <p>{desc}</p>}
      </div>
    </div>
  );
}

export function ExerciseBlockView({ block }: { readonly block: ExerciseBlock }) {
  switch (block.type) {
    // The number is part of the block and is not counted here, so blocks of other types in between
    // do not disturb it.
    case 'numbered':
      return (
        <Step
          sign={<Tag text={block.number} variant="rounded" size="large" />}
          title={block.title}
          desc={block.desc}
        />
      );
    case 'icon':
      return (
        <Step
          sign={
            <Icon type={block.icon} size={IconSize.lg} color={IconColor.secondary} square circle />
          }
          title={block.title}
          desc={block.desc}
        />
      );
    // The text of a bullet is its React key, so two bullets in one list must not have the same
    // words.
    case 'bulleted':
      return (
        <ul>
          {block.bullets.map((bullet) => (
            <li key={bullet}>{bullet}</li>
          ))}
        </ul>
      );
    case 'quote':
      return (
        <blockquote>
          <img src={quotes} alt="" />
          {block.text}
        </blockquote>
      );
    case 'bubble':
      return <p className="par-exercise__bubble">{block.text}</p>;
    // Of all the cases, this one alone renders its text as HTML, through renderSanitizedHtml. A
    // new type without a case of its own would also end up here.
    default:
      return <p>{renderSanitizedHtml(block.text)}</p>;
  }
}
