/** Red-point keys, button ids of the main city, and the kinds of questions. */
export class DefConst {
  // Red-point keys, each with what waits while it is lit.
  /** A mail whose items are unclaimed. */
  static readonly RP_MAIL = 1;
  /** A claimable achievement. Every write of it is announced, changed or not. */
  static readonly RP_ACHIEVE = 169;
  /** The same, told by the server. */
  static readonly RP_ACHIEVE_BACK = 1015;
  /** The free pack of the gift shop; the server tells. */
  static readonly RP_FREEGIFT = 171;
  /** A reward on the level track of the bounties; the server tells. */
  static readonly RP_JSZ = 180;
  /** A reward on their campaign track; the server tells. */
  static readonly RP_XSL = 179;
  /** A gift of a noble level that the player has reached. */
  static readonly RP_VIP = 168;
  /** A gift of the first recharge. */
  static readonly RP_SHOUCHONG = 196;
  /** A reward for what all new players have reached; the server tells. */
  static readonly RP_QRBPQMJL = 193;
  /** The notices were never opened on this device. */
  static readonly RP_GONGGAO = 211;
  /** News at the rankings; the server tells. */
  static readonly RP_YXFB = 1001;
  /** A character in the line-up can be raised in some way, or has an affection reward. */
  static readonly RP_XQD_JN = 1003;
  /** A card in the bag activates a new character. */
  static readonly RP_XQD_NEWROLE = 1004;
  /** A passive battle skill can be raised. */
  static readonly RP_YJ_JNUP = 1005;
  /** An active battle skill can be learned. */
  static readonly RP_ZJ_SKILL = 1093;
  /** The bag holds better equipment than what is worn. */
  static readonly RP_ZB_EQUIPUP = 1006;
  /** The same for the bag of the dungeon run. */
  static readonly RP_FBZB_EQUIPUP = 1014;
  /** The warehouse is full. */
  static readonly RP_CK_NEWITEM = 1007;
  /** A pet can be activated, or one in the line-up raised. */
  static readonly RP_ZHS = 1008;
  /** The daily gift of a month card; the server tells. */
  static readonly RP_YK = 1009;
  /** A reward or a task of the season pass. */
  static readonly RP_SC = 1010;
  /** A reward of the rotating pass. */
  static readonly RP_ZHANLING_CICLE_JL = 1060;
  /** A task or the chapter of the adventurer's manual. */
  static readonly RP_MX = 1011;
  /** A lesson's reward. */
  static readonly RP_LESSONS = 1103;
  /** A free or unseen pack among the special ones. */
  static readonly RP_THLB = 1020;
  /** The same among the limited ones. */
  static readonly RP_XDLB = 1021;
  /** A reward of the level investment. */
  static readonly RESIDENT_ACTIVE_TOUZI = 1019;
  /** A reward of the abyss or the endless investment. */
  static readonly RESIDENT_ACTIVE_SECRET = 1023;
  /** A gift for a floor of the abyss, or its weekly box. */
  static readonly RP_ABYSS = 1100;
  /** A reward for a milestone of the abyss. */
  static readonly RP_ABYSS_MILESTONE = 1101;
  /** A gift for a stage of the endless mode. */
  static readonly RP_ENDLESS = 1102;
  /** An expedition of the home has returned. */
  static readonly RP_JIAYUAN = 1024;
  /** A reward of the points treasure. */
  static readonly JFDB_BTN = 27;
  /** The gift of the mini-game host. Also lights the sixth page of the activity window. */
  static readonly WX_GIFT = 1088;

  /** New players: a login gift. */
  static readonly NEW_ACTIVE_YWH = 1012;
  /** New players: a task or a box of the trial. */
  static readonly NEW_ACTIVE_WUWEI = 1017;
  /** New players: the gift of the first recharge. */
  static readonly NEW_ACTIVE_FIRST_PAY = 1016;

