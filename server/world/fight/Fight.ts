import { FX } from '#content/tables/kit/fx';
import { Cmd } from '@/core/net/messages';
import { random, randomInt } from '@/engine/random';
import { type Cell, distance, facing } from '../map/cells';
import type { Run } from '../Run';
import { Buff } from '../units/buffs';
import { Fighter } from '../units/Fighter';
import type { Monster } from '../units/Monster';
import type { Unit } from '../units/Unit';
import { BOSS_CAST, castBossSkill } from './bossSkills';
import { applyHit, HitFlag, happens, rollHit } from './damage';
import { Layer, showEffect } from './effects';
import { fillGauge } from './gauges';

/** Milliseconds from the start of an attack's motion to its hit. */
const SWING = 300;
/** Those who stand further off than this, or too close to the leader or to each other, jump into the line. */
const JOIN_DISTANCE = 26;
const ELBOW_ROOM = 13;
const FELLOW_ROOM = 8;
/** In cells: the head of a monster that stands further above the leader is cut off by the top of the screen. */
const HEADROOM = { small: 14, elite: 12, boss: 2 } as const;
/** The places of the line, in cells ahead of the leader and below it. */
// biome-ignore format: one list
const LINE = [[20, 0], [24, 9], [25, -8], [32, 2], [16, 14], [16, -12], [14, 4]] as const;
const BOSS_STEP_BACK = 8;
/** Where all of these are walled off, a monster leaps this far, to a place with so much room on every side. */
const LEAP = 32;
const LEAP_ROOM = 4;
/** Who leaps across from the followers lands no further below the leader than this: the bars of the party lie there. */
const LEAP_DROP = 16;
const ENERGY_A_HIT = 6;
/** Followers and pets hit with this share of their attack. */
const HELPER_POWER = 0.5;
const AFFIX = { chance: 0.3, ms: 4000 };
const BOSS_SKILL = { first: 4000, gap: 10_000 };
const STUN = 1000;
const RETREAT_TIME = 3000;

const isBeside = (cell: Cell, leader: Cell): boolean => Math.abs(cell.x - leader.x) >= ELBOW_ROOM;

const isInView = (monster: Monster, cell: Cell, leader: Cell): boolean => leader.y - cell.y <= HEADROOM[monster.rank];

const isInLine = ({ followersSide, party: { leader } }: Run, monster: Monster, others: readonly Cell[]): boolean =>
  distance(monster, leader) <= JOIN_DISTANCE &&
  Math.sign(monster.x - leader.x) !== followersSide &&
  isInView(monster, monster, leader) &&
  isBeside(monster, leader) &&
  others.every((other) => distance(other, monster) >= FELLOW_ROOM);

/**
 * A place beside the leader, in this order: in the line on the monster's side, which is opposite the party's; a leap
 * away on that side; in the line on the party's side; a leap away on any side.
 */
function placeInLine(run: Run, monster: Monster, others: readonly Cell[]): Cell {
  const { floor, followersSide } = run;
  const { leader } = run.party;
  const stepBack = monster.rank === 'boss' ? BOSS_STEP_BACK : 0;
  const ownSide = -followersSide || Math.sign(monster.home.x - leader.x) || 1;
  const room = (place: Cell) => Math.min(FELLOW_ROOM, ...others.map((other) => distance(other, place)));
  const best = (places: readonly Cell[]) =>
    places
      .filter((place) => isBeside(place, leader) && isInView(monster, place, leader))
      .sort((a, b) => room(b) - room(a))[0];
  const bestOn = (side: number, from: Cell) =>
    best(
      LINE.map(([ahead, below]) =>
        floor.grid.reach(from, { x: leader.x + side * (ahead + stepBack), y: leader.y + below }),
      ),
    );
  // Count from the leader, and if it stands at a wall, from the monster's home.
  const across = bestOn(ownSide, leader) ?? bestOn(ownSide, monster.home);
  if (across) return across;
  const beyond = floor.grid
    .roomyCells(floor.start, LEAP_ROOM)
    .filter((place) => distance(place, leader) <= LEAP)
    .sort((a, b) => distance(a, leader) - distance(b, leader));
  return (
    best(beyond.filter(({ x, y }) => Math.sign(x - leader.x) === ownSide && y - leader.y <= LEAP_DROP)) ??
    bestOn(-ownSide, leader) ??
    bestOn(-ownSide, monster.home) ??
    best(beyond) ??
    floor.placeBeside(leader, monster)
  );
}

/** A fight of the party against one pack. Nobody walks, and all plain attacks are automatic. */
export class Fight {
  /** The monster that the leader last hit. */
  target: Monster;
  /** Whom the client takes for the leader's victim; skills count too. */
  lastStruck: Unit | null = null;
  private retreatAt = Infinity;
  private nextBossSkill: number;
  private readonly pack: readonly Monster[];

