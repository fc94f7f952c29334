import { EVENT_TYPE, type EventType } from '~/config/codes/events';
import { translate } from '~/config/translate';

interface People {
  readonly profileName: string;
  readonly contactName: string;
}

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
  [FacebookSocialActivityUserPost]: ({ profileName }) =>
    translate('{{profileName}} added a new post', { profileName }),
  [FacebookSocialActivityUserProfile]: ({ profileName }) =>
    translate('{{profileName}} has updated profile info', { profileName }),
  [FacebookSocialActivityUserComment]: ({ profileName }) =>
    translate("{{profileName}} commented on it's own post", { profileName }),
  [FacebookSocialActivityUserEvent]: ({ profileName }) =>
    translate('{{profileName}} created new event', { profileName }),
  [FacebookSocialActivityContactPost]: ({ profileName, contactName }) =>
    translate("{{profileName}} posted at {{contactName}}'s wall", { profileName, contactName }),
  [FacebookSocialActivityContactComment]: ({ contactName }) =>
    translate('{{contactName}} added a comment', { contactName }),
  [FacebookSocialActivityContactLike]: ({ contactName }) =>
    translate('{{contactName}} liked something', { contactName }),
  [FacebookSocialActivityUserContactPost]: ({ profileName, contactName }) =>
    translate("{{profileName}} posted on the {{contactName}}'s wall", { profileName, contactName }),
  [FacebookSocialActivityUserLink]: ({ profileName }) =>
    translate('{{profileName}} posted a link', { profileName }),
  [FacebookSocialActivityUserSharePhoto]: ({ profileName, contactName }) =>
    translate('{{profileName}} shared a {{contactName}} photo', { profileName, contactName }),
  [FacebookSocialMediaUserPhoto]: ({ profileName }) =>
    translate('{{profileName}} posted a new photo', { profileName }),
  [FacebookSocialMediaUserVideo]: ({ profileName }) =>
    translate('{{profileName}} posted a new video', { profileName }),
  [FacebookSocialMediaContactPhoto]: ({ profileName, contactName }) =>
    translate('{{contactName}} tagged {{profileName}} in a photo', { profileName, contactName }),
  [FacebookSocialMediaContactVideo]: ({ profileName, contactName }) =>
    translate('{{contactName}} tagged {{profileName}} in a video', { profileName, contactName }),
};
