import { toInt } from '@/config/archive/cells';
import { GConst } from '@/core/const/GConst';
import { TimeBattle } from '@/core/time/TimeBattle';
import { clock } from '@/engine/clock';
import { GameSceneManager } from '@/scene/GameSceneManager';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import { getAvatar } from './getAvatar';

/** The arguments of an instruction: the actor's code, what it changes to, and for how many milliseconds. */
export type ChangeArgs = readonly (string | undefined)[];

export interface ChangeRules {
  /** With a tick group the time counts only while the battle runs; without one it is real time. */
  group?: string;
  /** Whether an instruction whose actor is absent outlives `clean`. */
  outlivesClean?: boolean;
  apply?(actor: DragonMonster, args: ChangeArgs): void;
  /** `actor` is null when it has left the scene. */
  undo(actor: DragonMonster | null): void;
}

interface Running {
  actorId: number;
  args: ChangeArgs;
  timer: number;
}

/** One kind of change to actors that starts when a time stop ends and is undone some time later; one for each code. */
export class ActorChange {
  private readonly waiting = new Map<number, ChangeArgs>();
  private readonly running = new Map<number, Running>();

  constructor(private readonly rules: ChangeRules) {}

  /** The arguments of the running change that started last. */
  get latest(): ChangeArgs | undefined {
    return [...this.running.values()].at(-1)?.args;
  }

  store(args: ChangeArgs): void {
    this.waiting.set(Number(args[0]), args);
  }

  /** Starts the stored instructions; one whose actor is absent keeps waiting. */
  start(): void {
    for (const [code, args] of this.waiting) {
      const [actor] = getAvatar(code);
      if (!actor) continue;
      this.waiting.delete(code);
      this.stopCounting(code);
      this.rules.apply?.(actor, args);
      this.running.set(code, { actorId: actor.id, args, timer: this.count(code, toInt(args[2]) || 0) });
    }
  }

  /** Leaves the actor as it is. */
  stopCounting(code: number): void {
    clock.clear(this.running.get(code)?.timer);
    if (this.rules.group) TimeBattle.I.removeUpdate(this.rules.group + code);
    this.running.delete(code);
  }

  /** Undoes what runs and drops what waits. */
  clean(): void {
    for (const code of [...this.running.keys()]) this.end(code);
    for (const code of this.waiting.keys()) {
      const [actor = null] = getAvatar(code);
      if (!this.rules.outlivesClean) this.rules.undo(actor);
      if (actor || !this.rules.outlivesClean) this.waiting.delete(code);
    }
  }

  /** Returns the id of the timer, if one is used. */
  private count(code: number, ms: number): number {
    const { group } = this.rules;
    if (!group) return clock.once(ms, this.end, this, code);
    let left = ms;
    const tick = (dt: number): void => {
      if (GConst.CC_1423_FLAG) left -= dt;
      if (left <= 0) this.end(code);
    };
    TimeBattle.I.pushUpdate(tick, null, group + code, group);
    return 0;
  }

  private end(code: number): void {
    const change = this.running.get(code);
    if (!change) return;
    this.stopCounting(code);
    this.rules.undo(GameSceneManager.getMonster(change.actorId));
  }
}
