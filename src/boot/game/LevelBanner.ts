/*
 * Remembers the player's level and shows a banner when it has risen. Main registers changeLevel
 * for the level event with one lasting instance, so the remembered value survives between events.
 */
import { App } from '@/core/App';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import { atEachSize } from '@/engine/ui/atEachSize';
import { UIPackage } from '@/engine/ui/UIPackage';
import { view } from '@/engine/ui/view';

const VIEW = view('common', 'dengji');
const EFFECT = 7043;

/** Congratulates on a new level. */
export class LevelBanner {
  /** The level seen before; the first event after the start only tells it. */
  private _oldlevel = -1;

  changeLevel(): void {
    const level = Number(GameService.myDetail.myDetail.level);
    // With reports of 12, 12 and 13, only the last shows a banner: the first finds -1, the second
    // no rise.
    if (this._oldlevel > 0 && level > this._oldlevel) this.showLevelCom(level);
    this._oldlevel = level;
  }

  private showLevelCom(level: number): void {
    // Without the package the banner is dropped, not postponed, since changeLevel stores the new
    // level anyway.
    if (!UIPackage.getItemURL(VIEW.packageName, VIEW.componentName)) return;
    const banner = VIEW.createInstance();
    App.adLayer.addChild(banner);
    atEachSize(banner, () => banner.setXY(Math.floor(stage.stageWidth / 2 - banner.width / 2), 0));
    banner.m_level.text = String(level);
    use('EffectManager').playOneUIEffect(banner, EFFECT, -20, -10);
    banner.m_t0.play({ onEnd: () => banner.dispose() });
  }
}
