/*
 * Builds the goods rows of currencies, props, materials, companions and home pieces as plain
 * arrays that other modules can import. Hand-written tuples go through `lines` or `piece`, which
 * fill in the columns that follow from quality, level or group; cards, shards, spirits, contracts,
 * books and statues are derived from the lists of characters, pets and books. Icons are asked for
 * while the rows are built, so a row already holds the number of its icon. It all runs once, when
 * the module loads, from top to bottom: a list or helper has to stand above the array that uses
 * it, or the import fails.
 */
import { type ItemIconKind, iconFor, iconOf, type Likeness, type Material, type OwnIcon } from '#content/art/icons';
import type { StreetPiece } from '#content/art/street';
import { SYNTYPE } from '@/config/rules/SYNTYPE';
import type { GoodsRow } from '@/config/tables/rows';
import { GameIds } from '@/core/const/GameIds';
import { LESSONS } from './abilities';
import {
  bodyOf,
  bookOf,
  CHARACTERS,
  cardOf,
  clothOf,
  contractOf,
  ELEMENT_TONES,
  ELEMENTS,
  type Element,
  isHero,
  NAMELESS_OATH,
  PETS,
  portraitOf,
  shardOf,
  spiritOf,
} from './cast';
import { fruitText } from './fruits';
import { STAMPS } from './stamps';
import { SUMMON_TOKENS } from './summonTokens';

/**
 * Partial, because a row names only the columns it needs and leaves the others out. The compiler
 * therefore catches a wrong column name or a wrong type in a literal, but not a missing `id` or
 * `name`. For tuples, `Line` and `Piece` close that gap by making these places mandatory; the rows
 * of companions are written as objects and have no such check.
 */
type Goods = Partial<GoodsRow>;

/** Warehouse tabs. */
const MATERIALS = 3;
/**
 * Reaches the `cangku` column through the common part that `PROP_ROWS` hands to `lines`, so the
 * outfits get it too, although `outfit` does not mention it. Currencies, the things of a dungeon
 * run and the cards of characters name no tab: their rows lack the column altogether, which is not
 * the same as a 0 in it.
 */
const PROPS = 4;
/**
 * The tab of shards, the nameless oath, spirits, contracts and books. Cards stay out of it, but
 * their duplicates lead here: `zhuanhua1` of a five-star card is 10 * (5 - 2) = 30 of its shard,
 * written as count;item. The shard's own `zhuanhua2` has another order, card;cap;item;count, and
 * ends in 5 * (5 - 2) = 15 of item 210008. Do not copy one format into the other column. Both
 * formulas subtract 2 from the stars, so a character of two stars would yield 0 of either.
 */
const COMPANIONS = 5;
/**
 * Set inside `piece`, so the statues inherit it by spreading the result of that function and need
 * not name it themselves.
 */
const HOME = 6;

/**
 * A row in short form, in the order in which `lines` unpacks it. The first five places cannot be
 * left out; whatever else a row needs goes into `more`, which may also replace a column that the
 * group or `lines` has set. The source of an item, `des3`, is usually given there, unless the
 * whole group shares one, as the materials do. `quality` does more than label the row: it is
 * passed on to the icon and, where the group gives no `order`, decides that as well.
 */
type Line = readonly [
  id: number,
  name: string,
  icon: ItemIconKind | OwnIcon,
  quality: number,
  des: string,
  more?: Goods,
];

/**
 * Turns short rows into goods. Later spreads win, so the order of precedence is: the defaults
 * `use` and `order`, then `common`, then the places of the tuple, then `more`. For 200501 of
 * quality 2, the default order is 202, `common` gives type 103 and the props tab, and `more` turns
 * the type into 110 and `use` into 0. The currencies bring order 900 in `common`, which replaces
 * 200 + quality. The position in the list is handed to `iconFor`, so a line inserted in the middle
 * changes that argument for the lines after it. Ids are not checked for duplicates.
 */
const lines = (common: Goods, rows: readonly Line[]): readonly Goods[] =>
  rows.map(([id, name, icon, quality, des, more], i) => ({
    use: 1,
    order: 200 + quality,
    ...common,
    id,
    name,
    icon: iconFor(icon, quality, i),
    quality,
    des,
    ...more,
  }));

/**
 * Short names for the two sets of token ids, bound by position: swapping the two entries would put
 * the names and texts of one event on the items of the other. Both sets are read through the same
 * four keys: `goldTicket`, `ticket`, `points` and `coin`. The shops in `eventShops` take their
 * currency from the same `coin` fields, so an id changed in `SUMMON_TOKENS` moves the item and the
 * price tag together, whereas a number typed in here would part them.
 */
const [abyss, gods] = [SUMMON_TOKENS.xingHong, SUMMON_TOKENS.lingJian];

