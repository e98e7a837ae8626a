/*
 * Lists the floor's portals as cards from which the player opens a locked portal or teleports
 * through an open one. setData builds the slots from the floor's doors and drawCard paints them;
 * press then either sends the opening request or asks and hands the key to the battle view.
 * portalTime keeps each slot's lock, cooldown and latest card across redraws and closings, and
 * trialTowerBreak uses portalKey to find the portal that has to rest.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { TowerPortalRow } from '@/config/tables/TrialTowerConfig';
import { GConst } from '@/core/const/GConst';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { Tween } from '@/engine/Tween';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { PauseType } from '../../pauses';
import { TrialTowerExplainTc } from '../popups/TrialTowerExplainTc';
import { TrialTowerCommon } from '../TrialTowerCommon';
import { type Door, DoorAct } from '../towerMessages';
import { askToEnter, canAfford, doorsOfFloor, isOpen, mayPass, OPENING, OPENING_EFFECTS, showsElement } from './doors';

const VIEW = view('dixiacheng_fuben', 'cs_ty');
const CARD = view('dixiacheng_fuben', 'cs_mx');
type Card = ShownBy<typeof CARD>;

/** The glow of an open portal, by its quality. */
const GLOWS: Readonly<Record<number, number>> = { 1: 7144, 2: 7145, 3: 7146 };
const OPENING_EFFECT = { x: -56, y: 20, scale: 2 };
/**
 * Stands for no teleport so far: trialTowerBreak then finds no state and returns.
 */
const NO_PORTAL = -1;

/**
 * What a card needs for drawing and tapping. The row is present for certain, because setData drops
 * doors without one.
 */
interface Slot {
  key: number;
  door: Door;
  portal: TowerPortalRow;
}

interface PortalState {
  /** False from the request to open it until the answer. */
  down: boolean;
  /** It rests after a broken channel. */
  cd: boolean;
  /**
   * The card that drew this slot last; the opening effect and the cooldown bar are played on it.
   */
  cs_mx: Card;
}

/** The teleport skill of a tower floor: opens the floor's portals from afar and sends the party through one. */
export class TrialTowerSkill extends PopUpWin<ShownBy<typeof VIEW>> {
  /** By slot key. The HUD destroys the window, and these with it, when a new floor loads. */
  readonly portalTime: Record<string, PortalState> = {};
  private portalKey = NO_PORTAL;
  /**
   * This initializer runs right after super(VIEW) returns, so the base constructor must have made
   * _viewComp by then.
   */
  private readonly cards = new BoundList<Slot, Card>(this._viewComp.m_list, CARD, this, {
    draw: this.drawCard,
    taps: { m_btn: this.press, m_element: ({ door }) => TrialTowerCommon.I.showShuxingWin(door.arg_4) },
  });

  constructor() {
    super(VIEW);
    this._isUseOpenEffect = false;
    this.packageName = VIEW.packageName;
  }

