import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { RenderWhenProvider } from '~/shell/screen/RenderWhenProvider';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { LoadingStatus } from '~/shell/widgets/loading/LoadingStatus';
import { getPathnameWithoutModal } from '~/state/navigation/routingSelectors';
import { ComingPage } from './ComingPage';
import './StartingPage.css';

interface StartingPageProps {
  /** The home brings its own frame. */
  readonly home: ReactNode;
}

function Frame({ home }: StartingPageProps) {
  const isHome = ['', '/'].includes(useSelector(getPathnameWithoutModal));
  const { isScreenSizeResolved } = useScreenSize();
  if (!isScreenSizeResolved) return null;
  if (isHome) return home;
  return <ComingPage />;
}

/** The frame and the navigation of the page to come, while the session starts. */
export function StartingPage({ home }: StartingPageProps) {
  return (
    <>
      <LoadingStatus />
      <div className="par-starting-page" inert>
        <RenderWhenProvider>
          <Frame home={home} />
        </RenderWhenProvider>
      </div>
    </>
  );
}
