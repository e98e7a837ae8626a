/*
 * Matches the characters on the road to the residents in HouseData and drives their walking, talk
 * and boxes. roleInit compares the two lists; while anybody is there, TimeUI calls npcUpdate,
 * which passes characters between the free and the busy list. moveRoad shifts the layer with the
 * camera and shows or hides characters and their boxes. A tap on a box claims all of them and
 * raises an event; get12494 ends the claim and hands out new ones. Characters, bubbles and boxes
 * come from pools and are tied together by the resident's id.
 */
import { Container } from 'pixi.js';
import { GEvent, raise } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { TimeUI } from '@/core/time/TimeUI';
import { aryUtils } from '@/core/util/aryUtils';
import { objComPool } from '@/core/util/objComPool';
import { clock } from '@/engine/clock';
import { randomInt } from '@/engine/random';
import { HouseConfig } from '../HouseConfig';
import { HouseData } from '../HouseData';
import { StreelSet } from '../StreelSet';
import type { Streel_splace } from './Streel_splace';
import { StreelChat } from './StreelChat';
import { StreelObj_npc } from './StreelObj_npc';
import { StreelRole } from './StreelRole';
import { StreelRoleBtnBx } from './StreelRoleBtnBx';
import { draw, type Line, talkOf } from './streetTalk';

const SPARE_CHARACTERS = 15;
const SPARE_BUBBLES = 10;
const SORT_PAUSE = 1000;
/** Squares between the edge of the view and the first one that counts as inside. */
const INNER = 2;
const SETTINGS = 1;
const USUAL_COOLDOWN = 3000;

/**
 * JavaScript walks whole-number keys in ascending order, however they were added: 12 comes before
 * 30 even if 30 was stored first.
 */
type ById<T> = Record<number, T>;

/** The road in front of the buildings, with all who walk on it, their bubbles and their boxes. */
export class Streel_road {
  /** Milliseconds between two taps that count; 0 until the first one. */
  static TIME_COOL_CLICK = 0;
  static DEBUG_LOG = false;
  static DEBUG_TALK = false;

  num_npc = 0;
  /** By id, which is the order in which they are looked through. */
  private _active_npc: ById<StreelObj_npc> = {};
  private readonly _active_talk: ById<StreelChat> = {};
  private _active_btnBx: ById<StreelRoleBtnBx> = {};
  private _num_btnBx = 0;
  /**
   * Collects the need to sort while many characters are checked, so that sortWhenDue sorts once
   * for all of them.
   */
  private _will_sort = false;
  /** The boxes are on their way to the player. */
  private isClaiming = false;
  private pos_bx: [x: number, y: number][] = [];
  /**
   * Characters waiting for something to do; those in actiRole are busy. Each character on the road
   * is in one of the two lists, and del_npc has to look in both.
   */
  private freeRole: StreelObj_npc[] = [];
  private actiRole: StreelObj_npc[] = [];
  private lastSort = 0;
  private time_lastClick = 0;
  private readonly layerNPC = new Container({ label: 'layerNPC', isRenderGroup: true });
  private readonly _streel_role = StreelRole.createProxy();
  private readonly characters: objComPool<StreelObj_npc, number>;
  private readonly bubbles = new objComPool<StreelChat>((free) => free ?? new StreelChat());
  private readonly markers = new objComPool<StreelRoleBtnBx>((free) => free ?? new StreelRoleBtnBx());

  constructor(private readonly view: Streel_splace) {
    this.characters = new objComPool<StreelObj_npc, number>((free, id) => {
      const character = free ?? new StreelObj_npc(view);
      character.reset(id ?? 0);
      return character;
    });
    this.characters.regist_funcRecycle((character) => character.clean());
    this.characters.setMax(SPARE_CHARACTERS);
    this.bubbles.regist_funcRecycle((bubble) => bubble.destoryTopChat());
    this.bubbles.setMax(SPARE_BUBBLES);
    this.markers.regist_funcRecycle((marker) => marker.recycleView());
    this.markers.regist_funcDestroy((marker) => marker.destoryBxBtn());
    this.markers.setMax(SPARE_BUBBLES);
  }

