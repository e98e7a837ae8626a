import { BgActivityData } from '@/activities/shared/BgActivityData';
import { PanelMessage } from '@/activities/shared/PanelMessage';
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui/view';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { Currencies } from '@/ui/widgets/currencies';
import { festivalCurrencies, inBag } from '../shared/festivalCurrencies';
import { type BoxTab, type BoxTarget, BoxWindow, isListed } from './BoxWindow';
import { ChunJieCom } from './ChunJieCom';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** Another tab of the box that the server fills: its place, or its number in the server's list. */
    BGACTIVITY_BOX_YDHD: [target: number];
  }
}
declare module '@/core/openModule' {
  interface ModuleParams {
    /** The tab to begin with. */
    yuandanhuodong: BoxTarget;
  }
}

const VIEW = view('yuandanhuodong', 'xinghong_ui');
const ON = '= > [HuoDongBoxWindow_BGA] ';
const SHOP = 2;
const PACKS = 'HuoDongBoxGift_Sub_BGA';

type Tag = 'chunjie' | 'yuandan';
const pTag: Readonly<Record<Tag, () => cacheCDN>> = {
  chunjie: () => cacheCDN.UI_Group_chunjiehuodong(),
  yuandan: () => cacheCDN.UI_Group_yuandanhuodong(),
};

type Panel<T extends Tag, Points extends string> = readonly [
  id: number,
  panel: BoxTab['panel'],
  tag: T,
  ...redPoints: RedPoint<Points>[],
];
type NewYear = 'RP_BGACTIVITY_BOX_' | 'RP_SVR_REFLOW' | 'RP_REFLOW' | 'RP_ANNIVERSARY';

/** By number in the server's list: the page, whose pictures it shows, and its red points. */
const PANELS: readonly (Panel<'chunjie', 'CJHD_'> | Panel<'yuandan', NewYear>)[] = [
  [3001, 'HuoDongBox_SignInSub', 'chunjie', DefConst.CJHD_1_MRQF],
  [3002, 'HuoDongBoxPet_Sub_BGA', 'yuandan', DefConst.RP_BGACTIVITY_BOX_1, DefConst.RP_BGACTIVITY_BOX_1_1],
  [3003, 'HuoDongBoxRuiXue_Sub_BGA', 'yuandan'],
  [3004, 'HuoDongBox_TaskSub', 'yuandan', DefConst.RP_BGACTIVITY_BOX_2],
  [3005, 'HuoDongBox_CunQianGuan_Sub', 'chunjie', DefConst.CJHD_7_TZHK],
  [3006, 'HuoDongBox_JiJin_Sub', 'chunjie', DefConst.CJHD_8_ASZM],
  [3007, PACKS, 'yuandan', DefConst.RP_BGACTIVITY_BOX_3],
  [3008, 'HuoDongBoxReCharge_Sub_BGA', 'yuandan', DefConst.RP_BGACTIVITY_BOX_5],
  [3009, 'HuoDongBoxCharge_Sub_BGA', 'yuandan', DefConst.RP_BGACTIVITY_BOX_4],
  [3010, 'HuoDongBoxDigSub_BGA', 'chunjie', DefConst.CJHD_3_KYFD],
  [3011, 'HuoDongBox_SvrReflowReward', 'yuandan', DefConst.RP_SVR_REFLOW],
  [3012, 'HuoDongBox_ReflowActivity', 'yuandan', DefConst.RP_REFLOW],
  [3013, 'HuoDongBox_Anniversary', 'yuandan', DefConst.RP_ANNIVERSARY],
];

const turn = (target: number) => () => GEvent.event.notifyEvent(GEvent.BGACTIVITY_BOX_YDHD, target);

const currencies = {
  ...festivalCurrencies,
  17: inBag(210023),
  27: { ...inBag(210037), open: turn(SHOP) },
  28: inBag(210036),
  29: inBag(210035),
  31: inBag(210046),
  32: inBag(210047),
  33: { ...inBag(210048), open: turn(PANELS.find(([, panel]) => panel === PACKS)![0]) },
  34: inBag(210054),
  35: inBag(210056),
  36: inBag(210057),
  37: { amount: () => String(GameService.bag.getItemcountByid(PanelMessage.key_cost_1)) },
} satisfies Currencies;
/** The codes that the table of activities may name for a page. */
export type BoxCurrency = keyof typeof currencies;

