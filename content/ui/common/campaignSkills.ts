/*
 * Builds three views of campaign skills: a HUD panel with counters and a row of icons, a screen to
 * choose a card, and a tooltip-like box with a text. The lists name their cells by key, `zxj_icon`
 * and `zxj_card`, so these keys and the `item` strings must change together. Loaders and most
 * texts start empty and are filled from outside.
 */
import { scooped } from '#content/art/frames';
import { draw, path } from '#content/art/svg';
import { component, image, list, loader } from '@/engine/ui/author';
import { button, label, panel, picture, ribbon, richLabel, screen, shade } from '../kit';

/** The skills that a campaign offers: the HUD's panel, the selection, and the explanation of one. */

const centred = { align: 'center', autoSize: 'shrink' } as const;
const small = { size: 18, autoSize: 'shrink' } as const;

/**
 * Two strokes on one outline: a wide blurred one for the halo and a thin bright one on top of it.
 */
const glow = draw(284, 384, (d) => {
  // The outline stays 13 px inside the picture. Half of the 12 px stroke takes 6 of them, which
  // leaves 7 for the blur before the edge would cut it.
  const edge = scooped(13, 13, 258, 358, 4);
  d.add(
    path(edge, { fill: 'none', stroke: '#ffe27a', 'stroke-width': 12, filter: d.blur(4) }),
    path(edge, { fill: 'none', stroke: '#fffbe6', 'stroke-width': 4 }),
  );
});

const caption = (line: number, text: string) => label([14, 56 + 24 * line, 124, 24], text, 'hint', small);
const counter = (line: number) => richLabel([138, 56 + 24 * line, 62, 24], '', 'name', { ...small, align: 'right' });

/**
 * Three cards take 3 × 284 + 2 × 20 = 892 of the 900 px list in `tc_zxj`, which does not scroll,
 * so a fourth would not fit.
 */
export const campaignSkills = {
  zxj_icon: component([60, 60], { icon: loader([3, 3, 54, 54]) }, { extension: 'button' }),
  /** Its right part is empty: the HUD's own buttons lie there. */
  list_zxj: component([316, 200], {
    bg: panel([0, 24, 214, 110], 'plain', { alpha: 0.85 }),
    /** Gives way to the time that is left, where there is an end. */
    txt_time: label([14, 30, 186, 26], '探索度', 'gold', { ...centred, size: 18 }),
    bosses: caption(0, '击败首领'),
    txt_bs: counter(0),
    events: caption(1, '完成事件'),
    txt_yc: counter(1),
    chests: caption(2, '开启宝箱'),
    txt_bx: counter(2),
    list: list([4, 138, 206, 60], { item: 'zxj_icon', layout: 'row', columnGap: 10, selection: 'none' }),
  }),
  zxj_card: component(
    [284, 384],
    {
      icon: loader([12, 12, 260, 360]),
      name: label([28, 196, 228, 44], '', 'title', centred),
      desc: richLabel([34, 248, 216, 100], '', 'body', { ...centred, wrap: true }),
      mark: image([0, 0, 284, 384], picture(glow), {}, { visible: false }),
    },
    { extension: 'button' },
  ),
  tc_zxj: screen({
    mask: shade(),
    ribbon: ribbon([400, 56, 480]),
    heading: label([470, 66, 340, 48], '选择战役技能', 'title', centred),
    list: list([190, 160, 900, 384], {
      item: 'zxj_card',
      layout: 'row',
      scroll: 'none',
      align: 'center',
      columnGap: 20,
      selection: 'none',
    }),
    btn_ok: button([510, 578, 260, 72], '确定'),
  }),
  tc_shuxing: component(
    [320, 130],
    {
      bg: panel([0, 0, 312, 130], 'tooltip'),
      text: richLabel([18, 12, 276, 106], '', 'body', { autoSize: 'shrink', wrap: true }),
    },
    { opaque: true },
  ),
};
