import { lookup, provide } from '@/core/registry';
import { uiPkgUtils } from '@/core/util/uiPkgUtils';
import { destroys, holding, opens } from '@/ui/loader/shortcuts/shortcut';
import { loadGroup } from './direct';

/** The passes of the event modes, opened through the registry of their mode. */

interface Windows {
  showZhanlingWin?(): void;
  showZhanling?(order: number): void;
}

/** The registry by its class name, its UI package, and the event that the pass belongs to. */
export const PASSES = {
  FuWeng: { registry: 'FuWengCom', pack: 'dafuweng', event: 'diceBoard' },
  Sands: { registry: 'SandsCom', pack: 'dafuweng', event: 'sands' },
  LingJian: { registry: 'LingJianCom', pack: 'lingjian', event: 'lingJian' },
  XingHong: { registry: 'XingHongCom', pack: 'xinghongmingtan', event: 'xingHong' },
  MiWu: { registry: 'FogIslandCom', pack: 'miwuqundao', event: 'fogIsland' },
  RDomain: { registry: 'RuinedDomainCom', pack: 'RDomain', event: 'ruinedDomain' },
} as const;
export type PassName = keyof typeof PASSES;

const ORDER = 7;

/** TODO(modes): stands in for the registry of a mode that has none yet. */
function standIn(name: PassName): Windows {
  const pass = `${name}Zhanling`;
  const offer = `${name}ZhanlingBuy`;
  const Registry = holding({
    showZhanlingWin: opens({ window: pass, order: ORDER }),
    delZhanlingWin: destroys(pass),
    showZhanlingBuyWin: opens({ window: offer, order: 8, calls: ['initModule', 'initEvent', 'show'] }),
    destroyZhanlingBuyWin: destroys(offer),
  });
  const I = new Registry();
  provide({ [PASSES[name].registry]: { I } });
  return I;
}

export async function openModePass(name: PassName): Promise<void> {
  const { registry, pack } = PASSES[name];
  await loadGroup(pack);
  uiPkgUtils.addPackage(pack);
  const known = (lookup(registry) as { I: Windows } | undefined)?.I;
  const windows = known?.showZhanlingWin || known?.showZhanling ? known : standIn(name);
  if (windows.showZhanling) windows.showZhanling(ORDER);
  else windows.showZhanlingWin!();
}
