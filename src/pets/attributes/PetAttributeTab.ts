/*
 * Shows one pet, or a kind of pet without a record, and passes the taps on it to pop-ups or the
 * pet service. initComp builds the model and the skill slots, initEvent attaches the taps, and
 * draw refills the view from the kind's row and the record. A null record means a preview with
 * newborn values. Taps read the current kind and record when they happen, so the page needs no new
 * listeners when another pet is shown.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { PetRow } from '@/config/tables/petRows';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { TOP_LEVEL } from '@/ui/growth/feedingRules';
import { tipBase_blurMsg } from '@/ui/widgets/tipBase_blurMsg';
import type { ShownBy } from '@/ui/windows/createView';
import { PetLevel } from '../growth/PetLevel';
import type { PetRecord } from '../petMessages';
import { BookSlots } from '../skills/BookSlots';
import { PetSkillTip } from '../skills/PetSkillTip';
import { PetModel } from '../window/PetModel';
import { evolutionFrom, expOfLevel, skillIconOf, topStages, totalStats } from '../window/petRules';
import { awakeningName, helpText, PACKAGE, redPoints, specialLine, statFields, writeStats } from '../window/petViews';
import { ShownPetPage } from '../window/ShownPetPage';

const VIEW = view(PACKAGE, 'lanmu1');
type View = ShownBy<typeof VIEW>;

const HELP = 220;
/** By awakening stage. */
const STAGE_COLORS = ['#434340', '#A645AF', '#E52828', '#F18800'];
const NEWBORN = { level: 1, jinhua: 0, juexing: 0 } as const;

/** A pet's figure, stages, values and skills, with the way to feed it. */
export class PetAttributeTab extends ShownPetPage<View> {
  /**
   * initComp has to run after the constructor, because this initialiser would overwrite a model
   * made during super(VIEW). It also has to run before initEvent, which includes the slots.
   */
  private model: PetModel | null = null;
  private slots!: BookSlots;
  private levelPopUp: PetLevel | null = null;
  private skillTip: PetSkillTip | null = null;

  constructor() {
    super(VIEW);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    const { m_n122: typeButton, m_n123: elementButton, m_n105: favourite } = view;
    eL.addClick(view.m_btn_add, this.feed);
    eL.addClick(view.m_com_jn, this.explainSkill);
    eL.addClick(view.m_role_touch, () => this.model?.react());
    eL.addClick(favourite, this.toggleFavourite);
    eL.addClick(typeButton, () => this._chongwuInfo && moduleLoader().showExplaint(this._chongwuInfo.typesm));
    eL.addClick(elementButton, () => this._chongwuInfo && moduleLoader().showNewAttribute(this._chongwuInfo.element));
    eL.include(this.slots);
    eL.atStop(() => tipBase_blurMsg.I.viewMain());
    this.toggleHelp(view.m_n125, view.m_n126);
  }

  override destroy(): void {
    // Unlike the slots and the pop-ups, the model is not passed to own, so it is released here by
    // hand.
    this.model?.release();
    super.destroy();
  }

  protected initComp(panel: View): void {
    this.model = new PetModel(panel.m_role_view);
    this.slots = this.own(new BookSlots(panel, this.picture));
    panel.m_n126.m_text.text = helpText(HELP);
    panel.m_max1.url = this.skin('juese', 'max1.png');
  }

  protected draw(kind: PetRow, pet: PetRecord | null): void {
    const { view } = this;
    const { m_n53: levelText, m_n55: bar, m_n89: expText, m_n105: favourite, m_btn_add: feedButton } = view;
    const growth = pet ?? NEWBORN;
    const stats = totalStats(kind, growth.level, growth);
    this.model?.show(kind, pet !== null || use('PetSystemWindow')._activate);
    this.drawKind(kind);
    // An owned pet's skill level is its evolution stage, and at 0 the label is hidden. A preview
    // shows LV 1 although its stage is 0.
    this.drawSkill(kind, pet ? pet.jinhua : 1);
    this.slots.show(pet);
    // The lookup uses the stage before the present one, so stage 2 asks for 1; without a row the
    // text says none.
    view.m_tf_jieshu.text = evolutionFrom(kind, growth.jinhua - 1)?.name ?? gettext('无');
    view.m_txt_jx.text = awakeningName(growth.juexing);
    // A stage past the four colours falls back to the first, so 4 looks the same as 0.
    view.m_txt_jx.color = STAGE_COLORS[growth.juexing] ?? STAGE_COLORS[0]!;
    writeStats(statFields(view), stats);
    view.m_attlist.text = specialLine(stats.special);
    levelText.text = gettext('等级:{0}', growth.level);
    for (const part of [bar, expText, favourite, feedButton]) part.visible = pet !== null;
    view.m_max1.visible = !pet;
    if (!pet) return;

    const need = expOfLevel(kind, pet.level);
    const isTop = pet.level >= TOP_LEVEL;
    bar.max = need;
    // At the top level the bar is full whatever exp holds; below it, exp 50 with a need of 200
    // gives '50/200'.
    bar.value = isTop ? need : pet.exp;
    expText.text = isTop ? 'MAX' : `${pet.exp}/${need}`;
    favourite.selected = pet.mark === 1;
    ItemCells.addredPoint(feedButton, redPoints().checkOnePetevelUp(pet));
  }

  private drawKind({ name, type, element }: PetRow): void {
    const { view, picture } = this;
    // Splits the name by character: 'ABC' puts 'A' in the first field and 'BC' in the second. An
    // empty name leaves both empty.
    const [initial = '', ...rest] = name;
    view.m_name.text = initial;
    view.m_name2.text = rest.join('');
    view.m_n122.icon = picture(`wc${type}`);
    view.m_n123.icon = picture(`nsx_${element}`);
    view.m_ys.url = picture(`ys_${element}`);
    view.m_db.url = picture(`db_${element}`);
  }

  private drawSkill(kind: PetRow, level: number): void {
    const { m_com_jn: button, m_txt_skill: label } = this.view;
    const skill = LocalConfig.mPet.getSkillById(kind.skill);
    button.icon = this.picture(skillIconOf(skill));
    label.text = `${skill?.skill_name ?? ''} LV ${level}`;
    label.visible = level > 0;
  }

  private feed(): void {
    if (!this._currInfo) return;
    // Built on the first tap and kept for later ones. setData runs on every tap, as the current
    // pet may have changed since.
    this.levelPopUp ??= this.own(new PetLevel());
    this.levelPopUp.setData(this._currInfo);
    this.levelPopUp.open();
    tipBase_blurMsg.I.HideMain(this.view);
  }

  private explainSkill(): void {
    const kind = this._chongwuInfo;
    const skill = kind && LocalConfig.mPet.getSkillById(kind.skill);
    if (!skill) return;
    // Without a record the tip gets the kind's top stages, while the button of a preview says LV
    // 1.
    const stages = this._currInfo ?? topStages(kind);
    this.skillTip ??= this.own(new PetSkillTip());
    this.skillTip.setData(skill, stages);
    this.skillTip.open();
  }

  private toggleFavourite(): void {
    const pet = this._currInfo;
    if (!pet) return;
    // The text follows from the mark before the request: 0 means it is about to be set. The
    // button's selected state is written in draw, from the record.
    SystemAlert.showTip(pet.mark === 0 ? gettext('已设为喜好召唤兽') : gettext('已取消设为喜好召唤兽'));
    GameService.pet.req1911(pet.uid);
  }
}
