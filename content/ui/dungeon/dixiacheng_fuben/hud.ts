/*
 * Lays out the 1280 by 720 frame of the dungeon screen as data: small components come first, then
 * `hud` nests them at fixed places and `hudComponents` hands them out by name. A nest takes both a
 * name and a component, and that name is also the key under which the component is exported, here
 * or in `skillBarComponents` and `mapComponents`, so a rename has to reach both places. The task
 * and tool lists name their rows in the same way. Many nodes start empty or hidden, and the
 * transitions at the end refer to nodes by name.
 */
import { barFill, itemFrame, mark } from '#content/art/controls';
import { disc, fadingPlate, medallion, ring, titleBand } from '#content/art/dungeonHud';
import { RAMPS } from '#content/art/palette';
import type { Art } from '#content/art/svg';
import { BEHIND, button, label, picture, richLabel, roundButton } from '#content/ui/kit';
import { barTrack } from '#content/ui/kit/pictures';
import { component, graph, group, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeOptions, Rect } from '@/engine/ui/schema';
import { mapComponents } from './maps';
import { skillBarComponents } from './skillBar';

/**
 * These option sets are spread into a node's own options, so several can be joined. A spread is
 * shallow: the three sets with `relate` replace one another, and joining RIGHT with CENTER would
 * keep just the later list.
 */
const HIDDEN = { visible: false } as const;
const INERT = { touchable: false } as const;
const RIGHT = { relate: ['right'] } as const;
const CENTER = { relate: ['center'] } as const;
const WHOLE = { relate: ['width', 'height'] } as const;
const STAGE: Rect = [0, 0, 1280, 720];
const CENTERED = { size: 18, align: 'center' } as const;
const NO_TITLE = { extension: 'progress', progress: { title: 'none', value: 0 } } as const;

/**
 * The art reaches 8 pixels past the control on each side, so a size of 68 gives an image of 84 at
 * -8.
 */
const face = (art: Art, size: number) => image([-8, -8, size + 16, size + 16], picture(art));
/**
 * Stands across the lower edge: for a size of 80 it runs from y 60 to 86, 6 pixels below the
 * control.
 */
const caption = (text: string, size: number) => label([-10, size - 20, size + 20, 26], text, 'number', CENTERED);
/**
 * The mark is drawn for the width alone, so the rect should be square, as it is for the callers
 * here.
 */
const sign = (rect: Rect, shape: string, tone: keyof typeof RAMPS, options: NodeOptions = {}) =>
  image(rect, picture(mark(shape, rect[2], RAMPS[tone])), {}, options);
const roundControl = (art: Art, text: string) =>
  component([68, 68], { face: face(art, 68), title: caption(text, 72) }, { extension: 'button' });
/**
 * Returns plain child nodes, so `channelBar` can spread them and add its caption. `barTrack` is
 * already a picture here, while the result of `barFill` still has to pass through `picture`. The
 * fill lies 2 pixels inside the track: a width of 140 gives a bar of 136 by 20. With `filled` the
 * bar is cut by `fillAmount`, which starts at 0 and so shows nothing.
 */
const trough = (w: number, look: Parameters<typeof barFill>[0], filled = false) => ({
  track: image([0, 0, w, 24], barTrack),
  bar: image([2, 2, w - 4, 20], picture(barFill(look, 20)), filled ? { fill: 'horizontal', fillAmount: 0 } : {}),
  n2: label([0, -1, w, 26], '', 'number', CENTERED),
});

const expBar = component(
  [1280, 6],
  {
    track: graph([0, 0, 1280, 6], { shape: 'rect', color: 'rgba(4,6,16,0.7)' }, { relate: ['width'] }),
    bar: graph([0, 1, 1280, 5], { shape: 'rect', color: '#f4cf7c' }),
  },
  NO_TITLE,
);
const staminaBar = component([140, 24], trough(140, 'stamina'), NO_TITLE);
/**
 * Unlike its neighbours this has no progress extension, so its value is shown by setting
 * `fillAmount` on `bar` and the text on `n2` directly.
 */
const energyBar = component([190, 24], trough(190, 'mp', true));
const waitBar = component([320, 24], trough(320, 'hp'), NO_TITLE);
/**
 * The caption sits at y -32, outside the 24 pixels of the component, so clipping this component
 * would cut it off.
 */
