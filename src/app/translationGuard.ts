/** Texts of the app, and what the browser has put in their place. */
interface Swap {
  readonly texts: Text[];
  readonly standIns: readonly ChildNode[];
}

const swaps = new WeakMap<Node, Swap>();

/** A translation comes with the removal of its texts, or just before. Several may share one. */
function noteSwaps(records: readonly MutationRecord[]): void {
  const latest = new Map<Node, Swap>();
  for (const { target, addedNodes, removedNodes } of records) {
    if (addedNodes.length > 0) {
      latest.set(target, { texts: [], standIns: [...addedNodes] as ChildNode[] });
    }
    const swap = latest.get(target);
    for (const node of removedNodes) {
      if (!swap || !isDisplaced(node)) continue;
      swap.texts.push(node as Text);
      swaps.set(node, swap);
    }
  }
}

function isDisplaced(node: Node | null): boolean {
  return node instanceof Text && !node.parentNode;
}

/** Puts a text back in its place, where that is known. The browser then translates it anew. */
function bringBack(node: Node | null): void {
  const swap = node && isDisplaced(node) && swaps.get(node);
  if (!swap) return;
  swap.standIns[0]?.before(...swap.texts);
  for (const standIn of swap.standIns) standIn.remove();
}

/**
 * A browser that translates the page puts nodes of its own in the place of each text. React still
 * holds the text: it would write to what nobody sees, and fail to take it away or to put something
 * before it. So a text returns as soon as React touches it.
 */
export function guardTranslatedTexts(): void {
  new MutationObserver(noteSwaps).observe(document, { childList: true, subtree: true });

  const { prototype } = Node;
  // oxlint-disable-next-line typescript/unbound-method -- each is called with its node below
  const { removeChild, insertBefore } = prototype;
  prototype.removeChild = function remove<T extends Node>(this: Node, child: T) {
    bringBack(child);
    return isDisplaced(child) ? child : (removeChild.call(this, child) as T);
  };
  prototype.insertBefore = function insert<T extends Node>(this: Node, node: T, next: Node | null) {
    bringBack(next);
    return insertBefore.call(this, node, isDisplaced(next) ? null : next) as T;
  };
  Object.defineProperty(Text.prototype, 'nodeValue', {
    configurable: true,
    get(this: Text) {
      return this.data;
    },
    set(this: Text, text: string | null) {
      bringBack(this);
      this.data = text ?? '';
    },
  });
}
