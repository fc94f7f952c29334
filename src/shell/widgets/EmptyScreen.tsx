import type { ReactNode } from 'react';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { Text } from '~/kit/text/Text';
import './EmptyScreen.css';

interface EmptyScreenProps {
  /** The address of a picture. */
  readonly illustration: string;
  readonly title: ReactNode;
  /** One calm sentence that says when something will be here. */
  readonly text?: ReactNode;
  /** One at most. */
  readonly button?: ReactNode;
  readonly testId?: string;
}

/** Stands where a page has nothing to show yet. */
export function EmptyScreen({ illustration, title, text, button, testId }: EmptyScreenProps) {
  return (
    <EmptyPlaceholder
      centered
      className="par-empty-screen"
      testId={testId}
      text={
        <>
          <img className="par-empty-screen__illustration" src={illustration} alt="" />
          <Text variant="title-2-semibold" color="neutral-500" renderAs="h2">
            {title}
          </Text>
          {text && (
            <Text renderAs="p" className="par-empty-screen__text">
              {text}
            </Text>
          )}
          {button && <div className="par-empty-screen__button">{button}</div>}
        </>
      }
    />
  );
}
