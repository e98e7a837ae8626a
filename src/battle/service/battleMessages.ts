import type { Cell } from '@/config/archive/cells';
import { any, int, optional, recordOf, text } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

/** Ids by slot number, from 1. A missing slot or 0 is empty. */
export type Slots = Record<number, number>;

/** Who and what goes into a fight. */
export interface LineUp {
  /** Character ids: slot 1 leads, 2 and 3 follow. */
  js: Slots;
  /** Pet uids. */
  pet: Slots;
  /** Battle skill ids. */
  '1_skill': Slots;
  /** Their levels, by the same slots. */
  '1_skill_level'?: Slots;
  '2_skill'?: RoleSkillSlot;
  '3_skill'?: RoleSkillSlot;
  '4_skill'?: RoleSkillSlot;
}

/** The skill that a character of the line-up brings along. */
export interface RoleSkillSlot {
  id: number;
  type: number;
  level: number;
}

/** A saved line-up. */
export interface Preset {
  name: string;
  js: Slots;
  pet: Slots;
  skill: Slots;
  equip: Record<number, unknown>;
  baoshi: Record<number, unknown>;
  jiayuan_jz_id: number;
  /** In replies: its position, from 0. */
  index?: number;
}

/** Levels of the battle skills by their number; 0 is still locked. */
export interface SkillLevels {
  /** 1 answers the list request, 2 follows an unlock, 3 an upgrade. */
  type: number;
  list: Record<number, number>;
}

export interface Attack {
  id: number;
  skillid: number;
  dir: number;
  /** The attacker's own cell. */
  x: number;
  y: number;
  is_crit: number;
}

export interface Hit {
  /** The victim. */
  id: number;
  /** The attacker. */
  targetid: number;
  curhp: number;
  maxhp: number;
  value: number;
  /** 1 critical, 4 curse, 16 execution, 32 dodged. */
  flag: number;
  skillid: number;
  gank: number;
  extra: number;
}

export interface Cast {
  id: number;
  skillid: number;
  x: number;
  y: number;
  list: [target: number, x: number, y: number][];
}

export interface Cooldown {
  skillid: number;
  type: number;
  /** Seconds. */
  time: number;
}

/** Buffs by id: their stacks, and their end in epoch milliseconds or -1. */
export type BuffList = Record<number, { num: number; time: number }>;

export interface Buffs {
  id: number;
  type: number;
  list: BuffList;
}

export interface Vitals {
  id: number;
  hp: number;
  maxhp: number;
  mp: number;
  maxmp: number;
  shield: number;
  /** Energy of the two followers. */
  zhiyuan_mp_2: number;
  zhiyuan_maxmp_2: number;
  zhiyuan_mp_3: number;
  zhiyuan_maxmp_3: number;
}

export interface Placements {
  effectid: number;
  layer: number;
  /** Milliseconds; 0 plays once, a negative time until it is removed, -999 removes it. */
  time: number;
  type: number;
  uid: number;
  attacker: number;
  t?: { id: number; x: number; y: number }[];
}

export interface MapBoss {
  baseid: Cell;
  name: string;
  /** Milliseconds until it returns; 0 or less while it is there. */
  state: number;
}

export interface MapBosses {
  mapid?: Cell;
  list?: Record<string, MapBoss>;
}

export interface Capture {
  /** 1 opened, 2 closed, 3 thrown, 4 count of balls, 5 result. */
  type: number;
  num: number;
  success?: number;
}

/** One instruction of a time stop. */
export interface TimeStopOrder {
  type: number;
  args: string[];
}

/** A message whose members the client keeps or passes on without reading them. */
export type Members = Record<string, unknown>;

type CooldownNotice = [skillid: number, type: number, seconds: number];

