/*
 * Puts a confirmation between the skip button and the request that skips the tutorial. A click
 * first checks that the player's record is there, then that the hero has a name; either failure
 * shows a tip and ends the attempt. Only after both does the question appear, in one of two
 * dialogs.
 */
import { battleRule } from '@/config/rules/battleRule';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { ask } from '@/ui/dialogs/ask';
import type { ShownBy } from '@/ui/windows/createView';
import { SkinWindow } from '@/ui/windows/SkinWindow';
import { isUnnamed, skipQuestion } from './skipRules';

const VIEW = view('common', 'Button100117');

/** Stays on the screen during the tutorial, and skips it after a confirmation. */
export class SkipTheNoviceButton extends SkinWindow<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW.createInstance());
    this.contentPane = this._viewComp;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_skip, this.askToSkip);
  }

  private askToSkip(): void {
    const isScripted = WebParamInfo.VERTYPE_XINSHOU;
    // Handed to either dialog as a callback, so the click itself sends nothing.
    const skip = () => GameService.zhanyi.req1003();
    if (!GameService.myDetail.myDetail) projUtils.showTip(gettext('角色数据缺失'));
    else if (isUnnamed()) {
      projUtils.showTip(gettext('流程错误,可能需要先进行改名'));
      // With the flag set, an unnamed hero gets the tip alone.
      if (!isScripted) battleRule.I.checkForName();
    } else if (isScripted) moduleLoader().showAlertTip1(0, skipQuestion(), gettext('确定'), gettext('取消'), skip);
    else ask({ dialog: 'AlertTip', text: skipQuestion(), onYes: skip });
  }
}