  init(container: Container): void {
    this.clean();
    container.addChild(this.layerNPC);
    this.vis_road(true);
  }

  /** Removes everybody from the street. */
  clean(): void {
    this.freeRole = [];
    this.actiRole = [];
    for (const character of Object.values(this._active_npc)) this.characters.recycle(character);
    this._active_npc = {};
    this.pos_bx = [];
    this.isClaiming = false;
    this.resetBtnBx();
    this.markers.clean();
    this.npcTalk_allDone();
    // Must follow the emptying of _active_npc: only with a count of 0 is npcUpdate taken off the
    // timer.
    this.checkUpdate();
    this.view.bz_npc(false, 0, 0);
  }

  roleInit(): void {
    if (HouseData.I.get12480()) this.check_npc();
  }

  /** Follows the camera. */
  moveRoad(): void {
    const { roadPosX, stageW } = this.view;
    // The margin narrows the view on both sides. With squares of 50 pixels, roadPosX -500 and
    // stageW 1000, left is 10 + 2 = 12 and right is 30 - 2 = 28.
    const left = this.view.squX_road(-roadPosX) + INNER;
    const right = this.view.squX_road(stageW - roadPosX) - INNER;
    this._streel_role.viewPortSquRL(right, left);
    this.layerNPC.x = roadPosX;
    this.update_npc();
  }

  /** The stage has another size. */
  resize(): void {
    for (const character of Object.values(this._active_npc)) character.initPos();
  }

  flash_npc(character: StreelObj_npc): void {
    this.checkView(character);
    this.sortWhenDue();
  }

  /** Lets a resident say something unasked, from time to time. */
  npcTalk(id: number): void {
    const character = this.speaker(id);
    if (!character || !talkOf(id)?.list_shqp) return;
    const isTooSoon = clock.now - character.timeTalk_last() < this._streel_role.time_talkNext();
    // The chance is drawn only once the pause is over, so calls that come too soon don't use up a
    // draw.
    if (isTooSoon || !this._streel_role.pecent_talkMaybe()) return;
    this.say(character, character.poolTalk_auto(), character.talkStep_auto());
  }

  /** Lets a tapped resident answer. */
  npcTalk_click(id: number): void {
    // Read from the settings at the first tap and then kept for all instances. A missing entry
    // gives NaN, which like 0 falls back to 3000.
    Streel_road.TIME_COOL_CLICK ||=
      Number(HouseConfig.I.get_jiayuanxt_role_02_ById(SETTINGS)?.djjiange) || USUAL_COOLDOWN;
    if (clock.now - this.time_lastClick < Streel_road.TIME_COOL_CLICK) {
      console.log('= > [Streel_road] 点击冷却中');
      return;
    }
    // Set before the resident is looked up, so a tap on somebody silent or already talking starts
    // the pause too. The pause holds for the whole street, and taps during it don't lengthen it.
    this.time_lastClick = clock.now;
    const character = this.speaker(id);
    if (!character || !talkOf(id)?.list_djqp) return;
    const talks = this.say(character, character.poolTalk_click(), character.talkStep_click());
    if (talks) character.action_click();
  }

  npcTalk_done(id: number): void {
    const bubble = this._active_talk[id];
    delete this._active_talk[id];
    if (bubble) this.bubbles.recycle(bubble);
  }

  npcTalk_allDone(): void {
    for (const id of Object.keys(this._active_talk)) this.npcTalk_done(Number(id));
  }

  get12494(): void {
    if (!HouseData.I.get12494()) return;
    // Has to be reset before rand_baox, which hands out no boxes while a claim is under way.
    this.isClaiming = false;
    this.rand_baox();
    this.moveRoad();
  }

