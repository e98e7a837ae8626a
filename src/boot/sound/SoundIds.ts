/** Kinds of sounds, and the ids of those that windows share: files without their ending. Part of `GameSoundManager`. */
export class SoundIds {
  static readonly SOUND_TYPE_BG = 'Sound_Type_Bg';
  static readonly SOUND_TYPE_EFFECT = 'Sound_Type_Effect';
  /** Voices: one of the story, one of the players. */
  static readonly SOUND_TYPE_RENWU = 'Sound_Type_Renwu';
  static readonly SOUND_TYPE_RENWUS = 'Sound_Type_Renwus';
  static readonly SOUND_TYPE_WALK = 'Sound_Type_Walk';

  static readonly CHANGE_TAB_EFFECT = 'ui1';
  static readonly OPEN_FUNCTION_PANEL_EFFECT = 'ui2';
  static readonly MAIN_BOTTOM_EFFECT = 'ui4';
  static readonly MAIN_BAR_EFFECT = 'ui5';
  static readonly COMMON_BUTTON_EFFECT = 'ui6';
  static readonly POPUP_WIN_EFFECT = 'ui8';
  static readonly ARCHITECTURE_EFFECT = 'ui12';
  static readonly CLICK_GOODS_EFFECT = 'ui15';
  static readonly CHOUKAUP_3_EFFECT = 'ui19';
  static readonly PET_LEVEL_UP_EFFECT = 'ui20';
  static readonly GOODS_POPUP_WIN_EFFECT = 'ui21';
  static readonly SKILL_UP_EFFECT = 'ui22';
  static readonly ROLE_SKILL_UP_EFFECT = 'ui23';
  static readonly LIMIT_ROLE_SKILL_UP_EFFECT = 'ui24';
  static readonly CHOUKAUP_1_EFFECT = 'ui25';
  static readonly UPDATE_ATTRIBUTE_EFFECT = 'ui26';
  static readonly TUPO_SUCC_EFFECT = 'ui27';
  static readonly EQUIPMENT_GEM_EFFECT = 'ui28';
  static readonly SHOW_PAGE_EFFECT = 'ui29';
  static readonly ZHIBAO_FANPAI3_EFFECT = 'ui30';
  static readonly CHOUKAUP_2_EFFECT = 'ui31';
  static readonly CHOUKA_ROLESHOW1_EFFECT = 'ui32';
  static readonly CHOUKA_ROLESHOW2_EFFECT = 'ui33';
  /** Followed by "_" and the quality of what drops. */
  static readonly BAO_ZB = 'baozb';

  static readonly MAIN_BGM = '13';
  static readonly DXC_BGM = 'jiemian1';
  static readonly EXCHANGE_BGM = 'jiemian2';
  static readonly RANK_BGM = 'jiemian3';
  static readonly SHOP_BGM = 'jiemian4';
  static readonly CHOUKA_BGM = 'jiemian5';
  static readonly CHOUKA_CARD_BGM = 'jiemian6';
  static readonly EQUIPMENT_BGM = 'jiemian7';
  static readonly MIJING_BGM = 'jiemian8';
  static readonly ZHANYI_BGM = 'jiemian9';
  static readonly WUGUANSHNEYUAN_BGM = 'jiemian10';
  static readonly YUEKA_BGM = 'jiemian11';
  static readonly PAY_BGM = 'jiemian12';
  static readonly WUJIN_BGM = 'jiemian14';
  static readonly XH_FIGHT_BGM = 'jiemian15';
  static readonly DAFUWENG_BGM = 'jiemian18';
  static readonly DFW_LOGIN_BGM = 'jiemian19';
  static readonly DFW_CITY_BGM = 'jiemian20';
  static readonly JIAYUAN_BGM = 'jiemian21';
  static readonly MWQD_MAIN_BGM = 'jiemian22';
  static readonly XS_BOSS_BGM = 'jiemian32';
  static readonly XINGHONG_BGM = 'xs_huodongjiemian';
  static readonly XH_CITY_BGM = 'xs_zhuchengjiemian';
  static readonly GIFTBAG_BGM = 'a1';
}
