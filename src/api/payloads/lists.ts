/** How the service wraps most of its lists. */
export interface ItemsPayload<Item> {
  items_list: Item[];
}

export interface CountedItemsPayload<Item> extends ItemsPayload<Item> {
  /** How many there are in all, beyond this page. */
  total_count: number;
}
