import { iconFor, type Material, type OwnIcon } from '#content/art/icons';
import { QUALITY_FACTOR } from '@/config/rules/qualities';
import type { GoodsRow } from '@/config/tables/rows';
import { exclusiveEffect } from './abilities';

type Goods = Partial<GoodsRow>;

/** A slot: item type, gem type of its holes, shares of attack, defence and life, and one name for each grade. */
type Slot = readonly [type: number, gem: number, dc: number, def: number, hp: number, names: string];

const SLOTS: readonly Slot[] = [
  [1001, 401, 10, 0, 0, '新兵短剑 游侠弯刀 骑士长剑 星银长剑 屠龙者之怒 魔王的獠牙 晨曦神谕剑'],
  [1002, 402, 0, 8, 60, '粗布甲 猎人皮甲 骑士胸甲 星银锁甲 龙鳞战铠 深渊骨铠 天启圣铠'],
  [1003, 401, 4, 0, 10, '铜环 狼牙戒 誓约银戒 月影指环 龙瞳之戒 噬魂指环 永恒神谕戒'],
  [1004, 401, 3, 2, 0, '布手套 猎人护手 骑士铁手 秘银护手 龙爪手甲 恶魔之握 圣痕护手'],
  [1005, 403, 2, 0, 40, '麻绳坠 羽毛项链 圣徽吊坠 海妖之泪 龙心项链 诅咒锁链 星辰神谕坠'],
  [1006, 402, 0, 4, 20, '草鞋 旅人长靴 骑士胫甲 追风靴 踏焰龙靴 暗影行者 天步圣靴'],
  [1007, 402, 0, 5, 30, '皮帽 猎人兜帽 骑士头盔 星银额冠 龙角战盔 魔王之冠 神谕光冕'],
  [1008, 403, 0, 3, 35, '麻布腰带 猎人腰带 骑士束带 秘银腰封 龙筋腰带 缚魂腰带 天使之缚'],
  [1009, 404, 5, 0, 20, '玻璃眼 猫之眼 鹰之眼 真视之眼 龙王之眼 魔神邪眼 神谕天眼'],
  [1015, 404, 6, 3, 0, '愚者卡 隐者卡 战车卡 力量卡 审判卡 恶魔卡 世界卡'],
  [1017, 404, 0, 6, 60, '鹅卵石 青纹石 铁心石 蓝星石 龙血石 黑曜魔石 神谕原石'],
];

/** By item type and grade. */
// biome-ignore format: one slot a line
const ICONS: Readonly<Record<number, readonly OwnIcon[]>> = {
  1001: ['gladius steel leather', 'sparkling-sabre steel gold', 'broadsword silver gold', 'shard-sword frost aqua', 'relic-blade silver amber', 'bat-blade ink ruby', 'winged-sword gold frost'],
  1002: ['leather-vest bone', 'leather-armor leather', 'breastplate steel gold', 'lamellar silver frost', 'scale-mail jade gold', 'ribcage bone', 'chest-armor gold frost'],
  1003: ['ring bronze', 'ring bone', 'diamond-ring silver aqua', 'power-ring frost gold', 'big-diamond-ring jade gold', 'skull-ring bone', 'globe-ring gold aqua'],
  1004: ['gloves bone', 'gloves leather', 'gauntlet steel', 'gauntlet frost gold', 'plate-claw jade bone', 'evil-hand ink', 'mailed-fist gold frost'],
  1005: ['primitive-necklace wood bone', 'feather-necklace bone ruby', 'tribal-pendant gold', 'gem-pendant aqua silver', 'heart-necklace ruby silver', 'crossed-chains steel violet', 'intricate-necklace gold frost'],
  1006: ['sandal wood', 'leather-boot leather', 'greaves steel', 'wingfoot aqua frost', 'metal-boot ruby gold', 'boots ink violet', 'wingfoot gold frost'],
  1007: ['pointy-hat leather', 'hood wood', 'visored-helm steel', 'tiara silver aqua', 'horned-helm steel bone', 'crenel-crown ink ruby', 'jewel-crown gold aqua'],
  1008: ['rope-coil bone', 'belt leather', 'belt steel gold', 'belt-armor silver aqua', 'belt-armor jade gold', 'black-belt ink', 'belt-armor gold frost'],
  1009: ['eyeball frost', 'beast-eye amber', 'eagle-head wood gold', 'all-seeing-eye aqua gold', 'beast-eye jade', 'evil-eyes violet', 'eye-of-horus gold'],
  1015: ['tarot-00-the-fool paper', 'tarot-09-the-hermit paper', 'tarot-07-the-chariot paper', 'tarot-08-strength paper', 'tarot-20-judgement frost', 'tarot-15-the-devil bone', 'tarot-21-the-world gold'],
  1017: ['stone-pile steel', 'rune-stone aqua', 'mineral-heart steel', 'floating-crystal sapphire frost', 'dripping-stone ruby', 'rock ink violet', 'crystal-shine gold frost'],
};

