import type { Container, InstructionSet, Renderer, RenderLayer } from 'pixi.js';
import { type Cell, isSame } from '@/config/archive/cells';
import { GConst } from '@/core/const/GConst';
import { needUIPackage } from '@/core/uiPackages';
import { clock } from '@/engine/clock';
import { listen } from '@/engine/events';
import { Tween } from '@/engine/Tween';
import { UIImage, type UIObject, UIPackage, UIProgress } from '@/engine/ui';
import type { Picture } from '@/engine/ui/Picture';
import type { ComponentDef } from '@/engine/ui/schema';
import type { BuffList } from '../service/battleMessages';
import { ANGER_HERO, AngerBars } from './AngerBars';

const PACKAGE = 'hpBar';
const BarType = { NONE: 0, OTHER: 1, OWN: 2 } as const;
const FRAMES = ['n4', 'n5', 'n6'];
const DRAIN_WIDTH = 58;
const DRAIN_DELAY = 30;
/** Smaller gaps between the drain strip and the fill are not animated. */
const LEAST_DRAIN = 3;
const ANIMATION_TIME = 260;

const animate = (image: UIObject, to: Record<string, number>): Tween =>
  Tween.get(image, { override: true }).to(to, ANIMATION_TIME, 'sineIn');

function setLength(image: UIObject | null, share: number): void {
  if (!image) return;
  Tween.removeTweens(image);
  image.scale.x = share;
}

/** The bar above a fighting unit: hit points with a drain strip, shield, mana, and the hero's anger or energy. */
export class BmProBar extends UIProgress {
  private _type: number = BarType.NONE;
  private _colorType = 0;
  private _maxHp = 0;
  /** The hit points last given; `value` is less while a shield takes up a part of the bar. */
  private _currValue = 0;
  private mpMax = 0;
  /** The current shield. */
  private maxHd = 0;
  private delayHpHandler = -1;
  /** The drain strip is moving. */
  private mUpdate = false;
  /** By monster type; the own bar has none. */
  private frames: UIObject[] = [];
  private drain: UIObject | null = null;
  private shield: UIObject | null = null;
  private mana: UIObject | null = null;
  private angerBars: AngerBars | null = null;
  /** What it shows, from back to front, without their filters; null while that is more than images. */
  private pictures: Picture[] | null = null;

  /** A bar for one of the player's own units, or for another. Its package is part of the first resource group. */
  static create(own: boolean): BmProBar {
    const name = own ? 'ProgressBar2' : 'ProgressBar';
    needUIPackage(PACKAGE);
    UIPackage.setClass(`ui://${PACKAGE}/${name}`, BmProBar);
    return UIPackage.createObject(PACKAGE, name) as BmProBar;
  }

  /** The page of the controller "c1". */
  get colorType(): number {
    return this._colorType;
  }

  set colorType(page: number) {
    if ((page || 0) === this._colorType) return;
    this._colorType = page || 0;
    const colors = this.getController('c1');
    if (colors) colors.selectedIndex = this._colorType;
  }

  /** 1 for another unit's bar, 2 for an own one. */
  setType(type: number): void {
    this._type = type;
  }

  toStatic(): void {
    this.removeFromParent();
    this.angreListerCut();
  }

  setMaxHp(max: number): void {
    this.max = max;
    this._maxHp = this.max;
  }

  setValue(hp: number): void {
    clock.clear(this.delayHpHandler);
    if (this._type !== BarType.NONE) this.value = hp;
    if (this._type === BarType.OTHER) this.delayHpHandler = clock.once(DRAIN_DELAY, this.delayHp, this);
    this._currValue = hp;
    this.delayHd();
  }

  /** Shows with the next `setValue`. */
  setHd(shield: Cell | null | undefined): void {
    this.maxHd = Number(shield) || 0;
  }

  setMpMax(max: number): void {
    this.mpMax = max;
  }

  setMp(mp: number): void {
    const { mana } = this;
    if (!mana) return;
    if (mp > 0 && mp >= this.mpMax) setLength(mana, 1);
    else if (mp > 0) animate(mana, { 'scale.x': mp / this.mpMax });
    else if (mana.scale.x !== 0) animate(mana, { 'scale.x': 0 });
    else setLength(mana, 0);
  }

