/*
 * Lets the player pick the character that leads the line-up. Opening it joins the role records
 * with their table rows in roleArr; the two filter menus narrow that array for the list, and the
 * chosen row drives the model, the texts and the skill strip. Confirming asks first and then sends
 * the whole line-up. A line-up message from the battle service reports the leader and closes the
 * dialog.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { RoleRow } from '@/config/tables/roleRows';
import { App } from '@/core/App';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs';
import { ask } from '@/ui/dialogs/ask';
import { BoundList, DropDownMenu, elementTitles, type MenuChoice } from '@/ui/widgets';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import { PopUpWin, type ShownBy } from '@/ui/windows';
import { DEALINFO } from '../DEALINFO';
import { SingleDialog } from '../detail/SingleDialog';
import { RoleSkin } from '../RoleSkin';
import { speak } from '../window/characterViews';
import { ALL, type Candidate, inExchangeOrder, ledBy, passesFilters, Stars } from './exchangeRules';
import { SkillStrip } from './SkillStrip';

const VIEW = view('zhuangbeichuandai', 'Dialog_RoleExchange');
const CELL = view('zhuangbeichuandai', 'roleCell');
const MODEL = { x: 120, y: 230, scale: 1.5, unarmed: true };
const LINE_UP_SLOTS = [1, 2, 3];
/** By stars. */
const FRAMES: Readonly<Record<number, string>> = { 5: 'pz_1', 6: 'pz_3' };
const PLAIN_FRAME = 'pz_2';
const VOICE_WHEN_CHOSEN = 4;

/**
 * The arrow function puts off the use of the class, which does not exist until its declaration
 * below has run.
 */
const single: SingleDialog<Dialog_RoleExchange> = new SingleDialog(() => new Dialog_RoleExchange());
/**
 * Looked up anew on each call, since the leader can change while the dialog is open.
 */
const fighterRow = () => LocalConfig.mRole.getRoleById(DEALINFO.battleRoleId());

/** Chooses the character that leads the line-up. */
export class Dialog_RoleExchange extends PopUpWin<ShownBy<typeof VIEW>> {
  static get Ins(): Dialog_RoleExchange {
    return single.get();
  }

  static destroyIns(): void {
    single.destroy();
  }

  private attType = ALL;
  private starType = ALL;
  private roleArr: Candidate[] = [];
  private chosen: RoleRow | undefined;
  /**
   * These initializers run right after super(), so the base constructor must already have set
   * _viewComp.
   */
  private readonly model = new ModelHolder(this._viewComp.m_com_role);
  private readonly skills = new SkillStrip(this._viewComp.m_jsjn_list, (folder, file) => this.loadUI(folder, file));
  private readonly cells = new BoundList<Candidate, ShownBy<typeof CELL>>(this._viewComp.m_rolelist, CELL, this, {
    draw: this.roleItemRender,
    // Tapping the character already shown does nothing. Rows are compared by identity, so this
    // relies on getRoleById giving the same object for the same id.
    tap: ({ row }) => row !== this.chosen && this.showCharacter(row),
  });
  private readonly menus: readonly DropDownMenu[];

  constructor() {
    super(VIEW, App.FUI_LAYER_ALERT);
    const view = this._viewComp;
    this.packageName = 'zhuangbeichuandai';
    this._isUseOpenEffect = false;
    view.m_bg_book.url = this.getUIPng('bg_book');
    view.m_win_bg.url = this.getUIPng('bg');
    view.m_bg_g.url = this.getUIPng('bg_g');
    // The position in the titles is the filter value, so the entry for all elements must come
    // first to match ALL, which is 0.
    const elements = elementTitles().map((name, value) => ({ name, value, icon: this.lineUpPicture(`x_${value}`) }));
    const stars = [
      { value: ALL, name: gettext('全星级') },
      { value: Stars.FOUR, name: gettext('四星级') },
      { value: Stars.FIVE_OR_MORE, name: gettext('五星级') },
    ].map((choice) => ({ ...choice, icon: this.getUIPng('star') }));
    this.menus = [
      this.filterMenu(view.m_btn_c1, view.m_screenitem_att, elements, 'attType'),
      this.filterMenu(view.m_btn_c2, view.m_screenitem_star, stars, 'starType'),
    ];
    this.closeBy(view.m_btn_back);
  }

