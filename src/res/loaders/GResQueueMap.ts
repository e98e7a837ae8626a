/*
 * Gives queued pictures a place on the map, so that waiting tiles can be put in order by their
 * distance from a point. Queueing a tile stores its coordinates on the inherited entry, and a
 * later sort reads them.
 */
import { type Provided, provide } from '@/core/registry';
import { clock } from '@/engine/clock';
import { GResQueue, type ImageCallback } from './GResQueue';

/** Loads map tiles, those nearest to the camera first. */
export class GResQueueMap extends GResQueue {
  constructor(group: string) {
    super(group);
    this.time_lastMsg = clock.now + 5000;
  }

  queueMapUrl(
    address: string,
    x: number,
    y: number,
    callback: ImageCallback,
    owner: object | null,
    front = false,
  ): void {
    const entry = this.add(address, callback, owner, front);
    entry.x = x;
    entry.y = y;
  }

  sortOn(x: number, y: number): void {
    if (this.entries.length < 2) return;
    // Squared distances sort like real ones: from (0, 0), tiles at x 5, 2 and -2 get 25, 4 and 4,
    // and the stable sort leaves the equal two in queue order.
    for (const entry of this.entries) entry.distance = (entry.x - x) ** 2 + (entry.y - y) ** 2;
    this.entries.sort((a, b) => a.distance - b.distance);
  }
}

const classes = provide({ GResQueueMap });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
