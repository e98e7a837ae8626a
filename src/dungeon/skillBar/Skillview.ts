/*
 * Runs the battle HUD's skill bar by handing one view to a set of parts and keeping them in step
 * with server messages. initView starts the scope and the parts, then subscribes; a line-up change
 * redraws the party and refills the buttons, while health and mana messages refresh the player's
 * state. One SkillButtons object is shared by this class, Casting and Cooldowns, so they all work
 * on the same buttons. removeEvent stops the listening and keeps the parts, whereas destroy is
 * final: initView and updateChuZhan do nothing after it.
 */
import type { BuffList } from '@/battle/service/battleMessages';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { BattleButtonCd } from '@/ui/widgets/BattleButtonCd';
import { Scope } from '@/ui/windows/Scope';
import type { ScreenPart } from '@/ui/windows/ScreenPart';
import { sortdataButt, TIME_1641_FOREVER } from '../buffs/buffRules';
import { BagButton, isEndlessMap } from './BagButton';
import type { BarView } from './barView';
import { Casting } from './Casting';
import { Cooldowns } from './Cooldowns';
import { CaptureFlow } from './capture/CaptureFlow';
import { PartyBars } from './PartyBars';
import { PlayerBuffs } from './PlayerBuffs';
import { Potions } from './Potions';
import { SkillButtons } from './SkillButtons';

/** The supports of a new line-up appear on the map just after it. */
const LINE_UP_DELAY = 100;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    EVENT_XBXS_SHOUZHI: [button: number, ms: number, x: number, y: number];
  }
}

/** The skill bar of the HUD: the party, its skills, potions, capture, the bag and the player's buffs. */
export class Skillview {
  static readonly TIME_1641_FOREVER = TIME_1641_FOREVER;

  private readonly eL = new Scope(this);
  private readonly buttons: SkillButtons;
  private readonly party: PartyBars;
  private readonly parts: readonly (ScreenPart & { destroy?(): void })[];
  private isDestroyed = false;

  static sortdataButt(ids: readonly number[], list?: BuffList | null): number[] {
    return sortdataButt(ids, list);
  }

  constructor(private readonly _comp: BarView) {
    this.buttons = new SkillButtons(_comp);
    this.party = new PartyBars(_comp);
    this.parts = [
      this.party,
      new Casting(this.buttons),
      new Cooldowns(this.buttons),
      new Potions(_comp),
      new CaptureFlow(_comp.m_dj_3),
      new BagButton(_comp.m_btn_baoxiang),
      new PlayerBuffs(_comp.m_bufflist),
    ];
  }

  initView(): void {
    if (this.isDestroyed) return;
    const { eL } = this;
    // The scope is started before anything is registered on it; removeEvent ends it again through
    // cleanAllLister.
    eL.start();
    for (const part of this.parts) part.initEvent();
    eL.addServicCommand(Cmd.req1940, this.updateChuZhanLater, GameService.battle);
    eL.addServicCommand(Cmd[1643], this.updateHpMp, GameService.battle);
    eL.addServicCommand(Cmd[1621], this.updateHpBy, GameService.battle);
    eL.addServicCommand(Cmd[1414], () => moduleLoader().showBossSkillPanel(), GameService.myDetail);
    eL.addNotifyEvent(GEvent.EVENT_XBXS_SHOUZHI, this.showFinger);
    // A finger still showing when the bar stops is hidden here and does not depend on its own
    // timer.
    eL.atStop(this.hideFinger);
    // Without a battle config the updateChuZhan call below returns early. The bar is then drawn
    // once the answer to this request has arrived, by way of updateChuZhanLater.
    if (!GameService.battle.battleConfig) GameService.battle.req1940(0);
    this.updateChuZhan();
    // The second pass picks up supports that were not yet on the map when the first one drew.
    this.updateChuZhanLater();
  }

  removeEvent(): void {
    BattleButtonCd.I.reset();
    this.eL.cleanAllLister();
    for (const part of this.parts) part.stopEvent();
  }

  destroy(): void {
    // The flag makes a second call harmless. Listeners and parts are stopped before the parts are
    // destroyed, so no part is torn down while it is still subscribed.
    if (this.isDestroyed) return;
    this.removeEvent();
    this.isDestroyed = true;
    for (const part of this.parts) part.destroy?.();
    for (const button of this.buttons.all) button.removeEffect();
  }

  /** Shows what is hidden from newcomers once that stage is over. */
  stateXinshou(isOver: boolean): void {
    if (this.isDestroyed) return;
    const { m_dj_3: captureButton, m_n48: itemTray } = this._comp;
    captureButton.visible = isOver;
    itemTray.grayed = !isOver;
  }

  updateChuZhan(): void {
    if (this.isDestroyed) {
      console.log('= > [Skillview] error skill UI已经清除');
      return;
    }
    if (!GameService.battle.battleConfig) return;
    this.party.drawLineUp();
    if (isEndlessMap()) {
      const { m_dj_1, m_dj_2, m_n48: itemTray } = this._comp;
      m_dj_1.visible = m_dj_2.visible = itemTray.visible = false;
    }
    this.buttons.fill();
  }

  private updateChuZhanLater(): void {
    this.eL.after(LINE_UP_DELAY, this.updateChuZhan);
  }

  private updateHpMp(id: number, _hp: number, _maxhp: number, mp: number, maxmp: number): void {
    if (id !== GConst.myId) return;
    const { mySceneInfo } = GameService.scene;
    // Mana is stored before the two refreshes below, so whatever they read from the scene info is
    // current. The health values of the message are not used here.
    if (mySceneInfo) Object.assign(mySceneInfo, { mp, maxmp });
    this.party.updateHpMpState();
    this.buttons.fill();
  }

  private updateHpBy(victim: number): void {
    if (victim === GConst.myId) this.party.updateHpMpState();
  }

  /** Points a newcomer at the life potion (1), the first battle skill (2) or the leader's skill (3). */
  private showFinger(target: number, ms: number, x: number, y: number): void {
    const { m_shouzhi: finger, m_dj_1, m_skill1_1, m_skill2_1 } = this._comp;
    // Targets count from 1 and the array from 0, so target 2 picks m_skill1_1. Any number outside
    // 1 to 3 gives undefined and shows nothing.
    const button = [m_dj_1, m_skill1_1, m_skill2_1][target - 1];
    if (!button) return;
    // The offsets count from the button's centre: a button at x 100 with width 80 and an offset of
    // 10 puts the finger at 150.
    finger.setXY(button.x + button.width / 2 + x, button.y + button.height / 2 + y);
    finger.visible = true;
    finger.m_bob.play({ times: 0 });
    this.eL.after(ms, this.hideFinger);
  }

  private hideFinger(): void {
    this._comp.m_shouzhi.visible = false;
    this._comp.m_shouzhi.m_bob.stop();
  }
}
