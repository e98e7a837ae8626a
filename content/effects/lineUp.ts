import { effect } from '#content/art/effect';
import { pulse, scatter } from '#content/art/light';
import { circle } from '#content/art/svg';
import { uiEffect } from '#content/art/uiEffects';

/** The light of the line-up window; both are played four times as large. */
export default {
  /** Motes that rise behind the cards. */
  7123: {
    ...effect([320, 180], 16, [320, 180], (d, t) => {
      const fill = d.radial('0 #fff3c8, 1 #ffd868 0');
      d.add(
        scatter(40, 7, (next) => {
          const life = (t + next()) % 1;
          return circle(320 * next(), 180 * next() - 6 * life, 0.8 + 1.2 * next(), { fill, opacity: pulse(life) });
        }),
      );
    }),
    center: [160, 90] as const,
  },
  /** A character is revived. The effect is played from far outside its card. */
  7168: uiEffect('levelUp', [100, 70, 56, 100], 'jade'),
};
