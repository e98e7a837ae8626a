/*
 * Declares these windows as data: nodes with a box, a style and options. The parts find each other
 * by name, since the lists ask for 'dialogTab' and 'difficulty' as their items, so those keys of
 * `dialogParts` must keep their names. Boxes inside a popup count from the corner of the screen,
 * while those of a component count from its own corner.
 */
import { button, cell, label, panel, popup, richLabel, row, screen } from '#content/ui/kit';
import { tabs as tabPlates } from '#content/ui/kit/pictures';
import { bleed } from '#content/ui/kit/shared';
import { component, graph, image, list, loader, nest } from '@/engine/ui/author';

/** The smaller windows of a boss-summon event: its questions, the day before, and the difficulties. */

const passive = { touchable: false } as const;
const CENTRED = { align: 'center', autoSize: 'shrink', wrap: false } as const;
const ONE_LINE = { autoSize: 'shrink', wrap: false } as const;
/**
 * Sizes both the empty slot `n7` in `difficulties_ui` and the component `tiaozhan_1`, so the page
 * fits the slot exactly.
 */
export const PAGE = [820, 440] as const;
export const ROW = [780, 84] as const;

/**
 * Each plate is tied to one page of the `button` controller, so one shows while the other is
 * hidden. The page names must match those in `controllers`.
 */
const tab = component(
  [200, 60],
  {
    off: image(bleed([0, 0, 200, 60]), tabPlates.top, {}, { pages: { button: ['up'] } }),
    on: image(bleed([0, 0, 200, 60]), tabPlates.topOn, {}, { pages: { button: ['selected'] } }),
    title: label([10, 0, 180, 60], '', 'title', { size: 23, ...CENTRED }),
  },
  { extension: 'button', button: { mode: 'radio' }, controllers: { button: ['up', 'selected'] } },
);

/**
 * `n8` comes last and covers the whole row with a dark veil; being passive, it lets touches
 * through. The three texts end at 252, 590 and 760, so they don't run into each other.
 */
const difficulty = row(ROW, {
  emblem: loader([14, 10, 64, 64], { fit: 'scale' }, passive),
  n0: label([92, 10, 160, 64], '', 'title', ONE_LINE),
  n1: label([260, 10, 330, 64], '', 'body', { size: 20, wrap: true, autoSize: 'shrink' }),
  n2: label([600, 10, 160, 64], '', 'gold', CENTRED),
  n8: graph([0, 0, ...ROW], { shape: 'rect', color: 'rgba(6,8,22,0.55)', radius: 10 }, passive),
});

/**
 * The four lines start 46 apart and are 44 high, which leaves 2 between them. From 380 to 900 they
 * are centred on 640.
 */
const line = (y: number) => richLabel([380, y, 520, 44], '', 'body', { size: 22, ...ONE_LINE });

export const dialogParts = {
  dialogTab: tab,
  difficulty,
  sjs_ty: screen({
    ...popup([640, 430], '上轮战绩结算', { mask: 'n18', title: 'n20', close: 'n2' }, 'ink'),
    n3: line(222),
    n4: line(268),
    n5: line(314),
    n6: line(360),
    n7: cell([598, 404, 84, 84], 'itemNew'),
    n8: button([530, 500, 220, 72], '确定'),
  }),
  /** Asks before a boss or its affixes change. */
  buff_ty: screen({
    ...popup([700, 400], '', { mask: 'n9', title: 'n17', close: 'n1' }),
    well: panel([314, 236, 160, 190], 'paperInset', passive),
    sign: loader([324, 262, 140, 140], { fit: 'scale' }, passive),
    n13: richLabel([494, 240, 470, 176], '', 'paper', { size: 22, wrap: true, autoSize: 'shrink' }),
    n6: label([314, 528, 660, 30], '', 'paperHint', { align: 'center', ...ONE_LINE }),
    n8: button([394, 446, 220, 72], '取消', 'blue'),
    n7: button([666, 446, 220, 72], '确定'),
  }),
  difficulties_ui: screen({
    ...popup([900, 590], '挑战', { mask: 'mask', title: 'title', close: 'n1' }, 'ink'),
    n2: list([230, 122, 600, 62], { item: 'dialogTab', layout: 'row', columnGap: 8, selection: 'single' }),
    n7: nest([230, 190, ...PAGE], 'ui://common/empty'),
  }),
  tiaozhan_1: component([...PAGE], {
    n1: label([10, 0, 800, 36], '', 'body', { size: 20, ...ONE_LINE }),
    n4: list([10, 42, 800, 398], { item: 'difficulty', lineGap: 8, scroll: 'vertical', selection: 'none' }),
  }),
};
