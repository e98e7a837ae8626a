/*
 * Draws a character's portrait, texts, attributes, level and favour, and opens the windows for
 * levelling, resetting and favour. `get12332` is the single redraw: `initEvent` calls it once
 * directly, and each record reply calls it again. It works from `ownedRecord`, and where that is
 * null it shows the maximum level and awakenings and hides the level and favour parts. The level
 * window gets `openReset` as a callback, through which the player reaches the reset dialog. The
 * page owns all three windows and destroys them when it stops.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { NewAttributeType } from '@/core/attributes/NewAttributeType';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { type UIProgress, view } from '@/engine/ui';
import { tipBase_blurMsg } from '@/ui/widgets/tipBase_blurMsg';
import type { ShownBy } from '@/ui/windows/createView';
import { LEVELS_PER_AWAKENING } from '../growth/growthRules';
import { JueseLevel } from '../growth/JueseLevel';
import { JueseResettingTip } from '../growth/JueseResettingTip';
import { JueseRule } from '../JueseRule';
import type { RoleRecord } from '../roleMessages';
import { JueseFavorability_Popup } from '../stories/JueseFavorability_Popup';
import { CharacterPage } from '../window/CharacterPage';
import { attributeSet, redPoints } from '../window/characterViews';

const PAGE = view('juese', '1_jianshu');
type Page = ShownBy<typeof PAGE>;

/** The overview tab: portrait, attributes, level and favour. */
export class JueseSynopsis_Sub extends CharacterPage<Page> {
  private levelWindow: JueseLevel | null = null;
  private favourPopup: JueseFavorability_Popup | null = null;
  private resetDialog: JueseResettingTip | null = null;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n40: stats, m_com_role: area } = this.view;
    const { role } = GameService;
    this.playLights(area.y);
    this.playAirflow(area.x + 250, area.y + 150);
    this.eL.addClick(stats.m_btn_sx, this.showElement);
    // A preview keeps only the element button and listens for no records.
    if (!this.isPreview) {
      this.eL.addClick(stats.m_btn_bansheng, () => role.req12337(this.id));
      this.eL.addClick(stats.m_btn_hgd, this.openFavour);
      this.eL.addClick(stats.m_btn_up, this.openLevel);
      this.eL.addServicCommand(Cmd.req12332, this.get12332, role);
      // Asks only when no record is held. The draw below doesn't wait for it, and the reply
      // redraws the page.
      if (!role.getRoleById(this.id)) role.req12332(this.id);
    }
    this.get12332();
  }

  override stopEvent(): void {
    for (const dialog of [this.favourPopup, this.levelWindow, this.resetDialog]) dialog?.destroy();
    // Cleared because the windows are destroyed; the `??=` in the open methods then builds new
    // ones at the next showing.
    this.favourPopup = this.levelWindow = this.resetDialog = null;
    super.stopEvent();
  }

  /**
   * Takes no argument and reads the record again from the service, so a reply about another
   * character merely redraws the same state.
   */
  get12332(): void {
    const { row, view, ownedRecord: record } = this;
    const { m_n40: stats } = view;
    const level = record?.level ?? JueseRule.max_role_level;
    const awakenings = record?.jx_num ?? JueseRule.max_role_jx;
    this.showPortrait(view.m_com_role);
    view.m_name.url = this.picture(`name_${row.id}.png`);
    view.m_txt_name.text = row.name;
    view.m_value2.text = row.cv;
    view.m_shenshi.text = row.txt;
    stats.m_value3.text = row.pos;
    stats.m_btn_sx.icon = this.picture(`sx${row.att}.png`);
    stats.m_max1.visible = !record;
    stats.m_btn_bansheng.visible = !this.isPreview;
    // Reads the service's record rather than `ownedRecord`, so the mark doesn't depend on the
    // `jihuo` check.
    stats.m_btn_bansheng.selected = GameService.role.getRoleById(this.id)?.bansheng === 1;
    for (const part of [stats.m_group_hgd, stats.m_txt_level, stats.m_btn_up, stats.m_n61]) {
      part.visible = Boolean(record);
    }
    // The marks stand for levels 10, 20, 30, 40 and 50: level 30 shows the first three. They
    // follow the level, not the number of awakenings.
    for (const [i, mark] of [stats.m_l1, stats.m_l2, stats.m_l3, stats.m_l4, stats.m_l5].entries()) {
      mark.visible = level >= LEVELS_PER_AWAKENING * (i + 1);
    }
    this.drawAttributes(level, awakenings);
    // What follows needs real progress; its parts were hidden above when there is no record.
    if (!record) return;
    this.drawLevel(record);
    this.drawFavour(record);
  }

  protected initComp(panel: Page): void {
    this.dress(panel.m_comtx, panel.m_n11);
    panel.m_n40.m_max1.url = this.picture('max1.png');
  }

  /** Null in a preview and for a character that is not owned: these show at their maxima. */
  private get ownedRecord(): RoleRecord | null {
    const record = GameService.role.getRoleById(this.id);
    return !this.isPreview && record?.jihuo === 1 ? record : null;
  }

  /**
   * Each figure is the sum of three sets: the character's own talent, the set of its level and the
   * set of its awakening. Talent 100, level 250 and awakening 50 show as 400. A missing set or
   * field counts as 0.
   */
  private drawAttributes(level: number, awakenings: number): void {
    const { m_n40: stats } = this.view;
    const talent = attributeSet(this.row.tianfu);
    const grown = [
      attributeSet(LocalConfig.mRole.getLevelByTypeLevel(this.id, level)?.attribute1),
      attributeSet(LocalConfig.mRole.getTpByTypeNum(this.id, awakenings)?.attribute),
    ];
    const total = (field: 'maxdc' | 'maxdef' | 'maxhp') =>
      String([talent, ...grown].reduce((sum, set) => sum + Number(set?.[field] ?? 0), 0));
    stats.m_txt_dc.text = total('maxdc');
    stats.m_txt_df.text = total('maxdef');
    stats.m_txt_hp.text = total('maxhp');
    // Empty without a talent set, because the calculation takes the talent as its base.
    stats.m_value1.text = (talent && NewAttributeType.getTeShuAttCalc(talent, ...grown)[0]) ?? '';
  }

  private drawLevel({ level, jx_num, exp }: RoleRecord): void {
    const { m_txt_level, m_btn_up, m_n61: bar } = this.view.m_n40;
    const need = LocalConfig.mRole.getLevelByTypeLevel(this.id, level)?.exp;
    const isTop = level >= JueseRule.max_role_level;
    m_txt_level.text = `Lv:${level}`;
    // Gray only when both level and awakenings are at their maximum; at the top level with an
    // awakening left the button keeps its colour.
    m_btn_up.grayed = isTop && jx_num >= JueseRule.max_role_jx;
    // At the top level the need is withheld even if the row has one, which makes the bar read
    // "max".
    showProgress(bar, exp, isTop ? undefined : need);
    ItemCells.addredPoint(m_btn_up, redPoints().checkOneRoleLevelUp(this.id));
  }

  private drawFavour({ haogan_level, haogan_exp }: RoleRecord): void {
    const { m_value4: level, m_n23: bar, m_btn_hgd } = this.view.m_n40;
    level.text = String(haogan_level);
    // The need stands in the row of the next level: at favour level 3 it is read from row 4. When
    // that row doesn't exist, the bar shows as full.
    showProgress(bar, haogan_exp, LocalConfig.mRole.getRoleImpByTypeLevel(this.row.imp, haogan_level + 1)?.need);
    m_btn_hgd.m_rp.visible = redPoints().checkOneRoleHanganGet(this.id);
  }

  private showElement(): void {
    moduleLoader().showNewAttribute(this.row.att, gettext('*角色实际的攻击属性和防守属性，分别由武器和衣服来赋予。'));
  }

  private openFavour(): void {
    this.favourPopup ??= new JueseFavorability_Popup();
    this.favourPopup.setData({ type: this.row.imp });
    this.favourPopup.open();
    tipBase_blurMsg.I.HideMain(this.view);
  }

  /**
   * The callback is set at every opening, before the window is shown, because the reset is opened
   * by this page and not by the level window.
   */
  private openLevel(): void {
    this.levelWindow ??= new JueseLevel();
    this.levelWindow.setResetTip(this.openReset, this);
    this.openOver(this.levelWindow);
  }

  private openReset(): void {
    this.openOver((this.resetDialog ??= new JueseResettingTip()));
  }

  private openOver(dialog: JueseLevel | JueseResettingTip): void {
    // Read at the moment of opening, so the dialog starts from the latest record. For a character
    // that is not owned nothing opens.
    const record = this.ownedRecord;
    if (!record) return;
    // Data goes in before the window opens. The reset dialog draws at once but holds its queries
    // until its own `initEvent` has run.
    dialog.setData(record);
    dialog.open();
    tipBase_blurMsg.I.HideMain(this.view);
  }
}

/** Without a next step the bar is full and reads "max". */
function showProgress(bar: UIProgress, value: number, need: number | undefined): void {
  // With a need of 200 and a value of 50 the bar stands at 50 of 200; with no need it stands at 1
  // of 1.
  bar.max = need ?? 1;
  bar.value = need === undefined ? 1 : value;
  if (need === undefined) bar.text = 'max';
}
