/*
 * Lays out the screen that closes a board fight, with the two strips and the fighter cell it is
 * built from. Art stands on the left and a column from x 560 to 1240 holds the text. In that
 * column the groups `loading`, `won` and `lost` share the same heights, so one of them may show at
 * a time. The party row and the caption belong to no group and stay through all three states.
 */
import { band } from '#content/art/controls';
import { component, graph, group, image, list, loader, nest } from '@/engine/ui/author';
import { BACKDROP, BEHIND, button, cellList, label, panel, picture, richLabel, screen } from '../kit';
import { fighterCell } from '../modes/kit/fighters';

/** The end of a fight on the boards. Its pictures are in `dungeonPictures`. */

const passive = { touchable: false } as const;
const CENTRED = { align: 'center', autoSize: 'shrink', wrap: false } as const;
/**
 * The column's centre is 560 + 680 / 2 = 900. `btn_back` keeps to it with 770 + 260 / 2, and so
 * does the party list, which sticks out 6 px on both sides.
 */
const [X, W] = [560, 680] as const;

const rating = component([W, 116], {
  strip: image([0, 0, W, 110], picture(band(W, 110, undefined, 0.7))),
  head: label([20, 8, 520, 44], '', 'gold', { size: 24, autoSize: 'shrink' }),
  grade: loader([556, 3, 104, 104]),
  time: richLabel([20, 58, 520, 40], '', 'body', { size: 20, autoSize: 'shrink', wrap: false }),
});
/**
 * `none` has the same rect as `list`, so the text stands in for an empty list and the two must not
 * show together.
 */
const loot = component([W, 206], {
  head: label([180, 0, 320, 40], '战利品', 'title', CENTRED),
  tray: panel([0, 42, W, 160], 'inset'),
  list: cellList([18, 54, W - 36, 136], 'itemNew_84', { columnGap: 16, selection: 'none' }),
  none: label([18, 54, W - 36, 136], '没有战利品', 'hint', { size: 22, align: 'center' }),
});

/**
 * The tag has to equal the key of a `group()` node in the screen below; renaming one means
 * renaming both.
 */
const WON = { group: 'won' } as const;
const LOST = { group: 'lost' } as const;
const LOADING = { group: 'loading' } as const;

export const boardResult = {
  boardFighter: fighterCell({ size: 18, wrap: true, lineSpacing: -4 }),
  boardRating: rating,
  boardLoot: loot,
  jiesuan_minghong_11: screen({
    ground: graph(BEHIND, { shape: 'rect', color: '#070b18' }, { relate: ['width', 'height'] }),
    bj_z: loader(BACKDROP, { fit: 'scaleFree' }, { alpha: 0.7 }),
    bj_y: loader([400, -121, 1094, 961], { fit: 'scaleFree' }, passive),
    light: loader([-30, 0, 620, 620], {}, { ...passive, alpha: 0.8 }),
    monster: nest([280, 300, 10, 10], 'ui://common/empty', undefined, passive),
    figure: loader([40, 24, 490, 680], {}, passive),
    speech: group(),
    bubble: panel([40, 500, 490, 92], 'tooltip', { group: 'speech', ...passive }),
    words: label(
      [60, 506, 450, 80],
      '',
      'body',
      { size: 20, wrap: true, autoSize: 'shrink', align: 'center' },
      { group: 'speech', ...passive },
    ),
    loading: group(),
    level: label([X, 170, W, 80], '', 'headline', { ...CENTRED, size: 56 }, LOADING),
    settling: label([X, 270, W, 44], '正在结算...', 'hint', { ...CENTRED, size: 26 }, LOADING),
    banner: loader([X + 20, 0, 640, 170], {}, passive),
    caption: label([X + 180, 112, 320, 46], '', 'title', { ...CENTRED, size: 30 }, passive),
    won: group(),
    rating: nest([X, 174, W, 116], 'boardRating', rating, WON),
    loot: nest([X, 296, W, 206], 'boardLoot', loot, WON),
    lost: group(),
    advice: label([X, 220, W, 100], '', 'body', { size: 26, align: 'center', wrap: true }, LOST),
    btn_back: button([X + 210, 370, 260, 72], '返回地图', 'gold', LOST),
    party: list(
      [X - 6, 530, W + 12, 156],
      {
        item: 'boardFighter',
        layout: 'row',
        columnGap: 8,
        align: 'center',
        scroll: 'none',
        selection: 'none',
      },
      passive,
    ),
    hint: label([X, 694, W, 24], '点击屏幕继续', 'hint', { ...CENTRED, size: 18 }, WON),
  }),
};
