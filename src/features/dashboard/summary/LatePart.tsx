import { useState, type ReactNode } from 'react';
import { translate } from '~/config/translate';
import { useLoaded } from '~/shell/hosts/useLoaded';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import './LatePart.css';

interface LatePartProps<Part> {
  /** None as long as the part isn't wanted. */
  readonly load: (() => Promise<Part>) | undefined;
  /** As large as the part. */
  readonly placeholder: ReactNode;
  /** What could not load, as parents know it. */
  readonly title?: string;
  readonly children: (part: Part) => ReactNode;
}

function Attempt<Part>({
  load,
  placeholder,
  title = '',
  onRetry,
  children,
}: LatePartProps<Part> & { readonly onRetry: () => void }) {
  const [hasFailed, setHasFailed] = useState(false);
  const { value: part } = useLoaded(load, () => setHasFailed(true));
  if (part !== undefined) return children(part);
  return (
    <LoadFrame
      size="card"
      className="par-late-part"
      status={hasFailed ? 'error' : 'loading'}
      placeholder={placeholder}
      errorText={translate("{{activityTitle}} couldn't load", { activityTitle: title })}
      onRetry={onRetry}
    />
  );
}

/** A part of the page whose script comes later than the page's own. */
export function LatePart<Part>(props: LatePartProps<Part>) {
  const [attempt, setAttempt] = useState(0);
  return <Attempt key={attempt} {...props} onRetry={() => setAttempt(attempt + 1)} />;
}
