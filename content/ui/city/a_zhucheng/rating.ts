/*
 * Lays out the rating prompt and the feedback form, and paints the portrait at the left of each.
 * Both windows use the same popup size and the same `header` box, and differ in the file name
 * under which their portrait is found. The row for the stars is exactly as wide as five of them: 5
 * × 88 + 4 × 10 = 480, so a change to the star or the gap needs a new width.
 */
import { mark } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { inlay, poster, rays } from '#content/art/posters';
import type { SceneOptions } from '#content/art/scene';
import { characterFigures } from '#content/art/series';
import { button, cellList, field, label, picture, popup, screen } from '#content/ui/kit';
import { component, image, list, loader } from '@/engine/ui/author';

/**
 * Width and height shared by the loader and the posters, so that the portrait isn't distorted. `as
 * const` makes it a pair, which lets it be spread into a rectangle of four numbers.
 */
const HEADER = [290, 440] as const;
const CENTER = { align: 'center', autoSize: 'shrink' } as const;
/**
 * One definition stands in both windows, as `img_pjjl` and as `img_fk`; a change here moves both.
 */
const header = loader([214, 160, ...HEADER], { fit: 'scaleFree' });

/** The rating prompt and its feedback form. */
export const ratingComponents = {
  ratingStar: component(
    [88, 88],
    {
      dark: image([0, 0, 88, 88], picture(mark('round-star', 88, RAMPS.ink))),
      lit: image([0, 0, 88, 88], picture(mark('round-star', 88, RAMPS.gold))),
    },
    { extension: 'button' },
  ),
  tc_pj1: screen({
    ...popup([920, 520], '旅途还愉快吗？', { close: 'n7' }),
    img_pjjl: header,
    n13: label([524, 164, 544, 60], '', 'paper', { ...CENTER, wrap: true }),
    n11: list([556, 232, 480, 88], {
      item: 'ratingStar',
      layout: 'row',
      columnGap: 10,
      scroll: 'none',
      selection: 'none',
    }),
    earns: label([524, 340, 544, 40], '评分奖励', 'paperTitle', CENTER),
    n9: cellList([524, 388, 544, 110], 'itemNew', { layout: 'row', scroll: 'horizontal', align: 'center' }),
    n6: button([560, 528, 220, 68], '以后再说', 'blue'),
    n5: button([812, 528, 220, 68], '评价'),
  }),
  tc_pj2: screen({
    ...popup([920, 520], '意见反馈', { close: 'n3' }),
    img_fk: header,
    ...field('uid', [532, 200, 528, 200], { prompt: '请填写您的反馈', multiline: true, maxLength: 300 }, 'paper'),
    ...field('uid2', [532, 420, 528, 64], { prompt: '手机号（选填）', keyboard: 'tel', maxLength: 20 }, 'paper'),
    n4: button([686, 528, 220, 68], '提交'),
  }),
};

const figures = characterFigures('{}', 460, 644);
/**
 * The figure is 460 wide and the picture 290, so x is (290 - 460) / 2 = -85 to centre it, with its
 * sides cut off. The rays are centred as well, at 145.
 */
const host = (land: SceneOptions, character: number) =>
  poster(HEADER, land, 'bottom', (d) => rays(d, 145, 150, 220, RAMPS.gold) + inlay(figures[character]!, -85, 10));
const asking = host({ mood: 'night', seed: 4 }, 9);
const listening = host({ mood: 'dawn', seed: 26 }, 12);

export const ratingSkins = {
  'img_pjjl.png': asking,
  'img_pjjl_cht.png': asking,
  'img_fk.png': listening,
  'img_fk_cht.png': listening,
};
