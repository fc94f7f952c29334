/**
 * Holds the dropdown's sides, orientations and alignments as constant objects, each paired with a
 * union type of the same name. Placement and orientation values also end the list's CSS class
 * names.
 */
export const DropdownMenuPlacement = {
  top: 'top',
  bottom: 'bottom',
} as const;
export type DropdownMenuPlacement =
  (typeof DropdownMenuPlacement)[keyof typeof DropdownMenuPlacement];

export const DropdownMenuOrientation = {
  notSet: 'not-set',
  left: 'left',
  right: 'right',
  center: 'center',
} as const;
export type DropdownMenuOrientation =
  (typeof DropdownMenuOrientation)[keyof typeof DropdownMenuOrientation];

export const DropdownAlignment = {
  top: 'top',
  center: 'center',
  bottom: 'bottom',
} as const;
export type DropdownAlignment = (typeof DropdownAlignment)[keyof typeof DropdownAlignment];
