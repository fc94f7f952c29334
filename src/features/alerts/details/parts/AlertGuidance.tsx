import { categoryHasAlertResource } from '~/state/alerts/guidanceCategories';
import type { AlertCategoryRecord } from '~/state/alerts/messageAlertRecord';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { AlertGuidanceBanner } from './AlertGuidanceBanner';
import { openAlertGuidance } from './openAlertGuidance';

interface AlertGuidanceProps {
  /** The gravest one of an alert. */
  readonly category: AlertCategoryRecord | undefined;
  readonly profileUid: string;
}

/** Offers the guidance for an alert, where there is any. */
export function AlertGuidance({ category, profileUid }: AlertGuidanceProps) {
  const dispatch = useAppDispatch();
  if (!categoryHasAlertResource(category)) return null;
  return (
    <AlertGuidanceBanner
      severity={category.severity}
      onClick={() => dispatch(openAlertGuidance(category, profileUid))}
    />
  );
}
