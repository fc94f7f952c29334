/**
 * Translates the short notation for grid tracks and placements into CSS text. A template goes
 * through joinTracks and gridTrackValue, which call each other for nested repeats, while
 * placements take a separate path that doesn't recurse.
 */
type GridTrack =
  | string
  | number
  | { repeat: { count: number | string; value: GridTrack | readonly GridTrack[] } }
  | { min: GridTrack; max: GridTrack }
  | { fitContent: GridTrack };

/** A number of equal tracks, one track, or a list of them. */
export type GridTemplate = GridTrack | readonly GridTrack[];

export type GridPlacement =
  | number
  | 'span-all'
  | 'end'
  | { start: number; span: number }
  | { start: number; end: number };

/**
 * The keywords match anywhere in the text, but a unit must stand at its end; text that matches is
 * passed through unchanged.
 */
const SIZED_TRACK = /auto|max-content|min-content|(%|fr|px|ch|vw|vh)$/;

const isList = <T>(value: T | readonly T[]): value is readonly T[] => Array.isArray(value);

function joinTracks(tracks: GridTrack | readonly GridTrack[]): string {
  return isList(tracks) ? tracks.map(gridTrackValue).join(' ') : gridTrackValue(tracks);
}

function gridTrackValue(track: GridTrack): string {
  if (typeof track === 'object') {
    if ('repeat' in track)
      return `repeat(${track.repeat.count}, ${joinTracks(track.repeat.value)})`;
    if ('fitContent' in track) return `fit-content(${gridTrackValue(track.fitContent)})`;
    return `minmax(${gridTrackValue(track.min)}, ${gridTrackValue(track.max)})`;
  }
  if (typeof track === 'number') return 'auto';
  if (SIZED_TRACK.test(track)) return track;
  // '120' becomes 120px. The trim check is needed because Number('') is 0, which would turn blank
  // text into 0px instead of auto.
  return track.trim() && Number.isFinite(Number(track)) ? `${Number(track)}px` : 'auto';
}

export function gridTemplateValue(template?: GridTemplate): string | undefined {
  // Undefined, 0 and the empty string give no template; an empty list ends the same way, through
  // the fallback two lines down.
  if (!template) return undefined;
  if (typeof template === 'number') return `repeat(${template}, 1fr)`;
  return joinTracks(template) || undefined;
}

export function gridLinePlacement(placement?: GridPlacement): string | undefined {
  if (placement === undefined) return undefined;
  if (placement === 'span-all') return '1 / -1';
  // Line -1 is the grid's closing edge, so starting at -2 fills the last explicit track.
  if (placement === 'end') return '-2';
  if (typeof placement === 'number')
    return placement < 0 ? `${placement}` : `${placement} / span 1`;
  if ('span' in placement) return `${placement.start} / span ${placement.span}`;
  const { start, end } = placement;
  // CSS ends before the end line, so an inclusive end of 3 is written as 4. Negative lines count
  // from the far edge and stay as they are: start 1 with end -1 gives '1 / -1'.
  return `${start} / ${end < 0 ? end : end + 1}`;
}
