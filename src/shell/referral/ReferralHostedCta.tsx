import {
  useEffect,
  useEffectEvent,
  useRef,
  type HTMLAttributes,
  type KeyboardEvent,
  type MouseEventHandler,
} from 'react';
import { kitClassNames } from '~/kit/base/classNames';

export interface ReferralHostedCtaProps extends HTMLAttributes<HTMLDivElement> {
  /** Called with the element once it is in the page. */
  readonly onMountZone: (element: HTMLElement) => void;
  readonly onClick?: MouseEventHandler<HTMLElement>;
  readonly testId?: string;
}

/** A button of the app into which the referral service places its own offer. */
export function ReferralHostedCta({
  onMountZone,
  onClick,
  onKeyDown,
  testId,
  className,
  role = 'button',
  tabIndex = 0,
  children,
  ...others
}: ReferralHostedCtaProps) {
  const host = useRef<HTMLDivElement>(null);
  const mountZone = useEffectEvent(onMountZone);
  useEffect(() => {
    if (host.current) mountZone(host.current);
  }, []);

  const press = (event: KeyboardEvent<HTMLDivElement>) => {
    onKeyDown?.(event);
    if (event.defaultPrevented || (event.key !== 'Enter' && event.key !== ' ')) return;
    event.preventDefault();
    event.currentTarget.click();
  };

  return (
    // oxlint-disable-next-line jsx-a11y/no-static-element-interactions -- its role is a property
    <div
      {...others}
      ref={host}
      role={role}
      tabIndex={tabIndex}
      className={kitClassNames('par-extole-hosted-cta', className)}
      data-extole-hosted-cta=""
      data-testid={testId}
      onClick={onClick}
      onKeyDown={press}
    >
      {children}
    </div>
  );
}
