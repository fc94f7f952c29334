/*
 * Opens the notifications drawer; without params the reducer stores an empty object.
 */
import { openDrawer, type DrawerDescriptor } from '~/state/navigation/drawerSlice';

export function openNotificationsCenter(params?: DrawerDescriptor['params']) {
  return openDrawer({ drawer: 'NotificationsCenter', ...(params && { params }) });
}