  /** A release at that point of the street: on a box, on somebody, or on both. */
  checkClick(x: number, y: number): void {
    const characters = Object.values(this._active_npc);
    const holdsBox = (one: StreelObj_npc) => this._active_btnBx[one.js_id] !== undefined;
    if (this._num_btnBx > 0 && characters.some((one) => holdsBox(one) && one.isClick_BtnBZ(x, y))) this.resetBxForGet();
    // Where bodies overlap, the lowest id gets the tap, whatever the drawing order.
    const touched = characters.find((one) => one.isClick_body(x, y));
    if (touched) raise(GEvent.STREEL_ROLE_TALK_click, touched.js_id);
  }

  vis_road(visible: boolean): void {
    this.layerNPC.visible = visible;
  }

  /** A press selects nobody. */
  touchNPC(_x: number, _y: number): number {
    return StreelSet.ID_TOUCH_EMPTY;
  }

  /** Claims all boxes on the street. */
  resetBxForGet(): void {
    const holders = Object.values(this._active_npc).filter(({ js_id }) => this._active_btnBx[js_id]);
    // Boxes that are on their way already are claimed when they arrive.
    if (this.isClaiming && !holders.length) return;
    // Positions are taken while the holders still have their boxes, and the event comes last, so a
    // listener can read them with getPosBx. A first claim without holders goes ahead with an empty
    // list.
    this.pos_bx = holders.map((one) => one.pos_BtnBZ());
    this.resetBtnBx();
    this.isClaiming = true;
    raise(GEvent.JIAYUAN_UI_BAOX_GET);
  }

  /** Where the boxes were that were claimed last. */
  getPosBx(): readonly (readonly [x: number, y: number])[] {
    return this.pos_bx;
  }

  /** Says one of the lines; false when there is none. */
  private say(character: StreelObj_npc, lines: readonly Line[] | null, weight: number): boolean {
    const line = lines?.length ? draw(lines, weight) : undefined;
    if (Streel_road.DEBUG_TALK) console.log('= > [Streel_road] talk', character.js_id, line?.id);
    if (line) character.makeTalk(this.createTalk(character.js_id, line));
    return line !== undefined;
  }

  /** The character, if it is there and silent. */
  private speaker(id: number): StreelObj_npc | null {
    const character = this._active_npc[id];
    if (character && this._active_talk[id]?.isChating()) return null;
    // Returns a finished bubble to the pool, even if nothing new is said afterwards.
    this.npcTalk_done(id);
    return character ?? null;
  }

  private createTalk(id: number, line: Line): StreelChat {
    // Replaces the entry for this id, so an earlier bubble must be back in the pool by now;
    // speaker sees to that before say is called.
    const bubble = (this._active_talk[id] = this.bubbles.create()!);
    bubble.setData(line.id, line.wenan, Number(line.watime) || this._streel_role.time_talkKeep_def());
    const sounds = use('GameSoundManager');
    if (line.yuyin) sounds.I.playByNoBusy(String(line.yuyin), sounds.SOUND_TYPE_RENWU);
    return bubble;
  }

  /** Adds new residents to the road, and removes those who have moved out. */
  private check_npc(): void {
    const residents = Array.from({ length: HouseData.I.numRole() }, (_, i) => HouseData.I.role_byOrd(i)!.role_id);
    // With 3 and 4 on the road and residents 3, 5 and 8, 4 is gone and 5 and 8 come. Both lists
    // are made before anything changes.
    const gone = Object.values(this._active_npc).filter(({ js_id }) => !residents.includes(js_id));
    const come = residents.filter((id) => !this._active_npc[id]);
    for (const id of come) this.createNPC(id);
    for (const character of gone) this.del_npc(character);
    // Without a change the boxes stay with their holders; going on would deal them out anew at
    // each call.
    if (!come.length && !gone.length) return;
    this.checkUpdate();
    this.rand_baox();
    this.moveRoad();
  }

  private createNPC(id: number): void {
    const character = this.characters.create(id)!;
    this._active_npc[id] = character;
    this.freeRole.push(character);
    character.initPos();
  }

