/*
 * Collects the node options, pictures and small components that the line-up's screens build on.
 * The parts map is what the package registers, and gauge and smallButton nest an entry of it under
 * its own key, so the name and the component cannot drift apart. Pictures used in many places are
 * made once as constants.
 */
import { barFill, barTrack, chosen, roundButton as roundSign } from '#content/art/controls';
import { INK, RAMPS } from '#content/art/palette';
import { label, panel, picture } from '#content/ui/kit';
import { component, graph, image, loader, nest } from '@/engine/ui/author';
import type { NodeOptions, Rect } from '@/engine/ui/schema';

export const HIDDEN = { visible: false } as const;
export const PASSIVE = { touchable: false } as const;
export const ONE_LINE = { autoSize: 'shrink', wrap: false } as const;
export const CENTRED = { ...ONE_LINE, align: 'center' } as const;
export const BUTTON = { extension: 'button', button: { downScale: 0.96 } } as const;
/**
 * Ties a node's width and height to its parent, so that a gauge nested larger than 180 by 22
 * stretches its track, bar and number along.
 */
const FILL = { relate: ['width', 'height'] } as const;

/** A loader that stretches its picture. */
export const stretched = (rect: Rect, options: NodeOptions = {}) => loader(rect, { fit: 'scaleFree' }, options);

/**
 * One picture serves every glow. A glow reaches 4 beyond its rectangle on each side, so [0, 0,
 * 150, 60] becomes [-4, -4, 158, 68], and it starts hidden unless other options are given.
 */
const CHOSEN = picture(chosen());
/** The glow around what is selected. */
export const glow = ([x, y, w, h]: Rect, options: NodeOptions = HIDDEN) =>
  image([x - 4, y - 4, w + 8, h + 8], CHOSEN, {}, options);

export const TRACK = picture(barTrack(24));
export const FILLS = {
  hp: picture(barFill('hp', 20)),
  mp: picture(barFill('mp', 20)),
  boss: picture(barFill('boss', 20)),
};

/**
 * The bar lies 2 inside the track on all sides, 176 by 18, and is filled horizontally to show the
 * value. The number's box is taller than the track and overhangs it by 2 above and below.
 */
const gaugeOf = (look: 'hp' | 'mp') =>
  component([180, 22], {
    track: image([0, 0, 180, 22], TRACK, {}, FILL),
    bar: image([2, 2, 176, 18], FILLS[look], { fill: 'horizontal' }, FILL),
    n2: label([0, -2, 180, 26], '', 'number', { size: 18, align: 'center' }, FILL),
  });

/** For a list cell: the number stands over the bar. */
const slimGauge = (look: 'hp' | 'mp') =>
  component([60, 32], {
    track: graph([0, 22, 60, 10], { shape: 'rect', color: INK.night, radius: 4 }),
    bar: image([1, 23, 58, 8], FILLS[look], { fill: 'horizontal' }),
    n2: label([0, 0, 60, 24], '', 'number', { size: 18, align: 'center' }),
  });

/**
 * The visible face is 48 wide inside a button of 60, so the component extends 6 beyond the sign on
 * each side.
 */
const signButton = (shape: string) =>
  component(
    [60, 60],
    { face: image([6, 6, 48, 48], picture(roundSign({ symbol: shape }, 48, RAMPS.sapphire))) },
    BUTTON,
  );

/**
 * The keys of the gauges follow the pattern look_kind that the name type of gauge spells out;
 * renaming one here breaks that type.
 */
export const parts = {
  gauge_hp: gaugeOf('hp'),
  gauge_mp: gaugeOf('mp'),
  slim_hp: slimGauge('hp'),
  slim_mp: slimGauge('mp'),
  btn_info: signButton('open-book'),
  btn_bag: signButton('knapsack'),
  btn_bonus: signButton('linked-rings'),
  planEntry: component(
    [150, 60],
    {
      bg: panel([0, 0, 150, 60], 'plain'),
      chosen: glow([0, 0, 150, 60]),
      title: label([8, 8, 134, 44], '', 'gold', CENTRED),
    },
    BUTTON,
  ),
};

/** A health or mana bar, hidden until a mode shows it. */
export const gauge = (rect: Rect, name: `${'gauge' | 'slim'}_${'hp' | 'mp'}`) =>
  nest(rect, name, parts[name], { ...HIDDEN, ...PASSIVE });

export const smallButton = (
  x: number,
  y: number,
  name: 'btn_info' | 'btn_bag' | 'btn_bonus',
  options: NodeOptions = {},
) => nest([x, y, 60, 60], name, parts[name], options);
