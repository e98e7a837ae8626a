import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { needUIPackage } from '@/core/uiPackages';
import type { Callback } from '@/engine/events';
import { SystemAlert } from '../dialogs/SystemAlert';
import type { HeldWindow, HeldWindows } from './HeldWindows';
import type { LoadModuleManager } from './LoadModuleManager';

const PLOT = 'ZhanYiPlot';
const SKIP_PACKAGE = 'xinshouyindao_1';

type Guide = [id: number, callback?: Callback | null, owner?: object | null];

/** The campaign's plots and a newcomer's first windows. Guides wait until a plot is over. */
export class PlotWindows {
  _zhanyiPloting = false;
  private guidLater: Guide | null = null;

  constructor(
    private readonly loader: LoadModuleManager,
    private readonly held: HeldWindows,
  ) {}

  show(plotId: number | string): void {
    const tell = (text: string) => SystemAlert.getInstance().showTip(text);
    if (this._zhanyiPloting) {
      tell(GetTextUtil.gettext('不允许没关闭就打开新战役对话'));
      return;
    }
    if (WebParamInfo.VERTYPE_XINSHOU && Number(plotId) >= use('StoryEvent').ID_END_ZHANYI) {
      tell(GetTextUtil.gettext('中止战役ID  [{0}]', plotId));
      return;
    }
    // Runs before `initEvent`, which plays the first row: that may hide the window or end the plot.
    const reveal = (plot: HeldWindow) => {
      plot.visible = true;
      this._zhanyiPloting = true;
    };
    const calls = ['initModule', 'stopEvent', 'show', reveal, 'initEvent'] as const;
    this.held.show({ window: PLOT, order: App.FUI_LAYER_TIPS, calls }, plotId);
  }

  hide(): void {
    const plot = this.held.get(PLOT);
    if (!this._zhanyiPloting || !plot) return;
    this._zhanyiPloting = false;
    this.held.hide(PLOT);
    plot.cleanMsg();
    plot.visible = false;
    const guide = this.guidLater;
    this.guidLater = null;
    if (guide) this.loader.setGuide(...guide);
  }

  /** False: no plot plays, the caller shows the guide itself. True: it comes after the plot. */
  guideLater(...guide: Guide): boolean | undefined {
    if (!this._zhanyiPloting) return false;
    const shown = this.held.get('GuideWin');
    if (shown?.guidSame(guide[0])) return undefined;
    if (this.guidLater) console.error('= > [LoadModuleManager] 引导被覆盖 ', this.guidLater[0]);
    this.guidLater = guide;
    return true;
  }

  /** Asks once whether to skip the newcomer campaign. */
  askToSkip(): void {
    if (needUIPackage(SKIP_PACKAGE)) this.openSkipWindow();
    else this.loader.loadGroup_onlyLoad(SKIP_PACKAGE, () => needUIPackage(SKIP_PACKAGE) && this.openSkipWindow());
  }

  /** The fog that opens like a pair of eyes; 0 may end the campaign before it begins. */
  openEyes(flag: number): void {
    this.held.show({
      window: 'BackFogOpenEye',
      order: App.FUI_LAYER_SORT_5,
      calls: ['show'],
      made: (fog) => fog.initEvent?.(),
    });
    const { ID_ASK_SKIP_XINSHOU, STATE_noDone } = use('StoryEvent');
    if (Number(flag) === 0 && GameService.zhanyi.storyState(ID_ASK_SKIP_XINSHOU) === STATE_noDone) {
      GEvent.event.notifyEvent(GEvent.JUQING_TICK_MAP, false);
      this.askToSkip();
    } else this.held.get('BackFogOpenEye')?.checkStart();
  }

  private openSkipWindow(): void {
    const calls = ['initEvent', 'show'] as const;
    this.held.show({ window: 'SkipTheNoviceWindow', order: App.FUI_LAYER_ALERT, calls, once: true });
  }
}
