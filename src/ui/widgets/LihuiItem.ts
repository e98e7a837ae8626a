import type { Container } from 'pixi.js';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { type Provided, provide, type Registry } from '@/core/registry';
import { TimeUI } from '@/core/time/TimeUI';
import type { Callback } from '@/engine/events';
import { idOf } from '@/engine/ids';
import { PoolManager } from '@/res/pools/PoolManager';

type Actor = InstanceType<Registry['DragonPlayer']>;

interface Waiting {
  callback: Callback;
  owner: object;
  args: readonly unknown[];
}

const ON = '= > [LihuiItem] ';
const IDLE = 'idle';
const waiting = (callback: Callback | null, owner: object | null, args: readonly unknown[] | null): Waiting | null =>
  callback && owner && { callback, owner, args: args ?? [] };

/**
 * The full-body portrait of a character in a place of a window. Its parts appear together; a tap makes it act, and after
 * every timed action it idles again. `recly` gives the parts back when the window closes.
 */
export class LihuiItem {
  /** The parts by name; null while no portrait is loaded. */
  mvDic: Record<string, Actor> | null = null;
  private lgid_load = '';
  private playSpeed = 1;
  private actionName = IDLE;
  private needCount = 0;
  /** Seconds left of a timed action. */
  private defaultPlay = 0;
  private isPause = false;
  private loaded: Waiting | null = null;
  private played: Waiting | null = null;
  /** Each portrait has a task name of its own, since several act at the same time. */
  private readonly task = `toIDLE${idOf(this)}`;

  constructor(private readonly _container: Container) {}

  /**
   * Loads and shows a portrait of that many parts, 0 for one without numbered parts. The action plays as often as
   * `times` says, 0 for endlessly; a `flip` of -1 mirrors.
   */
  preload(
    id: number | string = 0,
    parts: number | string = 0,
    x = 0,
    y = 0,
    scale = 1,
    callback: Callback | null = null,
    owner: object | null = null,
    args: readonly unknown[] | null = null,
    flip = 1,
    action = IDLE,
    times = 0,
  ): void {
    const name = String(id);
    const count = Number(parts) || 0;
    if (callback) this.loaded = waiting(callback, owner, args);
    this.playSpeed = Number(LocalConfig.mSkin.getSkinByLihui(name)?.paly) / 100 || 1;
    if (WebParamInfo.APP_VERTYPE >= 2 && name === this.lgid_load) {
      console.warn(`${ON}立绘异常 , 同样的不需要销毁重新 load `);
    }
    this.clean();
    this.lgid_load = name;
    const actors: Record<string, Actor> = {};
    this.mvDic = actors;
    const names = count ? Array.from({ length: count }, (_, i) => `${name}_${count - i}`) : [name];
    for (const part of names) {
      const actor = PoolManager.getInstance().create<Actor>(PoolManager.CDBPLAYER);
      if (!actor) return;
      actor.setStatic();
      actor.position.set(x, y);
      actor.scale.set(scale * flip, scale);
      actor.visible = false;
      this._container.addChild(actor);
      actors[part] = actor;
      actor.setDStyle(part, this.partBuilt, this, [names.length, action, times]);
      // The callback may have asked for another portrait.
      if (this.mvDic !== actors) return;
    }
  }

  /** Another action than "idle" plays `times` times, 0 for endlessly; speed 0 is the portrait's own. */
  setAction(action: string, count = 1, times = 0, speed = 0): void {
    this.needCount = count;
    if (action === IDLE) {
      this.idle();
      return;
    }
    let seconds = 0;
    for (const actor of this.actors) {
      actor.playAction(action, -1, false, null, null, 0, speed || this.playSpeed, null, times);
      if (times > 0) seconds = Math.max(seconds, actor.animLen(action));
    }
    if (seconds <= 0) return;
    this.defaultPlay = seconds / (this.playSpeed > 0 ? this.playSpeed : 1);
    TimeUI.I().markUpdate(this.tick, this, this.task);
  }

  /** A tap on the portrait's place, in stage pixels. */
  touchLihuiPlayAction(stageX: number, stageY: number, action = 'click_1'): void {
    if (this.defaultPlay > 0 || this.needCount <= 0) return;
    const actors = this.actors.filter((actor) => actor.isBuilt);
    if (!actors.some((actor) => actor.animationNames.includes(action))) return;
    if (actors.some((actor) => actor.hitTestPoint(stageX, stageY, true))) this.setAction(action, this.needCount, 1);
  }

  /** Called once, at the end of the next timed action; one that still waits is called first. */
  setPlayActionDoneFun(
    callback: Callback | null,
    owner: object | null = null,
    args: readonly unknown[] | null = null,
  ): void {
    this.tellPlayed();
    this.played = waiting(callback, owner, args);
  }

  /** With an empty name the portrait stays as its last action left it. */
  setIDLE_actName(name: string): void {
    this.actionName = name;
  }

  setPlaySpeed(speed = 1): void {
    this.playSpeed = speed;
  }

  clockRun(pause: boolean): void {
    this.isPause = pause;
    for (const actor of this.actors) actor.toPause(pause);
  }

  /** All its parts have come. */
  get isThere(): boolean {
    return this.actors.length > 0 && this.actors.every((actor) => actor.isBuilt);
  }

  getmvDic(): Readonly<Record<string, Actor>> | null {
    return this.mvDic;
  }

  /** Empty while nothing is loaded. */
  getLgid_load(): string {
    return this.lgid_load;
  }

  /** The loaded portrait as a number. */
  get currDragon(): number {
    return Number.parseInt(this.lgid_load, 10) || 0;
  }

  recly(nextId: number | string = ''): void {
    TimeUI.I().removeUpdate(this.task);
    this.defaultPlay = 0;
    this.clean();
    this.actionName = IDLE;
    this.playSpeed = 1;
    this.lgid_load = String(nextId);
    this.loaded = null;
    this.played = null;
  }

  private get actors(): Actor[] {
    return Object.values(this.mvDic ?? {});
  }

  private partBuilt([count, action, times]: [number, string, number]): void {
    const { actors } = this;
    if (actors.filter((actor) => actor.isBuilt).length < count) return;
    for (const actor of actors) {
      actor.setShadow(false);
      actor.showShadow();
      actor.visible = true;
    }
    this.setAction(action, count, times, this.playSpeed);
    this.clockRun(this.isPause);
    const { loaded } = this;
    this.loaded = null;
    loaded?.callback.apply(loaded.owner, [...loaded.args]);
  }

  private idle(): void {
    if (!this.actionName) return;
    for (const actor of this.actors) actor.anctionPlay(this.actionName, this.playSpeed, 0);
  }

  private tick(elapsed: number): void {
    this.defaultPlay -= elapsed / 1000;
    if (this.defaultPlay >= 0) return;
    this.defaultPlay = 0;
    TimeUI.I().removeUpdate(this.task);
    this.idle();
    if (GConst.DEBUG_KPT) console.log(`${ON}is play done`);
    this.tellPlayed();
  }

  private tellPlayed(): void {
    const { played } = this;
    this.played = null;
    played?.callback.apply(played.owner, [...played.args]);
  }

  private clean(): void {
    for (const actor of this.actors) {
      actor.cancelPlayDoneFun();
      PoolManager.getInstance().recycle(actor);
    }
    this.mvDic = null;
    this.isPause = false;
  }
}

const classes = provide({ LihuiItem });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
