/*
 * Puts the support chat into the page with a script element whose attributes carry the parent's
 * details, and steers it by commands to window.Forethought. An update replaces the script, or just
 * keeps the new details while the chat is open. Opening also starts a watch for clicks outside,
 * which ask the chat to close; its own message that it has closed then ends the open state and
 * loads the details kept meanwhile. These steps share isOpen, known and told, which live as long
 * as the module.
 */
import {
  PLATFORM_ANDROID,
  PLATFORM_CHROME,
  PLATFORM_IOS,
  PLATFORM_MAC,
  PLATFORM_WINDOWS,
  type DevicePlatform,
} from '~/config/codes/devices';
import { tenant } from '~/config/tenant';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import type { ProfileRecord } from '~/state/profiles/profileRecord';

declare global {
  interface Window {
    /** The chat service's own way in, there once its script runs. */
    Forethought?: (target: 'widget', command: SupportChatCommand) => void;
  }
}

type SupportChatCommand = 'show' | 'open' | 'close' | 'hide';

export const SUPPORT_CHAT_SCRIPT_ID = 'brevanta-forethought-widget-embed-script';
const CHAT_ELEMENT_ID = 'forethought-chat';

const { key, script_url: scriptUrl } = tenant.tenant.parents_app.support_chat;

const PLATFORM_WORDS: Readonly<Partial<Record<DevicePlatform, string>>> = {
  [PLATFORM_IOS]: 'ios',
  [PLATFORM_ANDROID]: 'android',
  [PLATFORM_WINDOWS]: 'windows',
  [PLATFORM_CHROME]: 'chromebook',
  [PLATFORM_MAC]: 'mac',
};

type ChatDevice = Pick<DeviceRecord, 'name' | 'platform' | 'version'>;

/**
 * Undefined entries are left out. Without any device the heading remains, followed by an empty
 * line.
 */
export function formatSupportChatDevices(devices: readonly (ChatDevice | undefined)[]): string {
  const lines = devices.flatMap((device) => {
    if (!device) return [];
    const { name, version } = device;
    const platform = PLATFORM_WORDS[device.platform] ?? 'unknown';
    return [`- Name: ${name} - Platform: ${platform} - Brevanta version: ${version}`];
  });
  return `\nAll devices:\n${lines.join('\n')}\n`;
}

export function formatSupportChatProfiles(profiles: readonly Pick<ProfileRecord, 'name'>[]) {
  return profiles.map(({ name }) => name).join(',');
}

/** Does nothing until the chat service has loaded. */
function sendToSupportChat(command: SupportChatCommand): void {
  window.Forethought?.('widget', command);
}

/** Who asks for help, for the people who answer. */
export interface SupportChatDetails {
  readonly devices: string;
  readonly profiles: string;
  readonly fullname: string;
  readonly email: string;
  readonly language: string;
  readonly appVersion: string;
  readonly accountId: number | null;
}

/**
 * Holds until the chat reports that it was closed or the widget is removed. Sending 'close'
 * doesn't reset it.
 */
let isOpen = false;
let known: SupportChatDetails | undefined;
/**
 * The details of the latest load. They are compared with known by identity, so a new object with
 * the same content counts as a change.
 */
let told: SupportChatDetails | undefined;

function loadSupportChatWidget(details: SupportChatDetails): void {
  told = details;
  // An existing script keeps its old attributes, which is why updateSupportChat removes it before
  // it loads.
  if (document.getElementById(SUPPORT_CHAT_SCRIPT_ID)) return;
  const script = document.createElement('script');
  const attributes = {
    id: SUPPORT_CHAT_SCRIPT_ID,
    'data-api-key': key,
    'data-ft-All-Devices': details.devices,
    'data-ft-Child-Profiles': details.profiles,
    'data-ft-Email': details.email,
    'data-ft-Embed-Script-Language': details.language,
    'data-ft-Full-Name': details.fullname,
    'data-ft-Brevanta-Version': details.appVersion,
    'data-ft-Account-ID': String(details.accountId ?? ''),
    'offset-x': '35px',
    'offset-y': '35px',
  };
  for (const [name, value] of Object.entries(attributes)) script.setAttribute(name, value);
  script.async = true;
  script.src = scriptUrl;
  // The load event comes after the script has run, so the command can reach the chat by then.
  script.addEventListener('load', () => sendToSupportChat('hide'));
  // Appending starts the download, so the attributes and the address have to be set before.
  document.head.append(script);
}

/**
 * Loads the chat into the page, where it stays hidden until somebody asks for it. It hears of changes
 * only by loading anew, so one in which a parent writes hears of them once it is closed.
 */
export function updateSupportChat(details: SupportChatDetails): void {
  known = details;
  if (isOpen) return;
  removeSupportChatWidget();
  loadSupportChatWidget(details);
}

function closeSupportChatOnOutsideClick({ target }: MouseEvent): void {
  const chat = document.getElementById(CHAT_ELEMENT_ID);
  if (chat && !chat.contains(target as Node)) sendToSupportChat('close');
}

let watchTimer: ReturnType<typeof setTimeout> | undefined;

function watchOutsideClicks(): void {
  // Opening twice leaves one timer, and adding the same listener again has no effect.
  clearTimeout(watchTimer);
  // The click that opens the chat is still on its way to the document.
  watchTimer = setTimeout(() => document.addEventListener('click', closeSupportChatOnOutsideClick));
}

export function showSupportChat(): void {
  // Without the script both commands go nowhere. If isOpen were true then, updates would wait for
  // a closing message that doesn't come.
  isOpen = window.Forethought !== undefined;
  sendToSupportChat('show');
  sendToSupportChat('open');
  watchOutsideClicks();
}

function stopWatchingOutsideClicks(): void {
  // A timer still pending would otherwise add the listener after the chat has closed.
  clearTimeout(watchTimer);
  document.removeEventListener('click', closeSupportChatOnOutsideClick);
}

function comesFromChat(origin: string): boolean {
  return origin === window.location.origin || origin === new URL(scriptUrl).origin;
}

export function handleSupportChatMessage({ data, origin }: MessageEvent): void {
  if (data?.event !== 'forethoughtWidgetClosed' || !comesFromChat(origin)) return;
  isOpen = false;
  sendToSupportChat('hide');
  stopWatchingOutsideClicks();
  // Needs isOpen to be false already, or the update would only be kept again. If the chat was
  // loaded with Mila and Mila,Jonas came while it was open, the script is replaced here.
  if (known && known !== told) updateSupportChat(known);
}

export function removeSupportChatWidget(): void {
  isOpen = false;
  stopWatchingOutsideClicks();
  document.getElementById(CHAT_ELEMENT_ID)?.remove();
  document.getElementById(SUPPORT_CHAT_SCRIPT_ID)?.remove();
}
