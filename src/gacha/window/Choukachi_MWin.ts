/*
 * Runs the gacha window: it decides which pool is on show and passes that choice to the parts.
 * Opening it asks for the pool record; get2623 turns a record into the list of open pools, fills
 * the tabs and goes to a page through changePage, which taps on tabs use as well. The parts hold a
 * function that reads _currIndex, so they are redrawn after it changes and not before. A timer of
 * one minute renews the times left and asks for a new record once the time in draws.until is
 * reached.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { standBehind } from '@/ui/widgets/standBehind';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { CHOUKA } from '../CHOUKA';
import { SpecialClaim } from '../claim/SpecialClaim';
import { DrawResults } from '../draws/DrawResults';
import { Draws } from '../draws/Draws';
import { askForPools, skin, toast } from '../lookups';
import { PoolPages } from '../pages/PoolPages';
import { ASK, CardPoolType, openPools, type Pool, type PoolInfo } from '../pools';
import { GachaCurrencies } from './GachaCurrencies';
import { PoolButtons } from './PoolButtons';
import { PoolTabs } from './PoolTabs';
import { MAIN, type MainView } from './views';

/** A pool, or the way back from a preview: the pool and what was open over it. */
export type GachaParams =
  | number
  | string
  | { index?: unknown; sp?: unknown; openPetWin?: unknown; openRoleSelectWin?: unknown; openSqRoleSelectWin?: unknown };

declare module '@/core/openModule' {
  interface ModuleParams {
    chouka: GachaParams;
  }
}

const MOTES = 7085;
const MINUTE = 60_000;

/** The gacha window: one tab and page for each open pool. It connects the parts that draw, show results and claim. */
export class Choukachi_MWin extends GameWindowE<MainView, GachaParams> {
  /**
   * changePage is the one place that sets this after construction.
   */
  private _currIndex: Pool = CardPoolType.RoleXS;
  private initSelectIndex = 0;
  /** True until the first pool record selects the pool that the opener asked for. */
  private isInitPanel = false;

  private readonly pages: PoolPages;
  private readonly tabs: PoolTabs;
  private readonly buttons: PoolButtons;
  private readonly currencies: GachaCurrencies;
  private readonly draws: Draws;
  private readonly results = new DrawResults();
  private readonly claim: SpecialClaim;

  constructor() {
    super(MAIN);
    const view = this.viewComp();
    // A function and not a value, so that the parts see the pool of the moment and not the one at
    // construction.
    const pool = () => this._currIndex;
    const { m_n0: background, m_n22: rainbow } = view;
    this.pages = new PoolPages(view.m_n2);
    this.tabs = new PoolTabs(view.m_n34, (tapped) => this.changePage(tapped));
    this.buttons = new PoolButtons(view, pool, () => this.leave());
    this.currencies = new GachaCurrencies(view, pool);
    this.draws = new Draws(view, pool);
    this.claim = new SpecialClaim(view.m_n55, this.tabs, pool);
    background.url = skin('bg');
    rainbow.url = skin('caihong');
    standBehind(view.m_heading, view.m_n29);
    CHOUKA.updateSerRoleInfo();
  }

  override initModule(params: GachaParams): void {
    super.initModule(params);
    // A bare number or text is the pool itself: '3' becomes { index: '3' } and then 3. Whatever
    // doesn't convert to a number becomes 0.
    const wanted = typeof params === 'object' ? params : { index: params };
    const loader = use('LoadModuleManager').getInstance();
    this.initSelectIndex = Number(wanted.index) || 0;
    this.claim._openSp = Number(wanted.sp) || 0;
    // The way back from a preview opens the windows again that lay over the page, first the
    // assignment or detail and then the selection.
    if (wanted.openPetWin) {
      loader.showPetAssignWin();
      loader.openPetSelectWin();
    }
    if (wanted.openRoleSelectWin) {
      loader.showChouka_roleSelect_DetailWin();
      loader.showChouka_roleSelect_SelectWin();
    }
    if (wanted.openSqRoleSelectWin) {
      loader.showChouka_SqRoleSelect_DetailWin();
      loader.showChouka_SqRoleSelect_SelectWin();
    }
  }

