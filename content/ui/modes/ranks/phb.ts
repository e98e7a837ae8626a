/*
 * Builds the 'phb' package, a ranking board with a podium of three and a window of prizes, and
 * paints the pictures for it. The lists name 'tab', 'row' and 'prize' as their items, so those
 * must stay keys of the package. `board` is a part of its own that `mainui` nests over the
 * background. FIRST, OTHER and PRIZE size both the components and the painted pictures, while some
 * other sizes are written out in both places.
 */
import { topBar } from '#content/art/controls';
import { dialog, gilded, ribbonShape, scooped } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { RAMPS, type Ramp } from '#content/art/palette';
import { poster, rays } from '#content/art/posters';
import { scene } from '#content/art/scene';
import { characterHeads } from '#content/art/series';
import { outline } from '#content/art/shapes';
import { draw, path, rect } from '#content/art/svg';
import { button, cellList, floor, label, picture, roundButton, screen, shade } from '#content/ui/kit';
import { component, definePackage, image, list, loader, nest } from '@/engine/ui/author';
import { podiumArt, rankCard, rankRow, strip } from '../kit/ranks';

const FIRST = [340, 520] as const;
const OTHER = [230, 490] as const;
/**
 * A prize is exactly as large as the list in `phb_tc1` that shows it, so one prize fills the view.
 */
const PRIZE = [820, 440] as const;
const stretched = { fit: 'scaleFree' } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;

/**
 * The crown starts 22 above the card's top edge and is centred at 140 + 30 = 170, half of 340.
 * This card must therefore stay without `clip`, which would cut the crown off.
 */
const first = component(FIRST, { ...rankCard(FIRST), diyi3: loader([140, -22, 60, 60]) });
/** Large pets end at the edge of its niche. */
const other = component(OTHER, rankCard(OTHER), { clip: true });

/**
 * The podium cards stand 2 apart: the second place fills 14 to 244, the first 246 to 586, the
 * third 588 to 818. They share a bottom line, since 130 + 490 and 100 + 520 both give 620, and the
 * strip `bg1` starts just below at 623. A changed card size needs these positions worked out
 * again.
 */
const board = screen({
  top: image([0, 0, 1280, 84], picture(topBar()), {}, { relate: ['width'] }),
  title: label([36, 10, 220, 56], '排行榜', 'headline', { autoSize: 'shrink' }, { relate: ['left'] }),
  n60: list([270, 14, 640, 60], { item: 'tab', layout: 'row', columnGap: 6, scroll: 'none' }, { relate: ['center'] }),
  btn_close: roundButton(1196, 8, 'close', { relate: ['right'] }),
  rank2: nest([14, 130, ...OTHER], 'other', other),
  rank3: nest([588, 130, ...OTHER], 'other', other),
  rank1: nest([246, 100, ...FIRST], 'first', first),
  list: list([834, 100, 430, 511], { item: 'row', scroll: 'vertical', selection: 'none', lineGap: 3 }),
  bg1: loader([14, 623, 804, 74], stretched),
  touxiang: loader([32, 632, 56, 56]),
  name: label([102, 626, 266, 38], '', 'name', { size: 24, autoSize: 'shrink' }),
  time: label([102, 662, 266, 28], '', 'hint'),
  cengshu: label([376, 636, 200, 48], '', 'gold', { ...centred, size: 24 }),
  rank: label([586, 636, 210, 48], '', 'title', { align: 'right', autoSize: 'shrink' }),
  n62: label([832, 638, 228, 64], '赛季结束时第一名获得奖励', 'name', {
    size: 18,
    wrap: true,
    autoSize: 'shrink',
  }),
  n61: button([1064, 636, 200, 68], '排行奖励'),
});

/**
 * An empty frame that cuts off what is put into it at its own size of 1240 by 1000. `prize` nests
 * it at a scale of 0.424, so it appears about 526 by 424, and it takes no touches there.
 */
const portraitArea = component([1240, 1000], {}, { clip: true });
const prize = component(PRIZE, {
  im_jlk: loader([0, 0, ...PRIZE], stretched),
  style_lihui: nest([300, 8, 1240, 1000], 'portraitArea', portraitArea, { scale: 0.424, touchable: false }),
  place: label([36, 44, 340, 56], '第一名专属', 'headline', centred),
  img_mck: loader([26, 124, 360, 64], stretched),
  n11: label([44, 130, 324, 52], '', 'title', centred),
  reward: cellList([24, 250, 366, 90], 'itemNew_84', { layout: 'row', scroll: 'none', align: 'center' }),
});

/**
 * `off` has no page and stays drawn; `on` has the same size and covers it while the tab is
 * selected.
 */
