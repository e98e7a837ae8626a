import { EffectManager } from '@/battle/fx/EffectManager';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { setzdjnBuff } from '@/core/geometry/capturePlace';
import { use } from '@/core/registry';
import type { UIObject } from '@/engine/ui';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import type { DragonMonster } from '@/scene/objects/DragonMonster';

export type Offset = readonly [x: number, y: number];

export const LOOP_CYCLE = 1500;
export const OVER_MONSTER: Offset = [0, -120];

/** The monster that the player is attacking. */
export const captureTarget = (): DragonMonster | null =>
  GameSceneManager.getMonster(use('BattleManager').getInstance().getAttackMonsterUID()) ?? null;

/** Where the placement table puts an effect on a monster, moved by `shift`; `otherwise` when it has no row. */
export function placeOn(monster: DragonMonster, effect: number, otherwise: Offset, shift: Offset = [0, 0]) {
  const place = setzdjnBuff(effect, monster.getInfo()?.id ?? 0);
  if (!place) return { x: otherwise[0], y: otherwise[1], scale: 1 };
  return { x: place.zdjn_PointX + shift[0], y: place.zdjn_PointY + shift[1], scale: place.scale };
}

/** Does nothing while an effect of that key plays. */
export function loopOn(monster: DragonMonster, effect: number, key: string, otherwise: Offset): void {
  if (EffectManager.getEffMsg(key)) return;
  const { x, y, scale } = placeOn(monster, effect, otherwise);
  EffectManager.playLoopEffectScale(monster, effect, x, y, key, LOOP_CYCLE, scale, scale);
}

/** A pooled figure for a window. It has a look but no record, so the scene and the boss bar never hear of it. */
export function takeFigure(pool: string, style: number | string, holder: UIObject): DragonMonster {
  const figure = PoolManager.getInstance().create<DragonMonster>(pool)!;
  figure.setStatic();
  figure.setShadow(false);
  figure.setDStyle(style, () => figure.playAction(AvatarCons.ACTION_IDLE));
  return holder.addChild(figure);
}

export function giveBack(figure: DragonMonster | null): null {
  if (!figure) return null;
  figure.tint = 0xffffff;
  PoolManager.getInstance().recycle(figure);
  return null;
}
