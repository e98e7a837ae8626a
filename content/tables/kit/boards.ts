/** Where the boards' nodes lie, and how they follow each other: tables, looks and landscapes are made from it. */

/** The size of a board's picture. */
export const BOARD_SIZE = [2048, 1200] as const;
/** A figure on a node stands this far from its corner. */
export const NODE_MIDDLE = 32;

export interface BoardNodePlan {
  name: string;
  /** The middle of the node. */
  x: number;
  y: number;
  next: readonly string[];
  /** Nobody passes it without settling what waits there. */
  isGate: boolean;
}

type Spot = readonly [x: number, y: number];

/** A way through a landscape: legs of one way, and forks of two ways that meet again at the next leg's first node, a gate. */
type Way = readonly (readonly Spot[] | { upper: readonly Spot[]; lower: readonly Spot[] })[];

function board(letter: string, way: Way): readonly BoardNodePlan[] {
  const nodes: { name: string; x: number; y: number; next: string[]; isGate: boolean }[] = [];
  /** The nodes that lead to what comes next. */
  let open: typeof nodes = [];
  const lay = (spots: readonly Spot[], from: typeof nodes) =>
    spots.reduce((before, [x, y]) => {
      const node = { name: `${letter}${nodes.length + 1}`, x, y, next: [], isGate: before.length > 1 };
      nodes.push(node);
      for (const one of before) one.next.push(node.name);
      return [node];
    }, from);
  for (const leg of way) {
    open = 'upper' in leg ? [...lay(leg.upper, open), ...lay(leg.lower, open)] : lay(leg, open);
  }
  open[0]!.isGate = true;
  return nodes;
}

/** Along a river's bank and back through the hills. */
// biome-ignore format: a line for each way
const DUSK = board('a', [
  [[270, 905], [388, 925], [505, 890]],
  {
    upper: [[590, 790], [700, 735], [820, 725], [938, 745]],
    lower: [[610, 985], [735, 1000], [858, 985], [972, 945]],
  },
  [[1060, 850], [1180, 875], [1300, 900], [1420, 880], [1535, 905], [1655, 890], [1765, 815], [1790, 690], [1745, 570]],
  {
    upper: [[1670, 430], [1555, 355], [1432, 310], [1308, 300], [1188, 325]],
    lower: [[1625, 560], [1503, 600], [1380, 590], [1260, 570], [1145, 530]],
  },
  [[1070, 420], [950, 385], [830, 360], [708, 385], [588, 410], [466, 390], [345, 415]],
]);

/** Over the dunes, round an oasis and up to a temple. */
// biome-ignore format: a line for each way
const SANDS = board('s', [
  [[265, 330], [380, 290], [500, 300], [615, 340]],
  {
    upper: [[720, 270], [842, 245], [965, 255], [1080, 300]],
    lower: [[640, 465], [745, 535], [868, 545], [988, 505]],
  },
  [[1110, 425], [1230, 445], [1350, 420], [1468, 375], [1590, 345], [1708, 380], [1790, 475], [1785, 600], [1700, 695]],
  {
    upper: [[1580, 660], [1460, 630], [1338, 640], [1220, 675], [1105, 720]],
    lower: [[1640, 815], [1535, 890], [1415, 930], [1290, 940], [1165, 915]],
  },
  [[1035, 830], [915, 800], [795, 775], [675, 800], [565, 860], [445, 890], [325, 865]],
]);

export const BOARDS = { dusk: DUSK, sands: SANDS } as const;
