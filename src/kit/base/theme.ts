import { palette, routinesPalette } from './theme.generated';

/** For drawings that need a colour as a value; styles take the custom properties of tokens.css. */
export const theme = { palette, routinesPalette } as const;
