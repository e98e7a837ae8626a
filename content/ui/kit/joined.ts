type Joined<T extends readonly object[]> = T extends readonly [infer First, ...infer Rest extends object[]]
  ? First & Joined<Rest>
  : unknown;

/** Joins the components of many files. A spread would let the later of two equal names win without a word. */
export function joined<const T extends readonly object[]>(...parts: T): Joined<T> {
  const names = parts.flatMap((part) => Object.keys(part));
  const twice = names.filter((name, index) => names.indexOf(name) !== index);
  if (twice.length) throw new Error(`Defined twice: ${twice.join(', ')}`);
  return Object.assign({}, ...parts);
}
