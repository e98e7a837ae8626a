/*
 * One row for each suit, with its id and icon from its place in SUITS; every suit must have texts
 * for two, four and six pieces.
 */
import { SUIT_PIECES, SUITS } from '../kit/abilities';
import { table } from '../kit/table';

export default table(
  'goods_att1',
  SUITS.map(([name, two, four, six], i) => ({
    id: i + 1,
    name,
    icon1: `tz_${i + 1}`,
    zuhe: SUIT_PIECES.join('|'),
    name2: `${name}·二`,
    name4: `${name}·四`,
    name6: `${name}·六`,
    des_2: two!.text,
    des_4: four!.text,
    des_6: six!.text,
  })),
  1,
);
