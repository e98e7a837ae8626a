/*
 * Shows the lead character with worn slots, attributes, skills and a model, and keeps them current
 * from four commands. Opening first registers the listeners and then calls two of the handlers
 * itself to show what is already known. The skills take a longer way: the battle setup names the
 * lead, a request asks for its skills, and the answer fills the list. A tap on a skill opens one
 * shared tip, created on first use. Stopping releases the model, while slots and tip last until
 * destroy.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { NewAttributeType } from '@/core/attributes/NewAttributeType';
import { basicAttributes, type PlayerAttribute } from '@/core/attributes/playerAttributes';
import { GConst } from '@/core/const/GConst';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import { UIRoot } from '@/engine/ui/UIRoot';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { BoundList } from '@/ui/widgets';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import { LazyPage, type ShownBy } from '@/ui/windows';
import { RoleSkill_Tip, type SkillRow } from './RoleSkill_Tip';
import { WornSlots } from './WornSlots';

const PAGE = view('tempbag', 'beibao_juese');
const ATTRIBUTE = view('tempbag', 'attribute');
const SKILL = view('tempbag', 'skill');
const MODEL = { x: 170, y: 400, scale: 1.85 };
const MAIN_SLOT = 1;

/** The lead character during a run: equipment, attributes, skills and model. */
export class RoleBagSub extends LazyPage<ShownBy<typeof PAGE>> {
  private slots!: WornSlots;
  private model!: ModelHolder;
  private attributes!: BoundList<PlayerAttribute, ShownBy<typeof ATTRIBUTE>>;
  private skills!: BoundList<SkillRow | undefined, ShownBy<typeof SKILL>>;
  private skillTip: RoleSkill_Tip | null = null;

  constructor() {
    super(PAGE);
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    this.slots = new WornSlots(panel, panel.m_equips, (file) => this.skin('tempbag', file));
    this.model = new ModelHolder(panel.m_style_com);
    this.attributes = new BoundList(panel.m_att_list, ATTRIBUTE, this, { draw: this.drawAttribute });
    this.skills = new BoundList(panel.m_list_skills, SKILL, this, { draw: this.drawSkill, tap: this.itemClick });
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    eL.addClick(view.m_btn_detail, () => use('Dialog_RoleDetail').Ins.showDialog());
    eL.addClick(view.m_style_com, () => this.model.cheer(use('DEALINFO').battleRoleId()));
    eL.addServicCommand(Cmd[1401], this.get1401, GameService.myDetail);
    eL.addServicCommand(Cmd[1941], this.get1941, GameService.battle);
    eL.addServicCommand(Cmd[1513], this.get1513_playerPro, GameService.scene);
    // Has to be registered before get1941 runs below, since that call sends the request whose
    // answer arrives here.
    eL.addServicCommand(Cmd.req12332, this.get12332, GameService.role);
    eL.atStop(this.leave);
    this.get1401();
    this.get1941();
    // Ties the slots to this page's listeners, so they start and stop together with it.
    eL.include(this.slots);
    const me = GameService.scene.mySceneInfo;
    // Before the scene is known there is no clothing or weapon to show, so only the model is left
    // out.
    if (!me) return;
    this.model.show(me.clothtid, MODEL);
    this.model.setWeapon(me.swordid);
  }

  override destroy(): void {
    // A page that was never shown has no component, and initComp has not created the slots that
    // are destroyed below.
    if (!this._comp) return;
    super.destroy();
    this.slots.destroy();
    this.skillTip?.destroy();
    this.skillTip = null;
    use('Dialog_RoleDetail').destroyIns();
  }

  private leave(): void {
    this.model.release();
    use('Dialog_RoleDetail').Ins.closeWindow();
  }

  private get1401(): void {
    const player = GameService.myDetail.myDetail;
    this.view.m_txt_name.text = player.name;
    this.attributes.show(basicAttributes(player));
  }

  private get1941(): void {
    const lead = GameService.battle.battleConfig?.js[MAIN_SLOT];
    // Without a battle setup nothing is asked; the next 1941 tries again.
    if (lead) GameService.role.req12332(lead);
  }

  private get12332({ js_id, skill }: AnswerOf<12332>): void {
    const levels = Object.entries(skill ?? {});
    // The answer maps each kind of skill to its level. No skills give an empty list, and a pair
    // without a row in the tables gives undefined, which is drawn without an icon and ignores
    // taps.
    this.skills.show(levels.map(([kind, { level }]) => LocalConfig.mRole.getRoleSkillByType(js_id, kind, level)));
  }

  private get1513_playerPro({ id, swordid }: AnswerOf<1513>): void {
    // The notice can concern other players, so the id is compared first, as a number on both
    // sides. One without swordid says nothing about the weapon and leaves the model as it is.
    if (Number(id) === Number(GConst.myId) && swordid !== undefined) this.model.setWeapon(Number(swordid));
  }

  private drawAttribute({ id, value }: PlayerAttribute, row: ShownBy<typeof ATTRIBUTE>): void {
    row.m_txt_sec.text = NewAttributeType.getTypeName(id) ?? '';
    row.m_txt_value.text = NewAttributeType.getTypeValue(id, value) ?? '';
  }

  private drawSkill(skill: SkillRow | undefined, item: ShownBy<typeof SKILL>): void {
    item.m_icon.url = skill ? cacheCDN.battle().markUrl_otherFolder('zdjn', `rk${skill.png}.png`) : '';
  }

  private itemClick(skill: SkillRow | undefined): void {
    if (!skill) return;
    const { list } = this.skills;
    // The upper right corner of the skill list, turned from the coordinates of this page into
    // those of the root, where the tip is placed.
    const corner = UIRoot.inst.toLocal({ x: list.x + list.width, y: list.y }, this.view);
    // Kept for the next tap. The content is set before the position and the listeners, and the tip
    // is shown last.
    const tip = (this.skillTip ??= new RoleSkill_Tip());
    tip.sortingOrder = App.FUI_LAYER_ALERT;
    tip.initSkill(skill, Number(skill.tpye_role), skill.level);
    tip.setContentXY(corner.x, corner.y);
    tip.initEvent();
    tip.show();
  }
}
