/*
 * Shows why an alert matters and, below that, a list of what it could mean. The introduction and
 * the list items come ready from the content object, while the headings and the fixed sentence are
 * translated here.
 */
import { translate } from '~/config/translate';
import type { AlertResourceContent } from '~/features/alerts/guidance/alertResourceContent';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';

/**
 * Each list item is keyed by its text, so two meanings of one alert need different texts.
 */
export function GuidanceIntro({ content }: { readonly content: AlertResourceContent }) {
  return (
    <>
      <h2>{translate('Why is this important')}</h2>
      <p>{content.introduction}</p>
      <div className="par-guidance__meaning">
        <h3>
          <Icon
            type={IconType.faceThinking}
            size={IconSize.lg}
            color={IconColor.secondary}
            square
          />
          {translate('What this could mean')}
        </h3>
        <p>{translate('There may be different reasons why this activity occurred.')}</p>
        <ul>
          {content.meaningItems.map(({ icon, text }) => (
            <li key={text}>
              <Icon type={icon} size={IconSize.lg} color={IconColor.black} />
              {text}
            </li>
          ))}
        </ul>
      </div>
    </>
  );
}
