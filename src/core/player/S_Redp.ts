import { DefConst, type RedPoint } from '../const/DefConst';
import { GEvent } from '../events/GEvent';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    RED_POINT_CHANGE: [key: RedPoint, value?: number];
  }
}

/** Red-point values by key: 1 shows the badge. A change raises `RED_POINT_CHANGE` with key and value. */
export class S_Redp {
  redp_dic: Record<number, number> | null = null;
  redp_old_dic: Record<number, number> | null = null;
  skill_upDic: Record<string, unknown> = {};
  act_sevenGet = false;
  act_growpCan = true;
  act_zhaozhi = true;

  redPChange(key: RedPoint, value: number, _unused?: unknown): void {
    this.redp_dic ??= {};
    // Many achievements stand behind one badge: their windows redraw on every write.
    if (this.redp_dic[key] === value && key !== DefConst.RP_ACHIEVE) return;
    this.redp_dic[key] = value;
    GEvent.event.notifyEvent(GEvent.RED_POINT_CHANGE, key, value);
  }

  /** One button's badge shows while any of its keys is lit. */
  isAnyLit(keys: readonly RedPoint[]): boolean {
    return keys.some((key) => Number(this.redp_dic?.[key]) === 1);
  }

  changeOld(key: RedPoint, value: number): void {
    (this.redp_old_dic ??= {})[key] = value;
  }

  parseData(values: Readonly<Record<string, number | string>>): void {
    for (const [key, value] of Object.entries(values)) this.redPChange(Number(key) as RedPoint, Number(value));
  }
}
