import { type Registry, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { atEachSize, type UIObject } from '@/engine/ui';
import { FINGER, type FingerView, type HubView } from '../hubView';

const AT_HANDBOOK = { x: -62, y: -35 };
const FIRST_CHAPTER = 1;

function place(finger: FingerView, parent: HubView): void {
  parent.addChild(finger);
  finger.touchable = false;
  finger.m_t0.play({ times: 0 });
}

function takeOff(finger: FingerView | null): void {
  if (!finger) return;
  finger.m_t0.stop();
  finger.removeFromParent();
}

/** The hands that point the way: from something locked to what unlocks it, and at the adventure handbook. */
export class GuideFingers {
  private finger: InstanceType<Registry['FingerTips']> | null = null;
  private handbookFinger: FingerView | null = null;

  constructor(private readonly view: HubView) {}

  showFingerTips(from: UIObject | null, to: UIObject | null): void {
    this.removeFinger();
    if (!from || !to) return;
    (this.finger ??= new (use('FingerTips'))()).initData(this.view, from, to);
  }

  removeFinger(): void {
    this.finger?.removeFinger();
  }

  changeMaoxianShouce(): void {
    const chapter = GameService.activity.maoxianshouceInfo?.zhangjieInfo;
    if (chapter?.zj_lq_type === undefined) return;
    const isUnclaimed = Number(chapter.zj_lq_type) === 0 && Number(chapter.zj_id) === FIRST_CHAPTER;
    if (!isUnclaimed || GameService.guild.isMainXinshou) {
      takeOff(this.handbookFinger);
      return;
    }
    // It lies over the bar, not in it: the bar is cached as a bitmap, which a moving child would redraw on every frame.
    place((this.handbookFinger ??= this.newHandbookFinger()), this.view);
  }

  /** Moves with the bar, which makes way for a notch. */
  private newHandbookFinger(): FingerView {
    const { m_leftlist: bar } = this.view;
    const finger = FINGER.createInstance();
    atEachSize(finger, () => finger.setXY(bar.x + AT_HANDBOOK.x, bar.y + AT_HANDBOOK.y));
    return finger;
  }
}
