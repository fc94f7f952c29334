/*
 * Builds the badges that show what an activity is about. Each component hands ActivityIcon a list
 * of looks, which become class names there, and a child: a glyph from the kit or a picture of the
 * app. Icons with a fixed glyph and an optional colour come from glyphIcon, and those that also
 * show urgency from alertIcon; the others choose their glyph or looks by props of their own. Size
 * and className pass through to ActivityIcon unread.
 */
import {
  type DevicePlatform,
  PLATFORM_ANDROID,
  PLATFORM_CHROME,
  PLATFORM_IOS,
  PLATFORM_MAC,
  PLATFORM_UNKNOWN,
  PLATFORM_WINDOWS,
} from '~/config/codes/devices';
import { resolveS3Url } from '~/config/values';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { AppIconWithFallback } from '~/shell/pictures/ImageWithFallback';
import type { TimelineHighlightKind } from '~/state/activity/timeline/timelineHighlight';
import { ActivityIcon, type ActivityIconColor, type ActivityIconProps } from './ActivityIcon';

interface GlyphIconProps extends ActivityIconProps {
  /**
   * Left out, it adds no class, since ActivityIcon skips empty looks.
   */
  readonly color?: ActivityIconColor;
}

const { solid, regular, brands } = IconFamily;

/** The glyph takes the colour of the badge. */
function glyph(type: IconType, family: IconFamily = solid) {
  return <Icon type={type} family={family} size={IconSize.lg} />;
}

/** An icon that differs from the others by its glyph alone. */
function glyphIcon(look: string, type: IconType, family?: IconFamily) {
  // The colour is taken out of the props because ActivityIcon has none: it travels as a look.
  // WebActivityIcon with 'danger' gets ActivityIcon--big, ActivityIcon--web and
  // ActivityIcon--danger.
  return function GlyphActivityIcon({ color, ...icon }: GlyphIconProps) {
    return (
      <ActivityIcon {...icon} looks={[look, color]}>
        {glyph(type, family)}
      </ActivityIcon>
    );
  };
}

/**
 * The factories run at module level so that each icon stays one component type; called during a
 * render, they would give React a new type each time, and it would mount the badge anew.
 */
export const WebActivityIcon = glyphIcon('web', IconType.globe);
/**
 * The 'event' look is shared with the call, SMS, panic and platform badges, so a change to its
 * style reaches them too.
 */
export const GlobeActivityIcon = glyphIcon('event', IconType.globe, regular);
export const BlockedActivityIcon = glyphIcon('event', IconType.ban, regular);
export const CallIncomingActivityIcon = glyphIcon('event', IconType.phoneIncoming);
export const CallOutgoingActivityIcon = glyphIcon('event', IconType.phoneOutgoing);
export const CallMissedActivityIcon = glyphIcon('event', IconType.phoneMissed);
export const SmsIncomingActivityIcon = glyphIcon('event', IconType.messageIncoming);
export const SmsOutgoingActivityIcon = glyphIcon('event', IconType.messageOutgoing);
export const YoutubeActivityIcon = glyphIcon('youtube', IconType.youtube, brands);
export const SafeNetworkActivityIcon = glyphIcon('safe-network', IconType.graduationCap);

interface AlertIconProps extends ActivityIconProps {
  /** How urgently the alert asks for a parent. */
  readonly type?: TimelineHighlightKind;
}

function alertIcon(look: string, glyphType: IconType, family: IconFamily) {
  // The kind 'default' adds no class, just as a missing type does; another kind becomes a class of
  // its own beside the look.
  return function AlertActivityIcon({ type, ...icon }: AlertIconProps) {
    return (
      <ActivityIcon {...icon} looks={[look, type === 'default' ? undefined : type]}>
        {glyph(glyphType, family)}
      </ActivityIcon>
    );
  };
}

export const SearchActivityIcon = alertIcon('search', IconType.search, regular);
export const MessageAlertActivityIcon = alertIcon('message-alert', IconType.comment, solid);

