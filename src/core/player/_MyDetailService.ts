import { ChatMgr } from '../chat/ChatMgr';
import { DefConst, type RedPoint } from '../const/DefConst';
import { GConst } from '../const/GConst';
import { Cmd, type IncomingOf, type Keeper } from '../net/messages';
import { type Provided, provide, use } from '../registry';
import { GameService } from '../services/GameService';
import { send, serviceWith } from '../services/requests';
import type * as Info from './playerInfo';
import { playerMessages } from './playerMessages';
import { applySetting } from './playerSettings';
import { S_MyDetail } from './S_MyDetail';
import { S_Redp } from './S_Redp';

/** Chat channel that shows the lines of all channels. */
const CHAT_ALL = 1;
const CHAT_CHANNELS = 5;
const CHAT_LINES = 100;
const PILLARS = 9;
const TOP_PILLAR = 100;

/** The player's own state, red points and the small features around them. */
export class _MyDetailService extends serviceWith(playerMessages) implements Keeper<typeof playerMessages> {
  readonly myDetail = new S_MyDetail();
  readonly redP = new S_Redp();

  stylePower = 0;
  initNewer = true;
  damijing = -1;
  /** The guild that holds the city title. */
  luoyangwin = 0;
  is_buyJubao = -1;
  is_jinzhu = 0;
  dllibao = 2;
  offline = false;
  step = -1;
  /** Stage of the branch-line guide, and the task it is at. */
  guideJieduan = 1;
  guideTast = 0;
  isZZJNSuiji = false;
  /** Chosen campaign skills by slot, at 1 and 2. */
  zzjnIdArr: number[] = [];
  _action2407: unknown[] = [];

  mVipInfo: Info.VipInfo | null = null;
  yueKaInfo: Info.MonthCardInfo | null = null;
  sclibao: Info.FirstChargeInfo | null = null;
  zhanLingInfo: Info.SeasonPassInfo | null = null;
  /** Activity boxes of the season by number: 1 can be opened. */
  zhanling_hy_info: Info.Members | null = null;
  dailyInfo: Info.DailyPayInfo | null = null;
  dailyPay30Info: Info.DailyPay30Info | null = null;
  historyPayInfo: Info.HistoryPayInfo | null = null;
  onlineGiftInfo: Info.OnlineGiftInfo | null = null;
  zhuanpanState: Info.WheelInfo | null = null;
  renameInfo: Info.SuccessInfo | null = null;
  resexInfo: Info.SuccessInfo | null = null;
  /** The last newcomer guide row that was finished. */
  guideInfo: { id: number | string } | null = null;
  /** States of the branch-line guide by row. */
  zxGuideInfo: Info.Members | null = null;
  bossSkillInfo: { skill: number } | null = null;
  /** Idle settings; `type1` is the level of automatic decomposing. */
  neiguaInfo: { type1: number } | null = null;
  /** The player's own values in the rank lists. */
  rankMyInfo: Info.Members | null = null;
  /** Chat lines by channel, oldest first. */
  chatListDic: Record<number, Info.ChatLine[]> = {};

  growupInfo: Info.Members | null = null;
  vipGiftInfo: Info.Members | null = null;
  shenzhuInfo: Info.Members | null = null;
  neigong_info: Info.Members | null = null;
  /** How many of an item the next refinement needs, by item id. */
  refineGetInfo: Info.Members = {};
  bossxsInfo: Info.Members = {};
  wfRedPointInfo: Info.Members = {};
  xfSixChangeInfo: Info.Members = {};
  scInfo: Info.Members = {};
  hefuInfo: Info.Members = {};
  hefuTianTiInfo: Info.Members = {};
  hefuLianChongInfo: Info.Members = {};
  hefuFirstPayInfo: Info.Members = {};
  dwLoginInfo: Info.Members = {};
  dwYongZheInfo: Info.Members = {};
  dwLianChongInfo: Info.Members = {};
  fjLoginInfo: Info.Members = {};
  fjExchangeInfo: Info.Members = {};
  fjPayMoneyInfo: Info.Members = {};
  fjGuaiWuInfo: Info.Members = {};
  hyLoginInfo: Info.Members = {};
  hydbInfo: Info.Members = {};
  hyXFInfo: Info.Members = {};
  hyTaskListInfo: Info.Members = {};
  /** Which slots of the divine pillar can be raised, by slot. */
  canSZ: Record<number, 0 | 1> = {};

