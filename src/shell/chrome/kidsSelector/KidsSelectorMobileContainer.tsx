import { KidsSelectorMobile } from './KidsSelectorMobile';
import { mapKidsSelectorDispatch, mapKidsSelectorState } from './kidsSelectorBinding';
import { useBinding } from '~/shell/chrome/useBinding';

interface KidsSelectorMobileContainerProps {
  readonly className?: string | undefined;
}

export function KidsSelectorMobileContainer({ className }: KidsSelectorMobileContainerProps) {
  const binding = useBinding(mapKidsSelectorState, mapKidsSelectorDispatch);
  return <KidsSelectorMobile {...binding} className={className} />;
}
