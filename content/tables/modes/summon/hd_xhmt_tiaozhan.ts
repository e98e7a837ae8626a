/*
 * Passes the blade ghost challenge's key, title and text, which promises lasting wounds, to the
 * shared builder.
 */
import { challenge } from '#content/tables/kit/summon';
import { table } from '#content/tables/kit/table';

export default table(
  'XingHongData.parse_tiaozhan',
  challenge(
    'challenge_xinghongmingtan',
    '封印刀魂',
    '在退潮之前削去刀魂的生命。未能封印也不要紧，它的伤口会留到下一次挑战。',
  ),
);
