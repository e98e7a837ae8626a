import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { type Cell, distance } from '../map/cells';
import type { Run } from '../Run';
import { CELLS_A_STEP, Monster } from './Monster';

/** `type3_action`, and the types of message 12327. */
const State = { asleep: 0, awake: 1 } as const;
const Sighting = { appears: 1, gone: 2 } as const;
const WAKING_DISTANCE = 26;
const STARTLED = 700;
/** Slower than a party that runs. */
const FLIGHT = { type: 2, speed: 16 };
/** Steps until it is gone; it stands still while the party fights others. */
const ESCAPE = 60;
const OUT_OF_SIGHT = 110;
/** It drops loot every so many steps, which lies there for so many milliseconds. */
const SPILL = { steps: 12, ms: 8000 };
const LOOK_AHEAD = 24;
const FIRST_MASTER_STAGE = 26;

/** A thief dozes beside the way. Once woken it runs, and is gone with its loot unless it is caught. */
export class Thief extends Monster {
  override readonly isHarmless = true;
  private refuge: Cell | null = null;
  private steps = 0;

  constructor(run: Run, at: Cell) {
    const level = run.mode.stage;
    const row = level < FIRST_MASTER_STAGE ? GameIds.BAOZANGXIAOTOU_ID1 : GameIds.BAOZANGXIAOTOU_ID2;
    const look = { type3_action: State.asleep };
    super(run, { row, level, power: 3, isExtra: true, range: 12, worth: 12, look }, at);
  }

  override roam(): void {
    const { floor, party, now } = this.run;
    if (!this.refuge) {
      if (distance(this, party.leader) < WAKING_DISTANCE) this.wake();
      return;
    }
    if (now < this.nextStep) return;
    if (++this.steps > ESCAPE || distance(this, party.leader) > OUT_OF_SIGHT) {
      floor.remove(this);
      this.reportGone();
      return;
    }
    if (this.steps % SPILL.steps === 0) floor.drops.add(this, GameIds.STRENGTH_STONE, 1, SPILL.ms);
    this.setGait(FLIGHT);
    const next = floor.grid.ahead(this, this.refuge, CELLS_A_STEP);
    if (distance(this, next) > 0) this.stepTo(next);
  }

  override meet(): void {
    if (!this.refuge) this.wake();
  }

  /** Removes the thief's figure, which the client keeps through message 1502. */
  reportGone(): void {
    this.run.send(Cmd[12327], { type: Sighting.gone, id: this.id });
  }

  private wake(): void {
    const { floor, party, now } = this.run;
    const lead = (end: Cell) => distance(floor.grid.ahead(this, end, LOOK_AHEAD), party.leader);
    this.refuge = lead(floor.start) > lead(floor.exit) ? floor.start : floor.exit;
    this.nextStep = now + STARTLED;
    this.change({ type3_action: State.awake });
    this.run.send(Cmd[12327], { type: Sighting.appears, id: this.id });
  }
}
