/*
 * Lays out the event's main window for a stage of 1280 by 720. `lobbyParts` holds the components
 * and `lobbyChildren` the nodes that place them; a nest gets both the part's key and its
 * definition, and the two must agree. `call` and `met` each span the window and put their tickets
 * in the same two places, so they are meant for different moments. Node names recur, as `n33` does
 * in the window and inside `call`, so a name identifies a node only together with its parent.
 */
import { star } from '#content/art/controls';
import { type FeatureName, feature } from '#content/art/features';
import { button, cell, label, panel, picture, radio, richLabel, roundButton, screen } from '#content/ui/kit';
import { component, graph, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeDef, Rect } from '@/engine/ui/schema';
import { bossHealth } from './health';

/** The main window of a boss-summon event: the boss in the middle, what was earned at its left, what to do below it. */

export const INFO = [430, 190] as const;
export const STAMINA = [460, 96] as const;
/**
 * Changing this resizes the painted bar as well, but the zones, coins and buttons in `purse` stand
 * at written-out offsets and must be moved by hand.
 */
export const BAR = [664, 60] as const;
/**
 * Also the size of the plaques in `./art`. Their sign ends at x 68, so the title of `action`
 * starts at 74; its width of 250 - 92 = 158 takes it to 232.
 */
export const ACTION = [250, 84] as const;

const WHOLE: Rect = [0, 0, 1280, 720];
const passive = { touchable: false } as const;
const ONE_LINE = { autoSize: 'shrink', wrap: false } as const;
const CENTRED = { align: 'center', ...ONE_LINE } as const;
const FACE = { fit: 'scaleFree' } as const;
/**
 * These ties hold a node to an edge or a middle line of the window when the window isn't 1280 by
 * 720. Nodes that form a group, such as a plate and the texts on it, need the same tie or they
 * drift apart.
 */
const TOP_LEFT = { relate: ['left', 'top'] } as const;
const TOP_RIGHT = { relate: ['right', 'top'] } as const;
const LEFT = { relate: ['left', 'middle'] } as const;
const RIGHT = { relate: ['right', 'middle'] } as const;
const BOTTOM = { relate: ['center', 'bottom'] } as const;

/** A large button whose picture changes. */
const action = component(
  [...ACTION],
  {
    icon: loader([0, 0, ...ACTION], FACE, passive),
    title: label([74, 0, ACTION[0] - 92, ACTION[1]], '', 'title', { size: 24, ...CENTRED }),
  },
  { extension: 'button' },
);

/** The way to another window, with the time that it is open. */
const door = (name: FeatureName) =>
  component(
    [116, 116],
    {
      sign: image([20, 0, 76, 76], picture(feature(name, 76)), {}, passive),
      n3: label([-18, 70, 152, 28], '', 'name', { size: 20, ...CENTRED }),
      n2: label([-12, 95, 140, 24], '', 'gold', { size: 18, ...CENTRED }),
    },
    { extension: 'button' },
  );

/**
 * The keys are part names too: `lobbyParts` spreads them, and the nests at the right edge of the
 * window ask for the same strings.
 */
const doors = {
  toPass: door('battlePass'),
  toShop: door('exchange'),
  toPartners: door('friends'),
  toRank: door('rank'),
};

/** The boss's element; a tap leads to the difficulties. */
const element = component(
  [92, 116],
  {
    ring: loader([0, 0, 92, 92], FACE, passive),
    nd: loader([16, 16, 60, 60], { fit: 'scale' }, passive),
    caption: label([-14, 84, 120, 30], '选择难度', 'name', { size: 20, ...CENTRED }),
  },
  { extension: 'button' },
);

/**
 * The texts keep 22 free on both sides, so they are 430 - 44 = 386 wide. They fill 14 to 76, 80 to
 * 112 and 114 to 176 of the 190 height, so a taller text needs the ones below it moved.
 */
