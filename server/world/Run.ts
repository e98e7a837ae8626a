import { GameIds } from '@/core/const/GameIds';
import { type AnswerOf, Cmd, type Command } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import type { Settlement } from '@/modes/copyRecords';
import { PauseType, resumesMap } from '@/modes/pauses';
import { LifeState } from '@/scene/records/LifeState';
import { announce } from '../deeds';
import { gainExp } from '../levels';
import type { Player } from '../Player';
import { type LineUp, lineUp } from '../roles/lineUp';
import { fly, place } from '../scene';
import { Capture } from './fight/Capture';
import { drain, restore } from './fight/damage';
import { Fight } from './fight/Fight';
import { Potions } from './fight/Potions';
import { Skills } from './fight/Skills';
import { keptInDefeat, takeCarried } from './loot/adventureBag';
import { extensions, type Mode, type RunHooks, type Team } from './Mode';
import { type Cell, distance } from './map/cells';
import { Floor } from './map/Floor';
import { Monster } from './units/Monster';
import { Party } from './units/Party';
import type { Unit } from './units/Unit';

/** Milliseconds of one step of the simulation. */
export const STEP = 100;
const SECOND = 1000;
/** A killed monster lies there until the longest death animation has ended. */
const FADE = 1400;
/** Monsters leave the party alone this long after an arrival, a retreat or a revival. */
const GRACE = 4000;
/** A party that stands still this long beside a monster is attacked without having asked. */
const AMBUSH = 2000;
/** The client measures the attack range on each axis, and to where it last heard the monster go. */
const RANGE_SLACK = 2;
const SAFE_DISTANCE = 50;
/** The followers are on the side of the leader's last places: so many places, within so many cells, so far aside. */
const LINE = { reports: 8, length: 48, aside: 5 };
/** How long after a time stop the world runs again when the client never reports its end. */
const TIME_STOP_SLACK = 1500;
const ENERGY_A_SECOND = 2;
/** Life that comes back each second outside of fights, as a share. */
const REST = 0.005;

/** One stay of a player's party on the floors of a mode, from the entry to the return to the city. */
export class Run {
  readonly party = new Party(this);
  readonly skills = new Skills(this);
  readonly potions = new Potions(this);
  readonly capture = new Capture(this);
  floor!: Floor;
  fight: Fight | null = null;
  /** Milliseconds in which the world has run. */
  now = 0;
  /** Earned so far; paid at the end. */
  exp = 0;
  gold = 0;
  /** Null until the run has ended. */
  settlement: Settlement | null = null;
  /** The party of the floor, where each has its own. */
  floorTeam: Team | null = null;
  /** The client has entered the floor's map; until then nothing runs and nothing is sent. */
  isPresent = false;
  /** The client was loaded anew, and its loading screen hides the map. */
  isOnNewPage = false;
  private isHeld = false;
  /** On the engine clock. */
  private timeStopEnd = 0;
  private tasks: { at: number; task: () => void }[] = [];
  /** Where the leader has walked on this floor. */
  private trail: Cell[] = [];
  private lastMove = 0;
  private graceEnd = 0;
  private revives: number;
  private hasRevived = false;
  private lastEffectId = 0;

  constructor(
    readonly player: Player,
    readonly mode: Mode,
  ) {
    this.revives = mode.revives ?? 0;
  }

  get isPaused(): boolean {
    return this.isHeld || clock.now < this.timeStopEnd;
  }

  /** The party is on its map, alive, and the run goes on. */
  get isActive(): boolean {
    return this.isPresent && !this.settlement && this.party.leader.isAlive;
  }

  /** The last boss is beaten: the run is won, by whichever way the party leaves. */
  get isCleared(): boolean {
    return this.floor.isLast && this.floor.isBossBeaten;
  }

  /** On which side of the leader the others have come along: -1 for left, 1 for right, 0 when it is neither. */
  get followersSide(): number {
    const { leader } = this.party;
    const behind = this.trail.slice(-LINE.reports).filter((cell) => distance(cell, leader) <= LINE.length);
    const shift = behind.reduce((sum, { x }) => sum + x - leader.x, 0) / (behind.length || 1);
    return Math.abs(shift) < LINE.aside ? 0 : Math.sign(shift);
  }

