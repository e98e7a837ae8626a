/*
 * Draws the worn treasure's slot and opens its card or the window for choosing another. Two
 * sources tell what is worn: the answer to 12777, and the one to 12770, which stands in until the
 * first has come. `initEvent` sets up the listeners, draws what is known and then asks for the
 * rest; each answer runs `draw` again.
 */
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ShownBy } from '@/ui/windows/createView';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { LingJianData } from '../data/LingJianData';
import { LingJianCom } from '../LingJianCom';
import { LingJianConst } from '../LingJianConst';
import { ReplaceItemDetail } from './ReplaceItemDetail';

const VIEW = view('lingjian', 'lingjianmingtan_ui');
/**
 * The worn id that `LingJianData` gives while 12777 has no answer yet. It differs from -1, which
 * means that nothing is worn.
 */
const UNANSWERED = -2;

/** Pictures of packages, held by the window. */
type Picture = (folder: string, name: string) => string;

/** The worn treasure in the main window, and the ways to the others. */
export class TreasureSlot extends ScreenPart {
  private readonly card: ReplaceItemDetail;

  constructor(
    private readonly view: ShownBy<typeof VIEW>,
    private readonly picture: Picture,
  ) {
    super();
    // Here the card gets a mask, so a tap beside it hides it without further code in this class.
    this.card = new ReplaceItemDetail(view.m_tips, (file) => picture('lingjian', file), view.m_bg_tips);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    const { party } = GameService;
    eL.addClick(view.m_n68, () => LingJianCom.I.showJianbao());
    eL.addClick(view.m_n69, () => moduleLoader().show_replaceItemTip(LingJianConst.BAOQI_select_wear));
    eL.addClick(view.m_n70, this.showDetails);
    eL.addNotifyEvent(GEvent.LJZC_BAOQU_FLASH, this.draw);
    eL.addServicCommand(Cmd.req_12777, this.draw, party);
    eL.addServicCommand(Cmd.req_12770, this.draw, party);
    this.card.evt_hide_tips();
    eL.include(this.card);
    this.draw();
    // Asked last, when the listeners for the answer are in place.
    LingJianData.I.evt_ask();
  }

  /**
   * Also keeps an open card in step with the slot.
   */
  private draw(): void {
    const data = LingJianData.I;
    const { m_n69: slot } = this.view;
    // Has to come before the worn ids are read below.
    data._12770_ljzc_baoqi_curWear_fix();
    const known = data._12777_ljzc_baoqi_curWear();
    // With -2 from 12777 and 14 from 12770 the slot shows treasure 14. A -1 from 12777 counts as
    // an answer, so the slot is then empty whatever 12770 says.
    const worn = known === UNANSWERED ? data._12770_ljzc_baoqi_curWear() : known;
    const treasure = worn >= 0 ? data._12777_ljzc_baoqi_byID(worn) : null;
    slot.m_n3.url = treasure
      ? cacheCDN.icon_Group_110_mark(data.xls_hd_ljzc_baoqi_icon(treasure.id, treasure.open))
      : '';
    // `||` also turns a quality of 0 into 1, so an empty or unrated slot still gets a frame.
    slot.m_n4.url = this.picture('common', `png_grid${treasure?.quality || 1}`);
    slot.m_n2.text = treasure ? data.xls_hd_ljzc_baoqi_name(treasure.id, treasure.open) : gettext('添加装备');
    // A card must not outlive its treasure. If the worn one changes from 14 to 20 while the card
    // is open, the card moves on to 20; a closed card stays closed.
    if (!treasure) this.card.evt_hide_tips();
    else if (this.card.is_show_tips() && this.card.cur_view_id() !== worn) this.card.setData(worn);
  }

  /**
   * The order of the checks matters: -2 is below 0 too, so waiting for the answer has to be tested
   * before the general "nothing worn". A worn id whose treasure isn't in the data does nothing.
   */
  private showDetails(): void {
    const data = LingJianData.I;
    const worn = data._12777_ljzc_baoqi_curWear();
    if (data._12770_ljzc_baoqi_curWear() === -1) projUtils.showTip(gettext('未装备宝器'));
    else if (worn === UNANSWERED) projUtils.showTip(gettext('查询装备中'));
    else if (worn < 0) projUtils.showTip(gettext('未装备宝器'));
    else if (data._12777_ljzc_baoqi_byID(worn)) this.card.setData(worn);
  }
}
