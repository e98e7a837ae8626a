import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { BoundList } from '@/ui/widgets/BoundList';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { bySlot } from '../bySlot';
import { HouseConfig } from '../HouseConfig';
import { HouseData } from '../HouseData';
import type { Residents } from '../homeMessages';
import { StreelSet } from '../StreelSet';
import { isOtherParty } from './residents';
import { StreelMgr } from './StreelMgr';

const VIEW = view('jiayuanxitong2', 'qjs_peizhi');
const SLOT = view('jiayuanxitong2', 'resident');
type Slot = ShownBy<typeof SLOT>;

const SLOTS = Array.from({ length: 10 }, (_, i) => i);
const FEET = { x: 36, y: 110, shadow: true } as const;

/** Chooses the characters that live on the street. */
export class HouseWin_SetRole extends GameWindowE<ShownBy<typeof VIEW>> {
  private readonly slots = new BoundList<number, Slot>(this._viewComp.m_slots, SLOT, this, {
    draw: this.renderListItem,
    tap: this.onSlot,
  });
  private readonly figures = new Map<Slot, ModelHolder>();
  private list_streel: readonly number[] = [];
  /** Who lived there when the window opened; null until that is known. */
  private list_start: readonly number[] | null = null;
  private unlockCount = 0;

  constructor() {
    super(VIEW);
    this.viewComp().m_bg.url = cacheCDN.UI_Group_jiayuanxitong_2().markUrl('dk2.png');
  }

  setData(_: unknown): void {}

  override initEvent(): void {
    super.initEvent();
    this.list_start = null;
    this.list_streel = HouseData.I._12480_js();
    const { m_veil, m_btn_close, m_btn_cancel, m_btn_confirm } = this._viewComp;
    for (const target of [m_veil, m_btn_close, m_btn_cancel]) this.eL.addClick(target, this.leave);
    this.eL.addClick(m_btn_confirm, this.onBtnConfirm);
    this.eL.addServicCommand(Cmd[12480], this.get12480, GameService.smallGame);
    this.eL.addNotifyEvent(GEvent.HOUSEWIN_SETROLE, this.change);
    this.eL.atStop(() => {
      for (const figure of this.figures.values()) figure.release();
    });
    this.FlashTapView();
    GameService.smallGame.req_12480();
  }

  private get12480(): void {
    // What the player has chosen since stays.
    if (!this.list_start) this.list_start = this.list_streel = HouseData.I._12480_js();
    this.FlashTapView();
  }

  private FlashTapView(): void {
    this._viewComp.m_title.text = gettext('角色配置');
    if (!HouseData.I.get12480()) return;
    this.unlockCount = HouseData.I.num_canSetNow();
    this.slots.show(SLOTS);
  }

  private renderListItem(index: number, slot: Slot): void {
    const group = cacheCDN.UI_Group_jiayuanxitong_2();
    slot.m_frame.url = group.markUrl('ba_4.1.png');
    slot.m_lock.url = group.markUrl('ba_4.png');
    const id = this.list_streel[index];
    const isOpen = index < this.unlockCount;
    const row = id === undefined ? null : LocalConfig.mRole.getRoleById(id);
    slot.m_favour.text = row
      ? gettext('{0}：{1}', [gettext('好感度'), GameService.role.getRoleById(row.id)?.haogan_level ?? 0])
      : '';
    slot.m_name.text = row?.name ?? '';
    slot.m_lock.visible = !row && !isOpen;
    slot.m_empty.visible = !row && isOpen;
    slot.m_hint.text = row || isOpen ? '' : hintFor(index + 1);
    if (row) this.createPlayer(slot, row);
    else this.figures.get(slot)?.release();
  }

  private createPlayer(slot: Slot, { id, lgid2 }: { id: number; lgid2: number }): void {
    let figure = this.figures.get(slot);
    if (!figure) this.figures.set(slot, (figure = new ModelHolder(slot.m_figure)));
    figure.show(use('RoleSkin').getStyleID(id) ?? lgid2, FEET);
  }

  private onSlot(index: number): void {
    if (index < this.unlockCount) {
      use('HouseCom').I.show_houseWin_SetRole_Select({ list: this.list_streel, unlockCount: this.unlockCount });
    } else {
      projUtils.showTip(gettext('未解锁'));
    }
  }

  /** The picker's choice; nothing is saved yet. */
  private change(residents: Residents): void {
    this.list_start ??= HouseData.I._12480_js();
    this.list_streel = Object.values(residents).map(Number);
    this.FlashTapView();
  }

  private onBtnConfirm(): void {
    // Changes nothing while the residents aren't known.
    if (!HouseData.I.get12480()) {
      this.leave();
      return;
    }
    this.checkChange();
    HouseData.I.mark_state_save(StreelSet.TYPE_12482_JS);
    GameService.smallGame.req_12482(StreelSet.TYPE_12482_JS, bySlot(this.list_streel), HouseData.I.PreviewPlan);
    this.leave();
  }

  /** Boxes that residents carry are claimed before they move out. */
  private checkChange(): void {
    const boxes = Number(HouseData.I.get12494()?.diaoluo ?? 0);
    if (!boxes || !this.list_start || !isOtherParty(this.list_start, this.list_streel)) return;
    projUtils.showTip(gettext('家园人员设定变动 , 直接领取宝箱'));
    StreelMgr.mgr_road.resetBxForGet();
  }

  private leave(): void {
    use('HouseCom').I.close_houseWin_SetRole();
  }
}

/** The level that opens a place; nothing when no level does. */
function hintFor(place: number): string {
  const row = HouseConfig.I.get_jiayuanxt_sushe_01_FirstByRoleCount(place);
  return row ? gettext('{0}{1}{2}', [gettext('宿舍升级至'), row.level, gettext('级可激活')]) : '';
}
