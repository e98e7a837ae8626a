/*
 * Keeps the player's state current and turns server messages into events. Each field of a JSON
 * message is stored under its trimmed, lower-case name, then its handler in `ON_FIELD` runs; after
 * the last field, the watch lists decide which further events go out. The binary record only fills
 * fields and raises nothing. A `time` field sets the server clock, which a one-second tick then
 * advances along with the periodic duties. Handlers run in the middle of a merge, so they still
 * see the old values of fields that come later in the message.
 */
import type { ByteArray } from '@/engine/ByteArray';
import { clock } from '@/engine/clock';
import { App } from '../App';
import { DefConst } from '../const/DefConst';
import { GConst } from '../const/GConst';
import { GEvent, raise } from '../events/GEvent';
import { invoke } from '../events/invoke';
import { WebParamInfo } from '../launch/WebParamInfo';
import { tryUse, use } from '../registry';
import { GameService } from '../services/GameService';
import { ColorConst } from '../text/ColorConst';
import { GetTextUtil } from '../text/GetTextUtil';
import { PlayerFields } from './PlayerFields';
import { toldAtOnce, watchLists } from './watchLists';

type Fields = Record<string, unknown>;

/** A message that is being merged, and the field it is at. */
interface Merge {
  message: Fields;
  value: unknown;
  /** Gains show toasts and start checks. */
  loud: boolean;
  /**
   * What the field held before this message; the currency handlers need it to tell a gain from a
   * first report.
   */
  old: unknown;
}

/**
 * `store` looks up the type of a default here to decide whether an incoming value becomes a
 * number.
 */
const DEFAULTS: Readonly<Fields> = { ...new PlayerFields() };
const STAMINA_CAP = 60;
const NEW_SERVER_DAYS = 7;
/** A burst of rises in combat power is announced once. */
const FIGHT_DELAY = 500;
/**
 * Counted in ticks, as is the stamina interval: a tick that makes up for ten missed seconds still
 * counts as one.
 */
const HEARTBEAT_EVERY = 60;
const STAMINA_EVERY = 180;
const NO_WALK_MS = 5000;
const DUNGEON_MAP = '8';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    DENGJI_DISAPPEAR: [];
    DISABLE_ROLESKILL: [silenced: boolean];
    DISABLE_SKILL: [silenced: boolean];
    DISABLE_SKILL_SC: [silenced: boolean];
    OPEN_SERVER: [isNew: boolean];
    PLAYER_LEVEL_CHANGE: [];
    REFRESH_MOWANG: [state: number];
    /** Every second. */
    SERVER_TIME_COUNT: [];
    SET_PING_TIME: [];
    SHILIANTA_ENERGY: [];
    UPDATE_LEVEL: [];
  }
}

/** The player's own state as the server reports it, with the server clock. */
export class S_MyDetail extends PlayerFields {
  static readonly INFOTYPE_MAP_CITY = 6;
  private _servertimeTimer = 0;
  /** The time on the engine's clock up to which the seconds are counted. */
  private countedAt = 0;
  /** The whole record has come: from now on a currency that was 0 has been spent, not unknown. */
  hasRecord = false;

  /** Merges a message; gains show toasts when `quiet` is 0. The level goes on with `UPDATE_CHANGE_LEVEL`. */
  setDetailByJson(message: object, quiet = 0, level?: unknown): void {
    const merge: Merge = { message: message as Fields, value: undefined, loud: quiet === 0, old: undefined };
    const changed = new Set<string>();
    for (const key of Object.keys(message)) {
      const name = key.trim().toLowerCase();
      // Has to be read before `store` overwrites the field.
      merge.old = this.fields[name];
      merge.value = merge.message[key];
      if (!this.store(name, merge.value)) continue;
      changed.add(name);
      // Through `invoke`, which logs errors, so that the fields that follow are still taken.
      if (ON_FIELD[name]) invoke(ON_FIELD[name], null, [this, merge]);
      if (toldAtOnce[name]) raise(toldAtOnce[name]);
    }
    // After the loop, so that these listeners find the whole message merged.
    this.tellChanges(changed, level);
    this.tellBans();
    // Set by a quiet message, and only after its fields are handled; once true it stays true.
    this.hasRecord ||= !merge.loud;
  }

