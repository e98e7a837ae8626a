/*
 * Builds the pieces that lie on the skill sheet: headings with their grounds, the cost list and
 * scrolling texts. Callers give a y and options, while x and width come from TEXT, so that
 * everything shares one column. The sheet spans 676 to 1084 and the column 704 to 1056, which
 * leaves 28 on both sides.
 */
import { label, richLabel, type Style } from '#content/ui/kit';
import { component, list, nest } from '@/engine/ui/author';
import type { NodeDef, NodeOptions, Rect } from '@/engine/ui/schema';
import { slot } from '../juese/parts';

/** The left edge of the sheet, and of the text on it. */
export const SHEET = 676;
export const TEXT = SHEET + 28;

/** A text that scrolls when it outgrows its box. */
export function scrollingPane<const N extends string>(name: N, size: readonly [number, number], style: Style) {
  // Starts one line high and grows with its text; the fixed size of the component around it is
  // what makes the overflow scroll.
  const text = richLabel([0, 0, size[0], 28], '', style, {
    size: 20,
    valign: 'top',
    autoSize: 'height',
    lineSpacing: 2,
  });
  return component(size, { [name]: text } as Record<N, NodeDef<'rich'>>, { scroll: 'vertical' });
}

export const headingGround = (y: number, options: NodeOptions = {}) => slot([TEXT, y, 352, 30], options);
export const heading = (y: number, text: string, options: NodeOptions = {}) =>
  label([TEXT + 28, y, 320, 30], text, 'paperTitle', { size: 20, autoSize: 'shrink' }, options);

export const costs = (y: number, options: NodeOptions = {}) =>
  list(
    [TEXT, y, 352, 152],
    { item: 'ui://common/itemCost', layout: 'row', columnGap: 24, align: 'center', selection: 'none' },
    options,
  );

const TEXT_PANE = [352, 60] as const;
/**
 * The keys must equal the names given to nest below, because bdjn_re registers the panes under
 * them. The height of 60 is a default: passive.ts nests both at 36.
 */
export const panes = {
  currentText: scrollingPane('curr_sec', TEXT_PANE, 'paper'),
  nextText: scrollingPane('next_sec', TEXT_PANE, 'paper'),
};
const paneAt = (y: number, height: number): Rect => [TEXT, y, TEXT_PANE[0], height];
export const currentText = (y: number, height: number, options: NodeOptions = {}) =>
  nest(paneAt(y, height), 'currentText', panes.currentText, options);
export const nextText = (y: number, height: number, options: NodeOptions = {}) =>
  nest(paneAt(y, height), 'nextText', panes.nextText, options);
