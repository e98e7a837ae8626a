/*
 * Builds the hub's screen from small pieces. The pieces are gathered in `parts` and `bars`, joined
 * with those of the town in `all`, and then placed by `put`, which looks each one up by its key.
 * Nested pieces and list rows are named by string, so renaming a key means changing each string
 * that uses it. Many texts and pictures start blank, and several tips and buttons start hidden.
 */
import { type FeatureName, feature } from '#content/art/features';
import * as trim from '#content/art/town/trim';
import { bar, label, picture } from '#content/ui/kit';
import { component, graph, holder, image, list, loader, nest } from '@/engine/ui/author';
import type { ComponentDef, NodeDef, NodeOptions, Rect } from '@/engine/ui/schema';
import { art, townComponents } from './town';

/** The hub's screen: the bars, buttons and tips that lie over the town. */

const BUTTON = { extension: 'button' } as const;
/**
 * Shared by the small captions. `baseItem` spreads it and then sets a size of 20, so the order of
 * the spread matters there.
 */
const CAPTION = { size: 18, align: 'center', autoSize: 'shrink', color: '#ffecc4' } as const;
const caption = (rect: Rect, text = '') => label(rect, text, 'name', CAPTION);
/**
 * A rectangle without a colour of its own, laid over other nodes to take their touches as one
 * area.
 */
const touchArea = (rect: Rect) => graph(rect, { shape: 'rect' });

/** A button whose code gives it a face `n0`, and a face `n1` for while it is pressed. */
const faced = <const C extends Readonly<Record<string, NodeDef>>>(
  size: readonly [number, number],
  [x, y, w, h]: Rect,
  parts: C,
) =>
  component(
    size,
    {
      n0: art([x, y, w, h], { pages: { button: ['up'] } }),
      n1: art([x + 2, y + 2, w - 4, h - 4], { pages: { button: ['down'] } }),
      ...parts,
    },
    { extension: 'button', controllers: { button: ['up', 'down'] } },
  );

/**
 * The caption starts at 64 while the picture reaches down to 72, so the title must come after the
 * face to be painted over it.
 */
const door = (look: FeatureName, title: string) =>
  component(
    [100, 90],
    { face: image([12, -4, 76, 76], picture(feature(look, 64))), title: caption([0, 64, 100, 24], title) },
    BUTTON,
  );

/**
 * The box is larger than the face, which leaves a margin that still belongs to the button. The
 * pressed face is set in by 2 on each side: here the normal one is 48 by 48 at (4, 6), and the
 * pressed one 44 by 44 at (6, 8).
 */
const plus = faced([56, 60], [4, 6, 48, 48], {});
/**
 * The value is a fraction, since the maximum is 1: a quest that is half done is 0.5, not 50.
 */
const progress = component(
  [200, 22],
  {
    bar: image([3, 4, 194, 14], 'ui://common/bar_exp'),
    n3: label([0, -2, 200, 26], '', 'number', { size: 18, align: 'center' }),
  },
  { extension: 'progress', progress: { value: 0, max: 1, title: 'none' } },
);

/**
 * `progress` has no background of its own, so `track` lies under it in the same rectangle and has
 * to come first. `n77` is a holder without size, which marks a point at the top left corner for
 * content added later.
 */
const questButton = faced([384, 96], [0, 0, 384, 96], {
  seal: image([6, 12, 72, 72], picture(feature('story', 60))),
  n2: label([82, 6, 212, 30], '', 'gold', { size: 20, autoSize: 'shrink' }),
  n3: label([82, 35, 290, 26], '', 'body', { size: 18, autoSize: 'shrink' }),
  track: image([82, 65, 200, 22], 'ui://common/bar_track'),
  n10: nest([82, 65, 200, 22], 'questProgress', progress),
  stone: image([288, 60, 30, 30], picture(trim.sign('floating-crystal', 'aqua', 30))),
  n4: label([318, 61, 58, 28], '', 'number', { align: 'left', autoSize: 'shrink' }),
  n77: holder([0, 0, 0, 0]),
});

