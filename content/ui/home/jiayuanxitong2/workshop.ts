/*
 * Lays out a prize machine in a wooden hall and draws the hall and the plates of the prizes. One
 * prize box component fills two sets of places: seven around the machine inside `prizePool`, and
 * ten hidden ones directly on the screen for new prizes. `boxes` numbers both sets from 1, and its
 * callers cast the result to get the exact keys back. The results, the price buttons and the prize
 * box itself come from the shared draw kit. `workshopSkins` holds the pictures by their path.
 */
import { band, symbol } from '#content/art/controls';
import { INK, RAMPS, type Ramp } from '#content/art/palette';
import { inlay } from '#content/art/posters';
import { type Art, circle, type Drawing, dice, draw, ellipse, g, path, rect } from '#content/art/svg';
import { halo } from '#content/art/tips';
import { check, label, panel, roundButton, screen } from '#content/ui/kit';
import { drawResult, drawResultParts, priceButton, prizeBox } from '#content/ui/kit/draw';
import { component, holder, list, loader, nest } from '@/engine/ui/author';
import type { NodeDef } from '@/engine/ui/schema';

/** The workshop: a ring of prizes around a machine, and what came out of it. */

const passive = { touchable: false } as const;
const TOP_LEFT = { relate: ['left', 'top'] } as const;
const TOP_RIGHT = { relate: ['right', 'top'] } as const;
/**
 * One definition serves the ring, the new prizes and the export, so a change to it shows in all
 * three. The string `prizeBox` in `boxes` has to stay equal to its key in `workshop`.
 */
const box = prizeBox();
const once = priceButton('blue');
const ten = priceButton('gold');

/** The best prize in the middle above, the others around the machine. */
const RING = [
  [555, 0],
  [325, 40],
  [785, 40],
  [110, 150],
  [1000, 150],
  [292, 302],
  [818, 302],
] as const;
/**
 * `Object.fromEntries` forgets the names of the keys, hence the casts to `Boxes` at the calls. The
 * cast isn't checked against the number of places: adding a place means extending the union of
 * numbers by hand. The first place of `RING` gives `box1` at 555, 0.
 */
const boxes = (places: readonly (readonly [number, number])[], name: string, options = {}) =>
  Object.fromEntries(places.map(([x, y], i) => [`${name}${i + 1}`, nest([x, y, 170, 190], 'prizeBox', box, options)]));
type Boxes<N extends string, I extends number> = Record<`${N}${I}`, NodeDef<'component', typeof box>>;

/**
 * Box 1 is centred at 555 + 85 = 640, and the others form pairs at equal distances from that line,
 * such as 325 and 785, whose centres lie 230 to either side.
 */
const pool = component([1280, 490], boxes(RING, 'box', passive) as Boxes<'box', 1 | 2 | 3 | 4 | 5 | 6 | 7>);
const FIVE = [0, 1, 2, 3, 4];
/**
 * Two rows of five, the upper row first, so `new6` starts the lower one. The last box ends at 175
 * + 760 + 170 = 1105, which leaves 175 on both sides. These places count from the screen, whereas
 * those of `RING` count from the pool, which stands at y = 76.
 */
const NEW = [120, 330].flatMap((y) => FIVE.map((i) => [175 + i * 190, y] as const));

/**
 * On the screen the `new` boxes come after the pool and therefore lie over the ring when they are
 * shown. The two price buttons stand 40 from either end of the tray: 330 + 40 = 370, and 670 + 240
 * = 910 of 950.
 */
