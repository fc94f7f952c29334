/*
 * Connects the desktop kids selector to the store, and leaves its code to be loaded once a desktop
 * screen needs it.
 */
import { desktopOnly } from '~/shell/chrome/desktopOnly';
import { mapKidsSelectorDispatch, mapKidsSelectorState } from './kidsSelectorBinding';
import { useBinding } from '~/shell/chrome/useBinding';
import './KidsSelectorDesktop.css';

/**
 * Made once, outside the component, because desktopOnly keeps the loaded view in its closure; a
 * call in each render would lose it. The stylesheet is imported here as well, so the empty element
 * has its styles before the rail is loaded.
 */
const KidsSelectorDesktop = desktopOnly(
  async () => (await import('./KidsSelectorDesktop')).KidsSelectorDesktop,
  'par-kids-selector-desktop',
);

interface KidsSelectorDesktopContainerProps {
  readonly className?: string | undefined;
}

export function KidsSelectorDesktopContainer({ className }: KidsSelectorDesktopContainerProps) {
  const binding = useBinding(mapKidsSelectorState, mapKidsSelectorDispatch);
  return <KidsSelectorDesktop {...binding} className={className} />;
}
