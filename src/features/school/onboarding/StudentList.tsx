import type { ReactNode } from 'react';
import { Text } from '~/kit/text/Text';
import { PlaceholderRows, Placeholders } from '~/shell/widgets/loading/Placeholders';
import './StudentList.css';

interface StudentListProps {
  readonly testId?: string;
  readonly children: ReactNode;
}

export function StudentList({ testId, children }: StudentListProps) {
  return (
    <ul className="par-student-list" data-testid={testId}>
      {children}
    </ul>
  );
}

interface StudentRowProps {
  readonly picture: ReactNode;
  readonly name: string;
  readonly school: string | null;
  readonly testId?: string;
  /** Stands at the end of the row. */
  readonly children?: ReactNode;
}

export function StudentRow({ picture, name, school, testId, children }: StudentRowProps) {
  return (
    <li className="par-student-list__row" data-testid={testId}>
      <span aria-hidden className="par-student-list__picture">
        {picture}
      </span>
      <span className="par-student-list__texts">
        <Text variant="body-1-semibold" color="neutral-500" renderAs="span">
          {name}
        </Text>
        {school && (
          <Text variant="body-2-regular" renderAs="span">
            {school}
          </Text>
        )}
      </span>
      {children}
    </li>
  );
}

/** Until it is known how many there are. */
export function StudentListPlaceholder() {
  return (
    <Placeholders className="par-student-list">
      <div className="par-student-list__row">
        <PlaceholderRows count={1} discSize={40} />
      </div>
    </Placeholders>
  );
}
