/*
 * Gives the party's pets and summoned creatures their attack and their appearance on the client.
 * Strength is handed in at creation, while the monster row supplies only the looks, name and
 * element that `appear` sends.
 */
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { LifeState } from '@/scene/records/LifeState';
import { row } from '../../kit';
import type { Run } from '../Run';
import { type Strength, Unit } from './Unit';

/** The pet that a beast is. */
export interface PetPlace {
  uid: number;
  entry: number;
  /** Its slot in the line-up. */
  slot: number;
}

/** A pet or a summoned creature of the party. */
export class Beast extends Unit {
  constructor(
    run: Run,
    private readonly monsterRow: number,
    strength: Strength,
    /** Null for a summoned creature. */
    readonly pet: PetPlace | null,
  ) {
    super(run, run.player.server.nextId(), strength);
  }

  override get attack(): number {
    // Worked out on every read, so the bonus goes as soon as the leader is no longer below half. A
    // rage of 0.2 turns an attack of 100 into 120.
    const rage = this.run.party.leader.isBelow(0.5) ? this.ability('rage') : 0;
    return super.attack * (1 + rage);
  }

  appear(): void {
    const { id, x, y, hp, maxhp, run, pet } = this;
    const { type2, name, clothtid, element } = row('mBoss.parseMonster', this.monsterRow);
    // Speed is the party's, not the row's. A summoned creature has no pet, so both pet fields go
    // out as 0.
    run.send(Cmd[1501], {
      ...{ id, x, y, hp, maxhp, dir: 2, type: GameIds.AVATAR_TYPE_MONSTER, state: LifeState.ALIVE, camp: 1 },
      ...{ baseid: this.monsterRow, type2, name, clothtid, level: this.strength.level, speed: run.party.speed },
      ...{ owner_id: run.player.id, owner_id2: run.player.id, dc_element: element, def_element: element },
      ...{ pet_entry: pet?.entry ?? 0, pet_pos: pet?.slot ?? 0 },
    });
  }
}
