/*
 * Shows, replaces and ends the skeletal effects of time stops. An effect is entered in the map and
 * put into its layer at once, while its style loads; its scale, its animation and its end are set
 * only after loading. Its play mode, kept in its timer field, decides how it ends: after one play,
 * after a number of milliseconds, or through a later removal.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { use } from '@/core/registry';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { viewPortCtrl } from '@/scene/map/viewPortCtrl';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import { getAvatar } from './getAvatar';
import { spaceTimerN } from './spaceTimerN';

const ONCE = 0;
const REMOVE = -999;
/** Play modes that last until the fight, the floor or the run ends. */
const LASTING = [-1, -2, -3];
/** The dragon's strike stands beside the attacked monster. */
const DRAGON = { style: '52001_2', x: 100, y: -50, scale: 0.15 };

const onTop = (effect: spaceTimerN) => GameSceneManager.avatarLayer.addChild(effect);

/** Where an effect goes, by layer mode. */
const LAYERS: Readonly<Record<number, ((effect: spaceTimerN, actor: DragonMonster) => unknown) | undefined>> = {
  [-1]: (effect) => GameSceneManager.avatarLayer.addChildAt(effect, 0),
  0: onTop,
  2: onTop,
  5: onTop,
  1: (effect, actor) => {
    const layer = GameSceneManager.avatarLayer;
    // The effect takes the actor's index and so lies just below it: with the actor at 3, the
    // effect goes to 3 and the actor moves to 4. An actor outside this layer gives -1, which is
    // raised to 0.
    layer.addChildAt(effect, Math.max(0, layer.children.indexOf(actor)));
  },
  4: (effect, actor) => {
    effect.pos(0, 0, AvatarCons.DIR_TR);
    actor.addOnceEffect(effect);
  },
  6: (effect) => {
    const { width, height } = viewPortCtrl.I.viewRect;
    effect.position.set(width / 2, height / 2);
    GameSceneManager.staticEffectLayer.addImg(effect);
  },
};

/** The skeletal effects of time stops, one for each style, actor code and animation. */
export class SkeletalEffects {
  readonly mDic = new Map<string, spaceTimerN>();

  show([code = '', style = '', animation = '', layer, mode]: readonly (string | undefined)[]): void {
    const key = `${style}__${code}__${animation}`;
    this.del_mDic(key);
    // Mode -999 only removes the effect of this key, so no actor is looked up.
    const [actor] = Number(mode) === REMOVE ? [] : getAvatar(code);
    if (!actor) return;
    // A late call from an effect that has been replaced must not drop its successor, so the entry
    // goes only while it is still this effect.
    const effect: spaceTimerN = new spaceTimerN(() => this.mDic.get(key) === effect && this.mDic.delete(key));
    effect.timer = Number(mode) || ONCE;
    this.mDic.set(key, effect);
    effect.position.set(actor.x, actor.y);
    effect.flashFace(actor.curFace());
    LAYERS[Number(layer)]?.(effect, actor);
    effect.setDStyle(style, () => this.showSkillEff5(effect, code, style, animation), this);
  }

  del_mDic(key: string): void {
    this.mDic.get(key)?.recycle();
  }

  removeAll(playMode: number): void {
    for (const effect of this.mDic.values()) if (effect.timer === playMode) effect.recycle();
  }

  /** Its style has loaded. */
  private showSkillEff5(effect: spaceTimerN, code: string, style: string, animation: string): void {
    // Looked up again, since the actor may have left while the style was loading.
    const [actor] = getAvatar(code);
    if (!actor || (style === DRAGON.style && !besideTarget(effect, actor))) {
      effect.recycle();
      return;
    }
    const row = style === DRAGON.style ? undefined : LocalConfig.longgu_tx[style];
    if (row) effect.setPlayScale(Number(row.type_mul));
    if (LASTING.includes(effect.timer)) return;
    if (effect.timer === ONCE) effect.playAction(animation, -1, effect.recycle, effect);
    else {
      effect.playAction(animation);
      effect.endAfter(effect.timer);
    }
  }
}

/** False when no monster is being attacked. */
function besideTarget(effect: spaceTimerN, actor: DragonMonster): boolean {
  const monster = use('BattleManager').getInstance().getAttackMonster();
  if (!monster) return false;
  const toRight = monster.x > (GameSceneManager.getPlayer() ?? actor).x;
  const dir = toRight ? AvatarCons.DIR_R : AvatarCons.DIR_L;
  actor.setdir(dir);
  // With the player at x 200 and the monster at 500, 300, the effect stands at 400, 250 and faces
  // right.
  effect.pos(monster.x + (toRight ? -DRAGON.x : DRAGON.x), monster.y + DRAGON.y, dir);
  effect.setPlayScale(DRAGON.scale);
  return true;
}
