/*
 * Shows the two buffs of the current abyss floor and the fixed text of its curse, while the battle
 * is held. The cards are filled once, in the constructor, so a window built on one floor keeps
 * that floor's buffs. A tap anywhere on it lets the battle go on.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { NewUIWin } from '@/ui/windows/NewUIWin';
import { BattlePause } from '../hud/BattlePause';

const VIEW = view('dixiacheng_fuben', 'wuguangshenyuan');

/** Explains what holds on the current floor of the abyss. */
export class WuGuangShenYuanTip extends NewUIWin<ShownBy<typeof VIEW>> {
  private readonly pause = new BattlePause('wuguangshenyuanTip1', 'wuguangshenyuanTip0');

  constructor() {
    super(VIEW);
    this.packageName = VIEW.packageName;
    const { m_n3: second, m_n4: first, m_n5: curse } = this._viewComp;
    second.m_w1.url = this.getUIPng('w1');
    first.m_w2.url = this.getUIPng('w2');
    curse.m_w3.url = this.getUIPng('w3');
    // The table is asked for one less than the event's id. A floor that isn't found leaves both
    // cards blank.
    const floor = LocalConfig.mWuGuang.getMapByID(Number(GameService.copy.dungeonsEventInfo?.id) - 1);
    for (const [card, buff] of [
      [first, floor?.buff1],
      [second, floor?.buff2],
    ] as const) {
      // The first field is skipped: "5;Name;Text" gives the name and the text. A missing buff
      // gives two empty texts.
      const [, name = '', description = ''] = buff?.split(';') ?? [];
      card.m_n1.text = name;
      card.m_n3.text = description;
    }
    curse.m_n1.text = gettext('深渊诅咒');
    curse.m_n3.text = gettext(
      '受深渊诅咒影响无光深渊中，玩家的黑雾值只能持续3分钟的时间。\n击败对应类型的怪物将会增加对应的黑雾时间 \n普通小怪      10秒 \n精英小怪      20秒 \n超级精英小怪  30秒 \n首领         180秒',
    );
  }

  override initEvent(): void {
    super.initEvent();
    this.pause.hold();
    this.pauseAgain('wuguangshenyuanTip1');
    this.eL.addClick(this._viewComp, this.clickCloseHandler);
  }

  clickCloseHandler(): void {
    this.pause.release();
    this.stopEvent();
    this.hide();
  }

  override closeWindow(): void {
    super.closeWindow();
    this.stopEvent();
  }
}
