let readClock: () => boolean | undefined = () => undefined;

/** Sets where it stands whether the family's clocks count 24 hours. Without it, the language decides. */
export function setClockReader(read: () => boolean | undefined): void {
  readClock = read;
}

export function is24HourClock(): boolean | undefined {
  return readClock();
}
