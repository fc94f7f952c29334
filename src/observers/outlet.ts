import { afterFirstPaint } from './afterFirstPaint';
import { safeCall } from './safeCall';

const MAX_WAITING = 100;

type Deliver<Client> = (client: Client) => void;

/** A way out of the app whose client comes later than the first things to send. */
export interface Outlet<Client> {
  /** Loads the client after the first paint. What is sent before this goes nowhere. */
  open: () => void;
  send: (deliver: Deliver<Client>) => void;
}

/** When the client can't be loaded, the outlet closes without a word: the app goes on without it. */
export function createOutlet<Client>(load: () => Promise<Client>): Outlet<Client> {
  let client: Client | undefined;
  let waiting: Deliver<Client>[] | undefined;

  function start(loaded: Client): void {
    const held = waiting ?? [];
    client = loaded;
    waiting = undefined;
    for (const deliver of held) safeCall(deliver)(loaded);
  }

  return {
    open() {
      if (client || waiting) return;
      waiting = [];
      afterFirstPaint()
        .then(load)
        .then(start)
        .catch(() => {
          waiting = undefined;
        });
    },
    send(deliver) {
      if (client) safeCall(deliver)(client);
      else if (waiting && waiting.length < MAX_WAITING) waiting.push(deliver);
    },
  };
}
