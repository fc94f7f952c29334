/** Widths in pixels from which a wider layout is chosen. */
export const BREAKPOINT = { small: 768, medium: 1024, large: 1280, extraLarge: 1536 } as const;
