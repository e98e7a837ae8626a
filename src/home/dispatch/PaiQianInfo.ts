/*
 * Rebuilds the state of the dispatch from each answer of the server: strongholds by id, characters
 * who are away, and the counts of missions. `update` fills the `PaiQianPoint` records of the
 * previous answer again, while `updateRoles` keeps one `PaiQianJs` for each activated character.
 * The number of missions allowed at a time comes from the settings and the player's progress in
 * the dungeon.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { AnswerOf } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { PaiQianJs } from './PaiQianJs';
import { PaiQianPoint, PaiQianState } from './PaiQianPoint';

/** The value that stands for every stage of the dungeon's first cycle. */
const ALL_STAGES = 200;

/** The strongholds and characters as the server last told them. */
export class PaiQianInfo {
  point: Record<string, PaiQianPoint> = {};
  readonly jsAll: Record<number, PaiQianJs> = {};
  /** Characters who are away. */
  jsOut: number[] = [];
  /** Missions that have begun, also those that are over. */
  curr_num = 0;
  /** Missions whose rewards wait. */
  get_num = 0;
  /** Missions that may run at a time. */
  total_num = 0;
  wendu = 0;

  update({ wendu, list }: AnswerOf<12483>): void {
    this.wendu = Number(wendu);
    this.total_num = this.getTotalNum();
    this.updateRoles();
    const spare = Object.values(this.point);
    this.point = {};
    this.jsOut = [];
    this.curr_num = this.get_num = 0;
    for (const [id, entry] of Object.entries(list)) {
      // Records are taken from the end of the old ones, so one can return under another id: with
      // strongholds 2 and 3, the record of 3 is filled for 2. Look records up by id after an
      // update instead of holding on to them.
      const point = spare.pop() ?? new PaiQianPoint();
      point.setData(id, entry);
      this.point[id] = point;
      this.jsOut.push(...point.js);
      if (Number(entry.time) > 0) this.curr_num++;
      if (point.getState === PaiQianState.gift) this.get_num++;
    }
    // Records are left over when this answer has fewer strongholds than the one before.
    if (spare.length) console.error('something wrong!');
  }

  getTotalNum(): number {
    const settings = LocalConfig.mPaiQian.getSheZhiById();
    if (!settings) return 0;
    const record = GameService.copy.dungeonsInfo;
    if (!record) {
      console.error('= > [PaiQianInfo] 获取同一时间进行的最大任务数量 地下城剧情数据3');
      return 0;
    }
    // Chapter and stage make one number, so chapter 3, stage 4 is 34.
    const reached =
      Number(record.dxc_highest_zhoumu) > 1
        ? ALL_STAGES
        : 10 * Number(record.dxc_highest_zhangjie) + Number(record.dxc_highest_guanqia);
    const steps = toParts(settings.pqxd, '|').map((piece) => toParts(piece).map(Number));
    // The last step that is reached wins, so the steps must rise. With `1;1;1|2;3;5` and 34
    // reached, the second step needs 35 and the result is 1.
    return steps.findLast(([, chapter = 0, stage = 0]) => 10 * chapter + stage <= reached)?.[0] ?? 0;
  }

  private updateRoles(): void {
    const owned = GameService.role.getRecords().filter(({ jihuo }) => jihuo === 1);
    for (const { js_id, level } of owned) {
      const known = this.jsAll[js_id];
      // A known character is calculated anew only when its level has changed.
      if (!known) this.jsAll[js_id] = new PaiQianJs(js_id, level);
      else if (known.level !== level) known.setLevel(level);
    }
    const ids = new Set(owned.map(({ js_id }) => js_id));
    for (const id of Object.keys(this.jsAll)) if (!ids.has(Number(id))) delete this.jsAll[Number(id)];
  }
}
