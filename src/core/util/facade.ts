type Intersection<T extends readonly object[]> = T extends readonly [infer First, ...infer Rest extends object[]]
  ? Omit<First, 'prototype'> & Intersection<Rest>
  : unknown;

/** One object with the static members of several classes. Fields stay their owner's; methods must not use `this`. */
export function facade<const T extends readonly object[]>(...parts: T): Intersection<T> {
  const joined = {};
  for (const part of parts as readonly object[] as Record<string, unknown>[]) {
    for (const name of Object.getOwnPropertyNames(part)) {
      if (['length', 'name', 'prototype'].includes(name)) continue;
      const field = { get: () => part[name], set: (value: unknown) => Reflect.set(part, name, value) };
      const member = typeof part[name] === 'function' ? { value: part[name], writable: true } : field;
      // Not configurable: a name that two parts share throws here.
      Object.defineProperty(joined, name, member);
    }
  }
  return joined as Intersection<T>;
}