  /** A portal without a row is left out. */
  setData(): void {
    const slots = doorsOfFloor().flatMap(([key, door]) => {
      const portal = LocalConfig.mSLD.getPortalData(door.arg_1);
      return portal ? { key, door, portal } : [];
    });
    this.cards.show(slots);
    this._viewComp.m_points.text = `${gettext('梦境点')} ${GameService.myDetail.myDetail.shilianta_energy}`;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_close, this.closeHandler);
    this.eL.addServicCommand(Cmd[12433], this.get12433, GameService.trialTower);
    this.showBlur(true);
  }

  /**
   * Only down is reset. cd stays as it is, so closing the window doesn't make a resting portal
   * ready.
   */
  override stopEvent(): void {
    super.stopEvent();
    // Releases all portals: an answer that came while the window was closed wasn't heard.
    for (const state of Object.values(this.portalTime)) state.down = true;
  }

  override destroy(): void {
    // Otherwise the cooldowns would go on changing bars of a destroyed window and still call back
    // at their end.
    for (const { cs_mx } of Object.values(this.portalTime)) Tween.removeTweens(cs_mx.m_cooldown);
    TrialTowerExplainTc.destroyIns();
    super.destroy();
  }

  closeHandler(): void {
    GameService.copy.req1423(PauseType.resume, gettext('关闭传送技能窗口'));
    this.close();
  }

  /** Lets the portal that was entered last rest. */
  trialTowerBreak(): void {
    const state = this.portalTime[this.portalKey];
    if (!state) return;
    const { m_cooldown: bar } = state.cs_mx;
    // Keeps the bar and the cd flag in step, then has the battle view refresh its portal icon. It
    // runs once at the start of the rest and once at its end.
    const rest = (isResting: boolean) => {
      bar.visible = state.cd = isResting;
      moduleLoader().getBattleView()?.updatePortalIcon();
    };
    rest(true);
    // The bar counts seconds while the tween takes milliseconds: a TRIAL_CD of 5000 would run the
    // bar from 5 to 0 within 5000.
    bar.value = bar.max = GConst.TRIAL_CD / 1000;
    // Overriding drops a tween still running on this bar, whose end would cut the new rest short.
    Tween.get(bar, { override: true })
      .to({ value: 0 }, GConst.TRIAL_CD)
      .call(() => rest(false));
  }

  private drawCard({ key, door, portal }: Slot, card: Card, index: number): void {
    // The state is made at the first drawing and then kept, so a redraw neither releases a waiting
    // portal nor ends its rest.
    const state = (this.portalTime[key] ??= { down: true, cd: false, cs_mx: card });
    const opened = isOpen(door);
    // The second part of icon1 names the reward picture: 'a|b' gives 'b', and a text without the
    // bar gives none.
    const [, rewardSign] = String(portal.icon1).split('|');
    // Locked portals and qualities outside 1 to 3 yield no glow; the effect of that card index is
    // then removed, so an earlier one doesn't linger.
    const glow = opened && GLOWS[portal.quality];
    state.cs_mx = card;
    card.m_name.text = opened ? portal.name : '???';
    card.m_art.url = this.getUIPng(String(portal.icon));
    card.m_art.grayed = !opened;
    card.m_cost.text = opened ? '' : gettext('消耗梦境点:{0}', [portal.consume]);
    card.m_element.visible = showsElement(door);
    if (card.m_element.visible) card.m_element.url = this.getUIPng(`shuxing${door.arg_4}`);
    card.m_reward.url = opened && rewardSign && !LocalConfig.mSLD.lastLevel() ? this.getUIPng(rewardSign) : '';
    card.m_btn.title = opened ? gettext('传送') : gettext('开启');
    card.m_cooldown.visible = state.cd;
    if (glow) this.eL.loopEffect(card, glow, 0, 0, `TTSkill${index}`, 1000);
    else this.eL.removeEffect(`TTSkill${index}`);
  }

  private press({ key, door, portal }: Slot): void {
    // The state exists, since drawCard makes it before the card can be tapped.
    const state = this.portalTime[key]!;
    if (!state.down) return;
    if (isOpen(door)) {
      // The cooldown belongs to the slot, so another open portal can still be used meanwhile.
      if (state.cd) projUtils.showTip(gettext('当前技能冷却中'));
      else askToEnter(portal, () => this.enter(key));
    } else if (canAfford(portal)) {
      // Blocks just this portal until the answer; the others can still be opened.
      state.down = false;
      GameService.trialTower.req12433(DoorAct.open, key);
    }
  }

  private enter(key: number): void {
    // The answer to the question may come after the window has closed or when the party can no
    // longer travel, so both are checked at this point.
    if (!this.isShowing || !mayPass()) return;
    this.closeHandler();
    // Remembered so that trialTowerBreak knows which portal has to rest if the channel is broken.
    this.portalKey = key;
    moduleLoader().getBattleView()?.waitToNext(key);
  }

  private get12433({ sjid, type, success }: AnswerOf<12433>): void {
    // Answers about doors that aren't in the list are ignored.
    const slot = this.cards.items.find(({ key }) => key === Number(sjid));
    if (!slot) return;
    const state = this.portalTime[slot.key]!;
    // Released after a failure too, so that opening can be tried again.
    state.down = true;
    if (Number(type) !== DoorAct.open || Number(success) !== 1) return;
    const effect = OPENING_EFFECTS[slot.portal.quality];
    const { x, y, scale } = OPENING_EFFECT;
    if (effect) use('EffectManager').playOneEffectScale(state.cs_mx, effect, x, y, OPENING.time, scale, scale);
    // Reads the floor's doors anew instead of patching the card, and also refreshes the dream
    // points.
    this.eL.after(OPENING.redrawAfter, this.setData);
  }
}
