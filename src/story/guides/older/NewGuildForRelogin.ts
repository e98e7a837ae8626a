import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { reportedAs } from '../guideLines';
import { NGManager } from '../page/NGManager';

const DELAY = 500;

/** Delivers the page guide's last step again, unless that is one which ends its line. */
export class NewGuildForRelogin {
  static readonly I = new NewGuildForRelogin();
  private timer: number | undefined;

  repeatStep(): void {
    clock.clear(this.timer);
    this.timer = clock.once(DELAY, this.deliver, this);
  }

  private deliver(): void {
    const { newer1001: id, newerType: line } = NGManager.I;
    if (reportedAs(id, line) === id) GameService.guild.repair1001(id, line);
  }
}
