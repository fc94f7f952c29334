/*
 * Lists the helplines for an alert category in the account's country, one block for parents and
 * one for children. GuidanceHelp reads the country from the store and resolves the contacts,
 * Audience draws one list, and HelplineLink makes each contact something to tap. The contact type
 * is handed down unchanged, so that a tap can be tracked by audience.
 */
import { useSelector } from 'react-redux';
import { extractDomain } from '~/config/text/domains';
import { translate } from '~/config/translate';
import { trackHelpContact } from '~/features/alerts/guidance/alertResourceTracking';
import { describeHelplineHours } from '~/features/alerts/guidance/helplines/describeHelplineHours';
import type { Helpline } from '~/features/alerts/guidance/helplines/helpline';
import { resolveCategoryHelplines } from '~/features/alerts/guidance/helplines/resolveCategoryHelplines';
import helpPicture from '~/features/alerts/guidance/illustrations/external-help.svg';
import { Link } from '~/kit/buttons/Link';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { getMobileOS, MobileOS } from '~/platform/userAgent';
import { getAccountCountry } from '~/state/account/accountSelectors';
import type { GuidanceCategory } from '~/state/alerts/guidanceCategories';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { navigate } from '~/state/navigation/navigate';

/**
 * Taken from the tracking function's first parameter, so the values allowed here follow its
 * signature.
 */
type ContactType = Parameters<typeof trackHelpContact>[0];

interface HelplineLinkProps {
  readonly helpline: Helpline;
  readonly contactType: ContactType;
}

function HelplineLink({ helpline, contactType }: HelplineLinkProps) {
  const dispatch = useAppDispatch();
  // Helpline has no tag field; the presence of phone tells the two forms apart, and TypeScript
  // narrows by this constant below.
  const isPhone = 'phone' in helpline;
  // iPhones refuse links to numbers with one of these signs.
  if (isPhone && /[*#]/.test(helpline.phone) && getMobileOS() === MobileOS.IOS) {
    // Plain text instead of a link, so this branch neither navigates nor tracks a contact.
    return (
      <span className="par-guidance__by-hand">
        <strong>{helpline.phone}</strong> {translate('Dial this number by hand.')}
      </span>
    );
  }
  // Only whitespace is removed, and only from the link: '800 911 2000' gives tel:8009112000, while
  // the label keeps its spaces. Hyphens stay in both.
  const href = isPhone ? `tel:${helpline.phone.replace(/\s/g, '')}` : helpline.url;
  const label = isPhone ? helpline.phone : extractDomain(helpline.url);
  return (
    <Link
      href={href}
      ariaLabel={`${helpline.title}: ${label}`}
      icon={
        <Icon
          type={isPhone ? IconType.phone : IconType.arrowUpRightFromSquare}
          size={IconSize.sm}
        />
      }
      {...(!isPhone && { target: '_blank', rel: 'noopener noreferrer' })}
      onClick={(event) => {
        dispatch(navigate(event)({ type: 'external', src: href, target: '_system' }));
        // Reports the audience only, not which helpline was tapped.
        trackHelpContact(contactType);
      }}
    >
      {label}
    </Link>
  );
}

interface AudienceProps {
  readonly title: string;
  readonly icon: IconType;
  readonly helplines: readonly Helpline[];
  readonly contactType: ContactType;
}

/**
 * The list keys are the same JSON strings by which the resolver drops repeats, so they are unique
 * within a list. Hours appear only for phone lines that state them; Türkiye's 112 has none and
 * shows just title and number.
 */
function Audience({ title, icon, helplines, contactType }: AudienceProps) {
  return (
    <div className="par-guidance__audience">
      <h3>
        <Icon type={icon} size={IconSize.lg} color={IconColor.secondary} square />
        {title}
      </h3>
      <ul>
        {helplines.map((helpline) => (
          <li key={JSON.stringify(helpline)}>
            {helpline.title}
            <HelplineLink helpline={helpline} contactType={contactType} />
            {'phone' in helpline && helpline.hours && describeHelplineHours(helpline.hours)}
          </li>
        ))}
      </ul>
    </div>
  );
}

/** Who helps in the parents' country, a tap away. */
export function GuidanceHelp({ category }: { readonly category: GuidanceCategory }) {
  const country: string | null = useSelector(getAccountCountry);
  // Only a missing country falls back to the US contacts. A country that is set but has no entry,
  // such as 'PL', resolves to undefined and gets the general advice below instead of foreign
  // numbers.
  const helplines = resolveCategoryHelplines(category, country ?? 'US');
  return (
    <>
      <img className="par-guidance__help-picture" src={helpPicture} alt="" />
      <h2>{translate('Get more help')}</h2>
      {helplines ? (
        <>
          <p>
            {translate(
              'If you feel your child may need additional support, these resources may help.',
            )}
          </p>
          <Audience
            title={translate('For parents')}
            icon={IconType.userGroup}
            helplines={helplines.parents}
            contactType="for_parents"
          />
          <Audience
            title={translate('For children')}
            icon={IconType.childReaching}
            helplines={helplines.kids}
            contactType="for_kids"
          />
        </>
      ) : (
        <p>
          {translate(
            "We don't have help contacts for your country yet. A doctor can tell you who helps near you. If someone is in danger, call the emergency number.",
          )}
        </p>
      )}
    </>
  );
}
