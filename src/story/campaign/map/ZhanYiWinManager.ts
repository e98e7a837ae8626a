import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { StoryEvent } from '../../StoryEvent';
import { ZYEvent } from '../../ZYEvent';

const PlotType = { plot: 0, bubble: 1 } as const;
/** The plot that the loading screen opens. */
const OPENING_PLOT = 1001;
const NO_PLOT = -1;
const PLOT_MODULE = 'juqing_zhanyi';
const POLL = 200;

const currentScene = (): number => Number(GameService.scene.mySceneInfo?.sceneid ?? 0);
const isLocked = (): boolean => Object.keys(ZYEvent.zy_plotState).length > 0;
/** Whether a plot plays or is about to. Plots that the client opens by itself take no lock. */
const isBusy = (): boolean => isLocked() || moduleLoader().isZhanyiing() || moduleLoader().curLoading() === PLOT_MODULE;

/** Starts the plots and speech bubbles that the server asks for on a campaign map. */
export class ZhanYiWinManager {
  private static instance: ZhanYiWinManager | null = null;
  private isRegit = false;
  private _value: number | string = '';
  private guideWait: number | undefined;

  static getInstance(): ZhanYiWinManager {
    return (ZhanYiWinManager.instance ??= new ZhanYiWinManager());
  }

  initEvent(): void {
    if (this.isRegit) return;
    this.isRegit = true;
    GEvent.event.regist(ZYEvent.XINSHOU_ZHANYI, this.openXinshou, this);
    GameService.zhanyi.registCommand(Cmd[12392], this.get12392, this);
  }

  get12392(): void {
    const plot = GameService.zhanyi.getPlot;
    if (!plot) return;
    if (Number(plot.type) === PlotType.bubble) this.playPoltTop(String(plot.value), Number(plot.value2));
    if (Number(plot.type) !== PlotType.plot || Number(plot.value) === OPENING_PLOT) return;
    this._value = plot.value;
    this.loadAfterGuide(currentScene());
  }

  loadJuqing(): void {
    if (isBusy()) {
      console.log('= > [ZhanYiWinManager] a plot is loading or playing', this._value);
      return;
    }
    const hud = moduleLoader().getBattleView();
    if (hud) {
      hud.visible = false;
      GEvent.event.notifyEvent(GEvent.MAOXIAN_TICK, false);
    }
    // Lock before opening: the plot may be over before the call returns.
    ZYEvent.zy_plotState[this._value] = false;
    openModule(PLOT_MODULE, String(this._value ?? '') || NO_PLOT);
    this.watchOpening();
  }

  playPoltTop(text: string, monsterId: number): void {
    const speaker = GameSceneManager.getMonster(monsterId);
    if (speaker) speaker.showChat(true, text);
    else console.log('= > [ZhanYiWinManager] the speaker is not on the map', monsterId);
  }

  /** The loading screen of the tutorial campaign has closed. */
  openXinshou(): void {
    if (!ZYEvent.IS_XINSHOU) return;
    const plot = GameService.zhanyi.getPlot;
    const row = Number(plot?.type) === PlotType.plot ? Number(plot?.value) : NO_PLOT;
    if (Number(GameService.myDetail.myDetail.zhanyi_juben2_id) <= row) {
      if (row < StoryEvent.ID_END_ZHANYI) GEvent.event.notifyEvent(GEvent.MAOXIAN_TICK, false);
      // The plot's own message may have opened it already.
      if (!isBusy()) openModule(PLOT_MODULE, row);
      return;
    }
    moduleLoader().hideMaskTop();
    // Show the scene and the HUD, which the loading screen leaves to this class.
    if (!isBusy()) use('DxcLoading').openBattleUI();
  }

  /** Loads the plot once no picture guide shows, unless the map has changed. The guide's own callback stays. */
  private loadAfterGuide(scene: number): void {
    clock.clear(this.guideWait);
    if (scene !== currentScene()) return;
    if (GConst.IS_YINDAO) this.guideWait = clock.once(POLL, () => this.loadAfterGuide(scene));
    else this.loadJuqing();
  }

  /** Ends a plot that was refused or has failed to load: it would keep the lock and leave the screen black. */
  private watchOpening(): void {
    const loader = moduleLoader();
    if (!isLocked() || loader.isZhanyiing()) return;
    if (loader.curLoading() === PLOT_MODULE) {
      clock.once(POLL, this.watchOpening, this);
      return;
    }
    ZYEvent.zy_plotState = {};
    const hud = loader.getBattleView();
    if (!hud) return;
    hud.visible = true;
    GEvent.event.notifyEvent(GEvent.MAOXIAN_TICK, true);
  }
}
