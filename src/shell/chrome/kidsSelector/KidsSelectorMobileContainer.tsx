/*
 * Connects the mobile strip to the store: useBinding is given the two mappings of the selector,
 * and its result is passed on together with the caller's className.
 */
import { KidsSelectorMobile } from './KidsSelectorMobile';
import { mapKidsSelectorDispatch, mapKidsSelectorState } from './kidsSelectorBinding';
import { useBinding } from '~/shell/chrome/useBinding';

interface KidsSelectorMobileContainerProps {
  readonly className?: string | undefined;
}

export function KidsSelectorMobileContainer({ className }: KidsSelectorMobileContainerProps) {
  const binding = useBinding(mapKidsSelectorState, mapKidsSelectorDispatch);
  return (
    // A menu bar alone is no landmark.
    <nav>
      <KidsSelectorMobile {...binding} className={className} />
    </nav>
  );
}
