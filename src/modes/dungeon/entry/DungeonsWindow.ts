/*
 * Lets the player choose chapter, stage and reward multiplier, then opens the line-up with that
 * choice. The server's record drives it: nothing is selected until that record arrives, and every
 * selection, from the map, the stage buttons or a reply, goes through one method that clamps it
 * and redraws both parts. The multiplier is kept as a list position and becomes a factor only for
 * display, cost and the server. A choice survives a trip to the line-up in `GConst.dxcTempData`,
 * which leaving by the close button clears.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { GConst } from '@/core/const/GConst';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { AutoTest } from '@/ui/widgets/AutoTest';
import { tipBase_blurMsg } from '@/ui/widgets/tipBase_blurMsg';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { ChapterMap } from './ChapterMap';
import {
  CHAPTERS,
  doubleArr,
  highestOpenStage,
  isCleared,
  lastChoice,
  multiplierAt,
  multiplierRefusal,
  type Progress,
  positionOf,
  progressOf,
  staminaCost,
} from './dungeonRules';
import { StagePanel } from './StagePanel';
import { MAIN, type MainView } from './views';

const ASK = 0;
const STORE_MULTIPLIER = 2;
const EXPLAIN_RULES = 11;
const EXPLAIN_MULTIPLIER = 12;
const DEFAULT_STAMINA = 60;
/**
 * Put in all three fields of `GConst.dxcTempData`, so testing the chapter alone tells whether a
 * choice is stored.
 */
const NOT_REMEMBERED = -1;

/** Where the player picks a chapter, a stage and the reward multiplier before the line-up. */
export class DungeonsWindow extends GameWindowE<MainView> {
  /** 0 until the server has told the progress. */
  private selZhangJie = 0;
  /**
   * Stage within the chosen chapter, counted from 1; like the chapter, 0 until the first
   * selection.
   */
  private selectGuanQia = 0;
  /** Position of the multiplier in `doubleArr`, from 1. */
  private doubleNum = 1;
  /**
   * Keeps the explanation from opening twice in this window, since the record may still say 0
   * after it was shown.
   */
  private first_time_shuangbei = false;
  /** Why the start is blocked; empty when it isn't. */
  private tipStr = '';
  private readonly chapters: ChapterMap;
  private readonly stages: StagePanel;

  constructor() {
    super(MAIN);
    this.packageName = 'dixiacheng';
    const { m_bg, m_map, m_panel } = (this._comp = this.viewComp());
    m_bg.url = this.getUI('bg_sp.png');
    m_map.m_land.url = this.getUI('bg1.png');
    m_panel.m_bg.url = this.getUI('bg2.png');
    m_panel.m_affix.visible = false;
    // Both parts only report a tap. Each callback fills in the other half of the pair from the
    // current selection, so a new chapter keeps the stage number where that stage is open.
    this.chapters = new ChapterMap(
      m_map,
      (file) => this.getUI(file),
      (chapter) => this.select(chapter, this.selectGuanQia),
    );
    this.stages = new StagePanel(
      m_panel,
      (address) => this.addUrl(address),
      (stage) => this.select(this.selZhangJie, stage),
    );
  }

  private get progress(): Progress | null {
    const info = GameService.copy.dungeonsInfo;
    return info && progressOf(info);
  }

  /**
   * The multiplier can be changed only on a stage that is already cleared. Without a record this
   * is false.
   */
  private get isPass(): boolean {
    const { progress } = this;
    return !!progress && isCleared(progress, this.selZhangJie, this.selectGuanQia);
  }

  /**
   * Position 4 stands for x5, so a run costs 5 * 5 = 25; position 1 costs 5.
   */
  private get needTili(): number {
    return staminaCost(this.doubleNum);
  }

