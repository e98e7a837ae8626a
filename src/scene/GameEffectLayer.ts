import { ImageLayer } from './layers/ImageLayer';

/** Effects in screen pixels, drawn above the scene and shown together with it. */
export class GameEffectLayer extends ImageLayer {
  private static made: GameEffectLayer | null = null;

  static get I(): GameEffectLayer {
    return (GameEffectLayer.made ??= new GameEffectLayer('GameEffectLayer', 1));
  }
}
