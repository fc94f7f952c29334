import { DIAGNOSTICS_PATH } from '~/config/screens/support';
import { Link } from '~/kit/buttons/Link';
import { RouterLink } from '~/shell/chrome/RouterLink';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import {
  EMPTY_CUSTOM_NOTIFICATION,
  setCustomNotificationModal,
} from '~/state/devices/push/customNotificationSlice';
import { MODAL_NAMES } from '~/state/navigation/modalNames';
import { DiagnosticsAction, DiagnosticsSection } from './DiagnosticsSection';

const SAMPLE_MODAL = {
  ...EMPTY_CUSTOM_NOTIFICATION,
  headerText: 'Alarming header!',
  redirect: '/account-settings',
  icon: '/logo-mark.svg',
  markdown: `A custom modal can change:

- this text, in **markdown**
- the icon, by its URL
- the header text
- the button text

It can lead [to a web site](https://www.example.com) or [to a local screen](#some/route).

![A picture](/logo-mark.svg)`,
};

export function DialogsSection({ profileId }: { readonly profileId: string }) {
  const dispatch = useAppDispatch();
  return (
    <DiagnosticsSection title="💬 Dialogs">
      <ul className="par-diagnostics__links">
        {MODAL_NAMES.map((name) => (
          <li key={name}>
            <Link href={`${DIAGNOSTICS_PATH}/${profileId}/modal/${name}`} useAsLink={RouterLink}>
              {name}
            </Link>
          </li>
        ))}
      </ul>
      <DiagnosticsAction onClick={() => dispatch(setCustomNotificationModal(SAMPLE_MODAL))}>
        Set custom modal
      </DiagnosticsAction>
    </DiagnosticsSection>
  );
}
