import { AvatarCons } from '@/core/geometry/AvatarCons';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { TimeBattle } from '@/core/time/TimeBattle';
import { uiPkgUtils } from '@/core/util/uiPkgUtils';
import { type Clock, clock } from '@/engine/clock';
import { easeOf } from '@/engine/ease';
import { isOnStage } from '@/engine/onStage';
import { random } from '@/engine/random';
import { res } from '@/engine/res';
import { LP_ResVersion } from '@/res/loaders/LP_ResVersion';
import { PoolManager } from '@/res/pools/PoolManager';
import { GLYPH_PACKAGE, MARK_STRONG, MARK_WEAK, NumberView } from './NumberView';

/** The phases of the motion, in milliseconds: it pops up, holds, settles, and shrinks along an arc. */
const POP = 60;
const HOLD = 50;
const SETTLE = 160;
const ARC = 500;
const PLAY_TIME = POP + HOLD + SETTLE + ARC;
const SIZES = { peak: 2.4, settled: 1.5 };
const COMPANION_SIZES = { peak: 1.44, settled: 0.8 };
const END_SIZE = 0.3;
const ARC_HEIGHT = 80;
const ARC_WIDTH = 60;
const SPREAD = 20;
const SPREAD_STEPS = 4;
const SWEEP_STEP = 1000;
const SWEEP_GRACE = 500;
/** With the tweens, before the game's own steps. */
const FRAME_ORDER = -10;

const sineIn = easeOf('sineIn');
const between = (from: number, to: number, part: number): number => from + (to - from) * part;
const randomSign = (): number => (random() < 0.5 ? -1 : 1);

/** A damage, heal or shield number of glyph images that pops up over an actor and flies off. */
export class RoundFly2 extends NumberView {
  static readonly packageName = GLYPH_PACKAGE;
  static readonly NUM_MAX_FLY = 50;
  static readonly ROUND_FLY_REC = 'ROUND_FLY_REC';
  /** Running pooled numbers, oldest first. */
  static readonly runFlyPool: RoundFly2[] = [];
  /** The numbers in motion, pooled or not. One loop moves them all: a tween for each would cost several times as much. */
  private static readonly moving = new Set<RoundFly2>();
  private static m_boInit = false;
  private static driver: Clock | null = null;
  private static stepPos = 0;
  /** The styles of followers and pets, which are drawn smaller. */
  private static tweenStyle: ReadonlySet<string> = new Set();

  /** The style that it was drawn in. */
  style = '';
  private pooled = false;
  private startTime = Number.NEGATIVE_INFINITY;
  /** Milliseconds into the motion. */
  private spent = 0;
  private sizes = SIZES;
  /** Where it pops up and where it settles. */
  private popX = 0;
  private settledX = 0;
  /** Start, control and end of the arc; it begins and ends at the same height. */
  private readonly arc = { startX: 0, controlX: 0, endX: 0, y: 0 };

  static init(): void {
    RoundFly2.m_boInit = false;
    LP_ResVersion.loadGroup(GLYPH_PACKAGE, RoundFly2.loadComp);
  }

  static doAllFlyDone(): void {
    for (const fly of RoundFly2.runFlyPool.splice(0)) fly.onTweenEnd();
  }

  static cleanEmptyBitMap(): void {
    NumberView.bitMapVec.length = 0;
  }

  private static loadComp(): void {
    uiPkgUtils.addPackage(GLYPH_PACKAGE);
    NumberView.takeGlyphs();
    const companions = ['zhiyuan_crit', 'zhiyuan_hit', 'zhiyuan_skill', 'pet_crit', 'pet_hit', 'pet_skill'];
    RoundFly2.tweenStyle = new Set([...companions, GetTextUtil.gettext('宠')]);
    RoundFly2.m_boInit = true;
  }

  private static driveBy(driver: Clock | null): void {
    RoundFly2.driver?.offFrame(RoundFly2.moveAll);
    RoundFly2.driver = driver;
    driver?.onFrame(RoundFly2.moveAll, null, FRAME_ORDER);
  }

  private static moveAll(dt: number): void {
    const { moving } = RoundFly2;
    for (const fly of moving) {
      if (fly.destroyed) moving.delete(fly);
      else if (fly.spent + dt < PLAY_TIME) fly.pose(fly.spent + dt);
      else {
        fly.pose(PLAY_TIME);
        moving.delete(fly);
        fly.onTweenEnd();
      }
    }
    if (!moving.size) RoundFly2.driveBy(null);
  }

