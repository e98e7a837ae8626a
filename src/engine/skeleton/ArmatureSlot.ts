/*
 * Turns the state that the runtime computes for a slot into a Pixi node: a sprite, a mesh or some
 * other container. The runtime calls the overridden hooks when something is dirty. A change of
 * picture goes through _updateFrame, which for a mesh loads the shape and asks for new vertices;
 * _updateMesh then writes the positions, and _updateTransform places the node. Weighted and
 * surface meshes get vertices already in the armature's space, so their node stays at identity.
 * The scratch matrix and the bone matrix array are shared by all slots and hold nothing between
 * calls.
 */
import {
  BlendMode,
  type Bone,
  type DeformVertices,
  Slot,
  type SurfaceData,
  type TextureData,
} from '@cocos/dragonbones-js';
import { type BLEND_MODES, type Container, Matrix, Texture } from 'pixi.js';
import type { AtlasPicture } from './AtlasData';
import { SlotMesh, SlotSprite } from './SlotSprite';

const BLENDS: Partial<Record<BlendMode, BLEND_MODES>> = {
  [BlendMode.Add]: 'add',
  [BlendMode.Erase]: 'erase',
  [BlendMode.Multiply]: 'multiply',
  [BlendMode.Screen]: 'screen',
};

const matrix = new Matrix();

/** The weights of a mesh, as the runtime's types leave them out. */
interface Vertices extends Omit<DeformVertices['verticesData'], 'data'> {
  data: { intArray: Int16Array; floatArray: Float32Array };
}

// Offsets in the runtime's number arrays.
const VERTEX_COUNT = 0;
const TRIANGLE_COUNT = 1;
const FLOAT_OFFSET = 2;
/**
 * Three vertex numbers for each triangle start here, after the header.
 */
const INDICES = 4;
const WEIGHT_FLOATS = 1;
/**
 * The list of the mesh's bones starts here, counted from the weight's own offset; the records of
 * the vertices follow it.
 */
const WEIGHT_BONES = 2;

/** Offsets are kept in 16 bits with a sign. */
const unsigned = (value: number) => (value < 0 ? value + 65536 : value);

const MATRIX_SIZE = 6;
/**
 * A missing bone adds nothing to a vertex, yet its index keeps its place in the array.
 */
const NO_BONE = new Matrix(0, 0, 0, 0);
let boneMatrices = new Float64Array(0);

/** The matrices of bones side by side, in an array that is reused: each is read for many vertices. */
function matricesOf(bones: readonly (Bone | null)[]): Float64Array {
  // Grows and never shrinks: 3 bones need 18 numbers, and a longer array keeps stale numbers
  // behind them.
  if (boneMatrices.length < bones.length * MATRIX_SIZE) boneMatrices = new Float64Array(bones.length * MATRIX_SIZE);
  const out = boneMatrices;
  let at = 0;
  for (const bone of bones) {
    const { a, b, c, d, tx, ty } = bone?.globalTransformMatrix ?? NO_BONE;
    out[at++] = a;
    out[at++] = b;
    out[at++] = c;
    out[at++] = d;
    out[at++] = tx;
    out[at++] = ty;
  }
  // Valid until the next call, which overwrites it.
  return out;
}

/** Draws what the runtime computes for one slot. */
export class ArmatureSlot extends Slot {
  /**
   * The runtime sorts its object pools by this string, so it must differ from that of the base
   * class.
   */
  static override toString(): string {
    return '[class ArmatureSlot]';
  }

  /** What is in the display tree for this slot. */
  node!: Container;
  /** Some animation of its armature may move its vertices. */
  isDeformed = true;
  /**
   * Brings a sprite's picture to the armature's size; meshes scale their vertices instead.
   */
  private textureScale = 1;

  get texture(): Texture | null {
    return (this._textureData as AtlasPicture | null)?.texture ?? null;
  }

  get textureData(): TextureData | null {
    return this._textureData;
  }

  protected override _initDisplay(): void {}

  protected override _disposeDisplay(value: Container, isRelease: boolean): void {
    if (!isRelease && !value.destroyed) value.destroy();
  }

  protected override _onUpdateDisplay(): void {
    // The raw display stands in while the slot shows nothing, so the node can still be hidden or
    // moved.
    this.node = this._display ?? this._rawDisplay;
  }

