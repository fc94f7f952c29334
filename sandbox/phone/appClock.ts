/** Gives the app's page a clock that can be moved on without waiting. */
export function installAppClock(target: Window, getOffset: () => number): void {
  const RealDate = (target as Window & typeof globalThis).Date;

  class PhoneDate extends RealDate {
    constructor(...parts: [] | ConstructorParameters<typeof Date>) {
      if (parts.length === 0) super(PhoneDate.now());
      else super(...parts);
    }

    static override now(): number {
      return RealDate.now() + getOffset();
    }
  }

  Object.assign(target, { Date: PhoneDate });
}

/** The service keeps the same time, so that tokens expire and children come home. */
export async function setServiceClock(offsetMs: number): Promise<void> {
  const now = offsetMs === 0 ? null : Date.now() + offsetMs;
  await fetch('/sandbox/clock', { method: 'POST', body: JSON.stringify({ now }) });
}
