import { IconType } from './iconType';

/** Corner icons known by name, with the colours of their meaning; "status_online" is a plain dot. */
export const AvatarDefaultIcon = {
  pencil: IconType.pen,
  camera: IconType.camera,
  status_tampered: IconType.exclamationTriangle,
  status_paused: IconType.pause,
  status_online: undefined,
} as const;

export type AvatarDefaultIcon = keyof typeof AvatarDefaultIcon;
