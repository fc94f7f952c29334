import { useDeferredValue } from 'react';
import { useSelector } from 'react-redux';
import { getPlugin } from '~/platform/shell';
import {
  PlaceholderCard,
  PlaceholderRows,
  Placeholders,
  PlaceholderText,
} from '~/shell/widgets/loading/Placeholders';
import type { RootState } from '~/state/core/rootState';
import { hasAnyProfileWithDevice } from '~/state/profiles/profileSelectors';
import { HomeLayout } from './HomeLayout';
import { FamilyProfilesList } from './overview/FamilyProfilesList';
import { getInitialMapTab, getMapViewStatus } from './overview/mapViewStatus';
import './overview/FamilyOverview.css';
import './StartingHome.css';

/** The devices decide the order of the children. A list that gave way to the map would only flash. */
function isListKnown(state: RootState): boolean {
  return (
    state.devices.lastUpdated !== undefined &&
    hasAnyProfileWithDevice(state) &&
    getInitialMapTab(getMapViewStatus(state), getPlugin('NativeMaps') !== undefined) === 'list-view'
  );
}

/** Stands where the home will be, while the session starts. How the children are shows once it is known. */
export function StartingHome() {
  // The names above are drawn first.
  const isListShown = useDeferredValue(useSelector(isListKnown));
  return (
    <HomeLayout>
      {isListShown && (
        <div className="par-my-family-overview__card par-starting-home__list">
          <FamilyProfilesList isVisible />
        </div>
      )}
      <Placeholders>
        {!isListShown && (
          <PlaceholderCard height={296}>
            <PlaceholderRows discSize={40} gap={28} />
          </PlaceholderCard>
        )}
        <span className="par-starting-home__tiles">
          <PlaceholderCard height={64}>
            <PlaceholderText />
          </PlaceholderCard>
          <PlaceholderCard height={64}>
            <PlaceholderText />
          </PlaceholderCard>
        </span>
      </Placeholders>
    </HomeLayout>
  );
}
