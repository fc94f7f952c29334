import { useEffect, type ReactNode } from 'react';
import { useDrawerTitleId } from '~/kit/overlay/drawer/drawerContext';
import { Text } from '~/kit/text/Text';
import '~/shell/router/pageFocus.css';
import './StepTitle.css';

/**
 * The heading of a step, which names the drawer around it. It takes the focus when the step comes:
 * the button that led here has gone.
 */
export function StepTitle({ children }: { readonly children: ReactNode }) {
  const id = useDrawerTitleId();

  useEffect(() => {
    const heading = document.getElementById(id);
    if (!heading) return;
    heading.tabIndex = -1;
    heading.focus({ preventScroll: true });
  }, [id]);

  return (
    <Text
      id={id}
      renderAs="h1"
      variant="title-2-semibold"
      color="neutral-500"
      className="par-step-title"
    >
      {children}
    </Text>
  );
}
