import type { Container } from 'pixi.js';
import { App } from '@/core/App';
import { tryUse } from '@/core/registry';
import { clock } from '@/engine/clock';
import { res } from '@/engine/res';
import { stage } from '@/engine/stage';
import { UILoader, UIRoot, type UIWindow } from '@/engine/ui';
import { StreelMgr } from '@/home/street/StreelMgr';
import { GameHouseLayer } from '@/scene/GameHouseLayer';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { isCovered } from '@/ui/windows/cover';
import { fillsStage } from '../audit/inspect';
import { latency, onTheWay } from './latency';
import { moment, type Scene } from './scenes';

/** What a player sees first of each screen while answers and files take their time. */

const LINE = 300;
/** Windows that may lie over a screen which is being put together. */
const COVERS = [
  'LoadingView',
  'DxcLoading',
  'MaskTop',
  'PortalLoadMask',
  'BackFogOpenEye',
  'MainLoadingView',
  'TimeLoading',
];

/** What the server tells of later: the minimap and the capture ball. */
const LATER = /BattleMainUI.*(moduleitem|ball|daditu)/;

const isSeen = (object: Container): boolean => object.visible && object.renderable && object.alpha > 0.5;
/** The class of some windows is made by a function, and has no name. */
const nameOf = (window: Container): string => window.constructor.name || (window as UIWindow).windowName;

/** The pictures of a window that haven't come. */
function* awaited(object: Container, path = ''): Generator<string> {
  if (!isSeen(object)) return;
  if (object instanceof UILoader) {
    if (object.isLoading) yield `${path}/${object.label}`;
  } else for (const child of object.children) yield* awaited(child, `${path}/${object.label}`);
}

/** What fills the screen: a window, the map or the street; null when parts of it are black. */
function ground(windows: readonly UIWindow[]): string | null {
  const window = windows.findLast(fillsStage);
  if (window) return nameOf(window);
  const scene = GameSceneManager.I;
  if (GameHouseLayer.I.parent && GameHouseLayer.I.children.length) return StreelMgr.I.isWhole ? 'the street' : null;
  if (scene.parent && isSeen(scene)) return scene.mMapLayer.isWhole ? `map ${scene.lastMapid}` : null;
  return null;
}

/** Plays the steps on a slow line, with a picture of each new screen; fails when one was seen before it was there. */
export function onSlowLine(steps: () => unknown, line = LINE): Scene {
  return async () => {
    const known = new Set(UIRoot.inst.windows);
    const grounds = new Set<string>();
    const faults: string[] = [];
    let wasBlack = false;
    const look = () => {
      const windows = UIRoot.inst.windows.filter(isSeen);
      for (const window of known) if (!windows.includes(window)) known.delete(window);
      if (
        tryUse('MainLoadingView')?.isShowing ||
        isCovered() ||
        App.loadingView?.isShowing ||
        windows.some((one) => COVERS.includes(nameOf(one)))
      )
        return;
      const under = ground(windows);
      const news = windows.filter((window) => !known.has(window));
      for (const window of news) {
        known.add(window);
        const bare = [...awaited(window, nameOf(window))].filter((path) => !LATER.test(path));
        if ('isWhole' in window && !window.isWhole) faults.push(`${nameOf(window)} shows before it is whole`);
        if (bare.length) faults.push(`${nameOf(window)} shows without ${bare.slice(0, 4).join(', ')}`);
      }
      if (!under && !wasBlack) faults.push(`black behind ${windows.map(nameOf).join(', ') || 'nothing'}`);
      wasBlack = !under;
      if (!news.length && (!under || grounds.has(under))) return;
      grounds.add(under ?? '');
      moment(`${String(++pictures).padStart(2, '0')}_${news.length ? nameOf(news.at(-1)!) : under}`);
    };
    let pictures = 0;
    const { ms } = latency;
    const { fetch } = res;
    // Only in a browser: in Node the kit delays files itself.
    if (stage.renderer) {
      res.fetch = async (...request) => {
        await onTheWay();
        return fetch.apply(res, request);
      };
    }
    latency.ms = line;
    clock.onFrame(look);
    try {
      await steps();
    } finally {
      clock.offFrame(look);
      latency.ms = ms;
      res.fetch = fetch;
    }
    if (faults.length) throw new Error(`On a slow line ${faults.join('; ')}`);
  };
}