export const workshop = {
  prizeBox: box,
  onceButton: once,
  tenButton: ten,
  prizePool: pool,
  ...drawResultParts,
  qj_choujiang: screen({
    bg: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
    heading: loader([16, 8, 330, 64], { fit: 'scale', align: 'left' }, { ...TOP_LEFT, ...passive }),
    title: label(
      [92, 12, 230, 54],
      '建造工坊',
      'headline',
      { size: 30, autoSize: 'shrink' },
      { ...TOP_LEFT, ...passive },
    ),
    btn_help: roundButton(350, 10, 'help', TOP_LEFT),
    model: holder([440, 150, 400, 400]),
    pool: nest([0, 76, 1280, 490], 'prizePool', pool),
    ...(boxes(NEW, 'new', { visible: false, ...passive }) as Boxes<'new', 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10>),
    currencies: list(
      [980, 10, 190, 60],
      { item: 'ui://common/currency', layout: 'row', align: 'right', scroll: 'none', selection: 'none' },
      TOP_RIGHT,
    ),
    btn_close: roundButton(1204, 10, 'close', TOP_RIGHT),
    tray: panel([330, 596, 620, 104], 'plain'),
    btn_one: nest([370, 610, 240, 78], 'onceButton', once),
    btn_ten: nest([670, 610, 240, 78], 'tenButton', ten),
    btn_skip: check([976, 618, 220, 60], '跳过动画'),
  }),
  qhuodejiangli: drawResult,
  qwpeizhi: screen({ board: panel([340, 160, 600, 400], 'paper'), btn_close: roundButton(900, 146, 'close') }),
};

/**
 * The position gives the number of the picture, from `bubble_1.png` for jade to `bubble_4.png` for
 * amber.
 */
const GRADES: readonly Ramp[] = [RAMPS.jade, RAMPS.sapphire, RAMPS.violet, RAMPS.amber];

/** The sheet of plans on which a prize is drawn. */
const bubble = (tones: Ramp): Art =>
  draw(170, 190, (d) => {
    // Each pass adds a horizontal and a vertical line at the same offset, 24 to 144 in steps of
    // 20, which makes the squares of the grid.
    const lines = Array.from({ length: 7 }, (_, i) => `M14 ${24 + i * 20}H156M${24 + i * 20} 14V142`).join('');
    // The pale strip has to come after the grid: it starts at 116 and hides the lines at 124 and
    // 144, which would otherwise run through the name.
    d.add(
      ellipse(85, 178, 66, 9, { fill: '#000', opacity: 0.35 }),
      rect(8, 8, 154, 160, 14, { fill: d.linear(`0 ${tones[2]}, 1 ${tones[3]}`), stroke: tones[1], 'stroke-width': 3 }),
      path(lines, { stroke: tones[0], 'stroke-width': 1, opacity: 0.18 }),
      halo(d, tones, 85, 72, 34),
      // The colours of the names are deep ones.
      rect(11, 116, 148, 49, 11, { fill: '#fff6e2' }),
      circle(20, 20, 3.5, { fill: tones[0] }),
      circle(150, 20, 3.5, { fill: tones[0] }),
    );
  });

/**
 * The shelves take their tools by index, 0 to 2, 3 to 5, 6 and 7, then 1 and 2 again, so a new
 * order changes what hangs where.
 */
const TOOLS = ['claw-hammer', 'hand-saw', 'chisel', 'monkey-wrench', 'compass', 'tied-scroll', 'crosscut-saw', 'gears'];

/**
 * Returns markup for `hall` to add, not a picture of its own.
 */
function wall(d: Drawing): string {
  const next = dice(12);
  // Planks are 79 wide at a step of 80, and the dark ground shows as the seam. Seventeen of them
  // reach from -20 to 1339 and so cover the width of 1280.
  const planks = Array.from({ length: 17 }, (_, i) => {
    // A plank takes four numbers from `next`: this tone, then the place, height and length of its
    // crack. One more call shifts the numbers of the planks after it. A roll of 0.5 gives an
    // opacity of 0.1.
    const tone = 0.05 + 0.1 * next();
    return (
      rect(i * 80 - 20, 0, 79, 470, 0, { fill: '#ffd9a0', opacity: tone }) +
      path(`M${i * 80 + 10 + next() * 30} ${next() * 200}q6 60 -4 ${120 + next() * 140}`, {
        fill: 'none',
        stroke: '#1c0c06',
        'stroke-width': 1.4,
        opacity: 0.35,
      })
    );
  });
  return g({}, rect(0, 0, 1280, 470, 0, { fill: d.linear('0 #2c1710, 1 #5a3320') }), ...planks);
}

