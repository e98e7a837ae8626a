/*
 * Shows one chapter's card and sends the request to enter it. setData must come first: it stores
 * the row that enter works with, and it grays the button, which enter later reads as the mark of a
 * cleared chapter. Progress is not read again on the click.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { CampaignRow } from '@/config/tables/ZhanYiConfig';
import { GConst } from '@/core/const/GConst';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import type { ShownBy } from '@/ui/windows/createView';
import { NewUIWin } from '@/ui/windows/NewUIWin';
import { cardPercent, countsOf, isCleared, totalsOf } from './chapterRules';

const VIEW = view('zhanyi', 'chapterCard');

/** The card of a chapter: how much of it is explored, and the way in. */
export class ZhanYiUiTip extends NewUIWin<ShownBy<typeof VIEW>> {
  private row: CampaignRow | undefined;

  constructor() {
    super(VIEW);
    this.packageName = 'mijing';
    this._viewComp.m_bg_ty.url = this.getUI('bg_ty.png');
  }

  setData(chapter: number): void {
    // An unknown chapter still overwrites the stored row, so enter does nothing instead of using
    // the previous chapter.
    const row = (this.row = LocalConfig.mZhanYi.getZhanyi()[chapter]);
    if (!row) return;
    const comp = this._viewComp;
    const progress = GameService.zhanyi.getProgress()?.[chapter];
    const [totals, counts] = [totalsOf(row), countsOf(row, progress)];
    // Pairs the bars by position with bosses, chests and events. Totals of "1;2;2" give maxima 1,
    // 2 and 2; a missing part counts as 0.
    for (const [i, { m_bar, m_n2 }] of [comp.m_progress1, comp.m_progress2, comp.m_progress3].entries()) {
      m_bar.max = totals[i] ?? 0;
      m_bar.value = counts[i] ?? 0;
      m_n2.text = gettext('{0}/{1}', [m_bar.value, m_bar.max]);
    }
    // Clearing depends on the bosses alone: with totals "1;2;2", a beaten boss grays the button of
    // chapter 2 while the card reads 40%.
    comp.m_enter.grayed = isCleared(row, progress);
    comp.m_desc.text = row.txt;
    comp.m_title.text = row.name;
    comp.m_n0.url = this.getUI(`zhanyi_${row.icon}.png`);
    comp.m_n21.text = gettext('{0}%', [cardPercent(row, progress)]);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_close, this.hideTip);
    this.eL.addClick(this._viewComp.m_enter, this.enter);
  }

  hideTip(): void {
    moduleLoader().hideZhanyiUiTip();
  }

  private enter(): void {
    const { row } = this;
    if (!row) return;
    if (this._viewComp.m_enter.grayed) SystemAlert.showTip(gettext('当前战役已通关'));
    else if (Number(GameService.myDetail.myDetail.level) < Number(row.open)) SystemAlert.showTip(gettext('等级不足'));
    else {
      this.hideTip();
      // The next scene entry shows the loading screen.
      GConst.isSeltFace = false;
      GameService.zhanyi.req12391(row.id);
    }
  }
}
