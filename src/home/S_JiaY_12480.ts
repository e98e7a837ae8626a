import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import type { HomeInfo, Layout } from './homeMessages';

/** The server's record of the home. */
export class S_JiaY_12480 implements HomeInfo {
  level = 0;
  jiayuan_jz_id = 0;
  jz: Layout = {};
  /** The plan that `jz` is the layout of. */
  layoutPlan = 0;
  declare js?: HomeInfo['js'];

  /** Takes over the record; its plan is then the one in use and the one that is shown. */
  parse(reply: HomeInfo): void {
    GConst.parseJsonToObj(this, reply);
    const home = use('HouseData').I;
    this.layoutPlan = Number(reply.jiayuan_jz_id) || 1;
    home.SetUsingViewPlan(this.layoutPlan);
    if (!Number(reply.jiayuan_jz_id)) home.Set12480_sendback(true);
  }

  /** Takes the layout of the plan that is shown. */
  Parse_old_JZ({ old_jiayuan_jz_set }: { old_jiayuan_jz_set?: Readonly<Record<string, Layout>> }): void {
    this.layoutPlan = use('HouseData').I.PreviewPlan;
    this.jz = old_jiayuan_jz_set?.[this.layoutPlan] ?? this.jz;
  }
}
