import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { use } from '@/core/registry';
import { Tween } from '@/engine/Tween';
import { PoolManager } from '@/res/pools/PoolManager';
import type { DragonEvent } from '../objects/DragonEvent';
import { Info_Scene_Dragon } from '../records/Info_Scene_Dragon';
import { DUNGEON_EVENT, type EventTouch } from './dungeonEvents';

const FADE = 480;
const ENDLESS_LOOP = 0;
const ON_TOP = -1;

/** Figures are pooled: this says which event has each one at present. */
const holders = new WeakMap<DragonEvent, EventPoint>();

/** One event of a floor: its record, and its figure while that is shown. */
export class EventPoint extends Info_Scene_Dragon {
  override eventType = DUNGEON_EVENT;
  /** It was seen locked (a tower door) or unused (an altar), so that the change will be animated. */
  lock = false;
  /** The animation that it was last told to play. */
  pose = '';

  /** @param index its key in the server's list */
  constructor(readonly index: number) {
    super();
    this.id = index + 1;
  }

  /** Null once the figure has left the scene, whoever removed it. */
  get figure(): DragonEvent | null {
    const { dragon } = this;
    return dragon?.parent && holders.get(dragon) === this && dragon.id === this.id ? dragon : null;
  }

  /** What every variant hands on when it is touched. */
  get touch(): EventTouch {
    const { x, y, id, eventType, sj_type, changgui_type, changgui_type2 } = this;
    return { type: 4, targetx: x, targety: y, targetid: id, eventType, sj_type, changgui_type, changgui_type2 };
  }

  /** Puts a figure at that index of the actor layer. `onReady` comes when it can play. */
  show(onReady: () => void, index = ON_TOP): DragonEvent {
    const figure = PoolManager.getInstance().create<DragonEvent>(PoolManager.CDDragonEvent)!;
    holders.set(figure, this);
    this.dragon = figure;
    this.pose = '';
    figure.id = this.id;
    use('GameSceneManager').addEventByIndex(figure, index);
    // An animation that was asked for while the skeleton loaded takes precedence.
    figure.setInit(this, () => this.figure && (this.pose ? this.loop(this.pose) : onReady()), this);
    return figure;
  }

  hide(): void {
    const { figure } = this;
    this.dragon = null;
    if (figure) use('GameSceneManager').removeObj(this.id, ObjTypeCons.OBJTYPE_EVENT);
  }

  loop(animation: string): void {
    this.pose = animation;
    this.figure?.playAction(animation, AvatarCons.DIR_B, false, null, null, 0, 1, null, ENDLESS_LOOP);
  }

  /** `then` is dropped when the figure has gone or been told to play something else. */
  playOnce(animation: string, then: () => void): void {
    this.pose = animation;
    const done = () => this.figure && this.pose === animation && then();
    this.figure?.playAction(animation, AvatarCons.DIR_B, true, done, this);
  }

  /** Loops an animation of another skeleton, or of the same. */
  changeTo(style: number, animation: string): void {
    const { figure } = this;
    if (figure?.getStyle() !== style) {
      this.pose = animation;
      figure?.setDStyle(style, () => this.loop(this.pose), this);
    } else if (this.pose !== animation) this.loop(animation);
  }

  fadeOut(): void {
    const { figure } = this;
    if (figure) Tween.get(figure).to({ alpha: 0 }, FADE, 'sineIn').call(this.hide, this);
  }
}
