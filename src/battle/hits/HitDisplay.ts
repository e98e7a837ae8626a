import type { Container, PointData } from 'pixi.js';
import { type Cell, toInt } from '@/config/archive/cells';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { use } from '@/core/registry';
import { ColorConst } from '@/core/text/ColorConst';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { randomInt } from '@/engine/random';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import { DragonPlayer } from '@/scene/objects/DragonPlayer';
import { SHAKE_BY_TABLE } from '../fx/LayerShaker';
import type { RoundFly2 } from '../fx/RoundFly2';
import { shakeMap } from '../fx/shakeMap';
import type { BuffList } from '../service/battleMessages';
import { FlyQueue, type FlyText } from './FlyQueue';
import { type Dealer, DODGE_STYLE, EXECUTE_STYLE, HitFlag, inLargeUnits, lookOfHit } from './hitTexts';
import { SkillBanners } from './SkillBanners';

/** What a text belongs to. */
type Bearer = PointData & { readonly dir: number };

const RED = 0xff0000;
const TEXT_TIME = 1000;
/** A text flies by the facing of its object, or straight up. */
const BY_FACING = 2;
const UPWARD = -1;
const TEXT_HEIGHT = 220;
/** The numbers of followers stand higher, those of pets lower. */
const TEXT_SHIFTS: Readonly<Record<string, number | undefined>> = {
  zhiyuan_crit: -20,
  zhiyuan_hit: -40,
  zhiyuan_skill: -60,
  pet_crit: 20,
  pet_hit: 40,
  pet_skill: 60,
};
const ROWS = 4;
const ROW_HEIGHT = 44;
/** A number that follows the last one within this time stands above it: that hasn't flown off yet. */
const ROW_TIME = 270;
/** Objects whose rows are remembered. */
const MOST_ROWS = 100;
const HALVES_APART = 30;
const HURT_SPEED = 2;
const PETRIFIED = 3006;
/** Summons whose critical hits shake the screen harder. */
const GREAT_PETS = [52001, 90013];
/** In its special mode this character strikes twice. */
const TWIN_STRIKER = 70023;
const VOICE_GAP = 1000;
/** Voice lines: their type, and their chance in tenths. */
const ATTACK_VOICE = { type: 11, chance: 1 };
const HURT_VOICE = { type: 12, chance: 2 };

const isOwnStyle = (style: string): boolean => style === 'hit' || style === 'crit';

function dealerOf(attacker: DragonMonster | null): Dealer {
  if (!attacker?.atQueue()) return attacker?.isBoss() ? 'boss' : 'other';
  if (attacker.is_suicong()) return 'follower';
  return GREAT_PETS.includes(attacker.getStyle()) ? 'greatPet' : 'pet';
}

function takeFly(x: number, y: number): RoundFly2 {
  const fly = PoolManager.getInstance().create<RoundFly2>(PoolManager.CRoundFly2)!;
  fly.setFlyDoneRecycle(true);
  fly.move(x, y);
  return fly;
}

/** The last number over each object, by its id: those of one moment stand above each other. */
const lastShown = new Map<number, { row: number; y: number; since: number }>();

function heightOf(id: number, shift: number): number {
  const last = lastShown.get(id);
  const isNext = last && clock.now - last.since < ROW_TIME && last.row < ROWS - 1;
  const [row, y] = isNext ? [last.row + 1, last.y - ROW_HEIGHT] : [0, shift];
  if (!last && lastShown.size > MOST_ROWS) lastShown.clear();
  if (last) Object.assign(last, { row, y, since: clock.now });
  else lastShown.set(id, { row, y, since: clock.now });
  return y;
}

function showOneFly({ msg, dx, dy, time, dir, color, effid, targetid, gank }: FlyText): void {
  if (GConst.HIDE_FLYNUM_BEHIT) return;
  const fly = takeFly(dx, dy - TEXT_HEIGHT + heightOf(targetid, TEXT_SHIFTS[effid] ?? 0));
  GameSceneManager.assets.addToFont(fly);
  fly.startText(msg, time, dir, color, effid, targetid === GConst.myId, gank);
}

