/**
 * Turns a share of time into a share of the way by named curves. The wrappers derive most of the
 * Out and InOut curves from the In ones, and `easeOf` looks a curve up.
 */
export type EaseName =
  | 'linear'
  | 'sineIn'
  | 'sineOut'
  | 'sineInOut'
  | 'quadIn'
  | 'quadOut'
  | 'quadInOut'
  | 'circIn'
  | 'circOut'
  | 'circInOut'
  | 'backIn'
  | 'backOut'
  | 'cubicIn'
  | 'cubicOut'
  | 'cubicInOut'
  | 'bounceOut'
  | 'elasticOut';

/** From 0..1 of the time to 0..1 of the way; may overshoot between. */
export type Ease = (t: number) => number;

const reversed =
  (ease: Ease): Ease =>
  (t) =>
    1 - ease(1 - t);
/**
 * The curve at half size, then its mirror image: for `quadIn`, 0.25 gives 0.125 and 0.75 gives
 * 0.875.
 */
const bothWays =
  (ease: Ease): Ease =>
  (t) =>
    t < 0.5 ? ease(t * 2) / 2 : 1 - ease(2 - t * 2) / 2;

const sineIn: Ease = (t) => 1 - Math.cos((t * Math.PI) / 2);
const quadIn: Ease = (t) => t * t;
const cubicIn: Ease = (t) => t * t * t;
const circIn: Ease = (t) => 1 - Math.sqrt(1 - t * t);
/**
 * Goes backwards first: 0.5 gives about -0.088.
 */
const backIn: Ease = (t) => t * t * (2.70158 * t - 1.70158);

function bounceOut(t: number): number {
  if (t < 1 / 2.75) return 7.5625 * t * t;
  if (t < 2 / 2.75) return 7.5625 * (t - 1.5 / 2.75) ** 2 + 0.75;
  if (t < 2.5 / 2.75) return 7.5625 * (t - 2.25 / 2.75) ** 2 + 0.9375;
  return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375;
}

const eases: Readonly<Record<EaseName, Ease>> = {
  linear: (t) => t,
  sineIn,
  sineOut: reversed(sineIn),
  sineInOut: bothWays(sineIn),
  quadIn,
  quadOut: reversed(quadIn),
  quadInOut: bothWays(quadIn),
  cubicIn,
  cubicOut: reversed(cubicIn),
  cubicInOut: bothWays(cubicIn),
  circIn,
  circOut: reversed(circIn),
  circInOut: bothWays(circIn),
  backIn,
  backOut: reversed(backIn),
  bounceOut,
  // At 1 the formula alone would give about 1.0005, so the ends are returned exactly.
  elasticOut: (t) => (t === 0 || t === 1 ? t : 2 ** (-10 * t) * Math.sin(((t - 0.075) * 2 * Math.PI) / 0.3) + 1),
};

/** The easing of that name; linear for a name that isn't known. */
export function easeOf(name: string | undefined): Ease {
  // Only own keys count, or `toString` would find an inherited function.
  return Object.hasOwn(eases, name ?? '') ? eases[name as EaseName] : eases.linear;
}