  /** Today's sign-in. */
  static readonly RESIDENT_ACTIVE = 1013;
  /** Lasting activities: a reward of the collaboration; the server tells. */
  static readonly RESIDENT_ACTIVE_KRMD = 1022;
  /** Lasting activities: a day of the limited sign-in. */
  static readonly RESIDENT_ACTIVE_DLHD = 1025;
  /** Lasting activities: a reward of the home's pass (101). */
  static readonly RESIDENT_ACTIVE_HOMELANDZL = 1061;
  /** The same for the passes 102 to 104. */
  static readonly RES_ACTIVE_102 = 1085;
  static readonly RES_ACTIVE_103 = 1086;
  static readonly RES_ACTIVE_104 = 1087;

  /** Activity window: a day of the fourteen-day feast. */
  static readonly RP_BGACTIVITY_2 = 1062;
  /** Activity window: the daily stamina gift, which shares the key of `WX_GIFT`. */
  static readonly RP_BGACTIVITY_6 = 1088;
  /** Activity window: news on a poster page; the server tells. */
  static readonly RP_BGACTIVITY_8 = 1063;
  static readonly RP_BGACTIVITY_9 = 1064;
  static readonly RP_BGACTIVITY_10 = 1065;
  /** Activity window: a free daily pack. */
  static readonly RP_BGACTIVITY_12 = 1066;
  /** Activity window: a reward for days of recharging. */
  static readonly RP_BGACTIVITY_13 = 1067;
  /** Activity window: a reward of the bounties. */
  static readonly RP_BGACTIVITY_14 = 1068;

  /** Classic box: a reward for draws, or a key to draw with. */
  static readonly RESIDENT_ACTIVE_XHBX = 1026;
  /** Classic box: the free pack. */
  static readonly RESIDENT_XHBX_GIFT = 1027;
  /** Classic box: a reward for all recharges together. */
  static readonly RESIDENT_XHBX_PAY = 1028;
  /** Classic box: a reward for recharging day by day. */
  static readonly RESIDENT_XHBX_REPAY = 1029;
  /** Classic box: a finished task. */
  static readonly RESIDENT_XHBX_TASK = 1030;

  /** New year's box: a wish that the player can pay. */
  static readonly RP_BGACTIVITY_BOX_1 = 1069;
  /** New year's box: a reward for wishes. */
  static readonly RP_BGACTIVITY_BOX_1_1 = 1074;
  /** New year's box: a finished task. */
  static readonly RP_BGACTIVITY_BOX_2 = 1070;
  /** New year's box: the free pack. */
  static readonly RP_BGACTIVITY_BOX_3 = 1071;
  /** New year's box: a reward for all recharges together. */
  static readonly RP_BGACTIVITY_BOX_4 = 1072;
  /** New year's box: a reward for recharging day by day. */
  static readonly RP_BGACTIVITY_BOX_5 = 1073;
  /** New year's box: a reward for what all returned players have done. */
  static readonly RP_SVR_REFLOW = 1094;
  /** New year's box: a finished task of a returned player. */
  static readonly RP_REFLOW = 1095;
  /** New year's box: a draw of the anniversary, or a reward for draws. */
  static readonly RP_ANNIVERSARY = 1096;

  /** Spring festival: a day of the sign-in. */
  static readonly CJHD_1_MRQF = 1076;
  /** Spring festival: the tab of its portrait; nothing lights it. */
  static readonly CJHD_2_JJRY = 1077;
  /** Spring festival: a draw that the player can pay, or a reward for draws. */
  static readonly CJHD_3_KYFD = 1078;
  /** Spring festival: a reward for recharging day by day. */
  static readonly CJHD_4_LCRX = 1079;
  /** Spring festival: a reward for all recharges together. */
  static readonly CJHD_5_LCMB = 1080;
  /** Spring festival: the free pack. */
  static readonly CJHD_6_FDHL = 1081;
  /** Spring festival: something in the piggy bank. */
  static readonly CJHD_7_TZHK = 1082;
  /** Spring festival: a reward of the fund. */
  static readonly CJHD_8_ASZM = 1083;

