/** A cell as the path search sees it. */
export class MapNode {
  /** Cost from the start; 0 while the node is not in the open list. */
  g = 0;
  /** Estimated cost to the end, and the sum of both. */
  h = 0;
  f = 0;
  parent: MapNode | null = null;
  /** Number of the search that closed it last. */
  version = 0;
  /** Its slot in the heap. */
  index = -1;

  constructor(
    readonly x: number,
    readonly y: number,
  ) {}
}
