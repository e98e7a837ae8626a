import { Container, Sprite } from 'pixi.js';
import { LayerManager } from '@/core/launch/LayerManager';
import { BEFORE_DRAWING, clock } from '@/engine/clock';
import { traffic } from '@/engine/download';
import { DrawTexture } from '@/engine/effects';
import { isOnStage } from '@/engine/onStage';
import { res } from '@/engine/res';
import { stage } from '@/engine/stage';
import { Tween } from '@/engine/Tween';
import { UILoader, UIRoot, type UIWindow, view } from '@/engine/ui';
import type { ModuleWindow } from './ModuleWindow';

const NOTICE = view('common', 'loadingNew');
/** Milliseconds without data from any file after which nothing waits any longer for what is missing. */
export const LIMIT = 5000;
const FADE = 400;

let face: Container | null = null;
/** How many waits still keep the cover up. */
let awaited = 0;

/** Calls `act` in the first frame in which `isThere` holds, or once loading has stalled. The result ends the wait. */
export function whenThere(isThere: () => boolean, act: () => unknown): () => void {
  const since = clock.now;
  const look = () => {
    if (!isThere() && clock.now - Math.max(since, traffic.at) < LIMIT) return;
    end();
    act();
  };
  const end = () => clock.offFrame(look);
  // What is there at once is never covered.
  clock.onFrame(look, null, BEFORE_DRAWING);
  return end;
}

/** Doesn't draw the object until `isThere` holds. The game goes on meanwhile, and touches reach what lies behind it. */
export function hideUntil(object: Container, isThere: () => boolean): void {
  object.renderable = isThere();
  whenThere(isThere, () => (object.renderable = true));
}

/**
 * Keeps a picture of the present screen in front, which takes all touches, until `isThere` holds: nobody sees the next
 * screen being put together. Call it while the former one still shows. With `isLoadingScreen` its loading notice comes
 * later, since that screen tells of the loading itself.
 */
export function cover(isThere: () => boolean, isLoadingScreen = false): void {
  if (!LayerManager.adLayer) return;
  const own = (face ??= takePicture(isLoadingScreen));
  awaited++;
  whenThere(
    () => face !== own || isThere(),
    () => face === own && --awaited === 0 && uncover(),
  );
}

export const isCovered = (): boolean => face !== null;

/** Shows the screen, whatever is still missing. */
export function uncover(): void {
  face?.destroy({ children: true });
  face = null;
  awaited = 0;
}

/** All pictures in view have come, or can't be had for now. */
export const hasPictures = (object: Container): boolean =>
  object instanceof UILoader
    ? !object.isLoading || res.isLate(object.url)
    : object.children.every((child) => !child.visible || hasPictures(child));

/** The window has its pictures and what else it waits for. One that is closed, hidden or covered isn't missed. */
export function isWhole(window: Pick<ModuleWindow, 'contentPane' | 'isWhole'> | null | undefined): boolean {
  const pane = window?.contentPane;
  return !pane?.parent?.visible || !isOnStage(pane) || (window?.isWhole !== false && hasPictures(pane));
}

/** Another screen than one that tells of loading has opened, and is whole. */
export function isScreenThere(): boolean {
  const isScreen = ({ visible, contentPane, isStory, sortingOrder }: UIWindow & { isStory?: boolean }) =>
    visible && contentPane && (isStory || sortingOrder < LayerManager.FUI_LAYER_LOADING);
  const screens = UIRoot.inst.windows.filter(isScreen);
  return screens.length > 0 && screens.every(isWhole);
}

function takePicture(isLoadingScreen: boolean): Container {
  const front = new Container({ label: 'cover', eventMode: 'static' });
  if (!stage.renderer) return front;
  const picture = new DrawTexture(stage.stageWidth, stage.stageHeight);
  picture.draw(stage.root);
  const notice = NOTICE.createInstance();
  front.addChild(new Sprite({ texture: picture.texture }), notice);
  front.once('destroyed', () => picture.dispose());
  notice.makeFullScreen();
  notice.alpha = 0;
  // The notice fades in after a delay, so that quick loads don't make the screen flicker.
  Tween.get(notice)
    .wait(isLoadingScreen ? LIMIT : FADE)
    .to({ alpha: 1 }, FADE);
  Tween.get(notice.m_btn_back).wait(LIMIT).set({ visible: true });
  notice.m_btn_back.onClick(uncover);
  // Just below that layer, which lets touches through.
  const { adLayer } = LayerManager;
  adLayer.parent!.addChildAt(front, adLayer.parent!.getChildIndex(adLayer));
  return front;
}
