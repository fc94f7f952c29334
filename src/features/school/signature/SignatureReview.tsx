/*
 * Renders the body of a page about one signature: the review text, the known risks with a badge
 * each, links that lead outside and the expert who reviewed it. SignatureReview unpacks the nested
 * review and leaves out a section whose data is empty, so KnownRisks and ExpertReviewer can take
 * their data as given. Links decides for itself whether it has anything to show, and it alone uses
 * the store, by dispatching.
 */
import { isWebAddress } from '~/config/text/parseUrl';
import { translate } from '~/config/translate';
import { Avatar } from '~/kit/icons/Avatar';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { Badge } from '~/kit/icons/Badge';
import { BadgeType } from '~/kit/icons/badgeType';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openExternalUrl } from '~/state/navigation/openers/outside';
import type {
  ReviewerRecord,
  SignatureDetailsRecord,
  SignatureReviewRecord,
} from '~/state/school/summary/signatureDetailsRecord';
import './SignatureReview.css';

function RiskLevel({ level }: { readonly level: string }) {
  switch (level) {
    case 'LOW':
      return <Badge type={BadgeType.success} text={translate('Low')} />;
    case 'MEDIUM':
      return <Badge type={BadgeType.warning} text={translate('Med')} />;
    case 'HIGH':
      return <Badge type={BadgeType.error} text={translate('High')} />;
    // Levels are matched exactly, so 'low' in lower case ends here too, with a neutral badge
    // instead of none.
    default:
      return <Badge type={BadgeType.neutral} text={translate('Unknown /risk/')} />;
  }
}

function KnownRisks({ risks }: Pick<SignatureReviewRecord, 'risks'>) {
  return (
    <section>
      <h2>{translate('Known risks')}</h2>
      <ul>
        {risks.map(({ name, brevantaValue }) => (
          <li key={name} className="par-signature-review__row">
            {name}
            <RiskLevel level={brevantaValue} />
          </li>
        ))}
      </ul>
    </section>
  );
}

function Links({ hubLink, playStoreUrl, appStoreUrl }: SignatureDetailsRecord) {
  const dispatch = useAppDispatch();
  // The text is the key of a row further down, so no two of these may read the same. Whatever
  // isWebAddress turns down is dropped: if it accepts only playStoreUrl, a single row is left.
  const links = [
    { url: hubLink, text: translate('Learn more') },
    { url: playStoreUrl, text: translate('Go to Google Play') },
    { url: appStoreUrl, text: translate('Go to the App Store') },
  ].filter(({ url }) => isWebAddress(url));
  // Avoids an empty list in the page. It has to stay below the hook, which must run in every
  // render.
  if (links.length === 0) return null;
  return (
    <ul>
      {links.map(({ url, text }) => (
        <li key={text}>
          <a
            href={url}
            target="_blank"
            rel="noreferrer"
            className="par-signature-review__row"
            onClick={(event) => {
              // Keeps the browser from following href itself, so that a click is handled by
              // openExternalUrl alone. The href still serves the context menu.
              event.preventDefault();
              dispatch(openExternalUrl(url));
            }}
          >
            {text}
            <Icon type={IconType.chevronRight} color={IconColor.secondary} />
          </a>
        </li>
      ))}
    </ul>
  );
}

function ExpertReviewer({ name, description, profileImageUrl }: ReviewerRecord) {
  return (
    <section>
      <h2>{translate('Expert reviewer')}</h2>
      <div className="par-signature-review__expert">
        <Avatar size={AvatarSize.extraLarge} src={profileImageUrl} imgReferrerPolicy="no-referrer">
          {name}
        </Avatar>
        <div>
          <h3>{name}</h3>
          <p>{description}</p>
        </div>
      </div>
    </section>
  );
}

export function SignatureReview({ signature }: { readonly signature: SignatureDetailsRecord }) {
  // The inner review is the text, the outer one the record around it. An empty reviewer.name hides
  // the expert even if there is a description.
  const { review, risks, reviewer } = signature.review;
  return (
    <div className="par-signature-review">
      {review && (
        <section>
          <h2>{translate('Description')}</h2>
          <p>{review}</p>
        </section>
      )}
      {risks.length > 0 && <KnownRisks risks={risks} />}
      <Links {...signature} />
      {reviewer.name && <ExpertReviewer {...reviewer} />}
    </div>
  );
}