  protected override _addDisplay(): void {
    (this._armature.display as Container).addChild(this.node);
  }

  protected override _replaceDisplay(value: Container): void {
    const parent = this._armature.display as Container;
    // Read before the old display is taken out, so that the new one gets its place in the drawing
    // order; an old display that is not in this parent puts the new one at the end.
    const index = value.parent === parent ? parent.getChildIndex(value) : parent.children.length;
    if (value.parent === parent) parent.removeChild(value);
    parent.addChildAt(this.node, Math.min(index, parent.children.length));
    this.textureScale = 1;
  }

  protected override _removeDisplay(): void {
    this.node.removeFromParent();
  }

  protected override _updateZOrder(): void {
    const parent = this._armature.display as Container;
    // An index past the end would throw, so with 3 children a z-order of 5 becomes 2.
    const index = Math.min(this._zOrder, parent.children.length - 1);
    if (parent.children[index] !== this.node) parent.setChildIndex(this.node, index);
  }

  override _updateVisible(): void {
    this.node.visible = this._parent.visible && this._visible;
  }

  protected override _updateBlendMode(): void {
    this.node.blendMode = BLENDS[this._blendMode] ?? 'inherit';
  }

  protected override _updateColor(): void {
    const color = this._colorTransform;
    // Clamped because a factor above 1 would spill into the neighbouring channel of the tint: 0.5
    // gives 128, 1.3 gives 255.
    const part = (value: number) => Math.max(0, Math.min(255, Math.round(value * 255)));
    this.node.alpha = Math.max(0, Math.min(1, color.alphaMultiplier));
    this.node.tint =
      (part(color.redMultiplier) << 16) | (part(color.greenMultiplier) << 8) | part(color.blueMultiplier);
  }

  protected override _updateFrame(): void {
    const picture = this._textureData as AtlasPicture | null;
    const deform = this._deformVertices;
    if (this._displayIndex >= 0 && this._display !== null && picture?.texture) {
      this.textureScale = picture.parent.scale * this._armature.armatureData.scale;
      if (this.node instanceof SlotMesh && deform?.verticesData) {
        this.fillMesh(this.node, picture, deform.verticesData as unknown as Vertices);
        return;
      }
      if (this.node instanceof SlotSprite) this.node.texture = picture.texture;
      // The node may have been hidden below while it had no picture, so its visibility has to be
      // worked out again.
      this._visibleDirty = true;
      return;
    }
    if (this.node instanceof SlotMesh || this.node instanceof SlotSprite) {
      this.node.texture = Texture.EMPTY;
      this.node.visible = false;
    }
  }

  protected override _updateMesh(): void {
    const deform = this._deformVertices;
    if (!(this.node instanceof SlotMesh)) return;
    const vertices = deform.verticesData as unknown as Vertices;
    // Null offsets spare the additions when no animation can move these vertices.
    const moved = this.isDeformed && vertices.inheritDeform;
    if (vertices.weight) this.bend(this.node, vertices, moved ? deform.vertices : null);
    else this.deform(this.node, vertices, moved ? deform.vertices : null);
    // The positions were overwritten in place, so the mesh has to be told after they are all
    // written.
    this.node.moved();
  }

  override _updateGlueMesh(): void {}

  protected override _updateTransform(): void {
    const global = this.globalTransformMatrix;
    if (this.node instanceof SlotSprite) {
      this.node.place(global, this.textureScale, this._pivotX, this._pivotY);
    } else if (this.node instanceof SlotMesh) {
      this.node.place(global);
    } else {
      // Copied into Pixi's own matrix class, since the runtime has a different one.
      this.node.setFromMatrix(matrix.set(global.a, global.b, global.c, global.d, global.tx, global.ty));
    }
  }

  protected override _identityTransform(): void {
    // The vertices already contain the movement of the bones; placing the node by its bone too
    // would apply it twice.
    if (this.node instanceof SlotMesh) this.node.place(matrix.identity() as never);
  }

