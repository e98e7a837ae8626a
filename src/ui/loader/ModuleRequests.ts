import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { OtherUtil } from '@/core/OtherUtil';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { res } from '@/engine/res';
import { askToRetry } from '@/ui/dialogs/askToRetry';
import { SystemAlert } from '../dialogs/SystemAlert';
import { cover } from '../windows/cover';
import type { LoadModuleManager } from './LoadModuleManager';
import { MainLayer } from './MainLayer';
import { ModuleLoads } from './ModuleLoads';
import type { ModuleTable } from './ModuleTable';
import { bind, type ModuleWindows } from './ModuleWindows';
import { overCity, specialModules } from './specialModules';

const LOCKED = -1;
const NO_PET = -2;
const UNDER_WAY = 0;
const CITY = 'a_zhucheng';
const NAMING = 'newCreatRole';
/**
 * Without them the player can't go on: the way into a run, its plots, the HUD with its dialogs, the making of a role, and
 * the question whether to play the tutorial.
 */
const NEEDED = ['dxcLoading', 'juqing', 'juqing_zhanyi', 'dungeonsMain', NAMING, 'xinshouyindao_1'];
const [RESUME, PAUSE] = [0, 1];
/** Modules that sell something. */
const PAID = ['giftbaglaunch', 'zhanling', 'yueka'];

/** A module that opens later, with its parameters. */
export interface WaitingModule {
  name: string;
  param?: unknown;
}

/** Takes requests for modules: whether they may open, what they need first, and where they lead. */
export class ModuleRequests {
  readonly loads: ModuleLoads;
  /** One of them opens each time that all windows have been closed. */
  readonly saveOpenList: WaitingModule[] = [];
  private _saveViewInfo: WaitingModule | null = null;
  private hasChosen = false;

  constructor(
    private readonly loader: LoadModuleManager,
    private readonly table: ModuleTable,
    private readonly windows: ModuleWindows,
  ) {
    this.loads = new ModuleLoads(
      table,
      (key) => this.route(key),
      (key) => this.missing(key),
    );
  }

  request(key: string, params: unknown, showLoading: boolean, hideCity: boolean): number | undefined {
    const lock = OtherUtil.calcSuoOne(key, params);
    if (PAID.includes(key) && OtherUtil.isHidePay()) return undefined;
    const city = MainLayer.getInstance();
    if (key === CITY) {
      this.closeAll(false);
      city.getMainUI()?.show();
      return undefined;
    }
    if (key === 'yuandanhuodong' && !city.getMainUI()?.CheckHuoDong_2037()) return undefined;
    if (lock && !lock.flag) {
      const hint = lock.info?.zhihuitxt;
      if (hint) SystemAlert.getInstance().showTip(GetTextUtil.gettext(hint));
      return LOCKED;
    }
    if (key === 'dungeons' && needsPet()) return NO_PET;

    this.windows.moduleDic.set(key, params);
    this.table.retry();
    const row = this.table.find(key);
    // Tables and the server name modules that this build doesn't have; their buttons must not be mute.
    if (this.table.lacks(key)) SystemAlert.getInstance().showTip(GetTextUtil.gettext('功能暂未开启'));
    if (!row) return undefined;
    if (showLoading) {
      if (!App.loadingView) App.initLoading();
      App.loadingView!.showLoading(key, params);
    }
    const { loads } = this;
    if (row.openDir || res.isGroupLoaded(key)) {
      loads._curLoading = '';
      // The city stays in view when the request has closed the window.
      if (!(row.openDir ? this.windows.open(row) : this.route(key))) return UNDER_WAY;
    } else if (loads._curLoading === key) {
      return undefined;
    } else {
      loads.load(key);
    }
    if (hideCity && !overCity.includes(key) && city.isMainUIShowing())
      GEvent.event.notifyEvent(GEvent.CITY_VIEW, false);
    return UNDER_WAY;
  }

  /** Opens a module whose resources are there; false when that has closed its window. */
  route(key: string): boolean {
    const row = this.table.find(key);
    const special = specialModules[key];
    this.windows.release.cancel(key);
    if (!special) return row ? this.windows.open(row) : true;
    // The making of a role opens without a loading screen, so one that shows is another module's and stays.
    if (key !== NAMING || App.loadingView?.willRetry(key)) App.loadingView?.hideLoading();
    bind(row);
    special(this.loader, this.windows.moduleDic.get(key));
    return true;
  }

  /** A module that is on its way doesn't open any more. */
  drop(key: string): void {
    App.loadingView?.giveUp(key);
    this.loads.abandon(key);
  }

  /** The tutorial doesn't go on without what is needed. */
  canGiveUp(key: string): boolean {
    return !(NEEDED.includes(key) && use('ZYEvent').IS_XINSHOU);
  }

  giveUp(key: string): void {
    App.loadingView?.hideLoading();
    this.loads.abandon(key);
    this.missing(key);
  }

  /** Asks whether to try again when the player can't go on without the module; returns whether it has. */
  private missing(key: string): boolean {
    App.loadingView?.giveUp(key);
    const { loads } = this;
    // Asks only for needed modules. In the city one with callbacks isn't needed: the player only looks at it there.
    if (!NEEDED.includes(key) || (loads.hasCallbacks(key) && OtherUtil.isMainCity())) return false;
    const { copy } = GameService;
    const params = this.windows.moduleDic.get(key);
    const goOn = (act: () => unknown) => () => {
      copy.req1423(RESUME, 'missing0');
      act();
    };
    const retry = goOn(() => {
      if (this.table.find(key)) this.loader.loadModuleRes(key, params);
      else loads.loadOnly(key, null);
    });
    copy.req1423(PAUSE, 'missing1');
    const goHome = goOn(() => {
      loads.forget(key);
      use('GameSceneManager').getInstance().error_toCity();
    });
    askToRetry(GetTextUtil.gettext('资源加载失败，是否返回主城？'), retry, goHome);
    return true;
  }

  /** Closes all module windows, then opens the module that waits for it. */
  closeAll(save: boolean): void {
    // Covers the screen until the next module is there, so that what lies behind the windows doesn't flash up.
    if (this.saveOpenList.length) cover(() => !this.loads._curLoading);
    const saved = this.windows.closeAll();
    if (save && saved) this._saveViewInfo = saved;
    const next = this.saveOpenList.pop();
    if (next) this.loader.loadModuleRes(next.name, next.param);
  }

  saveForCity(module: WaitingModule): void {
    this._saveViewInfo = module;
    this.hasChosen = true;
  }

  takeChoice(): boolean {
    const { hasChosen } = this;
    this.hasChosen = false;
    return hasChosen;
  }

  showSaved(): void {
    const saved = this._saveViewInfo;
    this._saveViewInfo = null;
    if (saved) this.loader.loadModuleRes(saved.name, saved.param);
  }
}

/** From the second chapter on nobody goes into the dungeon without a pet. */
function needsPet(): boolean {
  const { dungeonsInfo } = GameService.copy;
  const highest = (value: number | string | undefined) => Number.parseInt(String(value), 10);
  const isEarly = highest(dungeonsInfo?.dxc_highest_zhoumu) === 1 && highest(dungeonsInfo?.dxc_highest_zhangjie) >= 2;
  // The pets arrive seconds after the city has opened; until then nobody is turned away.
  return isEarly && GameService.pet.petArr?.length === 0;
}
