import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import * as firstGifts from '../firstCharge/firstGifts';
import * as vipGifts from '../vip/vipGifts';
import { ASK, Status } from './welfareRules';

const isDue = (list: object | null | undefined): boolean =>
  Object.values(list ?? {}).some((status) => Number(status) === Status.DUE);

function isTierDue(): boolean {
  const { pay, status } = GameService.myDetail.dailyInfo ?? { pay: 0, status: [] };
  return LocalConfig.mPay.dailyReward.some(
    ({ need_pay }, i) => Number(pay) >= need_pay && status?.[i] !== undefined && Number(status[i]) !== Status.CLAIMED,
  );
}

/** The red points of the welfare tabs, in their order, and when they shine. */
export const WELFARE_POINTS: readonly (readonly [key: RedPoint, isLit: () => boolean])[] = [
  [DefConst.RP_DAY_SIGN, () => Number(GameService.treasure.dailySighInfo?.today ?? 1) === 0],
  [DefConst.RP_ONLINE_GET, () => isDue(GameService.myDetail.onlineGiftInfo?.list)],
  [DefConst.RP_HISTORYPAY_GET, () => isDue(GameService.myDetail.historyPayInfo?.list)],
  [DefConst.RP_DAILYPAY, isTierDue],
  [DefConst.RP_REWARD, () => isDue(GameService.myDetail.dailyPay30Info?.list)],
];

/** The red points of the doors beside the tabs. The server tells of the bounties itself. */
const OFFER_POINTS: typeof WELFARE_POINTS = [
  [DefConst.RP_SHOUCHONG, () => firstGifts.DAYS.some((day) => firstGifts.isDue(GameService.myDetail.sclibao, day))],
  [DefConst.RP_VIP, () => vipGifts.LEVELS.some(vipGifts.isDue)],
];

let awaited: object | null = null;
let timer = 0;

/** Asks for the time online once the next reward is due, because the server tells it only when asked. */
function awaitOnlineReward(): void {
  const { myDetail } = GameService;
  const record = myDetail.onlineGiftInfo;
  if (!record || record === awaited) return;
  awaited = record;
  const waits = LocalConfig.mGift.getOnlineRewardArr().map(({ time }) => time - 1000 * Number(record.online_time));
  const next = Math.min(...waits.filter((ms) => ms > 0));
  const ask = () => myDetail.onlineGiftInfo === record && myDetail.reqOnlineGift(ASK);
  clock.clear(timer);
  if (Number.isFinite(next)) timer = clock.once(next, ask);
}

export function judgeWelfare(): void {
  awaitOnlineReward();
  for (const [key, isLit] of [...WELFARE_POINTS, ...OFFER_POINTS])
    GameService.myDetail.redP.redPChange(key, Number(isLit()));
}