const LORE = [
  '镇上的工坊一天能做二十件，胜在便宜。',
  '在荒野里用过的人都说好，没用过的都没能回来。',
  '王国骑士团的制式装备，内侧刻着持有者的名字。',
  '用星银混铸，夜里会发出极轻的鸣响。',
  '以龙之遗骸锻成，握住它时能听见心跳。',
  '从魔王城带出的战利品，它仍在寻找旧主。',
  '神谕降下时凭空出现，世上没有第二件。',
];

/** Accessories have texts of their own, since no smith makes them. */
const ACCESSORY_LORE = [
  '集市小摊上三枚铜币一个，信则灵。',
  '旅人们都在口袋里揣一个，说是能挡灾。',
  '王国骑士团出征前，会发到每个人手里。',
  '浸过星辉，夜里会发出极淡的光。',
  '在龙巢深处沉睡了百年，握住它时能听见心跳。',
  ...LORE.slice(5),
];

/** The dragon slayer's, the demon king's and the oracle's pieces are a suit each. */
const SUITS: Readonly<Record<number, number>> = { 5: 2, 6: 3, 7: 4 };
const elementOf = (slot: number, grade: number): number => 1 + ((5 * slot + grade + 4) % 8);
/**
 * The player level that each grade needs; cells and tips show it, and recasting is priced by it. Players have it by the
 * time they find the grade.
 */
export const GEAR_LEVELS = [1, 5, 10, 14, 18, 24, 42];
/** The first chapter that leaves each grade; demon lords leave the others, too. */
const FIRST_FOUND = [1, 1, 2, 4, 5, 7];
const POWER = [8, 20, 44, 90, 170, 300, 480];

/** What eyes, cards and stones do: their tips have no section for basic attributes. */
function accessoryEffect({ maxdc = 0, maxdef = 0, maxhp = 0 }: Goods, grade: number): string {
  const gains = Object.entries({ 攻击: maxdc, 防御: maxdef, 生命: maxhp })
    .filter(([, value]) => value > 0)
    .map(([name, value]) => `${name}+${Math.trunc(value * QUALITY_FACTOR[grade]!)}`);
  return `${gains.join('，')}。${exclusiveEffect(false, grade).text}`;
}

