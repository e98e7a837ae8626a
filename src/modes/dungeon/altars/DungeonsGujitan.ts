/*
 * Fills the question popup from the touched altar's row and, when the first answer is given to an
 * inactive altar on the endless map, requests its activation. setData must run before any answer,
 * since onAnswer relies on the id and the flag it stores.
 */
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import type { EndlessAltarRow } from '@/config/tables/EndlessConfig';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { FigureQuestion } from '@/scene/popups/FigureQuestion';
import type { EventTouch } from '@/scene/world/dungeonEvents';

/** An ancient altar of the endless map, which can be activated once. */
export class DungeonsGujitan extends FigureQuestion {
  private sjid = 0;
  private isActive = false;

  setData({ targetid, arg1, arg4 }: EventTouch): void {
    const altar = arg4 as EndlessAltarRow | null | undefined;
    // Number comes first so that the string '0' counts as inactive; a missing arg1 gives NaN,
    // which is false too.
    const isActive = (this.isActive = !!Number(arg1));
    this.sjid = targetid - 1;
    this.ask({
      banner: 'bt_bt2.png',
      name: altar?.name ?? '',
      style: altar?.longgu ?? 0,
      animation: isActive ? 'die' : 'idle',
      text: (isActive ? altar?.text2 : altar?.text) ?? '',
      answers: isActive ? [gettext('离开'), ''] : [gettext('激活'), gettext('离开')],
    });
  }

  /**
   * On an active altar the first answer is the one that leaves, so the isActive check keeps it
   * from sending a request.
   */
  protected onAnswer(index: 1 | 2): void {
    const isEndless = GameService.scene.mapType === DungeonsRule.TYPE_MAP_Endless;
    if (index === 1 && !this.isActive && isEndless) GameService.endless.reqGujitan(this.sjid);
  }
}