  private get stamina(): number {
    return Number(GameService.myDetail.myDetail.dxc_tili) || 0;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { m_panel: panel, m_btn_rule } = this._viewComp;
    // The parts hold their own listeners, so each is started here and stopped together with the
    // window.
    for (const part of [this.chapters, this.stages]) {
      part.initEvent();
      eL.atStop(() => part.stopEvent());
    }
    eL.addClick(panel.m_btn_close, this.leave);
    eL.addClick(m_btn_rule, () => moduleLoader().showExplaint1(EXPLAIN_RULES));
    eL.addClick(this._viewComp.m_btn_echo, () => openModule('juewang'));
    eL.addClick(panel.m_btn_minus, this.lowerMultiplier);
    eL.addClick(panel.m_btn_plus, this.raiseMultiplier);
    eL.addClick(panel.m_btn_minus_off, () => this.explainLimit(gettext('当前为最低倍数！')));
    eL.addClick(panel.m_btn_plus_off, () => this.explainLimit(gettext('当前为最高倍数！')));
    eL.addClick(panel.m_btn_start, this.start);
    eL.addChoices(Cmd.req12311, this.get12311, GameService.copy);
    eL.addServicCommand(Cmd.req12370, this.get12370, GameService.copy);
    eL.addServicCommand(Cmd[1401], this.showStamina, GameService.myDetail);
    // The stamina is drawn at once from what is known, while chapters and stages wait for the
    // answer to this request.
    this.askServer();
    this.showStamina();
    const { I: sounds, DXC_BGM, SOUND_TYPE_BG } = use('GameSoundManager');
    // Checked first so that reopening the window doesn't start the same music over.
    if (sounds.curBgID !== DXC_BGM) sounds.playSND(DXC_BGM, SOUND_TYPE_BG);
  }

  private askServer(): void {
    GameService.copy.req12311(ASK, 0);
    GameService.myDetail.reqCheckPower(0);
  }

  /**
   * Only asks for a fresh record; the selection is redrawn when the 12311 answer comes in.
   */
  private get12370(): void {
    GameService.copy.req12311(ASK, 0);
    this.showStamina();
  }

  private get12311(): void {
    const info = GameService.copy.dungeonsInfo;
    if (!info) return;
    this._viewComp.m_txt_cishu.text = gettext('挑战次数:{0}', [info.dxc_cishu ?? 0]);
    const { zhangjie, guanqia, beishu } = GConst.dxcTempData;
    // The window's own selection comes first, so a later answer doesn't throw the player back;
    // selecting it again fits it to the new progress. Next comes the choice stored by the last
    // start, and last the server's record.
    if (this.selZhangJie) {
      this.select(this.selZhangJie, this.selectGuanQia);
    } else if (zhangjie === NOT_REMEMBERED) {
      // The server sends the factor, not the position: 5 becomes position 4, and a factor missing
      // from the list becomes position 1.
      this.doubleNum = positionOf(info.beishu);
      this.select(...lastChoice(info.select));
    } else {
      // Already a position, as `start` stored it, so it is not converted.
      this.doubleNum = beishu;
      this.select(zhangjie, guanqia);
    }
  }

  /** A locked chapter or stage gives way to the highest open one. */
  private select(chapter: number, stage: number): void {
    const { progress } = this;
    if (!progress) {
      SystemAlert.showTip(gettext('失败 , 服务器数据为空'));
      return;
    }
    // The chapter has to be clamped before the stage, whose limit depends on it. With chapter 3
    // reached and 2 stages cleared there, a request for chapter 5, stage 4 ends at chapter 3,
    // stage 3.
    this.selZhangJie = Math.max(1, Math.min(chapter, progress.chapter, CHAPTERS));
    this.selectGuanQia = Math.max(1, Math.min(stage, highestOpenStage(progress, this.selZhangJie)));
    this.chapters.show(progress, this.selZhangJie);
    this.stages.show(progress, this.selZhangJie, this.selectGuanQia);
    this.updaBeizhanCom(progress);
    use('fetchLineUp')(`bg${LocalConfig.mCopy.getDxcgqData(this.selZhangJie)?.png}.jpg`);
  }

