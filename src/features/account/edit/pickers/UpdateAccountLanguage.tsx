import { useState } from 'react';
import { useSelector } from 'react-redux';
import { getLanguageDisplayName, type Language } from '~/config/screens/languages';
import { tenant } from '~/config/tenant';
import { getLocale, translate } from '~/config/translate';
import { saveAccountChange } from '~/features/account/edit/changeAndCloseThunks';
import { ActionInput } from '~/kit/buttons/ActionInput';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { Dropdown } from '~/kit/overlay/dropdown/Dropdown';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { getAccountLocale } from '~/state/account/accountSelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { EditDrawer } from '~/features/account/edit/EditDrawer';

const ACCOUNT_LANGUAGE_OPTIONS = tenant.tenant.common.tenant.supported_locales;
const LIST_HEIGHT = 145;

interface LanguagePickerProps {
  readonly label: string;
  readonly language: string;
  readonly onChange: (language: Language) => void;
}

function LanguagePicker({ label, language, onChange }: LanguagePickerProps) {
  const name = getLanguageDisplayName(language);
  return (
    <Dropdown
      fixedMenuPlacement
      maxHeight={LIST_HEIGHT}
      aria-label={label}
      testId="editLanguage"
      onChange={(code) => onChange(code as Language)}
      actionElement={
        <ActionInput
          block
          text={name}
          ariaLabel={`${label}: ${name}`}
          iconRight={<Icon type={IconType.angleDown} />}
          testId="editLanguage"
        />
      }
    >
      {ACCOUNT_LANGUAGE_OPTIONS.map((code) => (
        <DropdownOption
          key={code}
          value={code}
          text={getLanguageDisplayName(code)}
          selected={code === language}
        />
      ))}
    </Dropdown>
  );
}

export function UpdateAccountLanguage(props: DrawerProps) {
  const dispatch = useAppDispatch();
  // Without a language of its own, an account has the browser's.
  const current = useSelector(getAccountLocale) || getLocale();
  const [chosen, setChosen] = useState<Language>(current as Language);
  return (
    <EditDrawer
      {...props}
      title={translate('Edit Language')}
      save={{
        onClick: () => void dispatch(saveAccountChange({ locale: chosen })),
        testId: 'saveEditLanguage',
      }}
    >
      <LanguagePicker label={translate('Edit Language')} language={chosen} onChange={setChosen} />
    </EditDrawer>
  );
}
