import { Container, Sprite } from 'pixi.js';
import { LayerManager } from '@/core/launch/LayerManager';
import { clock } from '@/engine/clock';
import { DrawTexture } from '@/engine/effects';
import { stage } from '@/engine/stage';
import { UIRoot, type UIWindow, view } from '@/engine/ui';
import { hasPictures } from './appearWhole';

const NOTICE = view('common', 'loadingNew');
/** From then on the player is told that something loads. */
const PATIENCE = 600;
/** After the game's own steps and before the frame is drawn: what is whole at once is never covered. */
const FRAME_ORDER = 900;

interface Awaited {
  isWhole(): boolean;
  until: number;
}

/**
 * The last picture of the screen. It stays in front and takes the touches while the next screen is put together behind it,
 * so that nobody sees black or a window without its pictures.
 */
export class StillPicture {
  private static face: Container | null = null;
  private static picture: DrawTexture | null = null;
  private static awaited: Awaited[] = [];
  private static since = 0;

  static get isUp(): boolean {
    return StillPicture.face !== null;
  }

  /** Call it while the former screen is still there. */
  static take(): void {
    if (StillPicture.face || !LayerManager.adLayer) return;
    const face = (StillPicture.face = new Container({ label: 'stillPicture', eventMode: 'none' }));
    StillPicture.since = clock.now;
    if (stage.renderer) {
      const picture = (StillPicture.picture = new DrawTexture(stage.stageWidth, stage.stageHeight));
      picture.draw(stage.root);
      face.eventMode = 'static';
      face.addChild(new Sprite({ texture: picture.texture }));
      LayerManager.adLayer.addChild(face);
    }
    clock.onFrame(StillPicture.look, null, FRAME_ORDER);
  }

  /** Keeps it for what has taken the place of the former screen, but not longer than so many milliseconds. */
  static await(isWhole: () => boolean, longest: number): void {
    if (StillPicture.face) StillPicture.awaited.push({ isWhole, until: clock.now + longest });
  }

  /** Keeps it until another screen has opened, with its pictures. */
  static awaitScreen(longest: number): void {
    const isScreen = (window: UIWindow) =>
      window.visible &&
      window.alpha > 0 &&
      !!window.contentPane &&
      window.sortingOrder < LayerManager.FUI_LAYER_LOADING;
    StillPicture.await(() => {
      const screens = UIRoot.inst.windows.filter(isScreen);
      return screens.length > 0 && screens.every(hasPictures);
    }, longest);
  }

  private static look(): void {
    const { face } = StillPicture;
    StillPicture.awaited = StillPicture.awaited.filter(({ isWhole, until }) => clock.now < until && !isWhole());
    if (!face) return;
    if (!StillPicture.awaited.length) StillPicture.lift(face);
    else if (face.children.length === 1 && clock.now - StillPicture.since > PATIENCE) {
      const notice = face.addChild(NOTICE.createInstance());
      notice.makeFullScreen();
    }
  }

  private static lift(face: Container): void {
    clock.offFrame(StillPicture.look);
    face.destroy({ children: true });
    StillPicture.picture?.dispose();
    StillPicture.face = StillPicture.picture = null;
  }
}
