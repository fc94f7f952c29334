import { PAGE_MESSAGE_EVENT } from '~/api/hostBridge/pageMessageEvent';
import { reportError } from '~/platform/report';

/** Their details are texts that the receiver reads as they were sent. */
const UNTOUCHED_EVENTS: ReadonlySet<string> = new Set([PAGE_MESSAGE_EVENT]);

function getStack(): string {
  return new Error('Event created').stack ?? '';
}

function addCreationStack<Made extends Event>(event: Made, stack: string): Made {
  return Object.defineProperty(event, 'creationStack', {
    value: stack,
    enumerable: true,
    writable: true,
    configurable: true,
  });
}

function isPlainObject(value: unknown): value is object {
  return (
    typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype
  );
}

/** Only plain data can take one more field; anything else belongs to whoever made it. */
function withStack(type: string, detail: unknown, stack: string): unknown {
  return isPlainObject(detail) && !UNTOUCHED_EVENTS.has(type) ? { ...detail, stack } : detail;
}

/** Every event that a script makes remembers where that was. */
export function tagEventCreationStacks(): void {
  // A proxy stays the same class for `instanceof`, for static members and for those who extend it.
  window.Event = new Proxy(window.Event, {
    construct: (target, args, newTarget) =>
      addCreationStack(Reflect.construct(target, args, newTarget), getStack()),
  });
  window.CustomEvent = new Proxy(window.CustomEvent, {
    construct(target, args: ConstructorParameters<typeof CustomEvent>, newTarget) {
      const [type, init] = args;
      const stack = getStack();
      const tagged = init && { ...init, detail: withStack(type, init.detail, stack) };
      const event = Reflect.construct(target, tagged ? [type, tagged] : args, newTarget);
      return addCreationStack(event, stack);
    },
  });

  const createEvent = document.createEvent.bind(document);
  document.createEvent = ((kind: string) => {
    const stack = getStack();
    const event = addCreationStack(createEvent(kind), stack);
    if (event instanceof CustomEvent) {
      const initialise = event.initCustomEvent.bind(event);
      event.initCustomEvent = (type, bubbles, cancelable, detail) =>
        initialise(type, bubbles, cancelable, withStack(type, detail, stack));
    }
    return event;
  }) as typeof createEvent;
}

/** Reports what nobody caught, from the very start on; the browser writes it to its console. */
export function captureUnhandledErrors(): void {
  window.onunhandledrejection = ({ reason }) =>
    reportError(reason || new Error('Custom non-error promise rejection'));
  window.addEventListener('error', ({ error, message }) => {
    if (error || message) reportError(error ?? message);
  });
}
