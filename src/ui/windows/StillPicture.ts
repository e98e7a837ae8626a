import { Container, Sprite } from 'pixi.js';
import { LayerManager } from '@/core/launch/LayerManager';
import { clock } from '@/engine/clock';
import { DrawTexture } from '@/engine/effects';
import { stage } from '@/engine/stage';
import { UIRoot, type UIWindow, view } from '@/engine/ui';
import { hasPictures, picturesLeft } from './appearWhole';

const NOTICE = view('common', 'loadingNew');
/** From then on the player is told that something loads. */
const PATIENCE = 600;
/** From then on he may look at what is there. */
const LONG = 10_000;
/** A longer frame was spent on building windows: no picture could arrive meanwhile. */
const FRAME = 100;
/** After the game's own steps and before the frame is drawn: what is whole at once is never covered. */
const FRAME_ORDER = 900;

interface Awaited {
  isWhole(): boolean;
  /** What is still missing: the wait goes on while that changes, since pictures are asked for one after the other. */
  left(): number;
  before: number;
  longest: number;
  until: number;
  /** How much of the time in which the machine stands still may yet be added: some devices are slow all the time. */
  grace: number;
}

/** It has its pictures, and whatever else it waits for. */
export const isReady = (window: UIWindow & { isWhole?: boolean }): boolean =>
  hasPictures(window) && window.isWhole !== false;

/**
 * The last picture of the screen. It stays in front and takes the touches while the next screen is put together behind it,
 * so that nobody sees black or a window without its pictures.
 */
export class StillPicture {
  private static face: Container | null = null;
  private static picture: DrawTexture | null = null;
  private static notice: ReturnType<typeof NOTICE.createInstance> | null = null;
  private static awaited: Awaited[] = [];
  private static since = 0;
  private static patience = PATIENCE;
  private static looked = 0;

  static get isUp(): boolean {
    return StillPicture.face !== null;
  }

  /** Call it while the former screen is still there. A loading screen tells itself that something loads. */
  static take(isLoadingScreen = false): void {
    const { adLayer } = LayerManager;
    if (StillPicture.face || !adLayer) return;
    StillPicture.patience = isLoadingScreen ? LONG : PATIENCE;
    const face = (StillPicture.face = new Container({ label: 'stillPicture', eventMode: 'none' }));
    StillPicture.since = StillPicture.looked = clock.now;
    if (stage.renderer) {
      const picture = (StillPicture.picture = new DrawTexture(stage.stageWidth, stage.stageHeight));
      picture.draw(stage.root);
      face.eventMode = 'static';
      face.addChild(new Sprite({ texture: picture.texture }));
      // Just below that layer, which lets touches through.
      adLayer.parent!.addChildAt(face, adLayer.parent!.getChildIndex(adLayer));
    }
    clock.onFrame(StillPicture.look, null, FRAME_ORDER);
  }

  /**
   * Keeps it for what has taken the place of the former screen, but not longer than so many milliseconds after what is left
   * has changed the last time.
   */
  static await(isWhole: () => boolean, longest: number, left = () => 0): void {
    if (!StillPicture.face) return;
    StillPicture.awaited.push({
      isWhole,
      left,
      longest,
      before: left(),
      until: clock.now + longest,
      grace: 3 * longest,
    });
  }

  /** Keeps it for that window, longer while pictures of it arrive. */
  static awaitWindow(window: UIWindow, longest: number): void {
    // What another window covers isn't missed.
    const isWhole = () => !window.isShowing || !window.visible || isReady(window);
    StillPicture.await(isWhole, longest, () => picturesLeft(window));
  }

  /** Keeps it until another screen has opened, with its pictures. */
  static awaitScreen(longest: number): void {
    const isScreen = (window: UIWindow & { isStory?: boolean }) =>
      window.visible &&
      window.alpha > 0 &&
      !!window.contentPane &&
      (window.isStory || window.sortingOrder < LayerManager.FUI_LAYER_LOADING);
    const screens = () => UIRoot.inst.windows.filter(isScreen);
    const isWhole = () => screens().length > 0 && screens().every(isReady);
    StillPicture.await(isWhole, longest, () => screens().reduce((sum, one) => sum + picturesLeft(one), 0));
  }

  /** Takes it away with the next frame, whatever is still missing. */
  static giveUp(): void {
    StillPicture.awaited = [];
  }

  private static look(): void {
    const { face } = StillPicture;
    const stood = Math.max(0, clock.now - StillPicture.looked - FRAME);
    StillPicture.looked = clock.now;
    StillPicture.awaited = StillPicture.awaited.filter((one) => {
      if (one.isWhole()) return false;
      const more = Math.min(stood, one.grace);
      one.grace -= more;
      one.until += more;
      const left = one.left();
      if (left !== one.before) one.until = clock.now + one.longest;
      one.before = left;
      return clock.now < one.until;
    });
    if (!face) return;
    const waited = clock.now - StillPicture.since;
    if (!StillPicture.awaited.length) StillPicture.lift(face);
    else if (face.children.length === 1 && waited > StillPicture.patience) {
      const notice = (StillPicture.notice = face.addChild(NOTICE.createInstance()));
      notice.makeFullScreen();
      notice.m_btn_back.onClick(StillPicture.giveUp);
    } else if (StillPicture.notice && waited > LONG) StillPicture.notice.m_btn_back.visible = true;
  }

  private static lift(face: Container): void {
    clock.offFrame(StillPicture.look);
    face.destroy({ children: true });
    StillPicture.picture?.dispose();
    StillPicture.face = StillPicture.picture = StillPicture.notice = null;
  }
}