  override initEvent(): void {
    super.initEvent();
    const { activity } = GameService;
    this.eL.include(this.currencies, this.buttons, this.draws, this.results, this.claim);
    this.eL.addServicCommand(Cmd.req2623, this.get2623, activity);
    this.eL.addServicCommand(Cmd[2624], this.get2624, activity);
    this.eL.loopEffect(this._viewComp.m_n2, MOTES, 0, 0, String(MOTES), 1500, 40_000);
    this.eL.atStop(() => this.pages.stop());
    this.eL.every(MINUTE, this.passMinute);
    // Set before the record is asked for, so that the reply picks the opener's pool and not the
    // one shown last.
    this.isInitPanel = true;
    askForPools();
    activity.req2629(0);
    this.buttons.askForExchange();

    const sounds = use('GameSoundManager');
    sounds.I.playByNoBusy(sounds.OPEN_FUNCTION_PANEL_EFFECT);
    sounds.I.playSND(sounds.CHOUKA_BGM, sounds.SOUND_TYPE_BG);
  }

  override destroy(): void {
    // A second call does nothing. The parts go before the window they draw on, and the resources
    // of the group are released last, after the window itself is destroyed.
    if (this.disposed) return;
    const loader = use('LoadModuleManager').getInstance();
    loader.destroyPetSelectWin();
    loader.destroyPetAssignWin();
    loader.destroyChouka_roleSelect_DetailWin();
    loader.destroyChouka_roleSelect_SelectWin();
    loader.destroyChouka_SqRoleSelect_DetailWin();
    loader.destroyChouka_SqRoleSelect_SelectWin();
    this.results.destroy();
    this.claim.destroy();
    this.pages.destroy();
    super.destroy();
    cacheCDN.UI_Group_chouka().cleanRes();
  }

  private get2623(info: PoolInfo | undefined): void {
    // Without a record nothing changes, and isInitPanel stays set for the next one.
    if (!info) return;
    const hasPetUnlock = projUtils.JudgeTas();
    const open = openPools(info, {
      now: GameService.getServerTime(),
      level: GameService.myDetail.myDetail.level,
      isGuided: GameService.guild.jiemian_index >= Object.keys(LocalConfig.jiemian).length - 1,
      hasPetUnlock,
    });
    // The first record tries the opener's pool, later ones the pool on show. If that isn't open,
    // the first open pool takes its place, so the list must hold at least one.
    const wanted = this.isInitPanel ? this.initSelectIndex : this._currIndex;
    const pool = open.find((one) => one === wanted) ?? open[0]!;
    this.isInitPanel = false;
    // The tabs have to be filled before changePage, which looks up the pool's tab to select it.
    this.tabs.show(open, info);
    // PetCZ can be listed and still be locked, as at level 40 without the unlock; the first open
    // pool is shown then.
    if (!this.changePage(pool)) this.changePage(open[0]!);
  }

  /** Every player's minute begins at another moment, so that not all ask at once when a pool ends. */
  private passMinute(): void {
    this.tabs.tellTimes();
    if (GameService.getServerTime() >= this.draws.until) askForPools();
  }

  private get2624(): void {
    // The record asked for next must keep the player's pool, so the opener's wish is dropped
    // first.
    this.isInitPanel = false;
    GameService.activity.req2623(ASK, 1, 1);
  }

  /** False when the pool is locked. */
  private changePage(pool: Pool): boolean {
    if (pool === CardPoolType.PetCZ && !projUtils.JudgeTas()) {
      toast(gettext('通关无言圣所后解锁召唤兽祈祷！'));
      // Puts the mark back on the pool that stays on show, in case the tap has moved it.
      this.tabs.select(this._currIndex);
      return false;
    }
    // Both are set before the redraws below, since the parts ask for the pool while they draw.
    this._currIndex = GConst.CHOUKA_TAB_INDEX = pool;
    this.tabs.select(pool);
    this.pages.show(pool, this.claim._openSp);
    this.buttons.redraw();
    this.currencies.checkHuobilan();
    this.claim.redraw();
    return true;
  }

  private leave(): void {
    this.closeWindow();
    // changePage noted the pool here; 0 takes the note back once the window is left.
    GConst.CHOUKA_TAB_INDEX = 0;
    use('GameSoundManager').I.playMainBGM();
    use('EvaluateData').I.showXing();
  }
}