export const battleMessages = messages({
  /** The player died, and was revived. */
  1406: { answer: is<Members>(), notice: is<[]>() },
  /** TODO */
  1407: { answer: is<Members>(), notice: is<[]>() },
  /** TODO */
  1410: { answer: is<Members>() },
  /** The run ended while the player was offline. */
  1426: { answer: is<Members>() },
  /** What a monster would drop. */
  req1514: { request: (targetid = int) => ({ targetid }), answer: is<{ targetid: number; list: string[] }>() },
  /** TODO */
  1601: { request: { x: int, y: int, tid: int }, answer: is<Attack>() },
  /** TODO */
  1602: { request: null, answer: is<{ in_play: number; in_battle: number }>() },
  /** TODO */
  1620: { answer: is<{ result: number; skillid: number }>(), notice: is<[result: number, skillid: number]>() },
  /** TODO */
  1621: {
    answer: is<Hit>(),
    notice:
      is<
        [
          id: number,
          curhp: number,
          maxhp: number,
          value: number,
          flag: number,
          attacker: number,
          gank: number,
          extra: number,
          skillid: number,
        ]
      >(),
  },
  /** TODO */
  1625: { answer: is<{ id: number; effid: number; value: number }>() },
  /** TODO */
  1630: {
    request: { skillid: int, tx: int, ty: int, targetid: int },
    answer: is<Cast>(),
    notice:
      is<
        [
          id: number,
          skillid: number,
          x: number,
          y: number,
          target: number,
          aimX: number,
          aimY: number,
          superLevel: number,
        ]
      >(),
  },
  /** TODO */
  reqSkillCD: {
    id: 1631,
    request: (skillid = int) => ({ skillid }),
    answer: is<{ skillid: number; time: number }>(),
    notice: is<[skillid: number, time: number]>(),
  },
  /** TODO */
  1632: {
    request: {
      skillid: optional(int),
      type: optional(int),
      id: optional(int),
      targetid: optional(int),
      isauto: optional(int),
    },
    answer: is<Cooldown>(),
    notice: is<CooldownNotice>(),
  },
  /** TODO */
  1633: { answer: is<Cooldown>(), notice: is<CooldownNotice>() },
  /** TODO */
  1634: { answer: is<Cooldown>(), notice: is<CooldownNotice>() },
  /** TODO */
  1635: { request: { type: int }, answer: is<Members>() },
  /** TODO */
  reqFightMode: {
    id: 1637,
    request: (type = int) => ({ type }),
    answer: is<{ type: number }>(),
    notice: is<[type: number]>(),
  },
  /** TODO */
  reqKilltime: { id: 1638, answer: is<{ lefttime: number }>(), notice: is<[lefttime: number]>() },
  /** TODO */
  1640: { answer: is<{ id: number; buff1: number }>(), notice: is<[id: number, buff1: number, ...none: number[]]>() },
  /** TODO */
  1641: { answer: is<Buffs>(), notice: is<[id: number, list: BuffList, type: number]>() },
  /** TODO */
  1643: {
    answer: is<Vitals>(),
    notice:
      is<
        [
          id: number,
          hp: number,
          maxhp: number,
          mp: number,
          maxmp: number,
          mp2: number,
          maxmp2: number,
          shield: number,
          mp3: number,
          maxmp3: number,
        ]
      >(),
  },
  /** TODO */
  1645: { answer: is<{ id: number }>(), notice: is<[id: number]>() },
  /** TODO */
  1646: {
    answer: is<{ id: number; type: number; value: Cell }>(),
    notice: is<[id: number, type: number, value: Cell]>(),
  },
  /** TODO */
  1647: {
    answer: is<Placements>(),
    notice:
      is<
        [
          holder: number,
          effectid: number,
          x: number,
          y: number,
          time: number,
          layer: number,
          kind: number,
          uid: number,
          attacker: number,
        ]
      >(),
  },
  /** TODO */
  lockHit: { id: 1649, request: (id = int) => ({ id }) },
  /** TODO */
  1651: {
    request: { type: int },
    answer: is<{ mapid: number; x: number; y: number }>(),
    notice: is<[mapid: number, x: number, y: number]>(),
  },
  /** TODO */
  1652: { answer: is<TimeStopOrder>() },
  /** `r` is 1 while the fight is on. */
  startAutoFight: { id: 1680, answer: is<{ r: number }>(), notice: is<[]>() },
  /** TODO */
  1681: { request: { type: int }, answer: is<{ r: number }>(), notice: is<[]>() },
  /** TODO */
  1682: { answer: is<{ monid: number }>() },
  /** TODO */
  reqTaskHit: { id: 1683 },
  /** TODO */
  1685: { answer: is<MapBosses>() },
  /** TODO */
  transferBoss: { id: 1686, request: (baseid = int) => ({ baseid }) },
  /** TODO */
  1687: { answer: is<Members>() },
  /** TODO */
  1688: { request: { type: int, id: int }, answer: is<Members>() },
  /** TODO */
  11913: { answer: is<{ value: number; reason: string }>() },
  /** TODO */
  12309: {
    request: { type: int },
    answer: is<{ time: number; max_time: number; time_state: number; hurt_state: number }>(),
  },
  /** TODO */
  useGoodsGetCD: {
    id: 12319,
    request: (entry = int, replace = int) => ({ entry, replace }),
    answer: is<{ entry: number; cd: number; add: number }>(),
    notice: is<[entry: number, seconds: number, add: number]>(),
  },
  /** TODO */
  req12321: { request: (type = int, num = int) => ({ type, num }), answer: is<Capture>() },
  /** TODO */
  12323: { request: { type: int, time: optional(int) }, answer: is<Members>() },
  /** TODO */
  req1940: { request: (playing = int) => ({ playing }), answer: is<LineUp>() },
  /** 2 lets the player enter the mode, 1 has saved the line-up. */
  1941: {
    request: { js: recordOf(int), pet: recordOf(int), skill: recordOf(int), isOnlyUpdate: int, playing: int },
    answer: is<{ success: number }>(),
  },
  /** TODO */
  1942: {
    request: {
      type: int,
      id: int,
      name: text,
      js: recordOf(int),
      pet: recordOf(int),
      skill: recordOf(int),
      equip: recordOf(any),
      baoshi: recordOf(any),
      jiayuan_jz_id: int,
    },
    answer: is<Record<number, Preset>>(),
  },
  /** Levels of passive skills by their type. */
  reqBeidongSkill: { id: 12350, answer: is<Record<number, number>>(), notice: is<[]>() },
  /** TODO */
  reqBeidongSkillSj: { id: 12351, request: (type = int) => ({ type }) },
  /** TODO */
  req12355: { answer: is<SkillLevels>() },
  /** TODO */
  req12356: { request: (id = int) => ({ id }), answer: is<Members>() },
  /** TODO */
  req12357: { request: (id = int) => ({ id }), answer: is<Members>() },
  /** TODO */
  reqSkillInfo: { id: 3100, answer: is<Members>() },
  /** TODO */
  reqSkillUp: { id: 3101, request: (index = int) => ({ index }), answer: is<Members>() },
  /** TODO */
  reqActivityPoints: { id: 1689, answer: is<Members>(), notice: is<[]>() },
  /** TODO */
  getPVPList: { id: 2900, answer: is<Members>(), notice: is<[]>() },
  /** TODO */
  requestPVP: { id: 2901, request: (role_id = int) => ({ role_id }) },
  /** TODO */
  requestZhengba: { id: 2902, answer: is<Members>(), notice: is<[none: null]>() },
  /** TODO */
  requestBuyChallege: { id: 2903 },
  /** TODO */
  requestPK: { id: 2904 },
  /** TODO */
  2905: { answer: is<Members>() },
  /** TODO */
  reqZhenbaFive: { id: 2906, answer: is<Members>() },
  /** TODO */
  reqZhenbaTop50: { id: 2907, answer: is<Members>() },
  /** TODO */
  reqReducePk: { id: 2908 },
  /** TODO */
  req2871: {
    request: (type = int) => ({ type }),
    answer: is<Members>(),
    notice: is<[none: null]>(),
  },
  /** TODO */
  reqYiLingInfo: { id: 2872, answer: is<Members>() },
  /** TODO */
  2873: { answer: is<Members>() },
  /** TODO */
  req2874: { request: (type = int) => ({ type }), answer: is<Members>() },
  /** TODO */
  req2875: { request: (type = int) => ({ type }), answer: is<Members>(), notice: is<[none: null]>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof battleMessages> {}
}