  get lineUp(): LineUp {
    return this.floorTeam ?? lineUp(this.player, this.mode.playing);
  }

  begin(): void {
    this.gather(0);
    this.sendRevives();
    this.raise((hooks) => hooks.started?.(this));
    this.goTo(0);
  }

  /** Sends what concerns the floor. A client that is still loading is shown all of it when it enters. */
  send<C extends Command>(cmd: C, data: AnswerOf<C>): void {
    if (this.isPresent) this.player.push(cmd, data);
  }

  /** Runs a task once the world has run for that long; a change of floor drops it. */
  after(ms: number, task: () => void): void {
    this.tasks.push({ at: this.now + ms, task });
  }

  nextEffectId(): number {
    return ++this.lastEffectId;
  }

  /** Builds a floor and sends the client there. */
  goTo(index: number): void {
    this.endFight();
    if (this.floor) this.party.dismissSummons();
    if (this.floor && this.mode.team) {
      this.skills.changeHands();
      this.gather(index);
    }
    this.isPresent = this.isHeld = this.hasRevived = false;
    this.timeStopEnd = 0;
    this.tasks = [];
    const floor = (this.floor = new Floor(this, index, this.mode.plan(index)));
    this.trail = [floor.start];
    this.party.gatherAt(floor.start);
    this.raise((hooks) => hooks.floorBuilt?.(this, floor));
    fly(this.player, floor.plan.map, floor.start.x, floor.start.y);
  }

  /** Sends all that a client on the map has to know; one that knows it already takes no harm. */
  show(): void {
    const { leader } = this.party;
    this.isPresent = true;
    this.graceEnd = this.now + GRACE;
    if (this.hasRevived && leader.isAlive) this.sendRevival();
    this.party.show();
    this.floor.show();
    if (this.fight) this.fight.show();
    else this.send(Cmd[1681], { r: 0 });
    if (!leader.isAlive) this.sendDeath();
    this.raise((hooks) => hooks.shown?.(this));
  }

  /** Takes a request of message 1423; answers whether it is granted. The pause is a flag, not a count. */
  pause(type: number): boolean {
    const needsPeace = type > PauseType.capture;
    if (type > PauseType.pause && !(this.isActive && needsPeace === !this.fight)) return false;
    const wasPaused = this.isPaused;
    this.isHeld = !resumesMap(type);
    if (type === PauseType.timeStopEnd) this.timeStopEnd = 0;
    if (wasPaused && !this.isPaused) this.resumed();
    return true;
  }

  private resumed(): void {
    if (this.isOnNewPage && this.isPresent) {
      this.isOnNewPage = false;
      this.skills.showCooldowns();
      this.potions.showCooldowns();
    }
    for (const unit of this.units) if (unit.hasBuffs) unit.sendBuffs();
    this.raise((hooks) => hooks.resumed?.(this));
  }

  /** Holds the world for a time stop that was just sent. */
  stopTime(ms: number): void {
    this.timeStopEnd = clock.now + ms + TIME_STOP_SLACK;
  }

  /** Holds the fight for a while when the client comes back to it, since its loading screen hides the map. */
  awaitSight(): void {
    this.timeStopEnd = clock.now + GRACE;
    this.after(0, () => this.resumed());
  }

  /** The leader reports where it is; a blocked cell is corrected. */
  walk(cell: Cell): void {
    if (!this.isActive) return;
    if (this.floor.grid.isFree(cell)) this.place(cell);
    else this.teleport(this.party.leader);
  }

  teleport({ x, y }: Cell): void {
    this.place({ x, y });
    this.send(Cmd[1504], { x, y });
    this.party.jumpAfterLeader();
  }

