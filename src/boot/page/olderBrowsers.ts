/**
 * The web view of a phone is often years older than the phone's last update. Methods that the client uses and that
 * the oldest ones supported (`build.target` in `vite.config.ts`) lack.
 */
const MISSING = {
  findLast(this: unknown[], matches: (entry: unknown, index: number, all: unknown[]) => unknown) {
    return this[this.findLastIndex(matches)];
  },
  findLastIndex(this: unknown[], matches: (entry: unknown, index: number, all: unknown[]) => unknown) {
    let index = this.length - 1;
    while (index >= 0 && !matches(this[index], index, this)) index--;
    return index;
  },
  toReversed(this: unknown[]) {
    return [...this].reverse();
  },
  toSorted(this: unknown[], compare?: (a: unknown, b: unknown) => number) {
    return [...this].sort(compare);
  },
  with(this: unknown[], index: number, value: unknown) {
    return this.toSpliced(index, 1, value);
  },
  toSpliced(this: unknown[], ...change: [number, number, ...unknown[]]) {
    const copy = [...this];
    copy.splice(...change);
    return copy;
  },
};

for (const [name, value] of Object.entries(MISSING)) {
  if (!(name in Array.prototype))
    Object.defineProperty(Array.prototype, name, { value, writable: true, configurable: true });
}
Object.hasOwn ??= (object, key) => Reflect.getOwnPropertyDescriptor(Object(object), key) !== undefined;
URL.canParse ??= (address, base) => {
  try {
    return Boolean(new URL(address, base));
  } catch {
    return false;
  }
};

export {};
