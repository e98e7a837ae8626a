import type { ScreenPart } from '@/ui/windows/ScreenPart';
import { CampaignTasks } from '../tasks/CampaignTasks';
import { MapMode } from './MapMode';

/** The campaign and the newcomer's maps. */
export class CampaignMode extends MapMode {
  protected override makeTasks(): ScreenPart {
    return new CampaignTasks(this.hud);
  }
}
