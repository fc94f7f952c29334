import { isBrowser } from '~/platform/platformId';
import { getPlugin } from '~/platform/shell';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { DiagnosticsAction, DiagnosticsSection } from './DiagnosticsSection';

function throwNow(): never {
  throw new Error('Forced runtime error in click handler');
}

function throwLater(): void {
  setTimeout(() => {
    throw new Error('Forced runtime error in timeout');
  });
}

/** Fails on purpose, to see that the reports arrive. */
export function ErrorsSection() {
  const dispatch = useAppDispatch();
  const dispatchBadAction = () => {
    const badAction: object = { badAction: 'Forced runtime error in dispatch from bad action' };
    dispatch(badAction as Parameters<typeof dispatch>[0]);
  };
  return (
    <DiagnosticsSection title="💣 Error handling">
      <DiagnosticsAction onClick={throwNow}>
        Force a runtime error inside click handler
      </DiagnosticsAction>
      <DiagnosticsAction onClick={throwLater}>
        Force a runtime error asynchrounously with timeout
      </DiagnosticsAction>
      <DiagnosticsAction onClick={dispatchBadAction}>
        Force a runtime error inside dispatcher
      </DiagnosticsAction>
      {!isBrowser() && (
        <DiagnosticsAction onClick={() => getPlugin('PushAnalytics')?.crash()}>
          Force firebase native crash
        </DiagnosticsAction>
      )}
    </DiagnosticsSection>
  );
}
