/*
 * Supplies the building blocks for pet pages and dialogs: stat rows, book slots, help bubbles, a
 * pet picker and the stand for one of two pets. Most helpers take a position and return nodes, or
 * a record of nodes to spread into a parent. Those with computed names either hide them from the
 * type, through decor, or restore them with a cast, so that code can reach the nodes by literal
 * name. The components that helpers nest are exported in pageParts and pickerParts under the same
 * strings.
 */
import { button, floor, label, panel, picture, ribbon, richLabel, roundButton, screen, shade } from '#content/ui/kit';
import { bleed } from '#content/ui/kit/shared';
import { CENTERED, emblem, PARAGRAPH, PRESS, rim, STILL, slot } from '#content/ui/roles/juese/parts';
import { component, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeDef, NodeOptions, Rect } from '@/engine/ui/schema';
import { CARD, socket } from './art';

/**
 * Marks values of the next stage; it holds nothing but a colour, so it can be spread over other
 * label options.
 */
export const GAIN = { color: '#8dffa0' } as const;
export const CAPTION = { color: '#b9c6ea', autoSize: 'shrink' } as const;

/** A picture that code loads, in its own proportions. */
export const fitted = (rect: Rect, options: NodeOptions = {}) =>
  loader(rect, { fit: 'scale', align: 'center', valign: 'bottom' }, { ...STILL, ...options });

export const socketAt = (x: number, y: number, size: number) => image([x, y, size, size], picture(socket(size)));

/** Children that code never reaches; their computed names stay out of the view's type. */
export const decor = (children: readonly (readonly [string, NodeDef])[]): object => Object.fromEntries(children);

/**
 * The order is shared with the names in statValues: row 0 is damage and pairs with tf_dc, row 1
 * the attack interval with tf_att_speed. Reorder both or neither, or values will stand beside the
 * wrong names.
 */
const STATS = [
  ['伤害', 'crossed-swords', 'ruby'],
  ['攻击间隔', 'stopwatch', 'aqua'],
  ['暴击率', 'bullseye', 'amber'],
  ['暴击伤害', 'star-swirl', 'violet'],
] as const;

/** The signs and names of the four values, one below the other. */
export const statNames = (x: number, y: number, step: number, options: NodeOptions = {}, key = 'stat') =>
  decor(
    STATS.flatMap(([name, shape, tone], i) => [
      [`${key}Sign${i}`, { ...emblem(x, y + step * i + 3, 28, shape, tone), ...options }],
      [`${key}Name${i}`, label([x + 38, y + step * i, 170, 34], name, 'body', CAPTION, options)],
    ]),
  );

/** Their values, 110 wide. */
export function statValues<const S extends '' | '_next'>(suffix: S, x: number, y: number, step: number, options = {}) {
  // An empty suffix makes the expression '', and spreading that adds nothing; '_next' adds the
  // colour of GAIN.
  const value = (i: number) =>
    label([x, y + step * i, 110, 34], '', 'number', { size: 24, autoSize: 'shrink', ...(suffix && GAIN) }, options);
  // Same order as STATS.
  const names = ['dc', 'att_speed', 'crit', 'crit_hurt'] as const;
  // Object.fromEntries forgets the literal keys, so the cast states them again. With '_next' the
  // first key is tf_dc_next, and the const type parameter keeps that suffix exact.
  return Object.fromEntries(names.map((name, i) => [`tf_${name}${suffix}`, value(i)])) as Record<
    `tf_${(typeof names)[number]}${S}`,
    ReturnType<typeof value>
  >;
}

/**
 * The faint book is centred in the socket (42 + 18 = 20 + 40) and lies below the icon, so it marks
 * a slot whose icon is still empty.
 */
const bookSlot = component(
  [120, 132],
  {
    socket: socketAt(20, 6, 80),
    n2: { ...emblem(42, 28, 36, 'open-book', 'ink'), alpha: 0.8 },
    icon: slot([20, 6, 80, 80]),
    rim: rim(20, 6, 80),
    n3: label([0, 90, 120, 42], '', 'name', { size: 18, ...CENTERED, wrap: true, valign: 'top' }),
  },
  PRESS,
);

