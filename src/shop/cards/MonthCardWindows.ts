/*
 * Shows two month cards with a currency bar and the coupon count, and keeps them current while
 * open. `initEvent` subscribes first, draws from what is already known, and then asks for the card
 * record; the answer, like that to a claim, leads to `get12255`, which turns the record into one
 * state per card and hands it to the panels. The constructor starts the window's own music, and
 * `goBack` decides what follows it.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { moduleLoader, openModule, type ParamsOf } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import { CurrencyBar } from '@/ui/widgets/CurrencyBar';
import { currencies } from '@/ui/widgets/currencies';
import { standBehind } from '@/ui/widgets/standBehind';
import { tipBase_blurMsg } from '@/ui/widgets/tipBase_blurMsg';
import type { ShownBy } from '@/ui/windows/createView';
import { NewUIWin } from '@/ui/windows/NewUIWin';
import { couponsHeld } from '../coupons';
import { type Card, CardPanel } from './CardPanel';
import { ordinaryState, superState } from './cardRules';

declare module '@/core/openModule' {
  interface ModuleParams {
    /** With `tap` 0, closing leads to the trial tower. */
    yueka: { tap?: number } | undefined;
  }
}

const VIEW = view('yueka', 'mainui');
const BACK_TO_TOWER = 0;
const EXPLANATION = 10;
const STAMINA = 3;
const COMMON_CURRENCIES = '1;0|2;0|3;0';

const ORDINARY: Card = {
  id: 1,
  payId: GConst.PAY_PUTONG,
  guide: 48,
  background: 'nbg3.png',
  buyPicture: 'nbtn_1',
  glows: {
    background: ['pt_yueka_eff1', 7078, 100, 0, 30_000],
    claim: ['pt_yueka_eff3', 7206, -118, -70, 21_000],
    buy: ['pt_yueka_eff2', 7207, -2, -2, 10_000],
  },
};

/**
 * The glow keys differ from the ordinary card's even where the effect number, 7207, is the same,
 * since glows are removed by key.
 */
const SUPER: Card = {
  id: 2,
  payId: GConst.PAY_CHAOJI,
  guide: 46,
  background: 'nbg4.png',
  buyPicture: 'nbtn_2',
  glows: {
    background: ['cj_yueka_eff1', 7079, 48, -85, 30_000],
    claim: ['cj_yueka_eff3', 7205, -117, -77, 21_000],
    buy: ['cj_yueka_eff2', 7207, -2, -2, 10_000],
  },
};

/** The two month cards, side by side. */
export class MonthCardWindows extends NewUIWin<ShownBy<typeof VIEW>, ParamsOf<'yueka'>> {
  /**
   * Must stand before the two panels: fields are set in order, and the panels call it while being
   * built.
   */
  private readonly skin = (file: string) => this.loadUI('yueka', file);
  private readonly ordinary = new CardPanel(this._viewComp.m_nyk, ORDINARY, this.skin);
  private readonly greater = new CardPanel(this._viewComp.m_nyk2, SUPER, this.skin);
  private readonly bar = new CurrencyBar(this._viewComp.m_huobi.m_huobi_list);

  constructor() {
    super(VIEW);
    const { m_bg, m_title, m_btn_explain, m_coupon } = this._viewComp;
    const sounds = use('GameSoundManager');
    this._isUseOpenEffect = false;
    standBehind(m_title, m_btn_explain);
    m_bg.url = this.skin('bg.jpg');
    m_coupon.m_icon.url = this.loadUI('mainUI', 'img_15.png');
    // Works on a copy, so the shared `currencies` keep their own `open` for stamina.
    this.bar.kinds = { ...currencies, [STAMINA]: { ...currencies[STAMINA], open: () => this.buyStamina() } };
    sounds.I.playSND(sounds.YUEKA_BGM, sounds.SOUND_TYPE_BG);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { myDetail, bag } = GameService;
    eL.include(this.ordinary, this.greater);
    eL.atStop(() => this.bar.stop());
    eL.addClick(this._viewComp.m_btn_close, this.goBack);
    eL.addClick(this._viewComp.m_btn_explain, () => moduleLoader().showExplaint1(EXPLANATION));
    eL.addNotifyEvent(GEvent.UPDATE_GOLD_CHANGE, this.drawCurrencies);
    eL.addServicCommand(Cmd[1401], this.drawCurrencies, myDetail);
    eL.addServicCommand(Cmd.reqYueka, this.get12255, myDetail);
    eL.addServicCommand(Cmd.reqBag, this.drawCoupons, bag);
    this.drawCurrencies();
    this.drawCoupons();
    this.get12255();
    // 0 is the id of neither card, so this asks for the record without naming a card to claim.
    myDetail.reqYueka(0);
  }

  private get12255(): void {
    const record = GameService.myDetail.yueKaInfo;
    // Until the first record arrives the panels stay as built, with neither buy nor claim button.
    if (!record) return;
    // The ordinary card ends at a time in seconds, hence the division; the other is either held or
    // not.
    this.ordinary.show(ordinaryState(record, Math.floor(GameService.getServerTime() / 1000)));
    this.greater.show(superState(record));
  }

  private drawCurrencies(): void {
    // `||` rather than `??`, so that an empty icon entry also gets the common currencies.
    this.bar.show(LocalConfig.huobiLanmuCon.getHuobiLanmuData(this.windowName)?.icon || COMMON_CURRENCIES);
  }

  private drawCoupons(): void {
    this._viewComp.m_coupon.m_num.text = String(couponsHeld());
  }

  private buyStamina(): void {
    moduleLoader().openTiliPanel();
    tipBase_blurMsg.I.HideMain(this);
  }

  private goBack(): void {
    this.closeWindow();
    // A missing `tap` becomes NaN, which equals nothing; a null turned straight into a number
    // would be 0 and lead to the tower.
    if (Number(this.params?.tap ?? Number.NaN) === BACK_TO_TOWER) openModule('trialtower', null);
    else use('GameSoundManager').I.playMainBGM();
  }
}