  setServerime(ms: number): void {
    raise(GEvent.SET_PING_TIME);
    this.server_time = ms;
    this.broadcast_intervaltime = 0;
    // Counting restarts here, or the next tick would add time that the new value already contains.
    this.playCountDown();
    raise(GEvent.SET_SERVER_TIME);
  }

  getServerTime(): Date {
    return new Date(this.server_time);
  }

  getOpenTime(): Date {
    return new Date(this.open_time);
  }

  /** The seconds count from now on. */
  playCountDown(): void {
    this.stopCountDown();
    this.countedAt = clock.wall();
    this._servertimeTimer = clock.every(1000, this.updateTime, this);
  }

  stopCountDown(): void {
    clock.clear(this._servertimeTimer);
  }

  /** The duties of every second. */
  updateTime(): void {
    // More than a second when the page was hidden and has missed ticks. The engine's clock stands still while a phone sleeps.
    const passed = Math.max(1000, 1000 * Math.round((clock.wall() - this.countedAt) / 1000));
    // Moves on by what was counted, not to the present, so that the rounded-off part carries over:
    // of 3400 ms gone, 3000 are counted and 400 are left for the next tick.
    this.countedAt += passed;
    this.server_time += passed;
    this.sendHeartbeat();
    this.checkStamina();
    // A `nowalk_time` of 0 switches this off. While the player is busy the old stamp stays, so the
    // first idle tick past the limit renews it.
    if (this.nowalk_time > 0 && this.server_time > this.nowalk_time + NO_WALK_MS && !isBusy()) this.setNowalk();
    const { dengjiInfo } = GameService.gonghui;
    // Raised again on every tick after the end for as long as the record is held, so listeners
    // must bear repeats.
    if (dengjiInfo && Number(dengjiInfo.time) <= this.server_time) raise(GEvent.DENGJI_DISAPPEAR);
    const missions = tryUse('PaiQianData')?.Ins;
    if (missions && missions.getRedPointTime > 0) missions.updateRedPointTime();
    raise(GEvent.SERVER_TIME_COUNT);
  }

  setNowalk(): void {
    this.nowalk_time = mapType() === DUNGEON_MAP ? this.server_time : 0;
  }

  /**
   * Runs when the delay set by the `fight` handler is over. Only now does `old_fight` move up, so
   * rises in between are measured from the same start.
   */
  fightup(_from: number, to: number): void {
    this.old_fight = to;
    this._upTimerId = -1;
    raise(GEvent.UPDATE_LEVEL);
  }

  /** The record in the binary wire mode. */
  setDetail(bytes: ByteArray): void {
    // The reads must keep the order and widths of the wire format; one changed read shifts all
    // that follow.
    this.sceneid = bytes.readUnsignedInt();
    for (const name of ['x', 'y', 'clothtid', 'swordid', 'horseid', 'shildid', 'headid'] as const) {
      this[name] = bytes.readUnsignedShort();
    }
    this.name = bytes.readUTF();
    this.faction = bytes.readUTF();
    this.factionclass = bytes.readUnsignedInt();
    this.totem = bytes.readByte();
    this.groupid = bytes.readUnsignedInt();
    this.group = bytes.readByte();
    this.title = bytes.readUnsignedInt();
    this.job = bytes.readByte();
    this.sex = bytes.readByte();
    this.level = bytes.readUnsignedShort();
    this.exp = GameService.readNumber(bytes);
    this.needexp = GameService.readNumber(bytes);
    this.server = bytes.readUnsignedInt();
  }

  private get fields(): Fields {
    return this as unknown as Fields;
  }

