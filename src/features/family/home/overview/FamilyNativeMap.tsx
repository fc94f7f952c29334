import { useSelector } from 'react-redux';
import { trackMyFamilyMapProfile } from '~/observers/helpers/menus';
import { sameValue } from '~/state/core/sameValue';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { navigate } from '~/state/navigation/navigate';
import { getProfileMarkers } from '~/state/places/location/locationStatusSelectors';
import { useFamilyMap } from './useFamilyMap';

interface FamilyNativeMapProps {
  readonly isVisible: boolean;
}

/** Where the children were last seen, on the phone's own map. */
export function FamilyNativeMap({ isVisible }: FamilyNativeMapProps) {
  const dispatch = useAppDispatch();
  const markers = useSelector(getProfileMarkers, sameValue);
  const box = useFamilyMap({
    markers,
    isVisible,
    onClickMapMarker: (profileId) => {
      trackMyFamilyMapProfile({ profileId, profileStatus: 'active' });
      dispatch(navigate()({ type: 'inner', src: `/familyLocator/${profileId}/locations` }));
    },
  });
  return <div ref={box} className="par-my-family__native-map" data-testid="family-native-map" />;
}
