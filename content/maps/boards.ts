/*
 * Turns the node graphs of two boards into landscapes while the module loads. planOf draws the
 * road, side paths and clearings from the nodes, a theme makes a map source of that plan, and land
 * puts the hand-placed landmarks into it. BOARD_LANDS calls the themes at once, so dusk and sands
 * have to be defined above it. A node moved in the tables takes its road along, but the landmarks
 * stay where they are and may need moving too.
 */
import { BOARD_SIZE, BOARDS, type BoardNodePlan } from '#content/tables/kit/boards';
import { banner, column, statue, tent } from './kit/built';
import { bones, cactus, campfire, palm, signpost } from './kit/finds';
import { broken, cliff, patches, waves } from './kit/ground';
import { boulder, bush, deadTree, grass, LEAVES, pebbles, STONE, tree } from './kit/nature';
import type { Plan } from './kit/plan';
import { ruin, tombstone } from './kit/remains';
import type { Point } from './kit/shapes';
import type { MapSource } from './kit/source';
import { type MapMaker, theme } from './kit/theme';
import type { Thing } from './kit/thing';

/** The landscapes of the boards. Their roads run from node to node. */

/** An open place around each gate, and around the first node. */
const GLADE = [128, 84] as const;

/**
 * Needs at least one node, because the road starts at nodes[0]. If A leads to B and C, and both
 * lead to a gate D with no way on, the road is A, B, D and the only side path is A, C, D.
 */
function planOf(nodes: readonly BoardNodePlan[], seed: number): Plan {
  // Names have to be unique: of two nodes with the same name, the later one would replace the
  // earlier in this lookup.
  const named = Object.fromEntries(nodes.map((node) => [node.name, node]));
  /** The first way on from a node to the next place that `ends` it. */
  const follow = (from: BoardNodePlan, first: string | undefined, ends: (node: BoardNodePlan) => boolean): Point[] => {
    // The line opens at the node it leaves, so a side path joins the road at its fork.
    const line: Point[] = [[from.x, from.y]];
    // A name that is missing finds no node and ends the walk, which is how the road stops at a
    // node whose next is empty. After the first step the walk takes next[0] each time, so these
    // first ways must not form a ring without a stopping node, or the loop would not end.
    for (let node = named[first!]; node; node = named[node.next[0]!]) {
      line.push([node.x, node.y]);
      // Tested after the push, so that the gate which ends a path is also its last point.
      if (ends(node)) break;
    }
    return line;
  };
  const [width, height] = BOARD_SIZE;
  // The road's test is never true, so it passes through gates up to the last node. A side path
  // leaves its fork by next[1] and ends at the first gate it meets.
  return {
    ...{ width, height, seed },
    road: follow(nodes[0]!, nodes[0]!.next[0], () => false),
    paths: nodes
      .filter(({ next }) => next.length > 1)
      .map((fork) => follow(fork, fork.next[1], ({ isGate }) => isGate)),
    glades: nodes.filter((node, i) => node.isGate || i === 0).map(({ x, y }) => ({ x, y, rx: GLADE[0], ry: GLADE[1] })),
    kept: nodes.map(({ x, y }) => [x, y]),
  };
}

const dry = ['#8a5a34', '#c08a4a', '#f0c078'];
const dusk = theme({
  wander: 28,
  road: 108,
  look: {
    floor: patches(['#7a6a48', '#947c50', '#b0925a', '#ccac6c']),
    paved: broken(['#84707c', '#9c8690', '#b89ea4', '#d6bcba'], '#54424e', 74, 2, 11),
    top: patches(['#523a3c', '#664840', '#805c46', '#9c7450']),
    face: cliff('#3a2840', '#5e4458', '#8c6a74', '#c49a94'),
    rise: [88, 70],
    ink: '#2a1a2c',
    shadow: '#6a4090',
    dark: 0.5,
    fog: { color: '#f0a070', thick: 0.28 },
  },
  scatter: [
    {
      on: 'top',
      gap: 124,
      things: [
        tree(LEAVES.autumn, 1),
        tree(LEAVES.blossom, 2, 0.95),
        tree(LEAVES.autumn, 3, 0.9),
        deadTree(undefined, 1),
      ],
    },
    {
      on: 'top',
      gap: 88,
      share: 0.8,
      things: [
        bush(LEAVES.autumn, 1, 1.1),
        boulder(STONE.grey, 0.9, 1),
        bush(LEAVES.blossom, 2),
        tombstone(STONE.grey, 1),
      ],
    },
    { on: 'foot', gap: 130, share: 0.5, things: [boulder(STONE.grey, 0.6, 2), bush(LEAVES.autumn, 3, 0.8)] },
    { on: 'floor', gap: 78, share: 0.5, things: [grass(dry, '', 1), pebbles(STONE.grey, 2), grass(dry, '#ffb0c0', 3)] },
  ],
});

