import { useEffect, type ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { getPathnameWithoutModal } from '~/state/navigation/routingSelectors';
import { getCurrentProfile } from '~/state/profiles/profileSelectors';

/** For pages whose heading greets the parent or shows a picture. */
function getNameByAddress(path: string): string | undefined {
  if (path === '' || path === '/') return translate('My family');
  return path.endsWith('/account-more') ? translate('More') : undefined;
}

/** Names the browser's tab. By itself, for pages outside the family's frame. */
export function useDocumentTitle(name: string): void {
  useEffect(() => {
    const app = translate('Brevanta');
    document.title = name ? `${name} – ${app}` : app;
    return () => {
      document.title = app;
    };
  }, [name]);
}

/** Gives the page's name, such as "Jonas, Rules", and writes it on the browser's tab. */
export function usePageTitle(heading: ReactNode): string {
  const childName = useSelector(getCurrentProfile)?.name;
  const title = getNameByAddress(useSelector(getPathnameWithoutModal)) ?? heading;
  const texts = [childName, typeof title === 'string' && title];
  const name = texts.filter(Boolean).join(', ');
  useDocumentTitle(name);
  return name;
}