declare module '@/core/events/GEvent' {
  interface BusEvents {
    BOSS_SKILL_STOP: [];
  }
}

/** What a hit, a heal or a change of state looks and sounds like on the object that it happens to. */
export class HitDisplay {
  static DEBUG_BATTLE = false;

  /** The object that the player's lead character last hit. */
  attackTargetID = 0;
  private readonly texts = new FlyQueue(showOneFly, (id) => GameSceneManager.getMonster(id) !== null);
  private readonly banners = new SkillBanners();
  /** The shields that objects had at their last report, by id. */
  private readonly mUpdateDic = new Map<number, number>();
  /** The earliest time of the next voice line. */
  private signTime = 0;

  // biome-ignore format: compact arguments
  beAttacked(
    id: number, curhp: number, maxhp: number, value: number, flag: number, attackerId: number, gank = 0, extra = 0, skillid = 0,
  ): void {
    const victim = GameSceneManager.getMonster(id);
    if (!victim || !GConst.isActivate || GConst.isBackgroundMode) return;
    const attacker = GameSceneManager.getMonster(attackerId);
    victim.setMaxHp(maxhp);
    victim.setHp(curhp);
    victim.isShowHpbar();
    if (!(victim instanceof DragonPlayer)) {
      victim.playAction(AvatarCons.ACTION_HURT, victim.dir, true, null, null, 0, HURT_SPEED);
    }
    this.showHitTexts(victim, attacker, Math.floor(value), flag, skillid, gank, extra);

    const onPlayer = id === GConst.myId;
    const onFollower = victim.is_suicong();
    const byPlayer = !onPlayer && attackerId === GConst.myId;
    if (!onPlayer) victim.beAttackAction();
    if (byPlayer) this.attackTargetID = id;
    if (byPlayer || (!onFollower && attacker?.is_suicong())) this.yuYinPlayer(ATTACK_VOICE);
    if (onPlayer || onFollower) this.yuYinPlayer(HURT_VOICE);
  }

  // biome-ignore format: compact arguments
  updateHpMp(
    id: number, hp: number, maxhp: number, mp: number, maxmp: number, _mp2?: number, _maxmp2?: number, shield: Cell = 0,
  ): void {
    const actor = GameSceneManager.getMonster(id);
    if (!actor) return;
    if (id === GConst.myId) {
      actor.setMaxMp(maxmp);
      actor.setMp(mp);
    }
    const newShield = toInt(shield) || 0;
    this.showShieldLoss(id, newShield);
    actor.setHdbar(newShield);
    actor.setMaxHp(maxhp);
    actor.setHp(hp);
    actor.isShowHpbar();
  }

  getSkillStatu(id: number, buff1: number): void {
    GameSceneManager.getMonster(id)?.updateBuffer(buff1, 0, 0, 0);
  }

  getSkillBuffStatu(id: number, list: BuffList | null): void {
    const actor = GameSceneManager.getMonster(id);
    if (!actor) return;
    actor.setBuffList(list);
    if (id !== GConst.myId && !actor.atQueue() && list?.[PETRIFIED]) GEvent.event.notifyEvent(GEvent.BOSS_SKILL_STOP);
  }

  /** Type 1 shows `value` as the name of a skill, any other the picture of that name. */
  showSkillFont(id: number, type: number, value: Cell): void {
    const actor = GameSceneManager.getMonster(id);
    if (actor) this.banners.show(actor, Number(type), String(value));
  }

  /** Queues a text over an object. With `extra` 1 it is added to the object's next number instead. */
  // biome-ignore format: compact arguments
  showFly(
    text: Cell, ownerId: number, style: string, object: Bearer, color = RED, dirMode = 1, time = TEXT_TIME, gank = 0,
    extra: Cell = 0,
  ): void {
    const dir = dirMode === UPWARD ? UPWARD : object.dir;
    const record = { msg: String(text), dx: object.x, dy: object.y, color, dir, time, effid: style, targetid: ownerId, gank };
    if (toInt(extra) === 1) this.texts.addExtra(record);
    else this.texts.add(record);
  }

