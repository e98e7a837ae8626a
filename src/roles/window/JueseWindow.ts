/*
 * Opens the tabbed window of one character. The parameters name the character and the tab; preview
 * and ownership decide which pages there are. The character is written to the role service's
 * `currId`, which the pages read, so this comes before any page is selected. Record messages
 * refresh the red points, and the back button asks wayBack which module to open next.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { Cmd } from '@/core/net/messages';
import { moduleLoader, openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWin } from '@/ui/windows/GameWin';
import { JueseSkill_Sp } from '../abilities/JueseSkill_Sp';
import { JueseSkill_Sub } from '../abilities/JueseSkill_Sub';
import { DEALINFO } from '../DEALINFO';
import { JueseRule } from '../JueseRule';
import { JueseMingzhishi_Sp } from '../oath/JueseMingzhishi_Sp';
import { JueseMingzhishi_Sub } from '../oath/JueseMingzhishi_Sub';
import { JueseSynopsis_Sp } from '../overview/JueseSynopsis_Sp';
import { JueseSynopsis_Sub } from '../overview/JueseSynopsis_Sub';
import { JueseMusic_Sub } from '../stories/JueseMusic_Sub';
import { JueseStory_Sub } from '../stories/JueseStory_Sub';
import { JueseSkin_Sub } from '../wardrobe/JueseSkin_Sub';
import { redPoints } from './characterViews';
import { type CharacterParams, wayBack } from './wayBack';

const VIEW = view('juese', 'main');
/**
 * All three lists begin with overview, skills and oath, so a tab index and its caption mean the
 * same whichever list is used.
 */
const PREVIEW_PAGES = [JueseSynopsis_Sp, JueseSkill_Sp, JueseMingzhishi_Sp];
const COMMON_PAGES = [JueseSynopsis_Sub, JueseSkill_Sub, JueseMingzhishi_Sub];
const OWNED_PAGES = [...COMMON_PAGES, JueseStory_Sub, JueseMusic_Sub, JueseSkin_Sub];

/**
 * A function, so the captions are looked up at each opening and not once when the module loads.
 */
const captions = (): string[] => [
  ...[gettext('简述'), gettext('技能'), gettext('誓约'), gettext('故事'), gettext('语音')],
  WebParamInfo.VER_HaiWai ? gettext('造型') : gettext('皮肤'),
];

declare module '@/core/openModule' {
  interface ModuleParams {
    juese: CharacterParams;
  }
}

/** The tabbed window of one character. */
export class JueseWindow extends GameWin<ShownBy<typeof VIEW>, CharacterParams> {
  constructor() {
    super(VIEW);
    this.palyTitleEffect = false;
    this.setViewIcon(this.loadUI('common', 'bt_4.png'), gettext('先遣队'));
    this.setBackgroundImage('juese', 'new_bg.png');
  }

  override initEvent(): void {
    super.initEvent();
    const { tab1 = 0, tab2 = 0, tab4, tab5 } = this.params ?? {};
    // Task jumps name no character: they get the one who fights.
    const row = LocalConfig.mRole.getRoleById(tab2) ?? LocalConfig.mRole.getRoleById(DEALINFO.battleRoleId());
    // Without a row the service's `currId` stays as it was, and no pages or listeners are set up.
    if (!row) return;
    const { role } = GameService;
    // Has to come before selectTab: the pages take their character from here.
    role.currId = Number(row.id);
    // Preview goes before ownership: with `tab4` or `tab5` even an owned character gets the three
    // preview pages. Otherwise an owned one has six pages and any other has three.
    const pages = tab4 || tab5 ? PREVIEW_PAGES : JueseRule.JudgeActivateState(row.id) ? OWNED_PAGES : COMMON_PAGES;
    // Titles are numbered from `btn_1` and cut below to the number of pages, so three pages use
    // the first three captions.
    const titles = captions().map((name, i) => ({ title: `btn_${i + 1}`, name }));
    this.titleCls = pages;
    this.setTitleLoader('juese', titles.slice(0, pages.length), null, 1);
    this.setPage([]);
    this.selectTab(tab1);
    this.changeT(tab1);
    this.eL.addServicCommand(Cmd.req12332, this.get12332, role);
    // The roster comes anew after a lost connection: pages and pop-ups may have missed a change of the record.
    this.eL.addServicCommand(Cmd.req12331, () => role.req12332(role.currId), role);
    // With `tab4` the mark of a new character stays and no red points are set; with `tab5` the
    // mark is cleared but there are still no red points.
    if (tab4) return;
    redPoints().checkDeleteNewRoleObj(row.roleid);
    if (JueseRule.JudgeActivateState(row.id) && !tab5) this.addRedPoints(role.currId);
  }

  /** Looks at the red points once all that came with the record has been taken in. */
  get12332(): void {
    this.eL.after(0, this.updateRedDic);
  }

  override handleClickBtnBack(): void {
    // Uses the character shown now together with the parameters the window was opened with.
    const [key, params] = wayBack(this.params ?? {}, GameService.role.currId);
    openModule(key, params);
    // A locked or missing module would leave the player without a way out.
    if (!this.disposed && !moduleLoader().curLoading()) this.closeWindow();
  }

  override destroy(): void {
    // Listeners and stop handlers are dealt with first, before the base class takes the window
    // down.
    this.stopEvent();
    super.destroy();
  }

  /**
   * The numbers are tab positions and must follow the order of the page lists. The rules are
   * passed as functions, so they can be asked again after each record; the first tab has two
   * reasons to light up. The id is fixed at opening.
   */
  private addRedPoints(id: number): void {
    const rules = redPoints();
    this.setRedDic('overview', 0, { fun: () => rules.checkOneRoleHanganGet(id) || rules.checkOneRoleLevelUp(id) });
    this.setRedDic('skills', 1, { fun: () => rules.checkOneRoleSkillUp(id) });
    this.setRedDic('oath', 2, { fun: () => rules.checkOneRoleMingyunSkill(id) });
  }
}