/** Tickets, points and coins of the boss-summon events. */
const SUMMONING: readonly Line[] = [
  [
    abyss.goldTicket,
    '噩兆玉佩',
    'tribal-pendant ruby gold',
    5,
    '举起它，来的一定是凶物。',
    { des3: '每日掉落奖励、战令' },
  ],
  [
    abyss.ticket,
    '凶兆玉佩',
    'gem-pendant rose silver',
    4,
    '裂纹每天多一条，潮水每天近一寸。',
    { des3: '地下城、无光深渊' },
  ],
  [abyss.points, '幽渊之枝', 'tree-branch ruby bone', 5, '从冥滩的枯木上折下，断口是热的。', { des3: '挑战首领' }],
  [abyss.coin, '幽渊之叶', 'maple-leaf ruby gold', 4, '冥月宝藏只收这种叶子。', { des3: '每日结算' }],
  [
    gods.goldTicket,
    '轮回玉佩',
    'tribal-pendant amber gold',
    5,
    '转过一圈的神灵，脾气更大。',
    { des3: '每日掉落奖励、战令' },
  ],
  [gods.ticket, '封神玉佩', 'gem-pendant jade gold', 4, '刻着一个空位，等谁来坐。', { des3: '地下城、无光深渊' }],
  [gods.points, '封神之枝', 'tree-branch gold jade', 5, '封神台边的老树，一场胜仗一根枝。', { des3: '挑战首领' }],
  [gods.coin, '封神之叶', 'ginkgo-leaf gold jade', 4, '封神宝藏只收这种叶子。', { des3: '每日结算、宝器回收' }],
];