const coinInfo = component([...INFO], {
  js_ty: loader([0, 0, ...INFO], FACE),
  n1: richLabel([22, 14, INFO[0] - 44, 62], '', 'body', { size: 20, wrap: true, autoSize: 'shrink' }),
  n2: label([22, 80, INFO[0] - 44, 32], '', 'gold', { size: 20, ...ONE_LINE }),
  n4: richLabel([22, 114, INFO[0] - 44, 62], '', 'body', { size: 20, wrap: true, autoSize: 'shrink' }),
});

/**
 * Two rows of caption and value: captions run from 20 to 200, values from 200 to 440, set right.
 * The window nests this from x 730 to 1190, over part of the first door, and keeps it hidden at
 * first.
 */
const staminaInfo = component([...STAMINA], {
  bg: panel([0, 0, ...STAMINA], 'tooltip'),
  next: label([20, 8, 180, 38], '恢复下一点', 'body', { size: 20, ...ONE_LINE }),
  n6: label([200, 8, 240, 38], '', 'body', { align: 'right', size: 20, ...ONE_LINE }),
  all: label([20, 48, 180, 38], '恢复全部', 'body', { size: 20, ...ONE_LINE }),
  n4: label([200, 48, 240, 38], '', 'body', { align: 'right', size: 20, ...ONE_LINE }),
});

/**
 * A plain rectangle for taps. It is placed before the coins, which are passive, so a tap on a coin
 * reaches the zone under it.
 */
const zone = (x: number) => graph([x, 0, 118, 60], { shape: 'rect' });
/**
 * Coin and amount take the same x. With 12 the coin fills 12 to 54 and the amount 54 to 128, which
 * is where the zone that starts at 10 ends.
 */
const coin = (x: number) => loader([x, 8, 42, 42], { fit: 'scale' }, passive);
const amount = (x: number) => label([x + 42, 8, 74, 42], '', 'number', { align: 'center', size: 19, ...ONE_LINE });

/** Gold tickets, normal tickets, the shop's currency and stamina; a tap on one tells about it. */
const purse = component([...BAR], {
  ggdsg: loader([0, 0, ...BAR], FACE, passive),
  n26: zone(10),
  n27: zone(176),
  n28: zone(356),
  n29: zone(482),
  n22: coin(12),
  txt_5: amount(12),
  n18: coin(178),
  txt_4: amount(178),
  n8: coin(358),
  txt_2: amount(358),
  n13: coin(484),
  txt_3: amount(484),
  btn_add: roundButton(602, 0, 'plus'),
  btn_shop1: roundButton(112, 0, 'plus'),
  btn_shop2: roundButton(294, 0, 'plus'),
});

/** One kind of ticket: what it summons, and how many are taken. */
const ticket = <const T extends string, const R extends string, const I extends string, const N extends string>(
  x: number,
  y: number,
  names: { text: T; choice: R; icon: I; count: N },
) =>
  ({
    [`${names.text}_bg`]: panel([x, y, 300, 62], 'plain', BOTTOM),
    // The whole plate chooses: what lies on it lets touches through.
    [names.choice]: radio([x + 8, y, 292, 62], '', BOTTOM),
    [names.text]: richLabel(
      [x + 58, y + 4, 156, 54],
      '',
      'body',
      { size: 19, wrap: true, autoSize: 'shrink' },
      { ...BOTTOM, ...passive },
    ),
    [names.icon]: loader([x + 214, y + 10, 42, 42], { fit: 'scale' }, { ...BOTTOM, ...passive }),
    [names.count]: label([x + 254, y + 10, 42, 42], 'x1', 'name', { size: 20, ...ONE_LINE }, { ...BOTTOM, ...passive }),
  }) as Record<T, NodeDef<'rich'>> &
    Record<R, ReturnType<typeof radio>> &
    Record<I, NodeDef<'loader'>> &
    Record<N, NodeDef<'text'>>;

/**
 * Two plates of 300 leave a gap of 20 and run from 330 to 950, centred on 640. `call` and `met`
 * share these places but not the node names: `n36` is a text in one and an icon in the other.
 * Within one screen the names given to `ticket` must differ from the rest, because a later key
 * replaces an earlier one in the spread.
 */
