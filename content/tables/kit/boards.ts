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
  [[270, 955], [388, 975], [505, 940]],
  {
    upper: [[590, 840], [700, 785], [820, 775], [938, 795]],
    lower: [[610, 1035], [735, 1050], [858, 1035], [972, 995]],
  },
  [[1060, 900], [1180, 925], [1300, 950], [1420, 930], [1535, 955], [1655, 940], [1765, 865], [1790, 740], [1745, 620]],
  {
    upper: [[1670, 480], [1555, 405], [1432, 360], [1308, 350], [1188, 375]],
    lower: [[1625, 610], [1503, 650], [1380, 640], [1260, 620], [1145, 580]],
  },
  [[1070, 470], [950, 435], [830, 410], [708, 435], [588, 460], [466, 440], [345, 465]],
]);

/** Over the dunes, round an oasis and up to a temple. */
// biome-ignore format: a line for each way
const SANDS = board('s', [
  [[265, 400], [380, 360], [500, 370], [615, 410]],
  {
    upper: [[720, 340], [842, 315], [965, 325], [1080, 370]],
    lower: [[640, 535], [745, 605], [868, 615], [988, 575]],
  },
  [[1110, 495], [1230, 515], [1350, 490], [1468, 445], [1590, 415], [1708, 450], [1790, 545], [1785, 670], [1700, 765]],
  {
    upper: [[1580, 730], [1460, 700], [1338, 710], [1220, 745], [1105, 790]],
    lower: [[1640, 885], [1535, 960], [1415, 1000], [1290, 1010], [1165, 985]],
  },
  [[1035, 900], [915, 870], [795, 845], [675, 870], [565, 930], [445, 960], [325, 935]],
]);

export const BOARDS = { dusk: DUSK, sands: SANDS } as const;
