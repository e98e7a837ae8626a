/*
 * Lists the player's characters, each with its portrait, its mission description and the icons of
 * its attribute, race and camp. The ids come from `GameService.role.roleArr` and are taken once,
 * in the constructor, so an open window doesn't follow later changes. Names and icons are looked
 * up in `LocalConfig` as each row is drawn.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { GameWindowC, type ShownBy } from '@/ui/windows';
import { Trait } from './chanceRules';
import { PaiQianPanelMgr } from './PaiQianPanelMgr';
import { headPicture, traitGround, traitIcon } from './parts';

const VIEW = view('jiayuanxitong', 'kpqtk6');
const ROW = view('jiayuanxitong', 'roleRow');

/** What every character can do on missions. */
export class jiayuan_pq_js extends GameWindowC<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    this.packageName = VIEW.packageName;
    this._isUseOpenEffect = false;
    const { m_bg, m_list } = this._viewComp;
    m_bg.url = this.getUIPng('bcs_8');
    // A virtual list uses its rows again for other characters, so `drawRole` has to set every part
    // of a row, with empty text where something is missing.
    m_list.setVirtual();
    new BoundList<number, ShownBy<typeof ROW>>(m_list, ROW, this, { draw: this.drawRole }).show(roster());
  }

  override initEvent(): void {
    super.initEvent();
    this.markEvent(this._viewComp.m_btn_filter, () => PaiQianPanelMgr.I.openFilterRoleWin());
    this.markEvent(this._viewComp.m_btn_close, () => {
      this.stopEvent();
      this.hide();
    });
  }

  private drawRole(id: number, row: ShownBy<typeof ROW>): void {
    const role = LocalConfig.mRole.getRoleById(id);
    // A character without the trait is looked up with value 0, and a value without an entry gives
    // an empty icon name.
    const iconOf = (kind: number, value: number | undefined) =>
      traitIcon(String(LocalConfig.mPaiQian.getZiLiaoByType(kind, value ?? 0)?.icon ?? ''));
    row.m_head.url = headPicture(id);
    row.m_name.text = role?.name ?? '';
    row.m_txt.text = role?.pqmiaoshu ?? '';
    row.m_att_bg.url = traitGround(Trait.ATTRIBUTE);
    row.m_zhongzu_bg.url = traitGround(Trait.RACE);
    row.m_zhenying_bg.url = traitGround(Trait.CAMP);
    row.m_att.url = iconOf(Trait.ATTRIBUTE, role?.att);
    row.m_zhongzu.url = iconOf(Trait.RACE, role?.zhongzu);
    row.m_zhenying.url = iconOf(Trait.CAMP, role?.zhenying);
  }
}

/**
 * Entries whose `js_id` is missing or 0 are dropped: ids 5, 0 and 8 give [5, 8]. The two tips tell
 * an empty server list from one in which nothing was left; in both cases the window opens with no
 * rows.
 */
function roster(): number[] {
  const all = GameService.role.roleArr;
  const ids = all.flatMap(({ js_id }) => (js_id ? [js_id] : []));
  if (!all.length) use('SystemAlert').showTip(gettext('服务器角色列表数据获取出错!'));
  else if (!ids.length) use('SystemAlert').showTip(gettext('筛选后角色列表数据获取出错!'));
  return ids;
}
