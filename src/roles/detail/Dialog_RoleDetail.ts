/*
 * Lists the player's attributes in groups, each under a title line, and rebuilds the list when
 * message 1401 arrives. The bonuses from oaths and pets are computed together with the lines and
 * kept in fields, which the row renderer reads in detailed mode. A switch on the first row asks
 * for confirmation, flips the mode and rebuilds the list. One shared instance is handed out
 * through Ins and replaced once it has been disposed.
 */
import { App } from '@/core/App';
import { NewAttributeType } from '@/core/attributes/NewAttributeType';
import { AttributeGroup, playerAttributes } from '@/core/attributes/playerAttributes';
import { DefConst } from '@/core/const/DefConst';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { ask } from '@/ui/dialogs/ask';
import { BoundList } from '@/ui/widgets';
import { PopUpWin, type ShownBy } from '@/ui/windows';
import { type Bonuses, type DetailLine, detailLines, oathBonuses, petBonuses } from './attributeRules';
import { SingleDialog } from './SingleDialog';

const VIEW = view('zhuangbeichuandai', 'Dialog_RoleDetail');
const LINE = view('zhuangbeichuandai', 'detailLine');
/** This attribute is kept in milliseconds and shown in seconds. */
const DASH_COOLDOWN = 149;

const single: SingleDialog<Dialog_RoleDetail> = new SingleDialog(() => new Dialog_RoleDetail());
/**
 * Bonuses are hundredths of a percent: 250 shows as 2.5%, and an attribute without a bonus shows
 * as 0%.
 */
const percent = (bonus = 0) => `[color=#6699CC]${bonus / 100}%[/color]`;

/** All attributes of the player; in detailed mode also how much of them comes from oaths and pets. */
export class Dialog_RoleDetail extends PopUpWin<ShownBy<typeof VIEW>> {
  static get Ins(): Dialog_RoleDetail {
    return single.get();
  }

  static destroyIns(): void {
    single.destroy();
  }

  private inDetail = false;
  private fromOaths: Bonuses = {};
  private fromPets: Bonuses = {};
  /**
   * Field initialisers run after the super call returns, so _viewComp can be used here.
   */
  private readonly lines = new BoundList<DetailLine, ShownBy<typeof LINE>>(this._viewComp.m_list, LINE, this, {
    draw: this.renderItem,
    taps: { m_n19: this.clickHandler1 },
  });

  constructor() {
    super(VIEW, App.FUI_LAYER_ALERT);
    const { m_n6: background, m_n9: backdrop, m_btn_close, m_list } = this._viewComp;
    this.packageName = 'zhuangbeichuandai';
    background.url = this.getUIPng('n6');
    // A virtual list reuses its row components while scrolling, so renderItem has to set the
    // visibility and text of a row for titles and attributes alike.
    m_list.setVirtual();
    this.closeBy(m_btn_close, backdrop);
  }

  showDialog(): void {
    // The data is loaded before opening, because the handler from initEvent runs just when the
    // next message comes.
    this.setMydata();
    this.open();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd[1401], this.setMydata, GameService.myDetail);
  }

  override closeWindow(): void {
    this.close();
  }

  private setMydata(): void {
    // Both bonus tables are replaced before the lines are shown, since drawing a row reads them.
    this.fromOaths = oathBonuses(GameService.role.getRecords());
    this.fromPets = petBonuses(GameService.pet.getContainer() ?? []);
    this.lines.show(detailLines(playerAttributes(GameService.myDetail.myDetail)));
  }

  private renderItem(line: DetailLine, row: ShownBy<typeof LINE>, index: number): void {
    const { m_n17: bonuses, m_n16: oathText, m_n15: petText, m_n19: modeSwitch } = row;
    // A title line carries a group and no id, which is what tells the two kinds of line apart.
    const isTitle = !('id' in line);
    row.m_group_bt.visible = isTitle;
    row.m_group_value.visible = !isTitle;
    row.m_txt_name.text = isTitle ? NewAttributeType.getAttributesort(line.group) : '';
    row.m_txt_sec.text = '';
    // The first line is the title of the lowest group present, so the switch appears there and
    // just when that group is BASIC.
    modeSwitch.visible = index === 0 && line.group === AttributeGroup.BASIC;
    bonuses.visible = this.inDetail && !isTitle && line.group === AttributeGroup.ADVANCED;
    if (isTitle) return;
    const { id, value } = line;
    // A dash cooldown of 1500 is passed on as 1.5; other values go through unchanged.
    row.m_txt_sec.text = NewAttributeType.getType(id, id === DASH_COOLDOWN ? value / 1000 : value) ?? '';
    if (!bonuses.visible) return;
    row.m_t1.url = this.getUIPng('x1');
    row.m_t2.url = this.getUIPng('x2');
    oathText.text = percent(this.fromOaths[id]);
    petText.text = percent(this.fromPets[id]);
  }

  private clickHandler1(): void {
    const turnsOn = !this.inDetail;
    const kind = turnsOn ? DefConst.ZHUANGBEI_DETAIL_OPEN : DefConst.ZHUANGBEI_DETAIL_CLOSE;
    const question = turnsOn ? gettext('是否开启详细属性？') : gettext('是否关闭详细属性？');
    const text = `${question}\n${gettext('（详细属性包括角色誓约加成和召唤兽突破加成）')}`;
    ask({
      kind,
      text,
      onYes: () => {
        // The answer may come after the dialog was destroyed, when its list can no longer be
        // filled.
        if (this.disposed) return;
        this.inDetail = turnsOn;
        this.setMydata();
      },
    });
  }
}
