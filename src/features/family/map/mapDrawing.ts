import type { MapObject } from '~/platform/nativeMaps';

/**
 * What belongs together on a map. The phone takes its time: what comes after the drawing was wiped
 * goes at once, so that drawings never mix, and none has to wait for another.
 */
export function startDrawing() {
  const objects: MapObject[] = [];
  let isWiped = false;
  const remove = (object: MapObject) => {
    // The map may have gone first.
    object.remove().catch(() => undefined);
  };

  return {
    isWiped: () => isWiped,
    /** Gives the object, or nothing when the drawing is over. */
    async add<Drawn extends MapObject>(coming: Promise<Drawn>): Promise<Drawn | undefined> {
      const object = await coming;
      if (isWiped) {
        remove(object);
        return undefined;
      }
      objects.push(object);
      return object;
    },
    wipe: (): void => {
      isWiped = true;
      objects.forEach(remove);
    },
  };
}
