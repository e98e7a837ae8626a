/*
 * Draws the player's figures from the record held by GameService.myDetail into the hub view, and
 * switches two tips. Each trigger redraws as much as it may have changed: the 1401 answer goes
 * through all of it, a level event through the level, experience and stamina, and a gold event
 * through the two currencies. The tips share one method that sets the visibility of both, so one
 * can't stay open behind the other.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { eventLister } from '@/core/events/eventLister';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { StringUtil } from '@/core/text/StringUtil';
import type { TouchInfo } from '@/engine/stage';
import { StaminaClock } from '@/ui/widgets/StaminaClock';
import type { HubView } from '../hubView';

/**
 * A function rather than a stored record, so each redraw reads what the service holds at that
 * moment.
 */
const player = () => GameService.myDetail.myDetail;

/** The player's name, level, experience, currencies and stamina, and the two tips that tell more of them. */
export class PlayerBlock {
  readonly stamina: StaminaClock;
  private readonly block;
  private readonly staminaTip;
  private readonly experienceTip;

  constructor(private readonly view: HubView) {
    this.block = view.m_n58;
    this.staminaTip = view.m_n73;
    this.experienceTip = view.m_n74;
    this.stamina = new StaminaClock(this.staminaTip);
  }

  registEvent(): void {
    const { myDetail } = GameService;
    const eL = eventLister.create(this);
    eL.addServicCommand(Cmd[1401], this.get1401, myDetail);
    // The handler belongs to the stamina clock, so the clock is passed along as its receiver.
    eL.addServicCommand(Cmd.reqCheckPower, this.stamina.get12371, myDetail, this.stamina);
    eL.addNotifyEvent(GEvent.UPDATE_CHANGE_LEVEL, this.changeLevel);
    eL.addNotifyEvent(GEvent.UPDATE_GOLD_CHANGE, this.changeMyGold);
    // A click that reaches the hub view closes both tips. The handlers of the two buttons below
    // stop their touch from travelling on, or this one would close the tip they had just opened.
    eL.addClick(this.view, this.closeTips);
    eL.addClick(this.view.m_huobi.m_n16, this.openStaminaTip);
    eL.addClick(this.block.m_n6, this.toggleExperienceTip);
  }

  get1400(): void {
    OtherUtil.calcOpenserverTime();
    this.initBasicView();
    use('versionTip').I.setName(player().name);
  }

  initBasicView(): void {
    this.get1401();
    moduleLoader().showRoleUID(player().name);
  }

  closeTips(): void {
    this.showTip(null);
  }

  /** A player update may change any of it. */
  private get1401(): void {
    this.block.m_txt_name.text = player().name;
    this.changeLevel();
    this.changeMyGold();
  }

  private changeLevel(): void {
    const { level, exp, needexp, dxc_tili } = player();
    const { m_txt_level, m_progress_exp } = this.block;
    m_txt_level.text = String(level);
    m_progress_exp.max = needexp;
    m_progress_exp.value = exp;
    this.experienceTip.m_n2.text = `${exp}/${needexp}`;
    // Stamina is drawn here because its upper limit comes from the row of the level: 30 points
    // with an energy of 120 read "30/120". Without a row for the level the old text stays.
    const row = LocalConfig.mRelife.getLevelInfo(level);
    if (row) this.view.m_huobi.m_txt_tili.text = `${dxc_tili}/${row.energy}`;
  }

  private changeMyGold(): void {
    const { m_txt_gold, m_txt_ingot } = this.view.m_huobi;
    m_txt_gold.text = StringUtil.getWanFont_Fixed(player().gold);
    m_txt_ingot.text = StringUtil.getWanFont_Fixed(player().ingot);
  }

  private openStaminaTip(touch: TouchInfo): void {
    touch.stopPropagation();
    this.showTip(this.staminaTip);
    this.stamina.showTiliTime();
  }

  private toggleExperienceTip(touch: TouchInfo): void {
    touch.stopPropagation();
    // A second tap closes the tip. If the stamina tip is open instead, it gives way to this one.
    this.showTip(this.experienceTip.visible ? null : this.experienceTip);
  }

  /** The stamina tip takes the place of the quest strip. */
  private showTip(tip: object | null): void {
    // Null matches neither tip, so both hide and the quest strip comes back.
    const { m_n75: questStrip } = this.view;
    this.experienceTip.visible = tip === this.experienceTip;
    this.staminaTip.visible = tip === this.staminaTip;
    questStrip.visible = !this.staminaTip.visible;
  }
}
