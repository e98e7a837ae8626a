import { CHEST, MIMIC } from '#content/tables/kit/monsters';
import type { Cell } from '../map/cells';
import type { Run } from '../Run';
import { Monster } from './Monster';

/** `bxg_henshin`: what a chest turns out to be. */
const Form = { chest: 0, mimic: 1 } as const;
/** In this camp the client shows a unit in its true form. */
const UNMASKED = 0;
const OPENING = 1200;
const MIMIC_POWER = 2.5;
/** Seconds by which the fright holds back the skills that are cooling down. */
const FRIGHT = 3;

/** A chest opens when the party asks it for a fight. A mimic looks the same until then. */
export class Chest extends Monster {
  constructor(
    run: Run,
    at: Cell,
    private readonly isMimic: boolean,
  ) {
    const look = { bxg_henshin: isMimic ? Form.mimic : Form.chest };
    const plan = { row: isMimic ? MIMIC : CHEST, level: run.mode.stage, power: MIMIC_POWER, stands: true, look };
    super(run, { ...plan, isExtra: true, range: 15, worth: isMimic ? 10 : 5 }, at);
  }

  override get isFoe(): boolean {
    return this.isMimic;
  }

  override meet(): void {
    const { run } = this;
    if (this.isMimic && this.look.camp === UNMASKED) return;
    for (const unit of [this, ...run.party.members]) unit.nextAttack = run.now + OPENING;
    this.change({ camp: UNMASKED, bxg_henshin: this.look.bxg_henshin });
    if (this.isMimic) run.skills.shiftCooldowns(FRIGHT);
    else run.fight?.after(OPENING, this, () => this.spill());
  }

  private spill(): void {
    this.hp = 0;
    this.run.fell(this);
  }
}
