/*
 * Draws the dashboard's now card for a list of prepared situations, using the app's own selector
 * rather than handwritten card data. Each case is turned into a store state, read as if the clock
 * stood at its time, and then shown as an error, a loading or a full card.
 */
import { useMemo } from 'react';
import { NowCard } from '~/features/dashboard/now/NowCard';
import { NowCardErrorCard, NowCardLoadingCard } from '~/features/dashboard/now/NowCardWaiting';
import { RenderWhenProvider } from '~/shell/screen/RenderWhenProvider';
import { selectUnifiedNowCardProps } from '~/state/now/card/nowCardSelectors';
import { NON_CALCULATED } from '~/state/now/card/nowCardStates';
import { createMovedDate } from '../../../createMovedDate';
import { NOW_CARD_CASES, type NowCardCase } from '../../../nowCard/nowCardCases';
import { createSituationState, EMMA_ID, getSituationTime } from '../../../nowCard/nowCardSituation';
import { Example } from '../../Example';

export const title = 'Now card';

/** What the app would say if it were that time. */
function readCard({ situation }: NowCardCase) {
  const RealDate = Date;
  // Milliseconds from the real now to the situation's time: one hour ahead gives 3600000, a past
  // time a negative number.
  const offset = getSituationTime(situation) - RealDate.now();
  globalThis.Date = createMovedDate(RealDate, () => offset) as DateConstructor;
  // State and selector both run before the clock is put back, so they see the same moved time.
  // Without the finally, an error in either would leave the whole page on the moved clock.
  try {
    return selectUnifiedNowCardProps(createSituationState(situation), { profileId: EMMA_ID });
  } finally {
    globalThis.Date = RealDate;
  }
}

const rest = () => undefined;

function Case({ example }: { readonly example: NowCardCase }) {
  // Swaps the global clock only when the example changes, not on every render.
  const card = useMemo(() => readCard(example), [example]);
  const { nowCardState: state, nowCardStatus, unifiedNowCardConfigData: data } = card;
  // The error is tested first, so it wins even if the state is also NON_CALCULATED.
  if (nowCardStatus === 'ERROR') return <NowCardErrorCard />;
  if (state === NON_CALCULATED) return <NowCardLoadingCard />;
  return <NowCard {...{ state, data }} onButton={rest} onInfo={rest} onQuickAction={rest} />;
}

export default function NowCardSection() {
  return (
    <RenderWhenProvider>
      {NOW_CARD_CASES.map((example) => (
        <Example key={example.name} title={`${example.name} (${example.state})`} bare wide>
          <div style={{ maxWidth: 800 }}>
            <Case example={example} />
          </div>
        </Example>
      ))}
    </RenderWhenProvider>
  );
}
