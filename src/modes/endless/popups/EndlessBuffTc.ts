/*
 * Lists the blessings of a 12450 reply and passes the same list to the detail pop-up on request.
 * `showDialog` stores it in `blessings`, which `showDetails` reads later, so both show the same
 * entries.
 */
import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { BuffListPopUp } from '../../shared/BuffListPopUp';
import type { EndlessState } from '../endlessMessages';
import { readBlessing } from './blessings';
import { EndlessBuffDetailTc } from './EndlessBuffDetailTc';

/** The blessings held in the endless mode, and the one that the current node brings. */
export class EndlessBuffTc extends BuffListPopUp {
  private static made: EndlessBuffTc | null = null;
  private blessings: readonly Cell[] = [];

  static get Ins(): EndlessBuffTc {
    return (this.made ??= new EndlessBuffTc());
  }

  static destroyIns(): void {
    this.made?.destroy();
    this.made = null;
    // The detail pop-up is an instance of its own and would outlive this one otherwise.
    EndlessBuffDetailTc.destroyIns();
  }

  showDialog(reply: EndlessState | null): void {
    if (!Array.isArray(reply?.buff)) {
      this.showSection(null);
      return;
    }
    const node = GameService.endless.getOverviewData()?.select;
    const ofNode = node && LocalConfig.mEndless.getWujinDataById(node)?.citiao2;
    // Builds a new array and leaves the reply as it is. Pushing into the reply would add the
    // node's blessing again whenever the same reply is shown: 2 entries would become 3, then 4.
    this.blessings = ofNode ? [...reply.buff, ofNode] : reply.buff;
    this.showSection({
      picture: this.loadUIPng('wujin', 'ty_5'),
      title: gettext('无尽祝福'),
      text: gettext(
        '进入无尽噩梦获得的赐福效果，当无尽噩梦通过后，赐福效果将永久存在；直到无尽噩梦重置或进入新的无尽关卡。',
      ),
      label: gettext('已激活祝福'),
      entries: this.blessings.map(readBlessing),
    });
  }

  protected showDetails(): void {
    EndlessBuffDetailTc.Ins.showDialog(this.blessings);
  }
}
