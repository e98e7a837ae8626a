import { Container, NineSliceSprite, Sprite, Texture } from 'pixi.js';
import { res } from '@/engine/res';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { HouseBagData } from '../HouseBagData';
import { HouseConfig } from '../HouseConfig';
import { HouseData } from '../HouseData';
import { StreelSet } from '../StreelSet';
import type { Streel_splace } from './Streel_splace';

/** The picture of the dormitory at a level without a row. */
const DORMITORY = 1001;
const FRAME_EDGE = 10;

/** One building on the street, with the coloured squares under it. */
export class StreelObj_house {
  private static readonly _pool_block: Sprite[] = [];
  /** The frame of the selected building. */
  private static house_Squ_face: NineSliceSprite | null = null;

  item: HouseBagData | null = null;
  view_green = false;
  view_red = false;
  private _build_id = -1;
  private curBlockType: number = StreelSet.BLOCK_V_EMPTY;
  private readonly house_root = new Container();
  private readonly house_Img = new Sprite(Texture.EMPTY);
  private house_Squ: Sprite[] = [];
  private squX_view = -1;
  private squY_view = -1;
  /** The picture on show. */
  private _dataUrl = '';

  constructor(private readonly view: Streel_splace) {}

  get build_id(): number {
    return this._build_id;
  }

  get layerType(): number {
    return this.item?.jzsx_x2_layer ?? StreelSet.HOUSE_LAYER_F;
  }

  init(id: number): void {
    this._build_id = id;
    const item = (this.item = HouseData.I.getBulidByID(id) ?? null);
    if (!item) {
      console.error('= > [StreelObj_house] 无法创建放置实例 . ID : ', id);
      return;
    }
    this.house_Img.label = `jz${id}`;
    this.house_Img.texture = Texture.EMPTY;
    this._dataUrl = '';
    this.house_root.addChild(this.house_Img);
    this.setPos_squ(item.squX_doc, item.squY_doc);
  }

  /** The dormitory's changes with the level of the home. */
  imgUrl(): string {
    return cacheCDN.UI_Group_jiayuanxitong_2().markUrl(this.imageName());
  }

  isInit_imgUrl(): boolean {
    return this._dataUrl !== '' && this._dataUrl === this.imgUrl();
  }

  setTexture(picture: Texture | null, url: string): void {
    if (picture && this.item && url === this.imgUrl()) this.useHouseView();
  }

  useHouseView(): void {
    const picture = res.getRes<Texture>(this.imgUrl());
    if (!picture) return;
    this._dataUrl = this.imgUrl();
    this.house_Img.texture = picture;
    this.fitPicture();
  }

  /** Where its middle stands on the street. */
  get middle(): number {
    return this.view.viewPosX((this.item?.squX ?? 0) + (this.item?.jzfg_row ?? 0) / 2);
  }

  /** Between two points of the street, and without its picture. */
  isMissing(left: number, right: number): boolean {
    if (!this.item || this.isInit_imgUrl()) return false;
    const { squX, jzfg_row } = this.item;
    return this.view.viewPosX(squX) < right && this.view.viewPosX(squX + jzfg_row) > left;
  }

  setRootLayer(layer: Container): void {
    layer.addChild(this.house_root);
  }

  /** Swaps places with the topmost building of its layer. */
  toTopLayer(): void {
    const layer = this.house_root.parent;
    const top = layer?.children.at(-1);
    if (layer && top && top !== this.house_root) layer.swapChildren(this.house_root, top);
  }

  setPos_squ(column: number, row = 0): void {
    if (!this.item) return;
    this.item.squX = column;
    this.item.squY = row;
    if (column === this.squX_view && row === this.squY_view) return;
    this.squX_view = column;
    this.squY_view = row;
    this.house_root.position.set(this.view.viewPosX(column), this.view.viewPosY(row));
  }

  getPos_squX(): number {
    return this.item?.squX ?? 0;
  }

  flashView(): void {
    if (this.item) this.house_root.x = this.view.viewPosX(this.item.squX);
  }

  /** The stage has another size. */
  resize(): void {
    this.squX_view = -1;
    this.setPos_squ(this.item?.squX ?? 0, this.item?.squY);
    this.fitPicture();
    const kind = this.curBlockType;
    this.curBlockType = StreelSet.BLOCK_V_EMPTY;
    this.useBlockView(kind);
  }

  toSel(on: boolean): void {
    this.view_green = on;
    if (on) this.flashMashF();
  }

  toCollide(on: boolean): void {
    this.view_red = on;
  }

  /** Red wins over green. */
  viewBlock(): void {
    const { BLOCK_V_RED, BLOCK_V_GREEN, BLOCK_V_EMPTY } = StreelSet;
    this.useBlockView(this.view_red ? BLOCK_V_RED : this.view_green ? BLOCK_V_GREEN : BLOCK_V_EMPTY);
    this.flashMashF();
  }

