/*
 * Shows the player's active buffs as the server reports them. The constructor builds the panel and
 * its row renderer; `initEvent` then starts listening and sends the request, and the answer
 * reaches `jiaoben`, which keeps the matching rows and sets the item count that the renderer works
 * from. The button only stops the listening and hides the window; `destroy` gives up the icons and
 * the panel.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { list } from '@/config/archive/store';
import type { BuffRow } from '@/config/tables/rows';
import { type Provided, provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { res } from '@/engine/res';
import { type UIComponent, UIWindow, view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { UrlManager } from '@/res/urls/UrlManager';
import { Scope } from '../windows/Scope';

const VIEW = view('common', 'tc_buff');
/** The server's script that tells which buffs are active, and the command that it answers with. */
const SCRIPT = 3170;
const ANSWER = 2409;

/** The buffs that are active on the player. Its opener makes, shows and destroys it. */
export class NewButt_MWin extends UIWindow {
  /**
   * Null once destroyed, which makes a late answer, a new `initEvent` or a second `destroy` do
   * nothing.
   */
  private _panel: ReturnType<typeof VIEW.createInstance> | null = VIEW.createInstance();
  private buttArr: readonly BuffRow[] = [];
  private readonly eL = new Scope(this);

  constructor() {
    super();
    const panel = this._panel!;
    panel.makeFullScreen();
    panel.m_n2.setRenderer(this.renderList, this);
    this.contentPane = panel;
  }

  initEvent(): void {
    if (!this._panel) return;
    this.eL.start();
    this.eL.addClick(this._panel.m_n11, this.onClickBtn);
    this.eL.addServicCommand(ANSWER, this.jiaoben, GameService.myDetail);
    // Sent after the listener is in place, so that the answer can't be missed.
    GameService.myDetail.reqScript(SCRIPT, 0);
  }

  stopEvent(): void {
    this.eL.cleanAllLister();
  }

  /** Takes the values of the buffs by their keys; those above 0 are active. */
  jiaoben(script: number, values: Readonly<Record<string, unknown>>): void {
    if (Number(script) !== SCRIPT || !this._panel) return;
    console.log(`${SCRIPT}:${JSON.stringify(values)}`);
    // A key absent from the answer gives NaN, which fails the test as 0 does; "2" passes. The rows
    // must be stored before the count is set, since `renderList` reads them by index.
    this.buttArr = list(LocalConfig.buff).filter(({ bl_name }) => Number(values?.[bl_name]) > 0);
    this._panel.m_n2.numItems = this.buttArr.length;
    this._panel.m_n10.visible = this.buttArr.length === 0;
  }

  renderList(index: number, item: UIComponent): void {
    const { icon, buff_name, explain } = this.buttArr[index]!;
    item.getChild('n2')!.icon = cacheCDN.icon_Group_300_mark(icon);
    item.getChild('n3')!.text = buff_name;
    item.getChild('n5')!.text = explain;
    item.getChild('n6')!.visible = false;
  }

  onClickBtn(): void {
    this.stopEvent();
    this.hide();
  }

  override destroy(): void {
    if (!this._panel) return;
    this.stopEvent();
    for (const { icon } of this.buttArr) res.destroyRes(UrlManager.getItemIconUrl(icon));
    this.buttArr = [];
    this._panel = null;
    this.dispose();
  }
}

const classes = provide({ NewButt_MWin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
