/*
 * Makes the friendship rows of each character, with presents that include the character's own
 * shards.
 */
import { CHARACTERS, shardOf } from '../kit/cast';
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

/** Ten levels of friendship; every second one brings a present. */
export default table(
  'mRole.parseRoleImp',
  CHARACTERS.flatMap((one) =>
    Array.from({ length: 10 }, (_, i) => {
      const level = i + 1;
      const present = `${shardOf(one)};${level}|210002;${10 * level}`;
      // Odd levels carry 0 instead of a gift. Level 4 of character 9 has id 904, needs 240 and
      // gives 4 shards and 40 of 210002.
      return {
        id: 100 * one.id + level,
        type: one.id,
        level,
        need: 60 * level,
        gift: level % 2 ? 0 : gift(present, '好感度礼物'),
      };
    }),
  ),
);
