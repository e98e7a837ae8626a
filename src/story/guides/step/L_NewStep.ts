const OPTIONAL = ['holeX', 'holeY', 'holeWid', 'holeHeight', 'scaleMode', 'flyMode'] as const;

/** One step of a guide row, and the codes of the step types. */
export class L_NewStep {
  // Types of steps, each with what the tap does that the guide asks for.
  /** No tap: a portrait and a caption fly in and out. */
  static readonly PLAY_ANIMATION = 13;
  /** No tap: a caption is typed out and spoken. */
  static readonly PLAY_TISHI_ANI = 22;
  /** Automatic fighting is switched. */
  static readonly CLICK_AUTOFIGHT_BTN = 101;
  /** The window of skills opens for the conquest skills. */
  static readonly CLICK_ZHENGZHAN_JN = 102;
  /** A conquest skill of the first page is chosen by chance. */
  static readonly CLICK_ZHENGZHAN_SUIJI = 103;
  /** A conquest skill of the first page is selected. */
  static readonly CLICK_SELECT_SKILL = 104;
  /** The selected conquest skill of the first page is learned. */
  static readonly CLICK_XUEXI_SKILL = 105;
  /** All windows close after the skills. */
  static readonly CLICK_CLOSE_SKILL = 106;
  /** A fight of the expedition begins. */
  static readonly CLICK_TAOZHAN_BTN = 107;
  /** The open window switches its page. */
  static readonly CLICK_QIEHUANG_BTN = 108;
  /** The wardrobe opens. */
  static readonly CLICK_HUANGHUA_BTN = 109;
  /** The wardrobe shows its mounts. */
  static readonly CLICK_ZUOQI_BTN = 110;
  /** The first mount is activated. */
  static readonly CLICK_JIHUO_BTN = 111;
  /** The first mount is ridden. */
  static readonly CLICK_CHUANGDAI_BTN = 112;
  /** The window of the character opens. */
  static readonly CLICK_ROLE_BTN = 113;
  /** The window of the character opens at the holy beasts. */
  static readonly CLICK_SHENGSHOU_BTN = 114;
  /** The first holy beast is selected. */
  static readonly CLICK_YIHAO_BTN = 115;
  /** A piece for the first holy beast is selected. */
  static readonly CLICK_ZHUANGBEI_BTN = 116;
  /** The piece that was selected for a holy beast is put on. */
  static readonly CLICK_SHENGSHOUCHUANGDAI_BTN = 117;
  /** The second holy beast is selected. */
  static readonly CLICK_ERHAO_BTN = 118;
  /** A piece for the second holy beast is selected. */
  static readonly CLICK_ERHAOZHUANGBEI_BTN = 119;
  /** The map of expeditions opens. */
  static readonly CLICK_ZHENGZHANMAP_BTN = 120;
  /** The first flag on the map of expeditions is selected. */
  static readonly CLICK_ZHENGZHANQIZI_BTN = 121;
  /** A conquest skill of the special page is chosen by chance. */
  static readonly CLICK_TESHUXI_SUIJI = 122;
  /** A conquest skill of the critical page is chosen by chance. */
  static readonly CLICK_BAOJIXI_SUIJI = 123;
  /** The party sets out to the flag that was selected last. */
  static readonly CLICK_ZHENGZHANQIANWANG_BTN = 124;
  /** The window of the character opens again, in a later row of the guide. */
  static readonly CLICK_ROLE2_BTN = 130;
  /** The window of the character opens at the draws. */
  static readonly CLICK_CHOUJIANG_BTN = 131;
  /** The first slot of the equipment is strengthened. */
  static readonly CLICK_QIANGHUA_BTN = 132;
  /** The tree of blessings opens. */
  static readonly CLICK_QIFUSHENSHU_BTN = 133;
  /** A fruit of the tree of blessings is selected. */
  static readonly CLICK_SELECEGUOSHI_BTN = 134;
  /** The selected fruit of the tree of blessings is activated. */
  static readonly CLICK_JIHUOGUOSHI_BTN = 135;
  /** The list of instanced maps opens. */
  static readonly CLICK_FUBEN_BTN = 136;
  /** The secret valley opens. */
  static readonly CLICK_ZANGXIANGU_BTN = 137;
  /** The secret valley is explored. */
  static readonly CLICK_ZANGXIANGUTANSUO_BTN = 138;
  /** The hints for more combat power open. */
  static readonly CLICK_GONGLV_BTN = 139;
  /** The older mode `ssdl` opens. */
  static readonly CLICK_SSDL_BTN = 140;
  /** The map of the older mode `ssdl` is selected. */
  static readonly CLICK_HBDT_BTN = 141;
  /** A challenge of the older mode `ssdl` begins. */
  static readonly CLICK_HBDTTCTZ_BTN = 142;
  /** The window of the character opens at the tribulations. */
  static readonly CLICK_DUJIEYEKA_BTN = 143;
  /** The tribulations show their second page. */
  static readonly CLICK_DUJIEYEKAQIANWANG_BTN = 144;
  /** The window of skills opens. */
  static readonly CLICK_SKILLWIN_BTN = 150;
  /** The window of skills opens at its second page. */
  static readonly CLICK_SKILLYEKA_BTN = 151;
  /** Raises only the event of that name. */
  static readonly CLICK_SZXY_BTN = 152;
  /** A conquest skill of the special page is selected. */
  static readonly CLICK_TSSELECT_SKILL = 160;
  /** The selected conquest skill of the special page is learned. */
  static readonly CLICK_XUEXITSJN_SKILL = 161;
  /** A conquest skill of the critical page is selected. */
  static readonly CLICK_BJSELECT_SKILL = 170;
  /** The selected conquest skill of the critical page is learned. */
  static readonly CLICK_XUEXIBJJN_SKILL = 171;
  /** The boss of the first tribulation is challenged. */
  static readonly CLICK_DUJIEYEKATIAOZHAN_BTN = 180;
  /** The second flag on the map of expeditions is selected. */
  static readonly CLICK_ZZTWOQIZI_BTN = 190;
  /** The fourth flag on the map of expeditions is selected. */
  static readonly CLICK_ZZFOURQIZI_BTN = 191;
  /** The expedition goes on after a fight; five seconds are enough for that step. */
  static readonly CLICK_JIXUZHENGZHAN_BTN = 192;
  /** The party goes home; the guide goes on before that. */
  static readonly CLICK_TUICHUZZMAP_BTN = 193;
  /** The next fight of the expedition begins. */
  static readonly CLICK_TAOZHAN2_BTN = 194;
  /** The pictures that explain the game close. */
  static readonly CLICK_XINSHOU_BTN = 200;
  /** All windows close after the task that brings a pet. */
  static readonly CLICK_PETRENWU_BTN = 300;
  /** The window of pets opens. */
  static readonly CLICK_PETWINDOW_BTN = 301;
  /** The second pet is activated. */
  static readonly CLICK_JIHUOPET_BTN = 302;
  /** The bag opens. */
  static readonly CLICK_BAG_BTN = 310;
  /** The bag opens at its furnace. */
  static readonly CLICK_HUISHOU_BTN = 311;
  /** What lies in the furnace is smelted. */
  static readonly CLICK_RONGLIANG_BTN = 312;
  /** The map of the world opens for its bosses. */
  static readonly CLICK_SHIJIEBOSS_BTN = 320;
  /** The party sets out to the first wanted monster. */
  static readonly CLICK_YAOWANG1_BTN = 321;
  /** The party sets out to the second wanted monster. */
  static readonly CLICK_YAOWANG2_BTN = 322;
  /** The party sets out to the third wanted monster. */
  static readonly CLICK_YAOWANG3_BTN = 323;
  /** The list of bosses opens. */
  static readonly CLICK_BOSSTAOZHAN_BTN = 330;
  /** A boss for the player alone is challenged. */
  static readonly CLICK_ZHUNXIANGBOSS_BTN = 332;
  /** The list of bosses opens at its second page. */
  static readonly CLICK_SHISHENBOSS_BTN = 340;
  /** The first boss of the second page is challenged. */
  static readonly CLICK_TIAOZHANSHISHENBOSS_BTN = 341;
  /** The map of the world opens for its souls. */
  static readonly CLICK_LINGHUN_BTN = 350;

