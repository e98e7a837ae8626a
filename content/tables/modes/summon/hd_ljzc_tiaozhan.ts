/*
 * Passes the challenge's key, title and text, which promises lasting wounds, to the shared
 * builder.
 */
import { challenge } from '#content/tables/kit/summon';
import { table } from '#content/tables/kit/table';

export default table(
  'LingJianData.parse_tiaozhan',
  challenge('challenge_lingjian', '封印神灵', '在天亮之前让神灵归位。未能封印也不要紧，它的伤口会留到下一次挑战。'),
);
