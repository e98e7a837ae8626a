import { AFFIXES, ATTRIBUTE_SETS, attribute } from '../kit/attributes';
import { table } from '../kit/table';

/** The four beasts that enchant equipment, with what two and four enchanted pieces add. */
const BEASTS = [
  [attribute('attack_per', 800), attribute('crit_hurt', 1500), attribute('skill_per', 1000)],
  [attribute('attack_speed_per', 600), attribute('violent_per', 500), attribute('attack_per', 1200)],
  [attribute('skill_per', 800), attribute('suck_per', 300), attribute('crit_hurt', 2000)],
  [attribute('def_per', 1000), attribute('hp_per', 1000), attribute('violent_per', 500)],
] as const;

ATTRIBUTE_SETS.push(
  ...AFFIXES.map(({ id, attribute: kind, values }) => ({
    id: 6000 + id,
    maxdc: 0,
    maxdef: 0,
    maxhp: 0,
    shuxing_type: `${kind};${100 * values[0]}`,
  })),
  ...BEASTS.flatMap(([own, two, four], i) => [
    { id: 5_000_001 + i, maxdc: 180, maxdef: 90, maxhp: 1500, shuxing_type: own },
    { id: 5_100_001 + i, maxdc: 0, maxdef: 0, maxhp: 0, shuxing_type: two },
    { id: 5_200_001 + i, maxdc: 0, maxdef: 0, maxhp: 0, shuxing_type: four },
  ]),
);

/** The sets of affixes and enchantments have fixed ids; the others are added by the tables that use them. */
export default table('mStove.parseAttr', ATTRIBUTE_SETS);
