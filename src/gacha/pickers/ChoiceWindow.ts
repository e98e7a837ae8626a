import { GameService } from '@/core/services/GameService';
import type { view } from '@/engine/ui';
import type { ShownBy, ViewSource } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { lineUpSkin, skin } from '../lookups';

const SECOND = 1000;

type ChoiceView = ShownBy<ReturnType<typeof view<'chouka', 'js_zd_ty'>>>;

export interface ChoiceOptions {
  layout: ViewSource<ChoiceView>;
  background: string;
  /** The pool's record. */
  redrawOn: 2623 | 2626;
  /** Null while nothing is chosen. */
  chosen(): { picture: string; name: string } | null;
  tapSlot(): void;
  /** In place of the layout's text. */
  rules?: string;
  /** Asks for a fresh record at every showing. */
  refresh?(): void;
  /** The line that the record brings, with the time left; empty for none. */
  countdown?(): string;
}

/** Shows whom a pool is bound to in a slot beside the pool's rules. */
export class ChoiceWindow extends PopUpWin<ChoiceView> {
  constructor(private readonly options: ChoiceOptions) {
    super(options.layout);
    const { m_bg, m_rules, m_mask, m_btn_close } = this._viewComp;
    m_bg.url = skin(options.background);
    if (options.rules) m_rules.text = options.rules;
    this.closeBy(m_mask, m_btn_close);
  }

  setData(): void {
    const { m_slot: slot, m_chosen: name, m_mark } = this._viewComp;
    const chosen = this.options.chosen();
    slot.m_frame.url = skin(chosen ? 'btn_add0' : 'btn_add1');
    slot.m_figure.url = chosen?.picture ? lineUpSkin(chosen.picture) : '';
    name.text = chosen?.name ?? '';
    m_mark.visible = chosen !== null;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_slot, this.options.tapSlot);
    this.eL.addServicCommand(this.options.redrawOn, this.answered, GameService.activity);
    this.options.refresh?.();
  }

  override hide(): void {
    this.stopEvent();
    super.hide();
  }

  private answered(): void {
    this.setData();
    this.eL.every(SECOND, this.showTime);
    this.showTime();
  }

  private showTime(): void {
    this._viewComp.m_countdown.text = this.options.countdown?.() ?? '';
  }
}