/** Currencies and event points; the first ones are fields of the player record. */
export const CURRENCIES = lines({ type: 103, order: 900 }, [
  [GameIds.ITEM_COIN_FN, '凡尼币', 'gold', 3, '王国通用的金币，边缘有被咬过的痕迹。', { des3: '地下城、出售物品' }],
  [GameIds.ITEM_STONE_YCS, '源初石', 'stone', 5, '世界诞生时凝固的光，商人只认它。', { des3: '充值、任务、成就' }],
  [
    210004,
    '魔晶',
    'crystal-cluster rose violet',
    4,
    '兑换工坊会把它换成魔木和星尘，家园正需要这些。',
    { des3: '家园战令' },
  ],
  [210005, '地下城体力', 'stamina', 3, '进入地下城的力气，睡一觉就会回来。', { des3: '随时间恢复' }],
  [210007, '恶魔币', 'daemon-skull rose', 4, '无尽噩梦里的恶魔用它打赌。', { des3: '无尽噩梦' }],
  [
    210008,
    '命运结晶',
    'floating-crystal violet rose',
    5,
    '重复的缘分凝成的结晶，可在梦境商店兑换。',
    { des3: '命运神祠', lihui: 210008 },
  ],
  [210013, '猎梦徽记', 'moon frost gold', 4, '击败梦魇的凭证，悬赏商店只认它。', { des3: '月神梦境' }],
  [GameIds.COIN_WOOD, '魔木', 'wood-pile wood', 2, '家园的建材，敲起来像在说话。', { des3: '派遣、家园' }],
  [GameIds.COIN_STAR, '星尘', 'sparkles gold frost', 4, '研究星象用的粉末，沾手就洗不掉。', { des3: '派遣、家园' }],
  [GameIds.COIN_RED_EQU, '赤装碎晶', 'crystal-shine rose gold', 6, '分解至宝装备所得。', { des3: '分解' }],
  [GameIds.COIN_SYJH, '深渊精华', 'fluffy-flame violet', 5, '无光深渊渗出的黑色水珠。', { des3: '无光深渊' }],
  [210020, '战令经验', 'rank-3 gold', 4, '提升战令等级。', { des3: '战令任务' }],
  [210021, '猫猫握手券', 'paw-heart rose paper', 5, '可代替现金购买部分礼包，1张抵1元。', { des3: '活动' }],
  [210022, '拼图直通券', 'ticket ruby gold', 5, '直接完成一项拼图任务。', { des3: '节日活动' }],
  [210023, '消除卡带', 'audio-cassette ruby gold', 4, '播放一次，就能翻开一张卡牌。', { des3: '节日活动' }],
  ...STAMPS.map(
    ({ id, name, icon }): Line => [
      id,
      name,
      icon,
      4,
      '秋收节的邮票，集齐一套可以兑换礼物。',
      { des3: '地下城、节日活动' },
    ],
  ),
  [
    210025,
    '时沙羁约',
    'honour',
    5,
    '棋盘旅途的见证。它们决定排行，也能解锁商店的商品。',
    { des3: '棋盘上的战斗与礼物' },
  ],
  [210026, '冒险点数', 'compass bronze frost', 3, '在棋盘集市里花掉它。', { des3: '通关棋盘' }],
  [210027, '沙币', 'gold', 3, '只在本轮旅程里有用。', { des3: '沙盘之旅', dixiacheng: 1 }],
  [210028, '星运', 'star-swirl frost gold', 5, '没有一点好运，谁敢踏上棋盘？', { des3: '每天补满5份；赛季战令' }],
  [
    210029,
    '璀璨骰子',
    'perspective-dice-six-faces-random frost',
    5,
    '可以自己决定点数的骰子。',
    { des3: '沙盘之旅', dixiacheng: 1 },
  ],
  [
    210030,
    '黯淡六面体',
    'perspective-dice-six-faces-random bone',
    2,
    '掷出它，命运向前。',
    { des3: '沙盘之旅', dixiacheng: 1 },
  ],
  [210034, '任务印章', 'wax-seal ruby', 3, '完成战令任务的凭证。', { des3: '战令任务' }],
  [210035, '猩红勋章', 'medal-skull ruby gold', 5, '猩红宴会的战功，兑换工坊愿意收下。', { des3: '猩红返场' }],
  [210036, '猩红钥匙', 'skeleton-key ruby gold', 4, '宴会的宝箱早已打开，兑换工坊愿意收下钥匙。', { des3: '猩红返场' }],
  [
    210037,
    '猩红之血',
    'bleeding-heart ruby',
    5,
    '宴会上的红酒，至少招牌上这么写。兑换工坊愿意收下。',
    { des3: '猩红返场' },
  ],
  [210045, '庆典彩券', 'ticket gold ruby', 4, '庆典抽奖用。', { des3: '节日活动' }],
  [210046, '雪绒花', 'snowflake-2 frost aqua', 4, '开在新年第一场雪里，可在新年商店兑换。', { des3: '新年活动' }],
  [210047, '冰晶灯', 'lantern-flame aqua gold', 5, '里面的火不会把它融化，可在新年商店兑换。', { des3: '新年活动' }],
  [
    210048,
    '新年烟花',
    'firework-rocket ruby gold',
    4,
    '舍不得点燃的话，可以在兑换工坊换成别的。',
    { des3: '新年礼包' },
  ],
  [210049, '庆典金币', 'gold', 4, '庆典兑换用。', { des3: '节日活动' }],
  [210054, '迷雾之种', 'sprout jade wood', 4, '雾散之后才会发芽。', { des3: '迷雾群岛' }],
  [210056, '破败徽记', 'cracked-shield steel', 5, '破败灵域的战功。', { des3: '破败灵域' }],
  [210057, '领域结晶', 'crystal-bars aqua', 5, '破败灵域的核心碎片。', { des3: '破败灵域' }],
  [210058, '周年宝箱券', 'ticket ruby gold', 5, '周年庆抽奖用。', { des3: '周年庆' }],
  [GameIds.JINBANG_COIN, '金榜铜钱', 'two-coins bronze', 3, '十枚换一次应考。', { des3: '挑战首领' }],
  [GameIds.WYBM_COIN, '文雅笔墨', 'quill-ink sapphire gold', 3, '答对的题越多，墨越香。', { des3: '金榜题名' }],
  [GameIds.SHENBI_COIN, '神币', 'crown-coin gold ruby', 6, '节日盛宴只收这一种。', { des3: '挑战首领' }],
  [GameIds.RONGYU_COIN, '荣誉徽章', 'honour', 4, '竞技场的证明。', { des3: '竞技' }],
  [GameIds.DIAN_COIN, '点券', 'ticket paper', 3, '集市里的小额找零。', { des3: '集市' }],
  [GameIds.LONG_COIN, '龙币', 'gold', 5, '巨龙睡觉时垫在身下的那种。', { des3: '屠龙' }],
  [210075, '未鉴定宝器', 'relic', 5, '从神灵手里落下的东西，鉴定之后才知道来历。', { des3: '封印首领' }],
  [210076, '魔王宝钥', 'skeleton-key violet gold', 6, '魔王的宝箱只认这把钥匙。', { des3: '节日活动' }],
  [211002, '街道宝箱', 'chest', 4, '居民塞给你的谢礼。', { des3: '家园街道' }],
  [213002, '春日签', 'lotus-flower rose jade', 5, '抽一签，看看今年的运气。', { des3: '节日活动' }],
  [214001, '春晖玉扣', 'ring jade gold', 5, '系在红绳上的玉扣，可在春晖商店兑换。', { des3: '节日活动' }],
  [214002, '龙结红绳', 'knot ruby gold', 4, '编成龙结的红绳，可在春晖商店兑换。', { des3: '节日活动' }],
  [214003, '节日基金', 'purse', 5, '存进去，节后取出更多。', { des3: '节日活动' }],
  [214004, '巡礼印记', 'rune-stone bone', 4, '通用战令任务奖励。', { des3: '战令任务' }],
  [214005, '远征印记', 'rune-stone steel', 5, '远征战令任务奖励。', { des3: '战令任务' }],
  [214006, '星夜印记', 'rune-stone sapphire', 5, '星夜战令任务奖励。', { des3: '战令任务' }],
  [214007, '活动战令经验', 'rank-3 ruby gold', 4, '提升当期活动战令的等级。', { des3: '活动战令任务' }],
  [214008, '群岛战令经验', 'rank-3 aqua gold', 4, '提升迷雾群岛战令的等级。', { des3: '群岛战令任务' }],
  [214009, '灵域战令经验', 'rank-3 violet gold', 4, '提升破败灵域战令的等级。', { des3: '灵域战令任务' }],
  ...SUMMONING,
  [220001, '结缘红线', 'yarn ruby', 5, '集齐之后，命运会给你答复。', { des3: '命运神祠' }],
]);

