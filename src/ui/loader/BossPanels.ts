/*
 * Opens and updates the boss panels of a fight through `HeldWindows`. `record` carries the boss
 * data to the health and statistics panels. `showHealth` uses it up, whereas the statistics leave
 * it in place, so after `showHealth` the statistics stay unchanged until `record` is set again.
 * The statistics panel takes its position from the lower edge of the health panel.
 */
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { atEachSize, UIRoot } from '@/engine/ui';
import type { HeldWindow, HeldWindows, WindowOf } from './HeldWindows';
import type { LoadModuleManager } from './LoadModuleManager';
import { atTop } from './shortcuts/places';

const { FUI_MAIN_IUP, FUI_LAYER_SORT_5 } = App;

/** The panels that tell of the boss in a fight. */
export class BossPanels {
  /** The boss that the panels show next. */
  record: object | null = null;
  /** The lower edge of the health panel. */
  private _bossPanelY = 0;

  constructor(
    private readonly loader: LoadModuleManager,
    private readonly held: HeldWindows,
  ) {}

  load(kind: number): void {
    if (!GConst.isAutoFight) return;
    // Without a panel its module is loaded first. A showing panel just gets the new data, and
    // `record` is kept; otherwise `showHealth` opens it, which does nothing without a record.
    const panel = this.held.get('BossHpPanel');
    if (!panel) this.loader.loadModuleRes('bossHp', kind === 2 ? 2 : 3, false);
    else if (this.record && panel.isShowing) panel.setData(this.record);
    else this.showHealth(false);
  }

  showHealth(needAuto: boolean): void {
    if (!this.record || (needAuto && !GConst.isAutoFight)) return;
    this.held.show(
      {
        window: 'BossHpPanel',
        order: FUI_LAYER_SORT_5,
        calls: ['setData', (panel: WindowOf<'BossHpPanel'>) => panel.initBar(), 'initEvent', 'show'],
        made: atTop(0),
      },
      this.record,
    );
    // Cleared once handed over, so a second call doesn't open the panel with the same boss.
    this.record = null;
  }

  healthEdge(): number {
    const panel = this.held.get('BossHpPanel');
    // A panel at y 0 with height 150 gives 120. Without a panel the last known edge is returned,
    // at first 0.
    if (panel) this._bossPanelY = panel.y + panel.height - 30;
    return this._bossPanelY;
  }

  showStatistics(needAuto: boolean): void {
    if (!this.record || (needAuto && !GConst.isAutoFight)) return;
    const place = (panel: HeldWindow) => {
      panel.y = this.healthEdge();
    };
    const calls = [place, 'initEvent', 'setData', 'show'] as const;
    this.held.show({ window: 'StatisticsHurtPanel', order: FUI_LAYER_SORT_5, calls, made: atTop(0) }, this.record);
  }

  /** The statistics follow the boss while they show. */
  refreshStatistics(): void {
    const panel = this.held.get('StatisticsHurtPanel');
    if (panel?.isShowing && this.record) panel.setData(this.record);
  }

  showList(): void {
    // The x depends on the screen's width, so it is worked out anew for each size: 1280 minus a
    // panel of 300 gives 980.
    const place = (panel: HeldWindow) => atEachSize(panel, () => panel.setXY(UIRoot.inst.width - panel.width, 240));
    const calls = ['initEvent', 'show', 'setData'] as const;
    this.held.show({ window: 'BossListPanel', order: FUI_MAIN_IUP, calls, made: place }, GameService.battle.mapBoss);
  }

  showSkill(): void {
    if (!GConst.isAutoFight) return;
    const calls = ['initEvent', 'show', 'setData'] as const;
    this.held.show({ window: 'BossSkillPanel', order: FUI_MAIN_IUP, calls, made: atTop(87) });
  }
}