  /** The client repeats its request; all but the first that can be granted are ignored. */
  askFight(id: number, from: Cell): void {
    const monster = this.floor.monsters.find((one) => one.id === id);
    if (!this.isActive || this.fight || this.isPaused || !monster?.isHostile || !monster.isAlive) return;
    if (this.floor.grid.isFree(from)) this.place(from);
    if (distance(this.party.leader, monster) <= RANGE_SLACK * monster.range) this.startFight(monster);
  }

  startFight(monster: Monster): void {
    const { party } = this;
    party.refresh();
    party.gatherAt({ x: party.leader.x, y: party.leader.y });
    this.fight = new Fight(this, monster);
    this.fight.show();
    this.skills.fightBegins();
    monster.meet();
    party.leader.sendBars();
  }

  /** Ends the fight and puts the party back on its trail, out of reach; the monsters recover. */
  retreat(): void {
    const enemies = this.fight?.enemies ?? [];
    this.endFight();
    for (const monster of enemies) {
      monster.expireBuffs(Infinity);
      restore(monster, monster.maxhp);
    }
    const isSafe = (cell: Cell) => this.floor.monsters.every((monster) => distance(monster, cell) >= SAFE_DISTANCE);
    this.teleport(this.trail.findLast(isSafe) ?? this.floor.start);
    this.graceEnd = this.now + GRACE;
  }

  /** A unit has lost its last life. */
  fell(unit: Unit): void {
    if (unit instanceof Monster) {
      this.defeat(unit, true);
      return;
    }
    unit.expireBuffs(Infinity);
    this.sendDeath();
    this.endFight();
    // Tells the client that the mist's countdown stands still until the revival.
    this.floor.mist.send();
    this.raise((hooks) => hooks.died?.(this));
  }

  /** Takes a killed or captured monster off the floor. */
  defeat(monster: Monster, isKilled: boolean): void {
    const { floor } = this;
    const isBoss = monster.isLord;
    if (isKilled) {
      this.send(Cmd[1513], { id: monster.id, state: LifeState.KILLED });
      const { leader } = this.party;
      restore(leader, leader.maxhp * leader.ability('feast'));
    }
    floor.remove(monster, isKilled ? FADE : 0);
    if (monster.isFoe) announce(this.player, 'kill', { monster: monster.row.id, isBoss, mode: this.mode.code });
    if (isBoss && !floor.monsters.some(({ rank }) => rank === 'boss')) {
      floor.isBossBeaten = true;
      floor.sendEvents();
    }
    this.raise((hooks) => hooks.killed?.(this, monster));
    if (!this.fight || this.fight.enemies.length) return;
    this.endFight();
    if (monster.isFoe) this.raise((hooks) => hooks.fightWon?.(this));
  }

  /** The very first death of a player costs no revive. */
  revive(): boolean {
    const { leader } = this.party;
    const isFirstDeath = !this.player.detail.first_die;
    if (leader.isAlive || this.settlement || !(this.revives > 0 || isFirstDeath)) return false;
    if (this.revives > 0) this.revives--;
    else this.player.set({ first_die: 1 });
    leader.hp = leader.maxhp;
    this.hasRevived = true;
    this.graceEnd = this.now + GRACE;
    this.sendRevival();
    leader.sendBars();
    this.sendRevives();
    this.floor.mist.send();
    return true;
  }

  /** Ends the run and sends its settlement; a second call only sends it again. */
  end(won = this.isCleared): void {
    const settlement = this.settle(won);
    if (this.mode.report) this.mode.report(this, settlement);
    else this.player.push(Cmd.req12317, settlement);
  }

  /** Decides the outcome and pays experience and coins, once. A holy stone saves the loot of a defeat. */
  settle(won = this.isCleared): Settlement {
    if (this.settlement) return this.settlement;
    const { player, mode } = this;
    const isSpared = !!mode.sparesLoot && this.party.leader.isAlive;
    this.endFight();
    if (won) this.floor.drops.pickAll();
    const isSaved = !won && (isSpared || takeCarried(player, GameIds.STONE_SHENGJIE));
    const { exp, gold } = this;
    const isLost = !won && !isSaved;
    const settlement = {
      ...{ get: Number(won), get2: Number(isSaved), from: 0, exp, gold, amgf_active: 0 },
      ...(isLost && { equip_set: keptInDefeat(player) }),
    };
    this.settlement = settlement;
    this.raise((hooks) => hooks.ended?.(this, settlement));
    if (settlement.exp > 0) gainExp(player, settlement.exp);
    if (settlement.gold > 0) player.gain([[GameIds.ITEM_COIN_FN, settlement.gold]]);
    announce(player, 'runEnded', { mode: mode.code, stage: mode.stage, won });
    return settlement;
  }