/**
 * Makes the short row of an outfit, always of quality 6, which `lines` then turns into order 206
 * within the props. Its type 110 and `use` 0 replace the 103 and 1 that the group would give. The
 * sentence about duplicates is appended to the description here, so callers pass only the first
 * half of the text. That sentence names the item 210008 in words and `zhuanhua1` names it by id:
 * 20 of it for one outfit. Change both together. `as const` keeps the spread part a tuple; as an
 * ordinary array it would no longer fit the first five places of `Line`.
 */
const outfit = (id: number, name: string, icon: OwnIcon, des: string, skin: number): Line => [
  ...([id, name, icon, 6, `${des}已经拥有时，会化作命运结晶。`] as const),
  // count;item: what another one becomes.
  { type: 110, use: 0, pifu: skin, des3: '活动', zhuanhua1: '20;210008' },
];
/** Outfits that events give; using one puts it into the wardrobe. */
const OUTFIT_LINES: readonly Line[] = [
  outfit(200590, '蒂斯蒂娜·春晖之束', 'ample-dress rose paper', '使用后，蒂斯蒂娜可以换上这套装扮。', 120018),
  outfit(200591, '绯月·夏日绯月', 'ample-dress aqua paper', '使用后，绯月可以换上这套装扮。', 120028),
  outfit(200592, '阿斯特拉·坠星之子', 'cape violet gold', '使用后，阿斯特拉可以换上这套装扮。', 120038),
  outfit(200593, '维斯珀·黄昏舞会', 'ample-dress amber violet', '使用后，维斯珀可以换上这套装扮。', 120035),
  outfit(200594, '小夜·月下巫女', 'kimono ruby paper', '使用后，小夜可以换上这套装扮。', 120009),
];

/** Tickets and things used from the bag or through a window of their own. */
export const PROP_ROWS = lines({ type: 103, cangku: PROPS }, [
  [180000, '召唤券', 'ticket jade gold', 4, '召唤一位同伴。', { des3: '任务、商店' }],
  [171001, '命运之尘', 'powder frost gold', 4, '每次祈祷都会留下一些，可在命运商店兑换。', { des3: '命运神祠' }],
  [171002, '召唤兽召唤券', 'ticket aqua gold', 4, '召唤一只召唤兽。', { des3: '任务、商店' }],
  [171003, '命定之币', 'ticket amber gold', 5, '在限定祈祷或自选祈祷中召唤一位同伴。', { des3: '活动' }],
  [171004, '神契之币', 'ticket rose gold', 6, '在神契祈祷或神启祈祷中召唤一位同伴。', { des3: '活动' }],
  [210011, '改名卡', 'scroll-quill paper aqua', 4, '换一个名字，重新开始。', { use: 0, des3: '商店' }],
  [210012, '镜像卡', 'mirror-mirror frost gold', 5, '在镜子的另一侧醒来，改变主角的形态。', { use: 0, des3: '商店' }],
  [
    190002,
    '魔力锁链',
    'crossed-chains silver gold',
    3,
    '在地下城的战斗中捕捉小怪，一次用得越多越牢固。',
    { des3: '地下城', lihui: 190002 },
  ],
  [200018, '月神钥匙', 'key frost gold', 4, '重置月神梦境的进度。', { des3: '月神梦境' }],
  [200019, '复活药', 'holy-water jade gold', 5, '让月神梦境中的所有角色复活并恢复。', { des3: '月神梦境' }],
  [200415, '塑像黏土', 'stone-pile leather', 3, '塑造雕像的材料。', { des3: '派遣' }],
  [200416, '塑像釉彩', 'paint-bucket aqua rose', 4, '给雕像上色的材料。', { des3: '派遣' }],
  [
    200501,
    '小袋凡尼币',
    'swap-bag leather gold',
    2,
    '打开获得5000凡尼币。',
    { type: 110, use: 0, gift: 5001, des3: '任务' },
  ],
  [
    200502,
    '大袋凡尼币',
    'shiny-purse leather gold',
    4,
    '打开获得50000凡尼币。',
    { type: 110, use: 0, gift: 5002, des3: '任务' },
  ],
  [
    200503,
    '冒险者宝箱',
    'locked-chest wood gold',
    3,
    '打开获得升级材料。',
    { type: 110, use: 0, gift: 5003, des3: '冒险手册' },
  ],
  [
    200504,
    '史诗装备箱',
    'chest gold steel',
    4,
    '打开后选择一件史诗装备。',
    { type: 115, use: 0, gift: 5004, des3: '活动' },
  ],
  [200505, '体力药水', 'staminaPotion', 3, '恢复60点地下城体力。', { type: 110, use: 0, des3: '商店' }],
  [
    200506,
    '巨龙的生日礼物',
    'present ruby jade',
    5,
    '包得很仔细，虽然爪印到处都是。',
    { type: 110, use: 0, gift: 5005, count2: 1 },
  ],
  ...OUTFIT_LINES,
  [200035, '消除卡带样品', 'audio-cassette ruby gold', 4, '挂在刮刮乐柜台上的样品，没有录音。', { des3: '节日活动' }],
  [932001, '回春果', 'shiny-apple ruby jade', 2, '战斗中食用，恢复40%生命。', { type: 501, des3: '无尽噩梦' }],
  [932002, '坚壳果', 'acorn wood leather', 2, '战斗中食用，获得相当于生命20%的护盾。', { type: 501, des3: '无尽噩梦' }],
  [932003, '清醒果', 'grapes violet jade', 2, '战斗中食用，全队能量回满。', { type: 501, des3: '无尽噩梦' }],
  [931000, '智慧果实', 'pear jade wood', 5, fruitText(931000), { type: 501, use: 0, des3: '世界树' }],
  [931001, '力量果实', 'strawberry ruby jade', 4, fruitText(931001), { type: 501, use: 0, des3: '世界树' }],
  [931002, '坚韧果实', 'peach amber jade', 4, fruitText(931002), { type: 501, use: 0, des3: '世界树' }],
  [100203, '重铸之锤', 'flat-hammer gold wood', 4, '重置一件装备的元素增益。', { type: 117, use: 0, des3: '铁匠铺' }],
  [100204, '套装转印石', 'rune-stone aqua', 5, '重置一件装备的套装。', { type: 118, use: 0, des3: '铁匠铺' }],
  [
    100205,
    '镜中模具',
    'sword-mold frost',
    6,
    '复制一件装备，复制品的属性随机。',
    { type: 119, use: 0, des3: '铁匠铺' },
  ],
]);

