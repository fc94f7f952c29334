import { useSelector } from 'react-redux';
import { getProfiles } from '~/state/profiles/profileSelectors';

export function Page() {
  const profiles = useSelector(getProfiles);
  return (
    <ul>
      {profiles.map(({ id, name }) => (
        <li key={id}>{name}</li>
      ))}
    </ul>
  );
}
