/*
 * Runs the main window of the home base: it fills the menus, asks the server for the state of the
 * home and passes touches on the street to StreelMgr. The street can start only once the furniture
 * page of the bag is there, so initEvent tries at once and get1732 tries again with each bag
 * reply, while init_forBag guards against a second start. The check of the residents waits in a
 * similar way until two answers are there. Notify events hide or show the menus and stop a drag.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { GEvent, raise } from '@/core/events/GEvent';
import { HostCalls } from '@/core/host/HostCalls';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { tsUtils } from '@/core/util/tsUtils';
import { clock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import { type UIList, view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { HouseCom } from '../HouseCom';
import { HouseData } from '../HouseData';
import { StreelSet } from '../StreelSet';
import { StreelMgr } from '../street/StreelMgr';
import { BoxFlight } from './BoxFlight';
import { HomeCurrencies } from './HomeCurrencies';
import { homePicture } from './homePictures';
import { WoodPile } from './WoodPile';

const VIEW = view('jiayuanxitong2', 'qbjy_zjm');
const ENTRY = view('jiayuanxitong2', 'menuEntry');
type EntryView = ShownBy<typeof ENTRY>;

interface Entry {
  title: string;
  icon: string;
  tap(): void;
  grayed?: boolean;
}

const RULES = 239;
const EXPLAINED = 'explan_jy';
const CURRENCIES = '25;26';
const STAR_COIN = '25';
const CARD_HINT = { id: 10401, x: -84, y: -80, key: 'btneffect', time: 1200, scale: 10_000 };
const ASK = 0;
const NONE = StreelSet.ID_TOUCH_EMPTY;

/** The home base: its street, and the ways to everything that is done there. */
export class jiayuanWindow extends GameWindowE<ShownBy<typeof VIEW>> {
  /** Residents can be chosen. */
  static DEBUG_OPEN_ROLE = true;
  /** True until the first opening since the start of the client. */
  static jyExplan = true;

  /** The street is there. */
  private init_forBag = false;
  /** The next residents are still to be compared with the player's characters. */
  private onlyCheckOne = true;
  private curTouchID: number = NONE;
  private readonly currencies: HomeCurrencies;
  /**
   * The entries are functions, so each initEvent builds them afresh and asks isHidePay again. The
   * left menu must stay first, because get12495 takes it by index.
   */
  private readonly menus: readonly (readonly [UIList, () => readonly Entry[]])[];
  private readonly parts: readonly [WoodPile, BoxFlight];

  constructor() {
    super(VIEW);
    const comp = this.viewComp();
    this.currencies = new HomeCurrencies(comp.m_topBar.m_currencies, CURRENCIES);
    this.parts = [new WoodPile(comp.m_wood), new BoxFlight(comp.m_flight, () => this.currencies.iconOf(STAR_COIN))];
    this.menus = [
      [comp.m_menuLeft, () => this.leftEntries()],
      [comp.m_menuBottom, () => this.bottomEntries()],
      [
        comp.m_menuBonus,
        () => [{ title: gettext('加成效果'), icon: 'bc_8', tap: () => HouseCom.I.show_houseWin_BuildBuff() }],
      ],
    ];
  }