/** The box whose pages the server switches on one by one. Its tabs are fixed when it opens. */
export class HuoDongBoxWindow_BGA extends BoxWindow {
  constructor() {
    super(VIEW, {
      pictures: [pTag.yuandan(), pTag.chunjie()],
      title: '',
      currencies,
    });
    const { m_bg1, m_plate } = this._viewComp;
    m_bg1.url = pTag.yuandan().markUrl('bg_ditu2.png');
    m_plate.url = pTag.yuandan().markUrl('nbg2_1.png');
    readTicket();
    this.begin(
      InitPanelArray(SetPanelsMessage()).map(
        ({ cls, id, name, redPoint, currencyArr, tag }): BoxTab => ({
          ...{ id, title: name ?? '', panel: cls!, redPoints: redPoint, currencies: currencyArr },
          pictures: pTag[tag as Tag](),
        }),
      ),
    );
  }

  /** Whether a page that is on has something new. The spring festival's own pages aren't among them. */
  static hasNews(): boolean {
    const { redP } = GameService.myDetail;
    return PANELS.some(([id, , , ...redPoints]) => isListed(id) && redP.isAnyLit(redPoints));
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    eL.addNotifyEvent(GEvent.BGACTIVITY_BOX_YDHD, this.changePage);
    eL.addNotifyEvent(GEvent.UPDATE_GOLD_CHANGE, this.flashCurrency);
    eL.addNotifyEvent(GEvent.FUWENG_UPDATE_HUOBI, this.flashCurrency);
    // Many items may change at once: the bar is drawn once after them.
    eL.addServicCommand(Cmd[1711], () => eL.after(0, this.flashCurrency), GameService.bag);
    eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, this.changePoint);
    GameService.xshd.req12541();
    this.changePoint();
  }

  override destroy(): void {
    const { I: shops } = use('BgActivityCom');
    shops.close_huoDongBoxShop_BGA();
    shops.close_HuoDongBox_AnniversaryShop();
    ChunJieCom.I.closeAll();
    super.destroy();
  }

  flashCurrency(): void {
    this.updateCurrency();
  }

  /** The title is that of the page. */
  protected override turned(_place: number, { id, title }: BoxTab): void {
    this._viewComp.m_title.text = title;
    if (!BgActivityData.I.get2037_byid(id!)) console.log(`${ON}get2037_byid no curr_Panel `, id);
    this.showDatesOf(id!);
  }
}

/** The item that pays a draw, as the table has it. */
function readTicket(): void {
  const ticket = Number(toParts(LocalConfig.get_ht_cjhd_choujiang02_coinTick())[0]);
  const row = LocalConfig.getItemLInfo(ticket);
  if (!row || Number(row.displayid) === 1) console.log('= > [HuoDongBoxWindow_BGA:34] 抽奖券资料异常');
  else PanelMessage.key_cost_1 = ticket;
}

/** All pages, with what the table of activities says about them. */
function SetPanelsMessage(): PanelMessage<BoxTab['panel']>[] {
  return PANELS.map(([id, panel, tag, ...redPoints]) => {
    const entry = new PanelMessage(panel, id, '', isListed(id), tag, redPoints);
    const row = BgActivityData.I.get_kvl_act_ById(id);
    if (!row) return entry;
    entry.sort = Number(row.sort);
    entry.name = row.name;
    entry.currencyArr = toParts(row.coin).map(Number);
    return entry;
  });
}

/** The pages that are on, in the order of their tabs; one without a place comes last. */
function InitPanelArray(all: readonly PanelMessage<BoxTab['panel']>[]): PanelMessage<BoxTab['panel']>[] {
  const placeOf = ({ sort }: PanelMessage<BoxTab['panel']>) => sort ?? Number.MAX_SAFE_INTEGER;
  return all.filter(({ isShow }) => isShow).sort((a, b) => placeOf(a) - placeOf(b));
}
