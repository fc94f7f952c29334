import { IconType } from '~/kit/icons/iconType';
import type { GuidanceCategory } from '~/state/alerts/guidanceCategories';

export type LifestyleVariant = 'read' | 'hug' | 'conversation' | 'highfive';
export type ExerciseVariant = 'talk' | 'watch' | 'practice' | 'take-action';

/** Categories that are told apart in alerts, and answered alike. */
const SHARED_ENTRIES = {
  adult_activity: 'sexual_pornography',
  dangerous_challenges: 'illegal_activity',
  violence: 'violence_graphic',
} as const;

export type AlertResourceId = Exclude<GuidanceCategory, keyof typeof SHARED_ENTRIES>;

interface ExerciseStructure {
  readonly variant: ExerciseVariant;
  /** Of the blocks that have one, in their order. */
  readonly icons?: readonly IconType[];
  /** Belongs to the talk so closely that it stands under the talk's title. */
  readonly isUnderTalkTitle?: true;
}

interface AlertResourceStructure {
  readonly lifestyleVariant: LifestyleVariant;
  readonly meaningIcons: readonly IconType[];
  /** One for each situation; every one comes with a talk. */
  readonly exercises: readonly ExerciseStructure[];
}

/** What the guidance consists of, whatever the language. Its words are in `texts/`. */
export const ALERT_RESOURCE_ENTRIES: Readonly<Record<AlertResourceId, AlertResourceStructure>> = {
  alcohol_or_tobacco: {
    lifestyleVariant: 'read',
    meaningIcons: [IconType.lightbulb, IconType.mobile, IconType.expand, IconType.userGroup],
    exercises: [{ variant: 'practice' }],
  },
  bullying: {
    lifestyleVariant: 'highfive',
    meaningIcons: [
      IconType.peopleArrows,
      IconType.userGroup,
      IconType.peopleGroup,
      IconType.faceAngry,
    ],
    exercises: [
      { variant: 'talk', isUnderTalkTitle: true },
      { variant: 'practice', isUnderTalkTitle: true },
    ],
  },
  depression: {
    lifestyleVariant: 'conversation',
    meaningIcons: [
      IconType.cloudBolt,
      IconType.peopleArrows,
      IconType.sadTear,
      IconType.handsHelping,
    ],
    exercises: [{ variant: 'practice', icons: [IconType.heart, IconType.ear, IconType.music] }],
  },
  drugs: {
    lifestyleVariant: 'highfive',
    meaningIcons: [IconType.faceLaugh, IconType.lightbulb, IconType.expand, IconType.compass],
    exercises: [{ variant: 'talk' }],
  },
  eating_disorder: {
    lifestyleVariant: 'read',
    meaningIcons: [IconType.dumbbell, IconType.mobile, IconType.salad],
    exercises: [{ variant: 'talk' }],
  },
  grooming: {
    lifestyleVariant: 'read',
    meaningIcons: [
      IconType.peopleGroup,
      IconType.comments,
      IconType.locationCrosshairs,
      IconType.heart,
    ],
    exercises: [
      {
        variant: 'talk',
        icons: [IconType.comment, IconType.child, IconType.faceThinking, IconType.comments],
      },
    ],
  },
  harassment: {
    lifestyleVariant: 'read',
    meaningIcons: [IconType.peopleArrows, IconType.userGroup, IconType.faceLaugh, IconType.expand],
    exercises: [
      { variant: 'talk' },
      {
        variant: 'talk',
        icons: [IconType.hand, IconType.clock, IconType.userGroup, IconType.lightbulb],
      },
    ],
  },
  hate: {
    lifestyleVariant: 'highfive',
    meaningIcons: [IconType.faceLaugh, IconType.comments, IconType.gamepadModern, IconType.film],
    exercises: [
      { variant: 'talk', icons: [IconType.hand, IconType.faceThinking, IconType.rotate] },
    ],
  },
  illegal_activity: {
    lifestyleVariant: 'read',
    meaningIcons: [IconType.faceLaugh, IconType.moneyBill, IconType.expand, IconType.globe],
    exercises: [
      { variant: 'talk', icons: [IconType.userGroup, IconType.gamepadModern, IconType.message] },
    ],
  },
  illness_or_pain: {
    lifestyleVariant: 'conversation',
    meaningIcons: [
      IconType.stethoscope,
      IconType.heartPulse,
      IconType.pills,
      IconType.circleQuestion,
    ],
    exercises: [{ variant: 'practice' }],
  },
  school_cheating: {
    lifestyleVariant: 'highfive',
    meaningIcons: [
      IconType.faceDizzy,
      IconType.book,
      IconType.roadBarrier,
      IconType.exclamationTriangle,
    ],
    exercises: [{ variant: 'talk' }],
  },
  school_or_homework_abandonment: {
    lifestyleVariant: 'read',
    meaningIcons: [
      IconType.cloudBolt,
      IconType.peopleArrows,
      IconType.roadBarrier,
      IconType.expand,
    ],
    exercises: [{ variant: 'talk' }],
  },
  self_harm: {
    lifestyleVariant: 'read',
    meaningIcons: [
      IconType.cloudBolt,
      IconType.handsHelping,
      IconType.userGroup,
      IconType.faceLaugh,
    ],
    exercises: [{ variant: 'take-action' }],
  },
  sexual_pornography: {
    lifestyleVariant: 'highfive',
    meaningIcons: [IconType.kiss, IconType.faceSwear, IconType.mobile, IconType.linkSlash],
    exercises: [{ variant: 'practice', icons: [IconType.ban, IconType.smile, IconType.comment] }],
  },
  parental_control_tampering: {
    lifestyleVariant: 'read',
    meaningIcons: [IconType.globe, IconType.peopleGroup, IconType.expand, IconType.faceAngry],
    exercises: [{ variant: 'talk' }],
  },
  violence_graphic: {
    lifestyleVariant: 'conversation',
    meaningIcons: [
      IconType.graduationCap,
      IconType.film,
      IconType.gamepadModern,
      IconType.faceLaugh,
    ],
    exercises: [{ variant: 'talk' }],
  },
  weapons: {
    lifestyleVariant: 'hug',
    meaningIcons: [IconType.gamepadModern, IconType.book, IconType.film, IconType.graduationCap],
    exercises: [{ variant: 'talk', icons: [IconType.gamepad, IconType.comments, IconType.check] }],
  },
  privacy: {
    lifestyleVariant: 'highfive',
    meaningIcons: [IconType.user, IconType.search, IconType.shieldHalved, IconType.userSecret],
    exercises: [
      { variant: 'take-action', icons: [IconType.lock, IconType.eye, IconType.shieldCheck] },
    ],
  },
  weight_control: {
    lifestyleVariant: 'conversation',
    meaningIcons: [IconType.peopleGroup, IconType.dumbbell, IconType.mobile, IconType.userGroup],
    exercises: [{ variant: 'watch', icons: [IconType.film, IconType.film] }],
  },
  radicalization_extremism: {
    lifestyleVariant: 'conversation',
    meaningIcons: [IconType.user, IconType.mobile, IconType.comments, IconType.circleInfo],
    exercises: [{ variant: 'watch', icons: [IconType.film, IconType.film] }],
  },
  suicide: {
    lifestyleVariant: 'read',
    meaningIcons: [
      IconType.cloudRain,
      IconType.handsHelping,
      IconType.peopleArrows,
      IconType.mobile,
    ],
    exercises: [
      { variant: 'take-action', icons: [IconType.users, IconType.smile, IconType.check] },
    ],
  },
};

function isShared(category: GuidanceCategory): category is keyof typeof SHARED_ENTRIES {
  return Object.hasOwn(SHARED_ENTRIES, category);
}

export function getAlertResourceId(category: GuidanceCategory): AlertResourceId {
  return isShared(category) ? SHARED_ENTRIES[category] : category;
}