interface PanicActivityIconProps extends ActivityIconProps {
  readonly state: 'enabled' | 'disabled';
}

/**
 * Both states show the same siren and differ by class: 'enabled' gives ActivityIcon--event and
 * ActivityIcon--panic-enabled.
 */
export function PanicActivityIcon({ state, ...icon }: PanicActivityIconProps) {
  return (
    <ActivityIcon {...icon} looks={['event', `panic-${state}`]}>
      {glyph(IconType.sirenOn)}
    </ActivityIcon>
  );
}

interface LocationActivityIconProps extends ActivityIconProps {
  readonly state?: 'unavailable' | 'panic';
}

/**
 * Only 'unavailable' changes the glyph. 'panic' keeps the usual dot and adds
 * ActivityIcon--location-panic; without a state the badge has the 'location' look alone.
 */
export function LocationActivityIcon({ state, ...icon }: LocationActivityIconProps) {
  const type = state === 'unavailable' ? IconType.locationUnavailable : IconType.locationDot;
  return (
    <ActivityIcon {...icon} looks={['location', state && `location-${state}`]}>
      {glyph(type)}
    </ActivityIcon>
  );
}

interface SocialActivityIconProps extends ActivityIconProps {
  readonly platform: 'facebook' | 'twitter';
}

export function SocialActivityIcon({ platform, ...icon }: SocialActivityIconProps) {
  const type = platform === 'facebook' ? IconType.facebookSquare : IconType.twitterSquare;
  return (
    <ActivityIcon {...icon} looks={['social', `social-${platform}`]}>
      {glyph(type, brands)}
    </ActivityIcon>
  );
}

interface AppActivityIconProps extends ActivityIconProps {
  /** The app's own picture; without one a general glyph stands for it. */
  readonly src?: string | null;
  readonly isIOS?: boolean;
}

function Picture({ src }: { readonly src: string }) {
  // The name stands beside it.
  return (
    <AppIconWithFallback
      className="ActivityIcon__picture"
      src={src}
      alt=""
      loading="lazy"
      decoding="async"
    />
  );
}

export function AppActivityIcon({ src, isIOS = false, ...icon }: AppActivityIconProps) {
  // The resolved address decides both glyph and look, so 'iosApp' is added only where a picture is
  // drawn, never around the general glyph.
  const address = resolveS3Url(src);
  return (
    <ActivityIcon {...icon} looks={['app', address && isIOS ? 'iosApp' : undefined]}>
      {address ? <Picture src={address} /> : glyph(IconType.grid2)}
    </ActivityIcon>
  );
}

/**
 * The Record type demands an entry for each DevicePlatform, so the lookup below needs no fallback.
 * Mac and iOS share one sign.
 */
const PLATFORM_GLYPHS: Readonly<Record<DevicePlatform, readonly [IconType, IconFamily]>> = {
  [PLATFORM_UNKNOWN]: [IconType.phoneLaptop, regular],
  [PLATFORM_WINDOWS]: [IconType.windows, brands],
  [PLATFORM_MAC]: [IconType.apple, brands],
  [PLATFORM_ANDROID]: [IconType.android, brands],
  [PLATFORM_IOS]: [IconType.apple, brands],
  [PLATFORM_CHROME]: [IconType.chrome, brands],
};

interface PlatformActivityIconProps extends ActivityIconProps {
  readonly platform: DevicePlatform;
  readonly src?: string | null;
}

/** What runs on one platform: with its own picture, or the platform's sign. */
export function PlatformActivityIcon({ platform, src, ...icon }: PlatformActivityIconProps) {
  const address = resolveS3Url(src);
  return (
    <ActivityIcon {...icon} looks={['event']}>
      {address ? <Picture src={address} /> : glyph(...PLATFORM_GLYPHS[platform])}
    </ActivityIcon>
  );
}
