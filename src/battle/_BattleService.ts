import { type Cell, isSame, toInt } from '@/config/archive/cells';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnsweredIn, type AnswerOf, Cmd, type Command, type IncomingOf, type NoticeOf } from '@/core/net/messages';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { send, serviceWith } from '@/core/services/requests';
import { clock } from '@/engine/clock';
import { GameSceneManager } from '@/scene/GameSceneManager';
import {
  type BuffList,
  type Buffs,
  battleMessages,
  type LineUp,
  type MapBosses,
  type Members,
  type Preset,
  type SkillLevels,
  type Slots,
} from './service/battleMessages';
import { CombatMessages } from './service/CombatMessages';
import { NOTICES, WHOLE } from './service/notices';

/** Shortest time between two requests for the battle state. */
const STATE_GAP = 500;
const POTIONS: readonly number[] = [200002, 200003, 200039, 200040];
const POTION_SOUND = 'dz2';

/** Skills whose cast shows without waiting for the server. */
const SHOWN_AT_ONCE: readonly number[] = [154, 300];

type Readers = { readonly [C in AnsweredIn<typeof battleMessages>]?: (data: AnswerOf<C>) => void };

declare module '@/core/events/GEvent' {
  interface BusEvents {
    DEBUG_MSG_SKILL: [text: string];
    GAME_SCENE_CHECK: [inPlay: Cell, inBattle: Cell];
  }
}

/** Fights, skills and the line-up: sends the player's requests and passes on what the server reports. */
export class _BattleService extends serviceWith(battleMessages) {
  /** Switched from the HUD: every cast is logged and announced. */
  static DEBUG_VIEW_MSG_SKILL = false;

  lastTime1602 = -STATE_GAP;
  /** Shortest time between two attacks. */
  HitTimeDelay = 300;
  /** When the server last accepted an attack. */
  mPreAttackTime = 0;
  /** The skill that was last cast. */
  _skillid = 0;
  catchBallCount = 0;
  /** From the player's death until the revival. */
  isDead = false;
  mapBoss: MapBosses = {};
  /** The last buff message, and its list without unknown buffs. */
  buffInfo: Buffs | null = null;
  buffList: BuffList = {};
  toushiInfo: AnswerOf<1514> | null = null;

  /** Undefined until the server has sent it. */
  battleConfig: LineUp | undefined;
  /** Levels of the passive skills by type; undefined until the server has sent them. */
  bdSkill: Record<number, number> | undefined;
  _skillList: SkillLevels | null = null;
  skilllevelList: unknown = null;

  readonly activityPoints: Members = {};
  readonly nearPVPInfo: Members = {};
  readonly wzzbInfo: Members = {};
  readonly iconInfo: Members = {};
  readonly yilingInfo: Members = {};
  readonly hulaoInfo: Members = {};
  readonly xkiconInfo: Members = {};

  private readonly readers: Readers = {
    ...new CombatMessages(this).readers,
    1514: (data) => this.announce(1514, (this.toushiInfo = data)),
    1602: ({ in_play, in_battle }) => GEvent.event.notifyEvent(GEvent.GAME_SCENE_CHECK, in_play, in_battle),
    1620: (data) => this.readAttackAnswer(data),
    1685: (data) => this.readBosses(data),
    12319: (data) => this.readPotion(data),
    12321: (data) => {
      this.catchBallCount = toInt(data.num) || 0;
      this.announce(12321, data);
    },
    1940: (data) => this.announce(1940, (this.battleConfig = data)),
    12350: (data) => {
      this.bdSkill = GConst.parseJsonToObj(this.bdSkill, data);
      this.announce(12350);
    },
    12355: (data) => this.announce(12355, (this._skillList = data)),
    3100: (data) => {
      this.skilllevelList = data.list;
      this.announce(3100, data);
    },
    1689: (data) => this.merge(1689, this.activityPoints, data),
    2900: (data) => this.merge(2900, this.nearPVPInfo, data),
    2902: (data) => {
      if (GConst.DEBUG) console.log(`C2902-----${JSON.stringify(data)}`);
      this.merge(2902, this.wzzbInfo, data, null);
    },
    2871: (data) => this.merge(2871, this.iconInfo, data, null),
    2872: (data) => this.merge(2872, this.yilingInfo, data, data),
    2873: (data) => this.merge(2873, this.hulaoInfo, data, data),
    2875: (data) => this.merge(2875, this.xkiconInfo, data, null),
  };

