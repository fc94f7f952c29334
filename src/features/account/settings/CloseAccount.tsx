/*
 * Offers two ways to close an account, which share one sentence of text and differ in what their
 * button does. The variant for an additional parent opens a modal in the app. The other one
 * records the click and then opens a help address in the parent's language. Neither component
 * closes anything itself, and the code that renders them decides which one appears.
 */
import { useSelector } from 'react-redux';
import { tenant } from '~/config/tenant';
import { fillBracePlaceholders } from '~/config/text/templates';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonColor, ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { StyledHeader } from '~/kit/text/StyledHeader';
import { Text } from '~/kit/text/Text';
import { trackDeleteAccountClick } from '~/observers/helpers/account';
import { GenericPageNames } from '~/observers/names/pages';
import { openUrl } from '~/platform/openUrl';
import { getAccountLocale } from '~/state/account/accountSelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openModal } from '~/state/navigation/openers/modals';

/**
 * Read once while the module loads, so the tenant's configuration must be complete by then, or the
 * import itself throws.
 */
const { help_close_account } = tenant.tenant.marketing.public_site;

/**
 * A function and not a constant, so the sentence is translated at render time instead of once at
 * import.
 */
const getText = () => translate('Permanently delete your {{shortName}} account.');

/** An additional parent leaves the family with it, so that is asked about in the app. */
export function CloseAdditionalParentAccount() {
  const dispatch = useAppDispatch();
  return (
    <div className="par-close-account" data-testid="settings-close-additional-account">
      <Text
        variant="body-1-semibold"
        color="neutral-500"
        renderAs="p"
        testId="settings-close-additional-account__title"
      >
        {translate('Close account')}
      </Text>
      <Text
        variant="body-2-regular"
        renderAs="p"
        testId="settings-close-additional-account__subtitle"
      >
        {getText()}
      </Text>
      <Button
        buttonType={ButtonType.secondary}
        size={ButtonSize.medium}
        className="par-close-account__button"
        testId="leaveAccount"
        onClick={() => dispatch(openModal('modal/CloseAdditionalParentAccountModal'))}
      >
        {translate('Close my account')}
      </Button>
    </div>
  );
}

/** The account itself is closed on the service's own pages. */
export function CloseAccount() {
  const locale = useSelector(getAccountLocale);
  // The click is recorded first, because opening the address may take the parent out of the app.
  const openHelp = () => {
    trackDeleteAccountClick(GenericPageNames.Account);
    // The address is a template with a lang placeholder. A locale of 'de' fills in 'de', and an
    // unset one falls back to 'en', so the placeholder gets a value either way.
    openUrl(fillBracePlaceholders(help_close_account, { lang: locale || 'en' }), '_system');
  };
  return (
    <section className="par-account-section" data-testid="CloseAccount">
      <StyledHeader type="h3" renderAs="h2">
        {translate('Close account')}
      </StyledHeader>
      <Text variant="body-2-regular" renderAs="p">
        {getText()}
      </Text>
      <Button
        buttonType={ButtonType.secondary}
        color={ButtonColor.error}
        size={ButtonSize.medium}
        className="par-close-account__button"
        testId="close-my-account"
        onClick={openHelp}
      >
        {translate('Close my account')}
      </Button>
    </section>
  );
}
