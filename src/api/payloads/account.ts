/** What `me` answers, and what `account` takes back changed. */
export interface AccountPayload {
  id: number;
  uid: string;
  name: string;
  surname: string;
  email: string;
  locale: string;
  timezone: string;
  country: string;
  devices_count: number;
  profiles_count: number;
  is_daily_report: boolean;
  is_weekly_report: boolean;
  token_key: TokenKeyPayload;
  created: string;
  master_account_id: number | null;
  master_account_uid: string | null;
  school_linked_status: SchoolLinkedStatus | null;
  telephone: string;
  telephone_validated: boolean;
  email_auth_validated: boolean;
  routines: boolean;
  two_factor_auth_enabled: boolean;
  two_factor_auth_enabled_at: string | null;
  account_recovery_enabled_at: string | null;
  account_status: AccountStatus;
}

/** Key and initialisation vector of the links in panic alerts, both in hexadecimal. */
interface TokenKeyPayload {
  key: string;
  init_vector: string;
}

export type SchoolLinkedStatus =
  | 'linked'
  | 'unlinked'
  | 'pending_students_validation'
  | 'no_linked_students'
  | 'pending_extra_students_validation';

/** The last one is a parent whose access to another family was taken away. */
type AccountStatus = 'enabled' | 'disabled' | 'suspended' | 'access_profile_zombie';

export interface OtherAccountPayload {
  name: string;
  email: string;
}

export interface PasswordBody {
  old_password: string;
  new_password: string;
}

export interface EmailBody {
  password: string;
  new_email: string;
}

export interface MultiParentFlagPayload {
  enabled: boolean;
}

export interface FeaturePayload {
  uid: string;
  code: string;
  status: 'available' | 'not_available';
}

export interface FeaturesPayload {
  features: FeaturePayload[];
}

export interface ExperimentPayload {
  name: string;
  result: string;
  start_date: string;
}

/** Somebody who gets the child's panic alerts. */
export interface ContactPayload {
  id: number;
  name: string;
  contact: string;
  type: 'PHONE' | 'EMAIL';
  status: 'PENDING' | 'VERIFIED';
}

export interface InvitationPayload {
  uid: string;
  status: 'pending' | 'expired' | 'accepted';
  invitation_email: string;
  invited_access_profile?: AccessProfilePayload | null;
}

interface AccessProfilePayload {
  uid: string;
  email: string;
  name: string;
}

export interface VerificationCodeBody {
  channel: string;
  purpose: string;
}

export interface VerificationBody extends VerificationCodeBody {
  code: string;
}

/** How long the parent has to wait for another code; also in the body of a refused request. */
export interface ThrottlePayload {
  step?: 'cooldown_30s' | 'cooldown_60s' | 'locked_4h';
  retry_after_seconds?: number;
}

export interface CampaignPayload {
  type: string;
  key: string | number;
  order: number | null;
  start: string | null;
  end: string | null;
  visits: number | null;
  campaign: string | null;
  action: CampaignActionPayload | null;
}

interface CampaignActionPayload {
  bg_color: string | null;
  highlight_color: string | null;
  text_color: string | null;
  link: string | null;
  template: string | null;
  title: string | null;
  description: string | null;
  icon: string | null;
}

/** A message of the makers. */
export interface NotificationTemplatePayload {
  icon_url?: string | null;
  /** Markdown, with places for values such as "{{name}}". */
  markup?: string;
  header_text?: string;
  button?: { text?: string; redirect_link?: string | null; style?: string | null };
  modal_type?: string | null;
  ga_track_footer?: TrackedEventPayload | null;
  ga_track_close?: TrackedEventPayload | null;
  ga_track_markup?: TrackedEventPayload | null;
}

interface TrackedEventPayload {
  category: string;
  event: string;
  label: string;
}
