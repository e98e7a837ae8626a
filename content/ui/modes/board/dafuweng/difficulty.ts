/*
 * Lays out the window for one difficulty: its tile at the left, and beside it the rewards, the
 * unlock tasks, the party and the cost with the start button. X, Y and W fix the right-hand
 * column, and two helpers place its headings and reward lists from them. Alternatives lie on the
 * same spot, such as the open and locked signs, whose groups n18 and n22 let sign and text be
 * switched together.
 */
import { mark } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { button, floor, label, panel, picture, ribbon, roundButton, screen, shade } from '#content/ui/kit';
import { component, group, image, list, loader, nest } from '@/engine/ui/author';
import { TILE } from './boardSizes';

/** One difficulty: what it brings, what unlocks it, and who sets out. */

const passive = { touchable: false } as const;
const ONE_LINE = { autoSize: 'shrink', wrap: false } as const;
const CENTRED = { align: 'center', ...ONE_LINE } as const;
const FACE = { fit: 'scaleFree' } as const;
/**
 * The column begins 12 to the right of the header, which ends at 130 + 232 = 362. W is exactly
 * five party places with their gaps: 5 * 140 + 4 * 19 = 776.
 */
const [X, Y, W] = [374, 64, 776] as const;

const header = component([...TILE], {
  ty_03: loader([0, 0, ...TILE], FACE, passive),
  nd: loader([12, 16, TILE[0] - 24, 250], FACE, passive),
  n6: label([14, 282, TILE[0] - 28, 48], '', 'title', CENTRED),
  n7: label([14, 334, TILE[0] - 28, 40], '进行中', 'gold', CENTRED),
});

/** A place of the party, of which the first three fight. */
const partySlot = component(
  [140, 164],
  {
    bg: panel([0, 0, 140, 164], 'plain'),
    empty: image([38, 42, 64, 64], picture(mark('person', 64, RAMPS.steel)), {}, { ...passive, alpha: 0.6 }),
    head: loader([20, 14, 100, 100], {}, passive),
    frame: loader([16, 10, 108, 108], FACE, passive),
    element: loader([12, 6, 34, 34], {}, passive),
    level: label([24, 88, 92, 28], '', 'number', { size: 18, align: 'center' }),
    role: label([6, 124, 128, 32], '', 'name', { size: 20, ...CENTRED }),
  },
  { extension: 'button' },
);

/**
 * Two tasks fill a row of n20 exactly: 2 * 376 + 24 = 776. That list is one row high and does not
 * scroll, and the party heading starts 4 below it, so there is room for two.
 */
const unlockTask = component([376, 36], {
  n0: label([0, 0, 290, 36], '', 'body', { size: 20, ...ONE_LINE }),
  n1: label([294, 0, 82, 36], '', 'gold', { size: 20, align: 'right', ...ONE_LINE }),
});

const head = (x: number, y: number, title: string) => label([x, y, 370, 32], title, 'gold', ONE_LINE);
/**
 * Starts where the heading above it ends, at Y + 32 + 32. The item is a full address into the
 * common package, whereas the lists of this package's own parts use bare names.
 */
const rewards = (x: number) =>
  list([x, Y + 64, 372, 112], {
    item: 'ui://common/giftCell',
    layout: 'row',
    columnGap: 12,
    scroll: 'horizontal',
    selection: 'none',
  });

/**
 * Neither n18 nor n22 starts hidden, so one of them has to be hidden when the window is filled.
 * The same goes for n20 and free, which share a rectangle. n12 has no caption until one is set.
 */
export const difficultyParts = {
  header,
  partySlot,
  unlockTask,
  rukou_ty1: screen({
    n3: shade(),
    floor: floor([90, 44, 1100, 640]),
    ty_04: loader([90, 44, 1100, 640], FACE, passive),
    ribbon: ribbon([440, 18, 400]),
    title: label([500, 28, 280, 48], '选择队伍', 'title', CENTRED),
    n35: nest([130, 110, ...TILE], 'header', header),
    n18: group(),
    openSign: image([134, 540, 40, 40], picture(mark('open-gate', 40, RAMPS.gold)), {}, { group: 'n18', ...passive }),
    openText: label([180, 540, 150, 40], '已解锁', 'gold', ONE_LINE, { group: 'n18' }),
    n22: group(),
    lockSign: image(
      [134, 540, 40, 40],
      picture(mark('padlock', 40, RAMPS.steel, RAMPS.gold)),
      {},
      { group: 'n22', ...passive },
    ),
    lockText: label([180, 540, 150, 40], '未解锁', 'hint', { size: 22, ...ONE_LINE }, { group: 'n22' }),
    baseHead: head(X, Y + 32, '通关奖励'),
    n6: rewards(X),
    firstHead: head(X + 400, Y + 32, '首通奖励'),
    n9: rewards(X + 400),
    taskHead: head(X, Y + 182, '解锁条件'),
    n20: list([X, Y + 214, W, 36], {
      item: 'unlockTask',
      layout: 'flowRow',
      columnGap: 24,
      scroll: 'none',
      selection: 'none',
    }),
    free: label([X, Y + 214, W, 36], '无需条件', 'hint', { size: 20, ...ONE_LINE }),
    partyHead: head(X, Y + 254, '出行队伍'),
    n11: list([X, Y + 290, W, 166], {
      item: 'partySlot',
      layout: 'row',
      columnGap: 19,
      scroll: 'none',
      selection: 'none',
    }),
    cost: group(),
    costPlate: panel([X, 548, 330, 72], 'inset', { group: 'cost' }),
    n16: loader([X + 16, 560, 48, 48], {}, { ...passive, group: 'cost' }),
    n14: label([X + 66, 560, 90, 48], '', 'body', ONE_LINE, { group: 'cost' }),
    n17: loader([X + 172, 560, 48, 48], {}, { ...passive, group: 'cost' }),
    n15: label([X + 222, 560, 90, 48], '', 'body', ONE_LINE, { group: 'cost' }),
    n12: button([X + 500, 548, 270, 72], ''),
    n21: roundButton(1152, 24, 'close'),
  }),
};
