import { Sprite, type Texture } from 'pixi.js';
import { res } from '@/engine/res';
import { AtlasRES } from '@/res/loaders/AtlasRES';
import { UrlManager } from '@/res/urls/UrlManager';
import type { Info_Scene_Npc } from '../records/Info_Scene_Npc';
import type { SceneMovie } from './SceneMovie';
import { SceneObject } from './SceneObject';

const CYCLE_TIME = 1500;
const STATE_EFFECT_Y = -50;

/** What NPCs and portals share: an effect sheet that loops at a fixed pace, placed by the offsets of the record. */
export abstract class StandingFigure extends SceneObject<Info_Scene_Npc> {
  override mLoadType: number = AtlasRES.LUJIN_RES_EFFECT;
  /** Milliseconds of one cycle. */
  speed = CYCLE_TIME;
  /** An effect above the head. */
  _stateEff: SceneMovie | null = null;
  protected readonly _smTitle = new Sprite({ label: 'title' });
  /** The title picture that is wanted; empty for none. */
  protected _npctitleurl = '';

  constructor() {
    super();
    this.interactiveChildren = false;
  }

  override setInfo(record: Info_Scene_Npc | null): void {
    if (!record) return;
    super.setInfo(record);
    this.speed = CYCLE_TIME;
    this.setStyle(record.clothtid);
  }

  loadTitleComp(texture: Texture | null, url: string): void {
    if (url !== this._npctitleurl) res.destroyRes(url);
    else if (texture) {
      this._smTitle.texture = texture;
      if (!this._smTitle.parent) this.addChild(this._smTitle);
    }
  }

  updateHeadPos(): void {
    if (this._stateEff) this._stateEff.y = STATE_EFFECT_Y;
  }

  override onEnterFrame(): void {
    if (this.mSheet) super.onEnterFrame();
  }

  override recycle(): void {
    this._stateEff?.recycle();
    this._stateEff = null;
    this._npctitleurl = '';
    super.recycle();
  }

  destory(): void {
    this.recycle();
    this.discard();
  }

  protected titleAddress(): string {
    const id = this.mInfo?.titleResID ?? 0;
    return id > 0 ? UrlManager.getMView_Skin('npc', `${id}.png`) : '';
  }

  protected override advance(now: number): void {
    super.advance(now, this.speed);
  }

  /** It never returns to the pool by itself. */
  protected override finishPlay(): void {
    this._isPlayOne = false;
    this.runPlayDoneFun();
  }

  protected override placeFrame(texture: Texture | null): void {
    if (texture) this.mBmp.visible = true;
    this.mBmp.position.set(-(this.mInfo?.py_x ?? 0), -(this.mInfo?.py_y ?? 0));
  }
}
