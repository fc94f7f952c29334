/*
 * Puts a back arrow on the left of TitleWithActions when there is a way back.
 */
import { goBackTitleAction } from './goBackTitleAction';
import { TitleWithActions, type TitleWithActionsProps } from './TitleWithActions';

interface TitleWithBackActionProps extends Omit<TitleWithActionsProps, 'leftAction'> {
  readonly onArrowBackClick?: (() => void) | undefined;
}

export function TitleWithBackAction({ onArrowBackClick, ...title }: TitleWithBackActionProps) {
  // Without a handler this is undefined, and ActionLink draws nothing.
  const leftAction = onArrowBackClick && goBackTitleAction({ onArrowBackClick });
  return <TitleWithActions {...title} leftAction={leftAction} />;
}
