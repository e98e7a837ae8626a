/*
 * Builds the notice window and paints the pictures for it. Tabs and a list of entries stand on the
 * left; on the right an article of scrolling passages and a picture poster share one rectangle,
 * both hidden at first. The changing texts and the loaders start blank, while the skins map holds
 * the art by file name, composed from landscapes, emblems and character figures. List items and
 * nested panes are named by their key in the package, so a key and the places that use it must be
 * renamed together.
 */
import { mark } from '#content/art/controls';
import { dialog } from '#content/art/frames';
import { RAMPS, type Ramp } from '#content/art/palette';
import { emblem, inlay, poster, rays } from '#content/art/posters';
import type { SceneOptions } from '#content/art/scene';
import { characterFigures } from '#content/art/series';
import {
  button,
  cellList,
  divider,
  floor,
  label,
  panel,
  ribbon,
  roundButton,
  row,
  screen,
  shade,
} from '#content/ui/kit';
import { tabs } from '#content/ui/kit/pictures';
import { bleed } from '#content/ui/kit/shared';
import { component, definePackage, group, image, list, loader, nest } from '@/engine/ui/author';

/**
 * Both panes and the full posters take this size, so a poster fills its pane without being
 * stretched. `as const` keeps it a tuple of two numbers, which lets it be spread into the last two
 * places of a rectangle.
 */
const PANE = [770, 540] as const;
const hidden = { visible: false };
/**
 * These buttons all lie on one spot and start hidden, so two shown together would cover each
 * other. The spot begins at y 436, just below the rewards, which end at 312 + 110 = 422.
 */
const action = (title: string, look: 'gold' | 'blue' = 'gold') => button([44, 436, 250, 68], title, look, hidden);
const go = action('立即前往');
const rate = action('评价一下');

const article = component(PANE, {
  paper: panel([0, 0, ...PANE], 'paper'),
  d1: loader([32, 22, 52, 52]),
  caption: label([94, 22, 640, 52], '', 'paperTitle', { size: 30, autoSize: 'shrink' }),
  rule: divider([32, 76, 706]),
  list: list([32, 100, 706, 416], { item: 'passage', selection: 'none' }),
});

/** A notice's row names the button that serves it. */
const posterPane = component(PANE, {
  picture: loader([0, 0, ...PANE], { fit: 'scaleFree' }),
  caption: label([44, 44, 380, 110], '', 'headline', { size: 36, wrap: true, autoSize: 'shrink' }),
  story: label([44, 164, 330, 140], '', 'body', { valign: 'top', wrap: true, autoSize: 'shrink', lineSpacing: 4 }),
  rewards: cellList([44, 312, 360, 110], 'itemNew', { layout: 'row', scroll: 'horizontal' }),
  lock: group([0, 0, 0, 0], hidden),
  lockText: label([44, 388, 340, 40], '', 'gold', { autoSize: 'shrink' }, { group: 'lock' }),
  n27: action('领取奖励'),
  ...{ n6: rate, n19: rate, n26: rate },
  ...{ n2: go, n3: action('查看详情', 'blue'), n8: go, n14: go, n16: go, n17: go, n18: go },
});

/** The notice board. */
const notices = definePackage('gonggao', {
  article,
  poster: posterPane,
  passage: component([706, 40], {
    picture: loader([0, 0, 706, 10], { fit: 'scale' }),
    words: label([0, 0, 706, 40], '', 'paper', { valign: 'top', autoSize: 'height', lineSpacing: 6 }),
  }),
  tab: component(
    [156, 60],
    {
      plate: image(bleed([0, 0, 156, 60]), tabs.top, {}, { pages: { button: ['up'] } }),
      plate_on: image(bleed([0, 0, 156, 60]), tabs.topOn, {}, { pages: { button: ['selected'] } }),
      title: label([8, 0, 140, 60], '', 'name', { align: 'center', autoSize: 'shrink' }),
    },
    { extension: 'button', button: { mode: 'radio' }, controllers: { button: ['up', 'selected'] } },
  ),
  entry: row([310, 82], {
    picture: loader([10, 9, 64, 64]),
    caption: label([82, 8, 218, 66], '', 'name', { size: 21, wrap: true, autoSize: 'shrink' }),
  }),
  gonggao: screen({
    mask: shade(),
    floor: floor([56, 76, 1168, 608]),
    bg: loader([48, 68, 1184, 624], { fit: 'scaleFree' }),
    ribbon: ribbon([440, 34, 400]),
    heading: label([500, 44, 280, 48], '公告', 'title', { align: 'center' }),
    tabs: list([86, 116, 320, 60], { item: 'tab', layout: 'row', columnGap: 6, scroll: 'none' }),
    list: list([86, 184, 320, 474], { item: 'entry', lineGap: 5, margin: [5, 5, 5, 5] }),
    article: nest([424, 116, ...PANE], 'article', article, hidden),
    poster: nest([424, 116, ...PANE], 'poster', posterPane, hidden),
    btn_close: roundButton(1186, 50, 'close'),
  }),
});
export default notices;

