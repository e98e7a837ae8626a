/*
 * Runs named callbacks from the engine's frames, with one table for repeating tasks and one for
 * delays that run once. Registering takes a handler from a pool, numbers it and attaches the group
 * to the clock. Each tick first checks the gap, then frees removed tasks, runs the repeating ones,
 * runs the delays that are due and last carries out a clean requested meanwhile. Removing a
 * repeating task only marks it until a later tick, while a delay is freed at once.
 */
import { type Clock, clock } from '@/engine/clock';
import type { Callback } from '@/engine/events';
import { invoke } from '../events/invoke';
import { LONGEST_GAP } from './longestGap';
import { TimeStepHandler } from './TimeStepHandler';

/** After this long nothing moves: all that is overdue runs at the next tick. */
const LOST_GAP = 10_000_000;

/**
 * Tasks and one-shot delays by name on the engine's frames. A late task runs once and counts on from there; after a gap
 * of more than 800 ms every deadline moves by the gap. An empty group leaves the engine's tick by itself.
 */
export class TimeStep {
  static DEBUG_LOG = false;

  /** Time of the current or last tick; 0 while detached. */
  nowStamp = 0;
  /**
   * A Map keeps the order of insertion, so tasks run in the order in which their names were first
   * registered.
   */
  private logicUpdate = new Map<string, TimeStepHandler>();
  private laterCall = new Map<string, TimeStepHandler>();
  /**
   * Names marked for removal. Freeing is put off because runTasks still writes to a handler after
   * its callback, when the pool could already have given it to another task.
   */
  private _del_logic: string[] = [];
  private _freeNode: TimeStepHandler[] = [];
  /** 0 idle, 1 inside a tick, 2 inside a tick that ends with a clean. */
  private _runTick: 0 | 1 | 2 = 0;
  private attachedTo: Clock | null = null;
  private lastRegName = '';
  /**
   * Rises with each insertion, so a tick can tell what was registered before it began.
   */
  private serial = 0;
  private readonly args = [0];

  /** @param hightA false: ticks after the groups that have it */
  constructor(
    readonly tickType = '',
    private readonly hightA = true,
  ) {}

  get numLogic(): number {
    // Still counts tasks marked for removal, unlike haveLogic.
    return this.logicUpdate.size;
  }

  get numDelay(): number {
    return this.laterCall.size;
  }

  get atTick(): boolean {
    // Compares with the engine's current clock: once that is replaced, the next registration
    // attaches to the new one.
    return this.attachedTo === clock;
  }

  /** Every `step` milliseconds, or every tick with 0; takes the place of the task of that name. */
  pushUpdate(func: Callback, obj: object | null, name: string, group = '', step = 0): void {
    this.markUpdate(func, obj, name, group, step);
    // markUpdate attaches only for a new name; this covers a known one too.
    this.attach();
  }

  markUpdate(func: Callback, obj: object | null, name: string, group = '', step = 0): void {
    this.debugName(name);
    const known = this.logicUpdate.get(name);
    // A known task keeps its place and serial, so one replaced during a tick before its turn still
    // runs in that tick.
    if (known) {
      known.init(func, obj, name, group, step);
      return;
    }
    this.insert(this.logicUpdate, func, obj, name, group, step);
  }

  cycleCall(func: Callback, obj: object | null, name: string, step = 0): void {
    this.markUpdate(func, obj, name, '', step);
  }

  removeUpdate(name: string): void {
    this.debugName(name);
    const task = this.logicUpdate.get(name);
    if (task?.able) {
      task.able = false;
      this._del_logic.push(name);
    } else if (task && TimeStep.DEBUG_LOG) {
      console.log(`= > [timeStep] removeUpdate is be mark ${name}`);
    }
  }

  removeStepCall(name: string): void {
    this.removeUpdate(name);
  }

  /**
   * Reaches repeating tasks only, not delays. An empty group name matches those registered without
   * a group, such as the ones from cycleCall.
   */
  removeUpdateGroup(group: string): void {
    for (const task of this.logicUpdate.values()) {
      if (task.group === group) this.removeUpdate(task.name);
    }
  }

  haveLogic(name: string): boolean {
    return this.logicUpdate.get(name)?.able === true;
  }

  delay(ms: number, func: Callback, obj: object | null, name: string, group = ''): void {
    this.stop_delayCall(name);
    this.insert(this.laterCall, func, obj, name, group, ms);
  }

  stop_delayCall(name: string): void {
    this.debugName(name);
    const task = this.laterCall.get(name);
    // Can be freed at once, even inside a tick, since runDelays no longer touches a handler after
    // calling back.
    if (task) this.free(this.laterCall, task);
  }

  haveLaterCall(name: string): boolean {
    return this.laterCall.has(name);
  }