  /** Saves a numbered setting and lets it take effect; without arguments it asks for all of them. */
  reqSet(key = 0, value: number | string | boolean = 0): void {
    if (key !== 0) applySetting(key, value);
    send(Cmd[1418], { type: key, value });
  }

  override parseData(...message: IncomingOf<typeof playerMessages>): void {
    const [cmd, , data] = message;
    this.keepAnswer(cmd, data);
    this.notify(`get${cmd}`, cmd, ...this.take(...message));
    // Tell the whole record as a change, too: open windows have missed changes while the connection was broken.
    if (cmd === 1400) this.notify('get1401', 1401, data);
  }

  /** Takes a message over and returns the arguments of its notice. */
  private take(...[cmd, , data]: IncomingOf<typeof playerMessages>): unknown[] {
    switch (cmd) {
      case 1400:
        this.myDetail.setDetailByJson(data, 1, data?.level);
        this.takeOwnFields(data);
        this.joinChat();
        break;
      case 1401:
        this.myDetail.setDetailByJson(data, 0, data?.level);
        this.takeOwnFields(data);
        break;
      case 1413:
        this.zxGuideInfo = data.data;
        break;
      case 1418:
        for (const [key, value] of Object.entries(data)) applySetting(Number(key), value);
        break;
      case 1441:
        this.redP.parseData(data);
        break;
      case 1458:
        this.calcNeigong();
        break;
      case 1459:
        this.isShenzhuNextUp();
        break;
      case 1462:
        this.calcRefinePoint();
        this.calcJingmai();
        this.calcLongxi();
        this.calcZZ();
        break;
      case 1902:
        this.addChatLine(data);
        return [Number(data.channel), data];
      case 1930:
        return [Number(data.type), data.msg];
      case 2005:
        this.zhanLingInfo = GConst.parseJsonToObj(this.zhanLingInfo, data);
        break;
      case 2012:
        this.changeGroupUp();
        break;
      case 2013:
        this.changeWangzheVipUp();
        break;
      case 2407:
        this._action2407 = data.list;
        break;
      case 2409:
        return [data.id, data.data];
      case 2490:
        this.updateHeFuLCRedP();
        break;
      case 3150:
        this.updateQDLCRedP();
        break;
      case 11821:
        this.zhanling_hy_info = data.data;
        break;
    }
    return [data];
  }

  /** Members of the player's record that the service holds itself; a message names only those that changed. */
  private takeOwnFields(data: Readonly<Record<string, unknown>> | null): void {
    const { luoyangwin, isZZJNSuiji, zzjnIdArr } = data ?? {};
    if (luoyangwin !== undefined) this.luoyangwin = Number(luoyangwin) || 0;
    if (isZZJNSuiji !== undefined) this.isZZJNSuiji = Number(isZZJNSuiji) === 1;
    if (Array.isArray(zzjnIdArr)) this.zzjnIdArr = zzjnIdArr.map((id) => Number(id) || 0);
  }

  private joinChat(): void {
    const { chatip, chatport } = this.myDetail;
    if (chatip && chatport) ChatMgr.ins().join(chatip, chatport);
  }

  private addChatLine(line: Info.ChatLine): void {
    const own = Number(line.channel);
    if (!(own >= CHAT_ALL && own <= CHAT_CHANNELS)) return;
    for (const channel of new Set([CHAT_ALL, own])) {
      const lines = (this.chatListDic[channel] ??= []);
      lines.push(line);
      if (lines.length > CHAT_LINES) lines.shift();
    }
  }

  calcNeigong(): void {
    if (!this.neigong_info) return;
    const row = use('LocalConfig').mStove.getNeigongByLevel(Number(this.neigong_info.ng_level) + 1);
    this.setRed(DefConst.RP_NG_GOLD, enough(GConst.NEIGONG_PILL, row?.need_gold));
  }