  monsterType(type: number): void {
    if (!this.frames[type]) return;
    for (const [index, frame] of this.frames.entries()) frame.visible = index === type;
  }

  /** Shows the anger or energy of the characters that have it, on the hero's bar only. */
  angreListerAdd(jsId: Cell = ANGER_HERO, unitId: Cell = GConst.myId): void {
    this.angerBars?.listen(isSame(unitId, GConst.myId) ? Number(jsId) : 0);
  }

  angreListerCut(): void {
    this.angerBars?.stopListening();
  }

  updateBuff(unitId: Cell, buffs: BuffList | null | undefined): void {
    this.angerBars?.updateBuff(unitId, buffs);
  }

  /** Ends the drain animation where it stands. */
  closeTW(): void {
    clock.clear(this.delayHpHandler);
    if (this.drain) Tween.removeTweens(this.drain);
    this.mUpdate = false;
  }

  recycle(): void {
    this.toStatic();
    this._type = BarType.NONE;
    this._colorType = this._maxHp = this._currValue = this.maxHd = 0;
    this.resetImages();
  }

  /** A crowded fight lists the bars of all units in nearly every frame, so plain images take a short cut. */
  override collectRenderablesSimple(instructions: InstructionSet, renderer: Renderer, layer: RenderLayer): void {
    if (!this.pictures) super.collectRenderablesSimple(instructions, renderer, layer);
    else for (const picture of this.pictures) picture.collectView(instructions, renderer, layer);
  }

  protected override constructed(def: ComponentDef): void {
    super.constructed(def);
    this.touchable = false;
    for (const child of this.children) this.watchChild(child);
    listen(this, 'childAdded', this.watchChild, this);
    listen(this, 'childRemoved', this.listPictures, this);
    this.frames = FRAMES.flatMap((name) => this.getChild(name) ?? []);
    this.drain = this.getChild('n7');
    this.shield = this.getChild('hdbar');
    this.mana = this.getChild('mpbar');
    const [anger, superMode, energy] = [1, 2, 3].map((no) => this.getChild(`angerbar${no}`) as UIProgress | null);
    if (anger && superMode && energy) this.angerBars = new AngerBars(this, anger, superMode, energy);
    const title = this.getChild('title');
    if (title) title.visible = false;
    this.resetImages();
  }

  protected override disposing(): void {
    this.closeTW();
    this.angerBars?.dispose();
    super.disposing();
  }

  private resetImages(): void {
    this.closeTW();
    this.monsterType(0);
    // Most units never have a shield.
    if (this.shield) this.shield.visible = false;
    setLength(this.shield, 0);
    setLength(this.mana, 0);
    if (this.drain) this.drain.width = DRAIN_WIDTH;
  }

  private watchChild(child: Container): void {
    listen(child, 'visibleChanged', this.listPictures, this);
    this.listPictures();
  }

  private listPictures(): void {
    const shown = this.children.filter((child) => child.visible);
    this.pictures = shown.every((child) => child instanceof UIImage) ? shown.map((image) => image.view) : null;
  }

  /** Lets the drain strip follow the fill. A burst of hits makes one animation. */
  private delayHp(): void {
    const { drain } = this;
    if (!drain || this.mUpdate) return;
    const fill = this.bar as UIImage;
    const width = Math.trunc(fill.width * fill.fillAmount);
    if (drain.width - width < LEAST_DRAIN && width !== 0) return;
    this.mUpdate = true;
    animate(drain, { width }).call(this.closeDrain, this);
  }

  private closeDrain(): void {
    this.mUpdate = false;
  }

  /** The shield extends the hit points; where both exceed the maximum, the whole bar stands for more. */
  private delayHd(): void {
    const { shield, maxHd, value, max } = this;
    if (!shield) return;
    if (maxHd > 0) {
      shield.visible = true;
      const whole = maxHd + value >= max ? this._maxHp + maxHd : max;
      const reach = Math.min(1, (maxHd + value) / whole);
      this.value = (value / whole) * max;
      if (shield.scale.x === 0) setLength(shield, reach);
      else animate(shield, { 'scale.x': reach });
    } else if (shield.scale.x > 0) {
      this.value = this._currValue;
      this.maxHd = 0;
      animate(shield, { 'scale.x': 0 });
    }
  }
}
