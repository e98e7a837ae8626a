/*
 * Options for the shared shop builder; the prize id is derived from pet 130.
 */
import { contractOf } from '#content/tables/kit/cast';
import { eventShop } from '#content/tables/kit/eventShops';

export default eventShop('XingHongData', {
  ...{ prize: [contractOf({ id: 130 }), 900], characters: [9, 28, 25], pet: 118 },
  ...{ points: 6000, pointsName: '幽渊之枝' },
});
