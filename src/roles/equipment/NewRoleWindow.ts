/*
 * Shows the fighting character with its portrait, model, equipment, attributes and skill strip.
 * The page is built once in initComp, and initEvent then connects messages and taps and fills in
 * the current data. The line-up decides who is shown: get1940 requests that character's record,
 * whose answer fills the name and skills, and initMV draws the model and portrait. Equipment slots
 * and the gem button are separate parts handed to this page's listener. Destroying the page also
 * closes the dialogs it can open.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { NewAttributeType } from '@/core/attributes/NewAttributeType';
import { basicAttributes, type PlayerAttribute } from '@/core/attributes/playerAttributes';
import { GConst } from '@/core/const/GConst';
import { EventManager } from '@/core/events/EventManager';
import { GEvent } from '@/core/events/GEvent';
import { clearSides } from '@/core/launch/clearSides';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader, openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import type { TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui';
import { BoundList, LihuiItem, playUISound } from '@/ui/widgets';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import { LazyPage, type ShownBy } from '@/ui/windows';
import { DEALINFO } from '../DEALINFO';
import { Dialog_RoleDetail } from '../detail/Dialog_RoleDetail';
import { Dialog_RoleExchange } from '../exchange/Dialog_RoleExchange';
import { Dialog_SkillDetail } from '../exchange/Dialog_SkillDetail';
import { SkillStrip } from '../exchange/SkillStrip';
import { RoleSkin } from '../RoleSkin';
import type { RoleRecord } from '../roleMessages';
import { wornPortrait } from '../window/characterViews';
import { EquipSlots } from './EquipSlots';
import { GemButton } from './GemButton';

const PAGE = view('zhuangbeichuandai', 'newmainui');
const ATTRIBUTE = view('zhuangbeichuandai', 'attribute');
const MODULE = 'new_role';
const MODEL = { x: 70, y: 190, scale: 1.4, unarmed: true };
const PORTRAIT = [500, 800, 0.6] as const;
const MOTES = { id: 7018, time: 3000 };
const SKILLS_TAB = 1;
const DUNGEON_MODE = 1;

/** The fighting character with its equipment, attributes and skills. */
export class NewRoleWindow extends LazyPage<ShownBy<typeof PAGE>> {
  /**
   * These fields are assigned in initComp and not in the constructor, so they are undefined until
   * the page is built, in spite of their types.
   */
  private slots!: EquipSlots;
  private gems!: GemButton;
  private skills!: SkillStrip;
  private attributes!: BoundList<PlayerAttribute, ShownBy<typeof ATTRIBUTE>>;
  private model!: ModelHolder;
  private portrait: LihuiItem | null = null;

  constructor() {
    super(PAGE);
  }

  private get rolePanel() {
    return this.view.m_n1;
  }

