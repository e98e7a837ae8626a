import { LocalConfig } from '@/config/archive/LocalConfig';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { EventPopUp } from '@/scene/popups/EventPopUp';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { BoundList } from '@/ui/widgets/BoundList';
import { hasPictures, whenThere } from '@/ui/windows/cover';
import type { ShownBy } from '@/ui/windows/createView';
import { type Blessing, BlessingCard, CARD, type CardView } from './BlessingCard';

const VIEW = view('dixiacheng_fuben', 'jitan');
const FLIP_TIME = 800;
const REVEAL_TIME = 300;
/** Steps of request 12314. */
const Step = { reveal: 1, take: 2 } as const;
/** The topic of 12430 that lists the blessings of a run in the tower. */
const HELD_BLESSINGS = -1;
/** Campaign events have ids above this. */
const LAST_DUNGEON_EVENT = 100;

const pictures = () => cacheCDN.getGroup('jitan');
const skin = (file: string): string => pictures().markUrl_otherFolder('dixiacheng_fuben', file);
const isEndless = (): boolean => GameService.scene.mapType === DungeonsRule.TYPE_MAP_Endless;
const isTower = (): boolean => GameService.scene.mapType === DungeonsRule.TYPE_MAP_TrialTower;
/** Something was done with the offer, and the next one is on its way. */
const isOfferGone = (): boolean => awaits(Cmd[12434]) || awaits(Cmd.req12454);
/** The cell holds the amount, alone or after the coin's item id. */
const refreshCost = (): number => Number(String(LocalConfig.mEndless.getZoData()?.feiyong).split(';').at(-1)) || 0;

/** An offer is a list of blessing ids, or a record from them to the ids of their prices. */
function blessingsOf(offer: unknown): Blessing[] {
  const entries = Array.isArray(offer) ? offer.map((id) => [id, undefined]) : Object.entries(offer ?? {});
  return entries.flatMap(([id, price]) => {
    const row = isEndless() ? LocalConfig.mEndless.getWujinCifuById(id) : LocalConfig.dixiacheng_sj_jitan2[id];
    return row ? [{ id: Number(id), row, price: LocalConfig.dixiacheng_sj_jitan3[price]?.explain1 ?? '' }] : [];
  });
}

/** The blessing picker of the dungeon, the trial tower, endless mode and the campaign. */
export class DungeonsJitanTip extends EventPopUp<ShownBy<typeof VIEW>> {
  /** The campaign event; 0 in the other modes. */
  private eventId = 0;
  /** Choices left after this one. */
  private cishu = -1;
  private _sjid: number | string = -1;
  /** The card that was revealed earlier, and is the only one left to take; 0 for none. */
  private select_id = 0;
  private cards: BlessingCard[] = [];
  private readonly list = new BoundList<Blessing, CardView>(this._viewComp.m_list, CARD, this, {
    draw: this.deal,
    tap: (_blessing, _card, index) => this.selectCard(index),
    taps: { m_btn_pick: (_blessing, _card, index) => this.pick(this.cards[index]!) },
  });

  constructor() {
    super(VIEW, 'jiantan1', 'jitan0');
  }

  /** Releases the card pictures, which stay cached from one opening to the next. */
  static cleanJitanTip(): void {
    pictures().cleanRes();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const comp = this._viewComp;
    comp.m_img_mb1.url = skin('img_mb1.png');
    comp.m_endless.visible = isEndless();
    eL.addClick(comp.m_btn_close, this.leave);
    eL.addServicCommand(Cmd.req12317, this.close, GameService.copy);
    eL.atStop(this.dropCards);
    if (!isEndless()) return;
    comp.m_refresh_cost.text = `-${refreshCost()}`;
    eL.addClick(comp.m_btn_refresh, this.refresh);
    eL.addClick(comp.m_btn_coins, this.explainCoins);
    for (const event of [GEvent.ENDLESS_CFD, GEvent.ENDLESS_CFD_TEMP]) eL.addNotifyEvent(event, this.showCoins);
    this.showCoins();
  }