  /** Autumn festival: its window was never opened. */
  static readonly GQBB_FIRST = 1050;
  /** Autumn festival: a task of the scratch cards. */
  static readonly GQBB_0_ERASER = 1051;
  /** Autumn festival: a piece or a line of the jigsaw. */
  static readonly GQBB_2_OAR = 1052;
  /** Autumn festival: the forged weapon. */
  static readonly GQBB_3_WEAPON = 1053;
  /** Autumn festival: a throw of the dice, or a reward for points. */
  static readonly GQBB_4_DICE = 1054;
  /** Autumn festival: a reward for used stamina. */
  static readonly GQBB_5_TILI_USE = 1055;
  /** Autumn festival: today's stamina. */
  static readonly GQBB_6_TILI_GIVE = 1056;
  /** Autumn festival: a stamp to exchange. */
  static readonly GQBB_7_STAMP_CHANGE = 1057;
  /** Autumn festival: the free pack. */
  static readonly GQBB_8_GIFT_PACK = 1058;
  /** Autumn festival: a reward for recharges. */
  static readonly GQBB_9_PAY = 1059;

  /** News from the partners of the board and boss events. */
  static readonly XINGHONG_WIN = 1031;
  /** Scarlet event and boards: a reward of the pass. */
  static readonly RP_XHMT_ZHANGLING = 1032;
  /** Scarlet event and boards: a finished task of the pass. */
  static readonly RP_XHMT_TASK = 1033;
  /** Event of the gods: a reward of the pass. */
  static readonly RP_LJZC_ZHANGLING = 1034;
  /** Event of the gods: a finished task of the pass. */
  static readonly RP_LJZC_TASK = 1035;
  /** Fog island: a gift for stars. */
  static readonly RP_FOGISLAND_1 = 1075;
  /** Fog island: news at its door; the server tells. */
  static readonly RP_FOGISLAND_2_ZZ = 1084;
  /** Fog island: a reward of the pass. */
  static readonly RP_FOGISLAND_3_ZHANLING = 1091;
  /** Fog island: a finished task of the pass. */
  static readonly RP_FOGISLAND_4_ZHANLING_RENWU = 1092;
  /** Ruined domain: a reward of the pass. */
  static readonly RP_RDOMAIN_3_ZHANLING = 1098;
  /** Ruined domain: a finished task of the pass. */
  static readonly RP_RDOMAIN_4_ZHANLING_RENWU = 1099;

  // Buttons in the left column of the main city.
  /** The adventurer's manual. */
  static readonly TASK_BTN = 1;
  /** The lasting activities. */
  static readonly SIGNIN_BTN = 2;
  /** The notices. */
  static readonly ACTIVITY_BTN = 3;
  /** The month cards. */
  static readonly MONTHLYCARD_BTN = 4;
  /** The passes. */
  static readonly PASSCHECK_BTN = 5;
  /** The activities for new players. */
  static readonly NOVICE_BTN = 6;
  /** The activity window. */
  static readonly BACKGROUND_ACTIVITY = 7;
  /** Stays last: what the server switches on comes before it. */
  static readonly HUISHOU_BTN = 10;

  // Buttons in the bottom row of the main city.
  /** Characters. */
  static readonly ROLE_BTN = 1;
  /** Pets. */
  static readonly PET_BTN = 2;
  /** Equipment. */
  static readonly EQUIP_BTN = 3;
  /** The warehouse. */
  static readonly CANGKU_BTN = 4;
  /** Battle skills. */
  static readonly ACTIVE_BTN = 5;
  /** Achievements. */
  static readonly ACHIEVEMENT_BTN = 6;
  /** What is sold for money. */
  static readonly MATERIAL_BTN = 7;

