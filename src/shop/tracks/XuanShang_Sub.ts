/*
 * Sets up the shared track page for the level track: the rows it lists, the record it reads, the
 * wording of progress and the request for a claim. The behaviour itself comes from TrackPage.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { TrackPage } from './TrackPage';

/** The track that follows the character level. */
export class XuanShang_Sub extends TrackPage {
  constructor() {
    super({
      command: 12251,
      tier: 1,
      background: 'bg1_x.png',
      caption: gettext('人物等级'),
      offer: (rewards) => gettext('解锁等级投资后，一共可获得[color=#06ff00]{0}[/color]！', rewards),
      unlockLabel: gettext('解锁高阶奖赏状'),
      rows: () => LocalConfig.mGift.getJiangShangArr(),
      record: () => GameService.copy.xsllztInfo,
      // A record without lfs reads as level 0.
      progress: ({ lfs = 0 }) => gettext('{0}级', lfs),
      request: (id) => GameService.copy.reqXsLlztInfo(id),
      go: () => openModule('dungeons'),
    });
  }
}
