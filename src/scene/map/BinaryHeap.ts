import { MapNode } from './MapNode';

/** The open list of the path search, least `f` first. Equal values never move a node, which fixes the path among equals. */
export class BinaryHeap {
  /** Slot 0 holds a sentinel that stops every rise. */
  private readonly slots = [Object.assign(new MapNode(-1, -1), { f: -1 })];

  get length(): number {
    return this.slots.length - 1;
  }

  get isEmpty(): boolean {
    return this.slots.length === 1;
  }

  pushInBack(node: MapNode): void {
    this.floatUp(this.slots.push(node) - 1);
  }

  popFromHead(): MapNode | null {
    if (this.isEmpty) return null;
    const head = this.slots[1]!;
    const last = this.slots.pop()!;
    if (last !== head) {
      this.slots[1] = last;
      this.sinkDown();
    }
    return head;
  }

  floatUp(slot: number): void {
    const node = this.slots[slot]!;
    let at = slot;
    for (; node.f < this.slots[at >> 1]!.f; at >>= 1) this.put(this.slots[at >> 1]!, at);
    this.put(node, at);
  }

  sinkDown(): void {
    const { slots } = this;
    const node = slots[1]!;
    let at = 1;
    for (let child = 2; child < slots.length; child = at * 2) {
      if (child + 1 < slots.length && slots[child + 1]!.f < slots[child]!.f) child++;
      if (node.f <= slots[child]!.f) break;
      this.put(slots[child]!, at);
      at = child;
    }
    this.put(node, at);
  }

  clear(): void {
    while (!this.isEmpty) this.slots.pop()!.g = 0;
  }

  private put(node: MapNode, slot: number): void {
    this.slots[slot] = node;
    node.index = slot;
  }
}