  step(): void {
    if (!this.isActive || this.isPaused) return;
    this.now += STEP;
    const { floor } = this;
    const goesOn = () => this.isActive && !this.isPaused && this.floor === floor;
    for (let due = this.takeDue(); due; due = goesOn() ? this.takeDue() : undefined) due();
    if (goesOn() && this.now % SECOND === 0) this.passSecond();
    if (!goesOn()) return;
    for (const unit of this.units) unit.expireBuffs(this.now);
    if (this.fight) this.fight.step();
    else this.explore();
    if (goesOn()) this.raise((hooks) => hooks.stepped?.(this, STEP));
  }

  private gather(index: number): void {
    this.floorTeam = this.mode.team?.(index) ?? null;
    this.party.form(this.lineUp);
  }

  private get units(): Unit[] {
    return [...this.party.members, ...this.floor.monsters];
  }

  private takeDue(): (() => void) | undefined {
    const index = this.tasks.findIndex(({ at }) => at <= this.now);
    return index < 0 ? undefined : this.tasks.splice(index, 1)[0]!.task;
  }

  private explore(): void {
    const { leader } = this.party;
    this.floor.drops.pickNear(leader);
    const catcher = this.floor.roam(leader, this.now >= this.graceEnd);
    if (catcher && this.now - this.lastMove >= AMBUSH) this.startFight(catcher);
  }

  private passSecond(): void {
    const { leader, fighters } = this.party;
    // Burns hurt in fights only, and of the party the leader alone, as blows do.
    const struck: Unit[] = this.fight ? [leader, ...this.fight.enemies] : [];
    // Monsters that nobody fights keep the wounds that they came with.
    for (const unit of new Set([...this.party.members, ...struck])) {
      const share = unit.modifier('regeneration') + unit.ability('regeneration');
      if (share >= 0) restore(unit, unit.maxhp * share);
      else if (leader.isAlive && struck.includes(unit)) drain(this, unit, -share);
    }
    if (!this.fight && !this.floor.mist.hurts) restore(leader, leader.maxhp * REST);
    if (fighters.some(({ energy, maxEnergy }) => energy < maxEnergy)) {
      for (const fighter of fighters) fighter.gainEnergy(ENERGY_A_SECOND);
      leader.sendBars();
    }
    this.floor.mist.passSecond();
  }

  private place({ x, y }: Cell): void {
    const { leader } = this.party;
    if (leader.x !== x || leader.y !== y) this.lastMove = this.now;
    leader.moveTo({ x, y });
    this.trail.push({ x, y });
    Object.assign(place(this.player), { x, y });
  }

  private endFight(): void {
    if (!this.fight) return;
    this.fight = null;
    this.lastMove = this.now;
    this.send(Cmd[1681], { r: 0 });
  }

  private sendDeath(): void {
    this.send(Cmd[1513], { id: this.player.id, state: LifeState.DEAD });
    this.send(Cmd[1406], {});
  }

  /** The revival comes before the place: the client plays the rising only in this order. */
  private sendRevival(): void {
    const { x, y } = this.party.leader;
    this.send(Cmd[1407], {});
    this.send(Cmd[1651], { mapid: this.floor.plan.map, x, y });
  }

  private sendRevives(): void {
    this.player.set({ dxc_relife: Number.isFinite(this.revives) ? this.revives : 0 });
  }

  private raise(call: (hooks: RunHooks) => void): void {
    for (const hooks of [this.mode, ...extensions]) call(hooks);
  }
}
