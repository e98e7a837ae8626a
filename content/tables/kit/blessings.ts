/*
 * Lists the lasting gifts and burdens of a run as rows for a buff table, each with its texts, its
 * picture and the shares it changes. The altar blessings get their id and quality from their place
 * in the list, so the order there carries meaning. At the end these lists and those of the boards
 * are joined into one. `boardBoons.ts` takes only a type from here, so the two files do not load
 * each other in a circle.
 */
import type { BuffIcon } from '#content/art/signs';
import { BOARD_BOONS } from './boardBoons';

/** What a lasting gift or burden of a run changes, as shares. */
type Changes = Partial<
  Record<
    | 'attack'
    | 'defence'
    | 'life'
    | 'haste'
    | 'crit'
    | 'damageTaken'
    | 'healingTaken'
    | 'leech'
    | 'regeneration'
    | 'cooldown'
    | 'luck',
    number
  >
>;

export interface Boon {
  /** Its row in the buff table. */
  buff: number;
  name: string;
  /**
   * Written by hand beside `changes`, so both must be edited together: 0.05 there goes with 5%
   * here.
   */
  explain: string;
  icon: BuffIcon;
  /**
   * The sign follows the quantity, not the benefit: `damageTaken: -0.1` is a gift, `healingTaken:
   * -0.3` a price.
   */
  changes: Changes;
}

const boon = (buff: number, name: string, explain: string, icon: BuffIcon, changes: Changes): Boon => ({
  buff,
  name,
  explain,
  icon,
  changes,
});

/**
 * The `pinzhi` of the last three altar blessings, buffs 210 to 212: places 9 to 11 give floor(9 /
 * 3) + 1 = 4.
 */
export const LEGENDARY = 4;
/**
 * Place 2 still has quality 1, place 3 has quality 2. A blessing put in the middle therefore
 * shifts the ids and qualities of those behind it, and also what `slice(6)` in `campaign.ts`
 * picks.
 */
const A_QUALITY = 3;

/** Blessings of the dungeon's altars, three of each quality; their ids count from 1. */
export const BLESSINGS = [
  boon(201, '利刃', '攻击提高5%', 'strength', { attack: 0.05 }),
  boon(202, '厚甲', '防御提高5%', 'wall', { defence: 0.05 }),
  boon(203, '强健', '生命提高5%', 'regrowth', { life: 0.05 }),
  boon(204, '疾步', '攻击速度提高10%', 'haste', { haste: 0.1 }),
  boon(205, '锐眼', '暴击率提高8%', 'keenEye', { crit: 0.08 }),
  boon(206, '坚壁', '受到的伤害降低10%', 'shield', { damageTaken: -0.1 }),
  boon(207, '烈焰之心', '攻击提高20%', 'burn', { attack: 0.2 }),
  boon(208, '寒冰之心', '防御提高30%', 'frozen', { defence: 0.3 }),
  boon(209, '吸魂', '造成伤害的5%转化为生命', 'lifesteal', { leech: 0.05 }),
  boon(210, '时之祝福', '技能冷却加快40%', 'timeSand', { cooldown: 0.4 }),
  boon(211, '不死鸟', '每秒恢复2%生命', 'regrowth', { regeneration: 0.02 }),
  boon(212, '魔王契约', '攻击提高50%', 'demonGaze', { attack: 0.5 }),
].map((one, i) => ({ ...one, id: i + 1, pinzhi: Math.floor(i / A_QUALITY) + 1 }));

/** What a legendary blessing costs; their ids count from 1. */
export const PRICES = [
  boon(221, '虚弱', '代价：生命上限降低10%', 'fear', { life: -0.1 }),
  boon(222, '枯竭', '代价：受到的治疗降低30%', 'curse', { healingTaken: -0.3 }),
  boon(223, '脆弱', '代价：受到的伤害提高10%', 'brokenArmour', { damageTaken: 0.1 }),
];

/** What event rooms give. */
export const ROOM_BOONS = {
  spirit: boon(231, '小精灵的谢意', '每秒恢复1%生命', 'regrowth', { regeneration: 0.01 }),
  fate: boon(232, '命运眷顾', '掉落率提高10%', 'luck', { luck: 0.1 }),
  pact: boon(233, '恶魔的交易', '攻击提高30%，生命上限降低25%', 'demonGaze', { attack: 0.3, life: -0.25 }),
  greed: boon(234, '贪婪', '防御降低20%', 'curse', { defence: -0.2 }),
};

/**
 * `ROOM_BOONS.pact` is not among them, although it lowers life by 25%.
 */
export const BURDENS: readonly Boon[] = [...PRICES, ROOM_BOONS.greed];
/**
 * `greed` comes in with ROOM_BOONS, so adding BURDENS here would double it and the prices. Buff
 * numbers must differ across the whole list: 201 to 234 are from this file, 501 to 559 from the
 * boards.
 */
export const BOONS: readonly Boon[] = [...BLESSINGS, ...PRICES, ...Object.values(ROOM_BOONS), ...BOARD_BOONS];
