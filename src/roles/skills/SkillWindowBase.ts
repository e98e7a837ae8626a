import type { RedPoint } from '@/core/const/DefConst';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIComponent } from '@/engine/ui';
import { playUISound } from '@/ui/widgets';
import { GameWin } from '@/ui/windows';
import type { ViewSource } from '@/ui/windows/createView';
import type { PageClasses } from '@/ui/windows/TabFrame';

const EXPLANATION = { id: 4, kind: 1 };

interface Form {
  /** The title picture in the common skins. */
  icon: string;
  pages: PageClasses;
  /** Red-point keys by tab. */
  redPoints: readonly RedPoint[];
}

/** What both forms of the skill window share. The parameter is the tab to open: 0 passive, 1 adventure skills. */
export abstract class SkillWindowBase<V extends UIComponent> extends GameWin<V> {
  constructor(viewClass: ViewSource<V>, { icon, pages, redPoints }: Form) {
    super(viewClass);
    this.titleCls = pages;
    this.setViewIcon(this.loadUIPng('common', icon), gettext('战技'));
    this.setTitle([gettext('被动技能'), gettext('冒险技能')]);
    this.setExplainId(EXPLANATION.id, EXPLANATION.kind);
    this.hideGoldCom();
    for (const [tab, key] of redPoints.entries()) {
      this.setRedDic(String(key), tab, { fun: () => GameService.myDetail.redP.redp_dic?.[key] === 1 });
    }
    playUISound('OPEN_FUNCTION_PANEL_EFFECT');
  }

  override initEvent(): void {
    super.initEvent();
    this.updateRedDic();
    this.selectTab(Number(this.params) || 0);
    this.changeT(this._currRightP);
  }
}
