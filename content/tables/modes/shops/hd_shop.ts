/*
 * Options for the shared event shop builder; this one is a board.
 */
import { eventShop } from '#content/tables/kit/eventShops';

export default eventShop('FuWengData', {
  ...{ prize: [200591, 900], characters: [28, 23, 20], pet: 123 },
  ...{ points: 600, pointsName: '时沙羁约', isBoard: true },
});
