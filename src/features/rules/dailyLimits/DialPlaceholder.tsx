import { DAYS_OF_WEEK } from '~/config/dates/weekTime';
import { PlaceholderDisc, PlaceholderText } from '~/shell/widgets/loading/Placeholders';
import './DialPlaceholder.css';

/** Grey shapes where the days and their dial will be. */
export function DialPlaceholder() {
  return (
    <>
      <PlaceholderText width="86%" />
      <PlaceholderText width="44%" />
      <span className="par-dial-placeholder__days">
        {DAYS_OF_WEEK.map((day) => (
          <PlaceholderDisc key={day} size={44} />
        ))}
      </span>
      <span className="par-dial-placeholder__dial" />
    </>
  );
}
