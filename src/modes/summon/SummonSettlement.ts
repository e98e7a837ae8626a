/*
 * Plays out the end of a summon fight in two phases, told apart by isCounting. Opening clears the
 * old result, asks for the new one and starts a repeating poll; until both messages are there, the
 * counting view stays up and the poll asks again for what is missing. Then the poll cancels
 * itself, flips the flag and redraws. Figures are read from profile.data() at drawing time, so the
 * window holds nothing but the flag. The ways out meet in leave(), which differs only by the
 * destination given.
 */
import { GConst } from '@/core/const/GConst';
import { raise } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { freeFight } from '../shared/freeFight';
import { PartyList } from '../shared/PartyList';
import { fightingParty } from '../shared/party';
import type { SummonProfile } from './profiles';
import { SummonConst } from './SummonConst';

const VIEW = view('common', 'jiesuan_minghong');
const POLL = 2000;
const BOSS = { x: 0, y: 300, scale: 1.7 } as const;
/** How far the way back stands to the left of the next fight, and of its place when it stands alone in the middle. */
const [BESIDE, ALONE] = [310, 115];
const LACKING = '#ff5b5b';
const ENOUGH = '#dfddbf';

/** The result of a fight against a summoned boss, once the event's state and the result have both come. */
export class SummonSettlement extends GameWindowE<ShownBy<typeof VIEW>> {
  private readonly party: PartyList;
  /**
   * This initialiser runs as soon as super(VIEW) returns, so _viewComp must exist by then.
   */
  private readonly rewards = new CommonNewItemList(this._viewComp.m_rewards);
  private readonly extras = new CommonNewItemList(this._viewComp.m_extras);
  private readonly boss = new ModelHolder(this._viewComp.m_monster);
  private isCounting = true;

  constructor(private readonly profile: SummonProfile) {
    super(VIEW);
    this.packageName = 'dixiacheng_fuben';
    this.party = new PartyList(this.viewComp().m_party, this);
  }

  /** Begins to wait for the result; also when another one was shown here. */
  initDisplayObject(): void {
    const { _viewComp: view, profile } = this;
    const data = profile.data();
    // Must precede the request below: a result kept from the previous fight could otherwise pass
    // for this one at the first poll.
    data.toWaitMsg();
    freeFight();
    view.m_bg_2.url = this.getUIPng('bj_z');
    view.m_bj_y.url = this.getUIPng('bj_y');
    view.m_light.url = this.loadUIPng('common', 'guang');
    view.m_energy.url = this.loadUI('mainUI', profile.texts.ENERGY_RES_NAME);
    view.m_n64.text = `x${data.changliang()?.tili ?? 0}`;
    view.m_advice.text = gettext('本轮未能封印{0}\n请休整后继续努力吧~', [profile.texts.MONSTER_NAME]);
    this.isCounting = true;
    // Only the result is asked for here. If the state doesn't come by itself, askMissing()
    // requests it from the poll.
    profile.ask.result();
    raise('JIEAUAN_TICK');
  }

