import { useRef, type ReactNode, type Ref } from 'react';
import { mergeRefs } from 'react-aria/mergeRefs';
import { kitClassNames } from '~/kit/base/classNames';
import { MAIN_CONTENT_ID } from '~/shell/chrome/mainContent';
import { useScrollRestoration } from '~/shell/scroll/scrollElements';
import { usePageTitle } from './usePageTitle';

interface MainContentProps {
  /** Names the page. */
  readonly title: ReactNode;
  readonly className?: string | false;
  /** Gets the element in which the page scrolls. */
  readonly ref?: Ref<HTMLElement>;
  readonly children?: ReactNode;
}

export function MainContent({ title, className, ref, children }: MainContentProps) {
  const element = useRef<HTMLElement>(null);
  useScrollRestoration(MAIN_CONTENT_ID, element);

  return (
    <main
      ref={mergeRefs(element, ref)}
      id={MAIN_CONTENT_ID}
      aria-label={usePageTitle(title) || undefined}
      tabIndex={-1}
      className={kitClassNames('par-layout__area--body', className)}
    >
      {children}
    </main>
  );
}
