import { ON_HIT } from '#content/tables/kit/affixes';
import type { MonsterRow } from '@/config/tables/BossConfig';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { random, randomInt } from '@/engine/random';
import { LifeState } from '@/scene/records/LifeState';
import { row } from '../../kit';
import { around, type Cell, distance, facing } from '../map/cells';
import type { Run } from '../Run';
import { type Strength, Unit } from './Unit';

export interface MonsterPlan {
  /** Its row in the monster table. */
  row: number;
  /** 1 to 50 over the dungeon's stages. */
  level: number;
  /** Multiplies life and attack. */
  power?: number;
  /** Multiplies life alone. */
  life?: number;
  /** Multiplies attack alone. */
  fury?: number;
  /** Row of its elite affix. */
  affix?: number;
  /** Those of a boss. */
  affixes?: readonly number[];
  /** In place of the one of its kind. */
  element?: number;
  /** Ids of a boss's skills, in place of those that all have. */
  skills?: readonly number[];
  /** It neither patrols nor chases. */
  stands?: boolean;
  /** The floor counts as cleared without it. */
  isExtra?: boolean;
  /** In place of those of its rank. */
  range?: number;
  worth?: number;
  /** Further members of its appear message, such as a story label `bl`. */
  look?: object;
}

/** `range` is the distance in cells within which the client asks for a fight. */
const RANKS = {
  small: { code: 0, life: 1, attack: 1, worth: 1, range: 20 },
  elite: { code: 1, life: 3, attack: 1.4, worth: 4, range: 20 },
  boss: { code: 2, life: 15, attack: 2, worth: 12, range: 32 },
} as const;
export type Rank = keyof typeof RANKS;

/** Move types on the wire, and the speeds that go with them: a cell takes 2000 / speed ms. */
const GAITS = { walk: { type: 1, speed: 10 }, run: { type: 2, speed: 40 } } as const;
/** Only after a move of this type does the figure stop walking. */
const LAST_STEP = 4;
export const CELLS_A_STEP = 2;
const PATROL_RADIUS = 9;
const REST = [2000, 6000] as const;

function strengthOf({ level, power = 1, life = 1, fury = 1 }: MonsterPlan, rank: Rank, element: number): Strength {
  const n = level - 1;
  const growth = 1 + 0.35 * n + 0.1 * n ** 2;
  // Attack grows with the party's life, which rises much faster with its equipment than its attack does.
  const ferocity = growth + 0.015 * n ** 3;
  return {
    maxhp: Math.round(280 * growth * power * life * RANKS[rank].life),
    maxdc: Math.round(13 * ferocity * power * fury * RANKS[rank].attack),
    maxdef: Math.round(10 * growth),
    attack_speed: rank === 'boss' ? 1800 : 1600,
    crit: 500,
    crit_hurt: 15_000,
    element,
    level,
    extra: {},
  };
}

/** A monster of a floor. It patrols around its home and runs at a party that comes near its pack. */
export class Monster extends Unit {
  readonly row: MonsterRow;
  readonly rank: Rank;
  /** The buffs that its hits may bring, from its affixes. */
  readonly inflicts: readonly number[];
  /** It never strikes. */
  readonly isHarmless: boolean = false;
  /** Those who fight together, itself among them. */
  readonly pack: readonly Monster[];
  /** The members of its appear message that differ from the usual ones. */
  readonly look: Record<string, unknown>;
  protected nextStep = 0;
  private gait: { type: number; speed: number } = GAITS.walk;
  private goal: Cell | null = null;
  private isWalking = false;

  constructor(
    run: Run,
    readonly plan: MonsterPlan,
    readonly home: Cell,
    pack?: readonly Monster[],
  ) {
    const kind = row('mBoss.parseMonster', plan.row);
    const rank = kind.type2 === 'boss' ? 'boss' : plan.affix ? 'elite' : 'small';
    super(run, run.player.server.nextId(), strengthOf(plan, rank, plan.element ?? kind.element));
    this.row = kind;
    this.rank = rank;
    this.pack = pack ?? [this];
    this.look = { ...plan.look };
    this.moveTo(home);
    const affixes = plan.affixes ?? (plan.affix ? [plan.affix] : []);
    const buffs = affixes.map((affix) => Number(row('jingying', affix).buff));
    this.inflicts = buffs.filter((buff) => buff > ON_HIT).map((buff) => buff - ON_HIT);
    for (const buff of buffs) if (buff < ON_HIT) this.addBuff(buff, Infinity);
  }