  /** Each slot of the divine pillar is compared with all the stones held. */
  isShenzhuNextUp(): void {
    if (!this.shenzhuInfo) return;
    let any = false;
    for (let slot = 1; slot <= PILLARS; slot++) {
      const level = Number(this.shenzhuInfo[`shenzhu${slot}_level`]);
      const next = use('LocalConfig').mStove.getShenzhuInfo(slot, level + 1);
      const can = next !== undefined && level < TOP_PILLAR && held(GConst.SHENZHU_STONE) >= Number(next.num);
      this.canSZ[slot] = can ? 1 : 0;
      any ||= can;
    }
    this.setRed(DefConst.RP_SHENZHU, any);
  }

  changeWangzheVipUp(): void {
    const info = this.vipGiftInfo;
    if (Number(info?.is_jiangli_8) !== 1) return;
    const { level, zslevel } = this.myDetail;
    const reached = (need: unknown, value: number) => Number(need) > 0 && value >= Number(need);
    const open = rewards(2).some(
      (row, i) =>
        Number(info![`jihua_gaoji_${i + 1}`]) === 0 &&
        (reached(row.need_level, level) || reached(row.need_zhuanlevel, zslevel)),
    );
    this.setRed(DefConst.RP_ZHUAN, open);
  }

  changeGroupUp(): void {
    const info = this.growupInfo;
    if (Number(info?.is_jiangli_7) !== 1) return;
    this.redP.act_growpCan = rewards(1).some((_, i) => Number(info![`jihua_${i + 1}`]) === 0);
  }

  /** Cumulative charge of merged servers. */
  updateHeFuLCRedP(): void {
    const waiting = waitingTracks(this.hefuLianChongInfo, 'hf', 7, 5);
    [GConst.HEFU_LIANCHONG_FALG1, GConst.HEFU_LIANCHONG_FALG2, GConst.HEFU_LIANCHONG_FALG3] = waiting;
    this.setRed(DefConst.RP_HEFU_LIANCHONG, waiting.includes(true));
  }

  /** Cumulative charge of the festival. */
  updateQDLCRedP(): void {
    const waiting = waitingTracks(this.dwLianChongInfo, 'qd', 4, 4);
    [GConst.DW_LIANCHONG_FALG1, GConst.DW_LIANCHONG_FALG2, GConst.DW_LIANCHONG_FALG3] = waiting;
    this.setRed(DefConst.RP_DWQD_LIANCHONG, waiting.includes(true));
  }

  calcRefinePoint(): void {
    this.checkRefine(DefConst.RP_LZ, 800001, 800002, 800003, 800004, 800005, 800006, 800007, 800008);
  }

  calcJingmai(): void {
    this.checkRefine(DefConst.RP_JM, GConst.JIGNMAI_PILL);
  }

  calcLongxi(): void {
    this.checkRefine(DefConst.RP_LX, GConst.RING_CHIP_ID);
  }

  calcZZ(): void {
    this.checkRefine(DefConst.RP_ZZ, GConst.ZUZHOU_CHIP_ID);
  }

  /** After a payment: the daily tiers are asked for again when they have been shown. */
  updateDaily(): void {
    if (this.dailyInfo) this.reqDailyPayInfo(0);
  }

  private checkRefine(key: RedPoint, ...items: number[]): void {
    this.setRed(
      key,
      items.some((item) => enough(item, this.refineGetInfo[item])),
    );
  }

  private setRed(key: RedPoint, on: boolean): void {
    this.redP.redPChange(key, on ? 1 : 0);
  }
}

const held = (item: number) => GameService.bag.getItemcountByBaseid(item);

/** True when there is a need and the bag covers it. */
const enough = (item: number, need: unknown) => Number(need) > 0 && held(item) >= Number(need);

const rewards = (plan: number) => use('LocalConfig').mPay.getVipRewardByType(plan) ?? [];

/** Whether a day's reward or the bonus of each of the three tracks waits. */
function waitingTracks(info: Info.Members, event: string, days: number, bonusAt: number): [boolean, boolean, boolean] {
  const track = (a: number): boolean => {
    const day = Number(info[`${event}lcday_${a}`]);
    for (let r = 1; r <= Math.min(day, days); r++) if (Number(info[`${event}lclq${a}_${r}`]) === 0) return true;
    return day >= bonusAt && Number(info[`${event}dblq${a}`]) === 0;
  };
  return [track(1), track(2), track(3)];
}

const classes = provide({ _MyDetailService });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
