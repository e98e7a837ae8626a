import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { hasReached } from '@/core/player/dungeonProgress';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { PACK_SKINS } from '../packs/packRules';
import { PactPage, type PactPanel, type Track } from './PactPage';

const ENDLESS_OPENS = { loginDays: 7, chapter: 10, stage: 5 };

const track = (type: 1 | 2, name: string, payId: number, progress: () => number): Track => ({
  name,
  payId,
  progress,
  rowPicture: [PACK_SKINS, `cs${type}.png`],
  rows: () =>
    LocalConfig.mXSHD
      .getSecretArr(type)
      .map((row) => ({ threshold: Number(row[`receive${type}`]), gift: row[`reward${type}`] })),
});

/** The pacts that pay out by the best layers of the abyss and of the endless nightmare. */
export class SecretArea_Sub extends PactPage {
  constructor() {
    super({
      panel: view('libaotoufang', 'lanmu5'),
      command: 12416,
      tracks: [
        track(1, gettext('无光契约'), GConst.PAY_SHENYUAN, () =>
          Number(GameService.myDetail.myDetail.shenyuan_highest),
        ),
        track(2, gettext('无尽契约'), GConst.PAY_ENDLESS_NIGHTMARE, () => Number(GConst.ENDLESS_NIGHTMARE)),
      ],
      background: 'bg6.png',
      transition: 'm_t1',
      portrait: { id: 81004, layers: 1, x: 560, y: 460, scale: 4.5, opening: 'fall' },
      comparesWithWorn: true,
      ask: () => GameService.xshd.req12416(),
      collect: (type) => GameService.xshd.req12417(type, 0),
      judge() {
        const { shenyuan, endless } = use('JudgeRedPoint_Win').getInstance().judgeSecret();
        return [shenyuan, endless];
      },
    });
  }

  protected override initComp(panel: PactPanel): void {
    super.initComp(panel);
    const { loginDays, chapter, stage } = ENDLESS_OPENS;
    panel.m_n3.m_track2.visible =
      Number(GameService.myDetail.myDetail.login_day) >= loginDays && hasReached(chapter, stage);
  }

  protected drawHeader(track: number, progress: number): void {
    const { m_n4: caption, m_n5: layers, m_n7: emblem } = this.view;
    caption.text = track === 0 ? gettext('无光深渊层数') : gettext('无尽噩梦层数');
    layers.text = gettext('{0}层', progress);
    emblem.url = this.picture(PACK_SKINS, `qh${track + 1}.png`);
  }
}
