import { useEffect } from 'react';
import { focusText } from '~/kit/focusText';
import { useDrawerTitleId } from '~/kit/overlay/drawer/drawerContext';
import '~/shell/router/pageFocus.css';

/**
 * The id for the heading of a step, which names the drawer around it. It takes the focus when the step
 * comes: the button that led here has gone.
 */
export function useStepTitleId(): string {
  const id = useDrawerTitleId();

  useEffect(() => {
    const heading = document.getElementById(id);
    if (heading) focusText(heading);
  }, [id]);

  return id;
}
