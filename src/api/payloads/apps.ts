import type { PlatformCode } from './devices';

export interface AppCategoriesPayload {
  app_categories: { category_id: string; name: string; icon: string }[];
}

/** What parents should know about an app. */
export interface AppInsightPayload {
  package_name: string;
  platform: PlatformCode;
  file_icon_url: string;
  pretty_name: string;
  description: string;
  age_rating: number;
  app_category_id?: string;
  app_features?: { text: string; is_feature: boolean }[];
  safety_tips?: SafetyTipPayload[];
  conversation_starters?: { type: string; conversations: string[] } | null;
  alternative_apps?: AlternativeAppPayload[];
}

interface SafetyTipPayload {
  safety_tip_id: string;
  text: string;
  description: string;
  file_audio_url: string | null;
}

interface AlternativeAppPayload {
  name: string;
  description: string;
  age_rating: number;
  file_icon_url: string;
}

export interface AppInsightsPayload {
  app_insights: AppInsightPayload[];
}
