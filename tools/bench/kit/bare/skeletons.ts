/*
 * Joins DragonBones to PixiJS: the factory builds armatures whose displays are containers, and a
 * slot keeps one sprite or mesh in such a container up to date through the hooks that the runtime
 * calls. Skeleton and atlas have to be parsed under a common name before an actor is started.
 * Started armatures hang on the factory's clock, so advancing its DragonBones instance moves them
 * all.
 */
import {
  Armature,
  BaseFactory,
  BaseObject,
  BlendMode,
  type BuildArmaturePackage,
  type DeformVertices,
  DisplayType,
  DragonBones,
  type IArmatureProxy,
  Slot,
  type SlotData,
  TextureAtlasData,
  TextureData,
} from '@cocos/dragonbones-js';
import { Container, Matrix, Mesh, MeshGeometry, Rectangle, Sprite, Texture } from 'pixi.js';

/** The skeletal runtime and the drawing package joined the plain way: what the engine's own actors are compared with. */

type Picture = Sprite | Mesh<MeshGeometry>;

class BareSlot extends Slot {
  /**
   * The runtime pools objects under the string of their class, so every pooled class needs a
   * string of its own; a shared one would mix the pools.
   */
  static override toString = () => '[class BareSlot]';
  private readonly matrix = new Matrix();

  private get picture(): Picture {
    // While the slot shows nothing, the raw display steps in, so that the hooks have an object to
    // work on.
    return this._display ?? this._rawDisplay;
  }

  private get actor(): Container {
    return this._armature.display as Container;
  }

  protected override _initDisplay(): void {}
  protected override _disposeDisplay(): void {}
  protected override _onUpdateDisplay(): void {}

  protected override _addDisplay(): void {
    this.actor.addChild(this.picture);
  }

  protected override _replaceDisplay(former: Picture): void {
    // The former picture has to be a child still when its index is asked for, so it leaves only
    // after the new one has taken its place.
    this.actor.addChildAt(this.picture, this.actor.getChildIndex(former));
    former.removeFromParent();
  }

  protected override _removeDisplay(): void {
    this.picture.removeFromParent();
  }

  protected override _updateZOrder(): void {
    // setChildIndex throws beyond the last child, so the order is capped: order 5 among 3 children
    // becomes index 2.
    this.actor.setChildIndex(this.picture, Math.min(this._zOrder, this.actor.children.length - 1));
  }

  override _updateVisible(): void {
    this.picture.visible = this._parent.visible && this._visible;
  }

  protected override _updateBlendMode(): void {
    this.picture.blendMode = this._blendMode === BlendMode.Add ? 'add' : 'normal';
  }

  protected override _updateColor(): void {
    this.picture.alpha = this._colorTransform.alphaMultiplier;
  }

  protected override _updateFrame(): void {
    const { picture } = this;
    // A negative index means that the slot shows nothing; the picture then gets the empty texture
    // and is hidden.
    const data = this._displayIndex < 0 ? null : (this._textureData as BarePicture | null);
    picture.texture = data?.texture ?? Texture.EMPTY;
    if (data && picture instanceof Mesh) this.cutMesh(picture);
    // Has the runtime work out the visibility again, which undoes an earlier hiding by the other
    // branch.
    if (data) this._visibleDirty = true;
    else picture.visible = false;
  }

  private cutMesh(mesh: Mesh<MeshGeometry>): void {
    const { offset, data } = this._deformVertices.verticesData!;
    const { intArray, floatArray } = data as unknown as { intArray: Int16Array; floatArray: Float32Array };
    // The header holds the vertex count, the triangle count and the start in the float array; the
    // indices begin four entries in.
    const [count, triangles, from] = intArray.subarray(offset, offset + 3) as unknown as [number, number, number];
    // The mask reads a signed 16-bit entry as unsigned, so -30000 means 35536. The uvs lie behind
    // one pair of floats per vertex: with 4 vertices from 100 on, they start at 108.
    const start = (from & 0xffff) + count * 2;
    // Only gives the array its size; _updateMesh fills it, called for by verticesDirty below.
    mesh.geometry.positions = new Float32Array(count * 2);
    mesh.geometry.uvs = floatArray.slice(start, start + count * 2);
    mesh.geometry.indices = Uint32Array.from(intArray.subarray(offset + 4, offset + 4 + triangles * 3));
    // The bones' global matrices already bring the points into the armature's space, so a
    // transform on the mesh would move them twice.
    this._identityTransform();
    this._deformVertices.verticesDirty = true;
  }

