/*
 * Lays out the gem setting page: the piece on the left, three settings beside it, and on the right
 * either one panel per setting or an idle board. PIECE and HOLES place both the nodes and the
 * links painted into the background, so moving a setting there moves its button, panel and link
 * together. The smaller components are nested under the same names by which inlayComponents
 * exports them. gem_group and idle_group cover the same area, so one has to be hidden while the
 * other shows.
 */
import { mark } from '#content/art/controls';
import { anvil, halo, plate, plusSign, setting, thing, workshop } from '#content/art/forge';
import { gilded } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { emblem } from '#content/art/posters';
import { draw } from '#content/art/svg';
import { button, label, panel, picture, richLabel } from '#content/ui/kit';
import { component, group, image, loader, nest } from '@/engine/ui/author';
import { anchor, backdrop, CENTERED, MIDDLE, PAGE_SIZE, PASSIVE, popIn } from './parts';

const PIECE = [260, 250] as const;
/** Middles of the three settings. */
const HOLES = [
  [530, 122],
  [574, 308],
  [530, 494],
] as const;
const PLUS = picture(plusSign);
const BUTTON = { extension: 'button', button: { downScale: 0.96, sound: 'ui6' } } as const;

/**
 * t3 shrinks the icon from 1.5 times its size to 1; the centred pivot from MIDDLE keeps it in
 * place while it scales.
 */
const gemSlot = component(
  [300, 300],
  {
    shadow: image([60, 60, 180, 180], picture(mark('broadsword', 180, RAMPS.ink)), {}, { alpha: 0.45 }),
    icon: loader([30, 30, 240, 240], { fit: 'scale' }, MIDDLE),
    plus: image([110, 110, 80, 80], PLUS),
  },
  { ...BUTTON, transitions: { t3: { steps: popIn('icon', 1.5) } } },
);

const holeButton = component(
  [104, 104],
  {
    bg: image([0, 0, 104, 104], picture(setting)),
    icon: loader([12, 12, 80, 80], { fit: 'scale' }),
    open: image([30, 30, 44, 44], PLUS),
    closed: image([28, 26, 48, 48], picture(mark('padlock', 48, RAMPS.steel))),
  },
  BUTTON,
);

/**
 * The values must match the keys on_group and off_group in holePanel, since nodes join a group by
 * its name.
 */
const [ON, OFF] = [{ group: 'on_group' }, { group: 'off_group' }];
/**
 * hint overlaps gemName and desc although the three share on_group, so switching the group alone
 * cannot tell them apart. btn belongs to neither group and stays in both states.
 */
const holePanel = component(
  [420, 150],
  {
    frame: loader([0, 0, 420, 150], { fit: 'scaleFree' }),
    on_group: group(),
    off_group: group(),
    gemName: richLabel([24, 26, 230, 56], '', 'name', { size: 24, autoSize: 'shrink' }, ON),
    desc: label([24, 84, 230, 40], '', 'gold', { autoSize: 'shrink' }, ON),
    hint: label([24, 40, 230, 70], '', 'body', { color: '#c5d0ee', autoSize: 'shrink' }, ON),
    hammer: loader([16, 35, 80, 80], { fit: 'scale' }, OFF),
    count: richLabel([100, 40, 156, 70], '', 'body', { autoSize: 'shrink' }, OFF),
    btn: button([262, 45, 142, 60], '', 'blue'),
  },
  { transitions: { t0: { steps: [{ target: '', at: 0, ms: 320, prop: 'alpha', from: 0, to: 1 }] } } },
);

/**
 * Half of 104 is taken off to turn a middle into a corner: hole 0 at (530, 122) gives (478, 70).
 */
const hole = (i: 0 | 1 | 2) => nest([HOLES[i][0] - 52, HOLES[i][1] - 52, 104, 104], 'holeButton', holeButton);
const holeInfo = (i: 0 | 1 | 2) =>
  nest([642, HOLES[i][1] - 75, 420, 150], 'holePanel', holePanel, { group: 'gem_group' });

const IDLE = { group: 'idle_group' };
const jewels = draw(380, 300, (d) =>
  d.add(
    emblem(d, 'cut-diamond', RAMPS.ruby, 190, 150, 170),
    thing(d, 'emerald', RAMPS.jade, [72, 205], 84),
    thing(d, 'saphir', RAMPS.sapphire, [308, 205], 84),
  ),
);

export const inlayComponents = {
  gemSlot,
  holeButton,
  holePanel,
  '1xiangqian': component(PAGE_SIZE, {
    bg: backdrop(),
    halo: image([PIECE[0] - 180, PIECE[1] - 180, 360, 360], picture(halo(360, RAMPS.amber)), {}, PASSIVE),
    decoration: anchor([PIECE[0] - 180, PIECE[1] - 180, 360, 360]),
    slot: nest([PIECE[0] - 150, PIECE[1] - 150, 300, 300], 'gemSlot', gemSlot),
    namePlate: panel([100, 546, 320, 48], 'plain'),
    txt_name: richLabel([110, 546, 300, 48], '', 'title', CENTERED),
    hole1: hole(0),
    hole2: hole(1),
    hole3: hole(2),
    gem_group: group(),
    panel1: holeInfo(0),
    panel2: holeInfo(1),
    panel3: holeInfo(2),
    idle_group: group(),
    idleBoard: panel([660, 60, 396, 496], 'ink', IDLE),
    idleArt: image([668, 76, 380, 300], picture(jewels), {}, IDLE),
    idleTitle: label([684, 372, 348, 44], '宝石镶嵌', 'title', CENTERED, IDLE),
    idleText: label(
      [690, 420, 336, 106],
      '把装备放上铁砧，为它打孔并镶入宝石。',
      'body',
      { ...CENTERED, valign: 'top' },
      IDLE,
    ),
  }),
};

export const inlaySkins = {
  'bg.png': workshop(RAMPS.amber, PIECE, 470, (d) => {
    // Each link starts 162 px from the piece's middle, just outside the slot's half width of 150,
    // runs to the setting and then level to x 660. That is 18 px past the panels' left edge at
    // 642, so no gap shows. For the setting at (574, 308) the start is about (419, 279).
    const links = HOLES.map(([x, y]) => {
      const angle = Math.atan2(y - PIECE[1], x - PIECE[0]);
      return `M${PIECE[0] + 162 * Math.cos(angle)} ${PIECE[1] + 162 * Math.sin(angle)}L${x} ${y}H660`;
    });
    return anvil(d, [PIECE[0] + 8, 420]) + gilded(d, links.join(''), 3, 0.8);
  }),
  'tanchaung.png': plate(420, 150, RAMPS.ink),
};
