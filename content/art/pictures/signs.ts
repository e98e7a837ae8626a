import { RAMPS } from '../palette';
import { buffFrame, buffSign, skillTile } from '../signIcon';
import { signs } from '../signs';
import type { Art } from '../svg';

/** Skill and buff icons by the addresses that the client forms of their numbers. */
const all: Record<string, Art> = {};

for (const [i, [, shape, tone]] of signs.skills.entries()) all[`skill/k${i + 1}.png`] = skillTile(shape, RAMPS[tone]);
for (const [i, [, shape, tone]] of signs.buffs.entries()) {
  const art = buffSign(shape, RAMPS[tone]);
  for (const folder of ['dixiacheng_fuben', 'dixiacheng_fuben_icon_s']) {
    all[`module_korvanil/${folder}/tb${i + 1}.png`] = art;
  }
}
for (const type of [1, 2, 3, 4]) all[`module_korvanil/dixiacheng_fuben/buff_${type}.png`] = buffFrame(type);

// The secret arts of the four suits, and their full sets.
const arts = [
  ['dragon-spiral', 'jade'],
  ['saber-toothed-cat-head', 'steel'],
  ['fire-silhouette', 'ruby'],
  ['turtle-shell', 'sapphire'],
  ['double-dragon', 'jade'],
  ['claws', 'steel'],
  ['feathered-wing', 'ruby'],
  ['snake-totem', 'sapphire'],
] as const;
for (const [i, [shape, tone]] of arts.entries()) all[`skill/k${1011 + i}.png`] = skillTile(shape, RAMPS[tone]);

export default all;
