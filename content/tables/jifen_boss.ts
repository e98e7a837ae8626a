/*
 * Numbers the pets above quality 4 and gives them 10, 20, 30 and so on.
 */
import { PETS } from './kit/cast';
import { table } from './kit/table';

export default table(
  'mGift.paraseJiFenBossData',
  PETS.filter((pet) => pet.quality > 4).map(({ name }, i) => ({ id: i + 1, name, jf: 10 * (i + 1) })),
);
