import type { Abilities } from '#content/tables/kit/abilities';
import type { Attributes } from '#server/roles/attributes';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import type { Cell } from '../map/cells';
import type { Run } from '../Run';
import { BUFF_EFFECTS, Buff, HARMFUL, type Modifiers } from './buffs';

export type Strength = Omit<Attributes, 'fight'>;

/** The move type that puts a figure on its cell at once, also in a fight. */
const JUMP = 3;
const UNTIMED = -1;
const SLOWEST = 0.2;

interface Timed {
  until: number;
  effect: Modifiers;
}

/** How much a buff changes, to compare it with others of its kind. */
const force = ({ effect }: Timed): number => Object.values(effect).reduce((sum, value) => sum + Math.abs(value), 0);

/** Somebody on a map who fights: its life, its buffs and its place. */
export abstract class Unit implements Cell {
  x = 0;
  y = 0;
  hp: number;
  shield = 0;
  /** On the run's clock: until then no hit does harm. */
  safeUntil = 0;
  /** On the run's clock. */
  nextAttack = 0;
  /** Buffs by id, with their end on the run's clock. Of one kind only the strongest counts: they come first. */
  private readonly timed = new Map<number, readonly Timed[]>();
  /** Those without an end, which count beside a timed one of the same id. */
  private readonly lasting = new Map<number, { num: number; effect: Modifiers }>();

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
    const haste = this.modifier('haste') + (this.isBelow(0.5) ? this.ability('haste') : 0);
    return this.strength.attack_speed / Math.max(SLOWEST, 1 + haste);
  }

  /** The sum over all buffs. */
  modifier(name: keyof Modifiers): number {
    let sum = 0;
    for (const [strongest] of this.timed.values()) sum += strongest!.effect[name] ?? 0;
    for (const { effect, num } of this.lasting.values()) sum += (effect[name] ?? 0) * num;
    return sum;
  }

  isBelow(share: number): boolean {
    return this.hp < share * this.maxhp;
  }

  ability(name: keyof Abilities): number {
    return this.strength.abilities?.[name] ?? 0;
  }

  /** A further attribute as a share. */
  share(field: string): number {
    return (this.strength.extra[field] ?? 0) / 10_000;
  }

  get isSafe(): boolean {
    return this.run.now < this.safeUntil;
  }

  /** A shield for that share of its life; a stronger one stays. */
  shieldWith(share: number, ms: number): void {
    this.shield = Math.max(this.shield, Math.round(this.maxhp * share));
    this.addBuff(Buff.shield, ms);
    this.sendBars();
  }

  /** Ends the first timed buff that does harm. */
  cleanse(): void {
    const harmful = [...this.timed].find(([id]) => HARMFUL.includes(id));
    if (!harmful) return;
    this.timed.delete(harmful[0]);
    this.sendBuffs();
  }

  moveTo({ x, y }: Cell): void {
    this.x = x;
    this.y = y;
  }

  jumpTo(cell: Cell): void {
    this.moveTo(cell);
    this.run.send(Cmd[1503], { id: this.id, x: cell.x, y: cell.y, type: JUMP });
  }

  /** A timed buff is renewed, but waits behind a stronger one of its kind; one without an end (`Infinity`) stacks. */
  addBuff(id: number, ms: number, effect = BUFF_EFFECTS[id] ?? {}): void {
    if (ms === Infinity) this.lasting.set(id, { num: this.stacksOf(id) + 1, effect });
    else {
      const added = { until: this.run.now + ms, effect };
      const others = (this.timed.get(id) ?? []).filter((one) => one.until > added.until || force(one) > force(added));
      this.timed.set(
        id,
        [added, ...others].sort((a, b) => force(b) - force(a)),
      );
    }
    this.sendBuffs();
  }

  hasBuff(id: number): boolean {
    return this.timed.has(id) || this.lasting.has(id);
  }

  /** Of a buff without an end; 0 without it. */
  stacksOf(id: number): number {
    return this.lasting.get(id)?.num ?? 0;
  }

  /** For buffs without an end that serve as gauges; 0 ends the buff. */
  setStacks(id: number, num: number): void {
    if (num === this.stacksOf(id)) return;
    if (num > 0) this.lasting.set(id, { num, effect: BUFF_EFFECTS[id] ?? {} });
    else this.lasting.delete(id);
    this.sendBuffs();
  }

  /** Ends the buffs whose time is over at that moment; `Infinity` ends all timed ones. */
  expireBuffs(now: number): void {
    let isOver = false;
    for (const [id, all] of this.timed) {
      const left = all.filter(({ until }) => until > now);
      if (left.length === all.length) continue;
      isOver = true;
      if (left.length) this.timed.set(id, left);
      else this.timed.delete(id);
    }
    if (!isOver) return;
    this.sendBuffs();
    if (this.shield > 0 && !this.hasBuff(Buff.shield)) {
      this.shield = 0;
      this.sendBars();
    }
  }

  get hasBuffs(): boolean {
    return this.timed.size + this.lasting.size > 0;
  }

  /** The client counts by the wall clock, so the end times are sent anew after each pause. */
  sendBuffs(): void {
    const timed = [...this.timed].map(([id, all]) => {
      const until = Math.max(...all.map((one) => one.until));
      return [id, { num: 1, time: Math.round(clock.wall() + until - this.run.now) }] as const;
    });
    const lasting = [...this.lasting].map(([id, { num }]) => [id, { num, time: UNTIMED }] as const);
    this.run.send(Cmd[1641], { id: this.id, type: 0, list: Object.fromEntries([...timed, ...lasting]) });
  }

  sendBars(): void {
    const { id, hp, maxhp, shield } = this;
    this.run.send(Cmd[1643], { id, hp, maxhp, shield, ...this.energies() });
  }

  protected energies() {
    return { mp: 0, maxmp: 0, zhiyuan_mp_2: 0, zhiyuan_maxmp_2: 0, zhiyuan_mp_3: 0, zhiyuan_maxmp_3: 0 };
  }
}
