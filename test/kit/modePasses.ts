import { lookup } from '@/core/registry';
import { uiPkgUtils } from '@/core/util/uiPkgUtils';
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

export async function openModePass(name: PassName): Promise<void> {
  const { registry, pack } = PASSES[name];
  await loadGroup(pack);
  uiPkgUtils.addPackage(pack);
  const windows = (lookup(registry) as { I: Windows }).I;
  if (windows.showZhanling) windows.showZhanling(ORDER);
  else windows.showZhanlingWin!();
}
