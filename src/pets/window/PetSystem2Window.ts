/*
 * Shows the pet list as five tabs that share one page class, with the tab number doubling as the
 * pet type. The constructor dresses the frame and gives each tab a red-point check. Opening
 * settles on a tab and passes it to changeT, which records it in GConst and hands it to the page.
 * PetSystemWindow reads that record to come back to the same tab.
 */
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWin } from '@/ui/windows/GameWin';
import { PetCallTab } from '../list/PetCallTab';
import { dressFrame, LIST_PACKAGE, PACKAGE, redPoints } from './petViews';

const VIEW = view(LIST_PACKAGE, 'main');
const ALL_TYPES = 0;

const hasNews = (type: number): boolean =>
  type === ALL_TYPES
    ? GameService.myDetail.redP.redp_dic?.[DefConst.RP_ZHS] === 1
    : redPoints().petRedDic[type] === 1 || redPoints().petRedUpDic[type] === 1;

/** The list of pets; its parameter is the tab, which is also the type of pets that it shows. */
export class PetSystem2Window extends GameWin<ShownBy<typeof VIEW>, number | string> {
  constructor() {
    super(VIEW);
    dressFrame(this);
    this.setBackgroundImage(PACKAGE, 'nbg_2.png');
    this.hideGoldCom();
    const titles = [gettext('全体'), gettext('输出'), gettext('增益'), gettext('恢复'), gettext('特殊')];
    this.titleCls = titles.map(() => PetCallTab);
    this.setTitle(titles);
    for (const type of titles.keys()) this.setRedDic(`type${type}`, type, { fun: () => hasNews(type) });
  }

  override initEvent(): void {
    super.initEvent();
    // The types' flags also change while the pets' red point keeps its value.
    this.eL.addServicCommand(Cmd[1913], () => this.eL.after(0, this.updateRedDic), GameService.pet);
    // The parameter may be absent, a string or out of range: '3' selects tab 3, while undefined or
    // 7 finds no class and falls back to the tab of all types.
    const tab = this.titleCls?.[Number(this.params)] ? Number(this.params) : ALL_TYPES;
    this.selectTab(tab);
    this.changeT(tab);
  }

  override changeT(index: number | string): void {
    super.changeT(index);
    const tab = Number(index);
    // The stored item position belongs to one tab, so it survives only a return to that same tab.
    if (tab !== GConst.PetSystem2WindowIndex) GConst.PET_LIST_ITEM_INDEX = 0;
    GConst.PetSystem2WindowIndex = tab;
    this._currT?.setData({ left: String(tab) });
  }

  override handleClickBtnBack(): void {
    this.closeWindow();
    GConst.PET_LIST_ITEM_INDEX = 0;
  }
}