  /** Returns false for what is no data: the record's own methods, and those of every object. */
  private store(name: string, value: unknown): boolean {
    // Not stored as a field: it sets the clock. It still counts as changed, so watch lists can
    // name it.
    if (name === 'time') {
      this.setServerime(Number(value));
      return true;
    }
    // A key such as `constructor` is found on the prototype but isn't an own field, and is
    // refused. A wholly unknown key passes and becomes a new field.
    if (name in this && !Object.hasOwn(this, name)) return false;
    // Fields whose default isn't a number keep the value as sent; the rest, unknown ones included,
    // are converted, so "12" for `level` is stored as 12.
    const isText = name in DEFAULTS && typeof DEFAULTS[name] !== 'number';
    this.fields[name] = isText ? value : Number(value);
    return true;
  }

  private tellChanges(changed: ReadonlySet<string>, level: unknown): void {
    if (changed.has('zhanyi_juben2_id')) {
      console.log('= > [S_MyDetail] zhanyi_juben2_id 检测到战役剧本id ', this.zhanyi_juben2_id);
    }
    // Each list raises its event at most once per message, however many of its fields came.
    for (const { names, event } of Object.values(watchLists)) {
      if (!names.some((name) => changed.has(name))) continue;
      if (event === GEvent.SET_SERVER_TIME && use('OtherUtil').calcOpenserverTime() < NEW_SERVER_DAYS) {
        raise(GEvent.OPEN_SERVER, true);
      }
      if (event === GEvent.UPDATE_CHANGE_LEVEL) raise(event, level);
      else raise(event);
    }
    if (changed.has('mwjx_status')) raise(GEvent.REFRESH_MOWANG, this.mwjx_status);
  }

  /**
   * Asked after every message, whatever it carried; without a battle rule nothing is raised.
   */
  private tellBans(): void {
    const rule = tryUse('battleRule')?.I;
    if (rule?.skill_change_my(this.skill_no)) raise(GEvent.DISABLE_SKILL, this.skill_no > 0);
    if (rule?.skill_change_suicong(this.skill_no_suicong)) raise(GEvent.DISABLE_SKILL_SC, this.skill_no_suicong > 0);
  }

  private sendHeartbeat(): void {
    if (++this.online_pass < HEARTBEAT_EVERY) return;
    this.online_pass = 0;
    GameService.myDetail.req1408();
  }

  private checkStamina(): void {
    // Without a maximum, the record hasn't come yet.
    if (this.max_dxc_tili <= 0) return;
    const isBelow = this.dxc_tili < this.max_dxc_tili;
    // `_time` also runs on while stamina is full. If stamina drops at 200, the request waits until
    // 360; after a request the count starts over, so the next is 180 ticks away.
    if (isBelow && this._time % STAMINA_EVERY === 0 && GConst.IS_CHECK_POWER) {
      GameService.myDetail.reqCheckPower(0);
      this._time = 0;
    }
    this._time++;
  }
}

const mapType = () => {
  const scene = GameService.scene.mySceneInfo?.sceneid ?? 0;
  return String(use('LocalConfig').getMapData(scene)?.type ?? '');
};

const isBusy = () => GConst.isAutoFight || tryUse('SpaceTimeMgr')?.ins()?.battle_isPauseing() === true;

const showGain = (text: string, color: string) => tryUse('SystemAlert2')?.showTip(ColorConst.addUBBColor(text, color));