/** Things of a dungeon run, which end with it. */
export const RUN_ROWS = lines({ type: 103, dixiacheng: 1, des3: '地下城' }, [
  [200002, '治疗药水', 'healthPotion', 2, '恢复30%生命。', { use: 0 }],
  [200003, '魔力药水', 'manaPotion', 2, '恢复30%能量。', { use: 0 }],
  [200004, '预言碎片', 'jigsaw-piece frost', 4, '集齐5片，可以听见一句预言。'],
  [200039, '世界树露水', 'heart-bottle jade frost', 4, '恢复50%生命，蒂斯蒂娜的配方。', { use: 0 }],
  [200040, '世界树蜜酒', 'honeypot amber wood', 4, '恢复50%能量，蒂斯蒂娜的配方。', { use: 0 }],
]);

/** What growth costs. */
export const MATERIAL_ROWS = lines({ type: 101, cangku: MATERIALS, des3: '地下城、商店' }, [
  [100111, '冒险日记残页', 'papers paper', 1, '角色经验+100。'],
  [100112, '冒险日记', 'book-cover leather paper', 2, '角色经验+500。'],
  [100113, '勇者传记', 'book-cover ruby paper', 3, '角色经验+2500。'],
  [100114, '英雄史诗', 'spell-book gold paper', 4, '角色经验+10000。'],
  [100103, '召唤兽饼干', 'cookie wood', 2, '召唤兽经验+10，不要自己吃。', { lihui: 100103 }],
  [100202, '打孔锤', 'claw-hammer steel wood', 3, '在装备上敲出一个宝石孔。'],
  [100405, '命运之锁', 'padlock gold', 4, '重铸时锁住想留下的属性。'],
  [GameIds.STONE_SHENGJIE, '圣洁石', 'crystal-shine frost gold', 4, '带在冒险背包里，失败时可以保住战利品。'],
  [GameIds.STRENGTH_STONE, '强化石', 'stone-block steel amber', 2, '在铁匠铺里，几块就能合成一块淬炼石。'],
  [GameIds.CUILIAN_STONE, '淬炼石', 'stone-block amber', 3, '在铁匠铺里重铸装备时用掉。'],
  [GameIds.JINENG_SUIPIAN, '技能残页', 'scroll-unfurled paper ruby', 3, '提升冒险技能。'],
  [GameIds.DIANFENG_CHIP, '巅峰碎片', 'crystal-cluster frost', 5, '提升巅峰等级。'],
  [GameIds.SHENZHU_STONE, '神柱石', 'ionic-column bone', 4, '点亮神柱。'],
  [GameIds.FUWEN_CHIP, '符文碎片', 'rune-stone bone', 3, '合成符文。'],
  [GameIds.FUWEN_REFINE_ITEM, '符文洗练水', 'magic-potion aqua frost', 4, '洗去符文上的字。'],
  [GameIds.STYLE_EXCHAGE_QUAN, '幻化券', 'ticket frost', 4, '让武器换上图鉴中的外观。'],
  [GameIds.NEIGONG_PILL, '气息丹', 'powder-bag amber paper', 3, '修炼内劲。'],
  [GameIds.JIGNMAI_PILL, '经络丹', 'powder-bag jade paper', 4, '打通经络。'],
  [GameIds.RING_CHIP_ID, '指环碎片', 'ring gold', 3, '合成特殊指环。'],
  [GameIds.ZUZHOU_CHIP_ID, '诅咒碎片', 'bone', 5, '合成诅咒之戒。'],
  [GameIds.PET_UP_PILL1, '初级兽丹', 'paw-print bone', 1, '召唤兽升阶时用掉。'],
  [GameIds.PET_UP_PILL2, '中级兽丹', 'paw-print bronze', 2, '召唤兽升阶时用掉。'],
  [GameIds.PET_UP_PILL3, '高级兽丹', 'paw-print silver', 3, '召唤兽升阶时用掉。'],
  [GameIds.PET_UP_PILL4, '史诗兽丹', 'paw-print gold', 4, '召唤兽升阶时用掉。'],
  [GameIds.PET_UP_PILL5, '传说兽丹', 'paw-print aqua', 5, '召唤兽升阶时用掉。'],
  [GameIds.PET_UP_PILL6, '至宝兽丹', 'paw-print frost', 6, '召唤兽升阶时用掉。'],
  [GameIds.CASTING_CHIP1, '铸造铁屑', 'metal-bar steel', 1, '铸造装备部位。'],
  [GameIds.CASTING_CHIP2, '铸造银屑', 'metal-bar silver', 3, '铸造装备部位。'],
  [GameIds.CASTING_CHIP3, '铸造金屑', 'gold-bar gold', 5, '铸造装备部位。'],
  [GameIds.CASTING_CHIP4, '铸造星屑', 'gold-bar aqua', 6, '铸造装备部位。'],
  [196306, '远征军令', 'letter', 4, '集结一次远征。'],
  [196308, '塑造之尘·赤', 'powder ruby', 4, '重塑装备的颜色。'],
  [196309, '塑造之尘·蓝', 'powder sapphire', 4, '重塑装备的颜色。'],
  [196310, '塑造之尘·金', 'powder gold', 5, '重塑装备的颜色。'],
  [330057, '深渊罗盘', 'compass steel violet', 5, '指出深渊下一层的入口。'],
  [10300000, '性格果', 'cherry ruby jade', 4, '改变召唤兽的性格。'],
  [10300011, '换灵石', 'yin-yang aqua frost', 4, '交换两只召唤兽的属性加成。'],
]);

