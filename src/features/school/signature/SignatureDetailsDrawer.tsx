import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { PageNames } from '~/observers/names/pages';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { NoDataIcon } from '~/shell/icons/NoDataIcon';
import { describeSchoolRefusal } from '~/shell/school/describeSchoolRefusal';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows, PlaceholderText } from '~/shell/widgets/loading/Placeholders';
import { TrackablePage } from '~/shell/router/TrackablePage';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getCurrentProfile } from '~/state/profiles/profileSelectors';
import { getSignatureDetails } from '~/state/school/summary/signatureDetailsSlice';
import { fetchSignatureDetails } from '~/state/school/summary/signatureDetailsThunks';
import { getStudentSummarySignatures } from '~/state/school/summary/studentSummarySelectors';
import {
  STUDENT_SUMMARY_ERROR,
  type StudentSummaryError,
} from '~/state/school/summary/summarySlice';
import { getSignatureInfo, hasSignatureDetails } from './getSignatureInfo';
import { SignatureInfoCard } from './SignatureInfoCard';
import { SignatureReview } from './SignatureReview';
import '~/shell/appInsights/AppInsights.css';
import './SignatureDetailsDrawer.css';

interface SignatureDetailsParams {
  readonly signatureId: string;
}

function describeFailure(error: StudentSummaryError | undefined, profileName: string): string {
  switch (error) {
    case STUDENT_SUMMARY_ERROR.Unlinked:
      return describeSchoolRefusal('unlinked', profileName).text;
    case STUDENT_SUMMARY_ERROR.FeatureDisabled:
      return describeSchoolRefusal('notShared', profileName).text;
    default:
      return translate('The insights of this app could not be loaded.');
  }
}

/** What experts say of an app or website that a child used at school. */
function Drawer({
  params: { signatureId = '' },
  onDrawerClose,
  onDrawerGoBack,
}: DrawerProps<SignatureDetailsParams>) {
  const dispatch = useAppDispatch();
  const profile = useSelector(getCurrentProfile);
  const profileUid = profile?.uid;
  // A link from outside may lack either.
  const target = profileUid && signatureId ? { profileUid, signatureId } : undefined;
  const details = useSelector((state: RootState) => getSignatureDetails(state, signatureId));
  const listed = useSelector(getStudentSummarySignatures).find(({ id }) => id === signatureId);
  const signature =
    details.result && hasSignatureDetails(details.result) ? details.result : undefined;
  const info = getSignatureInfo(signature, listed);

  const load = () => {
    if (target) void dispatch(fetchSignatureDetails(target));
  };
  const start = useEffectEvent(load);
  useEffect(() => start(), [profileUid, signatureId]);

  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onGoBack={onDrawerGoBack} onClose={onDrawerClose} />
      <DrawerBody>
        <DrawerTitle title={translate('Insights')} titleRenderAs="h1" marginBottom="24" />
        <div className="par-app-insights">
          {info && (
            <SignatureInfoCard
              {...info}
              isAgeAwaited={!signature && details.fetchStatus !== 'settled'}
            />
          )}
          <LoadFrame
            className="par-signature-details"
            status={details.error || !target ? 'error' : details.fetchStatus}
            hasData={signature !== undefined}
            placeholder={
              <>
                {!info && <PlaceholderRows count={1} discSize={64} />}
                <PlaceholderText lines={3} />
              </>
            }
            errorText={describeFailure(details.error, profile?.name ?? '')}
            {...(target && { onRetry: load })}
          >
            {signature ? (
              <SignatureReview signature={signature} />
            ) : (
              <EmptyPlaceholder
                centered
                fillAvailableSpace
                smallText
                icon={<NoDataIcon />}
                text={translate(
                  "It looks like we don't have a review or description for this app yet.",
                )}
              />
            )}
          </LoadFrame>
        </div>
      </DrawerBody>
    </DrawerContainer>
  );
}

export const SignatureDetailsDrawer = TrackablePage(
  Drawer,
  PageNames.ExpertInsightsDetails,
  (_router, { params }) => ({ signature: params.signatureId }),
);
