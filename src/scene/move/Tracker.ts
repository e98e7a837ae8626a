import { use } from '@/core/registry';
import { TimeBattle } from '@/core/time/TimeBattle';
import { clock } from '@/engine/clock';
import { IdleList } from '@/res/shared/IdleList';
import type { Track } from './Track';

/** A track longer than this on either axis, in pixels, is a jump. */
const LONG_JUMP = 100;
/** A tick after a longer pause moves nothing. */
const LONGEST_TICK = 1000;

export type ObjectId = number | string;

/** Moves the sprites of objects along their tracks, on the battle tick while any track runs. */
export abstract class Tracker<T extends Track, DoneWith> {
  protected readonly monsterDict = new Map<number, T>();
  /** In the order in which they started. */
  protected readonly running: T[] = [];
  protected func_moveDone: ((value: DoneWith) => void) | null = null;
  protected obj_moveDone: object | null = null;
  protected func_moveUpdate: (() => void) | null = null;
  protected obj_moveUpdate: object | null = null;
  private pool_node_monster = spares<T>();
  private lastTime = 0;
  /** When the last running track ended. */
  private waitTime = 0;

  /** @param linger milliseconds that the task stays registered without a running track */
  constructor(
    private readonly Record: new () => T,
    private readonly task: string,
    private readonly linger: number,
  ) {}

  regMoveDone(callback: (value: DoneWith) => void, owner: object | null): void {
    this.func_moveDone = callback;
    this.obj_moveDone = owner;
  }

  regMoveUpdate(callback: () => void, owner: object | null): void {
    this.func_moveUpdate = callback;
    this.obj_moveUpdate = owner;
  }

  /** Ends a running track where it was heading, without moving the sprite or calling back. */
  stopMove(id: ObjectId): void {
    const track = this.trackOf(id);
    if (track && this.takeOff(track)) track.finish();
  }

  spliceMonster(id: ObjectId): void {
    const track = this.trackOf(id);
    if (!track) return;
    this.stopMove(id);
    this.monsterDict.delete(track.ID);
    this.pool_node_monster.give(track);
  }

  cleanMove(dropPool = false): void {
    for (const track of this.monsterDict.values()) this.pool_node_monster.give(track);
    if (dropPool) this.pool_node_monster = spares();
    this.monsterDict.clear();
    this.running.length = 0;
    TimeBattle.I.removeUpdate(this.task);
    this.clearCallbacks();
  }

  /** Whether the tick task is registered. */
  atRuning(): boolean {
    return TimeBattle.I.haveLogic(this.task);
  }

  /** A tick with running tracks. */
  protected abstract step(dt: number): void;

  /** A running track is at its end. */
  protected abstract arrived(track: T): void;

  /** The last running track has gone, in this tick. */
  protected drained(): void {}

  /** The task has removed itself. */
  protected rested(): void {}

  protected clearCallbacks(): void {
    this.func_moveDone = this.obj_moveDone = this.func_moveUpdate = this.obj_moveUpdate = null;
  }

  protected trackOf(id: ObjectId): T | undefined {
    return this.monsterDict.get(Number(id));
  }

  /** The object's record, made if need be, standing at that pixel. */
  protected stand(id: ObjectId, x: number, y: number): T {
    const track = this.trackOf(id) ?? this.pool_node_monster.take() ?? new this.Record();
    track.ID = Number(id);
    track.ServerKey = use('GameSceneManager').getServerKey(id);
    track.standAt(x, y);
    this.monsterDict.set(track.ID, track);
    this.takeOff(track);
    return track;
  }

  protected start(track: T, x: number, y: number, ms: number): void {
    track.headFor(x, y, ms);
    if (Math.abs(track.eX - track.sX) > LONG_JUMP || Math.abs(track.eY - track.sY) > LONG_JUMP) {
      track.sX = track.cX = track.eX - 1;
      track.sY = track.cY = track.eY - 1;
      place(track, track.eX, track.eY);
    }
    if (!this.running.includes(track)) this.running.push(track);
    if (this.atRuning()) return;
    this.lastTime = clock.now;
    TimeBattle.I.pushUpdate(this.tick, this, this.task);
  }

  protected advanceAll(dt: number): void {
    for (const track of this.running) {
      track.advance(dt);
      place(track, track.cX, track.cY);
    }
  }

  /** Answers whether it was running. */
  protected takeOff(track: T): boolean {
    const at = this.running.indexOf(track);
    if (at >= 0) this.running.splice(at, 1);
    return at >= 0;
  }

  private tick(): void {
    const { now } = clock;
    const dt = now - this.lastTime;
    this.lastTime = now;
    if (dt > LONGEST_TICK || dt < 1) return;
    if (this.running.length === 0) {
      if (now - this.waitTime <= this.linger) return;
      TimeBattle.I.removeUpdate(this.task);
      this.waitTime = now;
      this.rested();
      return;
    }
    this.step(dt);
    // Callbacks may start and stop tracks.
    for (let i = this.running.length - 1; i >= 0; i--) {
      const track = this.running[i];
      if (track?.isOver) this.arrived(track);
    }
    if (this.running.length > 0) return;
    this.drained();
    this.clearCallbacks();
    this.waitTime = now;
  }
}

const spares = <T extends object>() => new IdleList<T>(30, 16);

function place(track: Track, x: number, y: number): void {
  const sprite = use('GameSceneManager').getObjByKey(track.ServerKey);
  if (!sprite) return;
  sprite.x = x;
  sprite.y = y;
}
