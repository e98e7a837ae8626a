/*
 * Builds the tabs of the workshop and shows the exchanges of the selected one. A single
 * Exchange_Sub page serves all tabs: changeT restarts its listeners and hands it another type. Tab
 * positions and exchange types are different numbers, and _aryPageType translates between them.
 * Opening the window switches the music, stopping it brings the main music back, and destroying it
 * may lead the player back to an event screen.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import type { ParamsOf } from '@/core/openModule';
import { hasReached } from '@/core/player/dungeonProgress';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWin } from '@/ui/windows/GameWin';
import { Exchange_Sub } from './Exchange_Sub';

declare module '@/core/openModule' {
  interface ModuleParams {
    /** An exchange type. */
    duihuan: number | string;
  }
}

const VIEW = view('duihuan', 'main');
/**
 * Kinds of opening condition, kept as strings because notOpenYear compares them strictly.
 */
const [BY_LEVEL, BY_DUNGEON] = ['1', '2'];
/** The seventh tab belongs to the owners of this pet, fully awakened. */
const SECRET_TAB_PET = { entry: 332, awakening: 3 };

/** The workshop that trades materials for items, one tab for each type of exchange. */
export class ExchangeWindow extends GameWin<ShownBy<typeof VIEW>, ParamsOf<'duihuan'>> {
  /**
   * The index in this array is the tab position. If types 1, 2 and 3 exist and 2 is not shown,
   * position 1 stands for type 3. The field is filled after super returns and before drawTabs
   * needs it.
   */
  private readonly _aryPageType = Object.keys(LocalConfig.mStove.titleDuihuan())
    .map(Number)
    .filter((type) => LocalConfig.mStove.showDuihuanByType(type));

  constructor() {
    super(VIEW);
    this.palyTitleEffect = false;
    this.drawTabs();
    this.hideGoldCom();
    this.setViewIcon(this.loadUI('common', 'bt_2.png'), gettext('兑换'));
    this.setBackgroundImage('duihuan', 'bjnew.png');
    const sounds = use('GameSoundManager');
    sounds.I.playByNoBusy(sounds.OPEN_FUNCTION_PANEL_EFFECT);
    sounds.I.playSND(sounds.EXCHANGE_BGM, sounds.SOUND_TYPE_BG);
  }

  override initModule(type: ParamsOf<'duihuan'>): void {
    super.initModule(type);
    // The type may arrive as a string, hence the conversion. A type without a tab gives -1, which
    // is logged and then replaced by the first tab.
    const position = this._aryPageType.indexOf(Number(type));
    if (position < 0) console.log(`= > :无法跳转兑换工坊种类${type}`);
    this.selectTab(Math.max(0, position));
    this.changeT(Math.max(0, position));
  }

  override changeT(position: number | string): void {
    const type = this._aryPageType[Number(position)];
    // A closed or unknown tab leaves the current page and selection as they are.
    if (type === undefined || this.notOpenYear(type)) return;
    const page = this.pageAt(this.titlePageList, [Exchange_Sub], 0)!;
    this._currSelectRight = Number(position);
    // Listeners are removed before they are added again, because the same page object is reused
    // for each tab. The type is set in the same run as the request that initEvent sends, so it is
    // in place when the answer is drawn.
    page.stopEvent();
    page.initEvent();
    page.setData({ left: type });
  }

  override showNoOpenMsg(position: number): void {
    const text = LocalConfig.mStove.duihuanOpenText(this._aryPageType[position] ?? 0);
    if (text) projUtils.showTip(text);
    else console.error('= > [ExchangeWindow] 兑换页面没有开启的tips');
  }

  override stopEvent(): void {
    super.stopEvent();
    use('GameSoundManager').I.playMainBGM();
  }

  override destroy(): void {
    super.destroy();
    use('GameSoundManager').I.cleanNpcSound();
    if (GConst.EXCHANGE_WIN_RETURN) {
      // The flag is cleared before leaving, so that the return happens once. If both flags are
      // set, only this one is used up now and the other stays set.
      GConst.EXCHANGE_WIN_RETURN = false;
      use('huodongRule').toMiWu();
    } else if (GConst.EXCHANGE_WIN_RETURN_RDomain) {
      GConst.EXCHANGE_WIN_RETURN_RDomain = false;
      use('huodongRule').toRDomain();
    }
  }

  private drawTabs(): void {
    const types = this._aryPageType;
    this.setTitle(
      types.map((type) => LocalConfig.mStove.isDuihuanName(type)),
      types.map((type) => Number(this.notOpenYear(type))),
    );
    const pets = GameService.pet.getContainer() ?? [];
    const { entry, awakening } = SECRET_TAB_PET;
    // Without a matching pet in the container, which may also be null, the code below hides the
    // button of the tab, blocks touches and shows m_bgdt in its place.
    if (pets.some((pet) => Number(pet.entry) === entry && Number(pet.juexing) === awakening)) return;
    const { m_lanmu6: secretTab } = this._viewComp.m_bg;
    secretTab.m_btnGroup.visible = secretTab.touchable = false;
    secretTab.m_bgdt.visible = true;
  }

  /** True while the tab of a type is closed. */
  private notOpenYear(type: number): boolean {
    // A type without a condition is open. With a level condition of 30, level 29 is closed and
    // level 30 is open; a missing value counts as 0. A kind that is not known closes the tab and
    // shows a tip.
    const condition = LocalConfig.mStove.duihuanOpenMsg(type);
    if (!condition) return false;
    const [first = 0, second = 0] = condition.values;
    if (condition.kind === BY_LEVEL) return Number(GameService.myDetail.myDetail.level) < first;
    if (condition.kind === BY_DUNGEON) return !hasReached(first, second);
    projUtils.showTip(`d:有个未知的兑换工坊限制种类${condition.kind}`);
    return true;
  }
}
