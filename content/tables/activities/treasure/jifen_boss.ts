import { PETS } from '#content/tables/kit/cast';
import { table } from '#content/tables/kit/table';

export default table(
  'mGift.paraseJiFenBossData',
  PETS.filter((pet) => pet.quality > 4).map(({ name }, i) => ({ id: i + 1, name, jf: 10 * (i + 1) })),
);
