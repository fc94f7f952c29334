/*
 * Gathers a website address and an action, and saves the two as one rule for the profile. The
 * typed text lives in the form, while the chosen action lives in the Redux store; they meet in
 * `save`, which hands both to `addWebsite`. The profile's rules come from `useDrawerRules` and
 * serve to find duplicates, so the submit button stays disabled until they are there.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { WEBFILTER_ALLOW, type WebDomainAction } from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { useDrawerForm } from '~/shell/forms/useDrawerForm';
import type { RuleSettingsParams } from '~/features/rules/settings/RuleSettingsDrawer';
import { useDrawerRules } from '~/shell/hosts/useDrawerRules';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { FormTextField } from '~/shell/forms/FormTextField';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { ChoiceRows } from '~/shell/widgets/choiceSheet/ChoiceRows';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { RulesFrame } from '~/shell/widgets/loading/RulesFrame';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { setSelectedDomainAction } from '~/state/rules/profileRulesSlice';
import { getSelectedDomainAction } from '~/state/rules/rulePageSelectors';
import { checkWebsite } from './checkWebsite';
import { getWebChoices, WEBSITE_ACTIONS } from './webActions';
import { addWebsite } from './webFilterThunks';

/**
 * Ties three places together: the form hook, the form's `id` and the `form` attribute of the
 * footer button. That button is outside the form element, so it submits the form only while these
 * are the same.
 */
const FORM = 'addDeviceException';
/**
 * Kept outside the component, so that each render passes the same object as the initial values.
 */
const NO_WEBSITE = { domain: '' };

/** What is to hold for the website. The next one begins with "allow" again, however this drawer closes. */
function useDomainAction() {
  const dispatch = useAppDispatch();
  // With nothing selected in the store, the list of choices starts at allow and a save without a
  // choice sends allow too.
  const action = useSelector(getSelectedDomainAction) ?? WEBFILTER_ALLOW;
  // The effect does nothing on mount and only returns a cleanup. With a stable `dispatch` this
  // runs on unmount, so closing, going back and a finished save need no reset of their own.
  useEffect(() => () => void dispatch(setSelectedDomainAction(WEBFILTER_ALLOW)), [dispatch]);
  return {
    action,
    choose: (chosen: WebDomainAction) => void dispatch(setSelectedDomainAction(chosen)),
  };
}

/** Sets a rule for a single website. */
export function AddWebsiteDrawer({
  params: { profileId = '' },
  onDrawerClose,
  onDrawerGoBack,
}: DrawerProps<RuleSettingsParams>) {
  // `rules` can be undefined, which the check below and the button both allow for; `frame` is
  // passed on to `RulesFrame`, which is also given the placeholder rows.
  const { rules, frame } = useDrawerRules(profileId);
  const { action, choose } = useDomainAction();
  const { form, isSaving } = useDrawerForm(FORM, {
    initialValues: NO_WEBSITE,
    validate: ({ domain }) => ({ domain: checkWebsite(domain, rules?.web.domains ?? {}) }),
    // Passes on the text as typed. `addWebsite` turns it into a host itself, with the same
    // function as the check above.
    save: ({ domain }) => addWebsite(profileId, domain, action),
  });

  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onGoBack={onDrawerGoBack} />
      <DrawerBody>
        <DrawerTitle title={translate('Add a website')} titleRenderAs="h1" marginBottom="24" />
        <RulesFrame {...frame} placeholder={<PlaceholderRows discSize={0} />}>
          <FlexLayout mainaxis="column" gap="16">
            <form id={FORM} onSubmit={form.submit} noValidate>
              <FormTextField
                field={form.getField('domain')}
                id="AddExceptionButton"
                name="domain"
                label={translate('Website URL')}
                placeholder="www.example.com"
                autoComplete="off"
                autoCorrect="off"
                autoCapitalize="none"
                spellCheck={false}
              />
            </form>
            <ChoiceRows
              aria-label={translate('Rules')}
              choices={getWebChoices(WEBSITE_ACTIONS, 'add-exception-option')}
              value={action}
              onChange={choose}
            />
          </FlexLayout>
        </RulesFrame>
      </DrawerBody>
      <DrawerFooter>
        <Button
          block
          size={ButtonSize.medium}
          htmlType="submit"
          form={FORM}
          loading={isSaving}
          disabled={isSaving || !rules}
        >
          {translate('Add Exception')}
        </Button>
      </DrawerFooter>
    </DrawerContainer>
  );
}
