import { Rectangle } from 'pixi.js';
import { ImageLayer } from './layers/ImageLayer';
import { viewPortCtrl } from './map/viewPortCtrl';

/** The layer in which the home street shows itself. */
export class GameHouseLayer extends ImageLayer {
  private static made: GameHouseLayer | null = null;

  static get I(): GameHouseLayer {
    return (GameHouseLayer.made ??= new GameHouseLayer('GameHouseLayer', 2));
  }

  /** Gives the layer the size of the camera's view. Setting `width` would scale its children. */
  fullSceneView(): void {
    const { width, height } = viewPortCtrl.I.viewRect;
    this.boundsArea = new Rectangle(0, 0, width, height);
  }

  centerScene(): void {
    this.fullSceneView();
  }
}
