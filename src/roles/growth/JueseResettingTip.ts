/*
 * Shows what resetting a character to level 1 returns and costs, then sends the reset once the
 * player agrees. `setData` and `initEvent` may run in either order, and whichever comes second
 * sends the two queries through `askTerms`. The record reply redraws the dialog through `draw`,
 * and the goods reply fills the refund list. `confirm` words its question from the copy of the
 * record that `draw` keeps, and a yes leads to `req12339`, which sends the reset and closes the
 * window.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { ask } from '@/ui/dialogs/ask';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { TOP_LEVEL } from '@/ui/growth/feedingRules';
import { ResetKind, resetTerms } from '@/ui/growth/resetTerms';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { tipBase_blurMsg } from '@/ui/widgets/tipBase_blurMsg';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import type { RoleRecord } from '../roleMessages';
import { AwakeningStrip } from './AwakeningStrip';

const VIEW = view('juese', 'tycz_bg');
/** What 12339 takes in place of an item. */
const RESET = -1;
const ASK_REFUND = -2;
const TOP_STARS = 5;

/** Takes a character back to level 1 for a share of what it has cost. */
export class JueseResettingTip extends PopUpWin<ShownBy<typeof VIEW>> {
  private record: RoleRecord | null = null;
  private isListening = false;
  private readonly awakenings = new AwakeningStrip(this._viewComp.m_tplist, this);
  private readonly refund = new CommonNewItemList(this._viewComp.m_list);

  constructor() {
    super(VIEW);
    const { m_mengban, m_tycz_bg, m_btn_close } = this._viewComp;
    m_mengban.url = this.loadUIPng('juese', 'mengban');
    m_tycz_bg.url = this.loadUIPng('juese', 'tycz_bg');
    this.closeBy(m_btn_close);
  }

  setData(record: RoleRecord): void {
    // Empties the list first, so that the refund of the character shown before doesn't stay until
    // the reply comes.
    this.refund.setArray([]);
    this.draw(record);
    this.askTerms();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_reset, this.confirm);
    this.eL.addServicCommand(Cmd.req12339, this.get12339, GameService.role);
    this.eL.addServicCommand(Cmd.req12332, this.get12332, GameService.role);
    this.eL.atStop(() => {
      this.isListening = false;
      this._viewComp.m_bar_exp.m_t0.stop(true);
      tipBase_blurMsg.I.viewMain();
    });
    this.showBlur(true);
    // Set after the listeners are added and before `askTerms`, which sends nothing while this is
    // false.
    this.isListening = true;
    this.askTerms();
  }

  get12332({ js_id }: RoleRecord): void {
    if (js_id === this.record?.js_id) this.draw(GameService.role.getRoleById(js_id)!);
  }

  /**
   * Turns each entry into the "id;count" text that the list takes: `{ 101: 5 }` gives "101;5". An
   * undefined reply leaves the list empty.
   */
  get12339(goods: Record<string, number> | undefined): void {
    this.refund.setArray(Object.entries(goods ?? {}).map(([id, count]) => `${id};${count}`));
  }

  /** Resets the character, once the player has confirmed it. */
  req12339(): void {
    // The question is a dialog of its own, so its answer can come after this window has been
    // destroyed.
    if (this.disposed || !this.record) return;
    GameService.role.req12339(this.record.js_id, RESET, 0);
    this.close();
  }

  override destroy(): void {
    this.awakenings.destroy();
    this.refund.destroy();
    super.destroy();
  }

  private draw(record: RoleRecord): void {
    // A shallow copy: later changes to the caller's fields can't alter the price that `confirm`
    // reads until the next draw.
    this.record = { ...record };
    const { js_id, level, reset } = record;
    const { m_bar_exp: bar, m_roleItem1: before, m_roleItem2: after, m_n7: terms } = this._viewComp;
    const frame = Number(LocalConfig.mRole.getRoleById(js_id)?.star) === TOP_STARS ? 'zhiping_1' : 'zhiping_2';
    this.awakenings.show(record);
    bar.value = Math.min(level, TOP_LEVEL);
    if (level >= TOP_LEVEL) bar.m_t0.play({ times: 0 });
    for (const head of [before, after]) {
      head.m_zp1.url = this.loadUIPng('kaizhanxitong', frame);
      head.m_zhst4.url = this.loadUIPng('kaizhanxitong', `renwut${js_id}`);
    }
    before.m_n5.text = `Lv.${level}`;
    after.m_n5.text = 'Lv.1';
    terms.text = resetTerms(ResetKind.character, reset).text;
  }

  /**
   * Asks what a reset costs and returns, once both `setData` and `initEvent` have run. The first reset of any character
   * changes the price for all, of which the server tells only with their records.
   */
  private askTerms(): void {
    if (!this.isListening || !this.record) return;
    GameService.role.req12332(this.record.js_id);
    GameService.role.req12339(this.record.js_id, ASK_REFUND, 0);
  }

  private confirm(): void {
    // A click does nothing while the record is still awaited, because that record may bring
    // another price than the one drawn.
    if (awaits(Cmd.req12332)) return;
    const { isFirst, costItem, text } = resetTerms(ResetKind.character, this.record?.reset ?? 0);
    // A first reset skips the item check. After that only a count of 0 stops the player here.
    if (!isFirst && GameService.bag.getItemcountByid(costItem) === 0) {
      SystemAlert.showTip(gettext('当前源初石不足！'));
      return;
    }
    const note = isFirst ? `\n \n${gettext('[color=#cc273e][size=16](所有角色共用首次重置次数)[/size][/color]')}` : '';
    // Drops the full-width brackets around the terms, which suit the label but not a question.
    const question = text.replace(/[\uff08\uff09]/g, '') + note;
    ask({ dialog: 'AlertTip', text: question, onYes: () => this.req12339() });
  }
}
