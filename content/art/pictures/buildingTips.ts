/*
 * Fills one table from address to art with element signs, medallions and a heading, then adds a
 * showcase and a halo for each of four grades.
 */
import { RAMPS } from '../palette';
import { elementSigns } from '../series';
import { type Art, draw } from '../svg';
import { halo, heading, medallion, showcase } from '../tips';

const HOME = 'module_korvanil/jiayuanxitong_2';
const GRADES = [RAMPS.jade, RAMPS.sapphire, RAMPS.violet, RAMPS.amber];

/** What the building tip loads from the folder of the home. */
const all: Record<string, Art> = {
  ...elementSigns(`${HOME}/sx{}.png`),
  [`${HOME}/sx9.png`]: medallion('star-swirl', RAMPS.ink, 48),
  [`${HOME}/bb_4.png`]: heading(420, '#8a30d0', 0.6),
  [`${HOME}/bc_9.png`]: medallion('house', RAMPS.ink, 64),
  [`${HOME}/bc_10.png`]: medallion('flower-pot', RAMPS.ink, 64),
  [`${HOME}/bc_11.png`]: medallion('stone-bust', RAMPS.ink, 64),
};
// File numbers start at 1: jade at index 0 gives bb_1_1 and jzbj_1, amber at index 3 gives bb_1_4
// and jzbj_4.
for (const [i, tones] of GRADES.entries()) {
  all[`${HOME}/bb_1_${i + 1}.png`] = showcase(tones, 444, 160, [356, 78, 66]);
  all[`${HOME}/jzbj_${i + 1}.png`] = draw(140, 140, (d) => d.add(halo(d, tones, 70, 70, 34)));
}

export default all;
