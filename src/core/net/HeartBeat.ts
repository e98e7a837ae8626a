import { clock } from '@/engine/clock';
import { GEvent } from '../events/GEvent';
import { type Provided, provide, tryUse } from '../registry';
import { GameService } from '../services/GameService';
import { GetTextUtil } from '../text/GetTextUtil';
import { TimeBattle } from '../time/TimeBattle';
import { TimeUI } from '../time/TimeUI';
import { projUtils } from '../util/projUtils';
import { CSSocket } from './CSSocket';

const TIMEBEAT = 1000;
const TIMEBEAT_LAZY = 2000;
/** Silence of the server that counts as a miss. */
const NOBEAT = 2000;
/** Silence of the client after which it sends a heartbeat, in battle and elsewhere. */
const HEAR_BEAT_OUT = 2500;
const HEAR_BEAT_LAZY = 5500;
/** Below this every miss sends a heartbeat. */
const RELINK_TICK = 6;
/** An outage of more misses is reported. */
const RELINK_MARK = 3;
const REPORT_GAP = 5000;
const MOST_REPORTS = 11;

/** Sends the heartbeat when the client has been silent, and tells the player when the server is. */
export class HeartBeat {
  static readonly RELINKPOS_HEARBEAT = 1000;
  /** Outages after which data came back. */
  static relinkTime = 0;
  private static made: HeartBeat | null = null;

  static get I(): HeartBeat {
    return (this.made ??= new HeartBeat());
  }

  /** Last measured response time in milliseconds. */
  numPing = 0;
  private HEAR_BEAT = HEAR_BEAT_OUT;
  /** Battle checks in a row that found no data. */
  private reconecting = 0;
  /** When data last came before the outage. */
  private linkLast = 0;
  /** Place code of the next report. */
  private relinkPos = HeartBeat.RELINKPOS_HEARBEAT;
  /** Outage count at the last report. */
  private lastSendLink = 0;
  private lastSendMark = 0;
  private markNum = 0;
  /** When the last heartbeat went out; 0 once its answer is there. */
  private ping_old = 0;

  constructor() {
    GEvent.event.regist(GEvent.SET_PING_TIME, this.onAnswer, this);
  }

  startBeatCheck(): void {
    this.stopLazyCheck();
    this.HEAR_BEAT = HEAR_BEAT_OUT;
    TimeBattle.I.cycleCall(this.checkBattle, this, TimeBattle.HEARTBEAT, TIMEBEAT);
  }

  startLazyCheck(): void {
    this.stopBeatCheck();
    this.HEAR_BEAT = HEAR_BEAT_LAZY;
    TimeUI.I().cycleCall(this.checkLazy, this, TimeBattle.HEARTBEAT_LAZY, TIMEBEAT_LAZY);
  }

  /** Starts the lazy check unless one of the two runs. */
  startPinPong(): void {
    if (TimeBattle.I.haveLogic(TimeBattle.HEARTBEAT) || TimeUI.I().haveLogic(TimeBattle.HEARTBEAT_LAZY)) return;
    console.log('=== > 流程检验 [HeartBeat] 第一次心跳', clock.wall());
    this.startLazyCheck();
  }

  stopBeatCheck(): void {
    this.reconecting = 0;
    TimeBattle.I.removeStepCall(TimeBattle.HEARTBEAT);
  }

  stopLazyCheck(): void {
    this.reconecting = 0;
    TimeUI.I().removeStepCall(TimeBattle.HEARTBEAT_LAZY);
  }

  private checkBattle(): void {
    this.checkReceived(clock.now);
    this.checkSent(clock.now);
  }

  private checkLazy(): void {
    this.checkSent(clock.now);
  }

  private checkReceived(now: number): void {
    const last = CSSocket.TIME_HEARTH_SC_LAST;
    if (last === 0) return;
    if (now - last > NOBEAT) {
      if (tryUse('Main')?.CYCLE_PAUSE) this.reconecting = 0;
      else this.onMiss(now, last);
    } else if (this.reconecting > 0) {
      if (this.reconecting > RELINK_MARK) {
        this.relinkPos = HeartBeat.RELINKPOS_HEARBEAT;
        HeartBeat.relinkTime++;
        this.report(now);
      }
      this.reconecting = 0;
    }
  }

  private onMiss(now: number, last: number): void {
    const misses = ++this.reconecting;
    if (misses > RELINK_MARK) this.linkLast = last;
    if (misses < RELINK_TICK) {
      this.beat(now);
      if (misses > 2) projUtils.showTipByEmpty(GetTextUtil.gettext('没有网络数据 {0}', [misses]));
    } else if (misses > RELINK_TICK && misses % 5 === 1) {
      projUtils.showTip(GetTextUtil.gettext('没有网络数据 {0}', [misses]));
      this.beat(now);
      if (this.lastSendLink === HeartBeat.relinkTime || misses === 21) {
        this.relinkPos = HeartBeat.RELINKPOS_HEARBEAT + misses;
        this.report(now);
        this.lastSendLink--;
      }
    }
  }

  private checkSent(now: number): void {
    const sent = CSSocket.TIME_HEARTH_CS_LAST;
    if (sent === 0) return;
    if (sent > now) {
      if (sent > now + 3) console.log(`= > [HeartBeat] 游戏心跳暂停中[${now}]|[${sent}]`);
    } else if (now - sent >= this.HEAR_BEAT) {
      this.beat(now);
    }
  }

  private beat(now: number): void {
    this.ping_old = now;
    GameService.myDetail.req1408();
  }

  private report(now: number): void {
    if ((this.markNum > 0 && now - this.lastSendMark < REPORT_GAP) || this.markNum >= MOST_REPORTS) return;
    this.markNum++;
    this.lastSendMark = now;
    this.lastSendLink = HeartBeat.relinkTime;
    const seconds = ((now - this.linkLast) / 1000).toFixed(3);
    tryUse('SocketMark')?.I.send(String(HeartBeat.relinkTime), String(clock.wall()), seconds, String(this.relinkPos));
    this.relinkPos = HeartBeat.RELINKPOS_HEARBEAT;
  }

  private onAnswer(): void {
    if (this.ping_old === 0) return;
    this.numPing = clock.now - this.ping_old;
    this.ping_old = 0;
    tryUse('versionTip')?.I.flashPing(this.numPing);
  }
}

const classes = provide({ HeartBeat });
declare module '../registry' {
  interface Registry extends Provided<typeof classes> {}
}
