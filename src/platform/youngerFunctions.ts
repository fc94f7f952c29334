// The build lowers syntax, not functions. These are the ones that the app and its packages call and
// that the oldest browsers lack. They do what those calls need, and no browser's own is replaced.

type Test = (item: unknown, index: number, list: readonly unknown[]) => unknown;

function supply(owner: object, functions: object): void {
  for (const [name, value] of Object.entries(functions)) {
    if (name in owner) continue;
    Object.defineProperty(owner, name, { value, writable: true, configurable: true });
  }
}

function at(this: ArrayLike<unknown>, index: number): unknown {
  return this[index < 0 ? this.length + index : index];
}

function findLastIndex(this: readonly unknown[], test: Test): number {
  let index = this.length - 1;
  while (index >= 0 && !test(this[index], index, this)) index -= 1;
  return index;
}

function findLast(this: readonly unknown[], test: Test): unknown {
  return this[findLastIndex.call(this, test)];
}

function hasOwn(object: object, key: PropertyKey): boolean {
  return Object.prototype.hasOwnProperty.call(object, key);
}

function timeout(ms: number): AbortSignal {
  const controller = new AbortController();
  setTimeout(() => controller.abort(), ms);
  return controller.signal;
}

supply(Object, { hasOwn });
supply(Array.prototype, { at, findLast, findLastIndex });
supply(String.prototype, { at });
supply(AbortSignal, { timeout });
