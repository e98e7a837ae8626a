/*
 * Shows a preview button while the server-day counter reads 1 and keeps a progress flag in local
 * storage. The constructor makes the button visible whatever the day and settles the flag once.
 * After that the owner's calls to `updateTime` refresh the text, or hide the button on other days.
 */
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { localStore } from '@/engine/storage';
import type { UIComponent } from '@/engine/ui';

const KEY = 'yugao';
const Flag = { NOT_DUE: '0', DUE: '1', DONE: '2' } as const;
const DUE_LEVEL = 800;

/** Drives a preview button, which shows during the second server day. Its owner calls `updateTime`. */
export class YugaoBtnViewCtrl {
  constructor(private readonly button: UIComponent) {
    button.visible = true;
    button.getChild('n3')!.visible = false;
    // `DONE` is final. Any other stored flag is worked out afresh: level 800 with the counter at 1
    // stores '1', level 799 stores '0'.
    if (localStore.get(KEY) === Flag.DONE) return;
    const isDue = GameService.myDetail.myDetail.level >= DUE_LEVEL && OtherUtil.calcOpenserverTime() >= 1;
    localStore.set(KEY, isDue ? Flag.DUE : Flag.NOT_DUE);
  }

  updateTime(): void {
    if (OtherUtil.calcOpenserverTime() !== 1) {
      this.button.visible = false;
      return;
    }
    const now = new Date(clock.wall());
    this.button.getChild('n3')!.text = gettext('{0}天{1}时{2}分', [0, 24 - now.getHours(), 60 - now.getMinutes()]);
  }
}
