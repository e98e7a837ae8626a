/*
 * Options for the shared event shop builder, without the board flag.
 */
import { eventShop } from '#content/tables/kit/eventShops';

export default eventShop('LingJianData', {
  ...{ prize: [200592, 900], characters: [38, 13, 12], pet: 125 },
  ...{ points: 6000, pointsName: '封神之枝' },
});
