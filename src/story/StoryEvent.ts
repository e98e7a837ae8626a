import { WebParamInfo } from '@/core/launch/WebParamInfo';

const CAMPAIGN_MAP = 12;
const STATE_NAMES: Readonly<Record<number, string>> = {
  [-2]: '存档未加载',
  [-1]: '存档里没有',
  0: '未完成',
  1: '已完成',
};

/** Constants of the scripted story on the novice maps. */
export const StoryEvent = {
  TYPE_MAP_XINSHOU: 16,
  TYPE_MAP_ID_layer1: 9012,
  TYPE_MAP_ID_layer2: 9013,

  /** The map type of the tutorial: the novice maps, or those of the older tutorial campaign. */
  get isXinShouMap(): 12 | 16 {
    return WebParamInfo.VERTYPE_XINSHOU ? 16 : CAMPAIGN_MAP;
  },

  /** Branch on a story's state. */
  EVT_01_unkn: 1,
  /** Delay. */
  EVT_02_unkn: 2,
  /** Run several rows. */
  EVT_03_unkn: 3,
  /** Create a trigger object. */
  EVT_04_unkn: 4,
  /** Branch on another state. */
  EVT_05_othr: 5,
  PARAM_EVT_5_1_boss: 1,
  /** Mark a story done; the only type that takes arguments at run time. */
  EVT_06_event_done: 6,
  /** Move a party member. */
  EVT_07_unkn: 7,
  /** Remove a trigger object. */
  EVT_08_unkn: 8,
  /** Move a trigger object. */
  EVT_09_unkn: 9,
  /** A trigger object speaks. */
  EVT_10_unkn: 10,
  /** The player or a party member speaks. */
  EVT_11_unkn: 11,
  /** A trigger object plays an action. */
  EVT_12_unkn: 12,
  /** The player or a party member plays an action. */
  EVT_13_unkn: 13,
  /** Interface operations. */
  EVT_14_unkn: 14,
  PARAM_EVT_14_1_tips: 1,
  PARAM_EVT_14_2_eyes: 2,
  PARAM_EVT_14_3_guid: 3,
  PARAM_EVT_14_4_ctrl: 4,
  PARAM_EVT_14_5_evet: 5,
  PARAM_EVT_14_6_zhua: 6,
  PARAM_EVT_14_7_cifu: 7,
  PARAM_EVT_14_8_quan: 8,
  PARAM_EVT_14_9_guid: 9,
  PARAM_EVT_14_11_hand: 11,
  EVT_15_unkn: 15,
  /** Play operations. */
  EVT_16_unkn: 16,
  PARAM_EVT_16_skill: 1,
  PARAM_EVT_16_event: 2,
  PARAM_EVT_16_next: 3,
  PARAM_EVT_16_next_layer: 1,
  PARAM_EVT_16_next_skip: 2,
  PARAM_EVT_16_skip: 4,
  PARAM_EVT_16_hide: 5,
  /** A trigger object's listener. */
  EVT_17_refl: 17,
  PARAM_EVT_17_near: 1,
  PARAM_EVT_17_call: 2,
  PARAM_EVT_17_lock: 3,
  PARAM_EVT_17_4_Fight: 4,

  /** The save hasn't arrived. */
  STATE_noInit: -2,
  /** The save doesn't hold the story. */
  STATE_noKey: -1,
  STATE_noDone: 0,
  STATE_finish: 1,

  /** The name of a state, for log lines. */
  STATE_STORY_KEY(state: number): string {
    return STATE_NAMES[state] ?? String(state);
  },

  ID_OPEN_EYE: 113,
  ID_RENAME: 114,
  /** Done once the question whether to skip the tutorial was answered. */
  ID_ASK_SKIP_XINSHOU: 321,
  /** The campaign plot that follows the naming. */
  ID_END_ZHANYI: 1020,
  /** Local storage key of the plot reached before the naming. */
  KEY_STORAGE_RENAME: 'KEY_STORAGE_RENAME',
} as const;
