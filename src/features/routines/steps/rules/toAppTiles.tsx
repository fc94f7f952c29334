/*
 * Turns the app exceptions of a routine into tiles. The key of the exception becomes the id of its
 * tile, and the name doubles as the alternative text of the picture.
 */
import { AppIconWithFallback } from '~/shell/pictures/ImageWithFallback';
import { getPlatformDisplayName } from '~/config/codes/devices';
import type { PanelTile } from '~/shell/widgets/TilePanel';
import type { RoutineAppException } from '~/state/routines/editor/editorData';
import { getExceptionKey } from '~/state/routines/editor/editorMapping';

type App = Pick<RoutineAppException, 'exe' | 'platform' | 'name' | 'src'>;

/** The same app can be there for each platform. */
function getTileName({ exe, name, platform }: App, apps: readonly App[]): string {
  const ownName = name ?? exe ?? '';
  // The list contains the app itself, so a twin means more than one match. Two entries named
  // "Chess" each get their platform added after a comma, while a single one stays "Chess".
  const hasTwin = apps.filter((app) => (app.name ?? app.exe) === ownName).length > 1;
  const platformName = hasTwin && platform && getPlatformDisplayName({ platform });
  return platformName ? `${ownName}, ${platformName}` : ownName;
}

export function toAppTiles(apps: readonly App[]): readonly PanelTile[] {
  return apps.map(({ src, ...app }) => {
    const name = getTileName(app, apps);
    return {
      id: getExceptionKey(app),
      name,
      picture: (
        <AppIconWithFallback
          className="par-routines-exceptions-selector__img"
          src={src ?? undefined}
          alt={name}
          loading="lazy"
          decoding="async"
        />
      ),
    };
  });
}
