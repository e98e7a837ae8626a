import { toInt, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import type { ItemRow } from '@/core/widgets/ItemCells';
import { chanceSteps, type Factor, factorsOf, markFactors } from './chanceRules';
import type { Reward, Stronghold } from './dispatchMessages';

/** In the order of the mission list, from its end. */
export enum PaiQianState {
  end,
  idle,
  doing,
  gift,
}

export enum PaiQianRewardsType {
  base,
  extra,
}

export interface MissionReward {
  item: ItemRow;
  num: number;
  type: PaiQianRewardsType;
}

const GRADES: Readonly<Record<number, { prefix: string; effect: number }>> = {
  1: { prefix: 'pt', effect: 1107 },
  2: { prefix: 'jy', effect: 1108 },
  3: { prefix: 'cs', effect: 1109 },
};

/** The picture of a mission's grade, without its ending. */
export const gradeBadge = (grade: unknown): string => {
  const prefix = GRADES[Number(grade)]?.prefix;
  return prefix ? `bb_${prefix}` : '';
};

export function missionRewards(pairs: readonly Reward[], type: PaiQianRewardsType): MissionReward[] {
  return Object.values(pairs ?? []).flatMap(([entry, num]) => {
    const item = Number(entry) && Number(num) ? LocalConfig.getItemLInfo(entry) : null;
    return item ? [{ item, num: Number(num), type }] : [];
  });
}

/** A stronghold with its mission. Records are used again for the next answer of the server. */
export class PaiQianPoint {
  id = '';
  rw_id = '';
  name = '';
  /** Its button on the map. */
  ui = '';
  /** The characters there, by slot. */
  js: number[] = [];
  level = 0;
  icon = '';
  icon2 = '';
  title = '';
  des = '';
  /** Places for characters. */
  max = 0;
  /** Hours. */
  cd = 0;
  end_time = 0;
  rewards_jc: MissionReward[] = [];
  rewards_ew: MissionReward[] = [];
  factorData: Factor[] = [];
  /** For a party that has all traits. */
  match_gailv = 0;
  eff2_id = 0;
  private state = PaiQianState.idle;
  private left_time = 0;

  get getState(): PaiQianState {
    return this.state;
  }

  /** Seconds to the end of the mission. */
  get getCurrTime(): number {
    return this.left_time;
  }

  setData(id: string, entry: Stronghold): void {
    Object.assign(this, BLANK, { id, rw_id: String(entry.rw_id) });
    const place = LocalConfig.mPaiQian.getJuDianById(id);
    const mission = LocalConfig.mPaiQian.getRenWuById(entry.rw_id);
    if (!place || !mission) return;
    this.level = Number(mission.jibie);
    const { prefix = '', effect = 0 } = GRADES[this.level] ?? {};
    const [title = '', des = ''] = toParts(toParts(place.wenan, '|')[toInt(entry.wenan)]);
    this.name = place.name;
    this.ui = String(place.bangding);
    this.icon = prefix + place.icon;
    this.icon2 = gradeBadge(this.level);
    this.eff2_id = effect;
    this.title = title;
    this.des = des;
    this.js = Object.values(entry.js || {})
      .map(Number)
      .filter(Boolean);
    this.max = Number(mission.weizhi);
    this.cd = Number(mission.time);
    this.rewards_jc = missionRewards(entry.rewards_jc, PaiQianRewardsType.base);
    this.rewards_ew = missionRewards(entry.rewards_ew, PaiQianRewardsType.extra);
    this.factorData = factorsOf(mission.factor);
    const bonus =
      chanceSteps(LocalConfig.mPaiQian.getSheZhiById()?.hdgailv).find(([grade]) => grade === this.level)?.[4] ?? 0;
    this.match_gailv = Math.max(0, bonus);
    this.end_time = Number(entry.time);
    this.left_time = this.untilEnd();
    this.state = this.stateOf(entry);
  }

  /** Called each second, but for those in the background. Answers whether the mission has just run out. */
  countDown(): boolean {
    if (this.state !== PaiQianState.doing) return false;
    this.left_time = this.untilEnd();
    if (this.left_time > 0) return false;
    this.state = PaiQianState.gift;
    return true;
  }

  checkFactor(...party: Parameters<typeof markFactors> extends [unknown, ...infer Party] ? Party : never): void {
    markFactors(this.factorData, ...party);
  }

  private untilEnd(): number {
    return this.end_time ? this.end_time - Math.floor(GameService.getServerTime() / 1000) : 0;
  }

  private stateOf({ lingqu }: Stronghold): PaiQianState {
    if (!this.end_time) return PaiQianState.idle;
    if (this.left_time > 0) return PaiQianState.doing;
    return Number(lingqu) ? PaiQianState.end : PaiQianState.gift;
  }
}

/** Its lists are replaced in a record, never changed. */
const BLANK = new PaiQianPoint();