const channelBar = component(
  [320, 24],
  { ...trough(320, 'mp'), caption: label([0, -32, 320, 30], '正在传送', 'name', { align: 'center' }) },
  NO_TITLE,
);
const levelBadge = component([44, 44], { n0: loader([0, 0, 44, 44]) });

const mapBanner = component([560, 110], {
  n1: loader([0, 14, 560, 82], { fit: 'scaleFree' }),
  dtmz: loader([60, 16, 440, 78], { fit: 'scaleFree' }),
  img_cs: loader([56, 7, 96, 96]),
  name: label([156, 27, 330, 56], '', 'headline', { align: 'center', autoSize: 'shrink', wrap: false }),
});

const retreatRing = component(
  [92, 92],
  { bar: image([0, 0, 92, 92], picture(ring(92, 7, '#7ff29a')), { fill: 'radial360' }) },
  NO_TITLE,
);
/**
 * `lit` has the same place, diameter and thickness as the ring in `n2`, so the coloured arc runs
 * exactly over the dark one. The ring is 6 pixels larger than the button on each side and inert,
 * so it does not take a press meant for the button.
 */
const retreatButton = component(
  [80, 80],
  {
    lit: image([-6, -6, 92, 92], picture(ring(92, 7, '#0b2a1a')), {}, HIDDEN),
    face: face(medallion('run', 'frost', 'jade'), 80),
    n2: nest([-6, -6, 92, 92], 'retreatRing', retreatRing, INERT),
    title: caption('撤退', 80),
  },
  { extension: 'button' },
);

const portalIcon = component([28, 28], { lq_1: loader([0, 0, 28, 28]) });
/**
 * Stacks the icons in a column left of the button, 30 pixels apart: 0, 1 and 2 land at y -4, 26
 * and 56, so the column stands 4 pixels out above and below the button's 80.
 */
const portalIconAt = (i: number) => nest([-40, 30 * i - 4, 28, 28], 'portalIcon', portalIcon, { ...HIDDEN, ...INERT });
/**
 * Built on the progress extension, not the button one, so that one value drives both `bar` and
 * `title`, on a scale of 5. Both start hidden, which leaves the plain face and its caption.
 */
const portalButton = component(
  [80, 80],
  {
    face: face(medallion('magic-portal', 'aqua', 'violet'), 80),
    bar: image([2, 2, 76, 76], picture(disc(76, '#04060f', 0.7)), { fill: 'radial360' }, HIDDEN),
    title: label([0, 20, 80, 40], '', 'number', { size: 30, align: 'center' }, HIDDEN),
    caption: caption('传送', 80),
    n4: portalIconAt(0),
    n5: portalIconAt(1),
    n6: portalIconAt(2),
  },
  { extension: 'progress', progress: { title: 'value', value: 0, max: 5 }, opaque: true },
);

const townButton = roundControl(medallion('castle', 'silver', 'sapphire', 68), '回城');
const infoButton = roundControl(medallion('evil-book', 'violet', 'ink', 68), '效果');
const exitButton = roundControl(medallion('exit-door', 'gold', 'jade', 68), '离开');
const coinButton = component(
  [190, 40],
  { coin: sign([0, 4, 32, 32], 'daemon-skull', 'rose'), title: label([40, 4, 150, 32], '', 'gold') },
  { extension: 'button' },
);
const passedBadge = component([420, 84], {
  band: image([0, 0, 420, 84], picture(titleBand(420, 84))),
  title: label([40, 6, 340, 42], '本层已通关', 'title', { align: 'center' }),
  time: label([40, 48, 340, 28], '', 'body', { size: 20, align: 'center' }),
});

/**
 * The `+` in `n6` and the loader `y1` share the middle of the slot and neither starts hidden, so a
 * slot that gets a picture needs its `+` put away.
 */
const toolSlot = component(
  [74, 74],
  {
    n0: image([0, 0, 74, 74], picture(itemFrame(0))),
    y1: loader([6, 6, 62, 62]),
    n5: label([4, 46, 64, 26], '', 'number'),
    n6: label([0, 8, 74, 56], '+', 'hint', { size: 40, align: 'center' }),
  },
  { extension: 'button' },
);

const taskHeading = component([285, 42], {
  plate: image([0, 0, 285, 42], picture(fadingPlate(285, 42, 0.9))),
  scroll: sign([10, 5, 32, 32], 'scroll-unfurled', 'paper'),
  title: label([50, 4, 160, 34], '任务', 'gold'),
});
/**
 * Starts at 186, where the title `n2` ends (12 + 174). `n3` and `n5` both use this place, so they
 * would overprint one another if both held text.
 */
