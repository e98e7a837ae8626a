import { at, during } from '#content/art/light';
import type { Ramp } from '#content/art/palette';
import { placed } from '#content/art/portrait';
import { g, rect } from '#content/art/svg';
import { SHOW } from '#content/tables/kit/fx';
import { type Actor, track } from '../rig';
import { many, mix } from './moves';
import { cut, drawn } from './props';
import { type Act, type Prop, play } from './stage';

/** The band lies below the middle of the screen, where it hides neither the caster nor its victim. */
const BAND = { y: 150, height: 190, slant: -4, stretch: 12 };
/** The head reaches out of the band. */
const BUST = { width: 460, height: 290, x: -130, middle: -975, span: 740 };

/** The portrait that sweeps over the screen when the time stops, with the sign of the skill behind it. */
export function cutIn(portrait: Actor, tones: Ramp, sign: Prop): Act {
  const { frames } = SHOW.cutIn;
  const [white, bright, middle, deep] = tones;
  const { y, height, slant, stretch } = BAND;
  const band = drawn((d) => {
    const edge = (top: number) =>
      rect(-80, top, 160, 5, 0, { fill: d.linear(`0 ${bright}, .5 ${white}, 1 ${bright}`, 0) });
    const fill = d.linear(`0 ${deep} .85, .42 ${middle}, .62 ${deep}, 1 ${deep} .85`, 0);
    return rect(-80, -height / 2, 160, height, 0, { fill }) + edge(-height / 2 - 5) + edge(height / 2);
  });
  const bust = drawn(
    (d) => {
      const fading = d.linear('0 #fff, .88 #fff, 1 #000');
      const mask = d.mask(rect(0, 0, d.w, d.h, 0, { fill: fading }));
      // The figure numbers its own definitions, apart from those of the drawing.
      return at(-d.w / 2, -d.h, g({ mask }, placed(d, portrait, 10, BUST.middle, BUST.span)));
    },
    false,
    BUST.width,
    BUST.height,
  );
  const open = (f: number) => track(f, [0, 0.05], [4, 1, 'out'], [frames - 5, 1], [frames, 0.02, 'in']);
  const onBand = (x: number, down = 0) => ({ x, y: y + down + x * Math.tan((slant * Math.PI) / 180), r: slant });
  const leaving = (f: number) => 1 - during(f, frames - 6, frames - 2);
  return {
    frames,
    pieces: [
      play(band, 0, frames, (_, f) => ({ ...onBand(0), sx: stretch, sy: open(f) })),
      many(12, (i, next) => {
        const [down, from] = [(next() - 0.5) * (height - 24), 2 + Math.floor(i * 1.5)];
        return play(cut(tones), from, from + 9, (t) => ({
          ...onBand(mix(800, -800, t), down),
          sx: 1.8,
          sy: 0.25,
          a: 0.7,
        }));
      }),
      play(sign, 3, frames - 2, (t, f) => ({
        ...onBand(track(f, [3, 420], [9, 130, 'out'], [frames, 105, 'even'])),
        a: Math.min(t * 6, leaving(f)),
      })),
      play(bust, 1, frames - 2, (_, f) => ({
        ...onBand(
          BUST.x + track(f, [1, -520], [7, -14, 'out'], [frames - 7, 10, 'even'], [frames, 420, 'in']),
          height / 2,
        ),
        a: Math.min(f / 4, leaving(f)),
      })),
    ],
  };
}
