// biome-ignore lint/suspicious/noExplicitAny: what the compiler asks of the base of a mixin
type AnyClass = new (...args: any[]) => object;
type Words = Readonly<Record<string, string | number>>;
type Renamed<K, W extends Words> = {
  [T in keyof W & string]: K extends `${infer A}${T}${infer B}` ? `${A}${W[T]}${B}` : never;
}[keyof W & string];
type AlsoNamed<O, W extends Words> = { [K in keyof O as Renamed<K, W>]: O[K] };

/**
 * Gives what a class has under neutral names also those of its event: with `{ State: 13200 }` `checkState_pass` can be called
 * as `check13200_pass` too.
 */
export function named<B extends AnyClass, const W extends Words>(
  Base: B,
  words: W,
): new () => InstanceType<B> & AlsoNamed<InstanceType<B>, W> {
  const Named = class extends Base {
    // biome-ignore lint/suspicious/noExplicitAny: see above
    constructor(...args: any[]) {
      super(...args);
      addNames(this, Object.keys(this), words);
    }
  };
  for (let one = Base.prototype; one !== Object.prototype; one = Object.getPrototypeOf(one)) {
    addNames(Named.prototype, Object.getOwnPropertyNames(one), words);
  }
  return Named as never;
}

function addNames(target: object, names: readonly string[], words: Words): void {
  for (const name of names) {
    const word = Object.keys(words).find((one) => name.includes(one));
    if (!word) continue;
    Object.defineProperty(target, name.replace(word, String(words[word])), {
      get(this: Record<string, unknown>) {
        return this[name];
      },
      set(this: Record<string, unknown>, value: unknown) {
        this[name] = value;
      },
      configurable: true,
    });
  }
}
