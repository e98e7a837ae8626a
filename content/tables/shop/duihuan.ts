import { table } from '../kit/table';

type Offer = readonly [target: string, materials: string, limit?: number, shown?: string];
interface Tab {
  name: string;
  /** When it opens, and what it says until then. */
  open?: readonly [condition: string, text: string];
  offers: readonly Offer[];
}

/**
 * Tabs of the exchange workshop; limits count for good. An offer that shows "1;0" is seen by all, "2;n" from level n on,
 * "3;n" from floor n - 50 of the abyss on. Stages of the dungeon, up to 50, would hide it again with each new chapter.
 */
const TABS: readonly Tab[] = [
  {
    name: '材料',
    offers: [
      ['196102;1', '196101;5'],
      ['100113;1', '100112;6'],
      ['190002;1', '210001;3000|196101;3'],
      ['100405;1', '196102;30', 10],
      ['171002;1', '190003;20', 5, '2;15'],
      ['210014;60', '210004;20'],
      ['210015;10', '210004;20'],
    ],
  },
  {
    name: '装备',
    open: ['1;15', '达到15级后开启'],
    offers: [
      ['320301;1', '320201;3|196102;20'],
      ['320302;1', '320202;3|196102;20'],
      ['320401;1', '320301;3|210016;5', 1, '2;25'],
    ],
  },
  {
    name: '同伴',
    open: ['2;3;0', '通关锈铁矿坑后开启'],
    offers: [
      ['171001;5', '210008;10', 20],
      ['180000;1', '171001;10', 10],
      ['171003;1', '171001;30', 5],
      ['110018;1', '180001;100', 1, '2;30'],
    ],
  },
  {
    name: '深渊',
    open: ['2;4;0', '通关恸哭回廊后开启'],
    offers: [
      ['100203;1', '210017;50', 10, '3;60'],
      ['100204;1', '210017;200', 2, '3;60'],
    ],
  },
  {
    name: '迷雾',
    offers: [
      ['210002;50', '210054;10', 10],
      ['180000;1', '210054;60', 5],
      ['100114;1', '210054;25|196101;10', 10],
      ['100203;1', '210054;30', 3],
      ['171003;1', '210057;20', 10],
      ['180000;1', '210057;50', 5],
      ['100114;1', '210057;20|196101;10', 10],
    ],
  },
  {
    // What past and present festivals leave in the bag.
    name: '庆典',
    offers: [
      ['171002;1', '210037;5', 6],
      ['180000;1', '210036;2', 7],
      ['171003;2', '210035;25', 6],
      ['100114;1', '210035;10', 10],
      ['180000;1', '210048;10', 5],
      ['100113;2', '210048;3'],
    ],
  },
];

export default table(
  'mStove.parseDuihuan',
  TABS.flatMap(({ name, open, offers }, tab) =>
    offers.map(([target, need_item, xianzhi = '', xianshi = '1;0'], i) => ({
      id: 100 * (tab + 1) + i + 1,
      type: tab + 1,
      // The first row of a tab describes it.
      name: i ? '' : name,
      yeqian: i ? '' : (open?.[0] ?? ''),
      yeqian2: i ? '' : (open?.[1] ?? ''),
      target,
      need_item,
      xianzhi,
      xianshi,
      time1: 0,
      time2: 0,
    })),
  ),
);
