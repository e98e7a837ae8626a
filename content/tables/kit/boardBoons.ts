/*
 * Builds the blessings of both boards and the bonuses of their suits from short tuples, and
 * numbers them by their place. Ids start again at 1 for each board and list, while buff numbers
 * run on from a first number given per board, so only the buff number tells all of them apart.
 * `boardNodes.ts` turns the lists into table rows; the flat list at the end goes into the common
 * list of boons. Moving a line changes its id and its buff together.
 */
import type { BuffIcon } from '#content/art/signs';
import type { Boon } from './blessings';

/** The blessings of the two boards: a run collects them, and several of one suit bring bonuses. */

export interface BoardBoon extends Boon {
  /**
   * Counts from 1 within one board, so it is unique only there: id 1 is buff 501 on `diceBoard`
   * and buff 521 on `sands`.
   */
  id: number;
  /** Those of kinds 1 and 4 count against the number that a run may carry. */
  type: number;
  /** 1 to 5. */
  pinzhi: number;
}

/**
 * Taken from `Boon` because `blessings.ts` does not export its own type of this name; a new kind
 * of share added there is allowed here at once.
 */
type Changes = Boon['changes'];
/**
 * `type` and `pinzhi` are both plain numbers side by side, so swapping them still compiles: `1, 2`
 * is an attack of quality 2, `2, 1` would be a protection of quality 1.
 */
type Line = readonly [name: string, explain: string, icon: BuffIcon, type: number, pinzhi: number, changes: Changes];

/**
 * The fifth line of `sands` has i = 4 and gets id 5 and buff 521 + 4 = 525. With first numbers
 * 501, 521 and 541, a board has room for 20 lines before its buffs run into the next block.
 */
const boons = (firstBuff: number, lines: readonly Line[]): readonly BoardBoon[] =>
  lines.map(([name, explain, icon, type, pinzhi, changes], i) => ({
    id: i + 1,
    buff: firstBuff + i,
    name,
    explain,
    icon,
    type,
    pinzhi,
    changes,
  }));

/** Kinds: 1 attacks, 2 protects, 3 is good fortune, 4 is a pact. */
export const BOARD_BLESSINGS = {
  diceBoard: boons(501, [
    ['暮光之刃', '攻击提高8%', 'strength', 1, 2, { attack: 0.08 }],
    ['残阳之怒', '攻击提高15%', 'frenzy', 1, 3, { attack: 0.15 }],
    ['晚风疾步', '攻击速度提高15%', 'haste', 1, 2, { haste: 0.15 }],
    ['星火准星', '暴击率提高12%', 'keenEye', 1, 3, { crit: 0.12 }],
    ['长夜之牙', '造成伤害的4%转化为生命', 'lifesteal', 1, 4, { leech: 0.04 }],
    ['黄昏壁垒', '防御提高15%', 'wall', 2, 2, { defence: 0.15 }],
    ['余晖护佑', '受到的伤害降低8%', 'shield', 2, 3, { damageTaken: -0.08 }],
    ['篝火余温', '每秒恢复1%生命', 'regrowth', 2, 2, { regeneration: 0.01 }],
    ['骰神的偏爱', '受到的治疗提高25%', 'luck', 3, 3, { healingTaken: 0.25 }],
    ['停摆的钟', '技能冷却加快20%', 'timeSand', 3, 4, { cooldown: 0.2 }],
    ['落日誓约', '攻击提高30%，生命上限降低10%', 'demonGaze', 4, 5, { attack: 0.3, life: -0.1 }],
    ['永暮誓约', '生命上限提高30%，攻击降低5%', 'bless', 4, 5, { life: 0.3, attack: -0.05 }],
  ]),
  sands: boons(521, [
    ['烈日弯刀', '攻击提高8%', 'strength', 1, 2, { attack: 0.08 }],
    ['沙暴之怒', '攻击提高15%', 'frenzy', 1, 3, { attack: 0.15 }],
    ['驼队疾行', '攻击速度提高15%', 'haste', 1, 2, { haste: 0.15 }],
    ['鹰眼', '暴击率提高12%', 'keenEye', 1, 3, { crit: 0.12 }],
    ['蝎尾之毒', '造成伤害的4%转化为生命', 'poison', 1, 4, { leech: 0.04 }],
    ['方尖碑', '防御提高15%', 'wall', 2, 2, { defence: 0.15 }],
    ['金龟护符', '受到的伤害降低8%', 'invincible', 2, 3, { damageTaken: -0.08 }],
    ['绿洲之泉', '每秒恢复1%生命', 'regrowth', 2, 2, { regeneration: 0.01 }],
    ['商队的运气', '受到的治疗提高25%', 'wealth', 3, 3, { healingTaken: 0.25 }],
    ['倒流的沙漏', '技能冷却加快20%', 'timeSand', 3, 4, { cooldown: 0.2 }],
    ['法老的契约', '攻击提高30%，生命上限降低10%', 'demonGaze', 4, 5, { attack: 0.3, life: -0.1 }],
    ['沉睡王座', '生命上限提高30%，攻击降低5%', 'sleep', 4, 5, { life: 0.3, attack: -0.05 }],
  ]),
} as const;

