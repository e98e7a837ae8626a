import { FX } from '#content/tables/kit/fx';
import { random, randomInt } from '@/engine/random';
import { rows } from '../../tables';
import { distance, facing } from '../map/cells';
import type { Run } from '../Run';
import { Fighter } from '../units/Fighter';
import type { Monster } from '../units/Monster';
import type { Unit } from '../units/Unit';
import { applyHit, HitFlag, rollHit } from './damage';
import { Layer, showEffect } from './effects';

/** Milliseconds from the start of an attack's motion to its hit. */
const SWING = 300;
/** Those who stand further off than this jump to the leader. */
const JOIN_DISTANCE = 26;
const ENERGY_A_HIT = 6;
/** Followers and pets hit with this share of their attack. */
const HELPER_POWER = 0.5;
const AFFIX = { chance: 0.3, ms: 4000 };
const BOSS_SKILL = { first: 4000, gap: 10_000, cast: 2000, power: 2.5 };
const RETREAT_TIME = 3000;

/** A fight of the party against one pack. Nobody walks, and all plain attacks are automatic. */
export class Fight {
  /** The monster that the leader last hit. */
  target: Monster;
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
    for (const monster of this.enemies) {
      if (!monster.stands && distance(monster, leader) > JOIN_DISTANCE) {
        monster.jumpTo(run.floor.placeBeside(leader, monster));
      }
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
    this.run.send(1680, { r: 1 });
    if (this.boss) this.run.send(1682, { monid: this.boss.id });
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
    if (this.boss && run.now >= this.nextBossSkill) this.castBossSkill(this.boss);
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
    run.send(1601, { id, skillid: 0, dir: facing(attacker, victim), x, y, is_crit: Number(hit.flag === HitFlag.crit) });
    this.after(SWING, attacker, () => {
      if (!victim.isAlive) return;
      if (attacker === leader) this.target = victim as Monster;
      if (attacker instanceof Fighter) {
        attacker.gainEnergy(ENERGY_A_HIT);
        leader.sendBars();
      }
      if (hit.flag !== HitFlag.dodge) {
        showEffect(run, FX.hit(attacker.strength.element), Layer.over, attacker, [victim]);
        const inflicts = this.pack.find((monster) => monster === attacker)?.inflicts;
        if (inflicts && random() < AFFIX.chance) victim.addBuff(inflicts, AFFIX.ms);
      }
      applyHit(run, attacker, victim, hit);
    });
  }

  private castBossSkill(boss: Monster): void {
    const { run } = this;
    const { leader } = run.party;
    const skills = rows('monskill');
    const skill = Number(skills[randomInt(0, skills.length - 1)]!.id);
    this.nextBossSkill = run.now + BOSS_SKILL.gap;
    boss.nextAttack = run.now + BOSS_SKILL.cast + boss.attackGap;
    run.send(1414, { skill });
    showEffect(run, FX.warning, Layer.under, boss, [leader], BOSS_SKILL.cast);
    this.after(BOSS_SKILL.cast, boss, () => {
      run.send(1601, { id: boss.id, skillid: 0, dir: facing(boss, leader), x: boss.x, y: boss.y, is_crit: 1 });
      showEffect(run, FX.shock, Layer.under, boss, [leader]);
      applyHit(run, boss, leader, rollHit(boss, leader, BOSS_SKILL.power, true), skill);
    });
  }
}