  clean(): void {
    if (this._runTick !== 0) {
      console.error('= > [timeStep] can not clean at ticking');
      // The rest of the tick still runs, and what it registers is cleaned as well.
      this._runTick = 2;
      return;
    }
    this.detach();
    this._del_logic.length = 0;
    for (const task of this.logicUpdate.values()) this.free(this.logicUpdate, task);
    for (const task of this.laterCall.values()) this.free(this.laterCall, task);
  }

  debug_now(): { logicUpdate: string[]; laterCall: string[] } {
    return { logicUpdate: [...this.logicUpdate.keys()], laterCall: [...this.laterCall.keys()] };
  }

  private insert(
    table: Map<string, TimeStepHandler>,
    func: Callback,
    obj: object | null,
    name: string,
    group: string,
    step: number,
  ): void {
    const task = (this._freeNode.pop() ?? new TimeStepHandler()).init(func, obj, name, group, step);
    task.serial = ++this.serial;
    table.set(name, task);
    this.attach();
  }

  private free(table: Map<string, TimeStepHandler>, task: TimeStepHandler): void {
    // The name is needed for the delete, so the reset comes after it.
    table.delete(task.name);
    task.reset();
    this._freeNode.push(task);
  }

  private attach(): void {
    if (this.atTick) return;
    this.attachedTo = clock;
    // The first gap counts from here, not from the time before the group was detached.
    this.nowStamp = clock.now;
    clock.onFrame(this.tick, this, this.hightA ? 0 : 1);
    if (TimeStep.DEBUG_LOG) console.log(`= > [timeStep] markLogicUpdate ${this.lastRegName}`);
  }

  private detach(): void {
    // Leaves the clock it was attached to, which may no longer be the current one.
    this.attachedTo?.offFrame(this.tick, this);
    this.attachedTo = null;
    this.nowStamp = 0;
  }

  private tick(_dt: number, now: number): void {
    const gap = now - this.nowStamp;
    this.nowStamp = now;
    if (gap > LONGEST_GAP) {
      console.warn('= > [timeStep] more than 800 , is del later ', gap);
      // Either way this tick runs nothing, and the next gap counts from now.
      if (gap <= LOST_GAP) this.shift(gap);
      return;
    }
    this.applyRemovals();
    if (this.numLogic === 0 && this.numDelay === 0) {
      if (TimeStep.DEBUG_LOG) console.log('= > [timeStep] no need update , stop tick ', now);
      this.detach();
      return;
    }
    this._runTick = 1;
    // Whatever callbacks register from here on has a higher serial and waits for the next tick;
    // otherwise a delay of 0 that registers itself again would loop forever.
    const last = this.serial;
    if (this.numLogic > 0) this.runTasks(gap, now, last);
    if (this.numDelay > 0) this.runDelays(now, last);
    // The cast is needed because the compiler still takes the field for 1, though a callback may
    // have set it to 2 through clean.
    const clean = (this._runTick as number) === 2;
    // Has to be 0 before the clean, which would otherwise only put itself off again.
    this._runTick = 0;
    if (clean) this.clean();
  }

  private shift(gap: number): void {
    for (const task of this.laterCall.values()) task.time += gap;
    for (const task of this.logicUpdate.values()) {
      // Tasks with step 0 run by tick and have no deadline to move.
      if (task.step > 0) task.time += gap;
    }
  }

  private applyRemovals(): void {
    for (const name of this._del_logic) {
      const task = this.logicUpdate.get(name);
      // Keep a task that was registered again since its removal.
      if (!task || task.able) continue;
      this.free(this.logicUpdate, task);
      if (TimeStep.DEBUG_LOG) console.log(`= > [timeStep] delApply [${name}]`);
    }
    this._del_logic.length = 0;
  }

  private runTasks(gap: number, now: number, last: number): void {
    for (const task of this.logicUpdate.values()) {
      // Serials rise in the order of insertion, so all that follow are newer too.
      if (task.serial > last) break;
      if (!task.able) continue;
      if (task.step === 0) {
        this.call(task.func!, task.obj, gap);
      } else if (now >= task.time) {
        this.call(task.func!, task.obj, now - task.time);
        // The step is read after the call, so a callback that registers itself again with 1000
        // instead of 60000 is next due 1000 ms from now.
        task.time = now + task.step;
      }
    }
  }

  private runDelays(now: number, last: number): void {
    for (const task of this.laterCall.values()) {
      if (task.serial > last) break;
      // Delays are not sorted by deadline, so a later entry may be due already.
      if (now < task.time) continue;
      const { func, obj } = task;
      // Freed before the call, so that the callback can register the same name again without
      // losing the new delay; function and target are read out first.
      this.free(this.laterCall, task);
      this.call(func!, obj, now);
    }
  }

  private call(func: Callback, obj: object | null, value: number): void {
    this.args[0] = value;
    invoke(func, obj, this.args);
  }

  private debugName(name: string): void {
    if (TimeStep.DEBUG_LOG) this.lastRegName = name;
  }
}
