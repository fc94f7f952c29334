type ReportLevel = 'fatal' | 'error' | 'warning' | 'log' | 'info' | 'debug';

export interface ReportContext {
  extra?: Readonly<Record<string, unknown>>;
  fingerprint?: readonly string[];
  level?: ReportLevel;
  tags?: Readonly<Record<string, string | number | boolean>>;
}

export interface Breadcrumb {
  category: string;
  message: string;
  level?: ReportLevel;
  data?: Readonly<Record<string, unknown>>;
}

export interface Reporter {
  reportError: (error: unknown, context?: ReportContext) => void;
  addBreadcrumb: (breadcrumb: Breadcrumb) => void;
}

const MAX_WAITING = 30;

let reporter: Reporter | undefined;
let waiting: ((reporter: Reporter) => void)[] = [];

function send(deliver: (reporter: Reporter) => void): void {
  if (reporter) deliver(reporter);
  else if (waiting.length < MAX_WAITING) waiting.push(deliver);
}

/** Reports an unexpected failure. What comes before the reporter is there waits for it. */
export function reportError(error: unknown, context?: ReportContext): void {
  send((target) => target.reportError(error, context));
}

/** Leaves a trace that later reports carry with them. */
export function addBreadcrumb(breadcrumb: Breadcrumb): void {
  send((target) => target.addBreadcrumb(breadcrumb));
}

/** Hands over where reports go from now on, and what came before. */
export function installReporter(next: Reporter): void {
  reporter = next;
  const held = waiting;
  waiting = [];
  for (const deliver of held) deliver(next);
}