/**
 * A suit does not list its blessings, nor does a tier carry the number it needs; that follows from
 * the tier's place alone.
 */
export interface BoardSuit {
  /**
   * Its place among the suits of its board, from 1 on; both boards have suits 1 to 3.
   */
  id: number;
  /** Stands on its blessings. */
  prefix: string;
  /** For two, four and five blessings. */
  tiers: readonly Boon[];
}

/**
 * Has no icon and no buff number: the icon is shared by the whole suit, and `suits` works out the
 * number.
 */
type Tier = readonly [name: string, explain: string, changes: Changes];

/**
 * Each suit takes three buff numbers in a row: for `sands`, the third tier of the second suit is
 * 551 + 3 * 1 + 2 = 556. The type allows a different count of tiers, but a fourth would get the
 * number of the next suit's first, and with fewer than three `suitRows` would fail when it reads
 * the missing one.
 */
const suits = (firstBuff: number, lines: readonly (readonly [prefix: string, icon: BuffIcon, ...tiers: Tier[]])[]) =>
  lines.map(
    ([prefix, icon, ...tiers], suit): BoardSuit => ({
      id: suit + 1,
      prefix,
      tiers: tiers.map(([name, explain, changes], i) => ({
        buff: firstBuff + 3 * suit + i,
        name,
        explain,
        icon,
        changes,
      })),
    }),
  );

/**
 * The key type demands suits for each board that has blessings, so a new board does not compile
 * until it has an entry here. The buffs are 541 to 549 and 551 to 559; a fourth suit of
 * `diceBoard` would take 550 to 552 and collide with the first two of `sands`.
 */
export const BOARD_SUITS: Readonly<Record<keyof typeof BOARD_BLESSINGS, readonly BoardSuit[]>> = {
  diceBoard: suits(541, [
    [
      '落日',
      'burn',
      ['余烬', '攻击提高5%', { attack: 0.05 }],
      ['燃霞', '暴击率提高10%', { crit: 0.1 }],
      ['最后的太阳', '攻击提高20%', { attack: 0.2 }],
    ],
    [
      '晚钟',
      'shield',
      ['第一声', '防御提高8%', { defence: 0.08 }],
      ['第二声', '受到的伤害降低6%', { damageTaken: -0.06 }],
      ['万籁俱寂', '每秒恢复2%生命', { regeneration: 0.02 }],
    ],
    [
      '星火',
      'haste',
      ['微光', '攻击速度提高8%', { haste: 0.08 }],
      ['流光', '技能冷却加快15%', { cooldown: 0.15 }],
      ['漫天星火', '攻击速度提高25%', { haste: 0.25 }],
    ],
  ]),
  sands: suits(551, [
    [
      '烈日',
      'burn',
      ['晨曦', '攻击提高5%', { attack: 0.05 }],
      ['正午', '暴击率提高10%', { crit: 0.1 }],
      ['烈日当空', '攻击提高20%', { attack: 0.2 }],
    ],
    [
      '绿洲',
      'regrowth',
      ['浅泉', '生命上限提高6%', { life: 0.06 }],
      ['树荫', '受到的伤害降低6%', { damageTaken: -0.06 }],
      ['不涸之泉', '每秒恢复2%生命', { regeneration: 0.02 }],
    ],
    [
      '流沙',
      'timeSand',
      ['细沙', '攻击速度提高8%', { haste: 0.08 }],
      ['沙流', '技能冷却加快15%', { cooldown: 0.15 }],
      ['沙海', '攻击速度提高25%', { haste: 0.25 }],
    ],
  ]),
};

/** All that a run of a board may carry into its fights. */
export const BOARD_BOONS: readonly Boon[] = [
  ...Object.values(BOARD_BLESSINGS).flat(),
  ...Object.values(BOARD_SUITS).flatMap((all) => all.flatMap(({ tiers }) => tiers)),
];
