import type { Container } from 'pixi.js';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import { clock } from '@/engine/clock';
import { Tween } from '@/engine/Tween';
import type { UIWindow } from '@/engine/ui';
import { StillPicture } from '@/ui/windows/StillPicture';

const FADE = 250;
/** From then on the player is told that the map loads. */
const PATIENCE = 600;
/** A lost tile doesn't hold the player longer. */
const LONGEST = 8000;

/** Hides the scene while a map is being put together. */
export class MapCurtain {
  private since = 0;
  private down = false;
  private notice: UIWindow | null = null;

  constructor(
    private readonly scene: Container,
    private readonly isWhole: () => boolean,
  ) {}

  /** The map is still hidden. */
  get isDown(): boolean {
    return this.down;
  }

  lower(): void {
    Tween.removeTweens(this.scene);
    this.scene.alpha = 0;
    if (this.down) return;
    this.down = true;
    this.since = clock.now;
    clock.onFrame(this.look, this);
  }

  lift(): void {
    if (!this.down) return;
    this.down = false;
    clock.offFrame(this.look, this);
    this.notice?.hide();
    // Nobody would see it fade in under a loading screen; the former screen gives way to the whole map.
    if (this.scene.visible && !StillPicture.isUp) Tween.get(this.scene, { override: true }).to({ alpha: 1 }, FADE);
    else this.scene.alpha = 1;
  }

  private look(): void {
    const waited = clock.now - this.since;
    if (this.isWhole() || waited > LONGEST) this.lift();
    else if (waited > PATIENCE && this.scene.visible && !GConst.IS_LOADING && !StillPicture.isUp) {
      this.notice ??= new (use('LoadingView'))();
      // Below whatever has to be asked meanwhile.
      this.notice.sortingOrder = App.FUI_MAIN_IUP;
      if (!this.notice.isShowing) this.notice.show();
    }
  }
}
