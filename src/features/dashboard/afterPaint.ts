type CleanUp = () => void;

/** For effects that only ask for more: what is known is on screen first, also on a slow phone. */
export function afterPaint(effect: () => CleanUp | void): CleanUp {
  let cleanUp: CleanUp | void;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(() => {
      cleanUp = effect();
    });
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
    cleanUp?.();
  };
}
