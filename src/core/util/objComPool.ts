/** Keeps objects that can be used again, up to a limit. What it makes, cleans and destroys is defined by functions. */
export class objComPool<T extends object, A = unknown> {
  static readonly MAX_DEFAULT = 10;
  max = objComPool.MAX_DEFAULT;
  /** Free objects, the last one returned at the end. */
  pool: T[] = [];
  func_create_reset: ((free: T | null, argument: A | null) => T) | null = null;
  func_recycle: ((object: T) => void) | null = null;
  func_destroy: ((object: T) => void) | null = null;
  objCall: object | null = null;

  constructor(create: ((free: T | null, argument: A | null) => T) | null = null, receiver: object | null = null) {
    if (create) this.regist_funcCreate(create, receiver);
  }

  /** The function gets a free object, or null when there is none, and returns one that is ready for use. */
  regist_funcCreate(create: (free: T | null, argument: A | null) => T, receiver: object | null): void {
    this.func_create_reset = create;
    this.objCall = receiver;
  }

  regist_funcRecycle(recycle: (object: T) => void): void {
    this.func_recycle = recycle;
  }

  regist_funcDestroy(destroy: (object: T) => void): void {
    this.func_destroy = destroy;
  }

  /** Without a create function nothing comes from an empty pool. */
  create(argument: A | null = null): T | null {
    const free = this.pool.pop() ?? null;
    return this.func_create_reset ? this.func_create_reset.call(this.objCall, free, argument) : free;
  }

  /** Beyond the limit the first half stays and the others are destroyed. */
  recycle(object: T): void {
    this.func_recycle?.call(this.objCall, object);
    if (!this.pool.includes(object)) this.pool.push(object);
    if (this.pool.length > this.max) this.drop(this.pool.splice(Math.floor(this.pool.length / 2)));
  }

  clean(): void {
    this.drop(this.pool.splice(0));
  }

  destory(): void {
    this.clean();
    this.func_create_reset = null;
    this.func_recycle = null;
    this.func_destroy = null;
    this.objCall = null;
  }

  setMax(count: number): void {
    this.max = count;
  }

  poolLen(): number {
    return this.pool.length;
  }

  private drop(objects: readonly T[]): void {
    for (const object of objects) this.func_destroy?.call(this.objCall, object);
  }
}