  get isHostile(): boolean {
    return this.row.type2 !== 'npc';
  }

  /** Tasks and prophecies count its defeat. */
  get isFoe(): boolean {
    return true;
  }

  /** Whose death opens the way on. */
  get isLord(): boolean {
    return this.rank === 'boss' && !this.plan.isExtra;
  }

  /** It never moves. One with `hazards` can't: the client blocks the ground under it only where it appeared. */
  get isRooted(): boolean {
    return !!this.plan.stands || this.row.hazards > 0 || !this.isHostile;
  }

  /** It waits for the party where it is. */
  get stands(): boolean {
    return this.isRooted || this.isLord;
  }

  /** How many small monsters it counts for in experience and finds. */
  get worth(): number {
    return this.plan.worth ?? RANKS[this.rank].worth;
  }

  get range(): number {
    return this.plan.range ?? RANKS[this.rank].range;
  }

  appear(): void {
    const { id, x, y, hp, maxhp, row, plan } = this;
    this.run.send(Cmd[1501], {
      ...{ id, x, y, hp, maxhp, type: GameIds.AVATAR_TYPE_MONSTER, state: LifeState.ALIVE, owner_id: 0, camp: 2 },
      ...{ baseid: row.id, type2: row.type2, name: row.name, clothtid: row.clothtid, level: plan.level },
      ...{
        dc_element: this.strength.element,
        def_element: this.strength.element,
        m: RANKS[this.rank].code,
        jingying_1: plan.affix ?? 0,
      },
      ...{ dir: facing(this, this.run.floor.start), speed: this.gait.speed, attackrange: this.range },
      ...this.look,
    });
    if (this.hasBuffs) this.sendBuffs();
  }

  /** Changes members of its record, also for a client that comes later. */
  change(look: Record<string, unknown>): void {
    Object.assign(this.look, look);
    this.run.send(Cmd[1513], { id: this.id, ...look });
  }

  /** A fight with it has begun. */
  meet(): void {}

  /** Takes a step if one is due: toward the prey, or else on its round. */
  roam(prey: Cell | null): void {
    const { now, floor } = this.run;
    if (this.stands || (now < this.nextStep && (!prey || this.gait === GAITS.run))) return;
    this.setGait(prey ? GAITS.run : GAITS.walk);
    const goal = prey ?? (this.goal ??= floor.grid.reach(this.home, around(this.home, PATROL_RADIUS, random())));
    let next: Cell = this;
    for (let i = 0; i < CELLS_A_STEP; i++) next = floor.grid.stepToward(next, goal);
    if (distance(this, next) > 0) {
      this.stepTo(next);
      return;
    }
    this.goal = null;
    this.halt();
    if (!prey) this.nextStep = now + randomInt(...REST);
  }

  halt(): void {
    if (this.isWalking) this.run.send(Cmd[1503], { id: this.id, x: this.x, y: this.y, type: LAST_STEP });
    this.isWalking = false;
  }

  protected stepTo(next: Cell): void {
    const cells = Math.floor(distance(this, next));
    // A little early, so that the figure doesn't stop between two steps.
    this.nextStep = this.run.now + (0.9 * cells * 2000) / this.gait.speed;
    this.moveTo(next);
    this.isWalking = true;
    this.run.send(Cmd[1503], { id: this.id, x: this.x, y: this.y, type: this.gait.type });
  }

  protected setGait(gait: Monster['gait']): void {
    if (gait === this.gait) return;
    this.gait = gait;
    this.run.send(Cmd[1513], { id: this.id, speed: gait.speed });
  }
}
