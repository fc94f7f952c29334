import { NotAvailableDialog } from '~/shell/hosts/NotAvailableYet';

interface FamilyPauseSheetProps {
  readonly onClose: () => void;
}

/** Pauses the internet of all children at once. */
export function FamilyPauseSheet({ onClose }: FamilyPauseSheetProps) {
  return <NotAvailableDialog onClose={onClose} />;
}
