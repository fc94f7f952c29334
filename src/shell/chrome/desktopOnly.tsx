import { useEffect, useReducer, type ComponentType } from 'react';
import { reportError } from '~/platform/report';
import { loadPart } from '~/shell/router/loadPart';
import { useScreenSize } from '~/shell/screen/useScreenSize';

/**
 * For what phones never show, and so never load. Until it is there, an empty element of the same
 * class keeps its place; one that could not be loaded is tried again with the next page.
 */
export function desktopOnly<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  className: string,
): ComponentType<Props> {
  let View: ComponentType<Props> | undefined;

  return function DesktopOnly(props) {
    const { isDesktop } = useScreenSize();
    const [, draw] = useReducer((count: number) => count + 1, 0);
    useEffect(() => {
      if (!isDesktop || View) return;
      loadPart(load)
        .then((loaded) => {
          View = loaded;
          draw();
        })
        .catch(reportError);
    }, [isDesktop]);
    return View ? <View {...props} /> : <div className={className} />;
  };
}
