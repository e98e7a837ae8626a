import type { Cell } from '@/config/archive/cells';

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
type Unread = { answer: Members };

declare module '@/core/net/messages' {
  interface Messages {
    /** The player died, and was revived. */
    1406: Unread & { notice: [] };
    1407: Unread & { notice: [] };
    1410: Unread;
    /** The run ended while the player was offline. */
    1426: Unread;
    /** What a monster would drop. */
    1514: { request: { targetid: number }; answer: { targetid: number; list: string[] } };
    1601: { request: { x: number; y: number; tid: number }; answer: Attack };
    1602: { answer: { in_play: number; in_battle: number } };
    1620: { answer: { result: number; skillid: number }; notice: [result: number, skillid: number] };
    // biome-ignore format: one list
    1621: {
      answer: Hit;
      notice: [id: number, curhp: number, maxhp: number, value: number, flag: number, attacker: number, gank: number, extra: number, skillid: number];
    };
    1625: { answer: { id: number; effid: number; value: number } };
    // biome-ignore format: one list
    1630: {
      request: { skillid: number; tx: number; ty: number; targetid: number };
      answer: Cast;
      notice: [id: number, skillid: number, x: number, y: number, target: number, aimX: number, aimY: number, superLevel: number];
    };
    1631: {
      request: { skillid: number };
      answer: { skillid: number; time: number };
      notice: [skillid: number, time: number];
    };
    1632: {
      request:
        | { skillid: number; type: number }
        | { skillid?: undefined; type?: undefined; id: number; targetid: number; isauto: number };
      answer: Cooldown;
      notice: CooldownNotice;
    };
    1633: { answer: Cooldown; notice: CooldownNotice };
    1634: { answer: Cooldown; notice: CooldownNotice };
    1635: Unread & { request: { type: number } };
    1637: { request: { type: number }; answer: { type: number }; notice: [type: number] };
    1638: { answer: { lefttime: number }; notice: [lefttime: number] };
    1640: { answer: { id: number; buff1: number }; notice: [id: number, buff1: number, ...none: number[]] };
    1641: { answer: Buffs; notice: [id: number, list: BuffList, type: number] };
    // biome-ignore format: one list
    1643: {
      answer: Vitals;
      notice: [id: number, hp: number, maxhp: number, mp: number, maxmp: number, mp2: number, maxmp2: number, shield: number, mp3: number, maxmp3: number];
    };
    1645: { answer: { id: number }; notice: [id: number] };
    1646: { answer: { id: number; type: number; value: Cell }; notice: [id: number, type: number, value: Cell] };
    // biome-ignore format: one list
    1647: {
      answer: Placements;
      notice: [holder: number, effectid: number, x: number, y: number, time: number, layer: number, kind: number, uid: number, attacker: number];
    };
    1649: { request: { id: number } };
    1651: {
      request: { type: number };
      answer: { mapid: number; x: number; y: number };
      notice: [mapid: number, x: number, y: number];
    };
    1652: { answer: TimeStopOrder };
    /** `r` is 1 while the fight is on. */
    1680: { answer: { r: number }; notice: [] };
    1681: { request: { type: number }; answer: { r: number }; notice: [] };
    1682: { answer: { monid: number } };
    1683: Unread;
    1685: { answer: MapBosses };
    1686: { request: { baseid: number } };
    1687: Unread;
    1688: Unread & { request: { type: number; id: number } };
    11913: { answer: { value: number; reason: string } };
    12309: {
      request: { type: number };
      answer: { time: number; max_time: number; time_state: number; hurt_state: number };
    };
    12319: {
      request: { entry: number; replace: number };
      answer: { entry: number; cd: number; add: number };
      notice: [entry: number, seconds: number, add: number];
    };
    12321: { request: { type: number; num: number }; answer: Capture };
    12323: Unread & { request: { type: number; time?: number } };

    1940: { request: { playing: number }; answer: LineUp };
    1941: {
      request: { js: Slots; pet: Slots; skill: Slots; isOnlyUpdate: number; playing: number };
      /** 2 lets the player enter the mode, 1 has saved the line-up. */
      answer: { success: number };
    };
    1942: { request: Preset & { type: number; id: number }; answer: Record<number, Preset> };
    /** Levels of passive skills by their type. */
    12350: { answer: Record<number, number>; notice: [] };
    12351: { request: { type: number } };
    12355: { answer: SkillLevels };
    12356: Unread & { request: { id: number } };
    12357: Unread & { request: { id: number } };
    3100: Unread;
    3101: Unread & { request: { index: number } };

    1689: Unread & { notice: [] };
    2900: Unread & { notice: [] };
    2901: { request: { role_id: number } };
    2902: Unread & { notice: [none: null] };
    2903: Unread;
    2904: Unread;
    2905: Unread;
    2906: Unread;
    2907: Unread;
    2908: Unread;
    2871: Unread & { request: { type: number }; notice: [none: null] };
    2872: Unread;
    2873: Unread;
    2874: Unread & { request: { type: number } };
    2875: Unread & { request: { type: number }; notice: [none: null] };
  }
}
