/*
 * Describes the layout of the handbook window and paints the pictures that go with it. The package
 * fixes where the parts sit, while `skins` holds the drawings under file names; the loaders carry
 * no picture of their own, so a drawing and its loader are tied by their matching sizes. The main
 * screen repeats `task` down the right page and `segment` along the chapter's progress strip.
 * Labels with empty text are left for the code that opens the window.
 */
import { emblem, medallion } from '#content/art/dungeonHud';
import { box, gem, gilded } from '#content/art/frames';
import { PAPER } from '#content/art/palette';
import { inlay, poster } from '#content/art/posters';
import { type SceneOptions, scene } from '#content/art/scene';
import { characterFigures } from '#content/art/series';
import { outline } from '#content/art/shapes';
import { type Art, draw, path, rect } from '#content/art/svg';
import { component, definePackage, image, list, loader } from '@/engine/ui/author';
import { bar, button, cellList, label, picture, ribbon, roundButton, screen } from '../kit';

/** The adventure handbook: an open book with the chapter on its left page and the tasks on its right. */

const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
/**
 * Shared by the reward cells and the progress strip. With a gap of 6, two cells of 84 take 174 px
 * and fit the 176 of a task row; six segments of 56 take 366 of the strip's 380.
 */
const IN_A_ROW = { layout: 'row', scroll: 'none', columnGap: 6 } as const;
/**
 * The row's component, its background picture and the task list all use this size. Five rows of
 * 108 with four gaps of 6 fill the list's height of 564 exactly.
 */
const [ROW_W, ROW_H] = [640, 108];

/**
 * The stamp and the button share one place, centred near x 560, so only one of them should be
 * visible at a time.
 */
const task = component([ROW_W, ROW_H], {
  bg: loader([0, 0, ROW_W, ROW_H]),
  sign: loader([10, 26, 56, 56]),
  task: label([74, 10, 226, 60], '', 'paperTitle', { size: 22, autoSize: 'shrink', wrap: true }),
  count: label([74, 70, 226, 28], '', 'paperHint', { size: 20 }),
  rewards: cellList([308, 12, 176, 84], 'itemNew_84', IN_A_ROW),
  stamp: loader([516, 10, 88, 88]),
  lb_btn: button([494, 24, 134, 60], '领取'),
});

const pip = draw(56, 12, (d) => d.add(rect(0, 0, 56, 12, 6, { fill: '#ffffff', opacity: 0.85 })));
const marker = draw(20, 20, (d) => d.add(gem(d, 10, 10, 8)));
/**
 * Fill and marker are both centred in the 56 by 20 box: the marker starts at 18 and is 20 wide,
 * which puts its middle at 28.
 */
const segment = component([56, 20], {
  fill: image([0, 4, 56, 12], picture(pip)),
  marker: loader([18, 0, 20, 20]),
});

/**
 * The lists find their rows by name, so the keys `task` and `segment` must match the `item` values
 * below. Parts are listed from back to front. `txt_jiangli` and `btn_zj_jiangli` occupy the same
 * spot under the rewards, so showing both puts the button over the text.
 */
const maoxianshouce = definePackage('maoxianshouce', {
  task,
  segment,
  main: screen(
    {
      bg: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { ...passive, relate: ['width', 'height'] }),
      book: loader([30, 76, 1220, 622], {}, passive),
      map: loader([76, 132, 420, 270], {}, passive),
      img_z: loader([236, 142, 260, 250], {}, passive),
      img_l: loader([516, 88, 30, 156], {}, passive),
      img_w: loader([440, 500, 72, 72], {}, passive),
      ribbon: ribbon([136, 98, 300]),
      title: label([186, 108, 200, 48], '', 'title', centred),
      btn_left_arrow: roundButton(70, 102, 'previous'),
      btn_right_arrow: roundButton(442, 102, 'next'),
      segments: list([96, 360, 380, 20], { ...IN_A_ROW, item: 'segment', align: 'center', selection: 'none' }),
      bar: bar([86, 414, 400, 28], 'exp'),
      caption: label([186, 452, 300, 32], '章节奖励', 'paperTitle', { ...centred, size: 22 }),
      img_tex: loader([76, 460, 120, 120], {}, passive),
      rewards: cellList([196, 492, 250, 84], 'itemNew_84', { ...IN_A_ROW, align: 'center' }),
      txt_jiangli: label([86, 596, 400, 66], '', 'paperHint', { ...centred, size: 21, wrap: true }),
      btn_zj_jiangli: button([186, 594, 200, 68], '领取'),
      list: list([566, 110, ROW_W, 564], { item: 'task', lineGap: 6, selection: 'none' }),
      heading: label([44, 12, 420, 56], '冒险手册', 'headline', { autoSize: 'shrink' }),
      btn_lessons: button([830, 10, 210, 60], '进阶指引', 'blue'),
      btn_close: roundButton(1196, 10, 'close', { relate: ['right', 'top'] }),
    },
    { opaque: true },
  ),
});
export default maoxianshouce;

