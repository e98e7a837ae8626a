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
  /** The player has died. */
  1406: { answer: is<Members>(), notice: is<[]>() },
  /** The player was revived. */
  1407: { answer: is<Members>(), notice: is<[]>() },
  /** A message of a fight that is passed on; nothing shows it. */
  1410: { answer: is<Members>() },
  /** The run ended while the player was offline. */
  1426: { answer: is<Members>() },
  /** Asks what a monster would drop. */
  req1514: { request: (targetid = int) => ({ targetid }), answer: is<{ targetid: number; list: string[] }>() },
  /** Attacks; comes for every plain attack that others make. */
  1601: { request: { x: int, y: int, tid: int }, answer: is<Attack>() },
  /** Asks whether the player is on a map, and in a fight. */
  1602: { request: null, answer: is<{ in_play: number; in_battle: number }>() },
  /** Whether the server accepted an attack; 0 starts its pause. */
  1620: { answer: is<{ result: number; skillid: number }>(), notice: is<[result: number, skillid: number]>() },
  /** An object was hit or healed. */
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
  /** An effect has changed a value; the client ignores it. */
  1625: { answer: is<{ id: number; effid: number; value: number }>() },
  /** Casts a skill at a cell; comes for every cast that others make. */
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
  /** Asks how long a skill must still wait; no screen sends it. */
  reqSkillCD: {
    id: 1631,
    request: (skillid = int) => ({ skillid }),
    answer: is<{ skillid: number; time: number }>(),
    notice: is<[skillid: number, time: number]>(),
  },
  /** Casts a skill of the skill bar; answers with its cooldown. */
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
  /** The cooldown of a skill was shortened by so many seconds. */
  1633: { answer: is<Cooldown>(), notice: is<CooldownNotice>() },
  /** The cooldown of a skill was lengthened by so many seconds. */
  1634: { answer: is<Cooldown>(), notice: is<CooldownNotice>() },
  /** Resets the skills of older versions; the answer is ignored. */
  1635: { request: { type: int }, answer: is<Members>() },
  /** Chooses whom the player attacks; kept for older versions. */
  reqFightMode: {
    id: 1637,
    request: (type = int) => ({ type }),
    answer: is<{ type: number }>(),
    notice: is<[type: number]>(),
  },
  /** Asks for the seconds that are left to kill; kept for older versions. */
  reqKilltime: { id: 1638, answer: is<{ lefttime: number }>(), notice: is<[lefttime: number]>() },
  /** A state such as stun has begun or ended on an object. */
  1640: { answer: is<{ id: number; buff1: number }>(), notice: is<[id: number, buff1: number, ...none: number[]]>() },
  /** The buffs of an object, all of them. */
  1641: { answer: is<Buffs>(), notice: is<[id: number, list: BuffList, type: number]>() },
  /** Health, mana, shield and the followers' energy of an object. */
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
  /** An object is locked as the target. */
  1645: { answer: is<{ id: number }>(), notice: is<[id: number]>() },
  /** A text rises from an object, such as a dodge. */
  1646: {
    answer: is<{ id: number; type: number; value: Cell }>(),
    notice: is<[id: number, type: number, value: Cell]>(),
  },
  /** Places effects on the map or on objects, or removes them. */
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
  /** Locks an object as the target; no screen sends it. */
  lockHit: { id: 1649, request: (id = int) => ({ id }) },
  /** Revives the player; answers with the cell. */
  1651: {
    request: { type: int },
    answer: is<{ mapid: number; x: number; y: number }>(),
    notice: is<[mapid: number, x: number, y: number]>(),
  },
  /** An instruction of a time stop. */
  1652: { answer: is<TimeStopOrder>() },
  /** Asks to fight by itself; `r` is 1 while the fight is on. */
  startAutoFight: { id: 1680, answer: is<{ r: number }>(), notice: is<[]>() },
  /** Retreats from the fight (`type` 0), or ends it for a task (1); comes when one begins or ends. */
  1681: { request: { type: int }, answer: is<{ r: number }>(), notice: is<[]>() },
  /** The boss whose health the screen shows. */
  1682: { answer: is<{ monid: number }>() },
  /** Attacks for a task. */
  reqTaskHit: { id: 1683 },
  /** The bosses of the map, and when they return. */
  1685: { answer: is<MapBosses>() },
  /** Travels to a boss of the list. */
  transferBoss: { id: 1686, request: (baseid = int) => ({ baseid }) },
  /** A message about a boss that is passed on; nothing shows it. */
  1687: { answer: is<Members>() },
  /** Attacks a boss that all share; no screen sends it. */
  1688: { request: { type: int, id: int }, answer: is<Members>() },
  /** A number rises from an object for a change of its health, with the reason. */
  11913: { answer: is<{ value: number; reason: string }>() },
  /** Asks how long it takes until the black mist comes; also comes when that changes. */
  12309: {
    request: { type: int },
    answer: is<{ time: number; max_time: number; time_state: number; hurt_state: number }>(),
  },
  /** Drinks a potion, with a second item or 0; answers with its cooldown. */
  useGoodsGetCD: {
    id: 12319,
    request: (entry = int, replace = int) => ({ entry, replace }),
    answer: is<{ entry: number; cd: number; add: number }>(),
    notice: is<[entry: number, seconds: number, add: number]>(),
  },
  /** The capture of a monster: `type` 1 begins, 2 cancels, 3 throws `num` balls, 4 asks for their count. */
  req12321: { request: (type = int, num = int) => ({ type, num }), answer: is<Capture>() },
  /** The fog of older versions: `type` 0 stops it, 1 starts it, 2 asks for its time, 3 sets it. */
  12323: { request: { type: int, time: optional(int) }, answer: is<Members>() },
  /** Asks for the line-up and its skills; `playing` is the mode that has its own. */
  req1940: { request: (playing = int) => ({ playing }), answer: is<LineUp>() },
  /** Saves the line-up; answers 1 once it is stored, 2 when the player may enter the mode with it. */
  1941: {
    request: { js: recordOf(int), pet: recordOf(int), skill: recordOf(int), isOnlyUpdate: int, playing: int },
    answer: is<{ success: number }>(),
    lasting: { isOnlyUpdate: 0 },
  },
  /** The presets of the line-up: `type` -1 and 0 list them, 1 saves one, 2 deletes it, 3 and 4 move it. */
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
    lasting: { type: 1 },
    asks: { type: [-1, 0] },
  },
  /** Asks for the levels of the passive skills by type. */
  reqBeidongSkill: { id: 12350, answer: is<Record<number, number>>(), notice: is<[]>() },
  /** Upgrades a passive skill; the new levels follow. */
  reqBeidongSkillSj: { id: 12351, request: (type = int) => ({ type }), once: 12350 },
  /** Asks for the levels of the battle skills; also comes after an unlock (`type` 2) or an upgrade (3). */
  req12355: { answer: is<SkillLevels>() },
  /** Unlocks a battle skill; the new levels follow as 12355. */
  req12356: { request: (id = int) => ({ id }), answer: is<Members>(), once: 12355 },
  /** Upgrades a battle skill; the new levels follow as 12355, and only then the player sees the next price. */
  req12357: { request: (id = int) => ({ id }), answer: is<Members>(), once: 12355 },
  /** Asks for the skills of older versions. */
  reqSkillInfo: { id: 3100, answer: is<Members>() },
  /** Upgrades a skill of older versions. */
  reqSkillUp: { id: 3101, request: (index = int) => ({ index }), answer: is<Members>() },
  /** Asks for the activity points of older versions. */
  reqActivityPoints: { id: 1689, answer: is<Members>(), notice: is<[]>() },
  /** Asks for the players whom one may fight, in older versions. */
  getPVPList: { id: 2900, answer: is<Members>(), notice: is<[]>() },
  /** Fights another player, in older versions. */
  requestPVP: { id: 2901, request: (role_id = int) => ({ role_id }) },
  /** Asks for the championship between players, in older versions. */
  requestZhengba: { id: 2902, answer: is<Members>(), notice: is<[none: null]>() },
  /** Buys a fight of the championship, in older versions. */
  requestBuyChallege: { id: 2903 },
  /** Begins a fight of the championship, in older versions. */
  requestPK: { id: 2904 },
  /** The result of a championship fight, in older versions. */
  2905: { answer: is<Members>() },
  /** Asks for the five best of the championship, in older versions. */
  reqZhenbaFive: { id: 2906, answer: is<Members>() },
  /** Asks for the fifty best of the championship, in older versions. */
  reqZhenbaTop50: { id: 2907, answer: is<Members>() },
  /** Shortens the wait for the next championship fight, in older versions. */
  reqReducePk: { id: 2908 },
  /** Attacks a boss of a guild siege, in older versions; what it answers is read by nobody. */
  req2871: {
    request: (type = int) => ({ type }),
    answer: is<Members>(),
    notice: is<[none: null]>(),
  },
  /** Asks for an older mode's state; no screen sends it. */
  reqYiLingInfo: { id: 2872, answer: is<Members>() },
  /** An older mode's state, which is kept and read by nobody. */
  2873: { answer: is<Members>() },
  /** Belongs to an older mode; no screen sends it, and the answer is ignored. */
  req2874: { request: (type = int) => ({ type }), answer: is<Members>() },
  /** Belongs to an older mode; no screen sends it, and the answer is read by nobody. */
  req2875: { request: (type = int) => ({ type }), answer: is<Members>(), notice: is<[none: null]>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof battleMessages> {}
}
