import { GEvent } from '@/core/events/GEvent';
import type { LoadModuleManager } from './LoadModuleManager';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    LOAD_FENGSHEN_MAIN_COMPLETE: [];
  }
}

/** Special modules behind which the city stays in view. */
export const overCity: readonly string[] = ['baolv'];

/** Modules that don't end in a window of their own: what they do once their resources are there, by key. */
export const specialModules: Readonly<Record<string, (loader: LoadModuleManager, params: unknown) => void>> = {
  newCreatRole: (loader) => loader.openingNewCreatRole(),
  tanchuang: (loader) => loader.showSimple(),
  yugaoshow: (loader, params) => loader.showYugaoAlert(params),
  bossHp: (loader, params) => {
    if ([1, 2, 3].includes(Number(params))) loader.showBossHpBuffPanel();
  },
  bossList: (loader) => loader.showBoss(),
  bossList2: (loader) => loader.mainuiCt(),
  mainuiCtime: (loader) => loader.mainuiCt(),
  fengshenMain: () => GEvent.event.notifyEvent(GEvent.LOAD_FENGSHEN_MAIN_COMPLETE),
  baolv: (loader, params) => loader.showXYBaoLvPanel(Number(params)),
  scguanggao: () => {},
  dungeonsMain: (loader) => loader.openBattleView(),
  zhanyi: (loader) => loader.showZhanyiUi(),
  juqing_zhanyi: (loader, params) => loader.showZhanyi(params as number | string),
};