/**
 * Distance from one currency to the next in the top bar. Within each stretch the icon takes 2 to
 * 50, the amount 46 to 140 and the plus button 134 to 190. For index 1 these start at 192, 236 and
 * 324.
 */
const WELL = 190;
const amount = (index: number) =>
  label([index * WELL + 46, 14, 94, 32], '', 'number', { align: 'center', autoSize: 'shrink' });
const addTo = (index: number) => nest([index * WELL + 134, 0, 56, 60], 'hubPlus', plus);
/**
 * The pivot is in the middle, so that scaling or turning the icon leaves it in its place.
 */
const coin = (index: number) => art([index * WELL + 2, 6, 48, 48], { pivot: [0.5, 0.5] });

/**
 * Some timings here depend on each other. The flask in `hubPotion` swings four times for 110 ms,
 * which ends at 440, just when the second step sets it upright and holds it for 1200. In `yindao`
 * the hand goes and returns in 2 × 400 ms, the length of one ring. In `dingbu` the touch area
 * `n16` ends at the plus button's left edge, so the two don't compete.
 */
const parts = {
  hubPlus: plus,
  questProgress: progress,
  questButton,
  questStrip: component([384, 96], { n76: nest([0, 0, 384, 96], 'questButton', questButton) }),
  baseItem: component(
    [100, 100],
    { icon: art([14, 4, 78, 78]), title: label([3, 74, 100, 26], '', 'name', { ...CAPTION, size: 20 }) },
    BUTTON,
  ),
  leftItem: component([88, 76], { icon: art([12, -3, 64, 64]), title: caption([0, 51, 88, 24]) }, BUTTON),
  leftToggle: component(
    [88, 48],
    { arrow: image([26, 6, 36, 36], picture(trim.chevron), {}, { pivot: [0.5, 0.5] }) },
    BUTTON,
  ),
  hubRound: faced([64, 64], [-2, -2, 68, 68], {}),
  hubChat: component([64, 64], { face: image([-2, -2, 68, 68], picture(feature('chat', 56))) }, BUTTON),
  hubChest: faced([88, 90], [4, -8, 80, 80], { title: caption([-4, 64, 96, 24], '挂机') }),
  hubPotion: component(
    [88, 90],
    {
      face: image([4, -8, 80, 80], picture(trim.shining('round-bottom-flask', 'jade', 80)), {}, { pivot: [0.5, 0.5] }),
      n8: holder([44, 32, 0, 0]),
      title: caption([-4, 64, 96, 24], '药水'),
      n7: image([-16, 38, 120, 26], picture(trim.plate(120, 26, 10))),
      n10: image([-13, 40, 22, 22], picture(trim.sign('hourglass', 'gold', 22))),
      n5: label([8, 39, 90, 24], '', 'number', { size: 18, align: 'center', autoSize: 'shrink' }),
    },
    {
      extension: 'button',
      transitions: {
        t0: {
          steps: [
            { target: 'face', prop: 'rotation', at: 0, ms: 110, from: -9, to: 9, repeat: 3, yoyo: true },
            { target: 'face', prop: 'rotation', at: 440, ms: 1200, from: 0, to: 0 },
          ],
        },
      },
    },
  ),
  doorBox: door('gift', '活动宝箱'),
  doorAutumn: door('activity', '金秋庆典'),
  doorFestival: door('festival', '节日活动'),
  doorPerks: door('gift', '好礼'),
  doorHost: door('welfare', '平台礼包'),
  dingbu: component([3 * WELL, 60], {
    ggdsg: art([0, 0, 3 * WELL, 60]),
    n1: coin(0),
    txt_gold: amount(0),
    btn_shop: addTo(0),
    n8: coin(1),
    txt_ingot: amount(1),
    btn_pay: addTo(1),
    n13: coin(2),
    txt_tili: amount(2),
    n16: touchArea([2 * WELL, 0, 134, 60]),
    btn_add: addTo(2),
  }),
  staminaTip: component([460, 96], {
    tilik: art([0, 0, 460, 96]),
    next: label([20, 12, 170, 34], '恢复下一点', 'hint', { size: 20, autoSize: 'shrink' }),
    n6: label([190, 12, 254, 34], '', 'body', { align: 'right', autoSize: 'shrink' }),
    all: label([20, 50, 170, 34], '恢复全部', 'hint', { size: 20, autoSize: 'shrink' }),
    n4: label([190, 50, 254, 34], '', 'body', { align: 'right', autoSize: 'shrink' }),
  }),
  experienceTip: component([230, 44], {
    n0: art([0, 0, 230, 44]),
    n2: label([10, 6, 210, 32], '', 'body', { size: 20, align: 'center', autoSize: 'shrink' }),
  }),
  playerBlock: component([340, 96], {
    ground: image([60, 12, 280, 72], picture(trim.namePanel)),
    face: loader([14, 14, 68, 68]),
    img_tx: art([0, 0, 96, 96]),
    seal: image([68, 52, 40, 40], picture(trim.levelSeal)),
    txt_level: label([70, 58, 36, 28], '', 'number', { size: 18, strokeWidth: 3, align: 'center', autoSize: 'shrink' }),
    txt_name: label([104, 18, 220, 34], '', 'title', { size: 24, autoSize: 'shrink' }),
    progress_exp: bar([110, 56, 190, 22], 'exp'),
    n6: touchArea([0, 0, 314, 96]),
  }),
  hubRole: component([250, 590], { n0: holder([49, -14, 0, 0]) }),
  roleTip: component(
    [340, 136],
    {
      ground: image([0, 0, 340, 136], picture(trim.bubble)),
      txt_name: label([30, 12, 260, 30], '', 'paperTitle', { size: 21, autoSize: 'shrink' }),
      txt_sec: label([30, 44, 294, 80], '', 'paper', { size: 20, valign: 'top', wrap: true, autoSize: 'shrink' }),
      voice: image([298, 14, 26, 26], picture(trim.sign('speaker', 'amber', 26))),
    },
    {
      transitions: {
        t0: { steps: [{ target: 'voice', prop: 'alpha', at: 0, ms: 450, from: 1, to: 0.3, repeat: 1, yoyo: true }] },
      },
    },
  ),
  /** A hand that taps at `tip`. */
  yindao: component(
    [200, 160],
    {
      ring: image([74, 30, 72, 72], picture(trim.touchRing), {}, { pivot: [0.5, 0.5] }),
      hand: image([100, 60, 72, 72], picture(trim.hand)),
    },
    {
      transitions: {
        t0: {
          steps: [
            { target: 'hand', prop: 'xy', at: 0, ms: 400, from: [114, 74], to: [100, 60], repeat: 1, yoyo: true },
            { target: 'ring', prop: 'scale', at: 0, ms: 800, from: [0.4, 0.4], to: [1.2, 1.2] },
            { target: 'ring', prop: 'alpha', at: 0, ms: 800, from: 1, to: 0.1 },
          ],
        },
      },
    },
  ),
};

