import type { ButtonLook } from '#content/art/frames';
import { component, graph, image, list, nest, type UseOptions } from '@/engine/ui/author';
import type {
  ComponentDef,
  ComponentOptions,
  InputOptions,
  ListOptions,
  NodeDef,
  NodeOptions,
  Rect,
} from '@/engine/ui/schema';
import * as pictures from './pictures';
import { bleed, cells, controls, rowFace } from './shared';
import { label, type Style, styles } from './style';

/**
 * The words in which windows are laid out. Each answers one child; its rectangle is what a finger can hit, whatever
 * shadow the picture throws around it.
 */

type Shared = typeof controls;
const use = <K extends keyof Shared & string>(
  rect: Rect,
  name: K,
  options: UseOptions = {},
): NodeDef<'component', Shared[K]> =>
  nest(rect, `ui://common/${name}`, controls[name] as ComponentDef, options) as never;

/**
 * A body: `ink` and `paper` with ornaments (at least 130 × 130), `tooltip` without, `plain` and `note` for groups, rows
 * and small plates, `inset` and `paperInset` for what lies deeper.
 */
export const panel = (
  rect: Rect,
  look: keyof typeof pictures.panels = 'ink',
  options: NodeOptions = {},
): NodeDef<'image'> => image(bleed(rect), pictures.panels[look], {}, options);

/** A banner for a title; 72 high. */
export const ribbon = ([x, y, w]: readonly [number, number, number], options: NodeOptions = {}): NodeDef<'image'> =>
  image([x, y, w, 72], pictures.ribbon, {}, options);

export const divider = ([x, y, w]: readonly [number, number, number]): NodeDef<'image'> =>
  image([x, y, w, 16], pictures.divider);

/** Larger than the stage, so that it covers it also while a pop-up zooms in from half its size. */
export const BEHIND: Rect = [-800, -450, 2880, 1620];

/** A painting of 16:9 that also covers a screen of 4:3 (1280 × 960). */
export const BACKDROP: Rect = [-214, -121, 1708, 961];

/** Darkens what lies behind; takes the taps that miss the panel. */
export const shade = (options: NodeOptions = {}): NodeDef<'graph'> =>
  graph(BEHIND, { shape: 'rect', color: 'rgba(4,6,16,0.72)' }, { relate: ['width', 'height'], ...options });

/** Lies under a panel's picture and keeps taps on it from the shade behind. */
export const floor = (rect: Rect): NodeDef<'graph'> => graph(rect, { shape: 'rect' });

/** A plaque with a title: `gold` for what the player came for, `blue` beside it, `red` for what can't be undone. */
export const button = (rect: Rect, title: string, look: ButtonLook = 'gold', options: UseOptions = {}) => {
  const height = rect[3] >= 66 ? 72 : rect[3] >= 54 ? 60 : 48;
  return use(rect, `btn_${look}_${height}`, { title, ...options });
};

export type Sign = 'close' | 'back' | 'plus' | 'minus' | 'next' | 'previous' | 'help';
/** A round button of 60 × 60 with a drawn sign. */
export const roundButton = (x: number, y: number, sign: Sign, options: UseOptions = {}) =>
  use([x, y, 60, 60], `btn_${sign}`, options);

export const check = (rect: Rect, title = '', options: UseOptions = {}) => use(rect, 'check', { title, ...options });
export const roundCheck = (rect: Rect, title = '', options: UseOptions = {}) =>
  use(rect, 'check_round', { title, ...options });
export const radio = (rect: Rect, title = '', options: UseOptions = {}) => use(rect, 'radio', { title, ...options });
export const slider = (rect: Rect, options: UseOptions = {}) => use(rect, 'slider', options);
export const combo = (rect: Rect, options: UseOptions = {}) => use(rect, 'combo', options);
export const bar = (rect: Rect, look: (typeof pictures.BAR_LOOKS)[number], options: UseOptions = {}) =>
  use(rect, `bar_of_${look}`, options);
export const spinner = (x: number, y: number) => use([x, y, 96, 96], 'spinner');

/** Tabs of one controller: a column at the side or a row on top, named `tab0`, `tab1` … */
export function tabs<const T extends readonly string[]>(
  place: 'side' | 'top',
  [x, y]: readonly [number, number],
  controller: string,
  titles: T,
  width = place === 'side' ? 160 : 150,
): Record<`tab${number}`, NodeDef<'component', Shared['tab_side']>> {
  const [dx, dy] = place === 'side' ? [0, 74] : [width + 4, 0];
  return Object.fromEntries(
    titles.map((title, i) => [
      `tab${i}`,
      use([x + dx * i, y + dy * i, width, place === 'side' ? 68 : 56], `tab_${place}`, {
        title,
        selects: [controller, i],
      }),
    ]),
  );
}

