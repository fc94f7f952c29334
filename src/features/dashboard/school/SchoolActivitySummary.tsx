import { AppAndWebsiteWidget } from './AppAndWebsiteWidget';
import { SchoolRefusalNote } from './SchoolRefusalNote';
import { TotalUsageCard } from './TotalUsageCard';
import { useSchoolRefusal } from './useSchoolRefusal';
import './SchoolActivitySummary.css';

/** What a child did on the school's devices, as far as the school tells it. */
export function SchoolActivitySummary({ profileId }: { readonly profileId: number }) {
  const refusal = useSchoolRefusal(profileId);
  return (
    <div className="par-school-summary">
      {refusal ? (
        <SchoolRefusalNote profileId={profileId} refusal={refusal} />
      ) : (
        <>
          <TotalUsageCard profileId={profileId} />
          <AppAndWebsiteWidget profileId={profileId} />
        </>
      )}
    </div>
  );
}