const [TICKET_1, TICKET_2] = [330, 650];

/** While no boss is there. */
const call = screen({
  n47: label([390, 516, 500, 40], '', 'title', { size: 24, ...CENTRED }, BOTTOM),
  ...ticket(TICKET_1, 558, { text: 'n34', choice: 'n35', icon: 'n41', count: 'n44' }),
  ...ticket(TICKET_2, 558, { text: 'n36', choice: 'n37', icon: 'n42', count: 'n46' }),
  n33: nest([515, 628, ...ACTION], 'action', action, BOTTOM),
});

/**
 * The list in `met` is 206 wide and doesn't scroll. Three of these with gaps of 8 take 3 * 62 + 2
 * * 8 = 202, so a fourth would not fit.
 */
const affix = component([62, 62], {
  buff: loader([0, 0, 62, 62], FACE),
  icon_1: loader([8, 8, 46, 46], { fit: 'scale' }),
});

/**
 * The width must equal that of the box `n9` in `met`, which nests this component.
 */
const health = bossHealth(370);

/** While one is there: its health and its affixes above it, and what to do with it below. */
const met = screen({
  n9: nest([474, 170, 370, 34], 'health', health, { relate: ['center', 'top'], ...passive }),
  n10: list(
    [868, 158, 206, 62],
    { item: 'affix', layout: 'row', columnGap: 8, scroll: 'none', selection: 'none' },
    { relate: ['center', 'top'] },
  ),
  n8: button([868, 226, 130, 48], '刷新', 'blue', { relate: ['center', 'top'] }),
  ...ticket(TICKET_1, 558, { text: 'n15', choice: 'n16', icon: 'n36', count: 'n38' }),
  ...ticket(TICKET_2, 558, { text: 'n17', choice: 'n18', icon: 'n37', count: 'n43' }),
  n12: nest([372, 628, ...ACTION], 'action', action, BOTTOM),
  n11: nest([658, 628, ...ACTION], 'action', action, BOTTOM),
  n13: loader([916, 646, 44, 44], { fit: 'scale' }, { ...BOTTOM, ...passive }),
  n14: label([962, 646, 70, 44], '', 'name', { ...ONE_LINE }, BOTTOM),
  // Between the panels at the left and the button that draws the affixes anew.
  n44: nest([322, 212, 544, 340], 'ui://common/empty', undefined, { relate: ['center', 'top'] }),
});

/**
 * The size 156 by 50 is written out again in `n25`, which nests this, and in two plaques of
 * `./art`, so they have to change together.
 */
const claim = component(
  [156, 50],
  {
    icon: loader([0, 0, 156, 50], FACE, passive),
    title: label([8, 0, 140, 50], '', 'title', { size: 20, ...CENTRED }),
  },
  { extension: 'button' },
);

/**
 * Plates of the left column run from x 20 to 320. The texts of `count` run from 36 to 304, which
 * leaves 16 at both sides.
 */
const plateOf = (y: number, h: number) => panel([20, y, 300, h], 'plain', LEFT);
/**
 * A narrower width makes room for a second text on the same line: `n23` with 180 ends at 216,
 * where `n48` begins, and `n43` with 200 ends at 236, just before `n24` at 240.
 */
const count = (y: number, width = 268) => label([36, y, width, 32], '', 'body', { size: 20, ...ONE_LINE }, LEFT);
/**
 * Five stars of 30 at steps of 34 run from 556 to 722, so the row is centred to within a pixel of
 * 640.
 */
const starAt = (i: number) =>
  image([556 + 34 * i, 132, 30, 30], picture(star(true)), {}, { relate: ['center', 'top'], ...passive });
/**
 * Fades a node in over 240 ms; its position stays as it is. `target` must be the name of a node
 * among the window's children.
 */
const fly = (target: string, delay: number) => ({ target, at: delay, ms: 240, prop: 'alpha', from: 0, to: 1 }) as const;

