import { UnreadConst } from './UnreadConst';

/**
 * Ids that the design tables and the server know by the same numbers, as constants of `GConst`. It imports nothing of the
 * game, so that the sample tables can use it too.
 */
export class GameIds extends UnreadConst {
  // Currencies. Gold, premium stones and dungeon stamina are fields of the player record; the others lie in the bag.
  /** Gold, which also stands in for an unknown currency. */
  static readonly ITEM_COIN_FN = 210001;
  static readonly ITEM_COIN_LM = 210001;
  /** Premium stones. */
  static readonly ITEM_STONE_YCS = 210002;
  /** Wood of the home. */
  static readonly COIN_WOOD = 210014;
  /** Stardust of the home. */
  static readonly COIN_STAR = 210015;
  /** Crystals of decomposed artifacts. */
  static readonly COIN_RED_EQU = 210016;
  /** Essence of the abyss. */
  static readonly COIN_SYJH = 210017;
  /** Takes part in the quiz. */
  static readonly JINBANG_COIN = 210061;
  /** Given for right answers of the quiz. */
  static readonly WYBM_COIN = 210062;
  /** Currency of the carnival. */
  static readonly SHENBI_COIN = 210063;
  /** Currency of the arena. */
  static readonly RONGYU_COIN = 210064;
  /** Change from the market. */
  static readonly DIAN_COIN = 210065;
  /** Currency of the dragon hunt. */
  static readonly LONG_COIN = 210066;

  // Materials.
  /** Keeps the spoils of a run that fails. */
  static readonly STONE_SHENGJIE = 190003;
  /** Strengthens a slot of the equipment. */
  static readonly STRENGTH_STONE = 196101;
  /** Forges a slot of the equipment. */
  static readonly CUILIAN_STONE = 196102;
  /** Raises skills. */
  static readonly JINENG_SUIPIAN = 196103;
  /** Raises the peak level. */
  static readonly DIANFENG_CHIP = 196104;
  /** Raises a god's pillar. */
  static readonly SHENZHU_STONE = 196105;
  /** Makes runes. */
  static readonly FUWEN_CHIP = 196106;
  /** Draws the attributes of a rune anew. */
  static readonly FUWEN_REFINE_ITEM = 196107;
  /** Applies a look of the collection manual. */
  static readonly STYLE_EXCHAGE_QUAN = 196108;
  /** Raises the internal strength. */
  static readonly NEIGONG_PILL = 196111;
  /** Opens a meridian. */
  static readonly JIGNMAI_PILL = 196112;
  /** Makes special rings. */
  static readonly RING_CHIP_ID = 196113;
  /** Makes cursed rings. */
  static readonly ZUZHOU_CHIP_ID = 196114;
  /** Evolve pets, from the common to the best ones. */
  static readonly PET_UP_PILL1 = 196121;
  static readonly PET_UP_PILL2 = 196122;
  static readonly PET_UP_PILL3 = 196123;
  static readonly PET_UP_PILL4 = 196124;
  static readonly PET_UP_PILL5 = 196125;
  static readonly PET_UP_PILL6 = 196126;
  /** Cast the four parts of the equipment. */
  static readonly CASTING_CHIP1 = 196131;
  static readonly CASTING_CHIP2 = 196132;
  static readonly CASTING_CHIP3 = 196133;
  static readonly CASTING_CHIP4 = 196134;

  /** The weapon that the first adventure task asks for; it can't be decomposed until then. */
  static readonly GUID_WEAPON = 100101;

  /** The two treasure thieves. */
  static readonly BAOZANGXIAOTOU_ID1 = 90101;
  static readonly BAOZANGXIAOTOU_ID2 = 90102;

  // Skills that the automatic attack chooses from.
  /** The plain blow, which has no pause. */
  static readonly SKILLID_CISHA = 1001;
  /** Against several at once. */
  static readonly SKILLID_BANYUE = 1002;
  /** Whenever they are ready, the second one first. */
  static readonly SKILLID_LIEHUO = 1003;
  static readonly SKILLID_ZHURI = 1004;

  // Rows of the pay table.
  /** The level investment: its track for characters, and that for pets. */
  static readonly PAY_CONTRACT_ROLE = 921;
  static readonly PAY_CONTRACT_PET = 922;
  /** The investment in the abyss. */
  static readonly PAY_SHENYUAN = 923;
  /** The investment in the endless mode. */
  static readonly PAY_ENDLESS_NIGHTMARE = 924;
  /** The paid part of the bounties' level track, and that of their campaign track. */
  static readonly XUANSHANG_LLZT = 931;
  static readonly XUANSHANG_ZZDT = 932;
  /** The month card: for the first month, and later. */
  static readonly PAY_FIRSTPUTONG = 940;
  static readonly PAY_PUTONG = 941;
  /** The greater month card. */
  static readonly PAY_CHAOJI = 942;
  /** The packs of the quiz, from the first to the last. */
  static readonly JINBANG_GIFT1 = 951;
  static readonly JINBANG_GIFT2 = 952;
  static readonly JINBANG_GIFT3 = 953;
  static readonly JINBANG_GIFT4 = 954;
  static readonly JINBANG_GIFT5 = 955;
  static readonly JINBANG_GIFT6 = 956;

  /** First gifts of the two 30-day series: day n has the gift that lies n behind. */
  static readonly DAILY_PAY_START = 30001;
  static readonly DAILY_PAY_START2 = 30101;

  /** The map of the main city. */
  static readonly ID_MAP_CITY = 2;

  /** Kinds of scene records. */
  static readonly AVATAR_TYPE_PLAYER = 0;
  static readonly AVATAR_TYPE_MONSTER = 1;
  /** The state of a dead actor. */
  static readonly OBJ_STATE_DIE = 2;

  // Where the main city leads on after a return. Settlements write 0 to 5 as numbers.
  /** Stays in the city. */
  static readonly MAINCITY_JUMP_KEEP = 0;
  /** The window of the abyss. */
  static readonly MAINCITY_JUMP_WUGUANG = 1;
  /** The trial tower: its line-up, and straight into the next fight. */
  static readonly MAINCITY_JUMP_YUESHEN1 = 2;
  static readonly MAINCITY_JUMP_YUESHEN2 = 3;
  /** The endless mode, likewise. */
  static readonly MAINCITY_JUMP_WUJIN1 = 4;
  static readonly MAINCITY_JUMP_WUJIN2 = 5;
  /** The scarlet event: its window, and the line-up for the next fight. */
  static readonly MAINCITY_JUMP_XINGHONG1 = 11;
  static readonly MAINCITY_JUMP_XINGHONG2 = 12;
  /** The event of the gods, likewise. */
  static readonly MAINCITY_JUMP_LINGJIAN1 = 13;
  static readonly MAINCITY_JUMP_LINGJIAN2 = 14;
  /** The board that runs. */
  static readonly MAINCITY_JUMP_FUWENG = 15;
  /** The map of the fog island. */
  static readonly MAINCITY_JUMP_MIWU = 16;
  /** The map of the ruined domain. */
  static readonly MAINCITY_JUMP_RDomain = 17;
}
