import { afterFrame } from './afterFrame';
import { afterFirstPage } from './afterFirstPage';
import { safeCall } from './safeCall';

const MAX_WAITING = 100;

type Deliver<Client> = (client: Client) => void;

/** A way out of the app that costs nobody time: its client loads late and works between tasks. */
interface Outlet<Client> {
  /** Loads the client after the first paint. What is sent before this goes nowhere. */
  open: () => void;
  send: (deliver: Deliver<Client>) => void;
}

/** When the client can't be loaded, the outlet closes without a word: the app goes on without it. */
export function createOutlet<Client>(load: () => Promise<Client>): Outlet<Client> {
  let client: Client | undefined;
  let waiting: Deliver<Client>[] | undefined;
  let isScheduled = false;

  function deliverNext(): void {
    const deliver = waiting?.shift();
    if (client && deliver) safeCall(deliver)(client);
  }

  function schedule(): void {
    if (isScheduled || !client || !waiting?.length) return;
    isScheduled = true;
    afterFrame(() => {
      isScheduled = false;
      deliverNext();
      schedule();
    });
  }

  function start(loaded: Client): void {
    client = loaded;
    schedule();
    // A page that goes out of sight may never come back.
    document.addEventListener('visibilitychange', () => {
      while (document.hidden && waiting?.length) deliverNext();
    });
  }

  return {
    open() {
      if (waiting) return;
      waiting = [];
      afterFirstPage()
        .then(load)
        .then(start)
        .catch(() => {
          waiting = undefined;
        });
    },
    send(deliver) {
      if (waiting && waiting.length < MAX_WAITING) waiting.push(deliver);
      schedule();
    },
  };
}
