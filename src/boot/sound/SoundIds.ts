/** Kinds of sounds, and the ids of those that windows share: files without their ending. Part of `GameSoundManager`. */
export class SoundIds {
  /** Music, which loops. */
  static readonly SOUND_TYPE_BG = 'Sound_Type_Bg';
  /** Effects. */
  static readonly SOUND_TYPE_EFFECT = 'Sound_Type_Effect';
  /** Voices: one of the story, one of the players. */
  static readonly SOUND_TYPE_RENWU = 'Sound_Type_Renwu';
  static readonly SOUND_TYPE_RENWUS = 'Sound_Type_Renwus';
  /** Steps. */
  static readonly SOUND_TYPE_WALK = 'Sound_Type_Walk';

  /** Another tab. */
  static readonly CHANGE_TAB_EFFECT = 'ui1';
  /** A window opens. */
  static readonly OPEN_FUNCTION_PANEL_EFFECT = 'ui2';
  /** Buttons of the city: in its bottom row, and in its bars. */
  static readonly MAIN_BOTTOM_EFFECT = 'ui4';
  static readonly MAIN_BAR_EFFECT = 'ui5';
  /** All other buttons. */
  static readonly COMMON_BUTTON_EFFECT = 'ui6';
  /** A pop-up. */
  static readonly POPUP_WIN_EFFECT = 'ui8';
  /** A building of the city. */
  static readonly ARCHITECTURE_EFFECT = 'ui12';
  /** An item. */
  static readonly CLICK_GOODS_EFFECT = 'ui15';
  static readonly CHOUKAUP_3_EFFECT = 'ui19';
  static readonly PET_LEVEL_UP_EFFECT = 'ui20';
  /** Gained items. */
  static readonly GOODS_POPUP_WIN_EFFECT = 'ui21';
  static readonly SKILL_UP_EFFECT = 'ui22';
  static readonly ROLE_SKILL_UP_EFFECT = 'ui23';
  static readonly LIMIT_ROLE_SKILL_UP_EFFECT = 'ui24';
  static readonly CHOUKAUP_1_EFFECT = 'ui25';
  static readonly UPDATE_ATTRIBUTE_EFFECT = 'ui26';
  static readonly TUPO_SUCC_EFFECT = 'ui27';
  static readonly EQUIPMENT_GEM_EFFECT = 'ui28';
  static readonly SHOW_PAGE_EFFECT = 'ui29';
  static readonly CHOUKAUP_2_EFFECT = 'ui31';
  static readonly CHOUKA_ROLESHOW1_EFFECT = 'ui32';
  static readonly CHOUKA_ROLESHOW2_EFFECT = 'ui33';
  /** Followed by "_" and the quality of what drops. */
  static readonly BAO_ZB = 'baozb';

  /** Music of the city. */
  static readonly MAIN_BGM = '13';
  /** Music of the dungeon window. */
  static readonly DXC_BGM = 'jiemian1';
  /** Music of the exchange. */
  static readonly EXCHANGE_BGM = 'jiemian2';
  /** Music of the rankings. */
  static readonly RANK_BGM = 'jiemian3';
  /** Music of the shops. */
  static readonly SHOP_BGM = 'jiemian4';
  /** Music of the gacha, and of its cards. */
  static readonly CHOUKA_BGM = 'jiemian5';
  static readonly CHOUKA_CARD_BGM = 'jiemian6';
  /** Music of the blacksmith's. */
  static readonly EQUIPMENT_BGM = 'jiemian7';
  /** Music of the realms. */
  static readonly MIJING_BGM = 'jiemian8';
  /** Music of the campaign. */
  static readonly ZHANYI_BGM = 'jiemian9';
  /** Music of the abyss. */
  static readonly WUGUANSHNEYUAN_BGM = 'jiemian10';
  /** Music of the month cards. */
  static readonly YUEKA_BGM = 'jiemian11';
  /** Music of the endless mode. */
  static readonly WUJIN_BGM = 'jiemian14';
  /** Music of the boards, and of the city while the one or the other runs. */
  static readonly DAFUWENG_BGM = 'jiemian18';
  static readonly DFW_LOGIN_BGM = 'jiemian19';
  static readonly DFW_CITY_BGM = 'jiemian20';
  /** Music of the home. */
  static readonly JIAYUAN_BGM = 'jiemian21';
  /** Music of the fog island. */
  static readonly MWQD_MAIN_BGM = 'jiemian22';
  /** Music of the scarlet event: its window, and the city while it runs. */
  static readonly XINGHONG_BGM = 'xs_huodongjiemian';
  static readonly XH_CITY_BGM = 'xs_zhuchengjiemian';
  /** Music of the packs. */
  static readonly GIFTBAG_BGM = 'a1';

  // Nothing reads these.
  static readonly ZHIBAO_FANPAI3_EFFECT = 'ui30';
  static readonly XS_BOSS_BGM = 'jiemian32';
  static readonly XH_FIGHT_BGM = 'jiemian15';
  static readonly PAY_BGM = 'jiemian12';
}
