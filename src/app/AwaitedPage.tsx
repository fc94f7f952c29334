import { useSelector } from 'react-redux';
import { reportError } from '~/platform/report';
import { useLoaded } from '~/shell/hosts/useLoaded';
import { ComingPage } from '~/shell/layouts/standIns/ComingPage';
import {
  getLocationPathname,
  isDaduvazUzaStandalonePath,
} from '~/state/navigation/routingSelectors';

const loadComingStep = async () =>
  (await import('~/features/school/onboarding/ComingStep')).ComingStep;

function AwaitedStep() {
  const { value: ComingStep } = useLoaded(loadComingStep, reportError);
  return ComingStep && <ComingStep />;
}

/** Stands in for a page that is on its way, in the frame that it will have. */
export function AwaitedPage() {
  const isOnboarding = useSelector(getLocationPathname).startsWith('/onboarding-schools/');
  const isAskingWhosePhone = useSelector(isDaduvazUzaStandalonePath);
  // That page has no frame, and a frame names the children.
  if (isAskingWhosePhone) return null;
  return isOnboarding ? <AwaitedStep /> : <ComingPage />;
}
