import {
  PlaceholderCard,
  PlaceholderRows,
  Placeholders,
  PlaceholderText,
} from '~/shell/widgets/loading/Placeholders';
import { HomeLayout } from './HomeLayout';
import './StartingHome.css';

/** Stands where the home will be, while the session starts. */
export function StartingHome() {
  return (
    <HomeLayout>
      <Placeholders>
        <PlaceholderCard height={296}>
          <PlaceholderRows discSize={40} gap={28} />
        </PlaceholderCard>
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