  // Questions, by what the player may wish not to be asked again.
  /** Whether to decompose an artifact. */
  static readonly DECOMPOSE_OTHER = 0;
  /** Whether to decompose a piece of the highest quality. */
  static readonly DECOMPOSE_SHENYU = 17;
  /** Whether to decompose rare furniture. */
  static readonly DECOMPOSE_BUILDING = 19;
  /** Whether to decompose all amulets that the furnace has made. */
  static readonly DECOMPOSE_AMULETS = 22;
  /** A warning: its text is red. */
  static readonly DECOMPOSE_TREASURE = 4;
  /** Whether to reforge a piece with high-grade attributes. */
  static readonly RECAST_HIGH_GRADE = 21;
  /** All questions without a kind of their own. */
  static readonly OTHER_ALERT = 1;
  /** Beyond `ALERT_LIST`: asked every time, whatever other questions the player has switched off. */
  static readonly ALWAYS_ASK = 25;
  /** Whether to pay a draw with premium stones. */
  static readonly CHOUKACHI_EXCHANGEDIAMOND_ALERT = 2;
  /** Whether to draw a pet without an assigned one. */
  static readonly CHOUKA_PET_ASSIGN_ALERT = 10;
  /** Whether to begin with the boss of the abyss, which gives less. */
  static readonly WUGUANGSHENYUAN_CHALLENGE_ALERT = 3;
  /** Whether to fight a stage without curses, which gives no stars. */
  static readonly FOGISLAND_NOZHUZOU = 20;
  /** Whether to delete a stored line-up. */
  static readonly PRESET_DELETE_ALERT = 5;
  /** Whether the gems move along to the new piece: in the picker, and in the warehouse. */
  static readonly EQUIP_REPLACE_GEM = 6;
  static readonly EQUIP_REPLACE_GEM_CANGKU = 9;
  /** Whether to set all gems at once. The answer is kept on the server. */
  static readonly GEM_AUTO_INLAY = 7;
  /** Whether to take all gems out at once. The answer is kept on the server. */
  static readonly GEM_AUTO_UNLOAD = 8;
  /** Whether to show a character's detailed attributes, and to hide them. */
  static readonly ZHUANGBEI_DETAIL_OPEN = 11;
  static readonly ZHUANGBEI_DETAIL_CLOSE = 12;
  /** Whether to teach a pet a skill. */
  static readonly PETSKILL_ALERT = 13;
  /** Whether to apply a look of the collection manual, to remove it, and to put another in its place. */
  static readonly TUJIANXITONG_HUANHUA = 14;
  static readonly TUJIANXITONG_HUANHUA_CANCEL = 15;
  static readonly TUJIANXITONG_HUANHUA_REPLACE = 16;
  /** Whether to leave an unsaved street, and to smelt in the furnace. */
  static readonly AL_AUTO_SAVE_STREEL = 18;

  /** By kind: true once the player asked not to be reminded again; every later confirm of that kind runs at once. */
  static readonly ALERT_LIST: boolean[] = new Array(25).fill(false);

  // Nothing reads these. First what the client still lights, though no window shows it.
  /** The shops have new goods. */
  static readonly RP_ZHP = 1000;
  /** A gem can be made. */
  static readonly RP_TJP_HC = 1002;
  /** Ruined domain: a gift for stars. */
  static readonly RP_RDOMAIN_1 = 1097;
  /** The picture of the public test was never seen. */
  static readonly RP_GONGCE = 210;
  /** A reward of the high-grade plan. */
  static readonly RP_ZHUAN = 2;
  /** A pill for the next level. */
  static readonly RP_LEVEL_UP = 5;
  /** The same, also on the highest level. */
  static readonly RP_PILL_UP = 147;
  /** A god's pillar can be raised. */
  static readonly RP_SHENZHU = 34;
  /** A peak level can be raised. */
  static readonly RP_DIANFENG = 35;
  /** Gold for strengthening the weapon or the armour; each has a key of its own. */
  static readonly RP_STRENGTH = 101;
  static readonly RP_STRENGTHWUQI = 173;
  static readonly RP_STRENGTHKAIJIA = 174;
  /** Premium stones that the player hasn't fetched yet. */
  static readonly RP_FREE_YB = 102;
  /** Better equipment of the older kinds. */
  static readonly RP_EQUIP = 104;
  /** Unworn divine equipment. */
  static readonly RP_SSEQUIP = 167;
  /** Better equipment of the sky gods. */
  static readonly RP_TIANSHEN_UP = 140;
  /** A better artifact; each family has a key of its own. */
  static readonly RP_ZHENBAOGE_UP = 141;
  static readonly RP_HUNDUN = 184;
  static readonly RP_HONGMENG = 185;
  static readonly RP_HONGHUANG = 186;
  static readonly RP_HANGGU = 187;
  static readonly RP_TAICHU = 188;
  static readonly RP_YUANSHI = 189;
  /** A step of the level suit. */
  static readonly RP_DJEQUIP = 194;
  /** Enough for the next refining. */
  static readonly RP_LZ = 108;
  /** Enough for the next meridian. */
  static readonly RP_JM = 121;
  /** Enough for the next dragon ring. */
  static readonly RP_LX = 129;
  /** Enough for the next curse. */
  static readonly RP_ZZ = 130;
  /** Enough for the next internal strength. */
  static readonly RP_NG_GOLD = 120;
  /** A part of the equipment can be cast. */
  static readonly RP_ZL = 114;
  /** An heirloom can be raised. */
  static readonly RP_CS = 116;
  /** A part of the equipment can be strengthened. */
  static readonly RP_JL = 124;
  /** A part of the equipment can be forged. */
  static readonly RP_CUILIAN = 125;
  /** A pet can evolve. */
  static readonly RP_PET_UP = 126;
  /** A character's skill can be raised. */
  static readonly RP_JNLQ_UP = 143;
  /** Something in the store of the digs. */
  static readonly RP_DIG_STOR = 122;
  /** Tickets for a style. */
  static readonly RP_SUZAO = 152;
  /** Dust for an exchange. */
  static readonly RP_SSDH = 176;
  /** The tier of tribulation that was reached. */
  static readonly RP_DUJIE = 157;
  /** A reward for recharges: of merged servers, and of the festival. */
  static readonly RP_HEFU_LIANCHONG = 138;
  static readonly RP_DWQD_LIANCHONG = 139;

