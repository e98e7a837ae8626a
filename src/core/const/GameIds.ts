/**
 * Ids that the design tables and the server know by the same numbers, as constants of `GConst`. It imports nothing, so
 * that the sample tables can use it too.
 */
export class GameIds {
  // Currencies. Gold, premium stones and dungeon stamina are fields of the player record; the others lie in the bag.
  static readonly ITEM_COIN_FN = 210001;
  static readonly ITEM_COIN_LM = 210001;
  static readonly ITEM_STONE_YCS = 210002;
  static readonly COIN_WOOD = 210014;
  static readonly COIN_STAR = 210015;
  static readonly COIN_RED_EQU = 210016;
  static readonly COIN_SYJH = 210017;
  static readonly JINBANG_COIN = 210061;
  static readonly WYBM_COIN = 210062;
  static readonly SHENBI_COIN = 210063;
  static readonly RONGYU_COIN = 210064;
  static readonly DIAN_COIN = 210065;
  static readonly LONG_COIN = 210066;

  // Materials.
  static readonly STONE_SHENGJIE = 190003;
  static readonly STRENGTH_STONE = 196101;
  static readonly CUILIAN_STONE = 196102;
  static readonly JINENG_SUIPIAN = 196103;
  static readonly DIANFENG_CHIP = 196104;
  static readonly SHENZHU_STONE = 196105;
  static readonly FUWEN_CHIP = 196106;
  static readonly FUWEN_REFINE_ITEM = 196107;
  static readonly STYLE_EXCHAGE_QUAN = 196108;
  static readonly NEIGONG_PILL = 196111;
  static readonly JIGNMAI_PILL = 196112;
  static readonly RING_CHIP_ID = 196113;
  static readonly ZUZHOU_CHIP_ID = 196114;
  static readonly PET_UP_PILL1 = 196121;
  static readonly PET_UP_PILL2 = 196122;
  static readonly PET_UP_PILL3 = 196123;
  static readonly PET_UP_PILL4 = 196124;
  static readonly PET_UP_PILL5 = 196125;
  static readonly PET_UP_PILL6 = 196126;
  static readonly CASTING_CHIP1 = 196131;
  static readonly CASTING_CHIP2 = 196132;
  static readonly CASTING_CHIP3 = 196133;
  static readonly CASTING_CHIP4 = 196134;

  /** The weapon that the first adventure task asks for; it can't be decomposed until then. */
  static readonly GUID_WEAPON = 100101;

  // The two treasure thieves.
  static readonly BAOZANGXIAOTOU_ID1 = 90101;
  static readonly BAOZANGXIAOTOU_ID2 = 90102;

  // Skills that the automatic attack chooses from.
  static readonly SKILLID_CISHA = 1001;
  static readonly SKILLID_BANYUE = 1002;
  static readonly SKILLID_LIEHUO = 1003;
  static readonly SKILLID_ZHURI = 1004;

  // Rows of the pay table.
  static readonly PAY_CONTRACT_ROLE = 921;
  static readonly PAY_CONTRACT_PET = 922;
  static readonly PAY_SHENYUAN = 923;
  static readonly PAY_ENDLESS_NIGHTMARE = 924;
  static readonly XUANSHANG_LLZT = 931;
  static readonly XUANSHANG_ZZDT = 932;
  static readonly PAY_FIRSTPUTONG = 940;
  static readonly PAY_PUTONG = 941;
  static readonly PAY_CHAOJI = 942;
  static readonly JINBANG_GIFT1 = 951;
  static readonly JINBANG_GIFT2 = 952;
  static readonly JINBANG_GIFT3 = 953;
  static readonly JINBANG_GIFT4 = 954;
  static readonly JINBANG_GIFT5 = 955;
  static readonly JINBANG_GIFT6 = 956;

  /** First gifts of the two 30-day series: day n has the gift that lies n behind. */
  static readonly DAILY_PAY_START = 30001;
  static readonly DAILY_PAY_START2 = 30101;

  // Main-line tasks after which the city's function buttons show.
  static readonly FUNC_SHOW_COPY_LEVEL = 103;
  static readonly FUNC_SHOW_BOSS_LEVEL = 105;
  static readonly FUNC_SHOW_WANFA_LEVEL = 107;
  static readonly FUNC_SHOW_PVP_LEVEL = 110;

  static readonly ID_MAP_CITY = 2;

  // Kinds of scene records, and the state of a dead actor.
  static readonly AVATAR_TYPE_PLAYER = 0;
  static readonly AVATAR_TYPE_MONSTER = 1;
  static readonly OBJ_STATE_DIE = 2;

  // Where the main city leads on after a return. Settlements write 0 to 5 as numbers.
  static readonly MAINCITY_JUMP_KEEP = 0;
  static readonly MAINCITY_JUMP_WUGUANG = 1;
  static readonly MAINCITY_JUMP_YUESHEN1 = 2;
  static readonly MAINCITY_JUMP_YUESHEN2 = 3;
  static readonly MAINCITY_JUMP_WUJIN1 = 4;
  static readonly MAINCITY_JUMP_WUJIN2 = 5;
  static readonly MAINCITY_JUMP_XINGHONG1 = 11;
  static readonly MAINCITY_JUMP_XINGHONG2 = 12;
  static readonly MAINCITY_JUMP_LINGJIAN1 = 13;
  static readonly MAINCITY_JUMP_LINGJIAN2 = 14;
  static readonly MAINCITY_JUMP_FUWENG = 15;
  static readonly MAINCITY_JUMP_MIWU = 16;
  static readonly MAINCITY_JUMP_RDomain = 17;
}
