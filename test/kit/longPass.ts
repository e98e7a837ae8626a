/*
 * Times the frames of a track pass while its levels scroll. A pass of the game supplies the
 * profile; its rows are repeated up to the wanted count, and the page gets a made-up record
 * instead of asking for one. Each count gets one page, opened before the timing and kept for later
 * calls, and the frames come from a clock that is ticked by hand.
 */
import { residentPass } from '@/activities/permanent/passes/residentPass';
import type { PassProfile } from '@/activities/shared/trackPass/passProfile';
import { TrackPassPage } from '@/activities/shared/trackPass/TrackPassPage';
import { App } from '@/core/App';
import { CSSocket } from '@/core/net/CSSocket';
import { addUIPackage } from '@/core/uiPackages';
import { clock, type ManualClock } from '@/engine/clock';
import { UIComponent, type UIList } from '@/engine/ui';
import { UIRoot } from '@/engine/ui/UIRoot';
import { view } from '@/engine/ui/view';
import { UrlManager } from '@/res/urls/UrlManager';
import { loadGroup } from './direct';
import { FRAME_MS, receive } from './fightPage';

/** For benchmarks: a pass of three tracks with any number of levels, scrolled by a finger. */

const PACKAGE = 'changzhuhuodong';
const HOME = 101;
const FRAMES = 40;
const STEP = 45;
/** Pixels that even the shortest pass can be scrolled. */
const WAY = 1400;

class LongPass extends TrackPassPage<number> {
  override setData(count: number): void {
    const home = residentPass(HOME, (file) => UrlManager.getMView_Skin(PACKAGE, file))!;
    // Rows repeat when the count exceeds those of the real pass, but levels run on from 1: the
    // later `level` overrides the copied one.
    const levels = Array.from({ length: count }, (_, i) => ({ ...home.levels[i % home.levels.length]!, level: i + 1 }));
    const record = { level: count, exp: 0, needexp: 100, task: {}, reward: {}, payid: { 1: 1, 2: 1 } };
    this.showPass({ ...home, levels, ask: () => {}, record: () => record, end: () => 0 } satisfies PassProfile);
    CSSocket.getInstance().notifyEvent('13001', 13001, 1, { list: {} }, 0);
  }

  get levels(): UIList {
    return this.view.m_levels;
  }
}

const loaded = loadGroup(PACKAGE);
await receive([]);
await loaded;
addUIPackage(PACKAGE);

async function open(count: number): Promise<UIList> {
  const page = new LongPass({
    page: view(PACKAGE, 'UI_huodong8'),
    track: view(PACKAGE, 'trackHead3'),
    tasks: view(PACKAGE, 'UI_huodong8_ty_1'),
    task: view(PACKAGE, 'task'),
    offer: view(PACKAGE, 'UI_huodong8_ty_2'),
  });
  const place = new UIComponent();
  place.setUISize(1036, 616);
  place.sortingOrder = App.FUI_LAYER_SORT_6;
  UIRoot.inst.addChild(place);
  page.setParent(place);
  page.initEvent();
  page.setData(count);
  // An empty or partial list would give a time that looks good, so it fails here, before the page
  // is stored for reuse.
  if (page.levels.numItems !== count) throw new Error('The pass did not show');
  await receive([]);
  return page.levels;
}

const passes = new Map<number, UIList>();

/** Milliseconds of frames in each of which the levels move on a little. */
export async function scrolling(count: number): Promise<number> {
  if (!passes.has(count)) passes.set(count, await open(count));
  const pane = passes.get(count)!.scrollPane!;
  const start = performance.now();
  for (let frame = 1; frame <= FRAMES; frame++) {
    // Positions wrap below 1400: frame 31 is at 1395, frame 32 at 1440 - 1400 = 40, so the list
    // jumps back once in a run.
    pane.posX = (frame * STEP) % WAY;
    (clock as ManualClock).tick(clock.now + FRAME_MS);
  }
  return performance.now() - start;
}
