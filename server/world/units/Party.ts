import { petMonsterOf, SUMMONED_BEAST } from '#content/tables/kit/monsters';
import { pets } from '#server/pets/pets';
import { petAttributes } from '#server/roles/attributes';
import type { LineUp } from '#server/roles/lineUp';
import { Cmd } from '@/core/net/messages';
import type { PartyStatus } from '@/modes/TrialTowerRole';
import type { Cell } from '../map/cells';
import type { Run } from '../Run';
import { Beast } from './Beast';
import { Fighter, LEADER, strengthIn, WALK_SPEED } from './Fighter';
import type { Unit } from './Unit';

const SPACING = 8;
/** A summoned creature has this share of the leader's attack. */
const SUMMON_ATTACK = 0.6;

/** The characters and pets of a run. The client walks them; the server knows only where the leader is. */
export class Party {
  fighters: readonly Fighter[] = [];
  beasts: readonly Beast[] = [];

  constructor(private readonly run: Run) {}

  get leader(): Fighter {
    return this.at(LEADER)!;
  }

  get members(): Unit[] {
    return [...this.fighters, ...this.beasts];
  }

  at(slot: number): Fighter | undefined {
    return this.fighters.find((one) => one.slot === slot);
  }

  /** Makes the party anew; a mode that changes teams calls it between two floors. */
  form({ js, pet }: Pick<LineUp, 'js' | 'pet'>): void {
    const { run } = this;
    const owned = pets(run.player);
    this.fighters = Object.entries(js).map(([slot, js_id]) => new Fighter(run, js_id, Number(slot)));
    this.beasts = Object.entries(pet).map(([slot, uid]) => {
      const { entry } = owned[uid]!;
      return new Beast(run, petMonsterOf(entry), petAttributes(run.player, uid), { uid, entry, slot: Number(slot) });
    });
    run.player.set({ zhiyuan_robot_id_2: this.at(2)?.id ?? 0, zhiyuan_robot_id_3: this.at(3)?.id ?? 0 });
  }

  /** The others keep their ids, which the client knows already. */
  replaceLeader(js_id: number): Fighter {
    this.fighters = this.fighters.map((one) => (one.slot === LEADER ? new Fighter(this.run, js_id, LEADER) : one));
    return this.leader;
  }

  /** All walk as fast as the leader, in cells a second. */
  get speed(): number {
    return Math.round(WALK_SPEED * (1 + this.leader.share('speed_per')));
  }

  /** Takes over what equipment and levels have changed meanwhile; the share of life stays. */
  refresh(): void {
    const { speed } = this;
    for (const fighter of this.fighters) {
      const share = fighter.hp / fighter.maxhp;
      fighter.strength = strengthIn(this.run, fighter.js_id, fighter.slot);
      fighter.hp = Math.min(fighter.maxhp, Math.ceil(share * fighter.maxhp));
    }
    if (this.speed !== speed) for (const { id } of this.members) this.run.send(Cmd[1513], { id, speed: this.speed });
  }

  /** What the characters have left of life and energy, in percent. To leave alive before the end costs all their lives. */
  statusAfter(isWon: boolean): PartyStatus {
    const isLeft = !isWon && this.leader.isAlive;
    const share = (value: number, most: number) => Math.ceil((100 * value) / most);
    return Object.fromEntries(
      this.fighters.map(({ js_id, hp, maxhp, energy, maxEnergy }) => [
        js_id,
        { hp: isLeft ? 0 : share(hp, maxhp), mp: share(energy, maxEnergy) },
      ]),
    );
  }

  /** Puts the leader on a cell and the others in a file behind it, on the way back to the start. */
  gatherAt(cell: Cell): void {
    const { grid, start } = this.run.floor;
    for (const [i, member] of this.members.entries()) member.moveTo(grid.ahead(cell, start, i * SPACING));
  }

  /** Takes the others along when the leader was moved by force. */
  jumpAfterLeader(): void {
    const { leader } = this;
    this.gatherAt({ x: leader.x, y: leader.y });
    for (const member of this.members) if (member !== leader) member.jumpTo(member);
  }

  summon(ms: number): void {
    const { run, leader } = this;
    const beast = new Beast(run, SUMMONED_BEAST, { ...leader.strength, maxdc: leader.attack * SUMMON_ATTACK }, null);
    beast.moveTo(leader);
    this.beasts = [...this.beasts, beast];
    beast.appear();
    run.after(ms, () => this.dismiss(beast));
  }

  dismissSummons(): void {
    for (const beast of this.beasts) if (!beast.pet) this.dismiss(beast);
  }

  show(): void {
    this.gatherAt({ x: this.leader.x, y: this.leader.y });
    for (const member of this.members) member.appear();
    this.leader.sendBars();
    this.leader.sendBuffs();
  }

  private dismiss(beast: Beast): void {
    this.beasts = this.beasts.filter((one) => one !== beast);
    this.run.floor.vanish(beast.id);
  }
}