/**
 * Asks for an icon that shows a figure instead of a thing. `form` picks the kind of picture, such
 * as card, shard or contract, and the ground takes the tone of the element. Callers pass `bodyOf`
 * for characters and `clothOf` for pets as the figure, which is made a string because `actor`
 * wants one. Nothing else enters, neither a position nor an item id: two rows with the same four
 * arguments make the same request. Characters hand in their stars as quality, except for statues,
 * which pass a fixed 5.
 */
const likeness = (form: Likeness, figure: number, element: Element, quality: number): number =>
  iconOf({ quality, form, actor: String(figure), ground: ELEMENT_TONES[element] });

/** Skills of pets that books teach, in three ranks each. */
export const BOOKS = '撕咬 铁壁 疾风 再生 破甲 嘲讽 荆棘 吸血 守护 狂怒 圣光 咒印'.split(' ');
/** The colour of each book and the sign on it. */
const COVERS: readonly (readonly [Material, string])[] = [
  ['ruby', 'fangs'],
  ['steel', 'checked-shield'],
  ['aqua', 'whirlwind'],
  ['jade', 'three-leaves'],
  ['ink', 'cracked-shield'],
  ['leather', 'shouting'],
  ['jade', 'thorny-vine'],
  ['rose', 'bleeding-heart'],
  ['sapphire', 'winged-shield'],
  ['ruby', 'flame'],
  ['frost', 'sun'],
  ['violet', 'death-skull'],
];
/**
 * The index is the rank, and several things run in step with it: the qualities 2, 4 and 5 in the
 * book rows, the inner lists of `LESSONS`, and the second argument of `bookOf`. Rank 1 thus gives
 * 高级, quality 4 and order 370 + 10 = 380. The rows are made from the list of qualities, not from
 * this one, so a fourth name alone adds no book, while a fourth quality without a name here would
 * print "undefined" in the title.
 */
export const RANKS = ['初级', '高级', '特级'] as const;
/**
 * The text of a lesson, by the place of the skill in `BOOKS` and of the rank in `RANKS`:
 * `lessonOf(0, 2)` belongs to 特级撕咬. `LESSONS` must therefore keep the order of `BOOKS`, as
 * `COVERS` must; nothing compares them, and two swapped entries would only show as a book with the
 * wrong description. The exclamation marks merely quiet the compiler. A missing entry throws, and
 * since the book rows call this for 12 skills in 3 ranks while the module loads, it would stop the
 * import and not just one row.
 */
export const lessonOf = (skill: number, rank: number): string => LESSONS[skill]![rank]!.text;