  /** Queues a number as two halves, one over the other. */
  // biome-ignore format: compact arguments
  showFly2(
    value: Cell, ownerId: number, style: string, { x, y, dir }: Bearer, color = RED, dirMode = 1, time = TEXT_TIME, gank = 0,
    extra: Cell = 0,
  ): void {
    for (const shift of [HALVES_APART, -HALVES_APART]) {
      this.showFly(Math.round(Number(value) / 2), ownerId, style, { x, y: y + shift, dir }, color, dirMode, time, gank, extra);
    }
  }

  /** A number inside a window, for the demonstrations of skills. */
  // biome-ignore format: compact arguments
  showOneUIFly(
    component: Container, text: Cell, x: number, y: number, color = RED, dir = 1, time = TEXT_TIME, style = '', ownerId = 0,
  ): void {
    if (GConst.HIDE_FLYNUM_BEHIT) return;
    const shown = isOwnStyle(style) ? inLargeUnits(String(text)) : String(text);
    component.addChild(takeFly(x, y)).startText(shown, time, dir, color, style, ownerId === GConst.myId);
  }

  /** Cancels the banners that have not appeared yet. */
  removeEffectSkill(): void {
    this.banners.cancel();
  }

  protected stepTexts(dt: number): void {
    this.texts.step(dt);
  }

  protected stepBanners(): void {
    this.banners.step();
  }

  // biome-ignore format: compact arguments
  private showHitTexts(
    victim: DragonMonster, attacker: DragonMonster | null, value: number, flag: number, skillid: number, gank: number, extra: number,
  ): void {
    const { WHITE } = ColorConst;
    // A word is never added to another number.
    const showWord = (word: string, style: string) => this.showFly(word, victim.id, style, victim, WHITE, BY_FACING, TEXT_TIME, gank);
    if (flag & HitFlag.DODGE) showWord(GetTextUtil.gettext('闪'), DODGE_STYLE);
    const look = lookOfHit(dealerOf(attacker), value, flag, skillid);
    if (!look) return;
    if (look.style === EXECUTE_STYLE) showWord(GetTextUtil.gettext('斩'), EXECUTE_STYLE);
    else {
      const twice = isOwnStyle(look.style) && attacker?.getStyle() === TWIN_STRIKER && attacker.getAttack();
      const show = twice ? this.showFly2 : this.showFly;
      show.call(this, value, victim.id, look.style, victim, WHITE, BY_FACING, TEXT_TIME, gank, extra);
    }
    if (!look.shake) return;
    if (HitDisplay.DEBUG_BATTLE) console.log('= > [BattleManager] shake ', look.style, look.shake);
    shakeMap.I.shakeMap(SHAKE_BY_TABLE, look.shake);
  }

  private showShieldLoss(id: number, shield: number): void {
    const shields = this.mUpdateDic;
    const loss = (shields.get(id) ?? 0) - shield;
    if (loss > 0 && shields.has(id)) use('ObjectManager').getInstance().addS_DunFlyOne(-loss, id);
    for (const known of shields.keys()) if (known === id || !GameSceneManager.getMonster(known)) shields.delete(known);
    if (shield) shields.set(id, shield);
  }

  /** At most one try a second; one that fails counts too. */
  private yuYinPlayer({ type, chance }: { type: number; chance: number }): void {
    if (clock.now <= this.signTime) return;
    this.signTime = clock.now + VOICE_GAP;
    if (randomInt(0, 9) >= chance) return;
    const { music } = use('JueseManager').getBattleRoleMusic(type);
    const sounds = use('GameSoundManager');
    if (music) sounds.I.playSND(music, sounds.SOUND_TYPE_RENWU);
  }
}