/**
 * The lists don't scroll, so their size limits what can be seen. At 100 wide, seven buttons fill
 * the 700 of the bottom bar. At 76 high, seven items fill the 532 of the left list, and the toggle
 * starts right below. One more button needs a new size for the list and the art behind it.
 */
const bars = {
  baseSystem: component([760, 112], {
    // It reaches the edge of the screen also where the buttons make way for a notch.
    img_8: art([0, 14, 820, 104]),
    list: list([52, 10, 700, 100], {
      item: 'baseItem',
      layout: 'row',
      scroll: 'none',
      selection: 'none',
      // Keep the list left-aligned: lessons point at these buttons by place, even if the last one is hidden.
    }),
  }),
  leftlist: component([88, 584], {
    img_3: art([0, 0, 88, 584]),
    list: list([0, 0, 88, 532], { item: 'leftItem', scroll: 'none', selection: 'none' }),
    n1: nest([0, 532, 88, 48], 'leftToggle', parts.leftToggle),
  }),
};

/**
 * With equal keys the later spread wins, so a piece named like one of the town's would replace it
 * without an error.
 */
const all = { ...townComponents, ...parts, ...bars };
/**
 * Places a piece at its own size, so the rectangle follows when the definition changes:
 * `put('hubRound', 1198, 162)` gives `[1198, 162, 64, 64]`. Only the top left corner is fixed, so
 * a piece that grows may run over its neighbour to the right or below.
 */
