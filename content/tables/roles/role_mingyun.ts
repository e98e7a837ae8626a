/*
 * Pairs each character with each entry of the oath list. A row takes its id from `oathRow`, which
 * role_skill.ts also calls to point at oaths 3 and 5.
 */
import { attribute } from '../kit/attributes';
import { CHARACTERS, shardOf } from '../kit/cast';
import { oathRow } from '../kit/skills';
import { table } from '../kit/table';

/**
 * The position gives level, picture and price, so the third oath costs 30 shards; reordering the
 * list changes all three.
 */
const OATHS = [
  ['相遇之誓', '“从今天起，我们走同一条路。”', attribute('attack_per', 200)],
  ['同行之誓', '“累了就说，我会停下来等你。”', attribute('hp_per', 300)],
  ['守护之誓', '“你的身后，永远有我。”', attribute('def_per', 300)],
  ['信赖之誓', '“把剑借给我吧。我的，也借给你。”', attribute('crit_hurt', 500)],
  ['永恒之誓', '“哪怕星星都落下来，我也会找到你。”', attribute('attack_per', 600)],
] as const;

/** Five oaths with every character; what they give stays for good. */
export default table(
  'mRole.parseRoleMing',
  CHARACTERS.flatMap((one) =>
    OATHS.map(([name, txt, shiyue], i) => ({
      id: oathRow(one, i + 1),
      type: one.id,
      level: i + 1,
      name,
      png: i + 1,
      txt,
      need: `${shardOf(one)};${10 * (i + 1)}`,
      shiyue,
    })),
  ),
);
