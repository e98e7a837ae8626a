/*
 * Holds shared options, bar pictures and small components for several screens. `parts` keeps the
 * components, and `gauges` and `smallButton` place them by name, so a package that uses these
 * helpers needs the entries of `parts` under the same keys. Visibility is left to the caller: the
 * gauges and the default glow start hidden.
 */
import { barFill, barTrack, chosen, roundButton as roundSign } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { component, image, loader, nest } from '@/engine/ui/author';
import type { NodeOptions, Rect } from '@/engine/ui/schema';
import { label, panel, picture } from '../kit';

export const HIDDEN = { visible: false } as const;
export const PASSIVE = { touchable: false } as const;
export const ONE_LINE = { autoSize: 'shrink', wrap: false } as const;
export const CENTRED = { ...ONE_LINE, align: 'center' } as const;
export const BUTTON = { extension: 'button', button: { downScale: 0.96 } } as const;
/**
 * Lets the contents follow their component, which is how a gauge designed 180 wide fits the width
 * that `gauges` is given.
 */
const FILL = { relate: ['width', 'height'] } as const;

/** A loader that stretches its picture. */
export const stretched = (rect: Rect, options: NodeOptions = {}) => loader(rect, { fit: 'scaleFree' }, options);

/**
 * Drawn once and shared by the glows. Options passed to `glow` replace `HIDDEN` as a whole, so a
 * caller who passes some has to repeat it to start hidden.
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
 * The fill lies 2 inside the track on each side: 2 + 176 + 2 = 180. The label stands out 2 above
 * and below, which gives the digits more height than the bar has.
 */
const gaugeOf = (look: 'hp' | 'mp') =>
  component([180, 22], {
    track: image([0, 0, 180, 22], TRACK, {}, FILL),
    bar: image([2, 2, 176, 18], FILLS[look], { fill: 'horizontal' }, FILL),
    n2: label([0, -2, 180, 26], '', 'number', { size: 18, align: 'center' }, FILL),
  });

const signButton = (shape: string) =>
  component(
    [60, 60],
    { face: image([6, 6, 48, 48], picture(roundSign({ symbol: shape }, 48, RAMPS.sapphire))) },
    BUTTON,
  );

/**
 * `planEntry` puts its glow between the plate and the title, so the title stays on top.
 */
export const parts = {
  gauge_hp: gaugeOf('hp'),
  gauge_mp: gaugeOf('mp'),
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

/** The health bar, and the mana bar that far from it. */
export const gauges = (x: number, y: number, width: number, [dx, dy]: readonly [number, number]) => ({
  n22: nest([x, y, width, 22], 'gauge_hp', parts.gauge_hp, { ...HIDDEN, ...PASSIVE }),
  n23: nest([x + dx, y + dy, width, 22], 'gauge_mp', parts.gauge_mp, { ...HIDDEN, ...PASSIVE }),
});

/**
 * The union limits `name` to keys that exist in `parts`, so the name and the component can't drift
 * apart.
 */
export const smallButton = (
  x: number,
  y: number,
  name: 'btn_info' | 'btn_bag' | 'btn_bonus',
  options: NodeOptions = {},
) => nest([x, y, 60, 60], name, parts[name], options);
