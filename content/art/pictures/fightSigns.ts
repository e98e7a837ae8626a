/*
 * Gathers fight icons in one table from address to art. The series helpers fill numbered address
 * patterns for heads, skills and elements, some at two sizes or in two folders, and a loop adds
 * the boss skills.
 */
import { RAMPS } from '../palette';
import { characterHeads, elementSigns, petHeads, skillIcons } from '../series';
import { skillOrb } from '../skillBar';
import type { Art } from '../svg';

const SKINS = 'module_korvanil';
const HUD = `${SKINS}/dixiacheng_fuben`;

// biome-ignore format: a table
const BOSS_SKILLS = [
  ['earth-crack', 'bronze'], ['dragon-breath', 'ruby'], ['raise-skeleton', 'violet'], ['snowflake-2', 'frost'],
  ['poison-cloud', 'jade'], ['chain-lightning', 'amber'], ['shadow-follower', 'violet'], ['enrage', 'ruby'],
  ['medusa-head', 'steel'], ['meteor-impact', 'amber'],
] as const;

/** Skills, heads and elements as the skill bar and the boss panels load them. */
const all: Record<string, Art> = {
  ...characterHeads(`${HUD}/tou_{}.png`, 160),
  ...characterHeads(`${HUD}/t{}.png`, 80),
  ...characterHeads(`${SKINS}/kaizhanxitong/renwut{}.png`, 160),
  ...petHeads(`${SKINS}/kaizhanxitong/zhst{}.png`, 160),
  ...skillIcons(`${SKINS}/zdjn/mk{}.png`, 200),
  ...skillIcons(`${SKINS}/zdjn/rk{}.png`, 200),
  ...elementSigns(`${HUD}/shuxing{}.png`, 96),
};

// Position decides the file: 'earth-crack' at index 0 becomes b1.png and 'meteor-impact' at index
// 9 becomes b10.png, so an insertion in the middle would shift the later icons.
for (const [i, [shape, tone]] of BOSS_SKILLS.entries()) all[`${HUD}/b${i + 1}.png`] = skillOrb(shape, RAMPS[tone], 110);

export default all;
