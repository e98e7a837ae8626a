/*
 * Lets the player pick one reward from a gift box's list and asks the server to open boxes one at
 * a time. setData fills the list and the counters, choose marks a reward, and openBox sends the
 * request. The counter falls when the answer reports success or when the bag shows fewer boxes,
 * and the tip closes once none are left.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs';
import { BoundList, fillCell, itemRow, type TipItem, TipMode } from '@/ui/widgets';
import { explain } from '@/ui/widgets/explain';
import type { ShownBy } from '@/ui/windows/createView';
import { ViewTip } from './ViewTip';

const VIEW = view('common', 'libao_ty');
const CHOICE = view('common', 'libao_choice');

interface Reward {
  entry: number;
  num: number;
}

/** Opens choose-one gift boxes, one for each tap on its button. */
export class OptionalGiftTip extends ViewTip<ShownBy<typeof VIEW>> {
  private box: TipItem | null = null;
  private boxesLeft = 0;
  /** How many boxes of this kind stay closed. */
  private boxesKept = 0;
  /**
   * Compared by identity with the drawn rewards, so it must be one of the objects now in the list.
   */
  private chosen: Reward | null = null;
  private readonly rewards = new BoundList(this.view.m_list, CHOICE, this, { draw: this.drawReward, tap: this.choose });

  constructor() {
    super(VIEW);
    this.hideOrShowBG(false);
    this.view.m_bg_ty.url = this.loadUI('common', 'bg_ty.png');
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.view.m_btn_close, this.clickCloseHandler);
    this.eL.addClick(this.view.m_btn_get, this.openBox);
    this.eL.addServicCommand(Cmd[1743], this.takeAnswer, GameService.bag);
    this.eL.addServicCommand(Cmd.reqBag, this.countBoxes, GameService.bag);
  }

  setData(box: TipItem, count = 1): void {
    const { view } = this;
    const row = itemRow(box.entry);
    const name = row?.name ?? '';
    const offered = (row && LocalConfig.mGift.getGift(row.gift)?.itemc) || [];
    this.box = box;
    this.boxesLeft = Math.max(1, count);
    // With 10 boxes owned and a count of 3, boxesKept is 7; once the bag holds 9, countBoxes gets
    // 9 - 7 = 2 left.
    this.boxesKept = GameService.bag.getItemcountByid(box.entry) - this.boxesLeft;
    // A reward of the previous kind of box must not be sent for this one; between boxes of one
    // kind the choice stays.
    this.chosen = null;
    view.m_txt_name.text = name;
    view.m_txt_tip.text = `${gettext('恭喜你开启{0}', name)}\n${gettext('请从以下列表选择一个获得：')}`;
    // An entry holds the item and its number, and a missing number means 1: '5001;3' gives entry
    // 5001 and num 3.
    this.rewards.show(
      offered.filter(Boolean).map((reward) => {
        const [entry = 0, num = 1] = reward.split(';').map(Number);
        return { entry, num };
      }),
    );
    this.showBoxesLeft();
  }

  private drawReward(reward: Reward, choice: ShownBy<typeof CHOICE>): void {
    const row = itemRow(reward.entry);
    fillCell(choice.m_item, row, { text: reward.num });
    if (row) this.addUrl(row.getIconUrl_110());
    choice.m_name.text = row?.name ?? '';
    choice.m_mark.url = this.loadUI('common', 's4.png');
    choice.m_mark.visible = reward === this.chosen;
  }

  private choose(reward: Reward): void {
    this.chosen = reward;
    this.rewards.show();
    explain(reward, { mode: TipMode.ACQUISITION });
  }

  private openBox(): void {
    const { box, chosen } = this;
    // Taps are ignored while an opening or a bag request is unanswered, so boxes open one after
    // another on settled counts.
    if (awaits(Cmd[1743]) || awaits(Cmd.reqBag)) return;
    if (box && chosen) GameService.bag.reqUseXzbx(Number(box.id), chosen.entry);
    else SystemAlert.showTip(gettext('未选定物品，请选择一件心仪的物品！'));
  }

  private takeAnswer(): void {
    if (Number(GameService.bag.xzjlInfo?.code) === 1) this.leave(this.boxesLeft - 1);
  }

  /** When the answer went with the connection, the bag tells whether the box was opened. */
  private countBoxes(): void {
    if (awaits(Cmd[1743])) return;
    const left = GameService.bag.getItemcountByid(this.box!.entry) - this.boxesKept;
    // Only a lower count matters: when takeAnswer has already taken the box off, both numbers
    // agree and nothing is counted twice.
    if (left < this.boxesLeft) this.leave(left);
  }

  private leave(boxes: number): void {
    this.boxesLeft = boxes;
    if (boxes > 0) this.showBoxesLeft();
    else this.clickCloseHandler();
  }

  private showBoxesLeft(): void {
    this.view.m_txt_left.text = `×${this.boxesLeft}`;
  }
}