/**
 * Needs at least four places, in the order of the skillion numbers; further ones are ignored.
 */
export function bookSlots(places: readonly (readonly [number, number])[]) {
  // The exclamation mark only quiets the compiler: with a missing place the spread of undefined
  // throws.
  const at = (i: number) => nest([...places[i]!, 120, 132], 'bookSlot', bookSlot);
  return { skillion_1: at(0), skillion_2: at(1), skillion_3: at(2), skillion_4: at(3) };
}

const helpBubble = component([400, 150], {
  bg: panel([0, 0, 400, 150], 'tooltip'),
  text: richLabel([20, 14, 360, 122], '', 'body', { size: 20, ...PARAGRAPH, valign: 'middle' }),
});
/**
 * Starts hidden, so code has to show it. The size here must match that of helpBubble.
 */
export const help = (x: number, y: number) => nest([x, y, 400, 150], 'helpBubble', helpBubble, { visible: false });

/**
 * The keys equal the names that bookSlots and help pass to nest.
 */
export const pageParts = { bookSlot, helpBubble };

/** The ribbon and title of a dialog whose body begins at y. */
export const titled = (y: number, title: string) => ({
  ribbon: ribbon([440, y - 40, 400]),
  title: label([500, y - 30, 280, 48], title, 'title', CENTERED),
});

/** The body of a dialog, whose picture code loads. */
export const body = (rect: Rect) => slot(bleed(rect), STILL);

const pickSelection = component(CARD, { xuanzhong: slot([0, 0, ...CARD]) });
/**
 * The grounds follow CARD, but pictures and texts have fixed places around x 85, so a new card
 * size means moving them by hand.
 */
const pickCard = component(
  CARD,
  {
    bg: slot([0, 0, ...CARD]),
    chongwu: fitted([5, 8, 160, 160]),
    z1: slot([0, 0, ...CARD]),
    zhan: fitted([10, 10, 40, 40]),
    n3: label([8, 160, 154, 42], '', 'name', { size: 19, ...CENTERED, wrap: true }),
    n2: label([8, 200, 154, 28], '', 'gold', { size: 19, ...CENTERED }),
    n9: nest([0, 0, ...CARD], 'pickSelection', pickSelection, STILL),
  },
  PRESS,
);

/**
 * Floor and body both use it and so stay the same size. At x 140 the width of 1000 puts the middle
 * at 640, the axis on which titled fixes its ribbon and title.
 */
export const PICKER = [1000, 634] as const;

/** A dialog with pets' cards; both packages have it. */
export const pickerParts = {
  pickSelection,
  pickCard,
  tanchaung1: screen({
    shade: shade(),
    floor: floor([140, 58, ...PICKER]),
    n1: body([140, 58, ...PICKER]),
    ...titled(58, '选择召唤兽'),
    n3: list([190, 104, 900, 480], {
      item: 'pickCard',
      layout: 'flowRow',
      columnGap: 12,
      lineGap: 8,
      selection: 'none',
    }),
    n5: button([420, 604, 200, 66], '取消', 'blue'),
    n4: button([660, 604, 200, 66], '确定'),
    n0: roundButton(1102, 34, 'close'),
  }),
};

/** The pedestal, portrait and choosing button of one of two pets, 320 wide from x on. */
export function pairSlot<const N extends 1 | 2>(slotNumber: N, x: number) {
  // These keys are also the source of the return type, so a node added here appears in the result
  // without further work.
  const parts = {
    june: slot([x, 0, 320, 320], STILL),
    chongwu: fitted([x + 30, 16, 260, 260]),
    btn_add: roundButton(x + 256, 220, 'plus'),
  };
  // The number is added to each key: pairSlot(2, 714) gives june2, chongwu2 and btn_add2, the last
  // at x 970.
  return Object.fromEntries(Object.entries(parts).map(([name, node]) => [name + slotNumber, node])) as {
    [K in keyof typeof parts as `${K}${N}`]: (typeof parts)[K];
  };
}
