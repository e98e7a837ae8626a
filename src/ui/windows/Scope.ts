import { eventLister } from '@/core/events/eventLister';
import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { type Command, type NoticeCallback, type NoticeOf, onlyAsks } from '@/core/net/messages';
import { requestsOf, type SentRequest, sendAgain } from '@/core/net/sentRequests';
import { type Registry, use } from '@/core/registry';
import type { BaseService } from '@/core/services/BaseService';
import { awaits, whenDone } from '@/core/services/requests';
import { clock } from '@/engine/clock';
import { type Callback, Ev } from '@/engine/events';
import type { UIObject } from '@/engine/ui';
import { LongPress } from '../widgets/LongPress';

const SECOND = 1000;

type LoopEffect = Parameters<Registry['EffectManager']['playLoopEffect']>;

/**
 * The methods by which a screen opens or shows another page. After a lost connection the questions that they have asked are
 * asked again, word for word. A request that does more belongs there only when its declaration tells which data just ask
 * (`asks`): it would undo what has happened since.
 */
const OPENERS = ['initModule', 'initEvent', 'setData'] as const;

let holds = 0;

/**
 * The `eL` of a window or page: its listeners, service callbacks, timers and looping effects, all of which end with
 * `stopEvent`. It lives as long as its owner and is never pooled. Callbacks run on the owner.
 */
export class Scope extends eventLister {
  private static readonly live = new Set<Scope>();
  private readonly timers = new Map<Callback, number>();
  private readonly effectKeys = new Set<string>();
  private undo: (() => void)[] = [];
  private started = false;
  /** The questions that each of its owner's `OPENERS` has asked the last time. */
  private readonly asked = new Map<string, readonly SentRequest[]>();

  constructor(private readonly owner: object) {
    super();
    this.reset(owner);
    for (const name of OPENERS) this.noteRequests(name);
  }

  /**
   * After a lost connection, which may have taken answers and news with it: all that is open asks for its state again, but
   * for what has just been `asked`.
   */
  static askAgain(asked: readonly SentRequest[]): void {
    sendAgain(
      [...Scope.live].flatMap((scope) => [...scope.asked.values()].flat()),
      asked,
    );
  }

  /** Whether the owner still runs; for answers that come later. */
  get isStarted(): boolean {
    return this.started;
  }

  /** A second start ends the first. What was registered before the first, as in `setData`, stays. */
  start(): void {
    if (this.started) this.cleanAllLister();
    this.started = true;
    Scope.live.add(this);
  }

  /** Calls back once. A callback has one timer at most: a new one replaces it. */
  after(ms: number, callback: () => unknown): void {
    this.cancel(callback);
    const fire = () => {
      this.timers.delete(callback);
      callback.call(this.owner);
    };
    this.timers.set(callback, clock.once(ms, fire));
  }

  every(ms: number, callback: () => unknown): void {
    this.cancel(callback);
    this.timers.set(callback, clock.every(ms, callback, this.owner));
  }

  /** Tells the whole seconds that are left, at once and each second until there are none; time also passes on a hidden page. */
  countDown(seconds: number, show: (left: number) => unknown): void {
    this.cancel(show as Callback);
    const end = clock.wall() + SECOND * seconds;
    const tell = () => {
      const left = Math.max(0, Math.round((end - clock.wall()) / SECOND));
      if (left === 0) this.cancel(show as Callback);
      show.call(this.owner, left);
    };
    this.timers.set(show as Callback, clock.every(SECOND, tell));
    tell();
  }

  cancel(callback: Callback): void {
    clock.clear(this.timers.get(callback));
    this.timers.delete(callback);
  }

  /** `EffectManager.playLoopEffect`, removed at the stop. */
  loopEffect(...effect: LoopEffect): void {
    this.effectKeys.add(String(effect[4]));
    use('EffectManager').playLoopEffect(...effect);
  }

  removeEffect(key: string): void {
    if (this.effectKeys.delete(key)) use('EffectManager').removeLoopEffect(key);
  }

  /**
   * Runs each time that the player is back after a lost connection, once what was lost has been sent again. What the owner
   * has asked is asked again anyway.
   */
  onReconnect(callback: () => void): void {
    GameEventDispatcher.regist(GameEvent.CATCH_UP, callback, this.owner);
    this.atStop(() => GameEventDispatcher.remove(GameEvent.CATCH_UP, callback, this.owner));
  }

  /**
   * As `addServicCommand`, for records of what the player chooses here and saves at once with `change`. One that comes while a
   * later save is on its way is older than the choice, and only counts if the server is done with that without another.
   */
  addChoices<C extends Command, S extends BaseService>(
    cmd: C,
    callback: NoticeCallback<C, S>,
    service: S,
    change: Command = cmd,
  ): void {
    let early: NoticeOf<C, S> | null = null;
    const hear = (...record: NoticeOf<C, S>): void => {
      early = awaits(change) ? record : null;
      if (early) whenDone(() => early && this.started && hear(...early));
      else callback.apply(this.owner, record);
    };
    this.addServicCommand<C, S>(cmd, hear, service);
  }

  /** Runs once a finger has rested that long on the object. A tap on it counts besides. */
  addHold(object: UIObject, ms: number, act: () => unknown): void {
    const press = new LongPress(`hold_${++holds}`, ms, () => act.call(this.owner));
    this.addEvent(object, Ev.TOUCH_BEGIN, () => press.begin());
    for (const end of [Ev.TOUCH_END, Ev.TOUCH_CANCEL]) this.addEvent(object, end, () => press.end());
    this.atStop(() => press.end());
  }

  /** Anything else that must end at the stop, such as a countdown text or a tween. */
  atStop(callback: () => unknown): void {
    this.undo.push(() => callback.call(this.owner));
  }

  /** Starts parts of the screen, and stops them with its owner. */
  include(...parts: { initEvent(): void; stopEvent(): void }[]): void {
    for (const part of parts) {
      part.initEvent();
      this.atStop(() => part.stopEvent());
    }
  }

  override cleanAllLister(): void {
    this.started = false;
    this.asked.clear();
    Scope.live.delete(this);
    super.cleanAllLister();
    for (const callback of this.timers.keys()) this.cancel(callback);
    for (const key of this.effectKeys) this.removeEffect(key);
    const { undo } = this;
    this.undo = [];
    for (const end of undo) end();
  }

  override recycle(): void {
    this.cleanAllLister();
  }

  private noteRequests(name: (typeof OPENERS)[number]): void {
    const screen = this.owner as Partial<Record<typeof name, (...args: unknown[]) => unknown>>;
    const open = screen[name];
    if (!open) return;
    screen[name] = (...args) => {
      let result: unknown;
      // Takes its place in `asked` first: one opener may call another, whose requests come later.
      this.asked.delete(name);
      this.asked.set(name, []);
      const asked = requestsOf(() => {
        result = open.apply(screen, args);
      }, true);
      this.asked.set(
        name,
        asked.filter(({ cmd, data }) => onlyAsks(cmd, data)),
      );
      return result;
    };
  }
}
