/*
 * Shows the characters as a list together with a large portrait, the texts and the voice line of
 * the selected one. The window asks for the roster with 12331; the answer is sorted by
 * rosterOrder, put into the bound list and followed by select, which redraws everything that
 * depends on the selection. currIndex is the state that the cells, the arrows and the details
 * button share, and it is a place in the sorted list, so it has to be worked out again whenever
 * the list is replaced. The details button passes the character on to the role service and opens
 * the 'juese' module.
 */
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import type { TouchInfo } from '@/engine/stage';
import { Tween } from '@/engine/Tween';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { DEALINFO } from '../DEALINFO';
import { RoleSkin } from '../RoleSkin';
import { redPoints, slideIn, speak, stopVoice, wornPortrait } from '../window/characterViews';
import { type RosterEntry, rosterOrder } from './rosterOrder';

const VIEW = view('jueseentry', 'mainui');
const CELL = view('jueseentry', 'rosterCell');
type Cell = ShownBy<typeof CELL>;

const GREETING = 1;
const STARS_EFFECT = 7124;
const SHOOTING_STARS = [
  ['JueseEntryWin_Eff_1', 600, 0],
  ['JueseEntryWin_Eff_2', 1200, 90],
] as const;

/** The roster of all characters; its parameter is the character to select. */
export class JueseEntryWindow extends GameWindowE<ShownBy<typeof VIEW>, number | string> {
  private readonly roster: BoundList<RosterEntry, Cell>;
  private readonly portrait: LihuiItem;
  private readonly portraitX: number;
  private currIndex = 0;
  /** Set once the character window has been opened; the voice line then plays on. */
  private _isOpenOther = false;