  showDialog(): void {
    this.open();
    const lineUp = LINE_UP_SLOTS.map((slot) => DEALINFO.battleRoleId(slot));
    // Records without a table row are left out, since sorting, filtering and drawing all read the
    // row.
    const candidates = GameService.role.getRecords().flatMap((record) => {
      const row = LocalConfig.mRole.getRoleById(record.js_id);
      return row ? { record, row } : [];
    });
    this.roleArr = inExchangeOrder(candidates, lineUp);
    const fighter = fighterRow();
    // screenRole shows nobody when the filters let no one pass, so the fighter is shown first to
    // fill the panel in that case.
    if (fighter) this.showCharacter(fighter);
    this.screenRole();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, menus, _viewComp: view } = this;
    eL.addServicCommand(Cmd.req1940, this.get1940, GameService.battle);
    eL.addClick(view.m_btn_handover, this.sureChumly);
    eL.addClick(view.m_com_role, () => this.chosen && this.model.cheer(this.chosen.id));
    for (const menu of menus) {
      eL.addClick(menu.button, () => this.changType(menu));
      eL.atStop(() => menu.reset());
    }
    eL.atStop(() => this.model.release());
  }

  override closeWindow(): void {
    this.close();
  }

  /** Any line-up record that arrives meanwhile counts as the answer to the exchange. */
  private get1940(): void {
    // Names the leader that DEALINFO now reports, which need not be the chosen character.
    SystemAlert.showTip(gettext('已选择{0}出战！', [fighterRow()?.name ?? '']));
    this.close();
  }

  private filterMenu(
    button: DropDownMenu['button'],
    list: ShownBy<typeof VIEW>['m_screenitem_att'],
    choices: readonly MenuChoice[],
    filter: 'attType' | 'starType',
  ): DropDownMenu {
    // The callback uses menu itself, so it must not run before the constructor has returned.
    const menu = new DropDownMenu(button, list, (choice) => {
      // The filter has to be stored before screenRole, which reads it from the field.
      this[filter] = choice.value;
      this.screenRole();
      menu.hide();
      menu.showChosen(choice);
    });
    menu.setChoices(choices);
    menu.showChosen(choices[0]);
    return menu;
  }

  private changType(tapped: DropDownMenu): void {
    // The tapped menu is left out, because closing it here would make the toggle open it again.
    for (const menu of this.menus) if (menu !== tapped) menu.close();
    tapped.toggle();
  }

  /** Without a match the last character stays shown. */
  private screenRole(): void {
    const passing = this.roleArr.filter(({ row }) => passesFilters(row, this.attType, this.starType));
    this.cells.show(passing);
    this._viewComp.m_empty.visible = passing.length === 0;
    if (!passing.length) return;
    const fighter = fighterRow();
    // findIndex gives -1 when the filters hide the fighter; the maximum turns that into 0, the
    // first character that passes.
    const index = Math.max(
      0,
      passing.findIndex(({ row }) => row === fighter),
    );
    this.cells.list.selectedIndex = index;
    this.cells.list.scrollToView(index);
    // A filter change with a match therefore also replaces the chosen character, so the confirm
    // button acts on the one shown.
    this.showCharacter(passing[index]!.row);
  }

  private roleItemRender({ record, row }: Candidate, cell: ShownBy<typeof CELL>): void {
    const { m_n13: levelPlate, m_suo: lock, m_renwut1: head, m_pz: frame, m_j1: element } = cell;
    const isOwned = record.jihuo === 1;
    cell.m_tx_name.text = row.name;
    cell.m_level.text = `Lv.${record.level}`;
    cell.m_level.visible = levelPlate.visible = isOwned;
    head.grayed = frame.grayed = lock.visible = !isOwned;
    cell.m_bansheng.visible = record.bansheng === 1;
    cell.m_p_xuanz.url = this.getUIPng('p_xuanz');
    // Five and six stars have frames of their own; four, like any other number, gets pz_2.
    frame.url = this.getUIPng(FRAMES[row.star] ?? PLAIN_FRAME);
    element.url = this.lineUpPicture(`j${row.att}`);
    // A skin's own picture goes first; without one, the character with id 7 gets renwut7.
    head.url = this.lineUpPicture(`renwut${RoleSkin.JudgeRoleSkinUrl(row, RoleSkin.FXTX) ?? row.id}`);
  }

  private showCharacter(row: RoleRow): void {
    const view = this._viewComp;
    const { m_n35: description, m_sx: element } = view;
    const record = GameService.role.getRoleById(row.id);
    this.chosen = row;
    view.m_name.url = this.getUIPng(`name_${row.id}`);
    view.m_txt_name.text = row.name;
    element.url = this.getUIPng(`sx${row.att}`);
    description.m_txt_explain.text = `${row.pos}\n${row.txt}`;
    view.m_txt_cv.text = `CV:${row.cv}`;
    // Characters that are not owned can be looked at but not chosen; a missing record counts as
    // not owned.
    view.m_btn_handover.enabled = record?.jihuo === 1;
    view.m_btn_handover.grayed = record?.jihuo !== 1;
    this.model.show(RoleSkin.getStyleID(row.id) ?? row.lgid2, MODEL);
    this.skills.show(record);
  }

  private sureChumly(): void {
    // The others come from the saved line-up, which is still the old one while a new one is on its way.
    if (!this.chosen || awaits(Cmd[1941])) return;
    // Taken out now, so that the answer applies to the character named in the question even if
    // another is chosen meanwhile.
    const { id, name } = this.chosen;
    if (Number(id) === DEALINFO.battleRoleId()) {
      SystemAlert.showTip(gettext('该角色已经出战'));
      return;
    }
    const question = gettext('是否选择{0}作为出战角色?', [name]);
    const save = () => this.sendCC1941(Number(id));
    ask({ dialog: 'PortalTip', text: question, onYes: save });
  }

  private sendCC1941(id: number): void {
    const lineUp = GameService.battle.battleConfig;
    if (!lineUp) return;
    // The request carries the complete line-up, so pet and skills go along unchanged. Spreading a
    // missing one gives an empty object.
    GameService.battle.req1941(ledBy(lineUp.js ?? {}, id), { ...lineUp.pet }, { ...lineUp['1_skill'] });
    // Spoken as soon as the request is made, without waiting for the answer.
    speak(id, VOICE_WHEN_CHOSEN);
  }

  private lineUpPicture(name: string): string {
    return this.loadUIPng('kaizhanxitong', name);
  }
}
