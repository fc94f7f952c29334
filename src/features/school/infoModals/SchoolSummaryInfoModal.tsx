/*
 * Explains one card of the school summary, chosen by the "type" query parameter. The parameter is
 * looked up in a fixed map whose entries build their translated texts on demand. If no entry is
 * found, the modal renders nothing and asks to be left.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import { useLeaveEmptyModal } from '~/shell/hosts/useLeaveEmptyModal';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import type { RootState } from '~/state/core/rootState';
import { getQueryParam } from '~/state/navigation/routingSelectors';

interface Explanation {
  readonly title: string;
  /**
   * Each text also serves as its React key, so the paragraphs of one explanation must differ from
   * each other.
   */
  readonly paragraphs: readonly string[];
}

const countedByHits = () => translate('Usage is counted by network hits on apps and websites.');

/**
 * The values are functions so that translation happens when the modal is rendered, not when the
 * module loads. A new card needs an entry here whose key equals the "type" in its address.
 */
const EXPLANATIONS: ReadonlyMap<string, () => Explanation> = new Map([
  [
    'TotalDailyUsage',
    () => ({
      title: translate('Total daily usage'),
      paragraphs: [
        translate(
          "This graph shows your child's daily usage on their school devices so you can easily compare each day.",
        ),
        countedByHits(),
      ],
    }),
  ],
  [
    'MostUsedAppsAndWebsites',
    () => ({
      title: translate('Most used apps & websites'),
      paragraphs: [
        translate(
          'Here you can see the apps and websites your child has visited, with a quick view of their safety ratings when available.',
        ),
        translate('You can also click on each one for more detailed safety insights.'),
      ],
    }),
  ],
  [
    'MostUsedCategories',
    () => ({
      title: translate('Most used categories'),
      paragraphs: [
        translate(
          "Here you can view your child's usage divided into categories, to easily see how they spend their time online.",
        ),
        countedByHits(),
      ],
    }),
  ],
]);

/** Says what a card shows of a child's activity on school devices. */
export function SchoolSummaryInfoModal() {
  const type = useSelector((state: RootState) => getQueryParam(state, 'type'));
  // A missing or unknown type finds no entry, and the optional call then gives undefined instead
  // of throwing.
  const explanation = EXPLANATIONS.get(type ?? '')?.();
  // Has to stay above the early return, because React needs the same hooks to run in the same
  // order at each render.
  useLeaveEmptyModal(!explanation);
  if (!explanation) return null;
  return (
    <InfoModal
      title={explanation.title}
      testId="schoolSummaryInfoModal"
      buttonTestId="schoolSummaryInfoModalClose"
    >
      <>
        {explanation.paragraphs.map((paragraph) => (
          <ModalText key={paragraph}>{paragraph}</ModalText>
        ))}
      </>
    </InfoModal>
  );
}
