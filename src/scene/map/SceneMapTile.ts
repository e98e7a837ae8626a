/*
 * Lends out sprites for map tiles from one shared pool; a returned tile leaves its parent and
 * drops its texture but keeps its position, so the next user must set all three.
 */
import { Sprite, Texture } from 'pixi.js';

/** The pooled holder of one map tile's picture. */
export class SceneMapTile {
  private static readonly pools: SceneMapTile[] = [];
  readonly bmp = new Sprite();

  static getTile(): SceneMapTile {
    return SceneMapTile.pools.pop() ?? new SceneMapTile();
  }

  recyle(): void {
    if (SceneMapTile.pools.includes(this)) {
      console.log('= > [SceneMapTile] recyle is have');
      return;
    }
    this.bmp.removeFromParent();
    this.bmp.texture = Texture.EMPTY;
    SceneMapTile.pools.push(this);
  }
}