  // Nothing reads these: a step of such a type works the control in its hole.
  static readonly CLICK_SKILL = 1;
  static readonly CLICK_ROLE = 2;
  static readonly CLICK_PET = 3;
  static readonly CLICK_WORLD = 4;
  static readonly CLICK_LEVELUP = 6;
  static readonly CLICK_RIDING_SUB = 7;
  static readonly CLICK_ACT_RIDING = 8;
  static readonly CLICK_SKILL_1 = 9;
  static readonly CLICK_SKILL_UP = 10;
  static readonly CLICK_CLOSE_ROLE = 11;
  static readonly CLICK_GET_SKILL = 14;
  static readonly CLICK_BUY = 15;
  static readonly CLICK_SKILL_CLOSE = 16;
  static readonly CLICK_WORLD_PARK = 17;
  static readonly CLICK_ENTER_MAP = 18;
  static readonly CLICK_UP_BTN = 19;
  static readonly CLICK_LEVEL_SUB = 20;
  static readonly CLICK_XUANSHANG = 21;
  static readonly CLICK_ZHUXIAN = 23;
  static readonly CLICK_WEAR_ALL = 24;
  static readonly CLICK_XIUXIAN_TASK = 25;
  static readonly CLICK_ITEM_FUBEN = 27;
  static readonly CLICK_GOLD_FUBEN = 28;
  static readonly CLICK_XUANSHANG_TASK = 29;
  static readonly CLICK_ENTRYCOPY_BTN = 30;
  static readonly CLICK_SOULSHOP_BTN = 31;
  static readonly CLICK_BUYLUCKY = 32;
  static readonly CLICK_CLOSE_SOULSHOP = 33;
  static readonly CLICK_GETGIFT_BTN = 34;
  static readonly CLICK_CLOSE_YUGAO = 35;
  static readonly CLICK_FIRSTENTRY_COPY = 36;
  static readonly CLICK_RECYCLE_BTN = 37;
  static readonly CLICK_CLOSE_RECYCLE = 38;
  static readonly CLIC_LEARNSKILL_BTN = 153;

  type = 0;
  /** For a picture step: the number of its caption picture. */
  arrowAction = 0;
  /** For a picture step: the number of its portrait. */
  txt = '';
  px = 0;
  py = 0;
  holeX = 0;
  holeY = 0;
  holeWid = 0;
  holeHeight = 0;
  scaleMode = 0;
  flyMode = 0;

  /** Optional fields that the text lacks keep the values of the step before. */
  parseCurrent(text: string): void {
    const [type, arrow, txt = '', x, y, ...optional] = text.split(';');
    this.type = Number(type);
    this.arrowAction = Number(arrow);
    this.txt = txt;
    this.px = Number(x);
    this.py = Number(y);
    for (const [i, field] of OPTIONAL.entries()) if (i < optional.length) this[field] = Number(optional[i]);
  }
}
