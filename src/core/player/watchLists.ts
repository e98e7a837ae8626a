/*
 * Ties fields of the player's record to the bus events that announce them. `watchLists` groups
 * related fields under one event, so several changed fields of a group lead to a single notice,
 * while `toldAtOnce` gives a single field an event of its own. The declaration below gives both
 * tables' events their argument types; a new event needs an entry there as well as its row in a
 * table.
 */
import { type EventWith, GEvent } from '../events/GEvent';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /**
     * An empty tuple means that listeners get no value and must read the field themselves.
     */
    ENDLESS_CFD: [];
    ENDLESS_CFD_TEMP: [];
    ENDLESS_ENERGY: [];
    PLAYER_SHENYUAN_HIGHEST: [];
    PLAYER_UPDATE_CHAPTER: [];
    /**
     * Shared by `time`, `open_time` and `hefu_time`, so the event alone doesn't tell which of them
     * changed.
     */
    SET_SERVER_TIME: [];
    /** Comes with the level as the message has it. */
    UPDATE_CHANGE_LEVEL: [level: unknown];
    UPDATE_CHENGSHEN: [];
    UPDATE_CONSUME: [];
    UPDATE_DC: [];
    UPDATE_EXP: [];
    UPDATE_FY: [];
    /**
     * Covers `ingot` and `diamond` too, not just gold.
     */
    UPDATE_GOLD_CHANGE: [];
    UPDATE_GONGHUI: [];
    UPDATE_GONGHUI_RES: [];
    UPDATE_GZ_JIFEN: [];
    UPDATE_INGOT_PAY: [];
    UPDATE_INGOT_RECOVERY: [];
    UPDATE_TEAM_AILIANNA: [];
    UPDATE_TEAM_ROOM: [];
  }
}

/** Fields whose change is announced once a message, in this order. */
export const watchLists = {
  expList: { names: ['exp', 'needexp', 'addexp'], event: GEvent.UPDATE_EXP },
  levelList: { names: ['level', 'zslevel', 'mcmethods'], event: GEvent.UPDATE_CHANGE_LEVEL },
  cslevelList: { names: ['chengshenlevel'], event: GEvent.UPDATE_CHENGSHEN },
  currencyList: { names: ['gold', 'ingot', 'diamond'], event: GEvent.UPDATE_GOLD_CHANGE },
  payList: { names: ['pay_ingot', 'pay_ingot_day'], event: GEvent.UPDATE_INGOT_PAY },
  recoveryYBList: { names: ['yb', 'yb_hasget'], event: GEvent.UPDATE_INGOT_RECOVERY },
  consumeList: { names: ['use_ingot_day'], event: GEvent.UPDATE_CONSUME },
  gonghuiList: { names: ['gonghui_id', 'gonghui_name', 'gonghui_pos'], event: GEvent.UPDATE_GONGHUI },
  gonghuiResourceList: { names: ['gonghui_contr', 'gonghui_jungong'], event: GEvent.UPDATE_GONGHUI_RES },
  updateRoomlist: { names: ['room_id'], event: GEvent.UPDATE_TEAM_ROOM },
  guozhanList: { names: ['gz_jifen'], event: GEvent.UPDATE_GZ_JIFEN },
  timeList: { names: ['time', 'open_time', 'hefu_time'], event: GEvent.SET_SERVER_TIME },
} as const;

/** Fields of which every message that carries them is announced at once. */
export const toldAtOnce: Readonly<Record<string, EventWith<[]>>> = {
  dc_style: GEvent.UPDATE_DC,
  def_style: GEvent.UPDATE_FY,
  wjsl_energy: GEvent.ENDLESS_ENERGY,
  wjsl_cfd: GEvent.ENDLESS_CFD,
  wjsl_cfd_temp: GEvent.ENDLESS_CFD_TEMP,
  shenyuan_highest: GEvent.PLAYER_SHENYUAN_HIGHEST,
  chapter: GEvent.PLAYER_UPDATE_CHAPTER,
  js18_re_item: GEvent.UPDATE_TEAM_AILIANNA,
};
