import type { Cell } from '@/config/archive/cells';

/** A node of a board map as its table has it. */
export interface NodeRow {
  id: number;
  /** The board map. */
  map: Cell;
  /** `{"name": {"x": …, "y": …, "next": ["name", …]}}`: where the node lies, and the nodes that follow it. */
  ui: string;
  /** 1: a roll ends here; only the server reads it. */
  stop?: number;
}

export interface MapNode {
  /** Names the node in the server's state; the first node has two, 0 and 1. */
  id: number;
  /** The node's name, also that of its picture on the board. */
  self: string;
  x: number;
  y: number;
  /** A fork has two. */
  next: readonly string[];
}

export type NodeGraph = Readonly<Record<string, MapNode>>;

/** The node under which the way begins. */
export const START = 'start';

/** The name and the place of a row's node; null for a text that can't be read. */
export function readNode({ id, ui }: NodeRow): Omit<MapNode, 'id'> | null {
  try {
    const [self, place] = Object.entries(JSON.parse(ui) as Record<string, Omit<MapNode, 'id' | 'self'>>)[0]!;
    return { ...place, self };
  } catch (error) {
    console.error(`The node ${id} of the board can't be read`, error);
    return null;
  }
}

/** The nodes of a board map by name. A row that can't be read keeps its number, as the server counts it, too. */
export function nodeGraph(rows: readonly NodeRow[]): NodeGraph {
  const graph: Record<string, MapNode> = {};
  for (const [i, row] of rows.entries()) {
    const node = readNode(row);
    if (!node) continue;
    if (i === 0) graph[START] = { ...node, id: 0 };
    graph[node.self] = { ...node, id: i + 1 };
  }
  return graph;
}

/** The nodes that a roll leads over: `turnsOff` takes the second way at every fork. Null when one is missing. */
export function pathFrom(
  graph: NodeGraph,
  from: MapNode | null,
  steps: number,
  turnsOff: boolean,
): readonly MapNode[] | null {
  const path: MapNode[] = [];
  let node = from;
  for (let i = 0; i < steps; i++) {
    const next = node?.next ?? [];
    node = graph[next[turnsOff && next.length > 1 ? 1 : 0]!] ?? null;
    if (!node) return null;
    path.push(node);
  }
  return path;
}
