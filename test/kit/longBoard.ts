/*
 * Times the frames in which a piece walks over a board of a given size. The UI package is loaded
 * once, while the module is imported; each size then gets its own board, which is kept and shown
 * again for later runs. The clock is ticked by hand, so a walk costs the work of its frames and no
 * waiting.
 */
import { addUIPackage } from '@/core/uiPackages';
import { clock, type ManualClock } from '@/engine/clock';
import { view } from '@/engine/ui';
import { UIRoot } from '@/engine/ui/UIRoot';
import type { BoardNode } from '@/modes/board/boardMessages';
import type { MapNode } from '@/modes/board/data/nodeGraph';
import { BoardLand } from '@/modes/board/land/BoardLand';
import { BoardPiece } from '@/modes/board/land/BoardPiece';
import { UrlManager } from '@/res/urls/UrlManager';
import { loadGroup } from './direct';
import { FRAME_MS, receive } from './fightPage';

/** For benchmarks: a board with any number of nodes, over which a piece walks. */

const PACKAGE = 'dafuweng';
const HERO = 1;
const FRAMES = 60;
const WALKS = 8;
/** Nodes lie in rows all over the landscape. */
const COLUMNS = 15;
const GAP = [120, 130] as const;
const KINDS = [1, 3, 4, 8, 9];

const loaded = loadGroup(PACKAGE);
await receive([]);
await loaded;
// The views below are taken from this package, so it is loaded and added first; importers wait for
// these top-level awaits.
addUIPackage(PACKAGE);
const SCREEN = view(PACKAGE, 'dafuweng_ui');
const NODE = view(PACKAGE, 'node');

const address = (file: string) => UrlManager.getMView_Skin(PACKAGE, file);
const pictures = {
  getUI: address,
  getUIPng: (name: string) => address(`${name}.png`),
  loadMiddleIcon: UrlManager.getItemIconUrl_110,
};

interface Walk {
  piece: BoardPiece;
  way: readonly MapNode[];
  show(isShown: boolean): void;
}

async function open(count: number): Promise<Walk> {
  const screen = SCREEN.createInstance();
  screen.makeFullScreen();
  UIRoot.inst.addChild(screen);
  const { m_n101: map, m_n14: health } = screen;
  // Node 17 stands in column 2 of row 1, at x = 100 + 2 * 120 = 340 and y = 100 + 130 = 230.
  const way = Array.from({ length: count }, (_, i): MapNode => {
    const [x, y] = [100 + (i % COLUMNS) * GAP[0], 100 + Math.floor(i / COLUMNS) * GAP[1]];
    const cell = NODE.createInstance();
    cell.name = `bench${i}`;
    cell.setXY(x, y);
    map.addChild(cell);
    return { id: i, self: cell.name, x, y, next: [] };
  });
  const land = new BoardLand(map, pictures);
  const lying = (i: number): BoardNode => ({ id: KINDS[i % KINDS.length]!, type: 0, gift: 0, road: 0 });
  land.build(
    Object.fromEntries(way.map((node) => [node.self, node])),
    Object.fromEntries(way.map(({ id }) => [id, lying(id)])),
    'bg_dusk',
  );
  const piece = new BoardPiece(land, health);
  piece.show(HERO);
  piece.place(way[0]!);
  await receive([]);
  return { piece, way, show: (isShown) => void (screen.visible = isShown) };
}

const boards = new Map<number, Walk>();

/** Milliseconds of frames in which the piece walks over twenty of the nodes: the mean of some walks. */
export async function walking(count: number): Promise<number> {
  // Building happens before the timer starts, and once per count. Boards stay on the root, so the
  // next line hides those of other sizes.
  if (!boards.has(count)) boards.set(count, await open(count));
  for (const [size, board] of boards) board.show(size === count);
  const { piece, way } = boards.get(count)!;
  let time = 0;
  for (let walk = 0; walk < WALKS; walk++) {
    piece.place(way[0]!);
    // With fewer than twenty nodes the slice is shorter, so such counts time a shorter walk.
    piece.walk(way[0]!, way.slice(1, 20), () => {});
    const start = performance.now();
    for (let frame = 0; frame < FRAMES; frame++) (clock as ManualClock).tick(clock.now + FRAME_MS);
    time += performance.now() - start;
    piece.halt();
  }
  return time / WALKS;
}