  constructor() {
    super(VIEW);
    const { m_nbg: background, m_rolelist, m_com_role } = this.viewComp();
    this.packageName = 'jueseentry';
    background.url = this.getUIPng('bg');
    this.portrait = new LihuiItem(m_com_role);
    // The layout's x is read once, before a slide can move the component; portraitLoaded uses it
    // for every later slide.
    this.portraitX = m_com_role.x;
    this.roster = new BoundList(m_rolelist, CELL, this, {
      draw: this.drawCell,
      tap: (_entry, _cell, index) => this.moveTo(index),
    });
    m_rolelist.setVirtual();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: view } = this;
    // At either end this asks for a place outside the list, which select ignores, so the arrows
    // simply stop there.
    eL.addClick(view.m_btn_left, () => this.moveTo(this.currIndex - 1));
    eL.addClick(view.m_btn_right, () => this.moveTo(this.currIndex + 1));
    eL.addClick(view.m_btn_details, this.openDetails);
    eL.addClick(view.m_btn_close, this.closeWindow);
    eL.addClick(view.m_com_role, ({ stageX, stageY }: TouchInfo) => this.portrait.touchLihuiPlayAction(stageX, stageY));
    for (const [key, x, y] of SHOOTING_STARS)
      eL.loopEffect(view.m_eff_com, STARS_EFFECT, x, y, key, 2000, 20_000, 0, 45);
    // The handler is registered before the request below goes out, so the answer finds it in
    // place.
    eL.addServicCommand(Cmd.req12331, this.get12331, GameService.role);
    eL.atStop(() => view.m_t0.stop());
    GameService.role.req12331();
  }

  /**
   * The first answer selects the character named by the parameter. Later answers keep the
   * character that was selected, even if the new order has moved it to another place.
   */
  get12331(): void {
    const isFirst = this.roster.items.length === 0;
    // Read before roster.show replaces the items, since currIndex refers to the old order. A
    // missing parameter becomes NaN, which equals no id.
    const wanted = isFirst ? Number(this.params) : this.roster.items[this.currIndex]?.js_id;
    const entries = rosterOrder(GameService.role.roleArr, DEALINFO.battleRoleId());
    const index = entries.findLastIndex(({ js_id }) => js_id === wanted);
    this.roster.show(entries);
    // A character that is not found gives -1, which becomes the first place. This calls select and
    // not moveTo, because the place may equal currIndex, as 0 does on the first answer, while the
    // view still has to be drawn.
    this.select(Math.max(0, index));
    if (isFirst) this.slideCellsIn();
  }

  override closeWindow(): void {
    if (!this._isOpenOther) stopVoice();
    super.closeWindow();
  }

  override destroy(): void {
    // A second call must not release the portrait or send CITY_VIEW again.
    if (this.disposed) return;
    this.stopEvent();
    Tween.removeTweens(this._viewComp.m_com_role);
    this.portrait.recly();
    super.destroy();
    GEvent.event.notifyEvent(GEvent.CITY_VIEW, true);
  }

  /**
   * Sets every state for both owned and unowned characters, because a cell is drawn again when the
   * selection or the list changes.
   */
  private drawCell(entry: RosterEntry, cell: Cell, index: number): void {
    const { m_n1: button, m_n3: lock, m_n10: level, m_n11: levelFrame } = cell;
    // Without a skin picture the character's own id is used: id 5 gives 'btn5', and 'btn5_5' for
    // the second picture.
    const picture = RoleSkin.JudgeRoleSkinUrl(entry.row, RoleSkin.CFXTX) ?? entry.js_id;
    const isOwned = entry.jihuo === 1;
    button.selected = index === this.currIndex;
    button.m_n4.url = this.getUIPng(`btn${picture}`);
    button.m_n5.url = this.getUIPng(`btn${picture}_${picture}`);
    button.grayed = lock.visible = !isOwned;
    level.visible = levelFrame.visible = isOwned;
    level.text = String(entry.level);
    cell.m_bansheng.visible = entry.bansheng === 1;
    ItemCells.addredPoint(button, isOwned && hasNews(entry));
  }

  /**
   * Starts the cells in view further right the later they come and lets them glide home: place 0
   * does not move, while place 3 starts 45 to the right and takes 600 ms.
   */
  private slideCellsIn(): void {
    for (const [place, index] of this.roster.list.inView().entries()) {
      const cell = this.roster.rowAt(index);
      if (!cell) continue;
      for (const child of cell.children) {
        const home = child.x;
        child.x = home + 15 * place;
        Tween.get(child).to({ x: home }, 200 * place, 'quadOut');
        // Ends a slide that is still running when the window's events stop, so that no tween goes
        // on with a cell's child.
        this.eL.atStop(() => Tween.removeTweens(child));
      }
    }
  }

  /**
   * Choosing the current character again does nothing, which keeps its portrait and voice line
   * from starting over.
   */
  private moveTo(index: number): void {
    if (index !== this.currIndex) this.select(index);
  }

  private select(index: number): void {
    const entry = this.roster.items[index];
    if (!entry) return;
    this.currIndex = index;
    this.roster.list.scrollToView(index);
    // Drawn again after currIndex has changed, since drawCell compares each index with it to mark
    // the selected cell.
    this.roster.show();
    const { row, js_id, jihuo } = entry;
    const view = this._viewComp;
    view.m_txt_ishas.text = jihuo === 1 ? gettext('已获得') : gettext('未解锁');
    view.m_txt_name.text = row.name;
    view.m_txt_pos.text = row.pos;
    view.m_txt_about.text = row.txt;
    view.m_name.url = this.getUIPng(`name_${js_id}`);
    view.m_nbg3.url = this.getUIPng(`youbian${row.att}`);
    view.m_bg4.url = this.getUIPng(`zuobian${row.att}`);
    view.m_bg5.url = this.getUIPng('zuobian');
    view.m_shuxing.url = this.getUIPng(`shuxing_${row.att}`);
    view.m_t0.play();
    // The previous portrait is given back before the next one is loaded into the same item; the
    // slide waits for portraitLoaded.
    this.portrait.recly();
    this.portrait.preload(...wornPortrait(row), 650, 900, 0.75, this.portraitLoaded, this);
    speak(js_id, GREETING);
  }

  private portraitLoaded(): void {
    slideIn(this._viewComp.m_com_role, this.portraitX, 120);
  }

  private openDetails(): void {
    const entry = this.roster.items[this.currIndex];
    if (!entry) return;
    // The character is stored and its record requested before the module opens; the opening does
    // not wait for the answer.
    GameService.role.currId = entry.js_id;
    GameService.role.req12332(entry.js_id);
    // Set before openModule, so that closing this window from then on leaves the voice line
    // playing.
    this._isOpenOther = true;
    openModule('juese', { tab1: 0, tab2: entry.js_id });
  }
}

/** Only characters of the line-up call for attention. */
function hasNews({ js_id: id, row }: RosterEntry): boolean {
  const rules = redPoints();
  // Leaves before the five checks below for characters outside the line-up; after that the first
  // check that holds decides.
  if (!rules.judgeBattleByRoleId(id)) return false;
  return (
    rules.checkOneRoleSkillUp(id) ||
    rules.checkOneRoleMingyunSkill(id) ||
    rules.checkGetNewRoleObj(row.roleid) ||
    rules.checkOneRoleLevelUp(id) ||
    rules.checkOneRoleHanganGet(id)
  );
}