/** Equipment of every slot in seven grades: 320001 is the first weapon, 320102 the second armour. */
export const EQUIPMENT: readonly Goods[] = SLOTS.flatMap(([type, gem, dc, def, hp, names], slot) =>
  names.split(' ').map((name, i): Goods => {
    const power = POWER[i]!;
    const grade = i + 1;
    const icon = iconFor(ICONS[type]![i]!, grade);
    const stats = {
      mindc: Math.round(power * dc * 0.08),
      maxdc: Math.round(power * dc * 0.1),
      mindef: Math.round(power * def * 0.08),
      maxdef: Math.round(power * def * 0.1),
      maxhp: power * hp,
    };
    return {
      id: 320001 + 100 * i + slot,
      name,
      icon,
      type,
      quality: grade,
      des: (type > 1008 ? ACCESSORY_LORE : LORE)[i]!,
      des3: i < FIRST_FOUND.length ? `地下城第${FIRST_FOUND[i]}章掉落` : '魔王讨伐掉落',
      need_level: `1;${GEAR_LEVELS[i]}`,
      jieshu: GEAR_LEVELS[i],
      ...stats,
      crit: type === 1003 ? 50 * grade : 0,
      use: 1,
      price: 50 * power,
      order: 500 + grade,
      pobai: 10 * grade * grade,
      baoshi: type < 1010 ? `${gem}|${grade > 4 ? 3 : 1 + (grade >> 1)}` : '',
      cangku: 1,
      // The best pieces belong to a suit, and strengthen attack and defence by a share.
      att1: (type < 1010 && SUITS[grade]) || '',
      att3: grade > 2 ? [grade, slot + 1].join(';') : '',
      attributealltype: grade > 5 ? `26;${20 * grade}|27;${15 * grade}` : '',
      t1: grade > 3 ? grade - 3 : '',
      att2: type < 1003 && grade > 2 ? elementOf(slot, grade) : '',
      des2: type > 1008 ? accessoryEffect(stats, grade) : grade > 5 ? exclusiveEffect(false, grade).text : '',
      // In the collection manual, clothes that defend are armour and the rest is jewellery.
      tujian: `${def > 0 && type < 1009 ? 2 : 3};1`,
      icon2: icon,
      sort: 10 * slot + grade,
      // Two cards or guard stones of one kind can't be worn at a time.
      ...(type > 1009 && { type2: grade }),
      ...(type === 1001 && {
        style: grade,
        tujian: '1;0',
        huanhua: `196108;${grade}`,
        des2: exclusiveEffect(true, grade).text,
        des5: `专属效果：${name}之力`,
      }),
    };
  }),
);

/** The guide's first weapon; it is of no other use. */
export const GUIDE_WEAPON: Goods = {
  id: 100101,
  name: '旅人的断剑',
  icon: iconFor('shattered-sword steel'),
  type: 1001,
  quality: 1,
  des: '在城门口捡到的半截剑，还能再撑一阵子。',
  des3: '冒险手册第一章',
  need_level: '1;1',
  jieshu: 1,
  mindc: 4,
  maxdc: 6,
  use: 1,
  order: 500,
  cangku: 1,
  baoshi: '401|1',
  style: 1,
};

const GEMS: readonly (readonly [type: number, Material, name: string, effect: string])[] = [
  [401, 'ruby', '赤焰石', '攻击'],
  [402, 'sapphire', '寒泉石', '防御'],
  [403, 'jade', '生命石', '生命'],
  [404, 'violet', '秘法石', '暴击率'],
  [405, 'amber', '琥珀石', '技能伤害'],
];
const CUTS = ['碎裂的', '残缺', '普通', '优良', '精致', '无暇', '赐福'];
const CUT_SHAPES = ['minerals', 'crystal-growth', 'rupee', 'emerald', 'saphir', 'cut-diamond', 'crystal-shine'];

/** Gems of five kinds in seven cuts: 410001 is the lowest attack gem, 410102 the next defence gem's. */
export const GEMS_ROWS: readonly Goods[] = GEMS.flatMap(([type, material, name, effect], k) =>
  CUTS.map((cut, i): Goods => {
    const value = 12 * 2 ** i;
    // Life counts tenfold, and the last two kinds raise shares, in hundredths of a percent.
    const amount = type > 403 ? `${value / 100}%` : type === 403 ? 10 * value : value;
    return {
      id: 410001 + 100 * k + i,
      name: cut + name,
      icon: iconFor(`${CUT_SHAPES[i]} ${material}`, i + 1),
      type,
      quality: i + 1,
      jieshu: i + 1,
      des: `镶嵌后${effect}提升${amount}。`,
      des3: '宝石合成、无尽噩梦',
      des4: `${effect}+${amount}`,
      maxdc: type === 401 ? value : 0,
      maxdef: type === 402 ? value : 0,
      maxhp: type === 403 ? 10 * value : 0,
      use: 1,
      hc: i < 6 ? 3 : 0,
      price: 20 * value,
      order: 300 + i,
      cangku: 2,
      att3: type > 403 ? i + 1 : '',
    };
  }),
);