const figures = characterFigures('{}', 460, 644);
/**
 * The glow and the figure keep to the right, because the caption and rewards fill the left of the
 * pane. The `!` only quiets the compiler: an index without a figure would hand undefined to
 * `inlay`.
 */
const withFigure = (land: SceneOptions, character: number) =>
  poster(PANE, land, 'left', (d) => rays(d, 570, 240, 300, RAMPS.gold) + inlay(figures[character]!, 320, 14, 1.1));
/**
 * The emblem is placed by its centre, so its left edge is at 580 - 280 / 2 = 440, clear of the
 * caption, which ends at 44 + 380 = 424.
 */
const withEmblem = (land: SceneOptions, shape: string, tones: Ramp) =>
  poster(PANE, land, 'left', (d) => emblem(d, shape, tones, 580, 260, 280));
/**
 * 706 is the width of a passage, so a strip spans the article's column.
 */
const strip = (land: SceneOptions, character: number) =>
  poster([706, 220], land, 'left', () => inlay(figures[character]!, 330, -10, 0.9));
/**
 * The position in this list gives the file name: `castle` becomes gg_1.png and `laurel-crown`
 * gg_7.png. A row put in anywhere but the end shifts the pictures after it to other numbers.
 */
const ICONS = [
  ['castle', RAMPS.amber],
  ['anvil', RAMPS.steel],
  ['star-gate', RAMPS.violet],
  ['present', RAMPS.ruby],
  ['rune-sword', RAMPS.aqua],
  ['round-star', RAMPS.gold],
  ['laurel-crown', RAMPS.jade],
] as const;

/** The posters of events, by the module that each leads to. */
const EVENTS: Readonly<Record<string, readonly [shape: string, tones: Ramp, land: SceneOptions]>> = {
  threeday: ['podium', RAMPS.gold, { mood: 'dawn', seed: 31, castle: [0.42, 0.66, 0.2] }],
  chunjiehuodong: ['swap-bag', RAMPS.ruby, { mood: 'dusk', seed: 32, castle: [0.4, 0.64, 0.22], trees: false }],
  huodongzailin: ['vampire-dracula', RAMPS.ruby, { mood: 'ember', seed: 33, moon: [0.62, 0.2, 0.07] }],
  jifenduobao: ['locked-chest', RAMPS.amber, { mood: 'sands', seed: 34 }],
  jinbangtiming: ['diploma', RAMPS.gold, { mood: 'forest', seed: 35, water: 0.82 }],
  jierikuanghuan: ['firework-rocket', RAMPS.rose, { mood: 'night', seed: 36, castle: [0.4, 0.66, 0.22] }],
  baolv: ['shamrock', RAMPS.jade, { mood: 'abyss', seed: 37 }],
};

/**
 * An event's row yields two pictures: `threeday` gives the small sign ic_threeday.png and the full
 * poster gg_threeday.png. A later key replaces an equal earlier one, so an event must not be keyed
 * `1` or `feiyue`, which would collide with another entry.
 */
export const skins = {
  'bg.png': dialog(1184, 624, 'ink'),
  'd1.png': mark('ringing-bell', 52, RAMPS.gold, RAMPS.bronze),
  ...Object.fromEntries(ICONS.map(([shape, tones], i) => [`gg_${i + 1}.png`, mark(shape, 64, tones, RAMPS.gold)])),
  ...Object.fromEntries(
    Object.entries(EVENTS).flatMap(([key, [shape, tones, land]]) => [
      [`ic_${key}.png`, mark(shape, 64, tones, RAMPS.gold)],
      [`gg_${key}.png`, withEmblem(land, shape, tones)],
    ]),
  ),
  'huanying.png': strip({ mood: 'dawn', seed: 6, castle: [0.32, 0.7, 0.2] }, 12),
  'weihu.png': strip({ mood: 'night', seed: 9 }, 3),
  'gg_feiyue.png': withFigure({ mood: 'ember', seed: 8, moon: [0.6, 0.3, 0.06] }, 28),
  'gg_denglu.png': withFigure({ mood: 'forest', seed: 11 }, 23),
  'gg_pingfen.png': withFigure({ mood: 'night', seed: 4, water: 0.8 }, 9),
  'gg_lingjian.png': withEmblem({ mood: 'frost', seed: 21 }, 'rune-sword', RAMPS.aqua),
  'gg_shengsuo.png': withEmblem({ mood: 'abyss', seed: 17 }, 'open-treasure-chest', RAMPS.amber),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    gonggao: typeof notices;
  }
}
