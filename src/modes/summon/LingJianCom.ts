import { App } from '@/core/App';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { LING_JIAN } from './profiles';
import { SummonCom } from './SummonCom';

/** The windows of the event of the gods. */
export class LingJianCom extends SummonCom {
  static readonly I = new LingJianCom(LING_JIAN);

  /** The workshop for treasures. */
  showJianbao(): void {
    this.open('Ident', { order: App.FUI_LAYER_SORT_6 });
  }

  destroyJianbao(): void {
    this.close('Ident');
  }

  tips_noEnoughMoney(): void {
    projUtils.showTip(gettext('鉴定所需费用不足！'));
  }
}
