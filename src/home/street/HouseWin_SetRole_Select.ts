import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent, raise } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { BoundList } from '@/ui/widgets/BoundList';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { bySlot } from '../bySlot';
import { HouseData } from '../HouseData';

const VIEW = view('jiayuanxitong2', 'qxuanzhe');
const HEAD = view('jiayuanxitong2', 'head');
const HEADS = 'kaizhanxitong';

interface Choice {
  list: readonly number[];
  unlockCount: number;
}

/** All characters, to tick those who are to live on the street. */
export class HouseWin_SetRole_Select extends GameWindowE<ShownBy<typeof VIEW>> {
  private readonly heads = new BoundList<number, ShownBy<typeof HEAD>>(this._viewComp.m_list, HEAD, this, {
    draw: this.drawHead,
    tap: this.onHead,
  });
  private list: number[] = [];
  private unlockCount = 0;

  constructor() {
    super(VIEW);
    const group = cacheCDN.UI_Group_jiayuanxitong_2();
    const { m_bg, m_listGround, m_btn_shield } = this.viewComp();
    m_bg.url = group.markUrl('dk1.png');
    m_listGround.url = group.markUrl('ba_26.png');
    m_btn_shield.visible = false;
  }

  setData({ list, unlockCount }: Choice): void {
    this.list = list.map(Number);
    this.unlockCount = Number(unlockCount);
    this._viewComp.m_title.text = gettext('选择角色');
    this.showCount();
    this.heads.show(GameService.role.jhRoleArr.map(({ key }) => Number(key)));
  }

  override initEvent(): void {
    super.initEvent();
    const { m_veil, m_btn_close, m_btn_confirm } = this._viewComp;
    for (const target of [m_veil, m_btn_close]) this.eL.addClick(target, this.leave);
    this.eL.addClick(m_btn_confirm, this.onBtnConfirm);
  }

  private showCount(): void {
    const color = this.list.length >= this.unlockCount ? '#FF0000' : '#2e871c';
    this._viewComp.m_count.text = gettext(`{0}[color=${color}]{1}[/color]/{2}`, [
      gettext('选择人数'),
      this.list.length,
      this.unlockCount,
    ]);
  }

  private drawHead(id: number, cell: ShownBy<typeof HEAD>): void {
    const row = LocalConfig.mRole.getRoleById(id);
    const skins = use('RoleSkin');
    const picture = (row && skins.JudgeRoleSkinUrl(row, skins.FXTX)) ?? id;
    cell.m_head.url = this.loadUIPng(HEADS, `renwut${picture}`);
    cell.m_chosen.visible = cell.m_sign.visible = this.list.includes(id);
  }

  private onHead(id: number, cell: ShownBy<typeof HEAD>): void {
    const isChosen = this.list.includes(id);
    if (!isChosen && this.list.length >= HouseData.I.num_canSetNow()) {
      projUtils.showTip(gettext('当前角色配置已满'));
      return;
    }
    this.list = isChosen ? this.list.filter((one) => one !== id) : [...this.list, id];
    this.drawHead(id, cell);
    this.showCount();
  }

  private onBtnConfirm(): void {
    raise(GEvent.HOUSEWIN_SETROLE, bySlot(this.list));
    this.leave();
  }

  private leave(): void {
    use('HouseCom').I.close_houseWin_SetRole_Select();
  }
}
