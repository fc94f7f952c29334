import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { RenderWhenProvider } from '~/shell/screen/RenderWhenProvider';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { LoadingStatus } from '~/shell/widgets/loading/LoadingStatus';
import { getPathnameWithoutModal } from '~/state/navigation/routingSelectors';
import './StartingPage.css';

interface StartingPageProps {
  /** The home brings its own frame. */
  readonly home: ReactNode;
  readonly otherPage: ReactNode;
}

function Frame({ home, otherPage }: StartingPageProps) {
  const isHome = ['', '/'].includes(useSelector(getPathnameWithoutModal));
  const { isScreenSizeResolved } = useScreenSize();
  if (!isScreenSizeResolved) return null;
  return isHome ? home : otherPage;
}

/** The frame and the navigation of the page to come, while the session starts. */
export function StartingPage(props: StartingPageProps) {
  return (
    <>
      <LoadingStatus />
      <div className="par-starting-page" inert>
        <RenderWhenProvider>
          <Frame {...props} />
        </RenderWhenProvider>
      </div>
    </>
  );
}
