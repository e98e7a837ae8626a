/*
 * Shows what has gathered while idle: the time so far, its cap, the rates for wood and stars, and
 * the rewards waiting. setData recomputes it all on each answer to 12488 and when the card's value
 * changes; no timer runs here, so the time shown stands still in between. The card goes into
 * idleBonus, whose result feeds both the cap and the rates. Collecting sends the same command as
 * asking, with another argument.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { HouseCom } from '../HouseCom';
import { HouseConfig } from '../HouseConfig';
import { HouseData } from '../HouseData';
import { idleBonus, idleYield } from '../idleWood';
import { homePicture, otherPicture } from './homePictures';

const VIEW = view('jiayuanxitong2', 'qb_tank');
const CELL = view('common', 'itemNew');
const ASK = 0;
const COLLECT = 1;
const MINUTE = 60;

interface Reward {
  goodid: number;
  goodnum: number;
}

/** The idle wood: how long it has gathered, what it yields, and what lies there. */
export class HouseWin_Wood extends GameWindowE<ShownBy<typeof VIEW>> {
  private card_quanxian = -1;
  private readonly rewards: BoundList<Reward, ShownBy<typeof CELL>>;

  constructor() {
    super(VIEW);
    const comp = this.viewComp();
    comp.m_bg.url = homePicture('dk1');
    comp.m_pile.url = homePicture('wood_3');
    comp.m_woodIcon.url = otherPicture('mainUI', 'img_26');
    comp.m_starIcon.url = otherPicture('mainUI', 'img_25');
    this.rewards = new BoundList<Reward, ShownBy<typeof CELL>>(comp.m_rewards, CELL, this, {
      draw: ({ goodid, goodnum }, cell) =>
        ItemCells.SetCommonItemCom(cell, LocalConfig.getItemLInfo(goodid)!, String(goodnum)),
      tap: ({ goodid: entry, goodnum: num }) => explain({ entry, num }),
    });
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: comp } = this;
    const { smallGame } = GameService;
    eL.addServicCommand(Cmd.req_12488, () => this.setData(), smallGame);
    eL.addServicCommand(Cmd.req_12495, this.get12495, smallGame);
    eL.addClick(comp.m_btn_close, () => HouseCom.I.close_houseWin_Wood());
    eL.addClick(comp.m_btn_help, () => HouseCom.I.show_houseWin_WoodDetail());
    eL.addClick(comp.m_btn_get, this.getRewordClick);
    smallGame.req_12488(ASK);
    // Kept so that get12495 can tell whether an answer changes anything. A value above 0 counts as
    // having the card; otherwise the state is asked for, as it may not have been loaded yet.
    this.card_quanxian = HouseData.I.get12495_openquanxian();
    if (this.card_quanxian <= 0) smallGame.req_12495(ASK);
  }

  setData(_given: unknown = null): void {
    this.timedown();
    const rewards = Object.entries(HouseData.I._12488_rewards());
    // The rewards are an object keyed by item id, so an entry '26': 40 becomes a cell with goodid
    // 26 and goodnum 40.
    this.rewards.show(rewards.map(([goodid, goodnum]) => ({ goodid: Number(goodid), goodnum: Number(goodnum) })));
  }

  private timedown(): void {
    const row = HouseConfig.I.get_jiayuanxt_guaji_01_ById(1);
    if (!row) return;
    const { _viewComp: comp } = this;
    const card = this.card_quanxian > 0 ? HouseConfig.I.get_jiayuanxt_quanxian_01_ById(1)?.quanxian : '';
    const levels = Object.values(HouseConfig.I.get_jiayuanxt_sushe_01());
    const bonus = idleBonus(levels, HouseData.I.get12480_level(), card);
    // Both parts are in minutes: a time of 480 with a bonus of 120 makes a cap of 600, shown as 10
    // hours and 0 minutes.
    const longest = Number(row.time) + bonus.minutes;
    const rate = (currency: number, share: number) => Math.floor(idleYield(row.xiaolv, currency, share));
    // Just after a collection, the clock here may be behind the server's.
    const seconds = Math.max(0, Math.floor(GameService.getServerTime() / 1000) - HouseData.I._12488_time() || 0);
    // An unknown start time makes the difference NaN, which counts as 0 seconds. Incomplete
    // minutes are dropped: 5430 seconds give 90.
    const minutes = Math.floor(seconds / MINUTE);
    const period = `/${gettext('{0}分', Number(row.xltime) / MINUTE)}`;
    // From the cap onwards the text stays at the cap and adds that the time is full, however long
    // ago the start was.
    comp.m_time.text = minutes >= longest ? gettext('{0}(挂机时间已满)', hours(longest)) : hours(minutes);
    comp.m_cap.text = hours(longest);
    comp.m_woodRate.text = `+${rate(GConst.COIN_WOOD, bonus.wood)}${period}`;
    comp.m_starRate.text = `+${rate(GConst.COIN_STAR, bonus.star)}${period}`;
  }

  private get12495(): void {
    const owned = HouseData.I.get12495_openquanxian();
    // An unchanged value alters neither the cap nor the rates, so no redraw is needed.
    if (owned === this.card_quanxian) return;
    this.card_quanxian = owned;
    this.setData();
  }

  /** Collects the wood; the main window handles the answer. */
  private getRewordClick(): void {
    GameService.smallGame.req_12488(COLLECT);
    HouseCom.I.close_houseWin_Wood();
  }
}

/**
 * Splits whole minutes into hours and the rest: 95 gives 1 and 35.
 */
const hours = (minutes: number): string => gettext('{0}小时{1}分', [Math.floor(minutes / MINUTE), minutes % MINUTE]);