  private fillMesh(mesh: SlotMesh, picture: AtlasPicture, vertices: Vertices): void {
    const { intArray, floatArray } = vertices.data;
    const count = intArray[vertices.offset + VERTEX_COUNT]!;
    const triangles = intArray[vertices.offset + TRIANGLE_COUNT]!;
    // The texture coordinates follow the x and y of all vertices: with 4 vertices at 100, the
    // positions fill 100 to 107 and the coordinates begin at 108.
    const start = unsigned(intArray[vertices.offset + FLOAT_OFFSET]!) + count * 2;
    mesh.setShape(
      floatArray.slice(start, start + count * 2),
      Uint32Array.from(intArray.subarray(vertices.offset + INDICES, vertices.offset + INDICES + triangles * 3)),
    );
    mesh.texture = picture.texture!;
    // Any type but 0 is a surface, whose vertices deform works out in the armature's space, as
    // bend does for weighted ones.
    if (vertices.weight || this._parent._boneData.type !== 0) this._identityTransform();
    this._visibleDirty = true;
    // The new shape has no current positions until _updateMesh runs, and this flag makes the
    // runtime call it.
    this._deformVertices.verticesDirty = true;
  }

  /** Vertices that follow several bones. */
  private bend(mesh: SlotMesh, vertices: Vertices, offsets: number[] | null): void {
    const { intArray, floatArray } = vertices.data;
    const bones = this._deformVertices.bones;
    const scale = this._armature.armatureData.scale;
    const { positions } = mesh;
    const count = intArray[vertices.offset + VERTEX_COUNT]!;
    // Skips the header and the bone list, to the first vertex record: a number of bones, then that
    // many indices into the list.
    let at = vertices.weight.offset + WEIGHT_BONES + bones.length;
    let value = unsigned(intArray[vertices.weight.offset + WEIGHT_FLOATS]!);
    let offset = 0;
    const matrices = matricesOf(bones);
    for (let i = 0; i < count; i++) {
      let x = 0;
      let y = 0;
      for (let left = intArray[at++]!; left > 0; left--) {
        // The index counts within this mesh's bone list, the order in which matricesOf laid out
        // the matrices.
        const m = intArray[at++]! * MATRIX_SIZE;
        const weight = floatArray[value]!;
        let localX = floatArray[value + 1]! * scale;
        let localY = floatArray[value + 2]! * scale;
        value += 3;
        if (offsets) {
          // Offsets come per bone of a vertex and not per vertex: one that follows two bones uses
          // up four numbers. All three cursors must therefore advance in step.
          localX += offsets[offset++]!;
          localY += offsets[offset++]!;
        }
        // Each bone places the point by itself and the weights blend the results: x of 10 at 0.25
        // and 20 at 0.75 gives 17.5.
        x += (matrices[m]! * localX + matrices[m + 2]! * localY + matrices[m + 4]!) * weight;
        y += (matrices[m + 1]! * localX + matrices[m + 3]! * localY + matrices[m + 5]!) * weight;
      }
      positions[i * 2] = x;
      positions[i * 2 + 1] = y;
    }
  }

  /** Vertices that lie on one bone, or on a surface that bends. */
  private deform(mesh: SlotMesh, vertices: Vertices, offsets: number[] | null): void {
    const { intArray, floatArray } = vertices.data;
    const scale = this._armature.armatureData.scale;
    const { positions } = mesh;
    const count = intArray[vertices.offset + VERTEX_COUNT]!;
    const start = unsigned(intArray[vertices.offset + FLOAT_OFFSET]!);
    const surface = this._parent._boneData.type === 0 ? null : (this._parent as unknown as SurfaceBone);
    for (let i = 0; i < count * 2; i += 2) {
      // The offsets are added after scaling, so they are taken to be in the armature's scale
      // already.
      const x = floatArray[start + i]! * scale + (offsets ? offsets[i]! : 0);
      const y = floatArray[start + i + 1]! * scale + (offsets ? offsets[i + 1]! : 0);
      if (surface) {
        // Asked for every vertex, since the matrix of a surface depends on where the point lies.
        const global = surface._getGlobalTransformMatrix(x, y);
        positions[i] = global.a * x + global.c * y + global.tx;
        positions[i + 1] = global.b * x + global.d * y + global.ty;
      } else {
        // Stays in the bone's space; _updateTransform moves the whole node.
        positions[i] = x;
        positions[i + 1] = y;
      }
    }
  }
}

interface SurfaceBone {
  _boneData: SurfaceData;
  _getGlobalTransformMatrix(x: number, y: number): Matrix;
}
