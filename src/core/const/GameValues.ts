import { type Filter, Point } from 'pixi.js';
import { type ColorMatrix, colorMatrixFilter, greyFilter } from '@/engine';
import { GetTextUtil, translated } from '../text/GetTextUtil';
import { EQUIP_PART_100X } from './equipParts';
import { GameIds } from './GameIds';

const NUMERALS = translated(['零', '一', '二', '三', '四', '五', '六', '七', '八', '九', '十']);
const SLOTS = translated({
  1001: '武器',
  1002: '衣服',
  1003: '戒指',
  1004: '护手',
  1005: '项链',
  1006: '鞋子',
  1007: '头盔',
  1008: '腰带',
  1009: '神之瞳',
  1010: '神之瞳',
  1011: '魔王装备',
  1012: '魔王装备',
  1013: '魔王装备',
  1014: '魔王装备',
  1015: '卡牌',
  1016: '卡牌',
  1017: '护石',
  1018: '护石',
});
const CAMPS = translated(['', '晨曦', '暮光', '荒野']);
const CAMP_JOBS = translated(['', '统帅', '先锋', '守卫', '斥候']);

let filters: Record<'red' | 'blue' | 'purple' | 'grey', Filter[]> | null = null;

function tint(red: number, green: number, blue: number): ColorMatrix {
  // Part of the colour goes over into the tint, so that dark figures take it too.
  const row = (to: number) => [0.3 * to, 0.4 * to, 0.3 * to];
  const [r, g, b] = [row(red), row(green), row(blue)];
  // biome-ignore format: a matrix
  return [
    r[0]! + 0.4, r[1]!, r[2]!, 0, 0,
    g[0]!, g[1]! + 0.4, g[2]!, 0, 0,
    b[0]!, b[1]!, b[2]! + 0.4, 0, 0,
    0, 0, 0, 1, 0,
  ];
}

/** Sizes, times, limits, names and filters that don't change while the game runs, as constants of `GConst`. */
export class GameValues extends GameIds {
  // Times in milliseconds.
  /** A day. */
  static readonly DAY_MSEL = 86_400_000;
  /** Least time between the end of one capture and the next capture tap. */
  static readonly CLICK_INTERVAL = 1000;
  /** How long the joystick is held before the player dashes. */
  static readonly CHARGE_TIME = 2000;
  /** How long a portal of the trial tower rests. */
  static readonly TRIAL_CD = 10_000;

  // Qualities, counts and limits.
  /** Artifacts. */
  static readonly QUALITY_ZHIBAO = 6;
  /** Oracles, the highest quality. */
  static readonly QUALITY_SHENYU = 7;
  /** The quality whose frame the demon-king slots show. */
  static readonly EQUIP_MOWANG_QUALITY_BG = 11;
  /** Slots of the equipment. */
  static readonly NUM_EQUIP_POS = 18;
  /** The highest nobility. */
  static readonly MAX_VIP = 15;
  /** The highest level of casting. */
  static readonly MAX_ZHULING = 30;
  /** From this player level on, uncommon worn equipment counts. */
  static readonly ZHUZAI_LEVEL = 80;
  /** Lengths of two events for new players, in days since they registered: the login gifts, and the trial. */
  static readonly ACTIVITYTIME3 = 14;
  static readonly ACTIVITYTIME5 = 7;

  // Actors.
  /** How large figures are drawn, and how large pets. */
  static readonly SCALE = 1;
  static readonly PET_SCALE = 0.65;
  /** The shadow of a figure. */
  static readonly SHADOW_WIDTH = 56;
  static readonly SHADOW_HEIGHT = 20;

  /** Compressed textures are loaded. */
  static readonly IS_LOAD_KTX: boolean = false;

  /** A point for passing results, overwritten by the next user. */
  static readonly mHelpPt = new Point();

  /** The letters of a quiz's answers. */
  static readonly TITLE_Q: readonly string[] = ['A', 'B', 'C', 'D'];

  /** Captions of the buttons of item tips, which choose their layout by them: wear, replace, take off, select. */
  static get ITEM_USE(): string {
    return GetTextUtil.gettext('穿戴');
  }
  static get ITEM_REPLACE(): string {
    return GetTextUtil.gettext('替换');
  }
  static get ITEM_REMOVE(): string {
    return GetTextUtil.gettext('卸下');
  }
  static get ITEM_SELECT(): string {
    return GetTextUtil.gettext('选择');
  }

  /** Numerals by number. */
  static get NUM_TO_FONT(): readonly string[] {
    return NUMERALS();
  }
  /** Numerals of dungeon floors, by floor. */
  static get NUM_LAYER(): readonly string[] {
    return NUMERALS();
  }
  /** Names of the equipment slots by code. */
  static get EQUIP_POS(): Readonly<Record<number, string>> {
    return SLOTS();
  }
  /** Names of the equipment parts that are found and worn: types 1001 to 1009, then 1015 and 1017. */
  static get EQUIP_PART_100X(): readonly string[] {
    return EQUIP_PART_100X();
  }
  /** Names, colours and jobs of the camps by their ids. */
  static get CAMP_ALL_TYPE(): readonly string[] {
    return CAMPS();
  }
  static readonly CAMP_COLOR: readonly number[] = [0xffffff, 0xffd46b, 0xb48cff, 0x8fd97a];
  static get CAMP_ZHIYE(): readonly string[] {
    return CAMP_JOBS();
  }

  /** Petrified actors, and controls that are out of use. */
  static get FILTER_MABI(): Filter[] {
    return GameValues.filters.grey;
  }
  /** Tints of afflicted actors. */
  static get FILTER_RED(): Filter[] {
    return GameValues.filters.red;
  }
  static get FILTER_BLUE(): Filter[] {
    return GameValues.filters.blue;
  }
  static get FILTER_PURPLE(): Filter[] {
    return GameValues.filters.purple;
  }

  private static get filters() {
    filters ??= {
      grey: [greyFilter()],
      red: [colorMatrixFilter(tint(1.5, 0.2, 0.2))],
      blue: [colorMatrixFilter(tint(0.2, 0.6, 1.6))],
      purple: [colorMatrixFilter(tint(1.1, 0.2, 1.4))],
    };
    return filters;
  }
}
