/** A queue whose entries are found by key. */
export class keyAry<T extends { key: unknown }, A = unknown> {
  /**
   * Runs parallel to msgVec: the same index belongs to the same entry, so both must change
   * together. The key is copied on push; changing entry.key later isn't noticed here.
   */
  keyVec: T['key'][] = [];
  msgVec: T[] = [];
  func_create: ((argument?: A) => T) | null = null;
  func_destory: ((entry: T, key: T['key'], index: number) => void) | null = null;

  setCreateFun(create: (argument?: A) => T): void {
    this.func_create = create;
  }

  setDestoryFun(destroy: (entry: T, key: T['key'], index: number) => void): void {
    this.func_destory = destroy;
  }

  create(argument?: A): T | null {
    if (this.func_create) return this.func_create(argument);
    console.warn('= > [keyAry] no reg create func , donot use this func');
    return null;
  }

  /** Returns its index; a key may come twice. */
  push(entry: T): number {
    this.keyVec.push(entry.key);
    return this.msgVec.push(entry) - 1;
  }

  keyOrder(key: T['key']): number {
    return this.keyVec.indexOf(key);
  }

  keyGet(index: number): T['key'] | undefined {
    return this.keyVec[index];
  }

  msgGet(index: number): T | undefined {
    return this.msgVec[index];
  }

  msgGetByKey(key: T['key']): T | null {
    // An unknown key gives index -1, where the array holds nothing, so the answer is null.
    return this.msgVec[this.keyOrder(key)] ?? null;
  }

  lenQueue(): number {
    return this.keyVec.length;
  }

  /** Removes the first entry of that key. */
  remove(key: T['key']): void {
    const index = this.keyOrder(key);
    if (index < 0) return;
    this.keyVec.splice(index, 1);
    const [entry] = this.msgVec.splice(index, 1);
    // Runs after both lists have shrunk, so index is the entry's former place. Removing a from a,
    // b, a leaves b, a and passes 0; later entries move down by one.
    this.func_destory?.(entry!, key, index);
  }
}
