/*
 * Turns two compact tuple lists into the rows of one table: unlocks become rows of type 0,
 * first-visit guides rows of type 1. Both kinds share the `id` column, so a new entry needs an id
 * that neither list uses. `WALKING_GUIDE` is imported because a valley plot starts the same guide
 * through `yindao`.
 */
import { WALKING_GUIDE } from '../kit/oldTutorial';
import { table } from '../kit/table';

/**
 * `place` may be left out, as for ids 5, 7, 8 and 9; the row then gets `zhihui` 0.
 */
type Lock = readonly [
  id: number,
  module: string,
  open: string,
  name: string,
  text: string,
  tip: string,
  place?: string,
];

/** Features that unlock on the way: module, condition, and what the player reads before and after. */
const LOCKS: readonly Lock[] = [
  [1, 'zhuangbei', '2|1;1', '铁匠铺', '镶嵌宝石，合成与重铸装备。', '通关黑雾幽谷第一关后解锁', 'btn_equip'],
  [2, 'chouka', '2|1;2', '命运神祠', '召唤新的同伴。', '通关黑雾幽谷第二关后解锁', 'btn_mysc'],
  [4, 'shop', '1|6', '杂货铺', '用各种货币交换物品。', '达到6级后解锁', 'btn_shop'],
  [5, 'jiayuanxitong', '1|10', '家园', '在浮空城，建造属于自己的街道。', '达到10级后解锁'],
  [6, 'duihuan', '1|12', '兑换工坊', '把材料换成想要的东西。', '达到12级后解锁', 'btn_duihuan'],
  [7, 'trialtower', '1|15', '月神梦境', '在秘境中，推开一扇又一扇门。', '达到15级后解锁'],
  [8, 'wuguangshenyuan', '2|2;5', '无光深渊', '在秘境中，每下一层，世界就安静一点。', '通关锈铁矿坑后解锁'],
  [9, 'wujinmoshi', '2|3;5', '无尽噩梦', '在秘境中，与噩梦里的恶魔打赌。', '通关恸哭回廊后解锁'],
  [12, 'chongwuxt2', '2|1;3', '召唤兽', '带上召唤兽一起战斗。', '通关黑雾幽谷第三关后解锁', 'btn_pet'],
];

/**
 * `pictures` is a count: 2 for guide 101 gives `yd_101_1|yd_101_2`. The text holds one part for
 * each picture, split by `|`, so change both together.
 */
type Guide = readonly [id: number, start: string, pictures: number, text: string];

/**
 * Guides of first visits: 1 a window, with its tab behind a ";", 2 an item, 9 the mist that begins
 * to hurt, by the time left.
 */
const GUIDES: readonly Guide[] = [
  [25, '0|0', 1, '完成冒险手册的任务，领取奖励并开启新的章节。'],
  [46, '0|46', 1, '月卡生效期间，每天都可以回来领取一份奖励。'],
  [48, '0|48', 1, '月卡上列出的特权，在有效期内始终生效。'],
  [101, '1|dungeons', 2, '选择章节与关卡，消耗体力即可出发。|击败首领，才能把战利品带回城里。'],
  [102, '1|jueseentry', 1, '在这里查看所有同伴，并让他们变强。'],
  [103, '1|zhuangbei;1', 1, '三颗相同的宝石，可以合成一颗更好的。'],
  [104, '1|chongwuxt2;0', 2, '召唤兽会跟随你战斗。|升阶与突破能让它们更加可靠。'],
  [105, '2|190002', 1, '战斗时点击魔力锁链捕捉小怪，用得越多越容易成功。'],
  [106, '2|200004', 1, '集齐预言碎片，献给预言之石，听听它的预言。'],
  [WALKING_GUIDE, '0|107', 1, '拖动摇杆就能移动。靠近同伴可以交谈，靠近怪物就会开战。'],
  [110, '0|110', 2, '捡到的东西都在背包里。点击屏幕右侧的背包按钮。|带绿色箭头的装备更好：点击它，再点击“穿戴”。'],
  [40, '9|0', 1, '黑雾追上来了，它会不断吞噬生命。尽快找到出口。'],
];

/**
 * Icon names are built from the id, so renumbering a row also changes the picture it asks for:
 * lock 4 wants `jiesuo_4`. `openlevel` follows the id as well.
 */
export default table('mInitGuide.parseData', [
  ...LOCKS.map(([id, activation, open, name, text, zhihuitxt, zhihui = 0]) => ({
    id,
    type: 0,
    activation,
    open,
    openeffect: 't0',
    openlevel: id,
    shield: 0,
    explainicon: `jiesuo_${id}`,
    opentxt: `${name}|${text}`,
    zhihuitxt,
    zhihui,
  })),
  ...GUIDES.map(([id, activation, pictures, opentxt]) => ({
    id,
    type: 1,
    activation,
    openeffect: 0,
    shield: 0,
    explainicon: Array.from({ length: pictures }, (_, i) => `yd_${id}_${i + 1}`).join('|'),
    opentxt,
  })),
]);
