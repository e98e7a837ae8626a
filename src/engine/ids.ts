let last = 0;
const ids = new WeakMap<object, number>();

/** The unique positive whole number of an object; the same for as long as the object lives. */
export function idOf(object: object): number {
  let id = ids.get(object);
  if (id === undefined) {
    id = ++last;
    ids.set(object, id);
  }
  return id;
}
