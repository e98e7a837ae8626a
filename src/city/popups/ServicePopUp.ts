/*
 * Base window for the customer service pop-ups, which show a code picture that can be saved by a
 * long press. The constructor sets the background, setData hands the table row to the subclass's
 * chooseCode, and that can show a code through showAnyOf or showCode. initEvent then binds the
 * buttons and reports the kind to the server. destroy sends the entry queue on.
 */
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { OtherUtil } from '@/core/OtherUtil';
import { type Registry, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { random } from '@/engine/random';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { GameWindowE, type ShownBy } from '@/ui/windows';

const VIEW = view('a_zhucheng', 'tc_pj3');
const LONG_PRESS = 1000;

export type ServiceRow = NonNullable<ReturnType<Registry['EvaluateData']['I']['get_xls_plhd02_byid']>>;

/** A picture with a code that leads to the customer service. Closing it advances the entry queue. */
export abstract class ServicePopUp extends GameWindowE<ShownBy<typeof VIEW>> {
  private select_code_name: string | undefined;

  /** `kind` is what the server knows the pop-up by. */
  constructor(
    protected readonly kind: number,
    backgrounds: { home: string; overseas: string },
  ) {
    super(VIEW);
    this.packageName = 'a_zhucheng';
    const background = WebParamInfo.VER_HaiWai ? backgrounds.overseas : backgrounds.home;
    this.viewComp().m_ty_1.url = this.loadUIPng('gonggao', background);
  }

  setData(id: number): void {
    const row = use('EvaluateData').I.get_xls_plhd02_byid(id);
    const { m_n6: box, m_n7: boxLabel } = this._viewComp;
    // Without a row, Number(undefined) is NaN and the comparison fails, so box and label are
    // hidden.
    box.visible = boxLabel.visible = Number(row?.time) > 1;
    if (row) this.chooseCode(row);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n3: closeButton, m_n5: code } = this._viewComp;
    this.eL.addClick(closeButton, this.close);
    this.eL.addHold(code, LONG_PRESS, this.saveCode);
    GameService.wenJuan.req12723(this.kind);
  }

  override destroy(): void {
    // A second call must not advance the queue again. The window goes first because nextPopUp
    // refuses unless the hub is on top.
    if (this.disposed) return;
    super.destroy();
    use('MainPopUpMgr').I.nextPopUp();
  }

  protected abstract chooseCode(row: ServiceRow): void;

  protected showAnyOf(codes: readonly string[]): void {
    // With three codes and a draw of 0.5 the index is 1. An empty list gives undefined, and the
    // picture stays as it is.
    this.select_code_name = codes[Math.floor(random() * codes.length)];
    if (this.select_code_name) this.showCode(this.select_code_name);
  }

  /**
   * Changes the picture only; saveCode goes by select_code_name, which showAnyOf sets.
   */
  protected showCode(name: string): void {
    this._viewComp.m_n5.url = this.getUIPng(`plx${name}`);
  }

  protected close(): void {
    this.destroy();
  }

  private saveCode(): void {
    if (WebParamInfo.VER_HaiWai) return;
    SystemAlert.showTip(gettext('请截图前往微信扫一扫吧！'));
    if (!this.select_code_name) return;
    // The saved picture is the pld one of the same code, not the plx one on display.
    OtherUtil.saveImageWithUrl(UrlManager.getMView_Skin('a_zhucheng', `pld${this.select_code_name}.png`));
  }
}
