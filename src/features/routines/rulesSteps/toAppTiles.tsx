/*
 * Turns an app into the tile that the exceptions panel draws, with its key as id and its picture
 * as icon.
 */
import { AppIconWithFallback } from '~/shell/widgets/ImageWithFallback';
import type { RoutineAppException } from '~/state/routines/editorData';
import { getExceptionKey } from './appExceptions';
import type { ExceptionTile } from './ExceptionsPanel';

type App = Pick<RoutineAppException, 'exe' | 'platform' | 'name' | 'src'>;

export function toAppTile({ src, ...app }: App): ExceptionTile {
  // Falls back from name to exe to an empty text, for null and undefined only. The same text
  // labels the picture.
  const name = app.name ?? app.exe ?? '';
  return {
    id: getExceptionKey(app),
    name,
    icon: (
      <AppIconWithFallback
        className="par-routines-exceptions-selector-icon__img"
        src={src ?? undefined}
        alt={name}
        loading="lazy"
        decoding="async"
      />
    ),
  };
}
