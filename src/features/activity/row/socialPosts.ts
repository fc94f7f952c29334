/*
 * Maps types of social events to a sentence about who did what. describeEvent looks the type up
 * and calls the function it finds with both names; a type without an entry gives an empty text,
 * and the row then shows no such line.
 */
import { EVENT_TYPE, type EventType } from '~/config/codes/events';
import { translate } from '~/config/translate';

/**
 * The field names must match the placeholders in the texts, because the whole object is handed to
 * translate. describeEvent fills contactName from the event itself, not from the contact that the
 * title uses.
 */
type People = {
  readonly profileName: string;
  readonly contactName: string;
};

/**
 * Unpacked so that the computed keys below stay short; each key is still the type's code.
 */
const {
  FacebookSocialActivityUserPost,
  FacebookSocialActivityUserProfile,
  FacebookSocialActivityUserComment,
  FacebookSocialActivityUserEvent,
  FacebookSocialActivityContactPost,
  FacebookSocialActivityContactComment,
  FacebookSocialActivityContactLike,
  FacebookSocialActivityUserContactPost,
  FacebookSocialActivityUserLink,
  FacebookSocialActivityUserSharePhoto,
  FacebookSocialMediaUserPhoto,
  FacebookSocialMediaUserVideo,
  FacebookSocialMediaContactPhoto,
  FacebookSocialMediaContactVideo,
} = EVENT_TYPE;

/** What happened on a social network. */
export const SOCIAL_POST_TEXTS: Readonly<Partial<Record<EventType, (who: People) => string>>> = {
  // Each entry is a function, as the names are known only when an event is described.
  [FacebookSocialActivityUserPost]: (who) => translate('{{profileName}} added a new post', who),
  [FacebookSocialActivityUserProfile]: (who) =>
    translate('{{profileName}} has updated profile info', who),
  [FacebookSocialActivityUserComment]: (who) =>
    translate("{{profileName}} commented on it's own post", who),
  [FacebookSocialActivityUserEvent]: (who) => translate('{{profileName}} created new event', who),
  [FacebookSocialActivityContactPost]: (who) =>
    translate("{{profileName}} posted at {{contactName}}'s wall", who),
  [FacebookSocialActivityContactComment]: (who) =>
    translate('{{contactName}} added a comment', who),
  [FacebookSocialActivityContactLike]: (who) => translate('{{contactName}} liked something', who),
  [FacebookSocialActivityUserContactPost]: (who) =>
    translate("{{profileName}} posted on the {{contactName}}'s wall", who),
  [FacebookSocialActivityUserLink]: (who) => translate('{{profileName}} posted a link', who),
  [FacebookSocialActivityUserSharePhoto]: (who) =>
    translate('{{profileName}} shared a {{contactName}} photo', who),
  [FacebookSocialMediaUserPhoto]: (who) => translate('{{profileName}} posted a new photo', who),
  [FacebookSocialMediaUserVideo]: (who) => translate('{{profileName}} posted a new video', who),
  // Here the contact acts and the child is the one tagged, so both names are needed.
  [FacebookSocialMediaContactPhoto]: (who) =>
    translate('{{contactName}} tagged {{profileName}} in a photo', who),
  [FacebookSocialMediaContactVideo]: (who) =>
    translate('{{contactName}} tagged {{profileName}} in a video', who),
};
