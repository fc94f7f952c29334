import { useSelector } from 'react-redux';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import {
  PlaceholderCard,
  PlaceholderRows,
  Placeholders,
  PlaceholderText,
} from '~/shell/widgets/loading/Placeholders';
import { CurrentPageLayout } from './CurrentPageLayout';
import { getPageFrame } from './pageFrame';
import './ComingPage.css';

/** The frame of the page that the address names, and grey shapes in it. */
export function ComingPage() {
  const { isDesktop } = useScreenSize();
  const frame = useSelector(getPageFrame);
  const hasOwnGround =
    frame === 'belowRules' ||
    frame === 'belowFamily' ||
    (!isDesktop && (frame === 'timeline' || frame === 'more'));
  const rows = <PlaceholderRows count={5} discSize={frame === 'belowRules' ? 0 : 48} />;

  return (
    <CurrentPageLayout
      unknownTitle={
        <Placeholders className="par-coming-page__title">
          <PlaceholderText type="title" width="100%" />
        </Placeholders>
      }
    >
      <Placeholders>{hasOwnGround ? rows : <PlaceholderCard>{rows}</PlaceholderCard>}</Placeholders>
    </CurrentPageLayout>
  );
}
