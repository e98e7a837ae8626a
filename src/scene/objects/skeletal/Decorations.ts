import type { Sprite, Texture } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { needUIPackage } from '@/core/uiPackages';
import { LightSprite } from '@/engine/batch/LightSprite';
import { res } from '@/engine/res';
import { Tween } from '@/engine/Tween';
import { type UIComponent, view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { PoolManager } from '@/res/pools/PoolManager';
import { UrlManager } from '@/res/urls/UrlManager';
import type { DragonMonster } from '../DragonMonster';
import type { SceneMovie } from '../SceneMovie';
import { sizeOf } from './looks';

const CHAT_VIEW = view('dixiacheng_fuben', 'chat');
const CHAT = { x: -100, y: -250, fadeTime: 500, picture: 'img_chat.png' };
const MARK = { x: -30, y: -230, fadeTime: 1000 };
const SHADOW = { x: -28, y: -10 };

/** A picture of a UI folder, empty until it has arrived. */
function loadedPicture(folder: string, name: string): Sprite {
  const sprite = new LightSprite({ label: name });
  cacheCDN.getResByUrl(UrlManager.getMView_Skin(folder, `${name}.png`), (_url, texture: Texture | null) => {
    if (texture) sprite.texture = texture;
  });
  return sprite;
}

/** What a skeletal actor shows beside its body: shadow, exclamation mark, chat bubble and dash smoke. */
export class Decorations {
  isShowShadow = true;
  private mShadow: Sprite | null = null;
  private mTanhao: Sprite | null = null;
  private mTopChatCom: UIComponent | null = null;
  private yanWu: SceneMovie | null = null;

  constructor(private readonly actor: DragonMonster) {}

  get hasChat(): boolean {
    return this.mTopChatCom !== null;
  }

  showShadow(): void {
    const { actor } = this;
    const row = actor.typeHuman() ? null : actor.monsterData();
    const size = row ? sizeOf(row).shadow : 1;
    const shadow = (this.mShadow ??= loadedPicture('mainUI', 'shadow'));
    shadow.width = GConst.SHADOW_WIDTH * size;
    shadow.height = GConst.SHADOW_HEIGHT * size;
    shadow.position.set(SHADOW.x * size, SHADOW.y * size);
    shadow.visible = this.isShowShadow;
    if (!shadow.parent) actor.addChildAt(shadow, 0);
  }

  showMark(visible: boolean): void {
    const { actor } = this;
    const mark = (this.mTanhao ??= loadedPicture('common', 'tanhao'));
    if (actor.misMy && actor.typeHuman()) mark.position.set(MARK.x, MARK.y);
    else mark.position.set(0);
    actor.addChild(mark);
    mark.visible = visible;
    mark.alpha = 1;
    Tween.get(mark, { override: true }).to({ alpha: 0 }, MARK.fadeTime);
  }

  setChat(text: string, ms: number): void {
    const { actor } = this;
    if (!needUIPackage(CHAT_VIEW.packageName)) return;
    const bubble = (this.mTopChatCom ??= actor.addChild(CHAT_VIEW.createInstance()));
    const { m_n0: background, m_n2: line } = bubble as ReturnType<typeof CHAT_VIEW.createInstance>;
    background.url = cacheCDN.battle().markUrl(CHAT.picture);
    line.text = text;
    bubble.alpha = 0;
    bubble.position.set(CHAT.x, CHAT.y);
    Tween.get(bubble, { override: true })
      .to({ alpha: 1 }, CHAT.fadeTime)
      .wait(ms)
      .to({ alpha: 0 }, CHAT.fadeTime)
      .call(actor.destoryTopChat, actor);
  }

  removeChat(): void {
    const bubble = this.mTopChatCom;
    if (!bubble) return;
    this.mTopChatCom = null;
    Tween.removeTweens(bubble);
    bubble.dispose();
    res.destroyRes(UrlManager.getMView_Skin(CHAT_VIEW.packageName, CHAT.picture));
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
