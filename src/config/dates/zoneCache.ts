import { FixedOffsetZone, IANAZone, SystemZone, type Zone } from 'luxon';

const MS_PER_DAY = 86_400_000;

/**
 * A time zone that remembers its offset for each day. Asking the browser takes longer than all else
 * that is done with a date, and only a few days a year hold a change of the clocks.
 */
class RememberingZone extends IANAZone {
  private readonly offsets = new Map<number, number | null>();

  override offset(timestamp: number): number {
    const day = Math.floor(timestamp / MS_PER_DAY);
    let offset = this.offsets.get(day);
    if (offset === undefined) {
      const start = super.offset(day * MS_PER_DAY);
      offset = start === super.offset((day + 1) * MS_PER_DAY) ? start : null;
      this.offsets.set(day, offset);
    }
    return offset ?? super.offset(timestamp);
  }
}

export const UTC = FixedOffsetZone.utcInstance;

const zones = new Map<string, Zone>([
  ['', UTC],
  ['UTC', UTC],
]);

/** The zone of that name. Most parents are at home, so one that the browser doesn't know is the device's. */
export function findZone(name: string): Zone {
  const known = zones.get(name);
  if (known) return known;
  // The new name is younger than the oldest browsers; all know the old one.
  const zone = new RememberingZone(name === 'Europe/Kyiv' ? 'Europe/Kiev' : name);
  const found = zone.isValid ? zone : SystemZone.instance;
  zones.set(name, found);
  return found;
}
