/*
 * Loads one child by the id in the address and shows its current card with nothing around it.
 */
import { useEffect } from 'react';
import type { PageProps } from '~/shell/router/routeTypes';
import { load } from '~/state/childPages/loadChildThunks';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { UnifiedNowCard } from './now/UnifiedNowCard';

/** For developers: the card of a child alone. */
export function Page({ params: { profileId = '' } }: PageProps) {
  const dispatch = useAppDispatch();
  // A failed load is swallowed here, and void keeps the promise from being taken for the effect's
  // clean-up.
  useEffect(() => void dispatch(load({ profileId })).catch(() => undefined), [dispatch, profileId]);

  return (
    <>
      <p>This is a dev page</p>
      <UnifiedNowCard profileId={Number(profileId)} />
    </>
  );
}
