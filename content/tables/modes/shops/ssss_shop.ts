/*
 * Options for the shared shop builder; the prize id is derived from pet 122 by contractOf.
 */
import { contractOf } from '#content/tables/kit/cast';
import { eventShop } from '#content/tables/kit/eventShops';

export default eventShop('SandsData', {
  ...{ prize: [contractOf({ id: 122 }), 900], characters: [35, 30, 32], pet: 115 },
  ...{ points: 600, pointsName: '时沙羁约', isBoard: true },
});
