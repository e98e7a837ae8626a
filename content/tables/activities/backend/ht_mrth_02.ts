/*
 * Builds one free pack with a fixed gift and four paid ones with contents to choose from. The
 * choices are made once, when the module loads, and the packs join their numbers with `|`. Each
 * dearer pack repeats the choices of the one before it and adds one more, so a change to the first
 * choice reaches all four paid packs.
 */
import { gift } from '#content/tables/kit/gifts';
import { product } from '#content/tables/kit/products';
import { table } from '#content/tables/kit/table';

const FREE = 101;
const CHOSEN = 102;
/**
 * The fixed items stay empty, since the options go in as the third argument.
 */
const choice = (items: string): number => gift('', '自选奖励', items);

const MATERIALS = choice('100113;5|196102;15|100103;60|196101;60|190002;20');
const TICKETS = choice('180000;3|171002;3|171001;150');
const CURRENCIES = choice('210002;200|210001;150000|210008;20|210013;60');
const RARE = choice('171003;3|200504;1|931000;1|100405;3');

/** Packs of the day. The player composes those that cost money. */
export default table('BgActivityData.ht_mrth_02', [
  { id: 1, name: '免费礼包', jltype: FREE, gdjiangli: gift('210002;50', '免费礼包'), xzjiangli: '', payid: 0 },
  {
    id: 2,
    name: '勇者礼包',
    jltype: CHOSEN,
    gdjiangli: '',
    xzjiangli: `${MATERIALS}`,
    payid: product(2106, '勇者礼包', 1),
  },
  {
    id: 3,
    name: '英雄礼包',
    jltype: CHOSEN,
    gdjiangli: '',
    xzjiangli: `${MATERIALS}|${TICKETS}`,
    payid: product(2107, '英雄礼包', 6),
  },
  {
    id: 4,
    name: '传奇礼包',
    jltype: CHOSEN,
    gdjiangli: '',
    xzjiangli: `${MATERIALS}|${TICKETS}|${CURRENCIES}`,
    payid: product(2108, '传奇礼包', 30),
  },
  {
    id: 5,
    name: '神话礼包',
    jltype: CHOSEN,
    gdjiangli: '',
    xzjiangli: `${MATERIALS}|${TICKETS}|${CURRENCIES}|${RARE}`,
    payid: product(2109, '神话礼包', 68),
  },
]);
