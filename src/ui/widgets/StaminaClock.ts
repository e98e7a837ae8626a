import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { clock } from '@/engine/clock';
import type { UIText } from '@/engine/ui';

const SECOND = 1000;
const POINT_SECONDS = 8 * 60;
const DEFAULT_MAXIMUM = 60;
const POINT_IS_DUE = 0;
const TELL_TIME = 1;
const COLORS = { full: '#E98C4F', counting: '#FFFFFF' };

/** Seconds to the next point and to full stamina, `since` seconds after the last point. */
export function staminaTimes(since: number, missing: number, period = POINT_SECONDS): { next: number; all: number } {
  const next = since >= period ? 0 : period - since;
  return { next, all: next + Math.max(0, missing - 1) * period };
}

function missingPoints(): number {
  const { level, dxc_tili } = GameService.myDetail.myDetail;
  return Number(LocalConfig.mRelife.getLevelInfo(level)?.energy ?? DEFAULT_MAXIMUM) - dxc_tili;
}

const secondsTo = (moment: number) => Math.max(0, Math.round((moment - clock.wall()) / SECOND));

/** Where it writes: the time to the next point, and to full stamina. */
interface StaminaTip {
  m_n6: UIText;
  m_n4: UIText;
}

/**
 * Counts down to the next stamina point and asks the server for it; the server grants it. The owner passes it the answers
 * 12371, and stops it when it closes.
 */
export class StaminaClock {
  /** When the next point and the last one are due, by the wall clock. */
  private nextAt = 0;
  private fullAt = 0;
  private timer = -1;
  /** Potions, furniture and the like bring points faster. */
  private period = POINT_SECONDS;

  constructor(private readonly tip: StaminaTip) {}

  showTiliTime(): void {
    this.draw();
    // Asks for new times when the clock stood at full stamina and some has been spent since.
    if (missingPoints() > 0 && this.timer < 0) GameService.myDetail.reqCheckPower(TELL_TIME);
  }

  get12371({ last_time, period }: { last_time: number | string; period?: number }): void {
    const now = Math.floor(GameService.getServerTime() / SECOND);
    this.period = Number(period) || POINT_SECONDS;
    const { next, all } = staminaTimes(now - Number(last_time), missingPoints(), this.period);
    this.nextAt = clock.wall() + SECOND * (next || 0);
    this.fullAt = clock.wall() + SECOND * (all || 0);
    this.draw();
    this.startCount();
  }

  private startCount(): void {
    this.stopTime();
    if (secondsTo(this.nextAt) === 0 || missingPoints() <= 0) return;
    this.timer = App.timer.doLoop(SECOND, this.updateTime, this);
    GConst.IS_CHECK_POWER = false;
  }

  private updateTime(): void {
    this.draw();
    const isOver = secondsTo(this.fullAt) === 0;
    if (secondsTo(this.nextAt) === 0 && !isOver) {
      this.nextAt = clock.wall() + SECOND * this.period;
      GameService.myDetail.reqCheckPower(POINT_IS_DUE);
    }
    if (isOver || missingPoints() <= 0) this.stopTime();
    if (isOver) GameService.myDetail.reqCheckPower(TELL_TIME);
  }

  stopTime(): void {
    if (this.timer < 0) return;
    GConst.IS_CHECK_POWER = true;
    App.timer.clearTimer(this.timer);
    this.timer = -1;
  }

  private draw(): void {
    const isFull = missingPoints() <= 0;
    const { m_n6: toNext, m_n4: toFull } = this.tip;
    const timeTo = (moment: number) =>
      isFull ? gettext('（体力值已全部恢复）') : StringUtil.SecondToTime(secondsTo(moment));
    toNext.text = timeTo(this.nextAt);
    toFull.text = timeTo(this.fullAt);
    toNext.color = toFull.color = isFull ? COLORS.full : COLORS.counting;
  }
}
