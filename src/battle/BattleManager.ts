/*
 * Routes battle and scene messages, and calls from other code, to four helpers that hold the
 * working state: moves, attacks, casts and placements. The first getInstance call builds the
 * single instance and registers its handlers, so no message reaches it before then. Skill notices
 * and placed effects are only added on arrival, and onRender steps them once a frame together with
 * the inherited texts and banners. Attacks and moves go straight to their helper within the call.
 */
import { GConst } from '@/core/const/GConst';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { Cmd, type NoticeOf } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { GameSceneManager } from '@/scene/GameSceneManager';
import type { Actor } from './actor';
import { Attacks } from './display/Attacks';
import { EffectPlacements, removeEffect } from './display/EffectPlacements';
import { ObjectMoves } from './display/ObjectMoves';
import { SkillCasts } from './display/SkillCasts';
import { RoundFly2 } from './fx/RoundFly2';
import { HitDisplay } from './hits/HitDisplay';
import { skillStorage } from './skills/skillStorage';

/** Turns the reports of the battle service into what the player sees: attacks, skills, effects and moves. */
export class BattleManager extends HitDisplay {
  private static made: BattleManager | null = null;

  static getInstance(): BattleManager {
    return (BattleManager.made ??= new BattleManager());
  }

  /** Ends the placed effect with that key: its uid followed by its holder's id. */
  static removeEffect(key: string, only?: object): void {
    removeEffect(key, only);
  }

  /**
   * Moves and attacks need each other, so moves gets a callback instead of the attacks object. The
   * callback reads this.attacks only when called; passing the field itself here would hand over
   * undefined, since it is assigned on the next line.
   */
  private readonly moves: ObjectMoves = new ObjectMoves((actor, attack) => this.attacks.doAttack(actor, attack));
  private readonly attacks = new Attacks(this.moves);
  private readonly casts = new SkillCasts(this.attacks, this.moves);
  private readonly placements = new EffectPlacements();

  private constructor() {
    super();
    // Field initialisers run right after super(), so the helpers exist before a handler can be
    // called.
    const { battle, scene } = GameService;
    battle.registInstance(this);
    scene.registCommand(Cmd[1503], this.getObjectrMove, this);
    // Entering a map wipes all effects: place the lasting ones again.
    scene.registCommand(Cmd[1500], skillStorage.I.takeStorage, skillStorage.I);
    battle.registCommand(Cmd[1630], this.getSkillAttack, this);
    battle.registCommand(Cmd[1643], this.updateHpMp, this);
    battle.registCommand(Cmd[1620], this.relieve, this);
    battle.registCommand(Cmd[1646], this.showSkillFont, this);
    clock.onFrame(this.onRender, this);
    RoundFly2.init();
  }

  getSkillAttack(...draw: NoticeOf<1630>): void {
    this.casts.add(draw);
  }

  get1647(...[holder, effectid, , , time, layer, kind, uid, attacker]: NoticeOf<1647>): void {
    // A notice that comes without scene info or while skills are hidden is dropped, not kept for
    // later, so showing skills again doesn't bring its effect back.
    if (!GameService.scene.mySceneInfo || GConst.IS_HIDEN_SKILL) return;
    this.placements.add({ holder, effectid, time, layer, kind, uid, attacker });
  }

  // biome-ignore format: one list
  getAttackAction(id: number, skillid: number, dir: number, x: number, y: number, targetid: number, _ignored = 0, is_crit = 0): void {
    const actor = GameSceneManager.getMonster(id);
    if (!actor) return;
    const { assets } = GameSceneManager;
    // The record is on loan: it goes back to the assets as soon as start returns, so nothing may
    // hold on to it past that call.
    const attack = assets.getNewActionInfo();
    Object.assign(attack, { action: AvatarCons.ACTION_ATTACK, skillid, dir, x, y, targetid, is_crit });
    this.attacks.start(actor, attack);
    assets.recyleActionInfo(attack);
  }

  showMySkill(skillid: number, targetid: number, tx: number, ty: number, superLevel: number): void {
    this.casts.showMySkill(skillid, targetid, tx, ty, superLevel);
  }

  relieve(): void {
    this.attacks.relieve();
  }

  getObjectrMove(id: number, x: number, y: number, moveType: number): void {
    this.moves.getObjectrMove(id, x, y, Number(moveType));
  }

  OtherObjectMove(id: number, x: number, y: number, moveType: number, _ignored?: unknown, time = 0): void {
    this.moves.OtherObjectMove(id, x, y, moveType, time);
  }

  /** Tells the camera and the minimaps where the player is. */
  onUpdatePos(): void {
    this.moves.onUpdatePos();
  }

  /** The object that the player's lead character last hit. */
  getAttackMonsterUID(): number {
    return this.attackTargetID;
  }

  getAttackMonster(): Actor | null {
    // Looked up afresh at each call, so the result is null once the target is no longer on the
    // map, though its id is still remembered.
    return GameSceneManager.getMonster(this.attackTargetID);
  }

  private onRender(dt: number): void {
    this.stepTexts(dt);
    this.casts.step();
    this.placements.step();
    this.stepBanners();
  }
}
