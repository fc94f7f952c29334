/*
 * Runs the family pause sheet from opening to closing. On opening it loads the current state and
 * shows a loader, then the form if a status can be told, or else a failure message. Submitting or
 * finishing dispatches a thunk and closes at once, without waiting for the outcome. Closing has
 * two steps: the sheet is first marked as not open, and the parent is told after it has left the
 * screen.
 */
import '~/state/restOfStore';
import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { ActionSheet } from '~/kit/overlay/actionSheet/ActionSheet';
import { EventNames } from '~/observers/names/events';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackEvent } from '~/observers/track';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import type { LoadStatus } from '~/shell/widgets/loading/loadStatus';
import { ParLoader } from '~/shell/widgets/loading/ParLoader';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getFamilyPauseStatus } from '~/state/now/familyPause/familyPauseSelectors';
import { finishFamilyPause, loadFamilyPause } from '~/state/now/familyPause/familyPauseThunks';
import { FamilyPauseForm } from './FamilyPauseForm';
import { submitFamilyPause, trackFamilyPauseDismiss } from './submitFamilyPauseThunks';
import './FamilyPauseSheet.css';

/** As long as the sheet takes to leave the screen. */
const LEAVE_TIME = 300;

function LoadingContent() {
  return (
    <>
      <ActionSheet.Title title={translate('Family pause')} />
      <ActionSheet.Body className="par-family-pause__loading">
        <ParLoader testId="family-pause-loader" />
      </ActionSheet.Body>
    </>
  );
}

function FailedContent() {
  return (
    <>
      <ActionSheet.Title
        beforeTitle={
          <Icon
            type={IconType.exclamationCircle}
            family={IconFamily.solid}
            size={IconSize.x3}
            color={IconColor.secondary}
          />
        }
        title={translate('Something went wrong')}
        paddingBottom="8"
      />
      <ActionSheet.Body>
        <p className="par-family-pause__subtitle">{translate('Please try again later.')}</p>
      </ActionSheet.Body>
      <ActionSheet.Footer>
        <ActionSheet.Action>{translate('OK')}</ActionSheet.Action>
      </ActionSheet.Footer>
    </>
  );
}

/** Loads anew what each child's devices would do, and gives it once all has come. */
function useFreshStatus() {
  const dispatch = useAppDispatch();
  // Starts as loading even if the store already holds a status, so that an older one isn't shown
  // as current.
  const [load, setLoad] = useState<LoadStatus>('loading');
  const isLoading = load === 'loading';
  const status = useSelector(getFamilyPauseStatus);

  useEffect(() => {
    // The effect runs again when isLoading changes. Setting the state back to loading is therefore
    // all a retry has to do, and the change to success or error ends here.
    if (!isLoading) return;
    // An incomplete load counts as an error but does not rule out a status. The form then still
    // shows, with a warning and a retry.
    void dispatch(loadFamilyPause()).then((isWhole) => setLoad(isWhole ? 'success' : 'error'));
  }, [dispatch, isLoading]);

  const isReady = !isLoading && status !== undefined;
  // Reads the latest status without making it a dependency, so a status that changes while the
  // sheet is open isn't tracked as another opening.
  const track = useEffectEvent(() => {
    const page = GenericPageNames.MyFamily;
    trackEvent(EventNames.OpenFamilyPauseModal, format({ options: { status }, page }));
  });
  // Tracks when isReady turns true. A retry makes it false for a while, so a successful one tracks
  // again.
  useEffect(() => {
    if (isReady) track();
  }, [isReady]);

  // A retry is given only after an error; the form takes its presence as the sign to show the
  // warning.
  return { isLoading, status, retry: load === 'error' ? () => setLoad('loading') : undefined };
}

interface FamilyPauseSheetProps {
  readonly onClose: () => void;
}

/** Pauses the internet of all children at once, or gives it back to them. */
export function FamilyPauseSheet({ onClose }: FamilyPauseSheetProps) {
  const dispatch = useAppDispatch();
  const { isMobile } = useScreenSize();
  const { isLoading, status, retry } = useFreshStatus();
  const [isOpen, setIsOpen] = useState(true);

  const close = () => {
    setIsOpen(false);
    // Telling the parent at once could remove the sheet before its way out has been seen.
    setTimeout(onClose, LEAVE_TIME);
  };
  const dismiss = () => {
    // After a submit or finish the sheet is no longer open, so a close reported by it later
    // neither counts as a dismissal nor calls onClose twice.
    if (!isOpen) return;
    trackFamilyPauseDismiss(status);
    close();
  };

  return (
    <ActionSheet
      open={isOpen}
      showCloseIcon
      asModal={!isMobile}
      onChange={(isStillOpen) => {
        if (!isStillOpen) dismiss();
      }}
    >
      <ActionSheet.Dialog testId="family-pause-sheet-dialog">
        {isLoading && <LoadingContent />}
        {!isLoading && !status && <FailedContent />}
        {!isLoading && status && (
          <FamilyPauseForm
            status={status}
            onRetry={retry}
            onSubmit={(minutes) => {
              // Passes on the status the parent saw when pressing, together with the minutes,
              // which are 0 where no duration was offered.
              dispatch(submitFamilyPause(status, minutes));
              close();
            }}
            onFinish={() => {
              void dispatch(finishFamilyPause());
              close();
            }}
          />
        )}
      </ActionSheet.Dialog>
    </ActionSheet>
  );
}