  // Red-point keys that only the server and older tables know.
  static readonly RP_ZS_UP = 3;
  static readonly RP_GH_IN = 27;
  static readonly RP_TG_REWARD = 28;
  static readonly RP_PUBLIC_BOSS = 29;
  static readonly RP_BAOKU = 30;
  static readonly RP_DAY_BLESS = 31;
  static readonly RP_SHIZHUANG = 32;
  static readonly RP_JIDOU = 33;
  static readonly RP_BLOOD = 105;
  static readonly RP_TG = 106;
  static readonly RP_METERIAL = 107;
  static readonly RP_DAILYPAY = 109;
  static readonly RP_QITIAN = 110;
  static readonly RP_YOUHUI = 111;
  static readonly RP_GROWUP = 112;
  static readonly RP_WANGZHE = 113;
  static readonly RP_FIGHT_CITY = 117;
  static readonly RP_CQ_COPY = 118;
  static readonly RP_JUEWEI = 119;
  static readonly RP_SKILL_UP = 123;
  static readonly RP_SL_UP = 127;
  static readonly RP_HY = 128;
  static readonly RP_ZH = 131;
  static readonly RP_RIDE = 132;
  static readonly RP_DAY_SIGN = 133;
  static readonly RP_WEIWANG = 134;
  static readonly RP_WING_ZIZHI = 135;
  static readonly RP_WING_FEI = 136;
  static readonly RP_WING_EQUIP = 137;
  static readonly RP_ZBLQ_UP = 142;
  static readonly RP_FUWEN_CHIP = 144;
  static readonly RP_FUWEN_JUAN = 145;
  static readonly RP_TRADE_STOR = 146;
  static readonly RP_SOULSHOP_CAN = 148;
  static readonly RP_DIG_CAN_GET = 149;
  static readonly RP_ONLINE_GET = 150;
  static readonly RP_HISTORYPAY_GET = 153;
  static readonly RP_GONGMING_UP = 155;
  static readonly RP_LLZT = 156;
  static readonly RP_REWARD = 158;
  static readonly RP_SSDL = 159;
  static readonly RP_NEW_SKILL = 160;
  static readonly RP_BX = 161;
  static readonly RP_RW = 162;
  static readonly RP_DAY_RW = 163;
  static readonly RP_JUEXING = 164;
  static readonly RP_ZHANLING_RW = 165;
  static readonly RP_ZHANLING_JL = 166;
  static readonly RP_DMJ = 170;
  static readonly RP_QIFUSHENSHU = 172;
  static readonly RP_XINSHOUZHIYIN = 175;
  static readonly RP_ZZSJ = 177;
  static readonly RP_FGWJ = 178;
  static readonly RP_CBT_POINT = 181;
  static readonly RP_LOGIN_POINT = 182;
  static readonly RP_GROWUP_POINT = 183;
  static readonly RP_ZHUZAI = 190;
  static readonly RP_XFLC = 191;
  static readonly RP_DBCZ = 192;
  static readonly RP_CSTTGET = 195;
  static readonly RP_SONGLI = 197;
  static readonly RP_DBLP = 198;
  static readonly RP_DBHZ = 199;
  static readonly RP_SYRW = 200;
  static readonly RP_DBFB = 201;
  static readonly RP_DBTT = 202;
  static readonly RP_DBKH = 203;
  static readonly RP_MOQI = 204;
  static readonly RP_SYZF = 205;
  static readonly RP_HHZP = 206;
  static readonly RP_LYSY_HHKH = 207;
  static readonly RP_HHZPJF = 208;
  static readonly RP_NEIGUA = 209;
  static readonly RP_GIFT = 1018;
  static readonly RP_BGACTIVITY_18 = 1069;