/**
 * Shared by the scattered stones and the two columns among the landmarks of the sands board, so a
 * new tone shows in both.
 */
const chalk = ['#8a6448', '#bc9468', '#e4c494', '#fff0cc'];
const reed = ['#6a7a3c', '#a4a850', '#e0d080'];
const sands = theme({
  wander: 34,
  road: 112,
  look: {
    floor: waves(['#e0b870', '#ecc880', '#f4d694', '#fce8b4'], 42),
    paved: broken(['#c08e5c', '#d0a06c', '#e0b480', '#f0cc9c'], '#8a5c3c', 82, 2, 7),
    top: waves(['#c08a4c', '#d09c58', '#e0b068', '#f0c880'], 58),
    face: cliff('#6a3c34', '#955a40', '#c88a58', '#f0c088'),
    rise: [84, 66],
    ink: '#4a2824',
    shadow: '#8a5a90',
    dark: 0.42,
  },
  scatter: [
    {
      on: 'top',
      gap: 172,
      share: 0.85,
      things: [
        cactus(2),
        palm(4),
        boulder(chalk, 1.1, 1),
        ruin(chalk, 2),
        cactus(3, 0.8),
        statue(chalk, '', 2),
        palm(5),
      ],
    },
    { on: 'top', gap: 96, share: 0.5, things: [boulder(chalk, 0.6, 2), bones(0.6, 2), column(chalk, 90, true, 4)] },
    { on: 'foot', gap: 140, share: 0.5, things: [boulder(chalk, 0.6, 3), cactus(4, 0.6)] },
    { on: 'floor', gap: 92, share: 0.4, things: [pebbles(chalk, 1), grass(reed, '', 2), grass(reed, '#ff9a70', 3)] },
  ],
});

type Landmark = readonly [thing: Thing, x: number, y: number];

function land(make: MapMaker, nodes: readonly BoardNodePlan[], seed: number, landmarks: readonly Landmark[]) {
  const plan = planOf(nodes, seed);
  const source: MapSource = make(plan);
  // things has to follow the spread: the landmarks then replace any things the maker returned,
  // where the other order could let the maker's list win.
  return { plan, source: { ...source, things: landmarks } };
}

/** By the picture's address among the skins; landmarks stand where no node is behind them. */
export const BOARD_LANDS = {
  'dafuweng/bg_dusk': land(dusk, BOARDS.dusk, 1, [
    [campfire(), 772, 922],
    [bush(LEAVES.autumn, 5, 0.7), 690, 916],
    [bush(LEAVES.blossom, 6, 0.6), 850, 908],
    [tombstone(STONE.grey, 2), 1320, 512],
    [tombstone(STONE.grey, 3), 1392, 520],
    [bush(LEAVES.autumn, 7, 0.7), 1466, 512],
    [tent('#8a3050', 1), 400, 690],
    [banner('#8a2c50'), 226, 450],
    [signpost(), 196, 910],
  ]),
  'sands/bg_sands': land(sands, BOARDS.sands, 2, [
    [campfire(), 860, 474],
    [cactus(5, 0.5), 790, 470],
    [bones(0.5, 3), 1340, 876],
    [cactus(6, 0.55), 1452, 860],
    [tent('#c05a3c', 1), 420, 630],
    [column(chalk, 150, false, 1), 226, 870],
    [column(chalk, 110, true, 1), 226, 1020],
    [signpost(), 190, 360],
  ]),
};
