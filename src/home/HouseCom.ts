/*
 * Opens and closes the windows of the home base, and asks the player before unsaved changes are
 * left behind. The table given to holding describes each window by its name and layer and, where
 * needed, the calls and arguments; the base class made from it has the show and close methods.
 * Other code reaches the shared object through I, or the class through the registry.
 */
import { App } from '@/core/App';
import { DefConst } from '@/core/const/DefConst';
import { moduleLoader, openModule } from '@/core/openModule';
import { provide } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import type { Callback } from '@/engine/events';
import { ask } from '@/ui/dialogs/ask';
import { destroys, destroysAll, holding, opens } from '@/ui/loader/shortcuts/shortcut';
import { HouseData } from './HouseData';

/**
 * One layer for every window in the table.
 */
const order = App.FUI_LAYER_TIPS;
/**
 * The const assertion keeps the exact names and their order, where a plain array would widen to
 * string[]. HouseWin_Build is the one entry that doesn't pass them.
 */
const calls = ['initEvent', 'show', 'setData'] as const;

/** The windows of the home base beside the main one, at most one of each. */
export class HouseCom extends holding({
  show_houseWin_Build: opens({ window: 'HouseWin_Build', order }),
  /** Always of the layout that is saved, whatever the caller passes. */
  show_houseWin_BuildBuff: opens({
    window: 'HouseWin_BuildBuff',
    order,
    calls,
    // A function, so the layout is read when the window is opened and not when this module loads.
    args: (..._given: unknown[]) => [HouseData.I.get12480_jz()],
  }),
  show_houseWin_BuildDetail: opens({ window: 'HouseWin_BuildDetail', order, calls }),
  show_houseWin_BuildFactory: opens({ window: 'HouseWin_BuildFactory', order, calls }),
  show_houseWin_BuildFactoryTip: opens({ window: 'HouseWin_BuildFactoryTip', order, calls }),
  show_houseWin_BuildModel: opens({ window: 'HouseWin_BuildModel', order, calls }),
  show_houseWin_Dormitory: opens({ window: 'HouseWin_Dormitory', order, calls }),
  show_houseWin_DormitoryCard: opens({ window: 'HouseWin_DormitoryCard', order, calls }),
  show_houseWin_SetRole: opens({ window: 'HouseWin_SetRole', order, calls }),
  show_houseWin_SetRole_Select: opens({ window: 'HouseWin_SetRole_Select', order, calls }),
  show_houseWin_Wood: opens({ window: 'HouseWin_Wood', order, calls }),
  show_houseWin_WoodDetail: opens({ window: 'HouseWin_WoodDetail', order, calls }),
  close_houseWin_Build: destroys('HouseWin_Build'),
  close_houseWin_BuildBuff: destroys('HouseWin_BuildBuff'),
  close_houseWin_BuildDetail: destroys('HouseWin_BuildDetail'),
  close_houseWin_BuildFactory: destroys('HouseWin_BuildFactory'),
  close_houseWin_BuildFactoryTip: destroys('HouseWin_BuildFactoryTip'),
  close_houseWin_BuildModel: destroys('HouseWin_BuildModel'),
  close_houseWin_Dormitory: destroys('HouseWin_Dormitory'),
  close_houseWin_DormitoryCard: destroys('HouseWin_DormitoryCard'),
  close_houseWin_SetRole: destroys('HouseWin_SetRole'),
  close_houseWin_SetRole_Select: destroys('HouseWin_SetRole_Select'),
  close_houseWin_Wood: destroys('HouseWin_Wood'),
  close_houseWin_WoodDetail: destroys('HouseWin_WoodDetail'),
  close_houseWin: destroysAll(),
}) {
  /**
   * Null until the first use of I, which makes the object.
   */
  private static made: HouseCom | null = null;

  static get I(): HouseCom {
    return (HouseCom.made ??= new HouseCom());
  }

  /**
   * The main window isn't in the table above; it opens as a module.
   */
  openHomeLand(params: unknown = 0): void {
    openModule('jiayuanxitong2', params);
  }

  houseOpen(): boolean {
    return false;
  }

  show_xxxExplan(id: number): void {
    moduleLoader().showExplaint1(id);
  }

  /**
   * The callback runs on a yes, with owner as its this.
   */
  ask_noSave_toClose(callback: Callback, owner: object | null = null): void {
    askUnsaved(gettext('当前尚未保存 , 是否退出'), callback, owner);
  }

  ask_noSave_toSetPlan(callback: Callback, owner: object | null = null): void {
    askUnsaved(gettext('当前尚未保存 , 是否切换方案'), callback, owner);
  }
}

/** Calls back at once when the player doesn't want to be asked any more. */
function askUnsaved(text: string, callback: Callback, owner: object | null): void {
  // Both questions are asked under the same kind. The owner is bound here, because onYes takes no
  // owner of its own.
  ask({ kind: DefConst.AL_AUTO_SAVE_STREEL, text, onYes: () => callback.call(owner) });
}

// Declared by name: the types of its base class are made from the registry.
provide({ HouseCom });
/**
 * The name must match the one given to provide, so that a lookup of HouseCom in the registry has
 * the right type.
 */
declare module '@/core/registry' {
  interface Registry {
    HouseCom: typeof HouseCom;
  }
}