/** A full-screen component. What isn't tied to an edge stays in its middle when the screen is wider than 1280 × 720. */
export function screen<
  const C extends Readonly<Record<string, NodeDef>>,
  const O extends ComponentOptions = { extension: 'component' },
>(children: C, options?: O) {
  const middle = { relate: ['center', 'middle'] } as const;
  const placed = Object.entries(children).map(([name, node]) => [
    name,
    node.kind === 'group' ? node : { ...middle, ...node },
  ]);
  return component([1280, 720], Object.fromEntries(placed) as C, options);
}

/** Stars in a row, 30 pixels each; code sets `value`. */
export const stars = (x: number, y: number, value = 0, max = 5) => use([x, y, max * 30, 30], 'stars', { value, max });

/**
 * What every dialog has: the shade, a panel in the middle of the screen, its title and the button to close. The names
 * of those that code reaches can be given.
 */
export function popup<
  const M extends string = 'mask',
  const T extends string = 'title',
  const C extends string = 'btn_close',
>(
  [w, h]: readonly [width: number, height: number],
  title: string,
  names: { mask?: M; title?: T; close?: C } = {},
  look: 'paper' | 'ink' = 'paper',
) {
  const [x, y] = [(1280 - w) / 2, (720 - h) / 2 + 10];
  return {
    [names.mask ?? 'mask']: shade(),
    floor: floor([x, y, w, h]),
    ribbonFloor: floor([x + w / 2 - 200, y - 38, 400, 72]),
    board: panel([x, y, w, h], look),
    ribbon: ribbon([x + w / 2 - 200, y - 38, 400]),
    [names.title ?? 'title']: label([x + w / 2 - 140, y - 28, 280, 48], title, 'title', {
      align: 'center',
      autoSize: 'shrink',
    }),
    [names.close ?? 'btn_close']: roundButton(x + w - 38, y - 24, 'close'),
  } as unknown as Record<NoInfer<M> | 'floor', NodeDef<'graph'>> &
    Record<'board' | 'ribbon', NodeDef<'image'>> &
    Record<NoInfer<T>, NodeDef<'text'>> &
    Record<NoInfer<C>, NodeDef<'component', Shared['btn_close']>>;
}

/** A row of a list that can be chosen, with its content. */
export function row<const R extends Readonly<Record<string, NodeDef>>>([w, h]: readonly [number, number], content: R) {
  return component(
    [w, h],
    { ...rowFace(w, h), ...content },
    {
      extension: 'button',
      button: { mode: 'radio' },
      controllers: { button: ['up', 'selected'] },
    },
  );
}

type Cells = typeof cells;
/** Layouts are named after the fillers of item cells; see `cells`. */
export type CellLayout = 'item' | 'itemNew' | 'itemCost' | 'itemNamed' | 'itemPlain';

/** One item cell; its rectangle is 110 wide (or any size of that shape). */
export const cell = <K extends CellLayout>(
  rect: Rect,
  layout: K,
  options: UseOptions = {},
): NodeDef<'component', Cells[K]> =>
  nest(rect, `ui://common/${layout}`, cells[layout] as ComponentDef, options) as never;

/** A list of item cells, in lines that fill the rectangle or in one row. */
export const cellList = (
  rect: Rect,
  layout: CellLayout | `${CellLayout}_84` = 'itemNew',
  options: ListOptions = {},
  more: NodeOptions = {},
): NodeDef<'list'> =>
  list(
    rect,
    { item: `ui://common/${layout}`, layout: 'flowRow', scroll: 'vertical', lineGap: 10, columnGap: 10, ...options },
    more,
  );

/** The red point; hidden until code shows it. */
export const badge = (x: number, y: number, options: NodeOptions = {}): NodeDef<'image'> =>
  image([x, y, 30, 30], pictures.marks.badge, {}, { visible: false, touchable: false, ...options });

/** A text input on its own ground, as two children: `<name>_bg` and `<name>`. */
export function field<const N extends string>(
  name: N,
  rect: Rect,
  value: InputOptions = {},
  style: Style = 'body',
): Record<`${N}_bg`, NodeDef<'image'>> & Record<N, NodeDef<'input'>> {
  const [x, y, w, h] = rect;
  return {
    [`${name}_bg`]: panel(rect, style.startsWith('paper') ? 'paperInset' : 'inset'),
    [name]: { kind: 'input', rect: [x + 16, y + 4, w - 32, h - 8], input: value, style: styles[style] },
  } as never;
}
