const WIDGET = '.extole-js-widget-wrapper.extole-widget-wrapper:not([data-extole-hosted-cta])';

interface ObserveOptions {
  readonly onClose: () => void;
}

/** Calls back once, when the service's widget has come and gone. Gives what stops the watch. */
export function observeReferralWidgetClose({ onClose }: ObserveOptions): () => void {
  let isSeen = false;
  const check = () => {
    const isThere = document.querySelector(WIDGET) !== null;
    if (isSeen && !isThere) {
      observer.disconnect();
      onClose();
    }
    isSeen ||= isThere;
  };
  const observer = new MutationObserver(check);
  observer.observe(document.body, {
    childList: true,
    subtree: true,
    attributes: true,
    attributeFilter: ['class'],
  });
  check();
  return () => observer.disconnect();
}
