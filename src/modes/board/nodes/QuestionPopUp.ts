/*
 * Asks one of five questions in a shared form and runs the opener's handler for the chosen side.
 * initCom takes the form by number, stores the handlers and draws the texts; for forms with a
 * price it also asks for 12909, whose answer redraws the amounts. Texts fixed by a form win over
 * those of the opener. The instance is reused, so each initCom replaces the form and both
 * handlers.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import type { RulesRow } from '../data/BoardTables';
import type { BoardProfile } from '../profiles';
import { BoardPopUp } from './BoardPopUp';

const VIEW = view('dafuweng', 'com_ty');

type Handler = (() => unknown) | null;

/**
 * Fields left out fall back to the opener's title and note, to the captions 取消 and 确定, and to no
 * price.
 */
interface Form {
  page: 'blessings' | 'exit' | 'goods' | 'reset' | 'giveUp';
  title?(): string;
  /** A text of its own, in place of the opener's. */
  note?(): string;
  /** What confirming costs of the run's bag. */
  price?: { of(rules: RulesRow): string; question(count: string): string };
  /**
   * The left button runs the opener's cancel and the right one its confirm, whatever the captions
   * say. In form 2 the cancel handler therefore stands under 结束并结算.
   */
  captions?(): [left: string, right: string];
}

const FORMS: Readonly<Record<number, Form>> = {
  1: {
    page: 'blessings',
    title: () => gettext('黄昏赐福'),
    price: { of: (rules) => rules.buff_shuaxin, question: (count) => gettext('x{0}刷新全部赐福？', count) },
  },
  2: { page: 'exit', captions: () => [gettext('结束并结算'), gettext('暂离')] },
  3: {
    page: 'goods',
    price: { of: (rules) => rules.shop_shuaxin, question: (count) => gettext('x{0}刷新当前全部商品？', count) },
  },
  4: {
    page: 'reset',
    note: () => gettext('*注：重置地图进度将[color=#d80909]无法获得[/color]已成功挑战的奖励及积分。'),
  },
  5: { page: 'giveUp' },
};

/** The question of the boards, whose form its opener names by number. */
export class QuestionPopUp extends BoardPopUp<ShownBy<typeof VIEW>> {
  /**
   * Gives showPrices a form without a price until initCom chooses one.
   */
  private form: Form = FORMS[2]!;
  private left: Handler = null;
  private right: Handler = null;

  constructor(board: BoardProfile) {
    super(VIEW, board);
    const { m_ty_05, m_staminaIcon, m_keyIcon, m_btn_close } = this._viewComp;
    m_ty_05.url = this.getUIPng('ty_05');
    m_staminaIcon.url = this.loadUIPng('mainUI', 'img_3');
    m_keyIcon.url = this.loadUIPng('mainUI', 'img_19');
    this.closeBy(m_btn_close);
  }

  initCom(
    title: string,
    text: string,
    note: string,
    kind: number,
    confirm: Handler = null,
    cancel: Handler = null,
    owner: object | null = null,
  ): void {
    const { _viewComp: view } = this;
    // The number must be a key of FORMS, from 1 to 5; with another one, reading the page below
    // would throw.
    const form = FORMS[kind]!;
    this.form = form;
    // Binds the handler to its owner now, as the click passes none. Null stays null, and the
    // button then only closes the window.
    this.left = cancel && (() => cancel.call(owner));
    this.right = confirm && (() => confirm.call(owner));
    view.m_form.selectedPage = form.page;
    view.m_title.text = form.title?.() ?? title;
    // The same text goes to both fields of the form.
    view.m_text.text = view.m_wideText.text = text;
    view.m_note.text = form.note?.() ?? note;
    [view.m_btn_left.text, view.m_btn_right.text] = form.captions?.() ?? [gettext('取消'), gettext('确定')];
    // Shows the amounts known so far, so the form needn't wait for the answer to the request
    // below.
    this.showPrices();
    if (form.price) GameService.party.req12909();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_left, () => this.answer(this.left));
    this.eL.addClick(this._viewComp.m_btn_right, () => this.answer(this.right));
    this.eL.addServicCommand(Cmd.req12909, this.showPrices, GameService.party);
  }

  override destroy(): void {
    this.left = this.right = null;
    super.destroy();
  }

  private showPrices(): void {
    const { form, state, _viewComp: view } = this;
    const { rules } = state;
    // Without the rules neither the amounts nor the price can be drawn.
    if (!rules) return;
    view.m_staminaText.text = `×${rules.tili}`;
    view.m_keyText.text = `×${toParts(rules.hddj_id2)[1] ?? ''}`;
    if (!form.price) return;
    // The price holds an item and then a count. A count of 2 in form 1 gives the question
    // x2刷新全部赐福？.
    const [item = '', count = ''] = toParts(form.price.of(rules));
    // An item without a table row uses its own id as the icon.
    const icon = this.loadSmallIcon(LocalConfig.getItemLInfo(item)?.displayid ?? item);
    view.m_heldIcon.url = view.m_costIcon.url = icon;
    view.m_heldText.text = ` x ${state.getBagItemNumByID(item)}`;
    view.m_costText.text = form.price.question(count);
  }

  /** The answer may ask the next question, which this pop-up shows, too: it is hidden first. */
  private answer(handler: Handler): void {
    this.close();
    handler?.();
  }
}
