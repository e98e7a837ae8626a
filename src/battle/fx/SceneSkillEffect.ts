import { GConst } from '@/core/const/GConst';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { use } from '@/core/registry';
import { StringUtil } from '@/core/text/StringUtil';
import { Tween } from '@/engine/Tween';
import type { SceneObject } from '@/scene/objects/SceneObject';
import type { Info_SceneBase } from '@/scene/records/Info_SceneBase';
import { SkillSprite } from './SkillSprite';

const { ACTION_IDLE, DIR_T, DIR_R, DIR_B, DIR_BL, DIR_L } = AvatarCons;
const LOG = '= > [SceneSkillEffect]';

const STANDING_TYPES = [1, 2, 3];
const Move = { FLY: 4, WANDER: 6, DASH: 7 } as const;
/** A single play that stands in place ends after this long at the latest. */
const LONGEST_PLAY = 3000;

/** One straight step: its milliseconds, and the cell it leads to, counted from the start. */
type Step = readonly [ms: number, cell: { x?: number; y?: number }];

// biome-ignore format: one dash a line
const DASHES: Readonly<Record<number, readonly Step[] | undefined>> = {
  [DIR_T]: [[300, { y: -2 }], [200, { x: -2 }], [100, { y: -1 }]],
  [DIR_R]: [[300, { x: 2 }], [200, { y: -2 }], [100, { x: 1 }]],
  [DIR_B]: [[300, { y: 2 }], [200, { x: 2 }], [100, { y: 1 }]],
  [DIR_L]: [[300, { x: -2 }], [200, { y: 2 }], [100, { x: -1 }]],
};
const DASH_REST = 500;
const WANDER_REST = 200;

function wandering(dir: number): Step[] {
  const within =
    (cells: number) =>
    (ms: number): Step => [ms, { x: StringUtil.getRan2(-cells, cells), y: StringUtil.getRan2(-cells, cells) }];
  const down = dir === DIR_BL;
  return [
    [50, down ? { y: 1 } : { x: 1 }],
    ...[100, 150, 150].map(within(1)),
    ...[200, 300, 300].map(within(2)),
    [300, down ? { x: -2, y: 2 } : { x: 2, y: -2 }],
  ];
}

/** An effect that the server has placed: a burst, a lasting area, or one that moves. Its label is its key. */
export class SceneSkillEffect extends SkillSprite {
  /** @param costTime for the standing types: milliseconds, 0 to play once, negative to stay until removed */
  // biome-ignore format: compact arguments
  showSkill(
    owner: SceneObject | null, effectId: number, dir: number, _startX: number, _startY: number, targetX: number,
    targetY: number, target: SceneObject | null, delay = 0, costTime = 0, moveType = 0,
  ): void {
    this.aim(owner, effectId, targetX, targetY, target);
    this.setStyle(effectId);
    this.setPlayOne(false);
    if (STANDING_TYPES.includes(moveType)) this.stand(costTime);
    else if (moveType === Move.FLY && costTime > 0) {
      this.playAction(ACTION_IDLE, -1, false, this.readyrecycle, this, delay);
      this.doMoveType4(costTime);
    } else if (moveType === Move.WANDER && costTime > 0) this.doEffType6(costTime, dir);
    else if (moveType === Move.DASH) this.doMoveType7(dir);
    else this.playAction(ACTION_IDLE, -1, true, this.poolRecycle, this, delay);
  }

  doMoveType4(time: number): void {
    this.fly(time);
  }

  doEffType6(_time: number, dir: number): void {
    this.walk(wandering(dir), WANDER_REST);
  }

  doMoveType7(dir: number): void {
    const dash = DASHES[dir];
    if (!dash && GConst.DEBUG_KPT) console.log(`${LOG} doMoveType7 no type`);
    this.walk(dash, DASH_REST);
  }

  override setInfo(record: Info_SceneBase): void {
    if (GConst.DEBUG_KPT) console.log(`${LOG} set info `);
    super.setInfo(record);
  }

  override readyrecycle(): void {
    Tween.removeTweens(this);
    this.runPlayDoneFun();
    // The callback may have ended it already.
    if (this.isCast) this.poolRecycle();
  }

  /** However it ends, the scene must not keep a pooled effect under its key. */
  override poolRecycle(): void {
    use('BattleManager').removeEffect(this.label, this);
    super.poolRecycle();
  }

  private stand(time: number): void {
    if (time < 0) {
      if (GConst.DEBUG_KPT) console.log(`${LOG} costTime `, time, this.label);
      return;
    }
    Tween.get(this)
      .wait(time || LONGEST_PLAY)
      .call(this.readyrecycle, this);
    if (time > 0) return;
    this.setPlayOne(true);
    if (!this.hasPlayDoneFun()) this.setPlayDoneFun(this.readyrecycle, this);
  }

  private walk(steps: readonly Step[] | undefined, rest: number): void {
    if (!steps || this.isSceneChanged) {
      this.readyrecycle();
      return;
    }
    const start = MapUtil.toLogic(this);
    const tween = Tween.get(this);
    for (const [ms, { x, y }] of steps) {
      const pixel: Record<string, number> = {};
      if (x !== undefined) pixel.x = Math.trunc((start.x + x) * MapUtil.gridWidth);
      if (y !== undefined) pixel.y = Math.trunc((start.y + y) * MapUtil.gridHeight);
      tween.to(pixel, ms);
    }
    tween.wait(rest).call(this.readyrecycle, this);
  }
}
