/** When a text field shows the action icon at its right. */
export const ShowIconWhen = {
  always: 0,
  onError: 1,
  edit: 2,
} as const;

export type ShowIconWhen = (typeof ShowIconWhen)[keyof typeof ShowIconWhen];