/**
 * The doors start at 0, 60, 120 and 180 ms, so the last is done after 420. The order is that of
 * this list and not of the screen, where `n1` is the top door and `n28` the third.
 */
const arrive = { steps: ['n28', 'n29', 'n31', 'n1'].map((name, i) => fly(name, 60 * i)) };

/**
 * Nests and lists look these up by key: `met` asks for 'affix', 'action' and 'health'. A key
 * renamed here has to be renamed there too.
 */
export const lobbyParts = {
  action,
  ...doors,
  element,
  coinInfo,
  staminaInfo,
  purse,
  affix,
  claim,
  health,
  call,
  met,
};

/** What both events have; an event adds what only it has. */
export const lobbyChildren = {
  bg_1: loader(WHOLE, { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
  monster: nest([640, 210, 0, 0], 'ui://common/empty', undefined, passive),
  n33: nest(WHOLE, 'call', call, { relate: ['width', 'height'] }),
  n8: nest(WHOLE, 'met', met, { relate: ['width', 'height'] }),
  name1: loader([470, 74, 340, 60], FACE, { relate: ['center', 'top'], ...passive }),
  n44: richLabel([486, 78, 308, 50], '今日首领', 'gold', { ...CENTRED }, { relate: ['center', 'top'], ...passive }),
  n65: label([500, 78, 210, 50], '', 'title', { ...CENTRED }, { relate: ['center', 'top'], ...passive }),
  n7: label([712, 78, 80, 50], '', 'gold', { ...CENTRED }, { relate: ['center', 'top'], ...passive }),
  n56: starAt(0),
  n57: starAt(1),
  n58: starAt(2),
  n59: starAt(3),
  n60: starAt(4),
  n6: nest([366, 70, 92, 116], 'element', element, { relate: ['center', 'top'] }),
  n19: roundButton(20, 12, 'help', TOP_LEFT),
  n64: label([90, 10, 280, 60], '', 'headline', ONE_LINE, TOP_LEFT),
  n46: panel([20, 78, 300, 42], 'plain', TOP_LEFT),
  n20: label([36, 80, 268, 38], '', 'body', { size: 20, ...ONE_LINE }, TOP_LEFT),
  counts: plateOf(130, 116),
  n21: count(138),
  n22: count(172),
  n23: count(206, 180),
  n48: label([216, 206, 88, 32], '', 'gold', { align: 'right', size: 20, ...ONE_LINE }, LEFT),
  gift: plateOf(256, 190),
  n43: count(262, 200),
  n24: label([240, 262, 64, 32], '', 'gold', { align: 'right', size: 20, ...ONE_LINE }, LEFT),
  n26: cell([46, 300, 84, 84], 'itemNew', LEFT),
  way: label([150, 318, 40, 48], '→', 'title', { align: 'center' }, LEFT),
  n27: cell([210, 300, 84, 84], 'itemNew', LEFT),
  n25: nest([92, 390, 156, 50], 'claim', claim, LEFT),
  n1: nest([1140, 86, 116, 120], 'toPass', doors.toPass, RIGHT),
  n31: nest([1140, 212, 116, 120], 'toShop', doors.toShop, RIGHT),
  n28: nest([1140, 338, 116, 120], 'toPartners', doors.toPartners, RIGHT),
  n29: nest([1140, 464, 116, 120], 'toRank', doors.toRank, RIGHT),
  n2: nest([526, 10, ...BAR], 'purse', purse, TOP_RIGHT),
  n3: roundButton(1204, 10, 'close', TOP_RIGHT),
  n39: nest([700, 80, ...INFO], 'coinInfo', coinInfo, { ...TOP_RIGHT, visible: false }),
  n63: nest([730, 80, ...STAMINA], 'staminaInfo', staminaInfo, { ...TOP_RIGHT, visible: false }),
};

/**
 * Both names hold the same object, so a changed step shows in either transition.
 */
export const lobbyTransitions = { t0: arrive, t1: arrive };
