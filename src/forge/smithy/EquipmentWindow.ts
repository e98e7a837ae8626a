import { GConst } from '@/core/const/GConst';
import type { ParamsOf } from '@/core/openModule';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { GameWin } from '@/ui/windows';
import type { ShownBy } from '@/ui/windows/createView';
import { RongLuMain_Sub } from '../furnace/RongLuMain_Sub';
import { EquipmentGem_Sub } from '../gems/EquipmentGem_Sub';
import { EquipmentRecast } from '../recast/EquipmentRecast';
import { EquipmentHecheng_Sub } from '../synthesis/EquipmentHecheng_Sub';
import { toast } from './feedback';

const VIEW = view('zhuangbei', 'zhuangbei_ui');
const Tab = { INLAY: 0, SYNTHESIS: 1, RECAST: 2, FURNACE: 3 } as const;
const PAGES = [EquipmentGem_Sub, EquipmentHecheng_Sub, EquipmentRecast, RongLuMain_Sub];
const HELP_IDS: Readonly<Record<number, number>> = { [Tab.INLAY]: 5, [Tab.SYNTHESIS]: 13, [Tab.RECAST]: 8 };
const SECOND_HELP_FORM = 1;
/** The frame always has a tab selected; this one is invisible. */
const UNUSED_TAB = 7;

declare module '@/core/openModule' {
  interface ModuleParams {
    /** The tab number. */
    zhuangbei: number | string;
  }
}

/** The blacksmith's: it switches between the forging tabs, which do all the work. */
export class EquipmentWindow extends GameWin<ShownBy<typeof VIEW>, ParamsOf<'zhuangbei'>> {
  /** Whether the furnace has a tab. */
  private readonly _TEST_CODE: boolean = true;
  private _defaultPage: number | null = null;
  private ownsMusic = true;

  constructor() {
    super(VIEW);
    const tabs = this._TEST_CODE ? PAGES.length : Tab.FURNACE;
    this.setViewIcon(this.loadUI('zhuangbei', 'sign.png'), gettext('铁匠铺'));
    this.setTitle([gettext('镶嵌'), gettext('合成'), gettext('重铸'), gettext('熔炉')].slice(0, tabs));
    this.titleCls = PAGES.slice(0, tabs);
    this.selectTab(UNUSED_TAB);
    this.setPage([]);
    this.hideGoldCom();
    const sounds = use('GameSoundManager');
    sounds.I.playByNoBusy(sounds.OPEN_FUNCTION_PANEL_EFFECT);
    sounds.I.playSND(sounds.EQUIPMENT_BGM, sounds.SOUND_TYPE_BG);
  }

  override initModule(tab: ParamsOf<'zhuangbei'>): void {
    super.initModule(tab);
    if (!this.titleCls?.[Number(tab)]) return;
    this.selectTab(Number(tab));
    this.changeT(tab);
  }

  override changeT(index: number | string): void {
    const tab = Number(index);
    if (tab === this._defaultPage) return;
    if (this._defaultPage === Tab.RECAST && GConst.HAS_CASTATT) {
      this.selectTab(Tab.RECAST);
      toast(gettext('属性重铸尚未完成，请继续完成重铸'));
      return;
    }
    super.changeT(tab);
    this._defaultPage = tab;
    this.changeP(0);
    this.setExplainId(HELP_IDS[tab] ?? 0, SECOND_HELP_FORM);
  }

  /** Only the synthesis has categories. */
  override changeP(page: number | string): void {
    if (this._defaultPage === Tab.SYNTHESIS) this._currT?.setData(Number(page));
  }

  override destroy(): void {
    this.stopEvent();
    super.destroy();
    this.changeBg();
  }

  protected override clickTitle(index: number): void {
    super.clickTitle(index);
    // Tells why the tab can't be left, which the frame doesn't when it turns the tap back.
    if (GConst.HAS_CASTATT) this.changeT(index);
  }

  /** Returns to the previous music, unless something else, such as a map, has started its own. */
  private changeBg(): void {
    const sounds = use('GameSoundManager');
    if (this.ownsMusic && sounds.I.curBgID === sounds.EQUIPMENT_BGM) sounds.I.backToBeforeBgMusic();
    this.ownsMusic = false;
  }
}
