import type { Prize } from '@/activities/shared/backendMessages';
import { toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { gettext } from '@/core/text/GetTextUtil';
import { DrawResult } from '@/ui/draw/DrawResult';
import { explain } from '@/ui/widgets/explain';

/** The prizes of a festival's draw board. */
export class DrawTip extends DrawResult<Prize> {
  /** What pays another draw, and how much of it there is. */
  token = 0;
  held = (): number => 0;

  protected override itemOf({ id, num }: Prize): { id: number; num: number } {
    return { id: toInt(id), num: toInt(num) };
  }

  protected override again(count: number) {
    const icon = LocalConfig.getItemLInfo(this.token)?.getIconUrl_40() ?? '';
    return { title: gettext('抽{0}次', [count]), icon, cost: count, held: this.held() };
  }

  protected override showTip({ id, num }: Prize): void {
    explain({ entry: toInt(id), num: toInt(num) });
  }
}
