import { GConst } from '@/core/const/GConst';
import { type Provided, provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { type Cell, isPositive, toInt, toNumber, toParts } from '../archive/cells';
import { list } from '../archive/store';

/** Characters by position: 1 fights, 2 and 3 follow. */
type Team = Readonly<Record<string, Cell>>;

const WORN = 10_000_000;
const EYE = 1009;
const CARD = 1015;
const ROCK = 1017;

/** The codes that bag, equipment, forging and line-up agree on, and the checks built on them. */
export class BasicRule {
  // Slots. A normal piece has its slot's code as its item type; eyes, cards and guard stones fit either of two slots.
  static readonly item_equip_weapon = 1001;
  static readonly item_equip_clothes = 1002;
  static readonly item_equip_ring = 1003;
  static readonly item_equip_glove = 1004;
  static readonly item_equip_Necklace = 1005;
  static readonly item_equip_shoes = 1006;
  static readonly item_equip_helmet = 1007;
  static readonly item_equip_Belt = 1008;
  static readonly item_equip_eye = EYE;
  static readonly item_equip_card = CARD;
  static readonly item_equip_rock = ROCK;
  static readonly item_p1001_weapon = 1001;
  static readonly item_p1002_clothes = 1002;
  static readonly item_p1003_ring = 1003;
  static readonly item_p1004_glove = 1004;
  static readonly item_p1005_Necklace = 1005;
  static readonly item_p1006_shoes = 1006;
  static readonly item_p1007_helmet = 1007;
  static readonly item_p1008_Belt = 1008;
  static readonly item_p1009_eye1 = 1009;
  static readonly item_p1010_eye2 = 1010;
  static readonly item_p1011_mowang1 = 1011;
  static readonly item_p1012_mowang2 = 1012;
  static readonly item_p1013_mowang3 = 1013;
  static readonly item_p1014_mowang4 = 1014;
  static readonly item_p1015_card1 = 1015;
  static readonly item_p1016_card2 = 1016;
  static readonly item_p1017_rock1 = 1017;
  static readonly item_p1018_rock2 = 1018;
  static readonly item_pos_end = 1018;
  static get item_pos_num(): number {
    return GConst.NUM_EQUIP_POS;
  }

  /** Slot code to the item type that it takes. */
  static readonly POS_NORMAL_TYPE: Readonly<Record<number, number>> = {
    ...Object.fromEntries([1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008].map((slot) => [slot, slot])),
    ...{ 1009: EYE, 1010: EYE, 1015: CARD, 1016: CARD, 1017: ROCK, 1018: ROCK },
  };
  static readonly POS_MOWANG_TYPE: Readonly<Record<number, number>> = {
    1011: 1011,
    1012: 1012,
    1013: 1013,
    1014: 1014,
  };
  static readonly CommonEquip: Readonly<Record<number, number>> = Object.fromEntries(
    Object.values(BasicRule.POS_NORMAL_TYPE).map((type) => [type, type]),
  );
  /** Types that fit two slots. */
  static readonly accessEquip: Readonly<Record<number, number>> = { [EYE]: EYE, [CARD]: CARD, [ROCK]: ROCK };
  /** Types without suit and gems. */
  static readonly noStoreTzEquip: Readonly<Record<number, number>> = { [CARD]: CARD, [ROCK]: ROCK };

  /** Key of a worn item to the type that its slot takes, -1 for a demon-king slot. */
  static readonly INDEX_WEAR: Readonly<Record<number, number>> = Object.fromEntries([
    ...Object.entries(BasicRule.POS_NORMAL_TYPE).map(([slot, type]) => [WORN + Number(slot), type]),
    ...Object.keys(BasicRule.POS_MOWANG_TYPE).map((slot) => [WORN + Number(slot), -1]),
  ]);
  static readonly INDEX_WEAR_POS_eye1 = 10_001_009;
  static readonly INDEX_WEAR_POS_eye2 = 10_001_010;
  static readonly INDEX_WEAR_POS_card1 = 10_001_015;
  static readonly INDEX_WEAR_POS_card2 = 10_001_016;
  static readonly INDEX_WEAR_POS_rock1 = 10_001_017;
  static readonly INDEX_WEAR_POS_rock2 = 10_001_018;

  // Item types.
  static readonly item_cailiao_kvllj = 101;
  static readonly item_daoju_htght = 103;
  static readonly item_pet_sprite = 104;
  static readonly item_daoju_mmjt = 110;
  static readonly equip_reset = 117;
  static readonly suit_reset = 118;
  static readonly equip_copy = 119;
  static readonly item_house = 203;
  static readonly item_gem_propAtk = 401;
  static readonly item_gem_propDEF = 402;
  static readonly item_gem_propHP = 403;
  static readonly item_gem_prop = 404;
  static readonly item_gem_skill = 405;
  static readonly item_fruit = 501;
  /** Used through windows of their own, never by count. */
  static readonly TYPE_ITEM_SYSTEM_USE: readonly number[] = [117, 118, 119];
  static readonly MAX_ITEM_BATCH_USE = 999;
  /** The effect on a filled demon-king slot. */
  static readonly MOWANG_EFF = 7192;

  // Pages of the bag.
  static readonly equip_bag_wear = 0;
  static readonly equip_bag_cangku = 1;
  static readonly equip_bag_maoxian = 9;
  static readonly equip_bag_jiaju = 10;

  // What the equipment picker is opened for.
  static readonly equip_win_rebuild = 4;
  static readonly equip_win_GemSel = 5;
  static readonly equip_win_presetTeamTc = 6;

  // Modes of the line-up screen.
  static readonly kzzb_1_dxc = 1;
  static readonly kzzb_2_wgsy = 2;
  static readonly kzzb_3_ysmj = 3;
  static readonly kzzb_4_wjms = 4;
  static readonly kzzb_5_xhmt = 5;
  static readonly kzzb_6_dfwMx = 6;
  static readonly kzzb_7_dfwBoss = 7;
  static readonly kzzb_8_mwqd = 8;
  static readonly kzzb_9_RDomain = 9;
  static readonly kzzb_10_ljzc = 10;

  // Modes of the character picker.
  static readonly modeTypeTc_0_dxc = 0;
  static readonly modeTypeTc_1_ysmj = 1;
  static readonly modeTypeTc_2_wjms = 2;
  static readonly modeTypeTc_3_dafw = 3;
  static readonly modeTypeTc_4_mwqd = 4;
  static readonly modeTypeTc_5_pbly = 5;

  /** Hides the demon-king slots. */
  static DEBUG_BAN_MWZB = false;

  private static instance: BasicRule | undefined;
  static get I(): BasicRule {
    return (BasicRule.instance ??= new BasicRule());
  }

  /** The guide's weapon task may still run. */
  weaponTask = true;

  static isType_Equip(type: Cell): boolean {
    return type in BasicRule.CommonEquip;
  }

  static isType_GEM(type: Cell): boolean {
    return toNumber(type) >= BasicRule.item_gem_propAtk && toNumber(type) <= BasicRule.item_gem_skill;
  }

  static isType_Fruit(type: Cell): boolean {
    return toNumber(type) === BasicRule.item_fruit;
  }

  static isType_Sprite(type: Cell): boolean {
    return toNumber(type) === BasicRule.item_pet_sprite;
  }

  static isType_House(type: Cell): boolean {
    return toNumber(type) === BasicRule.item_house;
  }

  static INDEX_WEAR_MOWANG(key: Cell): boolean {
    return BasicRule.INDEX_WEAR[toNumber(key)] === -1;
  }

  static INDEX_WEAR_NORMAL(key: Cell): boolean {
    return (BasicRule.INDEX_WEAR[toNumber(key)] ?? -1) !== -1;
  }

  /** The item type of a paired slot. */
  static INDEX_WEAR_PLUS_TYPE(key: Cell): number | null {
    return BasicRule.accessEquip[BasicRule.INDEX_WEAR[toNumber(key)]!] ?? null;
  }

  /** Keys that belong together: 0 the cards, 1 the guard stones. */
  static INDEX_WEAR_POS_GROUP(i: number): readonly [number, number] | null {
    if (i === 0) return [BasicRule.INDEX_WEAR_POS_card1, BasicRule.INDEX_WEAR_POS_card2];
    if (i === 1) return [BasicRule.INDEX_WEAR_POS_rock1, BasicRule.INDEX_WEAR_POS_rock2];
    return null;
  }

  /** Mark on a worn item: 2 demon king, 1 normal, 0 not worn. */
  static wear_Icon(key: Cell): 0 | 1 | 2 {
    if (BasicRule.INDEX_WEAR_MOWANG(key)) return 2;
    return BasicRule.INDEX_WEAR_NORMAL(key) ? 1 : 0;
  }

  static ord_NormalEquie(index: number): boolean {
    return 1001 + index in BasicRule.POS_NORMAL_TYPE;
  }

  static ord_MoWangEquie(index: number): boolean {
    return 1001 + index in BasicRule.POS_MOWANG_TYPE;
  }

  static equip_name(type: Cell): string {
    return GConst.EQUIP_POS[toNumber(type)] ?? '---';
  }

  /** Can't be recast. */
  static noRebluidEquip(type: Cell): boolean {
    return type in BasicRule.accessEquip;
  }

  static noReSetEquip(type: Cell): boolean {
    return toNumber(type) === ROCK;
  }

  /** 0 complete, -1 without a main fighter, 1 followers and skills short, 2 followers short, 3 skills short. */
  static countTeamFull(team: Team, skills: Readonly<Record<string, Cell>>, ownedRoles: readonly unknown[]): number {
    if (!isPositive(team[1])) return -1;
    const skillsFull = Object.values(skills).filter(isPositive).length >= 3;
    const followers = Object.entries(team).filter(([position, role]) => position !== '1' && isPositive(role)).length;
    const followersFull = followers >= 2 || ownedRoles.length < 3;
    if (skillsFull) return followersFull ? 0 : 2;
    return followersFull ? 3 : 1;
  }

  /** The position of the first fallen character, 0 when all stand. */
  static checkRoleState(team: Team, bar: Readonly<Record<string, { isDead(): boolean } | undefined>>): number {
    return [1, 2, 3].find((position) => isPositive(team[position]) && bar[team[position]!]?.isDead()) ?? 0;
  }

  /** A skill's cooldown for a character, in milliseconds. */
  static countJxcd(
    skill: { cd: Cell; jxcd?: Cell | null },
    role: { ming?: Cell | null; jx_num?: Cell | null },
  ): number {
    const base = toInt(toParts(skill.cd)[toNumber(role.ming ?? 0)]);
    if (!base) return 0;
    const awakenings = toNumber(role.jx_num ?? 0);
    return base - (awakenings > 0 ? toInt(toParts(skill.jxcd)[awakenings - 1]) || 0 : 0);
  }

  /** Opens the pet picker for a slot, or tells what unlocks it. Pets in teams of `mode` are marked. */
  static selPet(
    unlocked: boolean,
    slot: number,
    pets: Record<number, number>,
    mode: number = BasicRule.kzzb_9_RDomain,
  ): void {
    if (unlocked) {
      use('LoadModuleManager').getInstance().openSelectPetTc(slot, pets, 0, mode);
      use('GameSoundManager').I.cleanNpcSound();
      return;
    }
    const tips: Record<number, string> = {
      1: GetTextUtil.gettext('通关黑雾幽谷第一关解锁！'),
      2: GetTextUtil.gettext('通关黑雾幽谷第五关解锁'),
      3: GetTextUtil.gettext('通关恸哭回廊第五关解锁'),
    };
    if (tips[slot]) use('SystemAlert').showTip(tips[slot], '#FFEC19');
  }

  static isBagFull(): boolean {
    return BasicRule.I.isBagFull();
  }

  /** Cards have no suit. */
  noTzEquip(type: Cell): number | undefined {
    return toNumber(type) === CARD ? CARD : undefined;
  }

  isTaoZhuang(suits: Cell | null | undefined, above: number): boolean {
    return toNumber(toParts(suits, '|')[0]) > above;
  }

  getIndexOfTaoZhuang(suits: Cell | null | undefined, index: number): number {
    return toNumber(toParts(suits, '|')[index] ?? 0);
  }

  getAllTaoZhuang(suits: Cell | null | undefined): number[] {
    return toParts(suits, '|').filter(Boolean).map(toNumber);
  }

  /** How many of the item the player's bag holds. */
  getItemNum(id: Cell): number {
    return GameService.bag.getItemcountByid(id) || 0;
  }

  /** The warehouse takes no more equipment; tells the player so. */
  isBagFull(): boolean {
    const config = use('LocalConfig');
    const tab = list(config.cangku_clump).find(({ id }) => toNumber(id));
    const bag = GameService.bag;
    const owned = { ...bag.getContainer(BasicRule.equip_bag_wear), ...bag.getContainer(BasicRule.equip_bag_cangku) };
    const count = Object.values(owned).filter((item) => toNumber(config.getItemLInfo(item.entry)?.cangku) === 1).length;
    if (!tab || count < toNumber(tab.capacity1)) return false;
    use('SystemAlert').showTip(GetTextUtil.gettext('仓库装备容量已满，请先前往清理'));
    return true;
  }

  /** The guide's weapon task is still to be done or claimed. */
  atWeaponTask(): boolean {
    const task = use('LocalConfig').maoxianshouce_Config.getMaoxianshouceById(2);
    const progress = GameService.activity.maoxianshouceInfo?.zhangjieInfo;
    if (!this.weaponTask || !task || !progress) return false;
    const unclaimed = toNumber(progress.list?.[task.id]?.rw_lq_type) === 0;
    this.weaponTask = unclaimed || toNumber(progress.zj_id) < toNumber(task.type);
    return this.weaponTask;
  }
}

const classes = provide({ BasicRule });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
