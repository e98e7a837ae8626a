/*
 * Covers the first layer until its pictures are loaded or the wait runs out, then starts the story
 * and plays the opening. `checkStart` sets a repeating timer, which polls until `toView` removes
 * it. The end of the animation asks the module loader to hide the window.
 */
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { TimeBattle } from '@/core/time/TimeBattle';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ShownBy } from '@/ui/windows/createView';
import { MapStoryManager } from '../MapStoryManager';
import { NoviceWindow } from './NoviceWindow';

const VIEW = view('xinshou', 'xinshou_2');
const SECOND = 1000;
/** Seconds without its pictures after which it opens all the same. */
const PATIENCE = 6;

/** The darkness before the hero wakes, which opens like a pair of eyes. */
export class BackFogOpenEye extends NoviceWindow<ShownBy<typeof VIEW>> {
  private readonly pictures = cacheCDN.getGroup(VIEW.packageName);
  private countTime = 0;

  constructor() {
    super(VIEW);
    this._viewComp.m_h1.url = this.pictures.markUrl('h1.png');
    this._viewComp.m_h2.url = this.pictures.markUrl('h2.png');
  }

  checkStart(): void {
    GEvent.event.notifyEvent(GEvent.JUQING_TICK_MAP, true);
    TimeBattle.I.cycleCall(this.waitForPictures, this, TimeBattle.XINSHOU_OPEN_EYE, SECOND);
  }

  override destroy(): void {
    if (this.disposed) return;
    this._viewComp.m_t0.stop();
    // Still needed when the window goes before the opening: the timer would otherwise call into a
    // destroyed view.
    TimeBattle.I.removeUpdate(TimeBattle.XINSHOU_OPEN_EYE);
    this.pictures.cleanRes();
    super.destroy();
  }

  private waitForPictures(): void {
    // Only calls that find the pictures unfinished are counted: six of them wait, and the seventh
    // makes it 7 > 6 and opens.
    if (this.pictures.isResDone() || ++this.countTime > PATIENCE) this.toView();
  }

  private toView(): void {
    const { m_n3: darkness, m_t0: opening } = this._viewComp;
    // `preUI` returned before this step because the fog came first, so the layer's ready row runs
    // from here.
    MapStoryManager.I.startReady(Number(GameService.scene.mySceneInfo?.sceneid));
    darkness.visible = false;
    TimeBattle.I.removeUpdate(TimeBattle.XINSHOU_OPEN_EYE);
    GEvent.event.notifyEvent(GEvent.MAOXIAN_TICK, true);
    opening.play({ onEnd: () => moduleLoader().hideFog_open_eye() });
  }
}
