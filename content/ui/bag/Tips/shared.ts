/*
 * Supplies the text styles, the scrolling pane and the placement helper that tip layouts are built
 * from, plus two small components used through it. A layout calls `placing` once with a table of
 * components and gets back a function that nests any of them by name at a position. `shared` is
 * that function bound to the table here, so a misspelt component name fails at compile time.
 */
import { RAMPS } from '#content/art/palette';
import { medallion } from '#content/art/tips';
import { button, label, panel, picture, richLabel, roundButton, type Style } from '#content/ui/kit';
import { component, image, nest, type UseOptions } from '@/engine/ui/author';
import type { ComponentDef, Rect, TextStyle } from '@/engine/ui/schema';

export const SHRINK = { autoSize: 'shrink' } as const;
export const CENTERED = { ...SHRINK, align: 'center' } as const;
export const FIT = { fit: 'scale' } as const;
export const STRETCH = { fit: 'scaleFree' } as const;

/**
 * `more` is spread last, so a caller can override the size, the height fitting or the alignment
 * set here.
 */
export const flowing = (width: number, style: Style, more: TextStyle = {}) =>
  richLabel([0, 0, width, 26], '', style, { size: 20, autoSize: 'height', valign: 'top', ...more });

/** A text that scrolls when it is longer than its place. */
export const pane = (width: number, style: Style, more: TextStyle = {}) =>
  component([width, 52], { des2: flowing(width, style, more) }, { scroll: 'vertical' });

/** Places components of a table by their names. */
export const placing =
  <T extends Record<string, ComponentDef>>(table: T) =>
  <K extends keyof T & string>(
    name: K,
    [x, y, height]: readonly [number, number, number?],
    options: UseOptions = {},
  ) => {
    // The width is the component's own, and so is the height unless a third number is given.
    // `count_picker` at [430, 452] becomes [430, 452, 420, 64], while `time_pane` at [434, 300,
    // 96] keeps its width of 412 but is 96 high instead of 52.
    const [w, h] = table[name]!.size;
    return nest([x, y, w, height ?? h], name, table[name], options);
  };

const FACE: Rect = [6, 6, 48, 48];

export const sharedParts = {
  tip_lock: component(
    [60, 60],
    {
      open: image(
        FACE,
        picture(medallion('padlock-open', RAMPS.ink, 48, RAMPS.steel)),
        {},
        { pages: { button: ['up'] } },
      ),
      shut: image(FACE, picture(medallion('padlock', RAMPS.ruby, 48)), {}, { pages: { button: ['selected'] } }),
    },
    { extension: 'button', button: { mode: 'check' }, controllers: { button: ['up', 'selected'] } },
  ),
  /** For `CountPicker`. */
  count_picker: component([420, 64], {
    btn_min: button([0, 0, 92, 60], '最小', 'dark'),
    btn_minus: roundButton(98, 0, 'minus'),
    ground: panel([164, 6, 92, 48], 'plain'),
    txt_num: label([166, 6, 88, 48], '1', 'number', { size: 24, ...CENTERED }),
    btn_plus: roundButton(262, 0, 'plus'),
    btn_max: button([328, 0, 92, 60], '最大', 'dark'),
  }),
};

export const shared = placing(sharedParts);