  protected initComp(page: ShownBy<typeof PAGE>): void {
    const { m_n1: role, m_icon_rwbg: background } = page;
    const { m_n146: equipment } = role;
    const { m_n114: slotFrame, m_n64: attributeFrame, m_n162: gemButton } = equipment;
    page.makeFullScreen();
    clearSides(page);
    background.url = this.picture('bg.png');
    role.m_img_g.url = this.picture('img_g.png');
    slotFrame.url = this.picture('zbkuang.png');
    attributeFrame.url = this.picture('sxkuang.png');
    role.m_txt_level.text = String(GameService.myDetail.myDetail.level);
    this.slots = new EquipSlots(page, equipment, (file) => this.picture(file));
    this.gems = new GemButton(gemButton);
    this.skills = new SkillStrip(role.m_jsjn_list, (folder, file) => this.skin(folder, file));
    this.attributes = new BoundList(equipment.m_att_list, ATTRIBUTE, this, { draw: this.drawAttribute });
    this.model = new ModelHolder(role.m_style_commini);
    this.portrait = new LihuiItem(role.m_style_com);
    playUISound('OPEN_FUNCTION_PANEL_EFFECT');
    // Loads ahead the group that showPresetTeam needs, so that it is more likely to be ready at
    // the first tap.
    moduleLoader().loadGroup_onlyLoad('kzzb');
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, rolePanel: role } = this;
    const { m_btn_detail, m_n165: presetButton } = role.m_n146;
    // This class does not call initEvent on the two parts itself; the listener takes them over
    // here.
    eL.include(this.slots, this.gems);
    eL.addServicCommand(Cmd[1401], this.get1401, GameService.myDetail);
    eL.addServicCommand(Cmd.req1940, this.get1940, GameService.battle);
    eL.addServicCommand(Cmd[1513], this.get1513_playerPro, GameService.scene);
    // Registered before get1940 below sends the request, so the answer finds its handler.
    eL.addServicCommand(Cmd.req12332, this.get12332, GameService.role);
    eL.addClick(role.m_btn_close, this.closeWindow);
    eL.addClick(m_btn_detail, () => Dialog_RoleDetail.Ins.showDialog());
    eL.addClick(role.m_btn_handover, () => Dialog_RoleExchange.Ins.showDialog());
    eL.addClick(role.m_btn_skill, this.showSkills);
    eL.addClick(presetButton, this.showPresetTeam);
    eL.addClick(role.m_style_com, (touch: TouchInfo) =>
      this.portrait?.touchLihuiPlayAction(touch.stageX, touch.stageY),
    );
    eL.addClick(role.m_style_commini, () => this.model.cheer(DEALINFO.battleRoleId()));
    // The same effect runs twice at different places, so each needs a key of its own.
    eL.loopEffect(this.view, MOTES.id, 50, 10, 'roleview', MOTES.time);
    eL.loopEffect(this.view, MOTES.id, 600, 500, 'roleview1', MOTES.time);
    // Fills the page from the data already at hand instead of waiting for the next messages.
    this.get1401();
    this.get1940();
  }

  closeWindow(): void {
    // Closing is just announced under the module name; the page does not destroy itself here.
    EventManager.dispatchEvent(GEvent.CLOSE_WINDOW, MODULE);
  }

  override destroy(): void {
    // A page that was never built has no model yet, and the release below would fail on it.
    if (!this._comp) return;
    // These dialogs live in their own single instances and not inside this page, so they would
    // stay behind without this.
    for (const dialog of [Dialog_RoleDetail, Dialog_SkillDetail, Dialog_RoleExchange]) dialog.destroyIns();
    moduleLoader().hideReplaceEquip();
    moduleLoader().closePresetTeamTc();
    this.model.release();
    this.portrait?.recly();
    super.destroy();
  }

  private get1401(): void {
    this.attributes.show(basicAttributes(GameService.myDetail.myDetail));
  }

  /** Without a line-up record, `battleRoleId` asks for it. */
  private get1940(): void {
    if (GameService.battle.battleConfig) GameService.role.req12332(DEALINFO.battleRoleId());
    // Also runs without a line-up, because its call to battleRoleId is then what asks for one; the
    // handler for req1940 leads back here afterwards.
    this.initMV();
  }

  private get1513_playerPro({ id }: AnswerOf<1513>): void {
    // The message can concern any player in the scene. Both ids are turned into numbers, so a text
    // id and a numeric id still match.
    if (Number(id) === Number(GConst.myId)) this.initMV();
  }

  private get12332(record: RoleRecord): void {
    this.rolePanel.m_txt_name.text = LocalConfig.mRole.getRoleById(record.js_id)?.name ?? '';
    this.skills.show(record);
  }

  private initMV(): void {
    const row = LocalConfig.mRole.getRoleById(DEALINFO.battleRoleId());
    // Without a character row the model and portrait stay as they are.
    if (!row) return;
    const me = GameService.scene.mySceneInfo;
    // The weapon comes from the player's scene record, so the model waits for it; the portrait
    // below does not need it.
    if (me) {
      // The style that RoleSkin gives for the character goes first, and lgid2 of its row is the
      // fallback.
      this.model.show(RoleSkin.getStyleID(row.id) ?? row.lgid2, MODEL);
      this.model.setWeapon(me.swordid);
    }
    const [id, pieces] = wornPortrait(row);
    // This method runs on several messages, so the portrait is loaded again just when its id has
    // changed. Both ids are compared as text.
    if (this.portrait?.getLgid_load() !== String(id)) this.portrait?.preload(id, pieces, ...PORTRAIT);
  }

  private drawAttribute({ id, value }: PlayerAttribute, row: ShownBy<typeof ATTRIBUTE>, index: number): void {
    // The icon follows the position in the list and not the attribute id: the first row uses
    // t1.png.
    row.m_icon.url = this.picture(`t${index + 1}.png`);
    row.m_txt_sec.text = NewAttributeType.getTypeName(id) ?? '';
    row.m_txt_value.text = NewAttributeType.getTypeValue(id, value) ?? '';
  }

  private showSkills(): void {
    openModule('juese', { tab1: SKILLS_TAB, tab2: DEALINFO.battleRoleId(), tab3: { groupName: MODULE, index: 0 } });
  }

  private showPresetTeam(): void {
    const loader = moduleLoader();
    // If the package is not ready, the tap opens nothing, and the player can tap again.
    if (!loader.addPackage_withBinder('kaizhanxitong', 'kzzb')) return;
    const lineUp = GameService.battle.battleConfig;
    // The dialog gets shallow copies, so replacing entries in them leaves the line-up record
    // unchanged. A missing record spreads to empty objects.
    loader.showPresetTeamTc({ ...lineUp?.js }, { ...lineUp?.pet }, { ...lineUp?.['1_skill'] }, DUNGEON_MODE);
  }

  private picture(file: string): string {
    return this.skin('zhuangbeichuandai', file);
  }
}
