/*
 * Shows one row that leads from the school summary to the list of apps and websites. The store
 * decides its form, checked in this order: a failure with a retry, a plain row with a loader or a
 * zero, and at last a button with the first icons. The signatures are read from one summary in the
 * store, not looked up by child; the profile's id serves only the retry and the opening of the
 * list.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { retry } from '~/features/dashboard/summary/summaryCardThunks';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { CardFailure } from '~/shell/widgets/loading/CardFailure';
import { ParLoader } from '~/shell/widgets/loading/ParLoader';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getStudentSummarySignatures } from '~/state/school/summary/studentSummarySelectors';
import { fetchStudentSignatures } from '~/state/school/summary/summaryThunks';
import type { SignatureUsageRecord } from '~/state/school/summary/usageRecords';
import { openSchoolSignatures } from './schoolCardThunks';
import { SignaturePicture } from './SignaturePicture';
import './AppAndWebsiteWidget.css';

const SHOWN_ICONS = 3;

function SignatureIcons({ signatures }: { readonly signatures: readonly SignatureUsageRecord[] }) {
  // Five signatures give three icons and "+2". With three or fewer this is zero or negative, and
  // no count is drawn.
  const hiddenCount = signatures.length - SHOWN_ICONS;
  return (
    <>
      {signatures.slice(0, SHOWN_ICONS).map((signature) => (
        <SignaturePicture key={signature.id} signature={signature} size={24} isAlone />
      ))}
      {hiddenCount > 0 && <span>+{hiddenCount}</span>}
      <Icon type={IconType.chevronRight} size={IconSize.sm} />
    </>
  );
}

/** The way to the apps and websites that the school saw. */
export function AppAndWebsiteWidget({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  // These flags belong to the signatures alone, so this row can load or fail while the card of
  // total usage does not.
  const signatures = useSelector(getStudentSummarySignatures);
  const isLoading = useSelector((state: RootState) => state.studentSummary.isFetchingSignatures);
  const hasFailed = useSelector(
    (state: RootState) => state.studentSummary.summaryFetchSignaturesError !== undefined,
  );
  const title = translate('App and website activity');

  // Comes first, so an error that is still set hides both the loader and signatures fetched
  // earlier.
  if (hasFailed) {
    return (
      <div className="par-school-widget par-school-widget--failed">
        <CardFailure
          text={translate("{{activityTitle}} couldn't load", { activityTitle: title })}
          onRetry={() => void dispatch(retry(fetchStudentSignatures, profileId))}
        />
      </div>
    );
  }
  // A plain div, as there is nothing to open yet. While loading, the loader also takes the place
  // of signatures that are already there.
  if (isLoading || signatures.length === 0) {
    return (
      <div className="par-school-widget">
        {title}
        <span className="par-school-widget__value">
          {isLoading ? <ParLoader size="xxs" /> : '0'}
        </span>
      </div>
    );
  }
  return (
    <TransparentButton
      className="par-school-widget"
      onClick={() => dispatch(openSchoolSignatures(profileId))}
    >
      {title}
      <span className="par-school-widget__value">
        <SignatureIcons signatures={signatures} />
      </span>
    </TransparentButton>
  );
}