const book = draw(1220, 622, (d) => {
  const cover = box(4, 4, 1212, 614, 18);
  const { light, base, shade, edge } = PAPER;
  d.add(path(cover, { fill: d.linear('0 #6b3320, 1 #35160d') }), gilded(d, cover, 4));
  // Two sheets under the pages give the book its thickness. They end at y 606 and 602 while the
  // pages end at 598, so a thin step of each stays visible.
  for (const inset of [0, 4])
    d.add(rect(18 + inset, 18, 1184 - 2 * inset, 588 - inset, 8, { fill: shade, stroke: edge }));
  // Both gradients reach the `edge` colour at x 500, which draws the fold. The book stands at x
  // 30, so the fold is at 530 on the screen, under the middle of the bookmark `img_l`.
  d.add(
    rect(26, 16, 474, 582, 8, { fill: d.linear(`0 ${base}, .15 ${light}, .88 ${base}, 1 ${edge}`, 0) }),
    rect(500, 16, 694, 582, 8, { fill: d.linear(`0 ${edge}, .06 ${base}, .85 ${light}, 1 ${base}`, 0) }),
  );
});

/** The city, and who welcomes new players. */
const CITY: SceneOptions = { mood: 'dawn', seed: 26, castle: [0.3, 0.66, 0.3] };
const COMPANION = 12;
/**
 * The figure is 300 by 420 but goes into a picture of 260 by 250, so the right 40 px and the lower
 * 170 px fall outside and the upper body remains. The `!` relies on the series having an entry 12.
 */
const companion = characterFigures('{}', 300, 420)[COMPANION]!;

/**
 * Sizes repeat those of the layout, such as 420 by 270 for the map and 30 by 156 for the bookmark;
 * change both sides together. The quill outline is scaled from a grid of 512 to 72 px.
 */
export const skins: Record<string, Art> = {
  'bg.png': scene({ mood: 'night', seed: 19, moon: [0.55, 0.06, 0.04], vignette: 0.8 }),
  '1.png': book,
  'bg_ditu.png': poster([420, 270], CITY, 'bottom', () => ''),
  'img_z.png': draw(260, 250, (d) => d.add(inlay(companion, 0, 0))),
  'img_l.png': draw(30, 156, (d) =>
    d.add(path('M4 0h22v150l-11 -14l-11 14z', { fill: d.linear('0 #7d1a26, 1 #c8384a') })),
  ),
  'img_w.png': draw(72, 72, (d) =>
    d.add(path(outline('quill-ink'), { transform: `scale(${72 / 512})`, fill: PAPER.edge, opacity: 0.55 })),
  ),
  'txt_optin_1.png': marker,
  'img_tex.png': emblem('open-treasure-chest', 'gold', 'amber', 120),
  '2.png': draw(ROW_W, ROW_H, (d) =>
    d.add(rect(1, 1, ROW_W - 2, ROW_H - 2, 10, { fill: d.linear('0 #fffaf0, 1 #ecd9ae'), stroke: PAPER.edge })),
  ),
  '7.png': medallion('check-mark', 'gold', 'jade', 88),
  '8.png': medallion('scroll-unfurled', 'paper', 'ruby', 56),
};

/**
 * Types only: this makes the package's name and parts known to code that opens it by name.
 */
declare module '@/engine/ui/view' {
  interface UIPackages {
    maoxianshouce: typeof maoxianshouce;
  }
}
