/*
 * Shows the defeat, offers up to four cards with advice, and goes home by itself. A card, the
 * button and the end of the countdown all lead to backHome, which revives a dead player or else
 * requests the return to the city.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { TipBase } from '@/ui/windows/TipBase';

const VIEW = view('common', 'shibai');
const CARD = view('common', 'shibaiWay');
const ENTRIES = [1, 2, 3, 4] as const;
const SECONDS = 5;
const CAPTIONS = () => [gettext('角色'), gettext('装备'), gettext('锻造'), gettext('召唤兽')];

/** The defeat screen, with ways to get stronger. */
export class ReviveWindow extends TipBase<ShownBy<typeof VIEW>> {
  private _leftTime = SECONDS;

  static get IS_DEAD(): boolean {
    return GameService.battle.isDead;
  }

  constructor() {
    super(VIEW);
    const screen = this.tip_bg.addChild(this._viewComp);
    screen.m_shibai.url = this.loadUIPng('common', 'shibai_bg');
    const advice = LocalConfig.mDefeatUpMethod[1];
    // Only the number of targets is used, so they have to be filled from 1 on without gaps:
    // targets 1 and 2 show cards 1 and 2, but 1 and 3 would show the same two.
    const count = ENTRIES.filter((entry) => advice?.[`clickTarget${entry}`]).length;
    new BoundList<(typeof ENTRIES)[number], ShownBy<typeof CARD>>(screen.m_n3, CARD, this, {
      draw: (entry, card, index) => {
        card.m_n3.url = this.loadUIPng('common', `shibai${entry}`);
        card.m_name.text = CAPTIONS()[index]!;
        // Target and parameter travel with the card as its data.
        card.data = [advice?.[`clickTarget${entry}`], advice?.[`clickParam${entry}`]];
      },
      tap: this.backHome,
    }).show(ENTRIES.slice(0, count));
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_n4, this.backHome);
    this._leftTime = SECONDS;
    this.drawCountdown();
    this.eL.every(1000, this.count);
  }

  backHome(): void {
    moduleLoader().hideDieRevive();
    if (ReviveWindow.IS_DEAD) GameService.myDetail.relife();
    else GameService.copy.reqBackCity();
  }

  private count(): void {
    // The 0 is still shown: after 5 come 4, 3, 2, 1 and 0, and the sixth tick closes the window.
    if (--this._leftTime < 0) this.backHome();
    else this.drawCountdown();
  }

  private drawCountdown(): void {
    this._viewComp.m_n6.text = gettext('{0}s后自动关闭', this._leftTime);
  }
}