/** Cards, shards, essences and contracts of all characters and pets, and the books that pets learn from. */
export const COMPANION_ROWS: readonly Goods[] = [
  ...CHARACTERS.map(
    (one): Goods => ({
      id: cardOf(one),
      name: one.name,
      icon: likeness('card', bodyOf(one), one.element, one.star),
      type: SYNTYPE.ChouKaRoleType,
      quality: one.star,
      des: `${ELEMENTS[one.element]}属性的同伴，${one.title}。`,
      des3: '命运神祠',
      lihui: portraitOf(one),
      use: 1,
      order: 800 + one.star,
      // count;item: what the first duplicates become.
      zhuanhua1: `${10 * (one.star - 2)};${shardOf(one)}`,
      pifu: cardOf(one),
    }),
  ),
  ...CHARACTERS.filter((one) => !isHero(one)).map(
    (one): Goods => ({
      id: shardOf(one),
      name: `${one.name}的誓约`,
      icon: likeness('shard', bodyOf(one), one.element, one.star),
      type: 101,
      quality: one.star,
      des: `与${one.name}的约定，用于誓约与觉醒。`,
      des3: '命运神祠、好感度礼物',
      use: 1,
      order: 400 + one.star,
      // card;cap;item;count: what duplicates beyond the cap become.
      zhuanhua2: `${cardOf(one)};5;210008;${5 * (one.star - 2)}`,
      cangku: COMPANIONS,
    }),
  ),
  {
    id: NAMELESS_OATH,
    lihui: NAMELESS_OATH,
    name: '无名的誓约',
    icon: iconFor('tied-scroll paper ruby', 3),
    type: 101,
    quality: 3,
    des: '还没有写上名字的约定，用于主角的誓约与觉醒。',
    des3: '命运神祠、好感度礼物、命运商店',
    use: 1,
    order: 400,
    cangku: COMPANIONS,
  },
  ...PETS.flatMap((one): Goods[] => [
    {
      id: spiritOf(one),
      name: `${one.name}精魄`,
      icon: likeness('spirit', clothOf(one), one.element, one.quality),
      type: 104,
      quality: one.quality,
      des: `用于唤醒${one.name}的潜能。`,
      des3: '重复的契约书',
      use: 1,
      order: 350 + one.quality,
      cangku: COMPANIONS,
    },
    {
      id: contractOf(one),
      name: `${one.name}契约书`,
      icon: likeness('contract', clothOf(one), one.element, one.quality),
      type: 103,
      quality: one.quality,
      des: `签下名字，${one.name}就会跟着你走。已经同行时，会化作它的精魄。`,
      des3: '地下城捕捉、召唤兽祈祷',
      use: 0,
      order: 360 + one.quality,
      cangku: COMPANIONS,
    },
  ]),
  ...BOOKS.flatMap((name, i): Goods[] =>
    [2, 4, 5].map((quality, rank) => ({
      id: bookOf(i, rank),
      name: `${RANKS[rank]}${name}`,
      icon: iconOf({ quality, shape: 'book-cover', main: COVERS[i]![0], trim: 'paper', emblem: COVERS[i]![1] }),
      type: 105,
      quality,
      des: `召唤兽学会后：${lessonOf(i, rank)}`,
      des3: '召唤兽商店',
      use: 1,
      order: 370 + 10 * rank,
      cangku: COMPANIONS,
    })),
  ),
];

/**
 * The first number of `jzsx`. The keys are also the only kinds that `Piece` admits, so a new kind
 * starts here. In `piece`, the second number is 101 for decorations and 102 for anything else,
 * which gives `101;102;1` for a house, `102;101;1` for a decoration and `103;102;1` for a statue.
 * A further kind would fall in with the houses there unless that test is extended too.
 */
const KINDS = { house: 101, decoration: 102, statue: 103 } as const;

/**
 * A home piece in short form, in the order that `piece` unpacks. `level` drives the most columns:
 * quality, order, `jzbj` and `jzatt1` all follow from it, so it cannot be changed for the sake of
 * one of them alone. Its range of 1 to 4 becomes quality 2 to 5. `footprint` is two numbers joined
 * by a semicolon and goes into `jzfg` untouched, so a slip in its format is not noticed here.
 */
type Piece = readonly [
  id: number,
  name: string,
  kind: keyof typeof KINDS,
  level: 1 | 2 | 3 | 4,
  footprint: string,
  picture: StreetPiece,
  des: string,
];

/**
 * Houses and decorations only; statues are not listed, since `HOME_ROWS` derives them from the
 * five-star characters with the ids 291200 + character id. New entries should keep clear of that
 * range, because a clash of ids is not detected. The position in the list has no effect on any
 * column, so entries may be moved freely. A piece that may stand only once must also be entered in
 * `UNIQUE` by its id: without that its `jzlimit` is 0.
 */
