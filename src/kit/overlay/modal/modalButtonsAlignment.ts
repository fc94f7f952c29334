export const ModalButtonsAlignment = {
  row: 'row',
  column: 'column',
} as const;
export type ModalButtonsAlignment =
  (typeof ModalButtonsAlignment)[keyof typeof ModalButtonsAlignment];
