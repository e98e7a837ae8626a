import type { Attributes } from '#server/roles/attributes';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import type { Cell } from '../map/cells';
import type { Run } from '../Run';
import { BUFF_EFFECTS, Buff, type Modifiers } from './buffs';

export type Strength = Omit<Attributes, 'fight'>;

/** The move type that puts a figure on its cell at once, also in a fight. */
const JUMP = 3;
const UNTIMED = -1;
const SLOWEST = 0.2;

interface HeldBuff {
  /** On the run's clock. */
  until: number;
  num: number;
  effect: Modifiers;
}

/** Somebody on a map who fights: its life, its buffs and its place. */
export abstract class Unit implements Cell {
  x = 0;
  y = 0;
  hp: number;
  shield = 0;
  /** On the run's clock. */
  nextAttack = 0;
  private readonly buffs = new Map<number, HeldBuff>();

  constructor(
    protected readonly run: Run,
    readonly id: number,
    public strength: Strength,
  ) {
    this.hp = strength.maxhp;
  }

  /** Sends message 1501 or, for the leader, nothing: it is part of the scene entry. */
  abstract appear(): void;

  get isAlive(): boolean {
    return this.hp > 0;
  }

  get maxhp(): number {
    return Math.round(this.strength.maxhp * (1 + this.modifier('life')));
  }

  get attack(): number {
    return this.strength.maxdc * (1 + this.modifier('attack'));
  }

  get defence(): number {
    return Math.max(0, this.strength.maxdef * (1 + this.modifier('defence')));
  }

  get attackGap(): number {
    return this.strength.attack_speed / Math.max(SLOWEST, 1 + this.modifier('haste'));
  }

  /** The sum over all buffs. */
  modifier(name: keyof Modifiers): number {
    let sum = 0;
    for (const { effect, num } of this.buffs.values()) sum += (effect[name] ?? 0) * num;
    return sum;
  }

  /** A further attribute as a share. */
  share(field: string): number {
    return (this.strength.extra[field] ?? 0) / 10_000;
  }

  moveTo({ x, y }: Cell): void {
    this.x = x;
    this.y = y;
  }

  jumpTo(cell: Cell): void {
    this.moveTo(cell);
    this.run.send(Cmd[1503], { id: this.id, x: cell.x, y: cell.y, type: JUMP });
  }

  /** A timed buff is renewed; one without an end (`Infinity`) stacks. */
  addBuff(id: number, ms: number, effect = BUFF_EFFECTS[id] ?? {}): void {
    const held = this.buffs.get(id);
    const isLasting = held?.until === Infinity;
    if (isLasting && ms !== Infinity) return;
    this.buffs.set(id, { until: this.run.now + ms, num: isLasting ? held.num + 1 : 1, effect });
    this.sendBuffs();
  }

  /** 0 without that buff. */
  stacksOf(id: number): number {
    return this.buffs.get(id)?.num ?? 0;
  }

  /** For buffs without an end that serve as gauges; 0 ends the buff. */
  setStacks(id: number, num: number): void {
    if (num === this.stacksOf(id)) return;
    if (num > 0) this.buffs.set(id, { until: Infinity, num, effect: BUFF_EFFECTS[id] ?? {} });
    else this.buffs.delete(id);
    this.sendBuffs();
  }

  /** Ends the buffs whose time is over at that moment; `Infinity` ends all timed ones. */
  expireBuffs(now: number): void {
    const over = [...this.buffs].filter(([, { until }]) => until <= now && until !== Infinity);
    if (!over.length) return;
    for (const [id] of over) this.buffs.delete(id);
    this.sendBuffs();
    if (this.shield > 0 && !this.buffs.has(Buff.shield)) {
      this.shield = 0;
      this.sendBars();
    }
  }

  get hasBuffs(): boolean {
    return this.buffs.size > 0;
  }

  /** The client counts by the wall clock, so the end times are sent anew after each pause. */
  sendBuffs(): void {
    const entries = [...this.buffs].map(([id, { until, num }]) => {
      const time = until === Infinity ? UNTIMED : Math.round(clock.wall() + until - this.run.now);
      return [id, { num, time }] as const;
    });
    this.run.send(Cmd[1641], { id: this.id, type: 0, list: Object.fromEntries(entries) });
  }

  sendBars(): void {
    const { id, hp, maxhp, shield } = this;
    this.run.send(Cmd[1643], { id, hp, maxhp, shield, ...this.energies() });
  }

  protected energies() {
    return { mp: 0, maxmp: 0, zhiyuan_mp_2: 0, zhiyuan_maxmp_2: 0, zhiyuan_mp_3: 0, zhiyuan_maxmp_3: 0 };
  }
}