  /** Ends the numbers whose motion never ran or never ended. */
  private static sweep(): void {
    const running = RoundFly2.runFlyPool;
    for (let i = running.length - 1; i >= 0; i--) {
      if (running[i]!.startTime + PLAY_TIME + SWEEP_GRACE < clock.now) running[i]!.onTweenEnd();
    }
    if (!running.length) TimeBattle.I.removeUpdate(RoundFly2.ROUND_FLY_REC);
  }

  /** With the flag it goes back to its pool when it ends. */
  setFlyDoneRecycle(flag: boolean): void {
    this.pooled = flag;
  }

  move(x: number, y: number): void {
    this.position.set(x, y);
  }

  /**
   * Draws the number and starts it; it must be on the stage. The motion is fixed and colours come from the images.
   * @param onSelf the number belongs to the player's own actor, which has styles of its own
   */
  startText(
    text: string,
    _duration = 1500,
    direction = 1,
    _color = 0xffffff,
    style = '',
    onSelf = false,
    mark = 0,
  ): void {
    if (!RoundFly2.m_boInit) {
      // The pictures are on their way, or have failed to load.
      if (!res.isGroupLoading(GLYPH_PACKAGE)) RoundFly2.init();
      this.onTweenEnd();
      return;
    }
    const ownStyle = style === 'dun' || (onSelf && style !== MARK_WEAK && style !== MARK_STRONG);
    this.style = ownStyle ? `s${style}` : style;
    this.draw(text, this.style, mark);
    if (isOnStage(this)) this.newRun(direction);
    if (this.pooled) this.watch();
  }

  recycle(): void {
    RoundFly2.moving.delete(this);
    this.clear();
    this.alpha = 1;
    this.scale.set(1);
    this.position.set(0);
    this.removeFromParent();
    this.pooled = false;
    this.startTime = Number.NEGATIVE_INFINITY;
    const at = RoundFly2.runFlyPool.indexOf(this);
    if (at >= 0) RoundFly2.runFlyPool.splice(at, 1);
  }

  private newRun(direction: number): void {
    const width = this.style === 'crit' ? this.drawnWidth / 2 - 16 : this.drawnWidth;
    // It flies away from what the actor faces.
    let away = 0;
    if (direction === AvatarCons.DIR_R) {
      this.x -= width + 20;
      this.settledX = this.x - 30;
      away = -ARC_WIDTH;
    } else if (direction === AvatarCons.DIR_L) {
      this.x += width;
      this.settledX = this.x + 10;
      away = ARC_WIDTH;
    } else this.settledX = this.x;
    this.popX = this.x;

    RoundFly2.stepPos = (RoundFly2.stepPos + 1) % SPREAD_STEPS;
    const spreadX = SPREAD * RoundFly2.stepPos * randomSign();
    const { arc } = this;
    arc.startX = this.settledX + spreadX;
    arc.controlX = this.x + spreadX;
    arc.endX = arc.startX + away;
    arc.y = this.y + SPREAD * RoundFly2.stepPos * randomSign();

    this.sizes = RoundFly2.tweenStyle.has(this.style) ? COMPANION_SIZES : SIZES;
    this.startTime = clock.now;
    this.pose(0);
    RoundFly2.moving.add(this);
    if (RoundFly2.driver !== clock) RoundFly2.driveBy(clock);
  }

  private pose(ms: number): void {
    this.spent = ms;
    const { peak, settled } = this.sizes;
    if (ms <= POP + HOLD) this.scale.set(between(1, peak, sineIn(Math.min(1, ms / POP))));
    else if (ms <= POP + HOLD + SETTLE) {
      const part = sineIn((ms - POP - HOLD) / SETTLE);
      this.scale.set(between(peak, settled, part));
      this.x = between(this.popX, this.settledX, part);
    } else {
      const part = sineIn((ms - POP - HOLD - SETTLE) / ARC);
      const { startX, controlX, endX, y } = this.arc;
      this.scale.set(between(settled, END_SIZE, part));
      const x = between(between(startX, controlX, part), between(controlX, endX, part), part);
      this.position.set(x, y - 2 * part * (1 - part) * ARC_HEIGHT);
    }
  }

  private watch(): void {
    const running = RoundFly2.runFlyPool;
    if (!running.includes(this)) running.push(this);
    if (running.length > RoundFly2.NUM_MAX_FLY) running[0]!.onTweenEnd();
    if (!TimeBattle.I.haveLogic(RoundFly2.ROUND_FLY_REC)) {
      TimeBattle.I.cycleCall(RoundFly2.sweep, null, RoundFly2.ROUND_FLY_REC, SWEEP_STEP);
    }
  }

  private onTweenEnd(): void {
    if (this.pooled) PoolManager.getInstance().recycle(this);
  }
}
