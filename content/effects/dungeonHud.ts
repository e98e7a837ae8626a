import { effect } from '#content/art/effect';
import { scatter, TURN } from '#content/art/light';
import { circle } from '#content/art/svg';
import { uiEffect } from '#content/art/uiEffects';

/** Light around a figure, for a play that lies this far above and to the left of its feet. */
const blessing = (x: number, y: number, tone: Parameters<typeof uiEffect>[2]) =>
  uiEffect('levelUp', [x - 80, y - 200, 160, 224], tone);

/** Effects of the dungeon HUD and of the screens that end a run. */
export default {
  /** Black mist that billows out of the top left corner. */
  7044: effect([200, 200], 12, [200, 200], (d, t) => {
    const smoke = d.radial('0 #0c0418 .8, .55 #24093c .4, 1 #3a1260 0');
    d.add(
      scatter(22, 5, (next, i) => {
        const phase = (t * (11 / 12) + next()) * TURN;
        const [along, inward] = [next() * 140, next() * 14 + 5 * Math.sin(phase)];
        const radius = 52 - along * 0.2 + 5 * Math.cos(phase);
        return i % 2 ? circle(along, inward, radius, { fill: smoke }) : circle(inward, along, radius, { fill: smoke });
      }),
    );
  }),
  7048: uiEffect('sparkle', [-440, -150, 240, 220]),
  7054: blessing(152, 212, 'jade'),
  7055: blessing(152, 212, 'ruby'),
  7058: blessing(152, 212, 'sapphire'),
  7059: blessing(165, 250, 'gold'),
  7060: blessing(165, 250, 'violet'),
  7070: uiEffect('burst', [50, 60, 440, 240], 'gold'),
  7071: uiEffect('burst', [50, 60, 440, 240], 'ruby'),
  7073: uiEffect('sweep', [-70, -34, 440, 78]),
  7131: uiEffect('ring', [30, 25, 80, 80], 'aqua'),
  /** Under the feet of those who channel a portal. */
  7132: uiEffect('circle', [-62, -26, 124, 52], 'aqua'),
  7148: uiEffect('ring', [13, 32, 28, 28], 'jade'),
  7149: uiEffect('ring', [14, 27, 28, 28], 'sapphire'),
  7150: uiEffect('ring', [24, 35, 28, 28], 'violet'),
  7169: uiEffect('ring', [16, 13, 190, 24], 'violet'),
  7301: uiEffect('burst', [7, 7, 120, 120], 'jade'),
  7309: uiEffect('sweep', [-37, 117, 380, 48]),
};