  constructor(
    private readonly run: Run,
    first: Monster,
  ) {
    const { leader, members } = run.party;
    this.target = first;
    this.pack = first.pack;
    this.nextBossSkill = run.now + BOSS_SKILL.first;
    for (const unit of [...members, ...this.enemies]) {
      unit.nextAttack = run.now + (unit === leader ? 0 : randomInt(SWING, Math.max(SWING, unit.attackGap)));
    }
    const taunt = 1000 * Math.max(0, ...run.party.beasts.map((beast) => beast.ability('taunt')));
    for (const enemy of this.enemies) enemy.nextAttack += taunt;
    this.nextBossSkill += taunt;
    const placed: Monster[] = [];
    for (const monster of this.enemies) {
      monster.halt();
      if (!monster.isRooted && !isInLine(run, monster, placed)) {
        const place = placeInLine(run, monster, placed);
        // Jump twice, so that the monster faces the leader: a figure looks the way of its last jump.
        monster.jumpTo({ x: place.x + Math.sign(place.x - leader.x), y: place.y });
        monster.jumpTo(place);
      }
      placed.push(monster);
    }
  }

  get enemies(): Monster[] {
    return this.pack.filter((monster) => monster.isAlive && monster.isHostile);
  }

  /** The enemy that the party attacks now; undefined when none is left. */
  get focus(): Monster | undefined {
    const { leader } = this.run.party;
    return this.target.isAlive
      ? this.target
      : this.enemies.sort((a, b) => distance(a, leader) - distance(b, leader))[0];
  }

  private get boss(): Monster | undefined {
    return this.enemies.find(({ rank }) => rank === 'boss');
  }

  show(): void {
    this.lastStruck = null;
    this.run.send(Cmd.startAutoFight, { r: 1 });
    if (this.boss) this.run.send(Cmd[1682], { monid: this.boss.id });
  }

  /** Instructions of message 1652 can name only the leader's last victim: a hit without harm makes it the focus. */
  aim(): void {
    const { run, focus } = this;
    if (focus && focus !== this.lastStruck) applyHit(run, run.party.leader, focus, { value: 0, flag: HitFlag.plain });
  }

  /** Nobody begins a plain attack for that long. */
  holdAttacks(ms: number): void {
    const { run } = this;
    for (const unit of [...run.party.members, ...this.enemies])
      unit.nextAttack = Math.max(unit.nextAttack, run.now + ms);
  }

  beginRetreat(): void {
    this.retreatAt = Math.min(this.retreatAt, this.run.now + RETREAT_TIME);
  }

  breakRetreat(): void {
    this.retreatAt = Infinity;
  }

  step(): void {
    const { run, focus } = this;
    if (!focus) return;
    if (run.now >= this.retreatAt) {
      run.retreat();
      return;
    }
    // A party that has turned to flee doesn't strike.
    const strikes = this.retreatAt === Infinity;
    if (strikes) for (const member of run.party.members) this.attack(member, focus);
    for (const monster of this.enemies) if (!monster.isHarmless) this.attack(monster, run.party.leader);
    if (this.boss && run.now >= this.nextBossSkill) this.useBossSkill(this.boss);
    if (strikes) run.skills.step();
  }

  /** Runs the task later, if this fight still goes on and the unit lives. */
  after(ms: number, unit: Unit, task: () => void): void {
    this.run.after(ms, () => {
      if (this.run.fight === this && unit.isAlive) task();
    });
  }

  private attack(attacker: Unit, victim: Unit): void {
    const { run } = this;
    if (run.now < attacker.nextAttack) return;
    attacker.nextAttack = run.now + attacker.attackGap;
    if (random() < attacker.modifier('stun')) return;
    const { leader } = run.party;
    const hit = rollHit(attacker, victim, attacker === leader || victim === leader ? 1 : HELPER_POWER, false);
    const { id, x, y } = attacker;
    run.send(Cmd[1601], {
      id,
      skillid: 0,
      dir: facing(attacker, victim),
      x,
      y,
      is_crit: Number(hit.flag === HitFlag.crit),
    });
    this.after(SWING, attacker, () => {
      if (!victim.isAlive) return;
      if (attacker === leader) this.target = victim as Monster;
      if (attacker instanceof Fighter) {
        attacker.gainEnergy(ENERGY_A_HIT);
        leader.sendBars();
      }
      if (hit.flag !== HitFlag.dodge) {
        const look = attacker.hasBuff(Buff.duskForm) ? FX.strike : FX.hit;
        showEffect(run, look(attacker.strength.element), Layer.over, attacker, [victim]);
        if (attacker === leader) fillGauge(run);
        const inflicts = this.pack.find((monster) => monster === attacker)?.inflicts ?? [];
        for (const buff of inflicts) if (random() < AFFIX.chance) victim.addBuff(buff, AFFIX.ms);
        if (happens(attacker.ability('stun'))) victim.addBuff(Buff.paralysis, STUN, { stun: 1 });
      }
      applyHit(run, attacker, victim, hit);
    });
  }

  private useBossSkill(boss: Monster): void {
    const { run } = this;
    this.nextBossSkill = run.now + BOSS_SKILL.gap / (1 + boss.modifier('cooldown'));
    boss.nextAttack = run.now + BOSS_CAST + boss.attackGap;
    castBossSkill(run, boss);
  }
}
