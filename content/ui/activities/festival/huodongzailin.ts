/*
 * Defines the UI package of a returning event: a window, a page of tasks sorted by kind, and a
 * page that shows what the exchange takes. The task page's two lists name their rows by the
 * package keys `encoreKind` and `encoreTask`, so a renamed key has to change in both places. The
 * exchange page takes its pictures straight from the art module.
 */
import { button, cellList, divider, label, panel, picture, richLabel, screen } from '#content/ui/kit';
import { BOX_PAGE, boxTab, boxWindow } from '#content/ui/kit/activities/festivalBox';
import { tabs } from '#content/ui/kit/pictures';
import { bleed } from '#content/ui/kit/shared';
import { component, definePackage, image, list, loader, text } from '@/engine/ui/author';
import type { NodeDef } from '@/engine/ui/schema';
import { counter, token } from './huodongzailin/art';

export { skins } from './huodongzailin/art';

/** An event that comes back: its passes, and where its medals are exchanged. */

const passive = { touchable: false } as const;
/**
 * Spread last into a label's style, this overrides an `align` or `autoSize` given before it.
 */
const centred = { align: 'center', autoSize: 'shrink' } as const;

/**
 * A radio button for the `kinds` list. `off` and `on` fill the same rectangle, and each is tied to
 * one page of the `button` controller, so just one of them shows. The title has no page and stays
 * over both. The pictures are 4 smaller than the component each way, which leaves a gap between
 * rows.
 */
const encoreKind = component(
  [216, 58],
  {
    off: image(bleed([0, 0, 212, 54]), tabs.side, {}, { pages: { button: ['up'] } }),
    on: image(bleed([0, 0, 212, 54]), tabs.sideOn, {}, { pages: { button: ['selected'] } }),
    title: text([12, 0, 180, 54], '', {
      ...{ size: 22, bold: true, color: '#fffbe6', stroke: '#2a0a14', strokeWidth: 4, valign: 'middle' },
      keepsLine: true,
      ...centred,
    }),
  },
  { extension: 'button', button: { mode: 'radio', sound: 'ui1' }, controllers: { button: ['up', 'selected'] } },
);

/**
 * A row of the task list. `btn_get` and `done` share one rectangle, so a row has room for only one
 * of them at a time. The ground is 112 of the 116 high; with the list's gap of 6, cards stand 10
 * apart, and four fit whole in its 560.
 */
const encoreTask = component([740, 116], {
  ground: loader([0, 0, 740, 112], { fit: 'scaleFree' }, passive),
  title: label([28, 8, 300, 34], '', 'paperTitle', { size: 22, autoSize: 'shrink' }),
  text: richLabel([28, 42, 300, 62], '', 'paper', { size: 19, wrap: true, autoSize: 'shrink' }),
  gifts: cellList([334, 12, 228, 88], 'itemNew_84', { layout: 'row', scroll: 'none', align: 'center' }),
  btn_get: button([574, 26, 150, 60], '领取'),
  done: label([574, 26, 150, 60], '已领取', 'paperTitle', { color: '#1f7a3a', ...centred }),
});

/** One of the two things that the shop takes. */
const accepted = <N extends string>(name: N, x: number, shape: string, title: string) =>
  ({
    [`${name}Plate`]: panel([x, 146, 254, 242], 'plain'),
    [`${name}Sign`]: image([x + 42, 154, 170, 170], picture(token(shape)), {}, passive),
    [`${name}Name`]: label([x + 12, 330, 230, 44], title, 'gold', { size: 24, ...centred }),
  }) as Readonly<Record<`${N}Plate` | `${N}Sign`, NodeDef<'image'>>> & Readonly<Record<`${N}Name`, NodeDef<'text'>>>;

/**
 * Each call of `accepted` adds three nodes named after its first argument: 'medal' gives
 * `medalPlate`, `medalSign` and `medalName`. The cast there keeps those names in the type, which
 * computed keys would lose. The plates span 444 to 698 and 722 to 976, so together they are as
 * wide as the note below them.
 */
const huodongzailin = definePackage('huodongzailin', {
  boxTab: boxTab('ribbon', 'ruby'),
  encoreKind,
  encoreTask,
  n_huodong_ui: screen(boxWindow, { opaque: true }),
  n_lanmu11: component(BOX_PAGE, {
    bg: loader([0, 0, ...BOX_PAGE], { fit: 'scaleFree' }, passive),
    board: loader([14, 28, 260, 560], { fit: 'scaleFree' }, passive),
    doll: loader([40, 36, 208, 176], { fit: 'scale' }, passive),
    kinds: list([36, 216, 218, 186], { item: 'encoreKind', lineGap: 4, scroll: 'none', selection: 'single' }),
    rewards: loader([50, 404, 188, 96], { fit: 'scale' }, passive),
    btn_buy: button([44, 504, 200, 72], ''),
    tasks: list([284, 28, 744, 560], { item: 'encoreTask', lineGap: 6, selection: 'none' }),
  }),
  n_lanmu10: component(BOX_PAGE, {
    ground: image([0, 0, ...BOX_PAGE], picture(counter), {}, passive),
    title: label([440, 44, 540, 60], '活动兑换', 'headline', { size: 42, ...centred }),
    line: divider([500, 112, 420]),
    ...accepted('medal', 444, 'medal-skull', '猩红勋章'),
    ...accepted('key', 722, 'skeleton-key', '猩红钥匙'),
    note: panel([444, 408, 532, 156], 'note'),
    text: label(
      [472, 420, 476, 130],
      '猩红勋章、猩红钥匙和猩红之血可以在兑换工坊的“庆典”一栏兑换奖励，宴会结束之后也不会失效。',
      'paper',
      { size: 22, wrap: true, align: 'center', autoSize: 'shrink' },
    ),
  }),
});
export default huodongzailin;

declare module '@/engine/ui/view' {
  interface UIPackages {
    huodongzailin: typeof huodongzailin;
  }
}