const PROGRESS: Rect = [186, 5, 94, 26];
/**
 * `n2` and `n4` grow with their text, so a row is not bound to 64 pixels. The two grounds are tied
 * to the row's height and stretch along with it. `n4` starts at 32, just below a title of one
 * line.
 */
const taskRow = component([285, 64], {
  // The main quest's title is red, and needs a darker ground than the skin gives.
  ground: image([0, 0, 285, 64], picture(fadingPlate(285, 64, 0.85)), {}, { relate: ['height'] }),
  yytc: loader([0, 0, 285, 64], { fit: 'scaleFree' }, { relate: ['height'] }),
  n2: richLabel([12, 5, 174, 26], '', 'gold', { size: 18, autoSize: 'height', stroke: '#000000', strokeWidth: 2 }),
  n3: richLabel(PROGRESS, '', 'name', { size: 18, strokeWidth: 3, align: 'right', autoSize: 'shrink' }),
  n5: richLabel(PROGRESS, '', 'name', { size: 18, strokeWidth: 3, align: 'right', autoSize: 'shrink' }),
  n4: richLabel([12, 32, 262, 24], '', 'body', { size: 18, autoSize: 'height' }),
  n7: sign([200, 7, 22, 22], 'cancel', 'ruby'),
});

/**
 * Is 1200 wide and nested at x 40, which centres it on the stage. Inner places count from its own
 * edge: the bar's 440 is (1200 - 320) / 2.
 */
const captureWait = component(
  [1200, 720],
  {
    veil: graph(BEHIND, { shape: 'rect', color: 'rgba(4,6,16,0.45)' }),
    caption: label([400, 440, 400, 44], '捕获中...', 'title', { align: 'center' }),
    n0: nest([440, 492, 320, 24], 'waitBar', waitBar),
  },
  { transitions: { t0: { steps: [{ target: '', at: 0, ms: 250, prop: 'alpha', from: 0, to: 1 }] } } },
);

/**
 * Three sets of nodes for the same corner, gathered in groups so that one can be swapped for
 * another by the visibility of its group. `n50` starts shown, `n87` and `n97` start hidden.
 */
const STAMINA = { group: 'n50' } as const;
const TOWER = { group: 'n87' } as const;
const ENDLESS = { group: 'n97' } as const;
/**
 * Tied to the map banner `n78`, which starts at alpha 0. Transition `t2` uses it twice: in from 0
 * to 400 ms, out from 2600 to 3000 ms, so the banner stands in full for 2200 ms and ends unseen
 * again.
 */
const fade = (at: number, from: number, to: number) =>
  ({ target: 'n78', at, ms: 400, prop: 'alpha', from, to }) as const;
/**
 * `backOut` overshoots, so the target dips a little below its normal size before it settles. The
 * scaling runs around the target's pivot, which is why `level` and `n105` set one.
 */
const pop = (target: string) =>
  ({ steps: [{ target, at: 0, ms: 400, prop: 'scale', from: 1.5, to: 1, ease: 'backOut' }] }) as const;

/**
 * `n101` and `n102` are hidden on top of belonging to the hidden group `n97`, so showing the group
 * does not bring them up. The place of `test_joy`, 340 by 300, has the measure of `joystick` in
 * the skill bar components. The task list holds three rows of the basic height (3 * 64 + 2 * 2 =
 * 196 of 212), and the tool list five slots (5 * 74 + 4 * 6 = 394 of 400).
 */
