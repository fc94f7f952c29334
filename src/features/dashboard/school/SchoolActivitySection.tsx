/*
 * Folds the school's summary away under a heading that opens and closes it. It starts closed, and
 * LatePart, which is handed the import of the summary's code, is rendered only while it is open,
 * so closing it also discards what the summary keeps in its components.
 */
import { useId, useState } from 'react';
import { translate } from '~/config/translate';
import { LatePart } from '~/features/dashboard/summary/LatePart';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Opener } from '~/kit/chrome/Opener';
import { IconSize } from '~/kit/icons/iconType';
import { PlaceholderCard } from '~/shell/widgets/loading/Placeholders';
import './SchoolActivitySection.css';

/**
 * Stands outside the component so that LatePart gets the same function on each render. A module
 * once imported is not evaluated again on reopening.
 */
const loadSummary = async () => (await import('./SchoolActivitySummary')).SchoolActivitySummary;

/** The school's side of a child who has devices at home too. */
export function SchoolActivitySection({ profileId }: { readonly profileId: number }) {
  const [isOpen, setIsOpen] = useState(false);
  // Names the div below, which stays in the page when closed, so aria-controls points at something
  // in both states.
  const contentId = useId();
  const title = translate('School activity summary');
  return (
    <section className="par-school-section" data-testid="profile-school-activity">
      <h3 className="par-school-section__title">
        <TransparentButton
          className="par-school-section__opener"
          aria-expanded={isOpen}
          aria-controls={contentId}
          onClick={() => setIsOpen(!isOpen)}
        >
          {title}
          <Opener type="chevron" open={isOpen} size={IconSize.lg} />
        </TransparentButton>
      </h3>
      <div id={contentId}>
        {isOpen && (
          <LatePart load={loadSummary} placeholder={<PlaceholderCard height={340} />} title={title}>
            {(SchoolActivitySummary) => <SchoolActivitySummary profileId={profileId} />}
          </LatePart>
        )}
      </div>
    </section>
  );
}