  /** Every mesh of the sample's actors hangs on bones by weights. */
  protected override _updateMesh(): void {
    const { bones, verticesData } = this._deformVertices as DeformVertices;
    const { offset, data, weight } = verticesData!;
    const { intArray, floatArray } = data as unknown as { intArray: Int16Array; floatArray: Float32Array };
    const { positions } = (this.picture as Mesh<MeshGeometry>).geometry;
    // Skips two header entries and the list of bones: with the weights at 50 and 3 bones, the
    // first vertex starts at 55.
    let at = weight!.offset + 2 + bones.length;
    let value = intArray[weight!.offset + 1]! & 0xffff;
    for (let i = 0; i < intArray[offset]!; i++) {
      let x = 0;
      let y = 0;
      // Each vertex gives its number of bones and then their indexes, and for each bone three
      // floats: weight, x and y. A vertex on two bones moves `at` by 3 and `value` by 6, so both
      // must be read in step.
      for (let left = intArray[at++]!; left > 0; left--) {
        const { a, b, c, d, tx, ty } = bones[intArray[at++]!]!.globalTransformMatrix;
        const share = floatArray[value++]!;
        const localX = floatArray[value++]!;
        const localY = floatArray[value++]!;
        x += (a * localX + c * localY + tx) * share;
        y += (b * localX + d * localY + ty) * share;
      }
      positions[i * 2] = x;
      positions[i * 2 + 1] = y;
    }
    // The positions were changed in place, which PixiJS doesn't notice; without this call the old
    // points would be drawn.
    (this.picture as Mesh<MeshGeometry>).geometry.getBuffer('aPosition').update();
  }

  override _updateGlueMesh(): void {}

  protected override _updateTransform(): void {
    const { a, b, c, d, tx, ty } = this.globalTransformMatrix;
    const { _pivotX: x, _pivotY: y } = this;
    const scale = (this._textureData?.parent.scale ?? 1) * this._armature.armatureData.scale;
    // Only the picture is scaled, not the pivot: unrotated, with scale 0.5, tx 100 and pivot 10,
    // it is drawn at half its size from 90.
    this.matrix.set(a * scale, b * scale, c * scale, d * scale, tx - (a * x + c * y), ty - (b * x + d * y));
    this.picture.setFromMatrix(this.matrix);
  }

  protected override _identityTransform(): void {
    this.picture.setFromMatrix(this.matrix.identity());
  }
}

class BarePicture extends TextureData {
  static override toString = () => '[class BarePicture]';
  texture!: Texture;
}

class BareAtlas extends TextureAtlasData {
  static override toString = () => '[class BareAtlas]';
  override createTexture = () => BaseObject.borrowObject(BarePicture);
}

/**
 * Serves both as the runtime's event manager and as the proxy of the armatures, and reports no
 * listeners.
 */
const silent = {
  dbInit() {},
  dbClear() {},
  dbUpdate() {},
  hasDBEventListener: () => false,
  dispatchDBEvent() {},
} as unknown as IArmatureProxy;

export class BareFactory extends BaseFactory {
  constructor() {
    super();
    this._dragonBones = new DragonBones(silent);
  }

  /** An actor that plays for ever. */
  start(skeleton: string, motion: string): Container {
    return this.startArmature(skeleton, motion).display as Container;
  }

  startArmature(skeleton: string, motion: string): Armature {
    const armature = this.buildArmature(this.getDragonBonesData(skeleton)!.armatureNames[0]!, skeleton)!;
    // Without this clock, advanceTime would not reach the armature.
    armature.clock = this.clock;
    armature.animation.play(motion, 0);
    return armature;
  }

  protected override _buildTextureAtlasData(data: TextureAtlasData | null, picture: Texture): TextureAtlasData {
    // The base class calls this twice: first without data, to get an empty atlas to parse into,
    // then with the parsed one and its picture. The cast holds because BareAtlas creates its
    // textures as BarePicture.
    for (const part of Object.values(data?.textures ?? {}) as BarePicture[]) {
      const { x, y, width, height } = part.region;
      part.texture = new Texture({ source: picture.source, frame: new Rectangle(x, y, width, height) });
    }
    return data ?? BaseObject.borrowObject(BareAtlas);
  }

  protected override _buildArmature(data: BuildArmaturePackage): Armature {
    const armature = BaseObject.borrowObject(Armature);
    armature.init(data.armature, silent, new Container(), this._dragonBones);
    return armature;
  }

  protected override _buildSlot({ armature: own }: BuildArmaturePackage, data: SlotData, armature: unknown): Slot {
    const slot = BaseObject.borrowObject(BareSlot);
    // A slot with a mesh anywhere in the default skin gets a mesh besides its sprite; otherwise
    // the sprite fills both places.
    const bends = own.defaultSkin?.getDisplays(data.name)?.some((one) => one?.type === DisplayType.Mesh);
    const picture = new Sprite();
    slot.init(data, armature as never, picture, bends ? new Mesh({ geometry: new MeshGeometry({}) }) : picture);
    return slot;
  }
}
