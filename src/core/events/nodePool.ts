const MOST = 100;
const KEPT = 50;

/** Puts a listener node back; a pool that has grown too long is cut. */
export function recycleNode<T>(pool: T[], node: T, name: string): void {
  pool.push(node);
  if (pool.length <= MOST) return;
  console.warn(`= > [eventLister] ${name} recycle 清理一下内存池`, pool.length);
  pool.length = KEPT;
}
