import type { Matrix } from '@cocos/dragonbones-js';
import { LightMesh } from '../batch/LightMesh';
import { LightSprite } from '../batch/LightSprite';

/** A picture of a skeleton: the runtime writes its matrix, so nothing is taken apart and put together again. */
export class SlotSprite extends LightSprite {
  override updateLocalTransform(): void {}

  place(matrix: Matrix, scale: number, pivotX: number, pivotY: number): void {
    const local = this.localTransform;
    local.a = matrix.a * scale;
    local.b = matrix.b * scale;
    local.c = matrix.c * scale;
    local.d = matrix.d * scale;
    local.tx = matrix.tx - (matrix.a * pivotX + matrix.c * pivotY);
    local.ty = matrix.ty - (matrix.b * pivotX + matrix.d * pivotY);
    this._onUpdate();
  }
}

/** A picture of a skeleton that bends with its bones. */
export class SlotMesh extends LightMesh {
  override updateLocalTransform(): void {}

  place(matrix: Matrix): void {
    const { a, b, c, d, tx, ty } = matrix;
    this.localTransform.set(a, b, c, d, tx, ty);
    this._onUpdate();
  }
}
