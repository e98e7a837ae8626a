/*
 * Runs one resident of the street, who walks from square to square or stands, fades in and out of
 * view, talks and answers taps. After reset and initPos, poll advances the current action, and
 * when it returns true rand_mind has to choose the next one. An action is a function in actionCur
 * measured against at_e, so it goes on even while no actor is shown. Animations run beside it:
 * when one has played, animNext reads logicAnim to decide what follows. The square comes from the
 * record in HouseData, and moveDone writes it back after a step.
 */
import { Container } from 'pixi.js';
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent, raise } from '@/core/events/GEvent';
import { type Registry, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { random } from '@/engine/random';
import { Tween } from '@/engine/Tween';
import { PoolManager } from '@/res/pools/PoolManager';
import { NO_STYLE, SkeletonFiles } from '@/scene/objects/skeletal/SkeletonFiles';
import { HouseData } from '../HouseData';
import { StreelSet } from '../StreelSet';
import type { Streel_splace } from './Streel_splace';
import type { StreelChat } from './StreelChat';
import { StreelRole } from './StreelRole';
import type { StreelRoleBtnBx } from './StreelRoleBtnBx';
import { type Line, linesNow, talkOf, weightOf } from './streetTalk';

const { NPC_0_hide, NPC_0_showing, NPC_0_toShow, NPC_0_toHide, NPC_1_stand, NPC_1_walk, NPC_1_catch } = StreelSet;

/**
 * 600, as SPEED_ONE_SQU is 1000.
 */
const STEP_TIME = Math.trunc(0.6 * StreelRole.SPEED_ONE_SQU);
/** The scale of characters, which fits the doors of the houses. */
const SIZE = 0.72;
/**
 * The longest that a tap can hold up an action; the end of the click animation may cut it short.
 */
const RESPONSE_TIME = 4000;
const TURN_CHANCE = 0.3;
/** A shorter fade isn't seen. */
const SHORTEST_FADE = 50;

/**
 * Repeated names act as weights: 'idle' has 5 places of 10 and is drawn half the time, 'win' once
 * in ten.
 */
const FIRST_STANDS = [
  'idle',
  'idle',
  'idle',
  'idle',
  'idle',
  'idle2',
  'win',
  'jiayuan_idle',
  'jiayuan_happy',
  'jiayuan_click',
];
const NEXT_STANDS = ['idle', 'idle', 'idle', 'idle', 'idle', 'idle2', 'jiayuan_idle', 'jiayuan_idle', 'idle2', 'idle2'];
const oneOf = (names: readonly string[]): string => names[Math.floor(random() * names.length)]!;

type Actor = InstanceType<Registry['DragonAction']>;
/** Advances with the time of a poll; true when it is over. */
type Action = (now: number) => boolean;
type Place = readonly [x: number, y: number];

/** A character that lives on the street. It has no timer: the road polls it. */
export class StreelObj_npc {
  static readonly ANIM_STAND = 'jiayuan_idle';
  static readonly ANIM_WALK = 'jiayuan_walk';
  static readonly ANIM_YEAR = 'jiayuan_happy';
  static readonly ANIM_CLICK = 'jiayuan_click';
  static readonly ROLE_WIDTH_HALF = 35;
  static readonly ROLE_HIGHT = 100;

  /** To be taken off the street. */
  del = false;
  /**
   * Stays set after it has returned true, until the next action replaces it.
   */
  private actionCur: Action | null = null;
  private id = 0;
  private _squX = 0;
  private squY = 0;
  /**
   * Where the current step leads. _squX and squY follow only when the step is done.
   */
  private armSquX = 0;
  private armSquY = 0;
  private from: Place = [0, 0];
  private target: Place = [0, 0];
  /** The end of the action, the last poll, and how long a step takes. */
  private at_e = 0;
  private at_c = 0;
  private at_len = 1;
  private viewState: number = NPC_0_hide;
  private logicAnim: number = NPC_1_stand;
  /** What a tap has interrupted, and how much of it was left. */
  private interrupted: { logicAnim: number; lastAnim: string; action: Action | null; left: number } | null = null;
  private lastAnim = '';
  /**
   * 1 or -1: the side it faces, and also the way in which rand_roadSqu first tries to go.
   */
  private faceR = 1;
  private firstStand: string = StreelObj_npc.ANIM_STAND;
  private nextStand: string = StreelObj_npc.ANIM_STAND;
  private minNext = 0;
  private stands = false;
  private autoLines: readonly Line[] | null = null;
  private clickLines: readonly Line[] | null = null;
  /**
   * The time at which makeTalk last ran, 0 before the first time.
   */
  private timeTalk_next = 0;
  private readonly root = new Container();
  private actor: Actor | null = null;
  /** Keeps the skeleton while the character is out of view. */
  private readonly files = new SkeletonFiles();

  constructor(private readonly view: Streel_splace) {}

  get js_id(): number {
    return this.id;
  }

  get squX(): number {
    return this._squX;
  }

  get showing(): boolean {
    return this.root.parent !== null;
  }

  get y(): number {
    return this.root.y;
  }

  /**
   * Readies the object for another resident. The squares are still the former ones, so initPos
   * must follow.
   */
  reset(id: number): void {
    this.dropLines();
    this.id = id;
    this.root.label = String(id);
    this.faceR = StreelRole.rand_face();
    this.to_noView();
  }

  /** Puts it on the square of its record. */
  initPos(): void {
    const record = HouseData.I.role_byID(this.id);
    if (record) {
      this._squX = this.armSquX = record.squX;
      this.squY = this.armSquY = record.squY;
    }
    this.from = this.target = this.placeOf(this._squX, this.squY);
    this.root.position.set(...this.target);
  }

  clean(): void {
    this.dropLines();
    this.to_noView();
    // Going out of view keeps the hold on the skeleton; it is given up only here.
    this.files.hold(NO_STYLE);
  }

  atView(): boolean {
    return this.viewState === NPC_0_showing;
  }

  atHide(): boolean {
    return this.viewState === NPC_0_hide;
  }

  /** Chooses what to do next: up to four steps or stands in a row. */
  rand_mind(now: number): void {
    if (--this.minNext < 0) {
      if (this.showing) raise(GEvent.STREEL_ROLE_TALK, this.id);
      // Gives 0 to 3 further turns of the same kind. A draw of 0.5 makes 4 >> 1 = 2, so with this
      // turn there are three in a row.
      this.minNext = (1 + 6 * random()) >> 1;
      this.stands = random() > 0.5;
    }
    if (StreelSet.DEBUG_LOG_ACTION) console.log('= > [StreelObj_npc]', this.id, this.stands, this.minNext);
    if (this.stands) this.moveSqu_stand(now);
    else this.rand_roadSqu(now);
  }

  /** Goes on with what it does; true when that is over. */
  poll(now: number): boolean {
    return this.actionCur?.(now) ?? false;
  }

  /** Answers a tap, then goes on with what it was doing. */
  action_click(): void {
    if (this.logicAnim === NPC_1_catch) {
      console.log('= > [StreelObj_npc] 不需要继续点击');
      return;
    }
    const { logicAnim, lastAnim, actionCur, at_e, at_c } = this;
    // Counted from the last poll, where the character still stands. If a step of 600 was last
    // polled after 200, 400 are left, and it later goes on from a third of the way without a jump.
    this.interrupted = { logicAnim, lastAnim, action: actionCur, left: at_e - at_c };
    this.logicAnim = NPC_1_catch;
    this.at_e = clock.now + RESPONSE_TIME;
    this.actionCur = this.respond;
    this._anim_play(StreelObj_npc.ANIM_CLICK);
  }

  toShow(layer: Container, fade = 0): void {
    // Set before the style is requested, as animShow gives up in any other state.
    this.viewState = NPC_0_toShow;
    layer.addChild(this.root);
    if (!this.actor) {
      this.actor = PoolManager.getInstance().create<Actor>(PoolManager.CDragonAction);
      // Only a newly fetched actor starts unseen. One that is still fading out keeps its alpha and
      // fades in from there.
      this.root.alpha = 0;
      if (this.actor) {
        this.actor.scale.set(SIZE);
        // At the bottom, so that the chest, which hangs on the same root, is drawn over the body.
        this.root.addChildAt(this.actor, 0);
      }
    }
    const style = use('RoleSkin').getStyleID(this.id) ?? LocalConfig.mRole.getRoleById(this.id)?.lgid2 ?? 0;
    this.files.hold(String(style));
    this.actor?.setDStyle(style, this.animShow, this, fade);
    this.root.position.set(...this.placeOf(this._squX, this.squY));
    // Played at each appearance; animNext then goes over to walking or standing.
    this._anim_play(StreelObj_npc.ANIM_YEAR);
    this.actor?.flashFace(this.faceR);
  }

  toHide(fade = 0): void {
    this.viewState = NPC_0_toHide;
    if (fade < SHORTEST_FADE || !this.actor) {
      this.hidden();
      return;
    }
    Tween.get(this.root, { override: true }).to({ alpha: 0 }, fade).call(this.hidden, this);
  }

  poolTalk_auto(): readonly Line[] | null {
    // Kept until dropLines, so a change in the role's haogan has no effect on lines already
    // chosen. A null isn't kept: the next call looks again.
    return (this.autoLines ??= this.lines('list_shqp'));
  }

  poolTalk_click(): readonly Line[] | null {
    return (this.clickLines ??= this.lines('list_djqp'));
  }

  talkStep_auto(): number {
    // Weighs only what poolTalk_auto has already fetched; until then the list is empty.
    return weightOf(this.autoLines ?? []);
  }

  talkStep_click(): number {
    return weightOf(this.clickLines ?? []);
  }

  timeTalk_last(): number {
    return this.timeTalk_next;
  }

  makeTalk(bubble: StreelChat): void {
    this.timeTalk_next = clock.now;
    bubble.showChat(this.root);
  }

  makeBxBtn(marker: StreelRoleBtnBx | undefined, key: string): void {
    marker?.showBxBtn(this.root, key);
  }

  /** Both in pixels of the road. */
  isClick_body(x: number, y: number): boolean {
    const { ROLE_WIDTH_HALF, ROLE_HIGHT } = StreelObj_npc;
    // The origin of the root is at the feet. With the root at (400, 600), x from 365 to 435 and y
    // from 500 to 600 count as the body, edges included.
    return this.covers(x, y, -ROLE_WIDTH_HALF, ROLE_WIDTH_HALF, -ROLE_HIGHT, 0);
  }

  isClick_BtnBZ(x: number, y: number): boolean {
    return this.covers(x, y, -5, 55, -185, -135);
  }

  pos_BtnBZ(): [x: number, y: number] {
    return [this.root.x, this.root.y];
  }

  /** For the order in which characters cover each other. */
  sortByDepth(): void {
    this.root.zIndex = this.root.y;
  }

  private covers(x: number, y: number, left: number, right: number, top: number, bottom: number): boolean {
    const { x: atX, y: atY } = this.root;
    return this.showing && x >= atX + left && x <= atX + right && y >= atY + top && y <= atY + bottom;
  }

  private placeOf(column: number, lane: number): Place {
    return [Math.trunc(this.view.viewRoadX(column)), Math.trunc(this.view.viewRoad_LineY(lane))];
  }

  private rand_roadSqu(now: number): void {
    let way = this.faceR;
    const next = this._squX + way;
    // Keeps it on squares 1 to STREEL_SQU_R - 1. On square 1 facing -1, next is 0, so it turns and
    // goes to 2; at the other end it turns back in the same way.
    if (next <= 0 || next >= StreelSet.STREEL_SQU_R) way = this._squX <= 1 ? 1 : -1;
    // Half of the steps keep the lane, and a quarter each try the lane before or after it. On an
    // outer lane the clamp may leave it where it is.
    const aside = random() < 0.5 ? 0 : random() < 0.5 ? -1 : 1;
    const lane = Math.max(0, Math.min(StreelSet.NUM_ROAD_LINE - 1, this.squY + aside));
    this.toFace(way);
    this.armSquX = this._squX + way;
    this.armSquY = lane;
    // Taken from the root and not from the square, since a step that ended during another
    // animation has not moved the root.
    this.from = [this.root.x, this.root.y];
    this.target = this.placeOf(this.armSquX, lane);
    this.at_len = STEP_TIME;
    this.begin(now, STEP_TIME, NPC_1_walk, StreelObj_npc.ANIM_WALK, this.step);
  }

  private moveSqu_stand(now: number): void {
    this.firstStand = oneOf(FIRST_STANDS);
    this.nextStand = oneOf(NEXT_STANDS);
    this.begin(now, StreelRole.SPEED_ONE_SQU, NPC_1_stand, this.firstStand, this.stand);
    // Kept while the character is out of view, so that the animation still plays when it appears.
    if (this.actor) this.firstStand = '';
  }

  private begin(now: number, time: number, logicAnim: number, animation: string, action: Action): void {
    this.at_c = now;
    this.at_e = now + time;
    this.logicAnim = logicAnim;
    this.actionCur = action;
    this._anim_play(animation);
  }

  private step(now: number): boolean {
    this.at_c = now;
    // In view it must not slide along in another animation, such as the one played on appearing.
    // It stays put, but the step still ends on time and the square counts as reached.
    if (this.showing && this.lastAnim !== StreelObj_npc.ANIM_WALK) return now > this.at_e && this.moveDone();
    const [x, y] = this.target;
    // The share of the way still to go. From x 100 to 200 with 150 of 600 left it is 0.25, which
    // puts the root at 200 - 100 * 0.25 = 175.
    const left = (this.at_e - now) / this.at_len;
    if (left < 0 || (this.from[0] === x && this.from[1] === y)) {
      this.root.position.set(x, y);
      this.from = this.target;
      return this.moveDone();
    }
    this.root.position.set(x - (x - this.from[0]) * left, y - (y - this.from[1]) * left);
    return false;
  }

  private moveDone(): true {
    // Without a record the square stays the old one, but the event is still raised.
    const record = HouseData.I.role_byID(this.id);
    if (record) {
      this._squX = record.squX = this.armSquX;
      this.squY = record.squY = this.armSquY;
    }
    raise(GEvent.STREEL_ROLE_VIEW, this);
    return true;
  }

  private stand(now: number): boolean {
    this.at_c = now;
    if (now <= this.at_e) return false;
    // About 3 stands in 10 end with a turn, which also decides the direction of a walk that
    // follows.
    if (random() > 1 - TURN_CHANCE) this.toFace(-this.faceR);
    return true;
  }

  /** Returns false always: when it is over, the interrupted action goes on. */
  private respond(now: number): false {
    this.at_c = now;
    // Needed for a character without an actor, for whom no animation can end the response.
    if (now > this.at_e) this.action_goon();
    return false;
  }

  private action_goon(): void {
    // Both the end of the animation and the timeout lead here; whichever comes second finds
    // nothing to resume.
    if (!this.interrupted) return;
    const { logicAnim, lastAnim, action, left } = this.interrupted;
    this.interrupted = null;
    this.logicAnim = logicAnim;
    this.actionCur = action;
    this.at_c = clock.now;
    this.at_e = clock.now + left;
    this._anim_play(lastAnim);
  }

  private _anim_play(name: string): void {
    // The same name again would restart a running animation. That is why to_noView empties
    // lastAnim: a new actor has to play even the name used last.
    if (!this.actor || !name || name === this.lastAnim) return;
    this.lastAnim = name;
    this.actor.cancelPlayDoneFun();
    this.actor.playAction(name, -1, this.animNext, this);
    this.actor.flashFace(this.faceR);
  }

  /** One pass of an animation is over. */
  private animNext(): void {
    if (this.logicAnim === NPC_1_catch) {
      this.action_goon();
    } else if (this.logicAnim === NPC_1_walk) {
      this._anim_play(StreelObj_npc.ANIM_WALK);
    } else {
      // The first stand is played once, then the next one until another action begins.
      const name = this.firstStand || this.nextStand;
      this.firstStand = '';
      this._anim_play(name);
    }
  }

  private toFace(way: number): void {
    this.faceR = way > 0 ? 1 : -1;
    this.actor?.flashFace(this.faceR);
  }

  /** The armature is there. */
  private animShow(fade: number): void {
    // The armature may arrive when the character has already been hidden again.
    if (this.viewState !== NPC_0_toShow) return;
    if (fade < SHORTEST_FADE || !this.actor) {
      this.readyShow();
      return;
    }
    this.actor.fixYing();
    Tween.get(this.root, { override: true }).to({ alpha: 1 }, fade).call(this.readyShow, this);
  }

  private readyShow(): void {
    this.viewState = NPC_0_showing;
    Tween.removeTweens(this.root);
    this.root.alpha = 1;
    raise(GEvent.STREEL_MOVE_ROAD);
  }

  private hidden(): void {
    // Tells the road that it is gone; reset and clean call to_noView directly and raise nothing.
    this.to_noView();
    raise(GEvent.STREEL_MOVE_ROAD);
  }

  private to_noView(): void {
    this.viewState = NPC_0_hide;
    // A fade still running would go on changing the alpha that is restored below.
    Tween.removeTweens(this.root);
    this.lastAnim = '';
    this.root.alpha = 1;
    this.root.removeFromParent();
    if (this.actor) PoolManager.getInstance().recycle(this.actor);
    this.actor = null;
  }

  private dropLines(): void {
    this.autoLines = this.clickLines = null;
  }

  private lines(kind: 'list_shqp' | 'list_djqp'): readonly Line[] | null {
    const ids = talkOf(this.id)?.[kind];
    return ids ? linesNow(toParts(ids), GameService.role.getRoleHaoganById(this.id)) : null;
  }
}
