import type { ReactNode } from 'react';

interface ActivitySummarySectionProps {
  readonly profileId: number;
}

/** The place of the cards that sum up what a child did: screen time, apps, searches, the school. */
export function ActivitySummarySection(_child: ActivitySummarySectionProps): ReactNode {
  return null;
}