  setData(_message: unknown): void {
    use('GameSoundManager').I.closeMusic();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: view, profile } = this;
    const { returns } = profile;
    // The background leads out only after counting has ended, while the button m_n12 works at any
    // time.
    eL.addClick(view.m_bg_2, () => this.isCounting || this.leave(returns.event));
    eL.addClick(view.m_n12, () => this.leave(returns.event));
    eL.addClick(view.m_n13, this.fightOn);
    eL.addNotifyEvent(profile.events.result, this.drawGains);
    eL.atStop(() => this.boss.release());
    // Passed as the method itself, because poll() cancels with the same reference; an arrow
    // function here would give cancel() nothing to match.
    eL.every(POLL, this.poll);
    this.party.show(fightingParty());
    this.drawBoss();
    this.draw();
  }

  override destroy(): void {
    // The guard keeps a second destroy() from destroying the lists twice.
    if (!this.disposed) for (const list of [this.rewards, this.extras]) list.destroy();
    super.destroy();
  }

  private poll(): void {
    const data = this.profile.data();
    // Despite its name, isWaitingMsg() is true once both messages have come, so this branch is the
    // one that still waits.
    if (!data.isWaitingMsg()) {
      data.askMissing();
      return;
    }
    this.eL.cancel(this.poll);
    this.isCounting = false;
    this.drawBoss();
    this.draw();
  }

  /**
   * While counting, neither outcome is shown; afterwards exactly one is. With m_n13 at x 600,
   * m_n12 stands at 290, or at 485 after a seal.
   */
  private draw(): void {
    const { _viewComp: view, isCounting } = this;
    const data = this.profile.data();
    const isSealed = data.killType() >= SummonConst.STATE_END_KILLED;
    const isOver = !isCounting;
    view.m_counting.visible = isCounting;
    view.m_failed.visible = view.m_health.visible = isOver && !isSealed;
    view.m_sealed.visible = isOver && isSealed;
    // The way back stands alone when there is no next fight.
    view.m_n12.x = view.m_n13.x - (isOver && isSealed ? ALONE : BESIDE);
    for (const part of [view.m_gains, view.m_tray, view.m_rewards]) part.visible = isOver;
    view.m_banner.url = isOver ? this.getUIPng(isSealed ? 'tx1' : 'tx2') : '';
    view.m_caption.text = isOver ? (isSealed ? gettext('封印成功') : gettext('未能封印')) : '';
    this.drawGains();
    const isTired = data.msgT_4_TL_less();
    view.m_n64.color = isTired ? LACKING : ENOUGH;
    // Only a look: fightOn() checks the stamina itself and answers a press with a tip.
    view.m_n13.grayed = isTired;
  }

  /**
   * Also runs on the result event, perhaps before the state has come; the item lists then stay
   * empty until the poll ends the counting.
   */
  private drawGains(): void {
    const { _viewComp: view, profile } = this;
    const data = profile.data();
    const red = (text: string) => `[color=#ff5948]${text}[/color]`;
    const hurt = `${gettext('本次战斗造成伤害')}：${red(StringUtil.getWanFont_Fixed(data.allHurt()))}`;
    view.m_hurt0.text = view.m_hurt1.text = hurt;
    const time = StringUtil.timeStamp4(data.timeUse() / 1000);
    view.m_time.text = `${gettext('本次{0}封印累计耗时', [profile.texts.MONSTER_NAME])}：${red(time)}`;
    view.m_grade.url = data.pingjia();
    // The lists take texts, so { id: 5, num: 3 } becomes "5;3".
    const toItems = (items: readonly { id: number; num: number }[]) => items.map(({ id, num }) => `${id};${num}`);
    this.rewards.setArray(this.isCounting ? [] : toItems(data.rewards()));
    const extras = this.isCounting ? [] : data.jiangli_tz();
    view.m_extra.visible = extras.length > 0;
    this.extras.setArray(toItems(extras));
  }

  private drawBoss(): void {
    const { _viewComp: view, profile } = this;
    const data = profile.data();
    const { element = '', name = '' } = data.bossSummoned() ?? {};
    view.m_hp.value = data.hpPecent();
    // Health comes in hundredths of a percent: 4567 reads "45.67%".
    view.m_hp.m_n2.text = `${(data.hpPecent() / 100).toFixed(2)}%`;
    view.m_level.text = data.zd(data.nandu_last())?.level ?? '';
    view.m_name.text = name;
    view.m_name1.url = this.loadUIPng(profile.pack, 'name1');
    view.m_nd.url = element ? this.loadUIPng(profile.pack, `nd${element}`) : '';
    for (const [i, star] of [view.m_star0, view.m_star1, view.m_star2, view.m_star3, view.m_star4].entries()) {
      // With 3 stars, indexes 0, 1 and 2 are lit.
      star.visible = i < data.star_last();
    }
    this.boss.show(data.style_mosnter_lunhuan(data.lunhuan_id_last()), BOSS);
  }

  private fightOn(): void {
    const data = this.profile.data();
    // checkEnd() shows its own tip, so nothing more is said here.
    if (data.checkEnd()) return;
    if (data.msgT_4_TL_less()) projUtils.showTip(gettext('所需体力不足'));
    else this.leave(this.profile.returns.fight);
  }

  private leave(destination: number): void {
    // Stored before the return is requested, so that it is in place when the city comes.
    GConst.BACK_TO_MAINCITY = destination;
    moduleLoader().hideZhanyiSuccessWin();
    moduleLoader().hideSettlement();
    this.profile.com().hideSettlement();
    GameService.copy.reqBackCity();
  }
}