/** What else happens when a message carries a field. */
const ON_FIELD: Readonly<Record<string, (player: S_MyDetail, merge: Merge) => void>> = {
  name: (player) => console.log(`= > [S_MyDetail] 登录名称为 [${player.name}]`),
  state: (_, { value }) => console.log('= > [S_MyDetail] state ', value),

  level: (player) => {
    // Derived from the level, so if a message also carries `max_dxc_tili`, the later of the two
    // keys wins.
    player.max_dxc_tili = Number(use('LocalConfig').mRelife.getLevelInfo(player.level)?.energy ?? STAMINA_CAP);
    raise(GEvent.PLAYER_LEVEL_CHANGE);
  },

  addexp: (player, { loud }) => {
    if (loud) showGain(GetTextUtil.gettext('经验 +{0}', player.addexp), ColorConst.UBB_GREEN);
  },

  fight: (player) => {
    const { old_fight, fight } = player;
    // For a fall, too: a rise that is still waiting would bring the higher power back.
    App.timer.clearTimer(player._upTimerId);
    player._upTimerId = -1;
    // `old_fight` begins at -1, so the first power is taken over at once. Later, 1000 to 1200 and
    // then 1500 within the delay gives one announcement, from 1000 to 1500.
    if (old_fight > 0 && fight > old_fight) {
      player._upTimerId = App.timer.doOnce(FIGHT_DELAY, player.fightup, player, [old_fight, fight]);
    } else {
      player.old_fight = fight;
      raise(GEvent.UPDATE_LEVEL);
    }
  },

  gold: (player, { loud, old }) => {
    const gain = player.gold - Number(old);
    // Before the record has come, a 0 means unknown: going from 0 to 5000 then is no gain.
    // Afterwards, 0 to 300 is one.
    if (!loud || !(old || player.hasRecord) || gain === 0) return;
    // Spending shows no toast but still runs the checks below, since they depend on the amount
    // held.
    if (gain > 0 && Number(mapType()) !== S_MyDetail.INFOTYPE_MAP_CITY) {
      showGain(GetTextUtil.gettext('凡尼币 +{0}', gain), ColorConst.UBB_GOLD);
    }
    GameService.myDetail.calcNeigong();
    GameService.bag.isPetLevelUp();
    GameService.bag.isStrength();
  },

  diamond: (player, { loud, old }) => {
    if (!loud || !(old || player.hasRecord) || player.diamond === Number(old)) return;
    GameService.myDetail.isShenzhuNextUp();
    GameService.myDetail.calcLongxi();
    GameService.myDetail.calcZZ();
  },

  pay_ingot: () => GameService.myDetail.updateDaily(),
  pay_ingot_day: () => GameService.myDetail.updateDaily(),
  yb: updateFreeCurrency,
  yb_hasget: updateFreeCurrency,

  violent_per: (player) => {
    // Asks only when the value differs from the last one seen; that begins at 0, so a first report
    // of 0 asks nothing.
    if (player.old_violentper !== player.violent_per) GameService.myDetail.reqJueXingInfo(0);
    player.old_violentper = player.violent_per;
  },

  zhanyi_juben2_id: (player, { message }) => {
    console.log('= > [S_MyDetail] zhanyi_juben2_id 检测到战役剧本if ==> ', 'zhanyi_juben2_id');
    // Taken from the message, because the field itself may come later in it and not be stored yet.
    const won = message.zhanyi_win_1;
    const loading = use('DxcLoading');
    if (loading.VER_SKIP_NAME) {
      loading.checkSkipNoviceWin(won);
      return;
    }
    raise(use('ZYEvent').UPDATE_PLOT);
    GameService.zhanyi.dealZhixianInfo();
    const isEnd = player.zhanyi_juben2_id === use('StoryEvent').ID_END_ZHANYI;
    if (isEnd && won !== undefined && Number(won) === 0) use('LoadModuleManager').getInstance().showSkipNoviceWin();
  },

  zhanyi_win_1: (_, { value, old, loud }) => {
    // Only a live step from 0 to 1 counts; a quiet record that already holds 1 reports nothing.
    if (loud && Number(old) === 0 && Number(value) === 1) use('OtherUtil').tutorialComplete();
  },

  new_xinshou: (_, { value }) => {
    console.warn('= > [S_MyDetail] 新手版本为', value);
    WebParamInfo.set_VERTYPE_XINSHOU(value);
  },

  shilianta_energy: (player) => {
    // Looked up only while the maximum is still 0.
    player.shilianta_maxEnergy ||= Number(use('LocalConfig').mSLD.getZoData()?.ceiling ?? 0);
    raise(GEvent.SHILIANTA_ENERGY);
  },

  skill_no_zhuzhan: (player) => raise(GEvent.DISABLE_ROLESKILL, player.skill_no_zhuzhan > 0),
};

function updateFreeCurrency(player: S_MyDetail): void {
  // Runs for either field. If both come in one message, the first run compares with the old value
  // of the other and the second settles the badge.
  GameService.myDetail.redP.redPChange(DefConst.RP_FREE_YB, player.yb > player.yb_hasget ? 1 : 0);
}