  private del_npc(character: StreelObj_npc): void {
    const others = (one: StreelObj_npc) => one !== character;
    this.freeRole = this.freeRole.filter(others);
    this.actiRole = this.actiRole.filter(others);
    // The id is read before the character is recycled, since reuse gives it another one. Its box
    // is taken back by rand_baox, which check_npc calls after the removals.
    delete this._active_npc[character.js_id];
    this.npcTalk_done(character.js_id);
    this.characters.recycle(character);
    this.view.bz_npc(false, 0, 0);
  }

  private checkUpdate(): void {
    this.num_npc = Object.keys(this._active_npc).length;
    const time = TimeUI.I();
    if (this.num_npc === 0) time.removeUpdate(TimeUI.TIME_JY_NPC);
    else if (!time.haveLogic(TimeUI.TIME_JY_NPC)) time.pushUpdate(this.npcUpdate, this, TimeUI.TIME_JY_NPC);
  }

  private npcUpdate(): void {
    const { now } = clock;
    if (this.freeRole.length) {
      for (const character of this.freeRole) {
        character.rand_mind(now);
        this.actiRole.push(character);
      }
      this.freeRole.length = 0;
      // Limits sorting from this timer to once in more than 1000 ms; sortWhenDue, which follows
      // changes in view, doesn't wait for it.
      if (now - this.lastSort > SORT_PAUSE) {
        this.lastSort = now;
        this.sortNPC();
      }
    }
    // Runs backwards, so that removing an entry shifts only those already polled. Characters that
    // are done get their next task at the following update.
    for (let i = this.actiRole.length - 1; i >= 0; i--) {
      const character = this.actiRole[i]!;
      if (!character.poll(now)) continue;
      this.actiRole.splice(i, 1);
      this.freeRole.push(character);
    }
  }

  private update_npc(): void {
    for (const character of Object.values(this._active_npc)) {
      this.checkView(character);
      const marker = this._active_btnBx[character.js_id];
      // The marker stays in _active_btnBx while its holder is hidden, so the box still counts as
      // held and is shown again when the holder returns.
      if (character.atHide()) marker?.recycleView();
      else character.makeBxBtn(marker, String(character.js_id));
    }
    this.sortWhenDue();
  }

  private checkView(character: StreelObj_npc): void {
    if (this._streel_role.checkHide(character)) this._will_sort = true;
    this._streel_role.checkShow(character, this.layerNPC);
  }

  private sortWhenDue(): void {
    if (this._will_sort) this.sortNPC();
    this._will_sort = false;
  }

  /** Characters that stand lower cover the others. */
  private sortNPC(): void {
    for (const character of Object.values(this._active_npc)) character.sortByDepth();
    this.layerNPC.sortChildren();
  }

  /** Gives the boxes that wait to residents. */
  private rand_baox(): void {
    this.resetBtnBx();
    StreelRole.baox_role_vec = [];
    // A claim under way counts as no boxes, so those already taken don't reappear when residents
    // come or go.
    const boxes = this.isClaiming ? 0 : Number(HouseData.I.get12494()?.diaoluo ?? 0);
    const residents = Object.keys(this._active_npc).map(Number);
    if (boxes === 1 && residents.length) StreelRole.baox_role_vec = [residents[randomInt(0, residents.length - 1)]!];
    // At most one box for each resident: with 5 boxes and residents 3, 5 and 8, three are handed
    // out. A single box takes the line above, and an empty road gets none.
    if (boxes > 1) StreelRole.baox_role_vec = aryUtils.rand_ary(residents).slice(0, boxes);
    for (const id of StreelRole.baox_role_vec) this._active_btnBx[id] = this.markers.create()!;
    this._num_btnBx = StreelRole.baox_role_vec.length;
  }

  private resetBtnBx(): void {
    for (const marker of Object.values(this._active_btnBx)) this.markers.recycle(marker);
    this._active_btnBx = {};
    this._num_btnBx = 0;
  }
}