/** A wooden hall at night, with tools on its walls and the light of the machine in the middle. */
const hall = draw(1280, 720, (d) => {
  const boards = Array.from({ length: 15 }, (_, i) => {
    const x = (i - 7) * 70;
    // The lines spread 3.4 times as far at the bottom as at the wall, which gives the floor its
    // depth: for `i` = 8 the line runs from 710 to 878.
    return path(`M${640 + x} 470L${640 + x * 3.4} 720`, { stroke: '#1a0b06', 'stroke-width': 3, opacity: 0.55 });
  });
  // Tools are 58 high and start 62 above the board, so they end 4 above it. Three tools need 20 +
  // 148 + 58 = 226 of the 230.
  const shelf = (x: number, y: number, w: number, tools: readonly string[]) =>
    rect(x, y, w, 12, 3, { fill: '#3a1d10', stroke: '#8a5430', 'stroke-width': 1.5 }) +
    tools.map((tool, i) => symbol(tool, x + 20 + i * 74, y - 62, 58, '#c98f52', '#2a140a')).join('');
  // This local function hides the global `window` inside the callback.
  const window = (x: number) =>
    g(
      {},
      path(`M${x} 260V120a60 60 0 0 1 120 0V260z`, {
        fill: d.linear('0 #1b2c66, 1 #5a7ac0'),
        stroke: '#2c150b',
        'stroke-width': 12,
      }),
      path(`M${x + 60} 62V260M${x} 165H${x + 120}`, { stroke: '#2c150b', 'stroke-width': 7 }),
      circle(x + 86, 108, 12, { fill: '#fff4cf', opacity: 0.9 }),
    );
  // Painted from back to front. The floor covers the lower part of the dark strip at 462, the
  // light comes after the platform so that it falls on it, and the darkening towards the edges is
  // last because it has to cover everything.
  d.add(
    wall(d),
    window(40),
    window(1120),
    shelf(196, 150, 230, TOOLS.slice(0, 3)),
    shelf(850, 150, 230, TOOLS.slice(3, 6)),
    shelf(190, 330, 160, TOOLS.slice(6, 8)),
    shelf(930, 330, 160, TOOLS.slice(1, 3)),
    rect(0, 462, 1280, 14, 0, { fill: '#1a0b06' }),
    rect(0, 470, 1280, 250, 0, { fill: d.linear('0 #6d4128, 1 #28130b') }),
    ...boards,
    ellipse(640, 540, 330, 74, { fill: '#180b08', opacity: 0.5 }),
    ellipse(640, 530, 270, 58, { fill: d.linear('0 #a7774a, 1 #5b3620'), stroke: '#e0a860', 'stroke-width': 3 }),
    ellipse(640, 526, 214, 42, { fill: '#2b1710', stroke: '#c98f52', 'stroke-width': 2 }),
    circle(640, 380, 420, { fill: d.radial('0 #ffc870 .5, .4 #ff9a4a .16, 1 #ff8a3a 0') }),
    rect(0, 0, 1280, 720, 0, { fill: d.radial('0 #000 0, .55 #000 0, 1 #06030a .72', 0.5, 0.5, 0.76) }),
  );
});

const FOLDER = 'jiayuanxitong_2';
/**
 * `dk3.png` is as large as the `heading` loader. Its gears end at 16 + 66 = 82 on the screen,
 * before the title at 92.
 */
export const workshopSkins: Record<string, Art> = {
  [`${FOLDER}/bg2.png`]: hall,
  [`${FOLDER}/dk3.png`]: draw(330, 64, (d) =>
    d.add(inlay(band(330, 64, INK.night, 0.85), 0, 0), symbol('gears', 10, 4, 56, '#ffd27a')),
  ),
  ...Object.fromEntries(GRADES.map((tones, i) => [`${FOLDER}/bubble_${i + 1}.png`, bubble(tones)])),
};
