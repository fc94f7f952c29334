/*
 * Builds the detailed review of one signature from its own fields and fixed texts, with a single
 * yes or no from isUnsafe choosing between a worried and a friendly version. Nothing is stored, so
 * the result depends only on the signature and the given time.
 */
import type { SignatureDetailsPayload } from '~/api/payloads/school';
import { pictureOf } from '../pictures';
import { isUnsafe, type Signature } from './school';
import { DAY, serviceTime } from '../times';

/** What experts say of an app that the school's filter knows. */
export function makeSignatureReview(signature: Signature, now: number): SignatureDetailsPayload {
  const { id, name, category, host, recommendation } = signature;
  // The same test blocks visits in the school's events, so a blocked signature gets the worried
  // review. Chat Room, rated UNSAFE, is for ages 16 and up, while Video Portal, NOT_RATED, gets
  // the friendly text and 10.
  const hasConcerns = isUnsafe(signature);
  return {
    id,
    name,
    category_name: category,
    icon_url: pictureOf('app', name),
    hub_link: `https://${host}/about`,
    play_store_url: `https://play.example/${id}`,
    app_store_url: hasConcerns ? '' : `https://apps.example/${id}`,
    review: {
      recommendation,
      review: hasConcerns
        ? `Anyone can write to anyone in ${name}, and nobody reads along. It can help to look at the list of contacts together, and to agree on who belongs there.`
        : `${name} is used in many classes. Pupils find their way on their own after a short introduction.`,
      review_date: serviceTime(now - 60 * DAY),
      risks: [
        { name: 'Contact with strangers', brevanta_value: hasConcerns ? 'HIGH' : 'LOW' },
        { name: 'Advertising', brevanta_value: 'MEDIUM' },
        { name: 'Purchases in the app', brevanta_value: hasConcerns ? 'NOT_TESTED' : 'LOW' },
      ],
      age_rating: hasConcerns ? 16 : 10,
      reviewer: {
        name: 'Dr. Paula Stein',
        description: 'Teacher and media educator',
        profile_image_url: pictureOf('category', 'Paula'),
      },
    },
  };
}