  /** Asks whether the player is on a map and in a fight, at most once in half a second. */
  req1602(): void {
    if (clock.now - this.lastTime1602 < STATE_GAP) return;
    this.lastTime1602 = clock.now;
    send(Cmd[1602], null);
  }

  /** Asks for the battle state even right after another request: one sent before the login gets no answer. */
  askStateAnew(): void {
    this.lastTime1602 = -STATE_GAP;
    this.req1602();
  }

  /** Plays the player's plain attack and sends nothing: the battle rules ask for the fight. */
  sendAttack(dir: number, x: number, y: number, _distance: number, targetid: number): void {
    const skills = use('SkillManager').getInstance();
    const crowded = GameSceneManager.assets.getPointDisMonster(GameSceneManager.getPlayerLogicPoint(), 1).length > 1;
    const special = [GConst.SKILLID_ZHURI, GConst.SKILLID_LIEHUO].find((id) => skills.canUse(id));
    const skillid = special ?? (crowded ? GConst.SKILLID_BANYUE : GConst.SKILLID_CISHA);
    use('BattleManager').getInstance().getAttackAction(GConst.myId, skillid, dir, x, y, targetid);
    console.log('发送攻击');
  }

  sendSkillAttack(skillid: number, _x: number, _y: number, targetid: number, tx: number, ty: number): void {
    this._skillid = skillid;
    send(Cmd[1630], { skillid, tx, ty, targetid });
    const skills = use('SkillManager').getInstance();
    skills.markSent(skillid);
    const skill = SHOWN_AT_ONCE.includes(skillid) && skills.getSkill(skillid);
    if (skill) use('BattleManager').getInstance().showMySkill(skillid, targetid, tx, ty, skill.superLevel);
    GConst.preSkillID = skillid;
  }

  /** Casts a skill of the skill bar; the answer carries its cooldown. */
  useNewSkillGetCD(type: number, skillid: number): void {
    send(Cmd[1632], { skillid, type });
    if (!_BattleService.DEBUG_VIEW_MSG_SKILL) return;
    const text = `释放技能 - ${type}--${skillid}--${clock.now}`;
    console.log(`= > [_BattleService] DEBUG_VIEW_MSG_SKILL ${text}`);
    GEvent.event.notifyEvent(GEvent.DEBUG_MSG_SKILL, text);
  }

  useSkillGetCD(id: number, targetid: number, isauto: number): void {
    send(Cmd[1632], { id, targetid, isauto });
    if (!_BattleService.DEBUG_VIEW_MSG_SKILL) return;
    GEvent.event.notifyEvent(GEvent.DEBUG_MSG_SKILL, `释放技能N - ${id}--${targetid}--${isauto}--${clock.now}`);
  }

  /** Type 0 is a retreat, 1 ends the fight for a task. */
  stopAutoFight(type = 1): void {
    send(Cmd[1681], { type });
  }

  /** Asks for the time that is left until the black mist comes. */
  req12309(): void {
    send(Cmd[12309], { type: 2 });
  }

  /** Type 0 stops the fog, 1 starts it, 2 asks for its time, 3 sets it. */
  req12323(type: number, time = 0): void {
    send(Cmd[12323], time ? { type, time } : { type });
  }

  reLife(type = 1): void {
    send(Cmd[1651], { type });
  }

  hitPublicBoss(type: number, id: number): void {
    console.log('发1688： ', type, id);
    send(Cmd[1688], { type, id });
  }

