export interface StudentPayload {
  id: number;
  uid: string;
  first_name: string;
  last_name: string;
  school: { name: string };
  status: string;
}

export interface SchoolInfoPayload {
  uid: string;
  name: string;
  logo_image: string | null;
  school_safety_hub_link: string | null;
}

/** What the school lets a parent do, and what holds for the child at school now. */
export interface StudentPolicyPayload {
  timezone: string | null;
  pause?: { enabled: boolean; active: boolean; end_datetime: string | null };
  pause_24_7?: { enabled: boolean };
  delegation?: { enabled: boolean; opted_in: boolean; opted_in_by_this_account: boolean };
  school_times?: SchoolTimesPayload;
  active_class?: { status: boolean; end_datetime: string | null };
  school?: { data_sharing_time: string | null };
}

interface SchoolTimesPayload {
  current_start_datetime: string | null;
  current_end_datetime: string | null;
  next_start_datetime: string | null;
  next_end_datetime: string | null;
}

export interface SchoolPauseBody {
  /** Seconds since 1970. */
  end_timestamp: number;
}

export interface StudentEventsPayload {
  events: StudentEventPayload[];
  last_updated: string;
  timeline_search_enabled: boolean;
  timeline_video_enabled: boolean;
  timeline_blocked_enabled: boolean;
  timeline_allowed_enabled: boolean;
}

export interface StudentEventPayload {
  key: string;
  dt: string;
  /** 5101 web, 5103 search, 5600 video. */
  type: number;
  action: number;
  /** Without a scheme. */
  urls?: string[];
  category_name?: string;
  category_id?: string | number;
  signature_name?: string;
  signature_id?: string | number;
  at_school_hours?: boolean;
  signature_identified_as_app?: boolean;
  has_review?: boolean;
  icon?: string;
  search_terms?: string;
  title?: string;
  url?: string;
  thumbnail?: string;
  app_identifiers?: AppIdentifierPayload[];
}

export interface AppIdentifierPayload {
  app_identifier: string;
  store_url: string;
}

export interface SchoolTotalUsagePayload {
  last_updated: string;
  total_usage: { date: string; hits: number }[];
}

export interface SchoolUsagePayload<Item> {
  usage: Item[];
}

export interface CategoryUsagePayload {
  hits: number;
  parent_category_icon: string;
  parent_category_name: string;
  category_name: string;
  usage_percentage: number;
}

/** A signature is an app or a group of sites that the school's filter knows. */
export interface SignatureUsagePayload {
  id: string;
  name: string;
  category_name: string;
  icon_url: string;
  usage_percentage: number;
  recommendation?: string;
  has_review?: boolean | null;
  app_identifiers?: AppIdentifierPayload[];
}

export interface SignatureDetailsPayload {
  id: string;
  name: string;
  category_name: string;
  icon_url: string;
  hub_link: string;
  play_store_url: string;
  app_store_url: string;
  review: SignatureReviewPayload;
}

interface SignatureReviewPayload {
  recommendation: string;
  review: string;
  review_date: string;
  risks?: { name: string; brevanta_value: string }[];
  age_rating?: number;
  reviewer: { name: string; description: string; profile_image_url: string };
}