  useBlockView(kind: number): void {
    if (kind === this.curBlockType) return;
    this.cleanBlockView();
    this.curBlockType = kind;
    if (kind !== StreelSet.BLOCK_V_EMPTY && this.item) this.layOutSquares(this.item);
    this.flashMashF(true);
    this.flashBlockView();
  }

  flashBlockView(): void {
    const size = this.view.view_squW();
    const picture = this.maskPicture();
    for (const square of this.house_Squ) {
      square.texture = picture;
      square.setSize(size, size);
    }
    this.paintFrame();
  }

  /** The one frame goes to the selected building; `force` brings it to the top again. */
  flashMashF(force = false): void {
    const frame = (StreelObj_house.house_Squ_face ??= newFrame());
    const isHere = frame.parent === this.house_root;
    if (!this.view_green || !this.item) {
      if (isHere) frame.removeFromParent();
      return;
    }
    if (isHere && !force) return;
    const size = this.view.view_squW();
    const { jzfg_row: across, jzfg_col: high } = this.item;
    frame.setSize(size * across, size * high);
    frame.position.set(0, -size * high);
    this.house_root.addChild(frame);
    this.paintFrame();
  }

  cleanBlockView(): void {
    for (const square of this.house_Squ) square.removeFromParent();
    StreelObj_house._pool_block.push(...this.house_Squ);
    this.house_Squ = [];
  }

  clean(): void {
    this.view_green = this.view_red = false;
    this.cleanBlockView();
    this.flashMashF();
    this.curBlockType = StreelSet.BLOCK_V_EMPTY;
    this._dataUrl = '';
    this.house_Img.texture = Texture.EMPTY;
    this.house_root.removeFromParent();
    this.item = null;
    this._build_id = this.squX_view = this.squY_view = -1;
  }

  touch(column: number, row: number): boolean {
    if (!this.item) {
      console.log('= > [StreelObj_house] 没有指定的数据 , 无法判断点击');
      return false;
    }
    const { squX, squY, jzfg_row, jzfg_col } = this.item;
    return squX <= column && column < squX + jzfg_row && squY <= row && row < squY + jzfg_col;
  }

  /** The nearest column to which it can be dragged. */
  jzSquCan(column: number): number {
    return Math.max(0, Math.min(column, StreelSet.STREEL_SQU_R - (this.item?.jzfg_row ?? 0)));
  }

  private imageName(): string {
    if (this._build_id !== StreelSet.ID_MAIN_JZ) return HouseData.I.imgStr_house2(this.item?.icon ?? 0);
    const level = HouseConfig.I.get_jiayuanxt_sushe_01_ByLv(HouseData.I.get12480_level());
    return HouseData.I.imgStr_houseMain(level?.icon ?? DORMITORY);
  }

  /** In the middle of its squares, on the ground. */
  private fitPicture(): void {
    const { texture } = this.house_Img;
    if (texture === Texture.EMPTY || !this.item) return;
    const [wide, high] = [this.view.view_Size(texture.width), this.view.view_Size(texture.height)];
    this.house_Img.setSize(wide, high);
    this.house_Img.position.set((this.view.view_squW() * this.item.jzfg_row - wide) / 2, -high);
  }

  private layOutSquares({ jzfg_row, jzfg_col }: HouseBagData): void {
    const size = this.view.view_squW();
    for (let row = 0; row < jzfg_col; row++) {
      for (let column = 0; column < jzfg_row; column++) {
        const square = StreelObj_house._pool_block.pop() ?? new Sprite();
        square.label = `bl_c${row}_r${column}`;
        square.position.set(size * column, -size * (row + 1));
        this.house_Squ.push(this.house_root.addChild(square));
      }
    }
    this.house_root.addChild(this.house_Img);
  }

  private maskPicture(): Texture {
    const { BLOCK_V_RED, BLOCK_V_EMPTY } = StreelSet;
    if (this.curBlockType === BLOCK_V_EMPTY) return Texture.EMPTY;
    const name = this.curBlockType === BLOCK_V_RED ? HouseData.I.imgStr_blockRed() : HouseData.I.imgStr_blockGreen();
    return res.getRes<Texture>(cacheCDN.UI_Group_jiayuanxitong_2().markUrl(name)) ?? Texture.EMPTY;
  }

  private paintFrame(): void {
    const frame = StreelObj_house.house_Squ_face;
    const first = this.house_Squ[0];
    if (!frame || frame.parent !== this.house_root || !first) return;
    const { width, height } = frame;
    frame.texture = first.texture;
    frame.setSize(width, height);
  }
}

const newFrame = (): NineSliceSprite =>
  new NineSliceSprite({
    texture: Texture.EMPTY,
    leftWidth: FRAME_EDGE,
    topHeight: FRAME_EDGE,
    rightWidth: FRAME_EDGE,
    bottomHeight: FRAME_EDGE,
  });