  /** Redraws the cost and checks the multiplier. */
  private updaBeizhanCom(progress: Progress): void {
    const { m_panel: panel } = this._viewComp;
    const { isPass } = this;
    // Moving to an uncleared stage drops the multiplier back to x1. This precedes the texts and
    // buttons below, which all read the position.
    if (!isPass) this.doubleNum = 1;
    panel.m_txt_cost.text = gettext('-{0}', [this.needTili]);
    panel.m_txt_beishu.text = gettext('奖励倍数[color=#f7e394]x{0}[/color]', [multiplierAt(this.doubleNum)]);
    panel.m_btn_minus.visible = isPass && this.doubleNum > 1;
    panel.m_btn_minus_off.visible = !panel.m_btn_minus.visible;
    panel.m_btn_plus.visible = isPass && this.doubleNum < doubleArr.length;
    panel.m_btn_plus_off.visible = !panel.m_btn_plus.visible;
    // A locked multiplier can still be selected and shown; it only blocks the start. In chapter 3,
    // x3 gives a reason because it needs chapter 4, unless the last argument is true.
    this.tipStr = multiplierRefusal(this.doubleNum, progress, OtherUtil.isOpenSGZF());
    panel.m_btn_start.grayed = !!this.tipStr;
    if (PlatFromConst.AUTO_TEST) AutoTest.setMainEvent(() => this.start());
    this.showStamina();
  }

  /**
   * Also run after each multiplier change, because the colour compares the stamina with the
   * current cost.
   */
  private showStamina(): void {
    const most = LocalConfig.mRelife.getLevelInfo(GameService.myDetail.myDetail.level)?.energy ?? DEFAULT_STAMINA;
    const color = this.stamina < this.needTili ? '#ff8048' : '#9aff48';
    this._viewComp.m_txt_tili.text = gettext('[color={2}]{0}/{1}[/color]', [this.stamina, most, color]);
  }

  private lowerMultiplier(): void {
    if (!this.changeMultiplier(-1)) SystemAlert.showTip(gettext('减少倍数失败 , 服务器数据为空'));
  }

  private raiseMultiplier(): void {
    if (!this.changeMultiplier(1)) {
      SystemAlert.showTip(gettext('增加倍数失败 , 服务器数据为空'));
      return;
    }
    // Set afresh by the change just made, so it speaks of the new multiplier.
    if (this.tipStr) SystemAlert.showTip(this.tipStr);
    // Only a recorded 0 lets the explanation open; a missing field becomes NaN and counts as seen.
    if (this.first_time_shuangbei || Number(GameService.copy.dungeonsInfo?.first_time_shuangbei) !== 0) return;
    this.first_time_shuangbei = true;
    moduleLoader().showExplaint1(EXPLAIN_MULTIPLIER);
  }

  /** False without the server's record. */
  private changeMultiplier(step: number): boolean {
    const { progress } = this;
    if (!progress) return false;
    // Stays within 1 and the list's length, so a step beyond either end changes nothing.
    this.doubleNum = Math.max(1, Math.min(doubleArr.length, this.doubleNum + step));
    this.updaBeizhanCom(progress);
    // Sent after the redraw, which may have reset the position, and as a factor: position 4 is
    // stored as 5.
    GameService.copy.req12311(STORE_MULTIPLIER, multiplierAt(this.doubleNum));
    return true;
  }

  private explainLimit(atLimit: string): void {
    SystemAlert.showTip(this.isPass ? atLimit : gettext('通关当前关卡后开启！'));
  }

  /**
   * The checks run from the blocked multiplier over the full bag and the stamina to the missing
   * record, and the first that fails ends the attempt. Only a start that passes them all stores
   * the choice.
   */
  private start(): void {
    if (this.tipStr) {
      SystemAlert.showTip(this.tipStr);
      return;
    }
    if (BasicRule.isBagFull()) return;
    if (this.stamina < this.needTili) {
      moduleLoader().openTiliPanel();
      tipBase_blurMsg.I.HideMain(this._viewComp);
      return;
    }
    if (!this.progress || !this.selZhangJie) {
      this.askServer();
      SystemAlert.showTip(gettext('未获取到数据，退出后重进'));
      return;
    }
    const { selZhangJie: id, selectGuanQia: index, doubleNum: tiao } = this;
    // `beishu` holds the position here, unlike the record's field of that name, and `get12311`
    // reads it back as such.
    Object.assign(GConst.dxcTempData, { zhangjie: id, guanqia: index, beishu: tiao });
    openModule('kzzb', { copYtype: BasicRule.kzzb_1_dxc, canshu: { id, index, tiao } });
  }

  private leave(): void {
    // Forgets the stored choice, so the next window begins with the server's last one.
    Object.assign(GConst.dxcTempData, { zhangjie: NOT_REMEMBERED, guanqia: NOT_REMEMBERED, beishu: NOT_REMEMBERED });
    this.closeWindow();
    use('GameSoundManager').I.playMainBGM();
  }
}
