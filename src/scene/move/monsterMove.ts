import { battleRule } from '@/config/rules/battleRule';
import { MapUtil } from '@/core/geometry/MapUtil';
import { use } from '@/core/registry';
import { TimeBattle } from '@/core/time/TimeBattle';
import { clock } from '@/engine/clock';
import { Track } from './Track';
import { type ObjectId, Tracker } from './Tracker';

const DEFAULT_RANGE = 20;
/** The only move type whose end is reported. */
const REPORTED_MOVE = 4;
const LINGER = 2000;
/** Least milliseconds between two update callbacks: while tracks run, and when the last one ends. */
const UPDATE_PAUSE = 500;
const LAST_UPDATE_PAUSE = 100;

export class monsterMove_node extends Track {
  moveType = 0;
  /** In cells. */
  attackrange = DEFAULT_RANGE;
  /** The object may start a fight. */
  canAtk = false;

  /** Whether the object reaches that pixel from the end of its track. */
  reaches(x: number, y: number): boolean {
    const across = this.attackrange * MapUtil.gridWidth;
    const down = this.attackrange * MapUtil.gridHeight;
    return Math.abs(this.eX - x) <= across && Math.abs(this.eY - y) <= down;
  }
}

/** Moves monsters along the server's tracks, and asks for a fight when one comes within reach of the player. */
export class monsterMove extends Tracker<monsterMove_node, number> {
  static DEBUG_MONSTER_MOVE = false;
  private static made: monsterMove | null = null;
  private lastUpdate = 0;

  static I(): monsterMove {
    return (monsterMove.made ??= new monsterMove(monsterMove_node, TimeBattle.MONSTER_MOVE, LINGER));
  }

  /** Registers an object that stands at that pixel. */
  forView(id: ObjectId, x: number, y: number, attackRange: number | string = 0, canAtk = true): void {
    const track = this.stand(id, x, y);
    track.moveType = 0;
    track.attackrange = Number(attackRange) || DEFAULT_RANGE;
    track.canAtk = canAtk;
  }

  forMove(id: ObjectId, x: number, y: number, moveType: number, timeMs: number): void {
    const track = this.trackOf(id);
    if (track) {
      track.moveType = Number(moveType);
      this.start(track, x, y, timeMs);
    } else if (monsterMove.DEBUG_MONSTER_MOVE) console.log('= > [monsterMove] forMove without a record ', id);
  }

  /** The lowest id that reaches a pixel with its attack: negative for one that can't fight, 0 for none. */
  nearAtk(x: number, y: number): number {
    let first: monsterMove_node | null = null;
    for (const track of this.monsterDict.values()) {
      if (track.reaches(x, y) && (!first || track.ID < first.ID)) first = track;
    }
    if (!first) return 0;
    return first.canAtk ? first.ID : -first.ID;
  }

  curMonsterTrack(id: ObjectId): monsterMove_node | null {
    return this.trackOf(id) ?? null;
  }

  protected step(dt: number): void {
    this.checkFight();
    this.advanceAll(dt);
    this.update(UPDATE_PAUSE);
  }

  protected arrived(track: monsterMove_node): void {
    this.takeOff(track);
    if (track.moveType === REPORTED_MOVE) this.func_moveDone?.call(this.obj_moveDone, track.ID);
  }

  protected override drained(): void {
    this.update(LAST_UPDATE_PAUSE);
  }

  protected override rested(): void {
    this.update(0);
  }

  private update(pause: number): void {
    if (!this.func_moveUpdate || clock.now - this.lastUpdate <= pause) return;
    this.lastUpdate = clock.now;
    this.func_moveUpdate.call(this.obj_moveUpdate);
  }

  /** Looks at the tracks given since the last tick. */
  private checkFight(): void {
    const rule = battleRule.I;
    if (rule.isMapPausing() || rule.isMapPeace()) return;
    for (const track of this.running) {
      if (!track.canAtk || track.timeCur > 0) continue;
      const player = use('GameSceneManager').getPlayer();
      if (!player) return;
      if (!track.reaches(player.x, player.y)) continue;
      rule.toFight(track.ID, player.logicPoint.x, player.logicPoint.y);
      return;
    }
  }
}
