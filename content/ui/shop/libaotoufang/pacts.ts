/*
 * Builds two pages of level rewards from a single layout, with a portrait at the left, two tabs
 * above a scrolling list, and a claim or purchase button below it. The pages differ in where the
 * portrait stands and in two texts. Rows, covers and tabs are separate components that the layout
 * finds by name. The matching icons and halos are exported by file name.
 */
import { mark, tab } from '#content/art/controls';
import { RAMPS, type Ramp } from '#content/art/palette';
import { card, plaque } from '#content/art/perks';
import { rays, sparks } from '#content/art/posters';
import { draw } from '#content/art/svg';
import { button, label, picture, richLabel } from '#content/ui/kit';
import { bleed } from '#content/ui/kit/shared';
import { component, graph, holder, image, list, nest } from '@/engine/ui/author';
import type { Rect } from '@/engine/ui/schema';
import { CENTRED, INERT } from '../shop/parts';
import { art, CHOICE, rewards, SHRINK, WHEN_SELECTED, WHEN_UP } from '../shop/perkParts';

const TAB: Rect = [0, 0, 200, 60];
/**
 * Each state has its own plate and its own label. `title` and `title1` both start empty, so a
 * caption has to be set on both or it disappears when the tab changes state.
 */
const pactTab = component(
  [200, 60],
  {
    off: image(bleed(TAB), picture(tab('top', false)), {}, WHEN_UP),
    on: image(bleed(TAB), picture(tab('top', true)), {}, WHEN_SELECTED),
    title: label([10, 8, 180, 48], '', 'name', { ...CENTRED, color: '#c8d4f6' }, WHEN_UP),
    title1: label([10, 8, 180, 48], '', 'name', { ...CENTRED, color: '#fffbe6' }, WHEN_SELECTED),
  },
  CHOICE,
);
/**
 * Two tabs of 200 with 8 between them make the 408 width, and `panelOf` reserves the same width
 * for `n3`.
 */
const pactTabs = component([408, 60], {
  track1: nest(TAB, 'pactTab', pactTab),
  track2: nest([208, 0, 200, 60], 'pactTab', pactTab),
});

/**
 * Laid over a whole `pactRow` to mark it as locked, so both have to keep the same 660 by 104.
 */
const pactCover = component([660, 104], {
  veil: graph([4, 4, 652, 96], { shape: 'rect', color: 'rgba(4,6,16,0.5)', radius: 8 }),
  lock: image([584, 28, 48, 48], picture(mark('padlock', 48, RAMPS.steel, RAMPS.gold))),
});

const pactRow = component([660, 104], {
  bg: image([0, 0, 660, 104], picture(plaque(660, 104, 170, RAMPS.violet))),
  g2: art([16, 20, 64, 64]),
  n4: label([82, 22, 90, 60], '', 'headline', { ...CENTRED, size: 42 }),
  n1: rewards(224, 10, 4),
  n5: nest([0, 0, 660, 104], 'pactCover', pactCover, INERT),
});

/**
 * Fades the list in over 260 ms without moving it. It is bound to the child name `n8`, and
 * `panelOf` uses it for both `t0` and `t1`.
 */
const slideIn = { steps: [{ target: 'n8', at: 0, ms: 260, prop: 'alpha', from: 0, to: 1 }] } as const;

/** `stand` moves the portrait, which code places at a fixed point of its holder, beside the list. */
const panelOf = (stand: readonly [number, number], caption: string, promise: string) =>
  component(
    [1280, 720],
    {
      bgm4: art([130, 80, 520, 620], INERT),
      bgm7: art([200, 92, 10, 10]),
      com_role: holder([...stand, 10, 10]),
      plate: image([214, 566, 356, 130], picture(card(356, 130, RAMPS.violet))),
      n7: art([232, 591, 80, 80]),
      n4: label([300, 580, 240, 36], caption, 'gold', CENTRED),
      n5: richLabel([300, 618, 240, 62], '', 'headline', { ...CENTRED, size: 44 }),
      n3: nest([590, 106, 408, 60], 'pactTabs', pactTabs),
      n8: list([590, 178, 660, 432], { item: 'pactRow', scroll: 'vertical', lineGap: 6 }),
      promise: label([596, 622, 380, 76], promise, 'gold', { ...SHRINK, wrap: true }),
      n6: button([990, 624, 260, 72], '', 'gold', { visible: false }),
      n9: button([990, 624, 260, 72], '一键领取', 'green', { visible: false }),
    },
    { transitions: { t0: slideIn, t1: slideIn } },
  );

/**
 * Negative x values place the portrait's holder left of the page's edge. In both pages `n6` and
 * `n9` share one rectangle and start hidden, so just one of them should be shown at a time.
 */
export const pactComponents = {
  pactTab,
  pactTabs,
  pactCover,
  pactRow,
  lanmu4: panelOf([-206, 150], '当前等级', '一次解锁，每升5级领取一份厚礼'),
  lanmu5: panelOf([-166, 250], '', '一次解锁，走得越深回报越多'),
};

/**
 * Same 520 by 620 as `bgm4`. The rays start at 260, half the width, and at 270, somewhat above the
 * middle.
 */
const halo = (tones: Ramp) => draw(520, 620, (d) => d.add(rays(d, 260, 270, 260, tones), sparks(d, 18)));
/**
 * Drawn once and exported under two file names, as is the mark below, so an edit here changes both
 * files.
 */
const abyss = mark('evil-eyes', 80, RAMPS.violet, RAMPS.rose);
const nightmare = mark('spiked-dragon-head', 80, RAMPS.ruby, RAMPS.gold);

/**
 * The marks are drawn at the size of their slots: 80 for `n7` on the page and 64 for `g2` in the
 * row.
 */
export const pactSkins = {
  'libaotoufang/bg4.png': halo(RAMPS.gold),
  'libaotoufang/bg6.png': halo(RAMPS.violet),
  'libaotoufang/qh1.png': abyss,
  'libaotoufang/cs1.png': abyss,
  'libaotoufang/qh2.png': nightmare,
  'libaotoufang/cs2.png': nightmare,
  'changzhuhuodong/g2.png': mark('laurel-crown', 64, RAMPS.gold, RAMPS.ruby),
};
