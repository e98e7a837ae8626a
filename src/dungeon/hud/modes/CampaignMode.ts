/*
 * Puts an extra panel on the HUD for campaign maps outside the newcomer's stage, and supplies
 * CampaignTasks as the task list for every map in this mode.
 */
import { use } from '@/core/registry';
import type { ScreenPart } from '@/ui/windows/ScreenPart';
import { currentMap } from '../hudView';
import { CAMPAIGN_MAP, CampaignTasks } from '../tasks/CampaignTasks';
import { MapMode } from './MapMode';

/** The campaign and the newcomer's maps. */
export class CampaignMode extends MapMode {
  override initEvent(): void {
    super.initEvent();
    if (Number(currentMap()?.type) !== CAMPAIGN_MAP || use('ZYEvent').IS_XINSHOU) return;
    const skills = this.hud.view.addChild(new (use('ZTJnPanel'))());
    skills.initEvent();
    // The panel is created here, so its removal is tied to this mode's stop.
    this.eL.atStop(() => {
      skills.removeEvent();
      skills.destroy();
    });
  }

  protected override makeTasks(): ScreenPart {
    return new CampaignTasks(this.hud);
  }
}
