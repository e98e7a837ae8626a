/*
 * Lays out the battle pass as one outer screen with tabs and an empty holder for pages, and three
 * pages of the full screen size: the season's ladder, the rotating ladder and the tasks. The two
 * ladder pages are put together from shared pieces, such as the level bar, the rungs and the
 * figure on the right, so a change to one of these constants shows on both. The rotating page also
 * carries a second ladder for three tracks and picks between the two with a controller. Components
 * refer to one another by their key in the package at the end.
 */
import { characterReveal } from '#content/ui/gacha/chouka/reveal';
import * as kit from '#content/ui/kit';
import { prize, RUNG, RUNG_HEAD, rung } from '#content/ui/kit/pass/ladder';
import { tabs as tabPlates } from '#content/ui/kit/pictures';
import { bleed } from '#content/ui/kit/shared';
import { component, definePackage, graph, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeOptions, Rect } from '@/engine/ui/schema';
import { levelMedal, namePlate, sign, trackHeads } from './zhanling/art';
import { passOffers } from './zhanling/offers';

export { skins } from './zhanling/art';

/** The battle pass: a ladder of levels beside the featured character, the tasks, and what sells tracks and levels. */

const { bar, button, cellList, label, panel, picture, roundButton, screen } = kit;
const WHOLE: Rect = [0, 0, 1280, 720];
const FILL = { relate: ['width', 'height'] } as const;
const passive = { touchable: false } as const;
const hidden = { visible: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
/**
 * An empty holder of no size, for content that is added later. The options are spread after
 * `passive`, so a caller may override `touchable`; `layer({ relate: ['left', 'top'] })` still lets
 * touches through.
 */
const layer = (options: NodeOptions = {}) =>
  nest([0, 0, 0, 0], 'ui://common/empty', undefined, { ...passive, ...options });
const padlock = picture(sign('padlock', 'gold', 28));

/**
 * The three signs share one rectangle, and the `kind` page decides which is seen, so a new kind
 * needs a page in the tab's controller as well as a sign.
 */
const tabSign = (kind: string, shape: string, tone: Parameters<typeof sign>[1]) =>
  image([10, 8, 44, 44], picture(sign(shape, tone, 44)), {}, { pages: { kind: [kind] } });
/** Both passes have the same title; the line above it tells them apart. */
const tabNote = (kind: string, text: string) =>
  label(
    [56, 4, 124, 24],
    text,
    'name',
    { size: 18, color: '#cfe0ff', strokeWidth: 3, ...centred },
    { pages: { kind: [kind] } },
  );
/**
 * Two controllers work side by side: `button` swaps the plates and `kind` swaps the signs and
 * notes. The title moves with the kind: at y 24 it leaves room for a note above, while tasks have
 * no note, so y 13 centres it, as 13 + 34 / 2 = 30 is half of 60.
 */
const tab = component(
  [190, 60],
  {
    off: image(bleed([0, 0, 190, 60]), tabPlates.top, {}, { pages: { button: ['up'] } }),
    on: image(bleed([0, 0, 190, 60]), tabPlates.topOn, {}, { pages: { button: ['selected'] } }),
    season: tabSign('season', 'rosa-shield', 'ruby'),
    rotating: tabSign('rotating', 'moon', 'violet'),
    tasks: tabSign('tasks', 'scroll-unfurled', 'paper'),
    season_note: tabNote('season', '赛季'),
    rotating_note: tabNote('rotating', '轮换'),
    title: label(
      [56, 24, 124, 34],
      '',
      'title',
      { size: 23, ...centred },
      { states: { kind: { season: { y: 24 }, rotating: { y: 24 }, tasks: { y: 13 } } } },
    ),
  },
  {
    extension: 'button',
    button: { mode: 'radio', sound: 'ui1' },
    controllers: { button: ['up', 'selected'], kind: ['season', 'rotating', 'tasks'] },
  },
);

const levelBar = component([950, 84], {
  bg: panel([40, 10, 910, 64], 'plain'),
  medal: image([0, 0, 84, 84], picture(levelMedal)),
  level: label([92, 12, 110, 60], '0', 'title', { size: 30, ...centred }),
  exp: bar([210, 29, 300, 26], 'exp', { value: 0 }),
  time: label([524, 12, 350, 60], '', 'body', { size: 20, align: 'right', autoSize: 'shrink', wrap: false }),
  btn_help: roundButton(884, 12, 'help'),
});
/**
 * One definition serves all three pages. It spans y 84 to 168, which keeps it below the outer
 * screen's tabs, as these end at 14 + 60 = 74.
 */
const top = nest([20, 84, 950, 84], 'levelBar', levelBar);

/**
 * Nested with `passive`, so a press on it falls to the button that holds it rather than stopping
 * here.
 */
const unlock = component([124, 36], {
  bg: panel([0, 0, 124, 36], 'inset'),
  lock: image([6, 4, 28, 28], padlock),
  text: label([34, 0, 86, 36], '解锁', 'gold', { size: 20, ...centred }),
});
const trackName = (y: number, name: string) => label([6, y, 132, 30], name, 'name', centred);
/**
 * The heads of a ladder with two tracks form one large button, since there is a single track to
 * buy. `unlock` and `bought` lie on the same rectangle; when the hidden `bought` is shown,
 * `unlock` has to be hidden.
 */
const book = component(
  [144, RUNG[1]],
  {
    bg: loader([0, 0, 144, RUNG[1]]),
    head: label([6, 4, 132, 40], '等级', 'body', centred),
    free: trackName(RUNG_HEAD + 112, '免费'),
    golden: trackName(RUNG_HEAD + 292, '黄金'),
    unlock: nest([10, 378, 124, 36], 'unlock', unlock, passive),
    bought: label([10, 378, 124, 36], '已购买', 'gold', { size: 20, ...centred }, hidden),
  },
  { extension: 'button', button: { downScale: 0.98 } },
);
/**
 * The title is blank here and set by the nest that places the component, so the golden and deluxe
 * tracks can share it.
 */
const paidTrack = component(
  [144, 124],
  { title: trackName(58, ''), unlock: nest([10, 86, 124, 36], 'unlock', unlock, passive) },
  { extension: 'button' },
);
/**
 * With two tracks for sale the column itself is no button: golden and deluxe are separate buttons,
 * 125 apart, and the free head takes no press. The background is fixed art, unlike the loader in
 * `book`, whose picture can change.
 */
const tracks = component([144, RUNG[1]], {
  bg: image([0, 0, 144, RUNG[1]], picture(trackHeads(3))),
  head: label([6, 4, 132, 40], '等级', 'body', centred),
  free: trackName(RUNG_HEAD + 70, '免费'),
  golden: nest([0, RUNG_HEAD + 125, 144, 124], 'paidTrack', paidTrack, { title: '黄金' }),
  deluxe: nest([0, RUNG_HEAD + 250, 144, 124], 'paidTrack', paidTrack, { title: '豪华' }),
});

/**
 * Leaves a gap of 14 under the level bar, which ends at y 168.
 */
const LADDER_Y = 182;
/**
 * The argument 2 or 3 is the number of tracks, and the previews are 136 wide to fit their nest.
 * These keys double as component names in the package, which is how `levels` and `preview` refer
 * to them.
 */
const rungs = { rung: rung(2), line: rung(3), preview: rung(2, 136), linePreview: rung(3, 136) };
/**
 * The ladder runs from x 176 to 822, between the heads, which end at 164, and the preview, which
 * starts at 834, with 12 free on both sides.
 */
const levels = (item: 'rung' | 'line', options: NodeOptions = {}) =>
  list([176, LADDER_Y, 646, RUNG[1]], { item, layout: 'row', columnGap: 2, selection: 'none' }, options);
const preview = (name: 'preview' | 'linePreview', options: NodeOptions = {}) =>
  nest([834, LADDER_Y, 136, RUNG[1]], name, rungs[name], options);
const HEADS: Rect = [20, LADDER_Y, 144, RUNG[1]];

/**
 * The component has no size of its own and is nested at the origin, so the loader's position reads
 * as a position on the page.
 */
const model = component([0, 0], { picture: loader([1000, 200, 260, 300]) });
/**
 * The portrait and effects let touches through, so the separate `touch` rectangle marks the area
 * of the figure that responds. Spreading this object first on a page puts the name plate and
 * buttons after it in child order.
 */
const figure = {
  portrait: layer(),
  effects: layer(),
  touch: graph([990, 80, 290, 286], { shape: 'rect' }),
  slogan: loader([980, 508, 300, 120], {}, passive),
};
const nameplate = label([1030, 626, 200, 48], '', 'title', { size: 24, ...centred });
const roleButton = button([1146, 446, 124, 60], '详情', 'dark');

const season = component([1280, 720], {
  ...figure,
  plate: loader([980, 616, 300, 72]),
  name: nameplate,
  btn_role: roleButton,
  btn_other: roundButton(1208, 372, 'next'),
  top,
  book: nest(HEADS, 'book', book),
  levels: levels('rung'),
  preview: preview('preview'),
  advice: label([30, 626, 660, 64], '完成任务获得战令经验，提升等级领取奖励', 'name', { size: 20, autoSize: 'shrink' }),
  btn_all: button([720, 622, 250, 72], '一键领取'),
});

/**
 * Children marked `one` and `three` occupy the same rectangles, so each needs its page; without it
 * both ladders would lie on top of each other.
 */
const one = { pages: { form: ['one'] } } as const;
const three = { pages: { form: ['three'] } } as const;
/**
 * The `form` controller starts with the page for two tracks. Children without a page, such as the
 * figure and the bottom buttons, stay for both forms. The three-track ladder has its own names
 * (`tracks`, `lines`, `linePreview`), so code that fills the page must address the set that
 * matches the form.
 */
const rotating = component(
  [1280, 720],
  {
    model: nest([0, 0, 0, 0], 'model', model, passive),
    ...figure,
    plate: image([980, 616, 300, 72], picture(namePlate())),
    name: nameplate,
    btn_role: roleButton,
    top,
    book: nest(HEADS, 'book', book, one),
    levels: levels('rung', one),
    preview: preview('preview', one),
    tracks: nest(HEADS, 'tracks', tracks, three),
    lines: levels('line', three),
    linePreview: preview('linePreview', three),
    btn_exp: button([450, 622, 250, 72], '购买经验', 'blue'),
    btn_all: button([720, 622, 250, 72], '一键领取'),
  },
  { controllers: { form: ['one', 'three'] } },
);

const done = component([150, 60], {
  tick: image([0, 8, 44, 44], picture(sign('check-mark', 'jade', 44))),
  text: label([46, 0, 104, 60], '完成', 'gold', centred),
});
/**
 * The background overhangs the row to make room for its margin. The picture lanmu_x.png is 876 by
 * 116 with its panel drawn at 8, 8, so the panel lands at x 0 and y 2 and ends at y 102 of 104.
 * `done` covers the same place as `btn_go`, and the two should trade visibility.
 */
const task = component([860, 104], {
  bg: loader([-8, -6, 876, 116]),
  rewards: cellList([14, 10, 184, 84], 'itemNew_84', { layout: 'row', scroll: 'none' }),
  text: label([214, 14, 460, 40], '', 'name', { size: 24, autoSize: 'shrink' }),
  progress: label([214, 56, 460, 34], '', 'name', { size: 20, autoSize: 'shrink' }),
  btn_go: button([694, 22, 150, 60], '前往', 'blue'),
  done: nest([694, 22, 150, 60], 'done', done, hidden),
});
const chest = (state: string, shape: string, tone: Parameters<typeof sign>[1]) =>
  image([14, 2, 76, 76], picture(sign(shape, tone, 76)), {}, { pages: { state: [state] } });
/**
 * The marker sits outside the box to meet the trail on the tasks page. Its centre is at -29 + 9 =
 * -20, which from the list's x 986 gives 966, the middle of the trail at 964 + 2. Moving the list,
 * the trail or the marker alone breaks that line.
 */
const box = component(
  [250, 80],
  {
    marker: graph([-29, 31, 18, 18], { shape: 'ellipse', color: '#ffe9a0', line: '#5c3006', lineWidth: 2 }, hidden),
    closed: chest('closed', 'locked-chest', 'gold'),
    open: chest('open', 'open-chest', 'steel'),
    caption: label([100, 20, 146, 40], '', 'name', { autoSize: 'shrink' }),
  },
  { extension: 'button', controllers: { state: ['closed', 'open'] } },
);
/**
 * The tab strip drives the `list` controller declared below, so its two captions must keep the
 * order of the pages, daily then weekly. The list of boxes does not scroll and has room for five:
 * 5 * 80 + 4 * 2 = 408 of its 410.
 */
const tasks = component(
  [1280, 720],
  {
    top,
    ...kit.tabs('top', [24, 180], 'list', ['今日', '本周'], 170),
    tasks: list([24, 246, 860, 452], { item: 'task', lineGap: 6, selection: 'none' }),
    board: panel([920, 182, 340, 522], 'ink'),
    caption: label([946, 198, 170, 40], '今日活跃', 'title', { size: 24, autoSize: 'shrink' }),
    txt_points: label([1116, 198, 120, 40], '', 'gold', { size: 24, align: 'right' }),
    points: bar([946, 244, 290, 22], 'stamina', { value: 0 }),
    trail: graph([964, 316, 4, 328], { shape: 'rect', color: '#9c7440' }, passive),
    boxes: list([986, 278, 250, 410], { item: 'box', lineGap: 2, scroll: 'none', selection: 'none' }),
  },
  { controllers: { list: ['daily', 'weekly'] } },
);

/**
 * The keys of lists' items and nests are looked up here, so a component that is used but not
 * listed cannot be found. The three pages are not nested in the outer screen; its `pages` child is
 * an empty area of their size, 1280 by 720.
 */
const zhanling = definePackage('zhanling', {
  ...characterReveal,
  ...rungs,
  ...passOffers,
  prize,
  tab,
  levelBar,
  unlock,
  book,
  paidTrack,
  tracks,
  model,
  done,
  task,
  box,
  '2_zhalingjiangli': season,
  '2_zhalingjiangli_com': rotating,
  '1_zhalingrenwu': tasks,
  zhanling1_sg: screen(
    {
      bg: loader(WHOLE, { fit: 'scaleNoBorder' }, FILL),
      effects: layer({ relate: ['left', 'top'] }),
      pages: nest(WHOLE, 'ui://common/empty'),
      tabs: list([24, 14, 620, 60], { item: 'tab', layout: 'row', columnGap: 8, scroll: 'none' }),
      btn_close: roundButton(1206, 12, 'back', { relate: ['right', 'top'] }),
    },
    { opaque: true },
  ),
  new_zhanling: screen(
    {
      bg: loader(WHOLE, { fit: 'scaleNoBorder' }, FILL),
      portrait: layer(),
      p1: loader([120, 150, 360, 144]),
      headline: label([60, 300, 480, 80], '新赛季开启', 'headline', { size: 56, ...centred }),
      line: kit.divider([110, 384, 380]),
      p2: loader([150, 420, 130, 130]),
      p3: loader([320, 420, 130, 130]),
      hint: label([60, 600, 480, 40], '点击任意位置继续', 'name', centred),
    },
    { opaque: true },
  ),
});
export default zhanling;

declare module '@/engine/ui/view' {
  interface UIPackages {
    /**
     * Adds the package to the engine's type map, so its children are known to the compiler;
     * nothing of this remains at run time.
     */
    zhanling: typeof zhanling;
  }
}
