/*
 * Supplies the texts, configuration rows and record of one reward track to the shared page, which
 * does all the drawing and claiming. Progress is counted in chapters, and the go button opens the
 * dungeons.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { TrackPage } from './TrackPage';

/** The track that follows the chapters cleared. */
export class JiangShang_Sub extends TrackPage {
  constructor() {
    super({
      command: 12252,
      tier: 2,
      background: 'bg2_x.png',
      caption: gettext('征战章节'),
      offer: (rewards) => gettext('解锁征战投资后，一共可获得[color=#06ff00]{0}[/color]！', rewards),
      unlockLabel: gettext('解锁高阶悬赏令'),
      rows: () => LocalConfig.mGift.getXuanShangArr(),
      record: () => GameService.copy.xslzzMapInfo,
      // A record without `zhang` reads as chapter 0.
      progress: ({ zhang = 0 }) => gettext('第{0}章', zhang),
      request: (id) => GameService.copy.reqXsZZMapInfo(id),
      go: () => openModule('dungeons'),
    });
  }
}
