import { type Container, Graphics, Sprite } from 'pixi.js';
import { blurFilter, DrawTexture, Ev, listen, stage, unlisten } from '@/engine';
import { BEFORE_DRAWING, clock } from '@/engine/clock';
import { UIRoot, UIWindow } from '@/engine/ui';

const SCALE = 0.4;

/** The blurred picture of the screen that lies behind pop-ups. */
export class GameBlureWin extends UIWindow {
  static readonly ORDER = 5;
  private static shown: GameBlureWin | null = null;
  private readonly picture = new DrawTexture(stage.stageWidth * SCALE, stage.stageHeight * SCALE);

  /** Stretches the picture over a screen that has changed its shape. */
  private readonly cover: () => void;
  /** What isn't drawn, as nobody would see it. */
  private behind: readonly Container[] = [];
  /** What the picture shows. The game hides some of it once the window is open. */
  private pictured: readonly Container[] | null = null;

  static setBlur(on: boolean): void {
    if (on === (GameBlureWin.shown !== null)) return;
    if (on) {
      GameBlureWin.shown = new GameBlureWin();
      GameBlureWin.shown.show();
      GameBlureWin.shown.takePicture();
    } else {
      GameBlureWin.shown?.dispose();
      GameBlureWin.shown = null;
    }
  }

  constructor() {
    super();
    this.sortingOrder = GameBlureWin.ORDER;
    this.touchable = false;
    const view = new Sprite(this.picture.texture);
    view.scale.set(1 / SCALE);
    const { stageWidth, stageHeight } = stage;
    // Where nothing is drawn on the stage the sharp screen would shine through.
    const ground = new Graphics().rect(0, 0, stageWidth, stageHeight).fill(0);
    this.addChild(ground, view);
    this.cover = () => this.scale.set(stage.stageWidth / stageWidth, stage.stageHeight / stageHeight);
    listen(stage, Ev.RESIZE, this.cover, this);
    listen(stage, Ev.GRAPHICS_BACK, this.takePicture, this);
    clock.onFrame(this.leaveOut, this, BEFORE_DRAWING);
  }

  protected override disposing(): void {
    super.disposing();
    unlisten(stage, Ev.RESIZE, this.cover, this);
    unlisten(stage, Ev.GRAPHICS_BACK, this.takePicture, this);
    clock.offFrame(this.leaveOut, this);
    this.leaveOut();
    this.picture.dispose();
  }

  private leaveOut(): void {
    const { children } = UIRoot.inst;
    const behind = children.slice(0, Math.max(0, children.indexOf(this)));
    for (const object of this.behind) object.culled = behind.includes(object);
    for (const object of behind) object.culled = true;
    this.behind = behind;
  }

  private takePicture(): void {
    const { children } = UIRoot.inst;
    // Pop-ups that lie above the blur stay sharp.
    const pictured = (this.pictured ??= children.slice(0, children.indexOf(this)).filter(({ visible }) => visible));
    const changed = children.filter((object) => object.visible !== pictured.includes(object));
    for (const object of changed) object.visible = !object.visible;
    for (const object of this.behind) object.culled = false;
    const { width, height } = this.picture.texture;
    const sharp = new DrawTexture(width, height);
    sharp.draw(stage.root, { scale: SCALE });
    for (const object of changed) object.visible = !object.visible;
    const view = new Sprite(sharp.texture);
    view.filters = [blurFilter(4)];
    this.picture.draw(view);
    view.destroy();
    sharp.dispose();
  }
}
