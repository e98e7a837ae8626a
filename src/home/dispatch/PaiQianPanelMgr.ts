/*
 * Opens and closes the dispatch windows by name and keeps a queue of claimed results.
 * `setResultData` fills the queue from the answer to a claim, and `showResultWin` takes one result
 * from it. The first call comes with that answer, the following ones from the outcome windows as
 * they close, so the results appear one after the other.
 */
import { App } from '@/core/App';
import type { AnswerOf } from '@/core/net/messages';
import { destroys, destroysAll, holding, opens } from '@/ui/loader/shortcuts/shortcut';
import type { MissionResult } from './dispatchMessages';

/** What one claimed mission brought. */
export type ClaimedMission = MissionResult & { jd_id: number };

const order = App.FUI_LAYER_TIPS;
const calls = ['setData', 'initEvent', 'show'] as const;
const WON = 1;
const FAILED = 0;

/** The windows over the dispatch map, and the results that wait to be shown. */
export class PaiQianPanelMgr extends holding({
  openTaskWin: opens({ window: 'jiayuan_pq_rw', order, calls }),
  openZhWin: opens({ window: 'jiayuan_pq_zh', order, calls }),
  openSuitableRoleWin: opens({ window: 'jiayuan_pq_js', order }),
  openMatchWin: opens({ window: 'jiayuan_pq_hsrx', order, calls }),
  openFilterRoleWin: opens({ window: 'jiayuan_pq_qbrx', order }),
  openTaskSuccessWin: opens({ window: 'jiayuan_pq_cg', order, calls }),
  openTaskFailWin: opens({ window: 'jiayuan_pq_sb', order, calls }),
  destroyTaskWin: destroys('jiayuan_pq_rw'),
  destroyZhWin: destroys('jiayuan_pq_zh'),
  destroySuitableRoleWin: destroys('jiayuan_pq_js'),
  destroyMatchWin: destroys('jiayuan_pq_hsrx'),
  destroyFilterRoleWin: destroys('jiayuan_pq_qbrx'),
  destroyTaskSuccessWin: destroys('jiayuan_pq_cg'),
  destroyTaskFailWin: destroys('jiayuan_pq_sb'),
  destroyAll: destroysAll(),
}) {
  static readonly I = new PaiQianPanelMgr();
  private results: ClaimedMission[] = [];

  /**
   * Replaces whatever is still queued. The keys of the answer are the ids of the strongholds and
   * become `jd_id` as numbers. Entries with a negative state or without a mission are dropped, so
   * a state of -1 or a `rw_id` of 0 shows no window.
   */
  setResultData(list: AnswerOf<12486>['list']): void {
    this.results = Object.entries(list)
      .map(([id, result]) => ({ ...result, jd_id: Number(id) }))
      .filter(({ state, rw_id }) => Number(state) >= FAILED && Number(rw_id) > 0);
  }

  /** Shows the next result, if there is one, once the player has closed the one before. */
  showResultWin(): void {
    // The open window calls this method again when it closes, so nothing is lost by returning
    // here.
    if (this.held.isShowing('jiayuan_pq_cg') || this.held.isShowing('jiayuan_pq_sb')) return;
    const result = this.results.shift();
    if (!result) return;
    if (Number(result.state) === FAILED) this.openTaskFailWin(result);
    else if (Number(result.state) === WON) this.openTaskSuccessWin(result);
  }
}