  get isWhole(): boolean {
    return StreelMgr.I.isWhole;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: comp } = this;
    const { smallGame, bag, role } = GameService;
    eL.include(...this.parts);
    eL.addServicCommand(Cmd[12480], this.get12480, smallGame);
    eL.addServicCommand(Cmd.req_12495, this.get12495, smallGame);
    eL.addServicCommand(Cmd.reqBag, this.get1732, bag);
    eL.addServicCommand(Cmd.req12331, this.checkResidents, role);
    eL.addNotifyEvent(GEvent.JIAYUAN_UPDATE_CURRENCY, () => this.currencies.show());
    eL.addClick(comp.m_topBar.m_btn_close, this.leave);
    eL.addClick(comp.m_wood, () => HouseCom.I.show_houseWin_Wood());
    eL.addEvent(comp.m_street, Ev.TOUCH_BEGIN, this.touchBegin);
    eL.addEvent(comp.m_street, Ev.TOUCH_MOVE, this.touchMove);
    eL.addEvent(comp.m_street, Ev.TOUCH_END, this.touchEnd);
    eL.addEvent(comp.m_street, Ev.TOUCH_CANCEL, this.stopTouch);
    eL.addNotifyEvent(GEvent.JIAYUAN_UI_MAIN_VIEW, this.showMenus);
    eL.addNotifyEvent(GEvent.JIAYUAN_UI_STOP_MOVE, this.stopTouch);
    // The listener above must be registered before this, since showMenus is what makes the menus
    // visible again after arrange has hidden them.
    raise(GEvent.JIAYUAN_UI_MAIN_VIEW, true);
    for (const [list, entries] of this.menus) fillMenu(list, entries());
    this.ask();
    // With the bag at hand the street starts here, and get1732 then only refreshes the currencies;
    // without it, get1732 asks for the furniture page.
    if (HouseData.I.hasBagData()) this.startStreet();
    this.get1732();
    this.explainOnce();
    const sounds = use('GameSoundManager');
    sounds.I.playSND(sounds.JIAYUAN_BGM, sounds.SOUND_TYPE_BG);
  }

  override stopEvent(): void {
    super.stopEvent();
    this.curTouchID = NONE;
    this.init_forBag = false;
    HouseData.I.cleanStartEdit(true);
    StreelMgr.I.toModel_close();
  }

  override destroy(): void {
    HouseCom.I.close_houseWin();
    this.stopEvent();
    super.destroy();
  }

  private ask(): void {
    const { smallGame } = GameService;
    smallGame.req_12488(ASK);
    smallGame.req_12480();
    smallGame.req_12495(ASK);
    smallGame.req_12496(ASK);
    smallGame.req_12494(ASK);
  }

  /** Opens the explanation by itself, once on each device. */
  private explainOnce(): void {
    // Two guards: the static flag spares later openings the look into the storage, and the stored
    // mark holds across restarts of the client.
    if (!jiayuanWindow.jyExplan) return;
    jiayuanWindow.jyExplan = false;
    if (tsUtils.I.getItem(EXPLAINED)) return;
    tsUtils.I.setItem(EXPLAINED, '1');
    HouseCom.I.show_xxxExplan(RULES);
  }

  private leave(): void {
    use('GameSoundManager').I.playMainBGM();
    this.closeWindow();
  }

  private leftEntries(): Entry[] {
    // With pay hidden the permission card drops out and the dormitory moves up from index 2 to
    // index 1, which get12495 has to allow for.
    return [
      { title: gettext('说明'), icon: 'bc_5', tap: () => HouseCom.I.show_xxxExplan(RULES) },
      ...(HostCalls.isHidePay()
        ? []
        : [{ title: gettext('家园权限'), icon: 'bc_6', tap: () => HouseCom.I.show_houseWin_DormitoryCard() }]),
      { title: gettext('宿舍'), icon: 'bc_13', tap: () => HouseCom.I.show_houseWin_Dormitory() },
    ];
  }

  private bottomEntries(): Entry[] {
    const isOpen = jiayuanWindow.DEBUG_OPEN_ROLE;
    // The entry keeps its tap handler while grayed; it then shows a tip instead of the window.
    const setResidents = () => {
      if (isOpen) HouseCom.I.show_houseWin_SetRole(null);
      else projUtils.showTip(gettext('当前未实装，敬请期待...'));
    };
    return [
      ...(HostCalls.isHidePay()
        ? []
        : [{ title: gettext('建造工坊'), icon: 'bc_2', tap: () => HouseCom.I.show_houseWin_BuildFactory() }]),
      { title: gettext('角色配置'), icon: 'bc_1', tap: setResidents, grayed: !isOpen },
      { title: gettext('家具放置'), icon: 'bc_3', tap: () => this.arrange() },
    ];
  }

  private arrange(): void {
    if (HouseData.I.hasBagData()) {
      raise(GEvent.JIAYUAN_UI_MAIN_VIEW, false);
      StreelMgr.I.toModel_build();
      HouseCom.I.show_houseWin_Build();
      return;
    }
    // When the bag arrives, get1732 may start the street, but the build mode doesn't open by
    // itself; the entry has to be tapped again.
    projUtils.showTip(gettext('缺少背包数据 , 请稍后再试'));
    GameService.bag.reqBag(BasicRule.equip_bag_jiaju);
  }

  private showMenus(isShown: boolean): void {
    for (const [list] of this.menus) list.visible = isShown;
    const { m_topBar, m_heading, m_title } = this._viewComp;
    m_topBar.visible = m_heading.visible = m_title.visible = isShown;
  }

  /** A page of the bag has arrived; the street begins with the one that holds the furniture. */
  private get1732(): void {
    this.currencies.show();
    if (this.init_forBag) {
      console.log('= > [jiayuanWindow] 家具背包 不需要初始化');
    } else if (HouseData.I.hasBagData()) {
      console.log('= > [jiayuanWindow] 家具背包 可以初始化了', clock.now);
      this.startStreet();
    } else {
      console.log('= > [jiayuanWindow] 背包还没法初始化 , 要等待', clock.now);
      // A reply with another page of the bag can lead here, so the furniture page is asked for
      // again until hasBagData holds.
      GameService.bag.reqBag(BasicRule.equip_bag_jiaju);
    }
  }

  private startStreet(): void {
    // Set first, so that a bag reply handled during the next two calls can't start the street
    // twice.
    this.init_forBag = true;
    HouseData.I.initBagBulidMsg();
    StreelMgr.I.toModel_start();
  }

  private get12480(home: AnswerOf<12480>): void {
    if (home.js) this.checkResidents();
  }

  /** Clears the residents when the player doesn't own one of them; checked once for each opening. */
  private checkResidents(): void {
    const { role } = GameService;
    // Both the 12480 answer and the list of characters are needed. Either reply leads here, and
    // the flag stays up until both are there, so their order doesn't matter.
    if (!this.onlyCheckOne || !HouseData.I.get12480()?.js || !role.getAllRole()) return;
    this.onlyCheckOne = false;
    // An unknown id gives NaN and counts as not owned.
    const isOwned = (id: number) => Number(role.getRoleById(id)?.jihuo) === 1;
    // every is true for an empty list, so a street without residents isn't reset.
    if (HouseData.I._12480_js().every(isOwned)) return;
    projUtils.showTip(gettext('角色列表有变动 , 需要重置街道人物'));
    StreelMgr.mgr_road.resetBxForGet();
    GameService.smallGame.req_12482(StreelSet.TYPE_12482_JS, {}, HouseData.I.PreviewPlan);
  }

  /** Points at the permission card while it isn't owned. */
  private get12495(): void {
    const { id, x, y, key, time, scale } = CARD_HINT;
    // Removed first, so that a new answer neither doubles the effect nor leaves it on a card that
    // is owned by now.
    this.eL.removeEffect(key);
    const [list] = this.menus[0]!;
    const entry = list.itemView<EntryView>(1);
    // A missing answer or field becomes NaN and counts as not owned. isHidePay matters because
    // index 1 is then another entry.
    if (Number(HouseData.I.get12495()?.quanxian) !== 1 && !HostCalls.isHidePay() && entry) {
      this.eL.loopEffect(entry, id, x, y, key, time, scale);
    }
  }

  private touchBegin({ stageX, stageY, touchId }: TouchInfo): void {
    // A later finger takes over: if touch 1 is down and touch 2 begins, the moves and the end of
    // touch 1 are ignored from then on.
    this.curTouchID = touchId;
    StreelMgr.I.touch_begin(stageX, stageY, touchId);
  }

  private touchMove({ stageX, stageY, touchId }: TouchInfo): void {
    if (touchId === this.curTouchID) StreelMgr.I.touch_moved(stageX, stageY, touchId);
  }

  private touchEnd({ stageX, stageY, touchId }: TouchInfo): void {
    if (touchId !== this.curTouchID) return;
    this.stopTouch();
    StreelMgr.I.touch_ended(stageX, stageY);
  }

  private stopTouch(): void {
    // A cancel, the stop event and touchEnd can all lead here, so a call without a current touch
    // must do nothing.
    if (this.curTouchID === NONE) return;
    console.log('= > [jiayuanWindow] 关闭移动', this.curTouchID);
    this.curTouchID = NONE;
    StreelMgr.I.touch_ended(0, 0, true);
  }
}

function fillMenu(list: UIList, entries: readonly Entry[]): void {
  // grayed defaults to false and is written on each draw, so a row doesn't keep the gray of an
  // earlier entry.
  const draw = ({ title, icon, grayed = false }: Entry, row: EntryView) => {
    row.m_icon.url = homePicture(icon);
    row.m_title.text = title;
    row.grayed = grayed;
  };
  new BoundList<Entry, EntryView>(list, ENTRY, {}, { draw, tap: (entry) => entry.tap() }).show(entries);
}
