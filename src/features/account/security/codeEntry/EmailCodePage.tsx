import { useEffect } from 'react';
import { initializeVerification } from '~/state/account/verification/verificationThunks';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { CodeEntryPage, type CodeEntryPageProps } from './CodeEntryPage';

/** Sends a code to the parent's address when it is shown, and asks for it. */
export function EmailCodePage(page: Omit<CodeEntryPageProps, 'target'>) {
  const dispatch = useAppDispatch();
  useEffect(() => void dispatch(initializeVerification('security2FA')), [dispatch]);
  return <CodeEntryPage {...page} target="security2FA" />;
}
