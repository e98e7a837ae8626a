/*
 * Shows the amounts of the event's currencies and of stamina, and explains each one in a panel on
 * tap. Count events from the profile run `draw`, and taps go to `tellOf` or `tellOfStamina`. These
 * two share a pair of panels, of which opening one closes the other. Stamina's remaining time is
 * left to a `StaminaClock`.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIObject } from '@/engine/ui';
import { StaminaClock } from '@/ui/widgets/StaminaClock';
import { tipBase_blurMsg } from '@/ui/widgets/tipBase_blurMsg';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import type { MainView } from '../looks';
import type { SummonProfile } from '../profiles';

/** Of the panel that tells of a currency, what lies left of the currency's middle. */
const LEFT = 7 / 8;
const TOP = 70;

/** Tickets, the shop's currency and stamina, with what they are for and where more of them is had. */
export class Purse extends ScreenPart {
  private readonly stamina: StaminaClock;

  constructor(
    private readonly view: MainView,
    private readonly profile: SummonProfile,
  ) {
    super();
    this.stamina = new StaminaClock(view.m_n63);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view, profile } = this;
    const { m_n2: bar, m_n39: info, m_n63: staminaInfo } = view;
    // Picked by position, so this depends on the order of the profile's `counts`: the first,
    // second and fourth are used, the rest skipped.
    const [gold, normal, , coin, ,] = profile.events.counts;
    eL.addClick(bar.m_n26, () => this.tellOf('hddj_id1', bar.m_n22));
    eL.addClick(bar.m_n27, () => this.tellOf('hddj_id2', bar.m_n18));
    eL.addClick(bar.m_n28, () => this.tellOf('hddj_id4', bar.m_n8));
    eL.addClick(bar.m_n29, this.tellOfStamina);
    eL.addClick(bar.m_btn_add, this.buyStamina);
    eL.addClick(bar.m_btn_shop1, () => profile.com().showZhanlingWin());
    eL.addClick(bar.m_btn_shop2, () => openModule('dungeons', '0'));
    eL.addClick(info, this.hide);
    eL.addClick(staminaInfo, this.hide);
    for (const event of [gold!, normal!, coin!]) eL.addNotifyEvent(event, this.draw);
    // The handler belongs to the clock, so the clock is passed along as its `this`.
    eL.addServicCommand(Cmd.reqCheckPower, this.stamina.get12371, GameService.myDetail, this.stamina);
    // The clock's timer and the open panels would otherwise outlast the listeners.
    eL.atStop(() => this.stamina.stopTime());
    eL.atStop(this.hide);
  }

  draw(): void {
    const { m_n2: bar } = this.view;
    const data = this.profile.data();
    bar.m_txt_5.text = String(data.numT_Gaoji());
    // Owned tickets against the limit, such as 3/10; the limit reads 0 until the constants are
    // loaded.
    bar.m_txt_4.text = `${data.numT_Putong()}/${data.changliang()?.chucun ?? 0}`;
    bar.m_txt_3.text = data.msgT_4_TL();
    bar.m_txt_2.text = String(data.numT_Huobi());
  }

  buyStamina(): void {
    const sounds = use('GameSoundManager');
    sounds.I.playByNoBusy(sounds.MAIN_BAR_EFFECT);
    moduleLoader().openTiliPanel();
    tipBase_blurMsg.I.HideMain(this.view);
  }

  hide(): void {
    this.view.m_n39.visible = this.view.m_n63.visible = false;
  }

  private tellOf(token: 'hddj_id1' | 'hddj_id2' | 'hddj_id4', icon: UIObject): void {
    const { m_n2: bar, m_n39: info } = this.view;
    const row = LocalConfig.getItemLInfo(this.profile.data().changliang()?.[token] ?? 0);
    // Works as a switch: with the panel open, a tap on any of the three currencies closes it, and
    // the next tap opens it with the new text. Without an item row it stays hidden.
    info.visible = !!row && !info.visible;
    this.view.m_n63.visible = false;
    if (!row) return;
    info.m_n1.text = String(row.desc2 || row.desc || '');
    info.m_n2.text = gettext('[{0}]获取方式:', [row.name]);
    info.m_n4.text = String(row.desc3 ?? '');
    // Puts the panel's point at 7/8 of its width under the icon's middle. With the middle at 500
    // and a width of 400, the panel starts at 500 - 350 = 150.
    info.setXY(bar.x + icon.x + icon.width / 2 - LEFT * info.width, TOP);
  }

  private tellOfStamina(): void {
    const { m_n39: info, m_n63: staminaInfo } = this.view;
    info.visible = false;
    staminaInfo.visible = !staminaInfo.visible;
    // The time is asked for on opening, as a hidden panel has no need of it.
    if (staminaInfo.visible) this.stamina.showTiliTime();
  }
}
