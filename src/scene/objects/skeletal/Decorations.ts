/*
 * Adds to a skeletal actor the small displays that go with its body. The shadow and the mark are
 * created at their first use and then kept, while each chat text gets a new bubble and the smoke
 * movie goes back to its pool once it has played. Pictures arrive through a callback, so a sprite
 * may be placed and shown before its texture is there.
 */
import type { Sprite, Texture } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { LightSprite } from '@/engine/batch/LightSprite';
import { Tween } from '@/engine/Tween';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { PoolManager } from '@/res/pools/PoolManager';
import { UrlManager } from '@/res/urls/UrlManager';
import type { DragonMonster } from '../DragonMonster';
import type { SceneMovie } from '../SceneMovie';
import { SpeechBubble } from '../unit/SpeechBubble';
import { sizeOf } from './looks';

const CHAT_FADE = 500;
const MARK = { x: -30, y: -230, fadeTime: 1000 };
const SHADOW = { x: -28, y: -10 };

/** A picture of a UI folder, empty until it has arrived. */
function loadedPicture(folder: string, name: string): Sprite {
  const sprite = new LightSprite({ label: name });
  cacheCDN.getResByUrl(UrlManager.getMView_Skin(folder, `${name}.png`), (_url, texture: Texture | null) => {
    // Without a texture the sprite stays blank, and as its owner keeps it, later calls do not ask
    // for the picture again.
    if (texture) sprite.texture = texture;
  });
  return sprite;
}

/** What a skeletal actor shows beside its body: shadow, exclamation mark, chat bubble and dash smoke. */
export class Decorations {
  isShowShadow = true;
  private mShadow: Sprite | null = null;
  private mTanhao: Sprite | null = null;
  private mTopChatCom: SpeechBubble | null = null;
  private yanWu: SceneMovie | null = null;

  constructor(private readonly actor: DragonMonster) {}

  /**
   * A bubble that has faded by itself is still in the field, so its own state decides, not a null
   * test.
   */
  get hasChat(): boolean {
    return this.mTopChatCom?.isShown ?? false;
  }

  showShadow(): void {
    const { actor } = this;
    const row = actor.typeHuman() ? null : actor.monsterData();
    // The second part of the row's size, in units of 10000: "10000|20000" gives 2, which puts the
    // shadow at (-56, -20).
    const size = row ? sizeOf(row).shadow : 1;
    const shadow = (this.mShadow ??= loadedPicture('mainUI', 'shadow'));
    shadow.width = GConst.SHADOW_WIDTH * size;
    shadow.height = GConst.SHADOW_HEIGHT * size;
    shadow.position.set(SHADOW.x * size, SHADOW.y * size);
    shadow.visible = this.isShowShadow;
    // Index 0 draws it behind the actor's other children.
    if (!shadow.parent) actor.addChildAt(shadow, 0);
  }

  showMark(visible: boolean): void {
    const { actor } = this;
    const mark = (this.mTanhao ??= loadedPicture('common', 'tanhao'));
    if (actor.misMy && actor.typeHuman()) mark.position.set(MARK.x, MARK.y);
    else mark.position.set(0);
    // Adding it again on each call lifts it above children that came later.
    actor.addChild(mark);
    mark.visible = visible;
    mark.alpha = 1;
    Tween.get(mark, { override: true }).to({ alpha: 0 }, MARK.fadeTime);
  }

  setChat(text: string, ms: number): void {
    this.removeChat();
    // A hold of 3000 ms makes 4000 ms in all with the two fades.
    this.mTopChatCom = SpeechBubble.show(this.actor, text, [CHAT_FADE, ms, CHAT_FADE]);
  }

  removeChat(): void {
    this.mTopChatCom?.remove();
    this.mTopChatCom = null;
  }

  showSmoke(effectId: number, x: number, y: number, scale: number): void {
    if (!this.yanWu) {
      this.yanWu = PoolManager.getInstance().create<SceneMovie>(PoolManager.CSceneSkill)!;
      this.yanWu.setPlayDoneFun(this.removeSmoke, this);
    }
    const smoke = this.yanWu;
    smoke.id = effectId;
    smoke.setToPos(x, y);
    if (!smoke.parent) this.actor.addOnceEffect(smoke);
    smoke.setStyle(effectId);
    smoke.setScale(scale);
    smoke.setPlayOne(true);
  }

  renewSmoke(): void {
    if (this.yanWu?.parent) this.yanWu.setPlayOne(true);
  }

  removeSmoke(): void {
    const smoke = this.yanWu;
    // Cleared before recycling, so that no later call here touches a movie that already belongs to
    // the pool.
    this.yanWu = null;
    PoolManager.getInstance().recycle(smoke);
  }

  /** The pictures stay with the object for its next use. */
  reset(): void {
    this.isShowShadow = true;
    if (this.mTanhao) Tween.removeTweens(this.mTanhao);
    this.removeChat();
    this.removeSmoke();
  }
}