const hud = component(
  [1280, 720],
  {
    n72: loader(STAGE, { fit: 'scaleFree' }, { ...WHOLE, ...INERT }),
    test_joy: nest([0, 410, 340, 300], 'ui://common/empty', undefined, { relate: ['bottom'] }),
    com_skill: nest(STAGE, 'com_skill', skillBarComponents.com_skill, WHOLE),
    n2: nest([0, 714, 1280, 6], 'expBar', expBar, { relate: ['width', 'bottom'], ...INERT }),

    // It begins beyond the edge, which it still reaches when a notch moves it inwards.
    plate: image([-80, 10, 430, 46], picture(fadingPlate(430, 46, 0.8)), {}, INERT),
    com_level: nest([6, 11, 44, 44], 'levelBadge', levelBadge, HIDDEN),
    level: label([12, 16, 110, 34], '', 'gold', {}, { pivot: [0.3, 0.5] }),
    n50: group(),
    staminaSign: sign([124, 17, 32, 32], 'power-lightning', 'amber', STAMINA),
    pro_tili: nest([160, 21, 140, 24], 'staminaBar', staminaBar, { ...STAMINA, ...INERT }),
    n87: group(undefined, HIDDEN),
    moon: sign([116, 17, 32, 32], 'moon', 'violet', TOWER),
    pro_tili1: nest([152, 21, 190, 24], 'energyBar', energyBar, TOWER),
    n97: group([0, 10, 350, 132], HIDDEN),
    n103: loader([0, 60, 240, 44], { fit: 'scaleFree' }, ENDLESS),
    nightmare: sign([116, 17, 32, 32], 'evil-moon', 'ruby', ENDLESS),
    n99: nest([152, 21, 190, 24], 'energyBar', energyBar, ENDLESS),
    n106: nest([12, 62, 190, 40], 'coinButton', coinButton, ENDLESS),
    n101: loader([206, 60, 44, 44], {}, { ...ENDLESS, ...HIDDEN }),
    n102: nest([268, 64, 68, 68], 'exitButton', exitButton, { ...ENDLESS, ...HIDDEN }),

    n89: nest([0, 150, 285, 42], 'taskHeading', taskHeading, INERT),
    n14: list([0, 194, 285, 212], { item: 'taskRow', lineGap: 2, selection: 'none' }),
    n90: roundButton(0, 140, 'next'),
    n91: roundButton(225, 134, 'previous', { scale: 0.8, pivot: [0.5, 0.6] }),

    map: nest([1050, 4, 222, 202], 'minimap', mapComponents.minimap, RIGHT),
    btn_huicheng: nest([968, 10, 68, 68], 'townButton', townButton, RIGHT),
    n76: nest([968, 98, 68, 68], 'infoButton', infoButton, { ...RIGHT, ...HIDDEN }),
    n82: nest([1184, 210, 80, 80], 'portalButton', portalButton, { ...RIGHT, ...HIDDEN }),
    btn_cetui: nest([1184, 298, 80, 80], 'retreatButton', retreatButton, RIGHT),
    n83: nest([480, 470, 320, 24], 'channelBar', channelBar, { ...CENTER, ...HIDDEN, ...INERT }),
    n93: list(
      [380, 512, 400, 76],
      { item: 'toolSlot', layout: 'row', columnGap: 6, scroll: 'none', selection: 'none', align: 'center' },
      { relate: ['center', 'bottom'], ...HIDDEN },
    ),
    n78: nest([360, 64, 560, 110], 'mapBanner', mapBanner, { ...CENTER, ...INERT, alpha: 0 }),
    n105: nest([430, 64, 420, 84], 'passedBadge', passedBadge, { ...CENTER, ...HIDDEN, ...INERT, pivot: [0.5, 0.5] }),
    n92: nest([40, 0, 1200, 720], 'captureWait', captureWait, { ...CENTER, ...HIDDEN }),

    zuobiao: label([760, 180, 220, 56], '', 'number', { size: 18 }, HIDDEN),
    n62: button([1000, 196, 130, 48], '聊天', 'blue', HIDDEN),
    pingbi_list: list(
      [300, 180, 150, 260],
      {
        item: 'ui://common/btn_dark_48',
        lineGap: 4,
        items: ['全部', '地图', '技能', '怪物', '移动'].map((title) => ({ title })),
      },
      HIDDEN,
    ),
    skillLog: label(
      [70, 360, 760, 350],
      '',
      'body',
      { size: 18, color: '#00ff00', valign: 'bottom' },
      { relate: ['bottom'], ...HIDDEN },
    ),
  },
  {
    transitions: {
      t0: pop('level'),
      t2: { steps: [fade(0, 0.2, 1), fade(2600, 1, 0)] },
      t3: pop('n105'),
    },
  },
);

/** The frame of the dungeon HUD and the controls that belong to it. */
// biome-ignore format: one block
export const hudComponents = {
  expBar, staminaBar, energyBar, waitBar, channelBar, levelBadge, mapBanner, retreatRing, retreatButton, portalIcon,
  portalButton, townButton, infoButton, exitButton, coinButton, passedBadge, toolSlot, taskHeading, taskRow, captureWait,
  dixiacheng_fuben: hud,
};
