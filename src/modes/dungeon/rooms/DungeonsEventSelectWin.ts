/*
 * Tells the story of a choice event and lists its options with their costs. `setData` fills the
 * window from the event's config row, a tap sends the option to the server, and a successful
 * answer closes the window and opens the one with the outcome. The outcome text is known before
 * the tap, so `chosen` only has to keep the option until the answer comes.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { EventFigure } from '@/scene/popups/EventFigure';
import { EventPopUp } from '@/scene/popups/EventPopUp';
import type { EventTouch } from '@/scene/world/dungeonEvents';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { carried } from './carried';
import { type ChoiceOption, choiceOptions } from './choiceOptions';

const VIEW = view('dixiacheng_fuben', 'shijian_new');
const ROW = view('dixiacheng_fuben', 'eventOption');
const FIGURE_SCALE = 1.6;

/**
 * Coins and stones are kept in the player's record; all other items are counted in the bag of the
 * run.
 */
function held(item: number): number {
  const { gold, ingot } = GameService.myDetail.myDetail;
  if (item === GConst.ITEM_COIN_FN) return gold;
  return item === GConst.ITEM_STONE_YCS ? ingot : carried(item);
}

/** A choice event: a short story with options, some of which cost something. */
export class DungeonsEventSelectWin extends EventPopUp<ShownBy<typeof VIEW>> {
  /**
   * Field initialisers run after `super`, so the view exists by now.
   */
  private readonly figure = new EventFigure(this._viewComp.m_figure, FIGURE_SCALE);
  private readonly options = new BoundList(this._viewComp.m_list, ROW, this, {
    draw: this.drawOption,
    tap: this.choose,
  });
  /**
   * Counts from 1, while the request counts from 0: target 5 is sent as 4. A 0 means that there is
   * no event to answer.
   */
  private targetid = 0;
  private chosen: ChoiceOption | null = null;

  constructor() {
    super(VIEW, 'eventSelect1', 'eventSelect0');
    this._viewComp.m_img_bg.url = this.getUI('shijian_ty.png');
    this._viewComp.m_img_bt.url = this.getUI('bt_bt1.png');
    this.closeBy(this._viewComp.m_btn_close);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.req12329, this.get12329, GameService.copy);
    this.eL.atStop(() => this.figure.clear());
  }

  setData({ targetid, arg1, arg2 }: EventTouch): void {
    const row = LocalConfig.getDungeonEvent2Data(Number(arg1));
    this.targetid = targetid;
    // Otherwise the outcome of an earlier event could be shown for this one.
    this.chosen = null;
    this._viewComp.m_name.text = row?.title ?? '';
    this._viewComp.m_story.text = row?.miaoshu ?? '';
    // The cell is "style|animation". Without a row the style is empty and the animation undefined.
    const [style = '', animation] = row?.shijian_longgu.split('|') ?? [];
    this.figure.show(style, animation);
    this.options.show(choiceOptions(row, arg2));
  }

  private drawOption({ label, cost }: ChoiceOption, row: ShownBy<typeof ROW>): void {
    const item = cost && LocalConfig.getItemLInfo(cost[0]);
    // Icon and amount are set for free options too, so that a row drawn before doesn't keep an old
    // cost.
    row.m_label.text = label;
    row.m_cost_icon.url = item ? this.addUrl(item.getIconUrl_110()) : '';
    row.m_cost.text = cost ? String(cost[1]) : '';
    // Holding exactly the cost is enough: with a cost of 50, 49 turns the row grey and 50 doesn't.
    row.grayed = !!cost && held(cost[0]) < cost[1];
  }

  private choose(option: ChoiceOption): void {
    // While an answer is pending, another tap must not replace `chosen`, or the wrong outcome
    // would be shown.
    if (awaits(Cmd.req12329)) return;
    if (this.targetid > 0) {
      this.chosen = option;
      GameService.copy.req12329(this.targetid - 1, option.option);
    } else SystemAlert.showTip(gettext('数据错误{0}{1}', [this.targetid, option.option]));
  }

  private get12329({ success }: AnswerOf<12329>): void {
    // A refusal leaves the window open for another choice.
    if (!(Number(success) > 0)) return;
    this.close();
    if (this.chosen) moduleLoader().showEventEndPanel({ title: this._viewComp.m_name.text, text: this.chosen.outcome });
  }
}
