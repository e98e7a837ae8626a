/*
 * Walks the hero figure of the tower window from a given floor up to the current level. Once a
 * door and a hero figure have both loaded, the hero steps out and moves floor by floor through
 * chained tweens, whose end callbacks decide the next step. The level is read through a callback
 * on the way, so a change during the walk counts. When the hero comes to rest, it is handed to the
 * arrived callback.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { Tween } from '@/engine/Tween';
import { type Figure, loopAction, playOnce, releaseFigure, takeFigure } from '../../shared/figures';
import { NO_SAVED_FLOOR } from '../towerMessages';
import { floorButton, type TowerView } from './towerView';

const DOOR = { style: '260104', scale: 1.6, x: 90, y: 7, opens: 500 };
const HERO = { scale: 1.4, stepOut: 25 };
const START_OFFSET = { x: 105, y: 0 };
const FLOOR_OFFSET = { x: 25, y: 29 };
/** The path turns back on this floor. */
const TURNING_FLOOR = 6;

const facingAt = (floor: number): number => (floor === TURNING_FLOOR ? -1 : 1);
const walkTime = (floor: number): number => (floor === 1 ? 500 : 800);

function heroStyle(): number | string {
  const id = use('DEALINFO').battleRoleId();
  const skin = LocalConfig.mSkin.getSkinByPfid(GameService.role.mainSkinId);
  // With || a 0 or an empty style is skipped too, so the look falls from the skin to the
  // character's style and then to the role table, or 0 without a row.
  return skin?.pfdh || use('RoleSkin').getStyleID(id) || (LocalConfig.mRole.getRoleById(id)?.lgid2 ?? 0);
}

/** The hero steps out of a door on the floor where it last stood, and walks up to the highest cleared one. */
export class HeroWalk {
  private _roleMV: Figure | null = null;
  private _portalDoor: Figure | null = null;

  constructor(
    private readonly view: TowerView,
    private readonly level: () => number,
    private readonly arrived: (hero: Figure) => void,
  ) {}

  /** Does nothing while a hero is there. */
  newAnimEnter(from: number): void {
    if (this._roleMV) return;
    const door = (this._portalDoor = takeFigure(this.view.m_DragonPlayer));
    const hero = (this._roleMV = takeFigure(this.view.m_DragonPlayer));
    if (!door || !hero) return;
    let loading = 2;
    const loaded = () => {
      // Runs once per figure, so the second call goes on. The identity check drops a load that
      // ends after release() has cleared the hero.
      if (--loading > 0 || this._roleMV !== hero) return;
      hero.fixYing();
      this.newAnimLoaded(hero, door, from);
    };
    door.visible = hero.visible = false;
    door.scale.set(DOOR.scale);
    hero.scale.set(HERO.scale);
    door.setDStyle(DOOR.style, loaded, this);
    hero.setDStyle(heroStyle(), loaded, this);
  }

  halt(): void {
    if (!this._roleMV) return;
    Tween.removeTweens(this._roleMV);
    // Without this a 'win' action under way could still end in rest() and report the arrival.
    this._roleMV.cancelPlayDoneFun();
  }

  release(): void {
    this.halt();
    releaseFigure(this._roleMV);
    releaseFigure(this._portalDoor);
    this._roleMV = this._portalDoor = null;
  }

  private placeAt(floor: number): { x: number; y: number } {
    const [anchor, offset] =
      floor > 0 ? [floorButton(this.view, floor), FLOOR_OFFSET] : [this.view.m_n36, START_OFFSET];
    const area = this.view.m_DragonPlayer;
    // Turns the anchor's position into coordinates of the figure layer: anchor 300, offset 25,
    // layer at 125 and scale 2 give (300 + 25 - 125) / 2 = 100.
    return { x: (anchor.x + offset.x - area.x) / area.scale.x, y: (anchor.y + offset.y - area.y) / area.scale.y };
  }

  private newAnimLoaded(hero: Figure, door: Figure, from: number): void {
    const place = this.placeAt(from);
    const facing = facingAt(from);
    // Facing 1 starts the hero 25 to the left of its place, with the door 90 to the right of the
    // hero; on floor 6 both signs flip.
    hero.position.set(place.x - HERO.stepOut * facing, place.y);
    door.position.set(hero.x + DOOR.x * facing, hero.y + DOOR.y);
    door.visible = true;
    door.flashFace(facing);
    door.anctionPlay('jiayuan_appear', 1, 1);
    Tween.get(hero)
      .wait(DOOR.opens)
      .call(() => {
        hero.visible = true;
        hero.flashFace(facing);
        loopAction(hero, 'jiayuan_walk');
      })
      .to(place, walkTime(from))
      .call(() => this.newAnimNext(hero, from));
  }

  private newAnimNext(hero: Figure, from: number): void {
    releaseFigure(this._portalDoor);
    this._portalDoor = null;
    if (from === NO_SAVED_FLOOR) GameService.trialTower.req12438(0);
    const floor = Math.max(0, from);
    if (floor < this.level()) this.newAnimRun(hero, floor + 1);
    else this.rest(hero);
  }

  private newAnimRun(hero: Figure, floor: number): void {
    loopAction(hero, 'walk');
    Tween.get(hero)
      .to(this.placeAt(floor), walkTime(floor))
      .call(() => this.newAnimStop(hero, floor));
  }

  private newAnimStop(hero: Figure, floor: number): void {
    hero.flashFace(facingAt(floor));
    // Saves the floor on arrival, unless the level has dropped below it meanwhile. From 3 with
    // level 5 the hero runs to 4 and 5, sends both, plays 'win' if the figure has it, and rests.
    if (floor <= this.level()) GameService.trialTower.req12438(floor);
    if (floor < this.level()) this.newAnimRun(hero, floor + 1);
    else if (hero.animationNames.includes('win')) playOnce(hero, 'win', () => this.rest(hero));
    else this.rest(hero);
  }

  private rest(hero: Figure): void {
    loopAction(hero, 'idle');
    this.arrived(hero);
  }
}
