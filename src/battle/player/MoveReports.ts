import { MapUtil } from '@/core/geometry/MapUtil';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { VtyAstar } from '@/scene/map/VtyAstar';

/** The next report is due after this many milliseconds, or this many cells. */
const REPORT_GAP = 1500;
const REPORT_DISTANCE = 10;

/** Tells the server, now and then, which cell the own character has reached. */
export class MoveReports {
  private lastPoint: { x: number; y: number } | null = null;
  private time_sendMove = 0;

  sendMove(x: number, y: number, type: number): void {
    if (this.lastPoint) {
      const distance = MapUtil.getDistance2(x, y, this.lastPoint.x, this.lastPoint.y);
      if (distance === 0 || (distance < REPORT_DISTANCE && clock.now - this.time_sendMove < REPORT_GAP)) return;
    }
    if (VtyAstar.isBlock_xy(x, y)) {
      console.error('= > [_ActionCollecter] cur is block ', x, y);
      return;
    }
    this.time_sendMove = clock.now;
    GameService.scene.sendMove(x, y, type);
    this.lastPoint = { x, y };
  }

  /** The server no longer has the last reported cell: the next report goes out at once. */
  forget(): void {
    this.lastPoint = null;
  }
}
