import { Container, Point, type PointData, Sprite, Texture } from 'pixi.js';
import { type Cell, isPositive, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { L_Item } from '@/config/tables/L_Item';
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import { LightSprite } from '@/engine/batch/LightSprite';
import { res } from '@/engine/res';
import { Tween } from '@/engine/Tween';
import { view } from '@/engine/ui';
import { ResManager } from '@/res/pools/ResManager';

const PLAIN_PLATE = view('common', 'balck_2');
const PLATES: Readonly<Record<number, typeof PLAIN_PLATE | undefined>> = {
  [GConst.QUALITY_ZHIBAO]: view('common', 'balck_3'),
  [GConst.QUALITY_SHENYU]: view('common', 'balck_1'),
};
type Plate = ReturnType<typeof PLAIN_PLATE.createInstance>;

const ICON = { x: -23, y: 50 };
const PLATE_Y = 30;
/** Stands for an item that the tables don't know. */
const UNKNOWN = { x: -16, y: -10, width: 32, height: 32, tint: 0 };
/** Effect and offsets of the light of an item that dropped in the highest quality without being of it. */
const DIVINE_LIGHT = [258003, -110, -310];
const ARC_HEIGHT = 50;
const ARC_TIME = 1000;
const BOB = { top: -10, bottom: 20, down: 700, up: 900 };

/** An item on the ground: its icon, its name on a plate and its light. It is thrown in an arc and then bobs. */
export abstract class GroundItem extends Container {
  id = 0;
  /** Pieces in it. */
  num = 0;
  quality = 0;
  /** The key of its cell, set by the scene. */
  data: unknown = null;
  readonly logicPoint = new Point();

  /** Begins the key of its light. */
  protected abstract readonly lightPrefix: string;
  private readonly effectLayer = this.addChild(new Container());
  private readonly icon = this.addChild(new LightSprite(ICON));
  private readonly plates = new Map<typeof PLAIN_PLATE, Plate>();
  private plate: Plate | null = null;
  private unknownMark: Sprite | null = null;
  item: L_Item | null = null;
  private dropId = 0;
  private lightKey = '';
  private iconUrl = '';
  private readonly start = new Point();
  private readonly goal = new Point();
  private flown = 0;

  constructor() {
    super({ eventMode: 'none' });
  }

  /** 0 to 1 along the arc. */
  get progress(): number {
    return this.flown;
  }

  set progress(p: number) {
    const { start, goal } = this;
    const along = (from: number, control: number, to: number) =>
      Math.trunc((1 - p) ** 2 * from + 2 * p * (1 - p) * control + p ** 2 * to);
    this.flown = p;
    this.position.set(along(start.x, (start.x + goal.x) >> 1, goal.x), along(start.y, start.y - ARC_HEIGHT, goal.y));
  }

  /** Prepares a pooled object for use. */
  restart(): void {
    this.stopLight();
    this.selectPlate(PLAIN_PLATE).m_n1.text = '';
  }

  setItem(id: number, itemId: Cell, _disappear: number, quality: number): void {
    const item = LocalConfig.getItemLInfo(itemId) ?? null;
    this.item = item;
    this.dropId = id;
    if (item) {
      this.quality = quality;
      const { m_n1: name } = this.selectPlate(PLATES[quality] ?? PLAIN_PLATE);
      name.text = item.name;
      name.color = item.getColor(quality);
      this.loadIcon(Number(itemId) === GConst.ITEM_COIN_FN ? itemId : item.displayid);
    } else {
      this.unknownMark ??= new Sprite({ texture: Texture.WHITE, ...UNKNOWN });
      this.addChild(this.unknownMark);
    }
    this.addLightEff();
  }

  /** Throws it from where it is to the goal, where it begins to bob. */
  abstract playAnimation(goalX: number, goalY: number): void;

  bob(): void {
    const { y } = this;
    this.y = y + BOB.top;
    Tween.get(this, { loop: true, override: true })
      .to({ y: y + BOB.bottom }, BOB.down + this.bobJitter())
      .to({ y: y + BOB.top }, BOB.up + this.bobJitter());
  }

  /** The plates stay for the next use. */
  recycle(): void {
    Tween.removeTweens(this);
    this.num = this.quality = 0;
    this.item = null;
    this.iconUrl = ResManager.instance.changeIconUrl('', this.iconUrl);
    this.stopLight();
    this.icon.texture = Texture.EMPTY;
    this.unknownMark?.removeFromParent();
    this.alpha = 1;
    this.removeFromParent();
  }

  destory(): void {
    this.recycle();
    for (const plate of this.plates.values()) plate.dispose();
    this.plates.clear();
    this.destroy({ children: true });
  }

  /** Milliseconds that are added to each half of the bob. */
  protected bobJitter(): number {
    return 0;
  }

  /** Flies the arc after a delay, becoming fully opaque on the way. */
  protected fly(goal: PointData, delay: number): void {
    this.start.copyFrom(this.position);
    this.goal.copyFrom(goal);
    this.flown = 0;
    Tween.get(this, { override: true }).wait(delay).to({ progress: 1, alpha: 1 }, ARC_TIME).call(this.land, this);
  }

  private land(): void {
    this.addLightEff();
    this.bob();
  }

  private selectPlate(kind: typeof PLAIN_PLATE): Plate {
    const plate = this.plates.get(kind) ?? kind.createInstance();
    this.plates.set(kind, plate);
    this.plate?.removeFromParent();
    plate.position.set(0, PLATE_Y);
    return (this.plate = this.addChild(plate));
  }

  private loadIcon(iconId: Cell): void {
    const url = ResManager.instance.getIconUrl_small(iconId, this.iconUrl);
    const show = (texture: Texture | null): void => {
      if (texture && url === this.iconUrl) this.icon.texture = texture;
    };
    this.iconUrl = url;
    const loaded = res.getRes<Texture>(url);
    if (loaded) show(loaded);
    else res.awaitResByUrl(url, show, null, 'image');
  }

  private addLightEff(): void {
    this.stopLight();
    const own = toParts(this.item?.effect);
    if (own.length < 3 || !isPositive(own[0])) return;
    const divine = this.quality === GConst.QUALITY_SHENYU;
    const raised = divine && Number(this.item?.quality) !== this.quality;
    const [effect = 0, x = 0, y = 0] = raised ? DIVINE_LIGHT : own.map(Number);
    this.lightKey = this.lightPrefix + this.dropId;
    use('EffectManager').playLoopEffect2(this.effectLayer, effect, x, y, this.lightKey);
    this.effectLayer.scale.set(divine ? 2 : 1);
  }

  private stopLight(): void {
    if (this.lightKey) use('EffectManager').removeLoopEffect(this.lightKey);
    this.lightKey = '';
  }
}
