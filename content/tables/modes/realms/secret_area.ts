import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** Rewards for abyss floors; the first six are on the endless track too. */
export default table(
  'mXSHD.parseSecretArea',
  Array.from({ length: 10 }, (_, i) => ({
    id: i + 1,
    receive1: 10 * (i + 1),
    receive2: i < 6 ? 5 * (i + 1) : 0,
    reward1: gift(`210002;${120 + 20 * i}|210017;${10 * (i + 1)}|100113;${2 + i}`, '秘境投资'),
    reward2: gift(`210002;${100 + 20 * i}|210017;${30 * (i + 1)}`, '秘境投资·珍藏'),
  })),
);
