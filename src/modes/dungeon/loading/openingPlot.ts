/*
 * Judges whether the stored plot can open a loading screen, and lets such a screen wait for the
 * plot message. A missing plot leads to a restart of the client, and a mark in local storage
 * carries that fact over to the next start. There `checkStoredPlot` reads the mark and either
 * reports the repair or gives up with an error message.
 */
import { OtherUtil } from '@/core/OtherUtil';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { localStore } from '@/engine/storage';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';

/** Marks a restart that was made because the plot was missing. */
export const MISSING_PLOT_KEY = 'zhanyi_dataEmpty';
const PLOT = 12392;
const RESTART_DELAY = 2000;

/** The one listener for plot messages that loading screens share. */
export class PlotListener {
  private listener: (() => void) | null = null;

  start(listener: () => void): void {
    // Only the latest listener is remembered, so the former one must be removed before it is
    // replaced.
    this.stop();
    this.listener = listener;
    GameService.zhanyi.registCommand(PLOT, listener, this);
  }

  stop(): void {
    if (this.listener) GameService.zhanyi.removeRegistOf(PLOT, this.listener, this);
    this.listener = null;
  }
}

export function hasOpeningPlot(): boolean {
  // Type 0 with a value above 0 is an opening plot: { type: '0', value: '3' } passes, a value of 0
  // doesn't.
  const plot = GameService.zhanyi.getPlot;
  return !!plot && Number(plot.type) === 0 && Number(plot.value) > 0;
}

/** True when the stored plot can open. A missing plot restarts the client, once. */
export function checkStoredPlot(): boolean {
  const hasRestarted = !!localStore.get(MISSING_PLOT_KEY);
  // The mark is used up by each check. Missing, restart and missing again ends in the message, not
  // in a second restart.
  localStore.remove(MISSING_PLOT_KEY);
  if (!GameService.zhanyi.getPlot) {
    if (hasRestarted) use('versionTip').I.fakeMsg(gettext('---- 剧情严重错误 , 请联系客服 , id 12392'));
    else restart();
    return false;
  }
  if (hasRestarted) SystemAlert.showTip(gettext('剧情已修复'));
  if (hasOpeningPlot()) return true;
  console.error('= > [DxcLoading] the stored plot is no opening plot', GameService.zhanyi.getPlot);
  return false;
}

function restart(): void {
  const notice = gettext('---- 剧情数据丢失 , 即将尝试重新登录以恢复数据');
  // Only the presence of the mark is tested, not the time in it. It has to be stored before the
  // restart.
  localStore.set(MISSING_PLOT_KEY, String(clock.wall()));
  use('versionTip').I.fakeMsg(notice);
  SystemAlert.showTip(notice);
  // The two seconds leave time to read the notice.
  clock.once(RESTART_DELAY, () => OtherUtil.restartMiniProgram());
}