  setData(offer: unknown, eventId = 0, cishu = -1, sjid: number | string = -1, selectId = 0, zoom = true): void {
    const comp = this._viewComp;
    const blessings = blessingsOf(offer);
    this.eventId = eventId;
    this.cishu = cishu;
    this._sjid = sjid;
    this.select_id = blessings.find(({ id }) => id === Number(selectId))?.id ?? 0;
    this._isUseOpenEffect = zoom;
    this.resetWin();
    (zoom ? comp.m_t0 : comp.m_t1).play();
    comp.m_chances.visible = !isEndless() && cishu >= -1;
    comp.m_chances_left.text = gettext('还剩{0}次选择机会', [cishu + 1]);
    this.dropCards();
    this.list.show(blessings);
    const isDealt = () => this.cards.every(({ face }) => hasPictures(face));
    this.eL.after(FLIP_TIME, () => whenThere(isDealt, () => this.turnUp()));
  }

  /** In the tower and in endless mode the services resume the run once no choice is pending. */
  protected override onClosed(): void {
    if (!isTower() && !isEndless()) this.resume();
    if (this.eventId > LAST_DUNGEON_EVENT) GameSceneManager.I.zhanyiPortalCtrl.delayRemoveAutoOpen();
    else this.rearm();
  }

  /** No answer of a service follows: the run is resumed here in every mode, and the HUD gets its list of blessings. */
  private leave(): void {
    this.close();
    if (isTower()) GameService.trialTower.req12430(HELD_BLESSINGS);
    else if (isEndless()) GameService.endless.reqBuffInfo();
    else return;
    this.resume();
  }

  private deal(blessing: Blessing, card: CardView, index: number): void {
    this.cards[index] = new BlessingCard(blessing, card, index, blessing.id === this.select_id, isEndless(), skin);
  }

  private dropCards(): void {
    for (const card of this.cards) card.stopGlow();
    this.cards = [];
  }

  private turnUp(): void {
    for (const card of this.cards) {
      card.select(GConst.XINYANGTUTENG_BUFF);
      card.turnUp(!this.select_id || card.blessing.id === this.select_id);
    }
  }

  private selectCard(index: number): void {
    if (GConst.XINYANGTUTENG_BUFF || !this.cards[index]?.isFaceUp) return;
    for (const [at, card] of this.cards.entries()) card.select(at === index);
  }

  private pick(card: BlessingCard): void {
    if (isOfferGone()) return;
    const { id } = card.blessing;
    if (this.eventId > 0) this.pickInCampaign(id);
    else if (isTower()) GameService.trialTower.req12434(id);
    else if (isEndless()) GameService.endless.reqCifuSelect(id);
    else if (card.isHidden) this.reveal(card);
    else {
      if (this.cishu > 0) this.close();
      GameService.copy.req12314(id, this._sjid, Step.take);
    }
  }

  private reveal(card: BlessingCard): void {
    GameService.copy.req12314(card.blessing.id, this._sjid, Step.reveal);
    card.beginReveal();
    for (const other of this.cards) if (other !== card) other.disable();
    this.eL.after(REVEAL_TIME, () => card.reveal());
  }

  private pickInCampaign(id: number): void {
    const { eventId, cishu } = this;
    GameService.zhanyi.req12393(eventId, id);
    this.close();
    const map = LocalConfig.getMapData(GameService.scene.mySceneInfo?.sceneid ?? 0);
    if (cishu !== 1 || Number(map?.type) !== use('StoryEvent').isXinShouMap) return;
    const secondGroup = LocalConfig.mZhanYi.getEvent(eventId)?.canshu.split('|')[1];
    if (secondGroup) moduleLoader().showDxcJitanTip(secondGroup.split(';'), eventId, 0);
  }

  private showCoins(): void {
    this._viewComp.m_coins.text = String(LocalConfig.mEndless.getCfdTotal());
  }

  private explainCoins(): void {
    const { x, y, width } = this._viewComp.m_btn_coins;
    use('EndlessCommon').I.showEMBTipCifu(x + width, y);
  }

  private refresh(): void {
    if (isOfferGone()) return;
    if (LocalConfig.mEndless.getCfdTotal() >= refreshCost()) GameService.endless.reqCifuFlash();
    else SystemAlert.showTip(gettext('恶魔币不足无法刷新！'));
  }
}
