import { Link } from '~/kit/buttons/Link';
import { ToastManager } from '~/kit/overlay/toast/toastManager';
import { RouterLink } from '~/shell/chrome/RouterLink';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { DiagnosticsAction, DiagnosticsSection } from './DiagnosticsSection';

const TOAST = ['This is the title', 'This is the body'] as const;

export function ToastsSection() {
  const toasts = ToastManager.getInstance();
  return (
    <DiagnosticsSection title="💬 Notifications">
      {['error', 'warning', 'success', 'info'].map((type) => (
        <DiagnosticsAction key={type} onClick={() => toasts.send(...TOAST, type)}>
          {`Open ${type} notification`}
        </DiagnosticsAction>
      ))}
      <DiagnosticsAction onClick={() => toasts.sendWithoutTimeout(...TOAST, 'error')}>
        Open error notification no timeout
      </DiagnosticsAction>
    </DiagnosticsSection>
  );
}

const openMockSearchAlert = () =>
  openDrawer({
    drawer: 'SearchAlertDetails',
    params: { searchAlertKey: 'mock-search-alert-uid', profileUid: 'mock-p-uid' },
  });

const openAlertResources = () =>
  openDrawer({
    drawer: 'DebugAlertResources',
    params: { source: 'Diagnostics' },
    initialState: { reviewedCategories: [] },
    showBackButton: false,
  });

export function ScreensSections() {
  const dispatch = useAppDispatch();
  return (
    <>
      <DiagnosticsSection title="🏗 New Navigation">
        <Link href="/my-family" useAsLink={RouterLink}>
          Go to &quot;My Family&quot; new page
        </Link>
      </DiagnosticsSection>
      <DiagnosticsSection title="🔔 Notification Center">
        <DiagnosticsAction onClick={() => dispatch(openDrawer({ drawer: 'NotificationsCenter' }))}>
          Open Notification Center
        </DiagnosticsAction>
        <DiagnosticsAction
          onClick={() => dispatch(openDrawer({ drawer: 'NotificationCenterSettings' }))}
        >
          Open Notification Center Settings
        </DiagnosticsAction>
      </DiagnosticsSection>
      <DiagnosticsSection title="🔍 Search Alert Drawer">
        <DiagnosticsAction onClick={() => dispatch(openMockSearchAlert())}>
          Open Search Alert Details (mock)
        </DiagnosticsAction>
      </DiagnosticsSection>
      <DiagnosticsSection title="Alert resources">
        <DiagnosticsAction onClick={() => dispatch(openAlertResources())}>
          Open alert resource categories
        </DiagnosticsAction>
      </DiagnosticsSection>
    </>
  );
}
