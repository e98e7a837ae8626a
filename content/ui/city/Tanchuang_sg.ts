/*
 * Builds the settings window in three layers: `neirong` holds the controls, `setting` wraps it at
 * the same size, and `jianhuatanchuang` adds the shade, floor, title and close button around that.
 * The controls stand in two columns whose places are worked out from `W` and `R`.
 */
import { dialog } from '#content/art/frames';
import { draw, path } from '#content/art/svg';
import { component, definePackage, group, image, loader, nest } from '@/engine/ui/author';
import { check, divider, floor, label, picture, radio, roundButton, screen, shade, slider } from '../kit';

/**
 * Width of a column. With the right column starting at 540, the gap is 40 and the right edge falls
 * at 1040, the full width of the page.
 */
const W = 500;
/**
 * The keys are made from the place, so `heading(0, 270, …)` gives `line_0_270` and `title_0_270`.
 * Two headings at one place would overwrite each other when spread. The return type names no keys,
 * which keeps these decorations out of the page's type.
 */
const heading = (x: number, y: number, title: string): Record<never, never> => ({
  [`line_${x}_${y}`]: divider([x, y + 36, W]),
  [`title_${x}_${y}`]: label([x, y, W, 36], title, 'gold', { align: 'center' }),
});
/** A slider with its name before it. */
const volume = <const N extends string>(name: N, y: number, title: string) =>
  ({
    [`${name}_name`]: label([10, y, 90, 56], title),
    [name]: slider([104, y, 380, 56]),
  }) as Record<N, ReturnType<typeof slider>>;

/** Place in one of the columns, two boxes in a line. */
const at = (x: number, y: number, right = false) => [x + (right ? W / 2 : 0), y, W / 2 - 4, 52] as const;
const R = 540;

/** Holds the five boxes that are ticked together. */
const together = draw(508, 160, (d) => {
  // The outline has a step: it spans both boxes for two lines, but only the left one on the third.
  // The corner left out is where `cb3_6` stands, which isn't part of the set.
  d.add(
    path(
      'M14 2H494Q506 2 506 14V92Q506 104 494 104H264Q252 104 252 116V146Q252 158 240 158H14Q2 158 2 146V14Q2 2 14 2Z',
      {
        fill: '#0a1026',
        'fill-opacity': 0.4,
        stroke: '#8f9cc8',
        'stroke-width': 2,
      },
    ),
  );
});

/**
 * `together` comes before its boxes so that it is painted under them, and it takes no touches.
 * `cb3_5` is 238 wide rather than the usual 246, because it must end at 778, before the step of
 * the outline at 784.
 */
const neirong = component([1040, 556], {
  ...heading(0, 0, '声 音'),
  ...volume('slider_volume', 52, '音乐'),
  ...volume('slider_yinxiao', 104, '音效'),
  ...volume('slider_yuyin', 156, '语音'),
  n74: group(),
  cb2_name: label([10, 210, 120, 52], '语言选择', 'body', {}, { group: 'n74' }),
  cb2_1: radio([150, 210, 150, 52], '中文', { group: 'n74' }),
  cb2_2: radio([310, 210, 150, 52], '日文', { group: 'n74' }),

  ...heading(0, 270, '画 面'),
  cb3: check(at(0, 320), '简化敌人'),
  cb4: check(at(0, 320, true), '屏蔽召唤兽'),
  cb5: check(at(0, 372), '屏蔽随从'),
  cb12: check(at(0, 372, true), '高帧率模式'),

  ...heading(0, 436, '剧 情'),
  cb6: check([0, 486, W, 52], '播放重复剧情'),

  ...heading(R, 0, '战斗设置'),
  together: image([R - 8, 49, 508, 160], picture(together), {}, { touchable: false }),
  cb3_1: check(at(R, 50), '关闭受到伤害飘字'),
  cb3_2: check(at(R, 50, true), '关闭主战伤害飘字'),
  cb3_3: check(at(R, 102), '关闭随从伤害飘字'),
  cb3_4: check(at(R, 102, true), '关闭召唤兽伤害飘字'),
  cb3_5: check([R, 154, 238, 52], '关闭生命/能量恢复飘字'),
  cb3_6: check(at(R, 154, true), '关闭战斗震动'),
  note: label([R, 208, W, 30], '（关闭飘字显示可以提升游戏性能）', 'hint', { align: 'center' }),

  ...heading(R, 270, '操作设置'),
  cb7: radio(at(R, 320), '跟随摇杆'),
  cb8: radio(at(R, 320, true), '固定摇杆'),
  cb30: check(at(R, 372), '仓库分页'),

  ...heading(R, 436, '掉落显示模式'),
  cb17: radio(at(R, 486), '整合模式'),
  cb18: radio(at(R, 486, true), '经典模式'),
});

/**
 * The string has to match the key under which `neirong` is put in the package.
 */
const setting = component([1040, 556], { neirong: nest([0, 0, 1040, 556], 'neirong', neirong) });

/** The settings. */
const Tanchuang = definePackage('Tanchuang_sg', {
  neirong,
  setting,
  jianhuatanchuang: screen({
    balck: shade(),
    floor: floor([80, 48, 1120, 646]),
    jianhua_img: loader([72, 6, 1136, 696], { fit: 'scaleFree' }),
    title: label([500, 16, 280, 48], '设置', 'title', { align: 'center' }),
    setting: nest([120, 92, 1040, 556], 'setting', setting),
    btn_close: roundButton(1160, 26, 'close'),
  }),
});
export default Tanchuang;

export const skins = { 'tanchuang_dig/jianhua_img.png': dialog(1120, 646, 'ink', 400) };

declare module '@/engine/ui/view' {
  interface UIPackages {
    Tanchuang_sg: typeof Tanchuang;
  }
}
