/** Widths in pixels from which a wider layout is chosen. */
export const BREAKPOINT = { small: 768, medium: 1024, large: 1280, extraLarge: 1536 } as const;
export type Breakpoint = keyof typeof BREAKPOINT;

export const MODAL_SIZE = {
  regular: { width: 320, height: 395 },
  small: { width: 320, height: 385 },
  medium: { width: 640, height: 738 },
} as const;

export const SUMMARY_CARD_SIZE = {
  width: '392px',
  heightSmall: '320px',
  height: '420px',
  heightLarge: '856px',
} as const;