const put = <K extends keyof typeof all>(key: K, x: number, y: number, options: NodeOptions = {}) =>
  nest([x, y, ...(all[key] as ComponentDef).size], key, all[key], options);

/**
 * The edges that a piece keeps to when the screen isn't 1280 by 720. `LATER` also hides it at
 * first, so code must show it.
 */
const RIGHT = { relate: ['right'] } as const;
const CORNER = { relate: ['right', 'bottom'] } as const;
const LATER = { relate: ['bottom'], visible: false } as const;
/**
 * One step for each target, all starting at once and lasting 350 ms. The names are those of the
 * children in `Component2`, not the keys of the pieces.
 */
const fadeIn = (...targets: string[]) =>
  targets.map((target) => ({ target, prop: 'alpha', at: 0, ms: 350, from: 0, to: 1 }) as const);

/**
 * Order is depth here: the town comes first, and the tips for stamina and experience last, so that
 * they cover what they overlap, such as the quest strip. `n1` covers the whole screen above the
 * town and takes no touches, or the town couldn't be tapped. `t2` plays by itself, while `t3` is
 * the same fade for code to start again, so a new bar belongs in both lists.
 */
const Component2 = component(
  [1280, 720],
  {
    com_yun: put('com_yun', 0, 0, { relate: ['width', 'height'], touchable: false }),
    bglist: put('com_bglist', 0, 0, { relate: ['width', 'bottom'] }),
    n1: art([0, 0, 1280, 720], { relate: ['width', 'height'], touchable: false }),
    role2: put('hubRole', 116, 130, { relate: ['bottom'] }),
    role_tip: put('roleTip', 316, 176, { ...LATER, touchable: false }),
    baseSystem: put('baseSystem', 520, 608, CORNER),
    leftlist: put('leftlist', 8, 108),
    n58: put('playerBlock', 6, 4),
    huobi: put('dingbu', 704, 2, RIGHT),
    n75: put('questStrip', 886, 64, RIGHT),
    btn_mail: put('hubRound', 1198, 162, RIGHT),
    btn_set: put('hubRound', 1198, 226, RIGHT),
    btn_chat: put('hubChat', 1198, 290, RIGHT),
    n76: put('hubChest', 440, 628, { ...CORNER, visible: false }),
    n78: put('hubPotion', 346, 628, { ...CORNER, visible: false }),
    btn_perks: put('doorPerks', 356, 6),
    n80: put('doorBox', 100, 596, LATER),
    n81: put('doorAutumn', 200, 596, LATER),
    n86: put('doorFestival', 100, 500, LATER),
    n85: put('doorHost', 200, 500, LATER),
    n73: put('staminaTip', 810, 64, { ...RIGHT, visible: false }),
    n74: put('experienceTip', 100, 94, { visible: false }),
  },
  {
    transitions: {
      t2: { autoPlay: true, steps: fadeIn('huobi', 'n75', 'n58', 'leftlist', 'baseSystem') },
      t3: { steps: fadeIn('huobi', 'n75', 'n58', 'leftlist', 'baseSystem') },
    },
  },
);

/**
 * The pieces are exported along with the screen, since nested nodes and list rows refer to them by
 * key within the package.
 */
export const hubComponents = { ...all, Component2 };