const tabFace = component(
  [200, 60],
  {
    off: image([0, 0, 200, 60], picture(strip([200, 60], RAMPS.ink))),
    on: image([0, 0, 200, 60], picture(strip([200, 60], RAMPS.amber, 3)), {}, { pages: { button: ['selected'] } }),
    title: label([12, 4, 176, 52], '', 'title', { ...centred, size: 23 }),
  },
  { extension: 'button', button: { mode: 'radio' }, controllers: { button: ['up', 'selected'] } },
);

/** The rank boards and their prize tip. */
const ranks = definePackage('phb', {
  tab: tabFace,
  row: rankRow,
  first,
  other,
  board,
  portraitArea,
  prize,
  mainui: screen({
    bg: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
    n1: nest([0, 0, 1280, 720], 'board', board, { relate: ['width', 'height'] }),
  }),
  phb_tc1: screen({
    n10: shade(),
    floor: floor([190, 90, 900, 570]),
    img_tcbj: loader([190, 90, 900, 570], stretched),
    img_phtc: loader([440, 56, 400, 72], stretched),
    title: label([500, 62, 280, 48], '排行奖励', 'title', centred),
    list: list([230, 146, ...PRIZE], { item: 'prize', layout: 'row', selection: 'none', columnGap: 12 }),
    n47: label([390, 592, 500, 40], '', 'gold', centred),
    btn_close: roundButton(1046, 74, 'close'),
  }),
});
export default ranks;

/**
 * Merges into the engine's interface, so that the name 'phb' carries this package's type. It has
 * no effect at run time, and the key must equal the name given to `definePackage`.
 */
declare module '@/engine/ui/view' {
  interface UIPackages {
    phb: typeof ranks;
  }
}

/**
 * `skins` takes the entries 2 and 1 with `!`, which silences the compiler but checks nothing at
 * run time, so the result must hold at least three heads.
 */
const heads = characterHeads('{}', 96);
/**
 * The seed is the same for both cards, so they differ just in mood and in the colour of the rays.
 */
const prizeCard = (mood: 'dawn' | 'night', tones: Ramp) =>
  poster(PRIZE, { mood, seed: 26, water: 0.8 }, 'left', (d) => rays(d, 580, 200, 340, tones));

/**
 * The podium pictures follow the cards: `no1.png` has the size FIRST, the other two OTHER. Several
 * sizes repeat a box above and must change with it: `tiao1.png` with `bg1` (804 by 74),
 * `img_tcbj.png` with its loader (900 by 570) and `img_phtc.png` with its own (400 by 72).
 */
export const skins = {
  'bg.png': scene({ mood: 'night', seed: 61, moon: [0.56, 0.16, 0.04], castle: [0.32, 0.6, 0.4], vignette: 0.8 }),
  'no1.png': podiumArt(FIRST, RAMPS.ruby, RAMPS.gold, 1),
  'no2.png': podiumArt(OTHER, RAMPS.sapphire, RAMPS.silver, 2),
  'no3.png': podiumArt(OTHER, RAMPS.violet, RAMPS.bronze, 3),
  'diyi3.png': draw(60, 60, (d) => d.add(paintedShape(d, 'crown', { main: RAMPS.gold, trim: RAMPS.ruby }, 4, 4, 52))),
  'img_wh.png': draw(160, 190, (d) =>
    d.add(path(outline('cowled'), { fill: '#0b0d1e', opacity: 0.75, transform: 'translate(-8 14) scale(.344)' })),
  ),
  'tiao.png': strip([430, 84], RAMPS.ink),
  'tiao1.png': strip([804, 74], RAMPS.amber, 3),
  'tou2.png': heads[2]!,
  'tou3.png': heads[1]!,
  'tou4.png': draw(96, 96, (d) =>
    d.add(
      rect(2, 2, 92, 92, 10, { fill: RAMPS.ink[3] }),
      path(outline('cowled'), { fill: RAMPS.ink[1], transform: 'translate(10 10) scale(.148)' }),
      gilded(d, scooped(3, 3, 90, 90, 8), 2, 0.5),
    ),
  ),
  'img_tcbj.png': dialog(900, 570, 'ink'),
  'img_phtc.png': draw(400, 72, (d) => d.add(ribbonShape(d, 0, 0, 400))),
  'im_jlk.png': prizeCard('dawn', RAMPS.gold),
  'im_jlk2.png': prizeCard('night', RAMPS.silver),
  'img_mck.png': strip([360, 64], RAMPS.rose, 3),
  'img_mck2.png': strip([360, 64], RAMPS.sapphire, 3),
};
