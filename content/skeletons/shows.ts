import { during } from '#content/art/light';
import { bodyOf, CHARACTERS } from '#content/tables/kit/cast';
import { FX, SHOW } from '#content/tables/kit/fx';
import { HEROES } from './heroes';
import { portrait } from './kit/portrait';
import { cutIn } from './kit/shows/cutIn';
import { appear, blast, pop, ripple, visible } from './kit/shows/moves';
import { circleOf, emblem, veil } from './kit/shows/props';
import { REPERTOIRE } from './kit/shows/repertoire';
import { play, staged } from './kit/shows/stage';

const { skill: SKILL, ultimate: ULTIMATE } = SHOW;
const SIGN_SIZE = 170;
/** The victim stands in the middle of the screen, and the boss's bar hangs above it. */
const ULTIMATE_SIZE = 0.9;
const NIGHT = '#05030f';

/** Each character's own effects. They share a skeleton, so the first main skill of a fight loads the ultimate too. */
export default CHARACTERS.map((character) => {
  const { tones, sign, skill, ultimate } = REPERTOIRE[character.id]!;
  const hero = HEROES.find(({ name }) => name === String(bodyOf(character)))!;
  const { hit, frames, timeStop } = ULTIMATE;
  return staged(String(FX.show(character.id)), {
    skill: {
      frames: SKILL.frames,
      onVictim: true,
      pieces: [ripple(tones, SKILL.hit, 110), skill, blast(tones, SKILL.hit, 0.4)],
    },
    cutIn: cutIn(portrait(hero), tones, emblem(sign, [tones[0], tones[0], tones[1], tones[3]], SIGN_SIZE)),
    ground: {
      frames,
      pieces: [
        // The shade of the time stop is gone before the hit, whose light needs a dark ground.
        play(veil(NIGHT), timeStop - 4, frames, (t, f) => ({
          y: -90,
          s: 8,
          sy: 0.7,
          a: 0.65 * during(f, timeStop - 4, timeStop) * visible(t, 0.01, 0.45),
        })),
        appear(circleOf(tones), 12, hit + 12, [0, 0], () => ({ s: 1.5, a: 0.8 })),
        [0, 4].map((later) => ripple(tones, hit + later, 420 - 25 * later, [0, 0], 16)),
        blast(tones, hit, 1.3),
      ],
    },
    ultimate: { frames, onVictim: true, size: ULTIMATE_SIZE, pieces: [ultimate, pop(tones, hit, [0, 0], 130)] },
  });
});