const PIECES: readonly Piece[] = [
  [290001, '冒险者宿舍', 'house', 1, '8;6', 'dormitory', '所有人的家。厨房在左边，别走错。'],
  [291001, '面包房', 'house', 2, '5;4', 'bakery', '清晨四点，整条街都会醒来。'],
  [291002, '铁匠铺', 'house', 2, '5;4', 'smithy', '炉火从来没有熄过。'],
  [291003, '魔药小屋', 'house', 3, '5;5', 'potionHut', '请勿触摸门口那株会唱歌的草。'],
  [291004, '观星塔', 'house', 3, '4;6', 'observatory', '塔顶的椅子只够坐两个人。'],
  [291005, '竹影茶馆', 'house', 2, '5;4', 'teaHouse', '第二杯免费，第三杯要洗杯子。'],
  [291006, '旧书店', 'house', 2, '4;5', 'bookshop', '看完再付钱，店主自己也没看完。'],
  [291007, '玻璃花房', 'house', 1, '4;4', 'florist', '冬天这里最挤。'],
  [291008, '钟楼', 'house', 3, '3;6', 'clockTower', '总是快五分钟，所以没人迟到。'],
  [291009, '风车磨坊', 'house', 2, '4;6', 'mill', '没有风的日子，由磨坊主来吹。'],
  [291010, '温泉浴场', 'house', 3, '6;4', 'bathHouse', '请把武器留在门外，把鸭子带进来。'],
  [291011, '红幕剧场', 'house', 3, '6;5', 'theatre', '今晚上演：昨晚的笑话。'],
  [291012, '召唤兽小屋', 'house', 1, '4;3', 'petCottage', '门牌上写着：内有主人。'],
  [291013, '裁缝铺', 'house', 1, '4;4', 'tailor', '能补好任何东西，除了约好的时间。'],
  [291014, '邮局', 'house', 1, '4;5', 'postOffice', '信比你先到家。'],
  [291015, '水晶神龛', 'house', 3, '3;5', 'crystalShrine', '夜里会轻轻哼歌。'],
  [291016, '树屋', 'house', 2, '4;6', 'treeHouse', '口令每天都换，松鼠总是知道。'],
  [291101, '木长椅', 'decoration', 1, '2;1', 'bench', '谁都可以坐。'],
  [291102, '街灯', 'decoration', 1, '1;3', 'streetLamp', '里面住着一只萤火虫。'],
  [291103, '花圃', 'decoration', 2, '2;1', 'flowerBed', '黛西每天都来浇水。'],
  [291104, '喷泉', 'decoration', 3, '3;2', 'fountain', '许愿请投硬币，不要投别人的。'],
  [291105, '老橡树', 'decoration', 2, '3;4', 'oak', '比王国还要老。'],
  [291106, '布告栏', 'decoration', 1, '2;2', 'noticeBoard', '贴着三年前的寻猫启事。'],
  [291107, '凉亭', 'decoration', 3, '4;4', 'gazebo', '下雨时能站十二个人，或者一头熊。'],
  [291108, '水井', 'decoration', 1, '2;3', 'well', '对着它说话，它会想一想再回答。'],
  [291109, '秋千', 'decoration', 2, '2;3', 'swing', '大人也可以排队。'],
  [291110, '樱花树', 'decoration', 3, '3;4', 'cherryTree', '一年四季都在开花，没人问过为什么。'],
  [291111, '果蔬摊', 'decoration', 2, '3;3', 'fruitStall', '苹果按个卖，闲话免费。'],
  [291112, '稻草人', 'decoration', 1, '1;3', 'scarecrow', '乌鸦们觉得他很会聊天。'],
  [291113, '石灯笼', 'decoration', 2, '1;2', 'stoneLantern', '从很远的岛上漂过来的。'],
  [291114, '篝火', 'decoration', 1, '2;1', 'campfire', '棉花糖请自备。'],
  [291115, '南瓜推车', 'decoration', 2, '3;2', 'handcart', '最大的那个是非卖品。'],
  [291116, '花拱门', 'decoration', 3, '3;4', 'flowerArch', '从下面走过的人都会笑一下。'],
];
/** Only one of each can stand on the street. */
const UNIQUE: readonly number[] = [290001, 291008, 291015];

/**
 * Expands a short piece into a row. The tower 291004 of level 3 gets quality 4, order 103, `jzsx`
 * 101;102;1, `jzbj` jzbj_3, and `jzatt1` 3;11;7 from level, level + 8 and level + 4. `jzlimit` is
 * the membership in `UNIQUE` as 1 or 0. Statues get an empty `jzatt1` and carry the `skill_jiaju`
 * columns instead. `HOME_ROWS` spreads their result first and then overrides `icon`, `jzlimit` and
 * `des3`, so the spread has to stay in front. The picture `dormitory` that it passes for them only
 * fills the place, as its icon is replaced.
 */
const piece = ([id, name, kind, level, footprint, picture, des]: Piece): Goods => ({
  id,
  name,
  icon: iconOf({ quality: level + 1, piece: picture }),
  type: 203,
  quality: level + 1,
  level,
  des,
  des3: '家园集市',
  use: 1,
  order: 100 + level,
  cangku: HOME,
  // Ornaments stand in front of the houses.
  jzsx: `${KINDS[kind]};${kind === 'decoration' ? 101 : 102};1`,
  jzfg: footprint,
  jzlimit: Number(UNIQUE.includes(id)),
  jzbj: `jzbj_${level}`,
  jzatt1: kind === 'statue' ? '' : [level, level + 8, level + 4].join(';'),
});

/** Buildings and furniture of the home, and a statue for each of the best characters. */
export const HOME_ROWS: readonly Goods[] = [
  ...PIECES.map(piece),
  ...CHARACTERS.filter((one) => one.star === 5).map(
    (one): Goods => ({
      ...piece([291200 + one.id, `${one.name}雕像`, 'statue', 4, '2;4', 'dormitory', `为纪念${one.title}而立。`]),
      icon: likeness('statue', bodyOf(one), one.element, 5),
      jzlimit: 1,
      des2: '终极技能伤害提升x1b，冷却缩短x2c秒，能量消耗减少x3a点。',
      des3: '释放终极技能后，全队恢复5%生命。',
      skill_jiaju: '100;100;1|1000;1000;10|100;100;1',
      skill_jiaju_yincang: '1|2500',
      dxsm: '基础强化的数值在生成时决定。;特殊强化在生成时决定。',
      roleskill: `${one.id};1`,
    }),
  ),
];
