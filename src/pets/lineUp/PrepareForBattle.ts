import { BasicRule } from '@/config/rules/BasicRule';
import { use } from '@/core/registry';
import { projUtils } from '@/core/util/projUtils';
import { GameWinReplace } from '@/ui/windows/GameWinReplace';
import type { ModuleWindow } from '@/ui/windows/ModuleWindow';
import type { LineUpParams } from './modes';
import { PrepareForBattleWindow } from './window/PrepareForBattleWindow';

/** The multi-team modes prepare in windows of their own. */
const TEAM_WINDOWS: Readonly<Record<number, (() => new () => ModuleWindow) | undefined>> = {
  [BasicRule.kzzb_8_mwqd]: () => use('PrepareForBattleMw'),
  [BasicRule.kzzb_9_RDomain]: () => use('PrepareForBattleRDomain'),
};

/** The module "kzzb": stands for the line-up window that fits the mode. */
export class PrepareForBattle extends GameWinReplace {
  override initModule(params: LineUpParams | null): void {
    if (!params) {
      projUtils.showTip('d:PrepareForBattleWindow:进入准备界面的数据缺失');
      return;
    }
    const teamWindow = TEAM_WINDOWS[params.copYtype];
    this.initModule_byCls(params, teamWindow?.() ?? PrepareForBattleWindow);
  }
}
