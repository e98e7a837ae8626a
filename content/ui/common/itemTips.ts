/*
 * Lays out the rows and windows around item tips and draws their pictures. The layouts give
 * positions as x, y, width and height, and leave most texts and loaders empty, so their content is
 * set from outside. The two windows name their list items by string, and those strings are keys of
 * the same object: a renamed key has to be renamed in the list too. The skins map file names to
 * drawings made at the sizes of the loaders that show them.
 */
import { RAMPS } from '#content/art/palette';
import { medallion, showcase } from '#content/art/tips';
import { component, list, loader } from '@/engine/ui/author';
import { button, cell, label, popup, richLabel, screen } from '../kit';

const FIT = { fit: 'scale' } as const;

/**
 * A libao_ty row holds five choices: 5 × 136 plus 4 gaps of 16 is 744 of 808, and a sixth would
 * need 896. The tc2 list doesn't scroll, and three sources take 552 of its 600.
 */
export const itemTips = {
  /** One line of an equipment's attribute section. */
  tip_zb_new_rotext: component([420, 26], {
    mark: loader([6, 0, 26, 26], FIT),
    gem: loader([8, 2, 22, 22], FIT),
    zb_attribute: richLabel([38, 0, 378, 26], '', 'paper', { size: 20, autoSize: 'height', valign: 'top' }),
  }),
  libao_choice: component([136, 168], {
    item: cell([13, 6, 110, 110], 'itemNew'),
    mark: loader([13, 6, 110, 110], { fit: 'scaleFree' }, { visible: false }),
    name: label([0, 120, 136, 48], '', 'paper', {
      size: 18,
      align: 'center',
      valign: 'top',
      autoSize: 'shrink',
      wrap: true,
    }),
  }),
  /** The choose-one gift. */
  libao_ty: screen({
    ...popup([880, 540], '', { title: 'txt_name' }),
    bg_ty: loader([228, 146, 824, 170], { fit: 'scaleFree' }),
    txt_tip: label([470, 170, 560, 110], '', 'gold', { size: 26, lineSpacing: 10, autoSize: 'shrink', wrap: true }),
    txt_left: label([370, 256, 80, 40], '', 'number', { size: 28, align: 'left' }),
    list: list([236, 336, 808, 196], {
      item: 'libao_choice',
      layout: 'flowRow',
      scroll: 'vertical',
      align: 'center',
      columnGap: 16,
    }),
    btn_get: button([520, 544, 240, 72], '领取'),
  }),
  tc2_source: component([160, 160], { Button_up: loader([0, 0, 160, 160], FIT) }, { extension: 'button' }),
  /** Where a material is found. */
  tc2: screen({
    ...popup([660, 330], '获取途径'),
    list: list([340, 268, 600, 170], {
      item: 'tc2_source',
      layout: 'row',
      scroll: 'none',
      align: 'center',
      columnGap: 36,
    }),
    hint: label([340, 456, 600, 36], '点击图标前往', 'paperHint', { size: 20, align: 'center' }),
  }),
};

/**
 * Each key becomes part of a file name below, so dixiacheng yields huoqudixiacheng.png; renaming a
 * key renames its picture.
 */
const SOURCES = {
  dixiacheng: ['dungeon-gate', RAMPS.violet],
  shangdian: ['shop', RAMPS.jade],
  zhuangbei: ['anvil-impact', RAMPS.ruby],
  duihuan: ['trade', RAMPS.sapphire],
  chongzhi: ['cut-diamond', RAMPS.rose],
  shenyuan: ['vortex', RAMPS.ink],
  renwu: ['scroll-unfurled', RAMPS.aqua],
} as const;

/**
 * bg_ty.png has the 824 × 170 of the loader bg_ty, so scaleFree doesn't distort it; change both
 * together.
 */
export const itemTipSkins = {
  'img_cd.png': medallion('breastplate', RAMPS.jade, 56),
  'img_cd1.png': medallion('crown', RAMPS.violet, 56),
  'bg_ty.png': showcase(RAMPS.violet, 824, 170, [120, 82, 66], 'present'),
  ...Object.fromEntries(
    Object.entries(SOURCES).map(([name, [shape, tones]]) => [`huoqu${name}.png`, medallion(shape, tones, 160)]),
  ),
};
