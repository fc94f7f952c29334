/** Without HTTP/2, a browser sends so many requests to a host at once. The others wait in its queue. */
const CONNECTIONS = 6;

/** Readings, by name, that come in crowds or only add to a page: the queue lets the others pass them. */
const CAN_WAIT: ReadonlySet<string> = new Set([
  'appCategories',
  'callsAndSmsSummary',
  'deviceOptions',
  'deviceSettings',
  'multiParentFeatureFlag',
  'profilePictures',
  'profileStatuses',
  'schoolInfo',
  'schoolProfileStatuses',
  'screenTimePerDay',
  'searchSummary',
  'summaryDomainsAndApps',
  'youtubeSummaryLastVideoSearches',
  'youtubeSummaryTotalSearches',
  'youtubeSummaryTotalVideos',
]);

export function getPriority({ name, method }: { name: string; method: string }): RequestPriority {
  return method === 'GET' && CAN_WAIT.has(name) ? 'low' : 'auto';
}

let urgentEnd: Promise<unknown> | undefined;

/**
 * Until then, the readings that can wait don't leave at all: each would take a connection that is free
 * between two urgent calls. So what is urgent must not wait for one of them.
 */
export function holdBackUntil(end: Promise<unknown>): void {
  urgentEnd = end;
}

export function getHold(priority: RequestPriority): Promise<unknown> | undefined {
  return priority === 'low' ? urgentEnd : undefined;
}

interface TimeLimit {
  readonly start: () => void;
  readonly priority: RequestPriority;
  /** It may not have left the browser yet. */
  isQueued: boolean;
}

const underWay = new Set<TimeLimit>();

/**
 * Gives a request its time, and the function that ends it. The browser doesn't tell when a request
 * leaves its queue, but only an answer lets one go: so each answer starts the time anew for those that
 * may have waited. When nothing comes at all, they fail with the others.
 */
export function limitTime(
  limitMs: number,
  priority: RequestPriority,
  onTimeout: () => void,
): (isAnswered: boolean) => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit: TimeLimit = {
    start: () => {
      clearTimeout(timer);
      timer = setTimeout(onTimeout, limitMs);
    },
    priority,
    isQueued: false,
  };
  underWay.add(limit);
  if (underWay.size > CONNECTIONS) {
    // One that came earlier and can wait may be passed now: pictures and scripts take connections too.
    for (const other of underWay) other.isQueued ||= other === limit || other.priority === 'low';
  }
  limit.start();

  return (isAnswered) => {
    clearTimeout(timer);
    underWay.delete(limit);
    for (const other of underWay) {
      if (other.isQueued && isAnswered) other.start();
      other.isQueued &&= underWay.size > CONNECTIONS;
    }
  };
}
