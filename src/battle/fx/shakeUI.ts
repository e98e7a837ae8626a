import { LayerShaker } from './LayerShaker';

/** Shakes layers of the interface, independently of the scene. */
export class shakeUI extends LayerShaker {
  private static made: shakeUI | null = null;

  static get I(): shakeUI {
    return (shakeUI.made ??= new shakeUI('shakeUI_runing'));
  }

  shakeUI(mode: number, id: number, level = 1): void {
    this.request(mode, id, level);
  }

  runshakeUI(ms: number): void {
    this.step(ms);
  }
}