  // Buttons of older panels. Each panel counts from 1.
  static readonly COMMON_PAY_BTN = 1;
  static readonly SUZAO_BTN = 2;
  static readonly ZHANLING_BTN = 3;
  static readonly SHOP_BTN = 4;
  static readonly SSDH_BTN = 5;
  static readonly FULI_BTN = 6;
  static readonly OPENSERVER_BTN = 7;
  static readonly YUEKA_BTN = 8;
  static readonly WUZUN_BTN = 9;
  static readonly SHOUCHONG_BTN = 11;
  static readonly ZHUAN_BTN = 12;
  static readonly JBTH_BTN = 13;
  static readonly LINGHUN = 14;
  static readonly QIRIBIPING_BTN = 16;
  static readonly QINGDIAN = 17;
  static readonly TOUZIJIHUA_BTN = 18;
  static readonly SONGLI_BTN = 19;
  static readonly LWSY_BTN = 20;
  static readonly TQDC_BTN = 21;
  static readonly YCSD_BTN = 22;
  static readonly DLC_BAOLV = 22;
  static readonly HUANGHUASHENGDIAN_BTN = 23;
  static readonly DUOBAOSHENGYAN_BTN = 24;
  static readonly DLC_PET_SKILL1 = 25;
  static readonly JIERIKUANGHUAN_BTN = 26;
  static readonly DLC_PET_SKILL3 = 27;
  static readonly TIANYUSHENGDIAN = 28;
  static readonly BAOKU = 29;
  static readonly QIEGE_ID = 30;
  static readonly JINBANG_BTN = 30;
  static readonly YUGAO_ID = 31;
  static readonly SHENCETEHUI = 35;
  static readonly WUYI_BTN = 36;
  static readonly MUQIN_BTN = 37;
  static readonly DJLB_BTN = 2;
  static readonly BIPIN_BTN = 4;
  static readonly ZHUANPAN_BTN = 5;
  static readonly XINFU_BTN = 6;
  static readonly HUODONG_BTN = 7;
  static readonly HYDT_BTN = 8;
  static readonly FJTX_BTN = 9;
  static readonly HEFU_BTN = 11;
  static readonly SOULSHOP_BTN = 13;
  static readonly QFSS_BTN = 15;
  static readonly TRADE_BTN = 16;
  static readonly KUAFUPVP_BTN = 18;
  static readonly TSDL_BTN = 19;
  static readonly ZSBB_BTN = 1;
  static readonly CJ_BTN = 2;
  static readonly RANK_BTN = 3;
  static readonly GONGHUI_BTN = 4;
  static readonly SHEZHI_BTN = 5;
  static readonly SDT_BTN = 6;
  static readonly ZHULING_BTN = 7;
  static readonly TIANSHENJIAN_BTN = 8;
  static readonly XIANLINGBAO_BTN = 9;
  static readonly CANGBAOLOU_BEN = 11;
  static readonly BTNS_OPEN_LEVEL: readonly number[] = [1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 15, 41, 41, 41, 1];
  static readonly OPEN_FENGMO_ZSLEVEL = 99;
}

type Constants = typeof DefConst;

/**
 * A red-point key. With a beginning it is one of those whose names start so: `RedPoint<'CJHD_'>` lights the tabs of the
 * spring festival and no others.
 */
export type RedPoint<
  Beginning extends string = 'RP_' | 'NEW_ACTIVE_' | 'RES' | 'XINGHONG_' | 'GQBB_' | 'CJHD_' | 'WX_',
> = Constants[Extract<keyof Constants, `${Beginning}${string}`>];
