import { attribute, attributeSet } from '../kit/attributes';
import { CHARACTERS } from '../kit/cast';
import { table } from '../kit/table';

const LEVELS = 50;

export default table(
  'mRole.parseRoleLevel',
  CHARACTERS.flatMap(({ id, star }) =>
    Array.from({ length: LEVELS }, (_, i) => {
      const level = i + 1;
      const growth = (0.6 + 0.2 * star) * level;
      // Equipment outgrows the first levels soon; the later ones keep up with it.
      const surge = 0.0025 * growth ** 3;
      return {
        id: 100 * id + level,
        type: id,
        level,
        exp: 10 * Math.round(8 * level + 1.6 * level * level),
        attribute1: attributeSet(
          12 + 3.4 * growth + surge,
          6 + 1.8 * growth + 0.4 * surge,
          120 + 32 * growth + 20 * surge,
        ),
        // A follower gives one percent of its attributes a level.
        attribute2: attributeSet(0, 0, 0, attribute('attack_per', 100 * level)),
      };
    }),
  ),
);
