import { useState } from 'react';
import { useSelector } from 'react-redux';
import { WEBFILTER_ALLOW } from '~/config/codes/rules';
import { translate } from '~/config/translate';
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
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { useForm } from '~/state/core/useForm';
import { setSelectedDomainAction } from '~/state/rules/profileRulesSlice';
import { getSelectedDomainAction } from '~/state/rules/rulePageSelectors';
import type { WebRulesRecord } from '~/state/rules/webRulesRecord';
import { toWebsiteHost } from '~/state/rules/websiteHost';
import { checkWebsite } from './checkWebsite';
import { getWebChoices, WEBSITE_ACTIONS } from './webActions';
import { addWebsite } from './webFilterThunks';

const FORM = 'addDeviceException';
const NO_WEBSITE = { domain: '' };

function useWebsiteForm(profileId: string | number, domains: WebRulesRecord['domains']) {
  const dispatch = useAppDispatch();
  const action = useSelector(getSelectedDomainAction) ?? WEBFILTER_ALLOW;
  const [isSaving, setIsSaving] = useState(false);

  const form = useForm(FORM, {
    initialValues: NO_WEBSITE,
    // The website is shown as added while the service is still being asked.
    validate: ({ domain }) => ({ domain: isSaving ? undefined : checkWebsite(domain, domains) }),
    onSubmit: async ({ domain }) => {
      const host = toWebsiteHost(domain);
      if (isSaving || !host) return;
      setIsSaving(true);
      const isSaved = await dispatch(addWebsite(profileId, host, action));
      if (!isSaved) setIsSaving(false);
    },
  });
  return { form, action, isSaving };
}

/** Sets a rule for a single website. */
export function AddWebsiteDrawer({
  params: { profileId = '' },
  onDrawerClose,
  onDrawerGoBack,
}: DrawerProps<RuleSettingsParams>) {
  const dispatch = useAppDispatch();
  const { rules, status, retry } = useDrawerRules(profileId);
  const { form, action, isSaving } = useWebsiteForm(profileId, rules?.web.domains ?? {});

  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader
        onGoBack={() => {
          dispatch(setSelectedDomainAction(WEBFILTER_ALLOW));
          onDrawerGoBack();
        }}
      />
      <DrawerBody>
        <DrawerTitle title={translate('Add a website')} titleRenderAs="h1" marginBottom="24" />
        <LoadFrame
          status={status}
          hasData={rules !== undefined}
          placeholder={<PlaceholderRows discSize={0} />}
          errorText={translate('The rules could not be loaded. They keep running.')}
          {...(retry && { onRetry: retry })}
        >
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
              onChange={(chosen) => dispatch(setSelectedDomainAction(chosen))}
            />
          </FlexLayout>
        </LoadFrame>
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
