/** A list of apps as a parent has it on screen, to tick some of them. */
export interface PickedApps {
  /** The keys of the ticked apps. */
  readonly selectedKeys: readonly string[];
  readonly search: string;
  readonly openedCategories: readonly string[];
}
