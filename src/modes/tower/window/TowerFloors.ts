/*
 * Draws the state of the tower's floors from the level, which is the highest cleared floor. The
 * constructor records the resting height of the chests and shows level 0; later calls redraw
 * buttons, links, chests and the marker from their arguments alone. Looping effects go through the
 * TowerEffects that the window hands in, so the window can end them together with its own.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { chestOf, floorButton, type Loop, linkOf, type TowerEffects, type TowerView } from './towerView';

const REACHED: Loop = [7166, -49, -34];
const CHEST: Loop = [7156, -32, -32];
const NEXT: Loop = [7161, -36, -41];
/** The chest of the hero's floor floats above the hero's head. */
const CHEST_LIFT = 170;

/** The floor buttons of the tower window, the links between them, and their chests. */
export class TowerFloors {
  readonly totalLevel = LocalConfig.mSLD.getSltDic().length;
  readonly numbers = Array.from({ length: this.totalLevel }, (_, i) => i + 1);
  private readonly chestHeights: number[];

  constructor(
    private readonly view: TowerView,
    private readonly effects: TowerEffects,
    private readonly skin: (name: string) => string,
  ) {
    this.chestHeights = this.numbers.map((floor) => {
      const { y, driftY } = chestOf(view, floor);
      // Takes the present drift out of the height, because showChests adds the drift of its own
      // moment: 210 with drift 10 is stored as 200, and on the hero's floor with drift 4 becomes
      // 200 + 4 - 170 = 34.
      return y - driftY;
    });
    this.showProgress(0);
  }

  showProgress(level: number): void {
    for (const floor of this.numbers) {
      const button = floorButton(this.view, floor);
      const link = linkOf(this.view, floor);
      button.m_jd_1.url = this.skin(floor <= level ? 'jd_2' : 'jd_1');
      this.effects.toggle(`TTWZD${floor}`, floor <= level, button, REACHED);
      // Level 3 lights buttons 1 to 3 but links 1 and 2, since a link needs both its floors
      // cleared.
      if (link) link.m_t_1.url = this.skin(floor < level ? 't_2' : 't_1');
    }
  }

  showChests(due: readonly number[], level: number): void {
    for (const floor of this.numbers) {
      const chest = chestOf(this.view, floor);
      chest.visible = due.includes(floor);
      chest.y = this.chestHeights[floor - 1]! + chest.driftY - (floor === level ? CHEST_LIFT : 0);
      this.effects.toggle(`TTWBX${floor}`, chest.visible, chest, CHEST);
    }
  }

  /** Selects one floor, or none with 0. */
  setArrow(chosen: number): void {
    for (const floor of this.numbers) floorButton(this.view, floor).m_chosen.visible = floor === chosen;
  }

  markNext(level: number): void {
    if (level >= this.totalLevel) return;
    this.setArrow(level + 1);
    // Uses play because toggle would leave a running effect at its former floor.
    this.effects.play('TTWBW', floorButton(this.view, level + 1), NEXT);
  }
}
