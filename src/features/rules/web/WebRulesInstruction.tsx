/*
 * Shows the given text and, after it, an icon button that opens the modal explaining the options.
 * A non-breaking space joins the two, so that the icon stays with the last word when the text
 * wraps. The button holds nothing but an icon, so its `aria-label` is what gives it a name for
 * screen readers.
 */
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { InstructionBlock } from '~/kit/text/InstructionBlock';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openModal } from '~/state/navigation/openers/modals';
import './WebRulesInstruction.css';

/** Says how a list of web rules works, and leads to what its marks mean. */
export function WebRulesInstruction({ text }: { readonly text: string }) {
  const dispatch = useAppDispatch();
  return (
    <InstructionBlock block className="par-web-rules-instruction">
      {text}
      {'\u00A0'}
      <TransparentButton
        inline
        className="par-web-rules-instruction__legend"
        aria-label={translate('What the options mean')}
        onClick={() => dispatch(openModal('modal/WebFiltersLegendModal'))}
      >
        <Icon type={IconType.questionCircle} color={IconColor.secondary} />
      </TransparentButton>
    </InstructionBlock>
  );
}