  reqSkillReset(): void {
    send(Cmd[1635], { type: 2 });
  }

  /** Saves the line-up; with `isOnlyUpdate` 1 the player enters a mode with it. */
  req1941(js: Slots, pet: Slots = {}, skill: Slots = {}, isOnlyUpdate = 0, playing = 0): void {
    send(Cmd[1941], { js, pet, skill, isOnlyUpdate, playing });
  }

  /** Presets: type -1 and 0 ask for the list, 1 saves one, 2 deletes it, 3 moves it up, 4 down. */
  req1942(
    type: number,
    id: number,
    name = '',
    js: Slots = {},
    pet: Slots = {},
    skill: Slots = {},
    equip: Preset['equip'] = {},
    baoshi: Preset['baoshi'] = {},
    jiayuan_jz_id = 0,
  ): void {
    send(Cmd[1942], { type, id, name, js, pet, skill, equip, baoshi, jiayuan_jz_id });
  }

  /** The line-up has a first follower. */
  req1940Info(): boolean {
    return Number(this.battleConfig?.js?.[2]) > 0;
  }

  /** The time between two attacks has passed. */
  checkAttack(): boolean {
    this.HitTimeDelay = Number(GameService.myDetail.myDetail.attack_speed) || 0;
    return clock.now - this.mPreAttackTime >= this.HitTimeDelay;
  }

  revive(): void {
    this.isDead = false;
    GConst.IS_FUHUO = true;
    moduleLoader().hideDieRevive();
    this.announce(Cmd[1407]);
  }

  changeBossTime(baseid: Cell, ms: number): void {
    const boss = Object.values(this.mapBoss.list ?? {}).find((one) => isSame(one.baseid, baseid));
    if (boss) boss.state = Math.max(0, ms);
  }

  /** Has the listeners of a message redraw without one having come. */
  notifyService(cmd: number): void {
    this.pass(cmd);
  }

  override parseData(...[cmd, , data]: IncomingOf<typeof battleMessages>): void {
    const reader = this.readers[cmd];
    const notice = NOTICES[cmd];
    if (reader) {
      reader(data as never);
    } else if (notice) {
      const [name, ...values] = notice(data as never);
      this.notify(name, cmd, ...values);
    } else if ((WHOLE as readonly number[]).includes(cmd)) {
      this.pass(cmd, data);
    }
  }

  /** Passes a message on under a name of its own. */
  tell<C extends Command>(name: string, cmd: C, ...values: NoticeOf<C>): void {
    this.notify(name, cmd, ...values);
  }

  private pass(cmd: number, ...values: unknown[]): void {
    this.notify(`get${cmd}`, cmd, ...values);
  }

  private merge<C extends Command>(cmd: C, record: Members, data: Members, ...values: NoticeOf<C>): void {
    GConst.parseJsonToObj(record, data);
    this.announce(cmd, ...values);
  }

  private readAttackAnswer(data: AnswerOf<1620>): void {
    const result = toInt(data.result);
    if (result === 0) this.mPreAttackTime = clock.now;
    this.tell('getAttackAllow', 1620, result, toInt(data.skillid));
  }

  private readPotion({ entry, cd, add }: AnswerOf<12319>): void {
    if (POTIONS.includes(toInt(entry))) use('GameSoundManager').I.playSND(POTION_SOUND);
    this.announce(12319, toInt(entry), toInt(cd) / 1000, toInt(add));
  }

  private readBosses(data: MapBosses): void {
    const { mapBoss } = this;
    if (isSame(mapBoss.mapid, data.mapid)) mapBoss.list = GConst.parseJsonToObj(mapBoss.list, data.list);
    else GConst.parseJsonToObj(mapBoss, data);
    if (isSame(mapBoss.mapid, GameService.scene.sceneID)) {
      openModule('bossList');
    }
    this.announce(1685, data);
  }
}
