/*
 * Lists pieces by uid and looks each one up in the bag whenever it is drawn or used, so the list
 * holds no copies that could go stale. `setData` fills it from the answer to a claim, and bag
 * messages redraw it. Taking or salvaging goes through `strikeOff`, which closes the window once
 * the list is empty; only salvaging also sends a request.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { salvageGold } from '@/config/rules/salvage';
import { App } from '@/core/App';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { ask } from '@/ui/dialogs/ask';
import { BoundList, fillCell, itemRow, TipMode } from '@/ui/widgets';
import { explain } from '@/ui/widgets/explain';
import { PopUpWin } from '@/ui/windows';
import type { ShownBy } from '@/ui/windows/createView';
import type { Piece } from '../picker/target';
import { toast } from '../smithy/feedback';

const VIEW = view('zhuangbei', '8rltc_2');
const CELL = view('zhuangbei', 'rewardCell');

type Cell = ShownBy<typeof CELL>;

const recordOf = (uid: number): Piece | undefined => GameService.bag.getContainer(BasicRule.equip_bag_cangku)?.[uid];

/** What came out of the fruits. It lies in the bag already: taking a piece only strikes it off this list. */
export class RongLuGetReward_Tip extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly cells = new BoundList<number, Cell>(this._viewComp.m_list, CELL, this, {
    draw: this.drawCell,
    tap: this.showTip,
  });

  constructor() {
    super(VIEW, App.FUI_LAYER_SORT_6);
    this.closeBy(this._viewComp.m_btn_close, this._viewComp.m_btn_take);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_salvage, this.askToSalvageAll);
    // A bag answer redraws the whole list, while a single change goes through `onBagChange`, which
    // first checks whether it concerns a listed piece.
    this.eL.addServicCommand(Cmd.reqBag, () => this.cells.show(), GameService.bag);
    this.eL.addServicCommand(Cmd[1711], this.onBagChange, GameService.bag);
  }

  setData({ list }: AnswerOf<13302>): void {
    // An answer without a list leaves the cells as they were.
    if (list) this.cells.show(list.map(Number));
  }

  /** Redraws the pieces, which the player can lock in their tips. */
  private onBagChange(_page: number, _state: number, _index: number | undefined, record: Piece | undefined): void {
    // A change that carries no record redraws nothing.
    if (record && this.cells.items.includes(record.id)) this.cells.show();
  }

  private drawCell(uid: number, cell: Cell): void {
    const piece = recordOf(uid);
    if (!piece) console.error(`= > [RongLuGetReward_Tip] 熔炉错误,检查不出背包物件:${uid}`);
    fillCell(cell.m_item, piece?.entry, { quality: piece?.quality ?? 0, locked: piece?.l === 1 });
    // The title is emptied when the piece or its item row is missing, so a cell doesn't keep an
    // earlier name.
    cell.m_title.text = (piece && itemRow(piece.entry)?.getUbbName(piece.quality)) || '';
  }

  private showTip(uid: number): void {
    const piece = recordOf(uid);
    if (!piece) return;
    const mode = GConst.HAS_CASTATT ? TipMode.VIEW : TipMode.ACTION;
    const take = () => this.strikeOff([uid]);
    // The lock is looked up again at the click, because the player can change it while the tip is
    // open.
    const salvage = () => (recordOf(uid)?.l ? toast(gettext('物品已锁定')) : this.salvage([uid]));
    explain(piece, {
      mode,
      page: piece.page,
      first: gettext('分解'),
      second: gettext('领取'),
      onFirst: salvage,
      onSecond: take,
    });
  }

  private askToSalvageAll(): void {
    // Uids no longer in the bag drop out along with locked pieces; if nothing remains, the player
    // gets the locked message and no question.
    const pieces = this.cells.items.flatMap((uid) => recordOf(uid) ?? []).filter(({ l }) => !l);
    if (pieces.length === 0) {
      toast(gettext('物品已锁定'));
      return;
    }
    // Each piece's price passes through `salvageGold` before it is added: two pieces yielding 30
    // and 50 would be offered as 80.
    const gold = pieces.reduce((sum, { entry }) => sum + salvageGold(Number(itemRow(entry)?.price)), 0);
    const text = gettext('全部分解可获得道具{0}*{1}', [itemRow(GConst.ITEM_COIN_FN)?.name, gold]);
    const onYes = () => this.salvage(pieces.map(({ id }) => id));
    ask({ kind: DefConst.DECOMPOSE_AMULETS, text, yes: gettext('分解'), onYes });
  }

  private salvage(uids: readonly number[]): void {
    // The cells go at once, without waiting for the server's answer.
    this.strikeOff(uids);
    GameService.bag.req1733(uids);
  }

  private strikeOff(uids: readonly number[]): void {
    // A tip or question can call back after this window is disposed; the list is then left alone,
    // though `salvage` still sends its request.
    if (this.disposed) return;
    this.cells.show(this.cells.items.filter((uid) => !uids.includes(uid)));
    if (this.cells.items.length === 0) this.close();
  }
}
