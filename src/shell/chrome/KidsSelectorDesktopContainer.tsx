/*
 * Connects `KidsSelectorDesktop` to the store through the state and dispatch mappings of
 * `kidsSelectorBinding`, and passes on the class name, which wins over one in the binding.
 */
import { KidsSelectorDesktop } from './KidsSelectorDesktop';
import { mapKidsSelectorDispatch, mapKidsSelectorState } from './kidsSelectorBinding';
import { useBinding } from './useBinding';

interface KidsSelectorDesktopContainerProps {
  readonly className?: string | undefined;
}

export function KidsSelectorDesktopContainer({ className }: KidsSelectorDesktopContainerProps) {
  const binding = useBinding(mapKidsSelectorState, mapKidsSelectorDispatch);
  return <KidsSelectorDesktop {...binding} className={className} />;
}
